/** What the player's coach on the server answers. Actions that this version doesn't know are left out. */
import { type PlayerThemePrefs, sanitizePlayerThemePrefs } from '@/core/records/playerThemePrefs';
import { listOf, optionalTextList, type Stored, toMap, toText } from '@/core/records/read';
import type { LateIntent } from '@/services/events/eventRules';
import { type AssistantTurn, askAssistant } from '../chat/askAssistant';
import { PLAYER_COACH_TABS, PLAYER_COACH_VIEWS, type PlayerCoachNavTarget } from './coachIntents';

/**
 * The device builds some of these itself, and the server's are read by actionOf. The type field
 * decides which other fields exist.
 */
export type PlayerCoachAction =
  | { type: 'navigate'; tab: PlayerCoachNavTarget }
  | { type: 'generate_training' }
  | { type: 'save_weekly_goal'; goal: string }
  | { type: 'apply_theme'; prefs: PlayerThemePrefs; label: string }
  | { type: 'report_late'; eventId: string; delay: LateIntent };

/**
 * Built from the lists that also make the type, so what is accepted at run time and what the
 * compiler allows stay the same.
 */
const TARGETS = [...PLAYER_COACH_TABS, ...PLAYER_COACH_VIEWS];
const DELAYS: readonly LateIntent[] = ['under_10', 'over_10', 'unknown'];

/**
 * Reads the possible fields first, then lets the type choose which of them count. An action that
 * lacks what its type needs gives undefined, such as a navigation to an unlisted tab or a late
 * report without an event.
 */
function actionOf(stored: Stored): PlayerCoachAction | undefined {
  const type = toText(stored.type);
  const tab = TARGETS.find(target => target === stored.tab);
  // Trimmed before the test, so a goal made of spaces is dropped.
  const goal = toText(stored.goal).trim();
  const eventId = toText(stored.eventId);
  // An unlisted delay doesn't cost the player the report: it is kept with the delay unknown.
  const delay = DELAYS.find(known => known === stored.delay) ?? 'unknown';
  const prefs = sanitizePlayerThemePrefs(stored.prefs);
  if (type === 'navigate' && tab) return { type, tab };
  // Two names from the server lead to one action, so the screens handle only generate_training.
  if (type === 'open_training' || type === 'generate_training') return { type: 'generate_training' };
  if (type === 'save_weekly_goal' && goal) return { type, goal };
  if (type === 'report_late' && eventId) return { type, eventId, delay };
  // Preferences that don't come out of the sanitizing in custom mode are not offered.
  return type === 'apply_theme' && prefs.mode === 'custom' ? { type, prefs, label: toText(stored.label) } : undefined;
}

export interface PlayerCoachReply {
  reply: string;
  suggestions: readonly string[];
  actions: readonly PlayerCoachAction[];
}

/**
 * A failed request is not caught here and reaches the caller. Missing suggestions become an empty
 * list, and unusable actions are dropped without losing the reply.
 */
export async function sendPlayerCoachMessage(messages: readonly AssistantTurn[]): Promise<PlayerCoachReply> {
  const answer = toMap(await askAssistant('playerCoachAiChat', { messages }));
  return {
    reply: toText(answer.reply),
    suggestions: optionalTextList(answer.suggestions) ?? [],
    actions: listOf(answer.actions, actionOf).filter(action => action !== undefined),
  };
}

/** The chapters of the tactics workspace, and which one opens first. */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { IconName } from '@/design/iconNames';
import type { MessageKey } from '@/i18n/translate';
import { nextEvents } from '@/services/events/comingEvents';
import { isCoachMatchEvent } from '@/services/events/eventRules';

/**
 * The coach's and the player's chapters together. 'inbox' and 'me' are the player's alone, while
 * 'board' and 'dashboard' serve both.
 */
export type SmartTacticsChapter =
  'board' | 'cards' | 'dashboard' | 'prep' | 'live' | 'training' | 'video' | 'history' | 'development' | 'inbox' | 'me';

export interface SmartTacticsChapterEntry {
  id: SmartTacticsChapter;
  /** What the rail shows, in every language. */
  label: string;
  labelKey: MessageKey;
  shortLabelKey: MessageKey;
  /**
   * Set for the primary chapters only. The flow hint builds its message key from it.
   */
  step?: 1 | 2 | 3;
  icon: IconName;
}

export interface SmartTacticsPlayerChapterEntry {
  id: SmartTacticsChapter;
  label: string;
  gameLabel: string;
  blurb: string;
  step: 1 | 2 | 3 | 4;
  icon: IconName;
}

/**
 * Derives both message keys from the id: 'prep' gives `smartTactics.chapter.prep` and
 * `smartTactics.chapter.prepShort`. A new chapter therefore needs both messages.
 */
const entry = (
  id: Exclude<SmartTacticsChapter, 'inbox' | 'me'>,
  label: string,
  icon: IconName,
  step?: 1 | 2 | 3,
): SmartTacticsChapterEntry => ({
  id,
  label,
  labelKey: `smartTactics.chapter.${id}`,
  shortLabelKey: `smartTactics.chapter.${id}Short`,
  icon,
  step,
});

/** The three steps of a coach's way to a match. */
export const SMART_TACTICS_PRIMARY_CHAPTERS: readonly SmartTacticsChapterEntry[] = [
  entry('board', 'Terrain', 'football', 1),
  entry('cards', 'Effectif', 'people', 2),
  entry('dashboard', 'Match', 'trophy', 3),
];

export const SMART_TACTICS_MORE_CHAPTERS: readonly SmartTacticsChapterEntry[] = [
  entry('prep', 'IA adversaire', 'tune'),
  entry('live', 'Direct', 'play'),
  entry('training', 'Séance', 'walk'),
  entry('video', 'Vidéo', 'videocam'),
  entry('history', 'Plans', 'document'),
  entry('development', 'Progrès', 'star'),
];

/**
 * The order is that of the coach's pills. The primary chapters must stay in front, because the
 * pill rail scrolls to its start to show them.
 */
export const SMART_TACTICS_CHAPTERS: readonly SmartTacticsChapterEntry[] = [
  ...SMART_TACTICS_PRIMARY_CHAPTERS,
  ...SMART_TACTICS_MORE_CHAPTERS,
];

/**
 * The steps are counted apart from the coach's: 'dashboard' is step 4 here and step 3 there.
 */
export const SMART_TACTICS_PLAYER_PRIMARY_CHAPTERS: readonly SmartTacticsPlayerChapterEntry[] = [
  { id: 'inbox', label: 'Quête', gameLabel: 'QUÊTE', blurb: 'Missions coach', step: 1, icon: 'star' },
  { id: 'board', label: 'Terrain', gameLabel: 'TERRAIN', blurb: 'XI publié', step: 2, icon: 'football' },
  { id: 'me', label: 'Héros', gameLabel: 'HÉROS', blurb: 'Ta carte', step: 3, icon: 'person' },
  { id: 'dashboard', label: 'Match', gameLabel: 'MATCH', blurb: 'Prochain niveau', step: 4, icon: 'trophy' },
];

/**
 * Goes by the coach's list, so 'inbox' and 'me' give false although they are main steps for a
 * player.
 */
export const isSmartTacticsPrimaryChapter = (id: SmartTacticsChapter): boolean =>
  SMART_TACTICS_PRIMARY_CHAPTERS.some(chapter => chapter.id === id);

export const isSmartTacticsPlayerChapter = (id: SmartTacticsChapter): boolean =>
  SMART_TACTICS_PLAYER_PRIMARY_CHAPTERS.some(chapter => chapter.id === id);

/** A coach whose next match has no line-up yet begins with the board. */
export function resolveSmartTacticsDefaultChapter(
  events: readonly TeamEvent[],
  role: 'coach' | 'player' = 'coach',
): SmartTacticsChapter {
  // A player's answer doesn't depend on the events.
  if (role === 'player') return 'inbox';
  // Events that aren't a coach's match, such as a training, are passed over.
  const next = nextEvents(events).find(isCoachMatchEvent);
  // A line-up without slots counts as none. With no match ahead the dashboard opens.
  return next && !next.lineup?.slots.length ? 'board' : 'dashboard';
}

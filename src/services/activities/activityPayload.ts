import { serverTimestamp } from 'firebase/firestore';
import type { PlayerActivityDraft } from './activityRules';

const textOrNull = (text?: string) => text?.trim() || null;
const listOrNull = <Entry>(list?: Entry[]) => (list?.length ? list : null);

/** The document of a new activity. */
export const activityPayload = (input: PlayerActivityDraft) => ({
  player_uid: input.player_uid,
  type: input.type,
  date: input.date,
  duration_min: input.duration_min,
  goals: input.goals ?? null,
  assists: input.assists ?? null,
  yellow_cards: input.yellow_cards ?? null,
  red_cards: input.red_cards ?? null,
  minutes_played: input.minutes_played ?? null,
  clean_sheet: input.clean_sheet ?? null,
  match_result: input.match_result ?? null,
  rating_pulse: input.rating_pulse ?? null,
  rating_self: input.rating_self ?? null,
  intensity: input.intensity ?? null,
  notes: textOrNull(input.notes),
  voice_reflection_url: textOrNull(input.voice_reflection_url),
  video_url: textOrNull(input.video_url),
  thumbnail_url: textOrNull(input.thumbnail_url),
  drills: listOrNull(input.drills),
  performance_tags: listOrNull(input.performance_tags),
  source: input.source ?? 'manual',
  team_event_id: input.team_event_id ?? null,
  created_at: serverTimestamp(),
  ...(textOrNull(input.video_url) && { analysis_status: 'pending_analysis' }),
});

/**
 * The draft's fields that differ from the activity. Fields that the draft omits keep what the
 * player added.
 */
export function activityChanges(activity: object, input: PlayerActivityDraft): Record<string, unknown> {
  const { created_at: _, ...fields } = activityPayload(input);
  const isNews = ([name, value]: [string, unknown]) =>
    value !== null && JSON.stringify(value) !== JSON.stringify(Reflect.get(activity, name));
  return Object.fromEntries(Object.entries(fields).filter(isNews));
}

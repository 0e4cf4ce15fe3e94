import { serverTimestamp } from 'firebase/firestore';
import type { PlayerActivity } from '@/core/records/playerActivity';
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

type Changes = Record<string, unknown>;

function changesWhere(input: PlayerActivityDraft, isNews: (name: string, value: unknown) => boolean): Changes {
  const { created_at: _, ...fields } = activityPayload(input);
  return Object.fromEntries(Object.entries(fields).filter(([name, value]) => value !== null && isNews(name, value)));
}

/**
 * The draft's fields that differ from the activity. Fields that the draft omits keep what the player added, and so do
 * the notes: an event only has its title to put there.
 */
export const activityChanges = (activity: PlayerActivity, input: PlayerActivityDraft): Changes =>
  changesWhere(
    input,
    (name, value) =>
      !(name === 'notes' && activity.notes) && JSON.stringify(value) !== JSON.stringify(Reflect.get(activity, name)),
  );

/** What the player's own log adds to the entry of an event, whose figures are the club's. */
export function completingChanges(entry: PlayerActivity, log: PlayerActivityDraft): Changes {
  const changes = changesWhere(log, name => Reflect.get(entry, name) === undefined);
  const notes = [entry.notes, log.notes?.trim()].filter(Boolean).join(' · ');
  const minutes = Math.min(log.minutes_played ?? entry.duration_min, entry.duration_min);
  return { ...changes, minutes_played: minutes, ...(notes && { notes }) };
}

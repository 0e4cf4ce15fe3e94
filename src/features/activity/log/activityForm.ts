/** What the log sheet holds, and the activity that it becomes. */
import { clamp } from '@/core/numbers';
import { parseCount } from '@/core/parse';
import type { MatchResult, PerformanceTag, PlayerActivityType } from '@/core/records/playerActivity';
import { now } from '@/core/time';
import type { PlayerActivityDraft } from '@/services/activities/activityRules';
import { computeMatchPulseRating } from '@/services/pulse/pulseRating';

/**
 * These names go into the stored activity as they are, and drillLabel builds message keys from
 * them, so renaming one affects both.
 */
export const DRILLS = ['technique', 'physique', 'tactique', 'gardien', 'set_pieces'] as const;
export const INTENSITIES = [1, 2, 3, 4, 5] as const;

/**
 * Used for the check and for the text of the error, so the two can't disagree.
 */
const MOST_MINUTES = 120;

/** The most that each counter takes. */
export const COUNTER_LIMITS = { goals: 20, assists: 20, yellow_cards: 2, red_cards: 1, rating_self: 10 } as const;
export type Counter = keyof typeof COUNTER_LIMITS;

/** Fields that another type of activity hides keep their value, and come back with the type. */
export interface ActivityForm extends Partial<Record<Counter, number>> {
  type: PlayerActivityType;
  /** What is usual for the type, until the player changes it. */
  duration?: number;
  /** As typed. */
  minutes: string;
  cleanSheet: boolean;
  result?: MatchResult;
  videoUrl?: string;
  tags: PerformanceTag[];
  /**
   * Plain strings, although the sheet offers only those in DRILLS.
   */
  drills: string[];
  /**
   * Has a value for every type, but draftOf passes it on for a training only.
   */
  intensity: number;
  notes: string;
}

/**
 * Every new form starts from this one object and shares its arrays, so changes have to make
 * copies. Its minutes are valid from the start, so a match can be saved without touching them.
 */
export const EMPTY_FORM: ActivityForm = {
  type: 'training',
  minutes: '90',
  cleanSheet: false,
  tags: [],
  drills: [],
  intensity: 3,
  notes: '',
};

/**
 * The default isn't written into the form, so it follows the type: 60 for a training turns into 90
 * on a switch to match. A duration that was set stays.
 */
export const durationOf = ({ type, duration }: Pick<ActivityForm, 'type' | 'duration'>): number =>
  duration ?? (type === 'match' ? 90 : 60);

/**
 * The floor of 5 breaks the steps of 15: 15 goes down to 5, and from there up to 20.
 */
export const changeDuration = (duration: number, by: 15 | -15): number => Math.max(5, duration + by);

/** Back at nothing, a counter is unset again. */
export const changeCounter = (form: ActivityForm, counter: Counter, by: 1 | -1): ActivityForm => ({
  ...form,
  [counter]: clamp((form[counter] ?? 0) + by, 0, COUNTER_LIMITS[counter]) || undefined,
});

/**
 * Text that parseCount can't read and a number above 120 both give undefined; 0 is a valid answer.
 */
export function minutesOf({ minutes }: ActivityForm): number | undefined {
  const typed = parseCount(minutes);
  return typed !== undefined && typed <= MOST_MINUTES ? typed : undefined;
}

/**
 * Minutes are checked for a match only, as the field is hidden otherwise and the player couldn't
 * correct it.
 */
export function problemsOf(form: ActivityForm): { minutes?: string } {
  if (form.type !== 'match' || minutesOf(form) !== undefined) return {};
  return { minutes: `Indiquez un nombre entre 0 et ${MOST_MINUTES}.` };
}

/**
 * Shared by the rating and the draft, so a match is rated on the very figures stored with it.
 * While the typed minutes are invalid, the preview is computed without them.
 */
const matchFiguresOf = (form: ActivityForm) => ({
  goals: form.goals,
  assists: form.assists,
  yellow_cards: form.yellow_cards,
  red_cards: form.red_cards,
  minutes_played: minutesOf(form),
  clean_sheet: form.cleanSheet,
  match_result: form.result,
});

export const ratingOf = (form: ActivityForm, isGoalkeeper?: boolean): number =>
  computeMatchPulseRating({
    ...matchFiguresOf(form),
    rating_self: form.rating_self,
    is_goalkeeper: isGoalkeeper,
    performance_tags_count: form.tags.length,
  });

/**
 * Spreading false adds nothing, so the fields of another type are absent from the draft rather
 * than undefined. Tags and the self rating stand outside those conditions and go along with every
 * type, even if they were entered for a match.
 */
export function draftOf(form: ActivityForm, player: { uid: string; isGoalkeeper?: boolean }): PlayerActivityDraft {
  return {
    player_uid: player.uid,
    type: form.type,
    date: now(),
    duration_min: durationOf(form),
    source: 'manual',
    rating_self: form.rating_self,
    performance_tags: form.tags,
    notes: form.notes,
    ...(form.type === 'training' && { drills: form.drills, intensity: form.intensity }),
    ...(form.type === 'match' && {
      ...matchFiguresOf(form),
      rating_pulse: ratingOf(form, player.isGoalkeeper),
      video_url: form.videoUrl,
    }),
  };
}

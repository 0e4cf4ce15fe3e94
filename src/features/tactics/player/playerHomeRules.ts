/** What a player's tactics home works out of the calendar, the squad and the day's answers. */
import { clamp } from '@/core/numbers';
import type { TacticalSlot } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessSignals } from '@/core/records/wellness';
import { nextEvents } from '@/services/events/comingEvents';
import { isCoachMatchEvent } from '@/services/events/eventRules';
import { wearableToWellnessSignals } from '@/services/health/wellnessSignals';
import { type BoardLineup, eventLineupToBoardSlots } from '@/services/tactics/lineupBridge';
import type { SquadMember } from '@/services/tactics/playerCards';

/**
 * Takes the first coach match in the order that `nextEvents` gives, and is undefined when there is
 * none.
 */
export const pickNextMatch = (events: readonly TeamEvent[]): TeamEvent | undefined =>
  nextEvents(events).find(isCoachMatchEvent);

/**
 * The answers are the keys of all the tables below, so a new one needs a value in each table that
 * covers its question.
 */
export interface SelfCheck {
  energy: 'high' | 'medium' | 'low';
  sleep: '8h+' | '6-7h' | '<6h';
  muscles: 'fresh' | 'sore' | 'tight';
}

/**
 * Energy sets the base, while sleep and muscles add to it or take away. The sums run from 65 - 8 -
 * 15 = 42 to 87 + 8 + 5 = 100, so with these values the clamp doesn't change a result.
 */
const ENERGY = { high: 87, medium: 79, low: 65 };
const SLEEP = { '8h+': 8, '6-7h': 2, '<6h': -8 };
const MUSCLES = { fresh: 5, sore: -5, tight: -15 };

/** In percent. */
export const availabilityOf = ({ energy, sleep, muscles }: SelfCheck): number =>
  clamp(ENERGY[energy] + SLEEP[sleep] + MUSCLES[muscles], 40, 100);

/**
 * These values are written into a check-in and also serve as thresholds when it is read back.
 * Fatigue and pain must keep rising from the best answer to the worst.
 */
const FATIGUE = { high: 3, medium: 5, low: 8 };
/**
 * The middle answer is stored as 6.5 and read back from 6 upwards, so 5 becomes the shortest
 * answer again.
 */
const SLEEP_HOURS = { '8h+': 8, '6-7h': 6.5, '<6h': 5 };
const PAIN = { fresh: 0, sore: 2, tight: 5 };
/**
 * Written from the muscles answer but not needed to read it back, since pain alone decides that.
 */
const RECOVERY = { fresh: 8, sore: 5, tight: 3 };

/** The answers on the scales of a check-in, which the staff's pages read. */
export const signalsOfSelfCheck = ({ energy, sleep, muscles }: SelfCheck): WellnessSignals =>
  wearableToWellnessSignals(null, null, {
    sleep_hours: SLEEP_HOURS[sleep],
    fatigue: FATIGUE[energy],
    recovery: RECOVERY[muscles],
    pain: PAIN[muscles],
  });

/** The answers that a check-in holds, to show them again. */
export const selfCheckOfSignals = ({ fatigue = 0, sleep_hours = 8, pain = 0 }: WellnessSignals): SelfCheck => ({
  energy: fatigue >= FATIGUE.low ? 'low' : fatigue >= FATIGUE.medium ? 'medium' : 'high',
  sleep: sleep_hours >= SLEEP_HOURS['8h+'] ? '8h+' : sleep_hours >= 6 ? '6-7h' : '<6h',
  muscles: pain >= PAIN.tight ? 'tight' : pain >= PAIN.sore ? 'sore' : 'fresh',
});

export interface PublishedBoard extends BoardLineup {
  /** The members without a place in it. */
  pool: TacticalSlot[];
}

/** Undefined until the coach has published a line-up. */
export function boardOf(match: TeamEvent | undefined, members: readonly SquadMember[]): PublishedBoard | undefined {
  const lineup = match?.lineup;
  // A line-up without slots counts as unpublished, even if it names a formation.
  if (!lineup || lineup.slots.length === 0) return undefined;
  // Taken from the raw slots whatever their role, so nobody with a place can appear in the pool as
  // well.
  const placed = new Set(lineup.slots.map(({ uid }) => uid));
  const { formation, starters, bench } = eventLineupToBoardSlots(lineup);
  const pool = members
    .filter(({ uid }) => !placed.has(uid))
    .map(
      ({ uid, display_name, profile }): TacticalSlot => ({
        uid,
        display_name,
        role: 'sub',
        position_label: profile.position,
      }),
    );
  // `||` rather than `??`, so an empty formation also falls back to 4-3-3.
  return { formation: formation || '4-3-3', starters, bench, pool };
}

export function selectionLabel(board: PublishedBoard | undefined, slot: TacticalSlot | undefined): string {
  // The board is asked first: without one there is no slot either, and the player would be told
  // they were left out.
  if (!board) return 'XI en attente';
  if (!slot) return 'Hors XI';
  return slot.role === 'starter' ? 'Titulaire' : 'Banc';
}

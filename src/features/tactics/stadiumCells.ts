/** What the coach's pitch shows in each place and on the bench. */
import type { LineupSlot } from '@/core/records/eventMatch';
import { pitchSlotCount } from './pitchGeometry';

export interface StadiumCell {
  /** Null for an empty place. */
  uid: string | null;
  jerseyNumber?: number | null;
  shortName?: string;
}

export interface BenchPlayer {
  uid: string;
  shortName: string;
  jerseyNumber: number;
}

type Named = Pick<LineupSlot, 'uid' | 'display_name'>;

/** Fits under a token: "L. Mercadier". */
export function shortPitchName(name: string): string {
  // Spaces at either end and repeated spaces leave empty strings, which the filter drops, so
  // `first` is missing for a name that is empty or blank.
  const [first, ...others] = name.split(/\s+/).filter(Boolean);
  if (!first) return '—';
  // "Jean Luc Mercadier" gives "J. Mercadier": the middle words go, and the 12 characters just
  // fit. A single word keeps at most 10.
  return others.length === 0 ? first.slice(0, 10) : `${first[0]}. ${others.at(-1)}`.slice(0, 12);
}

/**
 * The formation sets the length: with 11 places and 9 starters the last two cells have a null uid,
 * and a twelfth starter is dropped.
 */
export const eventStartersToStadiumCells = (starters: readonly Named[], formation: string): StadiumCell[] =>
  Array.from({ length: pitchSlotCount(formation) }, (_, place) => {
    const starter = starters[place];
    if (!starter) return { uid: null };
    return { uid: starter.uid, shortName: shortPitchName(starter.display_name), jerseyNumber: null };
  });

/**
 * Numbers follow the order of the list, so by default the third substitute gets 14.
 */
export const eventSubsToBenchPlayers = (substitutes: readonly Named[], firstNumber = 12): BenchPlayer[] =>
  substitutes.map(({ uid, display_name }, place) => ({
    uid,
    shortName: shortPitchName(display_name),
    jerseyNumber: firstNumber + place,
  }));

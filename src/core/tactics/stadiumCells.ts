/** What the coach's pitch shows in each place and on the bench. */
import type { LineupSlot } from '../records/eventMatch';
import { slotsToCells } from './boardSlots';
import { fillPitchSlots, parseFormationLines, pitchSlotCount } from './pitchGeometry';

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

export interface FormationLineCells<Cell = StadiumCell> {
  /** 0 is the goalkeeper's. */
  lineIndex: number;
  startIdx: number;
  /** As many as the line has places. */
  slots: (Cell | null)[];
}

type Named = Pick<LineupSlot, 'uid' | 'display_name' | 'cell'>;

/** Fits under a token: "L. Mercadier". */
export function shortPitchName(name: string): string {
  const [first, ...others] = name.split(/\s+/).filter(Boolean);
  if (!first) return '—';
  return others.length === 0 ? first.slice(0, 10) : `${first[0]}. ${others.at(-1)}`.slice(0, 12);
}

export function cellsByFormationLine<Cell>(
  cells: readonly (Cell | null)[],
  formation: string,
): FormationLineCells<Cell>[] {
  let next = 0;
  return parseFormationLines(formation).map((count, lineIndex) => {
    const startIdx = next;
    next += count;
    return { lineIndex, startIdx, slots: Array.from({ length: count }, (_, slot) => cells[startIdx + slot] ?? null) };
  });
}

type Lookup = (uid: string) => Omit<StadiumCell, 'uid'> | undefined;

/** `starterUids` has one entry for each place, without a player for an empty one. */
export const starterUidsToStadiumCells = (
  starterUids: readonly (string | null)[],
  formation: string,
  lookup: Lookup,
): StadiumCell[] =>
  fillPitchSlots(starterUids, formation).map(({ player: uid }) => {
    if (!uid) return { uid: null };
    const known = lookup(uid);
    return { uid, jerseyNumber: known?.jerseyNumber ?? null, shortName: known?.shortName };
  });

export const eventStartersToStadiumCells = (starters: readonly Named[], formation: string): StadiumCell[] =>
  slotsToCells(starters, pitchSlotCount(formation)).map(starter =>
    starter ? { uid: starter.uid, shortName: shortPitchName(starter.display_name), jerseyNumber: null } : { uid: null },
  );

export const eventSubsToBenchPlayers = (substitutes: readonly Named[], firstNumber = 12): BenchPlayer[] =>
  substitutes.map(({ uid, display_name }, place) => ({
    uid,
    shortName: shortPitchName(display_name),
    jerseyNumber: firstNumber + place,
  }));

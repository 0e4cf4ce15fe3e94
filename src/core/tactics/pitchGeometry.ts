/** Turns a formation such as "4-3-3" into places on a pitch. Play goes upwards. */
import { sum } from '../numbers';
import type { JoueurPositionGroup } from './positionGroup';

/** The formations that a coach picks from on the pitch. */
export const COACH_PITCH_FORMATIONS = ['4-3-3', '4-4-2', '3-5-2', '4-2-3-1', '3-4-3'] as const;

const USUAL_LINES = [4, 4, 2];

/** More players than this is no formation: a stored text mustn't decide how much is drawn. */
const MOST_PLAYERS = 30;

/** Counted from the goalkeeper, then line by line from left to right. */
export interface PitchSlot {
  slotIndex: number;
  lineIndex: number;
  slotInLine: number;
  countInLine: number;
  /** From the left and from the top, as fractions of the pitch. */
  x: number;
  y: number;
}

export interface PitchAssignment<Starter> extends Pick<PitchSlot, 'lineIndex' | 'slotInLine' | 'countInLine'> {
  slot: Starter;
}

const numbersOf = (formation: string): number[] => formation.split('-').map(piece => Number.parseInt(piece, 10));

/** The lines as written. Empty for an unreadable text. */
function writtenLines(formation: string): number[] {
  const lines = numbersOf(formation).filter(count => count > 0);
  return sum(lines) > MOST_PLAYERS ? [] : lines;
}

/** How many stand in each line, the goalkeeper first, whom a formation never names. */
export function parseFormationLines(formation: string): number[] {
  const written = writtenLines(formation);
  return [1, ...(written.length > 0 ? written : USUAL_LINES)];
}

export const pitchSlotCount = (formation: string): number => sum(parseFormationLines(formation));

/** Unlike `pitchSlotCount`, an unreadable text has only its goalkeeper. */
export const countFormationSlots = (formation: string): number => 1 + sum(writtenLines(formation));

export const isCoachPitchFormation = (text: string): text is (typeof COACH_PITCH_FORMATIONS)[number] =>
  COACH_PITCH_FORMATIONS.some(formation => formation === text);

/** What a coach may type: two to five lines with one to seven players each, and seven to ten in all. */
export function isValidFormation(text: string): boolean {
  const lines = numbersOf(text);
  const players = sum(lines);
  return (
    lines.length >= 2 &&
    lines.length <= 5 &&
    lines.every(count => count >= 1 && count <= 7) &&
    players >= 7 &&
    players <= 10
  );
}

/** Who belongs in a line. The goalkeeper's line counts, and a lone line of outfield players defends. */
export function formationLinePositionGroup(
  lineIndex: number,
  lineCount: number,
): Exclude<JoueurPositionGroup, 'unknown'> {
  if (lineIndex <= 0) return 'goalkeeper';
  if (lineIndex === 1) return 'defender';
  return lineIndex >= lineCount - 1 ? 'forward' : 'midfielder';
}

function across(slotInLine: number, countInLine: number): number {
  if (countInLine <= 1) return 0.5;
  const margin = countInLine >= 5 ? 0.1 : 0.14;
  return margin + (slotInLine / (countInLine - 1)) * (1 - 2 * margin);
}

export const layoutPitchTokens = (formation: string): PitchSlot[] =>
  parseFormationLines(formation)
    .flatMap((countInLine, lineIndex, lines) =>
      Array.from({ length: countInLine }, (_, slotInLine) => ({
        lineIndex,
        slotInLine,
        countInLine,
        x: across(slotInLine, countInLine),
        y: 0.9 - (0.78 * lineIndex) / (lines.length - 1),
      })),
    )
    .map((slot, slotIndex) => ({ ...slot, slotIndex }));

export const fillPitchSlots = <Player>(
  players: readonly (Player | null)[],
  formation: string,
): (PitchSlot & { player: Player | null })[] =>
  layoutPitchTokens(formation).map(slot => ({ ...slot, player: players[slot.slotIndex] ?? null }));

/** The first starter stands in goal. Those for whom no place is left are left out. */
export const assignStartersToPitch = <Starter>(
  starters: readonly (Starter | null)[],
  formation: string,
): PitchAssignment<Starter>[] =>
  fillPitchSlots(starters, formation).flatMap(({ player, lineIndex, slotInLine, countInLine }) =>
    player === null ? [] : [{ slot: player, lineIndex, slotInLine, countInLine }],
  );

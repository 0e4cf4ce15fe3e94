/** Turns a formation such as "4-3-3" into places on a pitch. Play goes upwards. */

const USUAL_LINES = [4, 4, 2];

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

/** How many stand in each line, the goalkeeper first, whom a formation never names. */
export function parseFormationLines(formation: string): number[] {
  const written = formation
    .split('-')
    .map(piece => Number.parseInt(piece, 10))
    .filter(count => count > 0);
  return [1, ...(written.length > 0 ? written : USUAL_LINES)];
}

export const pitchSlotCount = (formation: string): number =>
  parseFormationLines(formation).reduce((total, count) => total + count);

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
  starters: readonly Starter[],
  formation: string,
): PitchAssignment<Starter>[] =>
  fillPitchSlots(starters, formation).flatMap(({ player, lineIndex, slotInLine, countInLine }) =>
    player === null ? [] : [{ slot: player, lineIndex, slotInLine, countInLine }],
  );

/** Where the tokens lie on the pitch in perspective. The attack is at the far end. */
import { round } from '@/core/numbers';
import { parseFormationLines } from '@/core/tactics/pitchGeometry';
import { projectPitch } from '../pitch/projectPitch';

export interface StadiumToken {
  place: number;
  lineIndex: number;
  /** The top left corner of its box. */
  left: number;
  top: number;
  scale: number;
  zIndex: number;
}

export const stadiumHeight = (width: number): number => round(1.32 * width);

/** A token's circle: the widest line must fit. */
export function tokenSize(formation: string, width: number): number {
  const widest = Math.max(...parseFormationLines(formation));
  return Math.max(48, Math.min(68, Math.floor((0.86 * width) / widest) - 6));
}

/** Room for the name and the badge around the circle. */
export const tokenBox = (size: number) => ({ width: size + 28, height: size + 50 });

const depthOf = (lineIndex: number, lineCount: number): number =>
  lineCount === 1 ? 0.5 : 0.12 + (0.76 * (lineCount - 1 - lineIndex)) / (lineCount - 1);

export function layOutStadium(formation: string, width: number): StadiumToken[] {
  const lines = parseFormationLines(formation);
  const box = tokenBox(tokenSize(formation, width)).width;
  return lines
    .flatMap((count, lineIndex) =>
      Array.from({ length: count }, (_, slot) => {
        const nx = count === 1 ? 0.5 : 0.14 + (0.72 * slot) / (count - 1);
        const { x, y, scale } = projectPitch(nx, depthOf(lineIndex, lines.length), width, stadiumHeight(width));
        return { lineIndex, left: x - box / 2, top: y - 0.55 * box, scale, zIndex: round(10 + 20 * scale) };
      }),
    )
    .map((token, place) => ({ ...token, place }));
}

/** The band behind the line that is being filled. */
export function stadiumBand(lineIndex: number, formation: string): { highlightNy0: number; highlightNy1: number } {
  const lineCount = parseFormationLines(formation).length;
  const centre = depthOf(lineIndex, lineCount);
  const half = Math.max(0.085, 0.65 / lineCount) / 2;
  return { highlightNy0: Math.max(0.02, centre - half), highlightNy1: Math.min(0.98, centre + half) };
}

/** A pitch in perspective, seen from behind the goalkeeper. */

export interface ProjectedPoint {
  x: number;
  y: number;
  /** How large things look there: 1 at the near goal line. */
  scale: number;
}

/** `nx` goes from the left touch line to the right, and `ny` from the far goal line to the near one, both from 0 to 1. */
export function projectPitch(nx: number, ny: number, width: number, height: number): ProjectedPoint {
  const halfWidth = width * (0.28 + 0.19 * ny);
  return {
    x: width / 2 - halfWidth + 2 * nx * halfWidth,
    y: 0.05 * height + 0.91 * height * ny,
    scale: 0.72 + 0.28 * ny,
  };
}

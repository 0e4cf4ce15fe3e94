/*
 * Draws an icon as SVG paths, in an outline or a filled look. A drawing says only what kind of
 * part each path is; the paint is decided here part by part, and a part that gets none in the
 * chosen look is left out.
 */
import { memo } from 'react';
import { G, Path, Svg } from '@/platform/vector';
import type { Paint } from '@/platform/vector.shared';
import { type DrawingPart, FOOT_DRAWINGS, type FootIconName, MAIN_STROKE } from './footDrawings';

export const FOOT_ICON_NAMES: ReadonlySet<string> = new Set(Object.keys(FOOT_DRAWINGS));

/** Undefined for a part that this look leaves out. */
function paintOf(part: DrawingPart, color: string, filled: boolean): Paint | undefined {
  if (part.kind === 'detail') {
    if (filled && part.outlineOnly) return undefined;
    const { width, opacity } = part;
    return width ? { stroke: color, strokeWidth: width, opacity } : { fill: color, opacity };
  }
  if (!filled) return { stroke: color, strokeWidth: MAIN_STROKE };
  // The white opening covers the coloured shape painted before it, such as the door of `home`.
  return part.kind === 'line' ? undefined : { fill: part.kind === 'opening' ? '#fff' : color };
}

interface Props {
  name: FootIconName;
  size?: number;
  color?: string;
  filled?: boolean;
}

export const FootIcon = memo(function FootIcon({ name, size = 24, color = '#0A0A0A', filled = false }: Props) {
  // A cast can bring in an unknown name, and calling `map` on its missing drawing would throw.
  if (!FOOT_ICON_NAMES.has(name)) return null;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <G fill="none" strokeLinecap="round" strokeLinejoin="round">
        {FOOT_DRAWINGS[name].map(part => {
          const paint = paintOf(part, color, filled);
          return paint && <Path key={part.d} d={part.d} {...paint} />;
        })}
      </G>
    </Svg>
  );
});

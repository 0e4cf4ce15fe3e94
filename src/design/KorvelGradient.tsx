import { useContext } from 'react';
import type { ViewProps } from 'react-native';
import { LinearGradient } from '@/platform/gradient';
import type { GradientProps } from '@/platform/gradient.shared';
import { withAlpha } from './colour';
import { type GradientKind, type GradientStops, gradientsForLine } from './gradients';
import { usePlayerThemeColors } from './playerTheme';
import { useIsPlayer } from './useAccent';
import { ShellColorsContext, useThemeLine } from './useThemedScreen';

export interface KorvelGradientProps extends ViewProps, Partial<Pick<GradientProps, 'locations' | 'start' | 'end'>> {
  kind?: GradientKind;
  /** In place of the stops of `kind`. */
  colors?: readonly string[];
}

const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };
export const DOWNWARD = { start: { x: 0.5, y: 0 }, end: { x: 0.5, y: 1 } };

/**
 * The active line's stops. A player's accents override those of buttons; a shell's override those
 * of buttons and the halo.
 */
export function useGradientStops(kind: GradientKind): GradientStops {
  const line = useThemeLine();
  const { accent, accentAlt } = usePlayerThemeColors();
  const isPlayer = useIsPlayer();
  const ofShell = useContext(ShellColorsContext)?.accent;
  if (kind === 'cta' && isPlayer) return [accentAlt, accent];
  if (kind === 'ambient' && ofShell) return [withAlpha(ofShell, 0.14), withAlpha(ofShell, 0)];
  return kind === 'cta' && ofShell ? [ofShell, ofShell] : gradientsForLine(line)[kind];
}

/** Every linear gradient is drawn through this. */
export function KorvelGradient({
  kind = 'cta',
  colors,
  start = TOP_LEFT,
  end = BOTTOM_RIGHT,
  ...rest
}: KorvelGradientProps) {
  const stops = useGradientStops(kind);
  // Android fails on fewer than two stops.
  const [first = 'transparent', second = first, ...others] = colors ?? stops;
  return <LinearGradient {...rest} colors={[first, second, ...others]} start={start} end={end} />;
}

/*
 * Draws the framed container that other components put their content in. The variant chooses
 * colours, border, radius and shadow from a sheet built for the current theme, and the caller's
 * `style` comes last, so it can override them. Remaining view props go straight to the outer view.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ACCENT_BAR_HEIGHT, AccentBar } from './AccentBar';
import { boxShadow } from './boxShadow';
import { perTheme } from './perTheme';
import { radius, shadows, surfaces } from './tokens';
import { useThemeColors } from './useThemedScreen';

export interface KorvelSurfaceProps extends ViewProps {
  /** "card" and "flat" keep the master colours on every line. */
  variant?: 'card' | 'flat' | 'accent' | 'elevated' | 'module';
  /** A strip along the top edge. */
  accentBar?: boolean;
}

/**
 * The pinned bar takes up no room in the layout, so a spacer of the same height pushes the
 * children below it. The clipping cuts the bar to the rounded corners.
 */
export function KorvelSurface({ variant = 'card', accentBar = false, style, children, ...rest }: KorvelSurfaceProps) {
  const styles = stylesFor(useThemeColors());
  return (
    <View {...rest} style={[styles.clipped, styles[variant], style]}>
      {/* Pinned, so that it stays on the edge of a surface with padding. */}
      {accentBar && <AccentBar style={styles.bar} />}
      {accentBar && <View style={styles.roomOfBar} />}
      {children}
    </View>
  );
}

const stylesFor = perTheme(colors => {
  // Spread first in the variants that use it, so that their own keys win, such as the larger
  // radius of `elevated`.
  const frame = {
    backgroundColor: colors.surface,
    borderColor: colors.border,
    borderWidth: 1,
    borderRadius: radius.lg,
  };
  return StyleSheet.create({
    clipped: { overflow: 'hidden' },
    bar: { position: 'absolute', top: 0, right: 0, left: 0 },
    roomOfBar: { height: ACCENT_BAR_HEIGHT },
    card: { ...surfaces.cardFlat, backgroundColor: surfaces.card.backgroundColor, ...boxShadow(shadows.card) },
    flat: { ...surfaces.cardFlat },
    accent: {
      ...frame,
      backgroundColor: colors.brandSoft,
      borderColor: colors.accentMuted,
      ...boxShadow(shadows.soft),
    },
    elevated: { ...frame, borderRadius: radius.xl, ...boxShadow(shadows.interactive) },
    module: { ...frame, borderWidth: StyleSheet.hairlineWidth },
  });
});

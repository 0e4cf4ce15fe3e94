/*
 * Chooses the look of the logo from the options, the active product line and the background, then
 * leaves the drawing to KorvelLogo. Without a provider for the line, the choice falls back to the
 * default in lineOfLogo. A watermark is settled first, then the mark, and what remains is the full
 * logo with an optional tagline.
 */
import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { brandForProductLine } from '@/core/lines/brands';
import { ProductLineContext } from '@/core/session/useProductLine';
import { brandVariantForProductLine, spacing, typography } from '../tokens';
import { useThemeColors } from '../useThemedScreen';
import { KorvelLogo } from './KorvelLogo';
import {
  isDarkBackground,
  type LogoBackground,
  type LogoOptions,
  lineOfLogo,
  logoVariantForBackground,
  WATERMARK_OPACITY,
} from './logoLooks';

interface Props extends LogoOptions {
  background?: LogoBackground;
  width?: number;
  showTagline?: boolean;
  opacity?: number;
}

/** The logo in the look of the active line, unless another line is named. */
export function Logo({ background = 'light', width = 200, showTagline = false, opacity, ...options }: Props) {
  const colors = useThemeColors();
  const active = useContext(ProductLineContext);
  const { watermark, variant = logoVariantForBackground(background, watermark) } = options;
  const line = lineOfLogo(options, active?.productLine);
  // Only a missing sponsor option defers to the sign-in's flag; an explicit false overrules it.
  const look = brandVariantForProductLine(line, { sponsor: options.sponsor ?? active?.isSponsorAuthChrome });
  const onDark = isDarkBackground(background);

  // Ahead of the variant, so a watermark is the bare symbol even when 'official' is asked for. A
  // given opacity replaces 0.14 rather than multiplying it.
  if (watermark)
    return <KorvelLogo layout="symbol" variant={look} width={width} opacity={opacity ?? WATERMARK_OPACITY} />;
  // An undefined opacity lets KorvelLogo's default of 1 apply.
  const logo = { variant: look, onDark, opacity };
  if (variant === 'mark') return <KorvelLogo {...logo} layout="symbol" width={0.55 * width} />;
  return (
    <View style={styles.column}>
      <KorvelLogo {...logo} width={width} />
      {showTagline ? (
        <Text style={[styles.tagline, { color: onDark ? colors.heroMuted : colors.navySoft }]}>
          {brandForProductLine(line).tagline}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: spacing.sm },
  tagline: { fontSize: typography.sizes.caption, fontWeight: '600', letterSpacing: 1.2, textAlign: 'center' },
});

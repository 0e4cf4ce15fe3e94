/*
 * Puts an optional caption over the shared ProgressBar and turns a value and its maximum into the
 * share that bar takes. The colour, given or from the theme, is passed both at full strength and
 * thinned to 0.53.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { withAlpha } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { ProgressBar } from '@/design/ProgressBar';
import { spacing } from '@/design/tokens';
import { JOUEUR_SURFACES } from '../look/joueurTokens';

interface Props {
  value: number;
  /**
   * With 20, a value of 5 gives 0.25; zero or less gives a share of 0 and avoids the division.
   */
  max?: number;
  /**
   * Without one nothing is shown above, but the bar is still labelled 'Progression'.
   */
  label?: string;
  accent?: string;
  style?: StyleProp<ViewStyle>;
}

export function PlayerProgressBar({ value, max = 100, label, accent, style }: Props) {
  const theme = useJoueurTheme();
  const colour = accent ?? theme.accent;
  return (
    <View style={[styles.block, style]}>
      {label ? (
        <KorvelText variant="caption" style={{ color: theme.inkMuted }}>
          {label}
        </KorvelText>
      ) : null}
      <ProgressBar
        share={max > 0 ? value / max : 0}
        label={label || 'Progression'}
        colour={colour}
        from={withAlpha(colour, 0.53)}
        trackColour={JOUEUR_SURFACES.chip}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: spacing.xs } });

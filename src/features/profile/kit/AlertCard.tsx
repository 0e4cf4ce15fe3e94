/*
 * Draws a warning card with a title, a text, one main action and, if wanted, a second one shown as
 * a link. It keeps no state and leaves it to the caller when to show it and where the presses
 * lead.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

export interface AlertCardProps {
  title: string;
  body: string;
  cta: string;
  onPress: () => void;
  /** A pole's colours, in place of the theme's. */
  colors?: AppColors;
  /**
   * Shown only together with `onSecondaryPress`; either one alone renders nothing.
   */
  secondaryCta?: string;
  onSecondaryPress?: () => void;
}

/** Something that the person still has to do, and the way there. */
export function AlertCard(props: AlertCardProps) {
  const { title, body, cta, onPress, colors: ownColors, secondaryCta, onSecondaryPress } = props;
  const theme = useThemeColors();
  // A given palette replaces the theme's as a whole and is not merged with it. The theme hook
  // above still runs each time, as hooks must.
  const colors = ownColors ?? theme;
  // The title uses this derived ink, while the card's border takes the warning colour itself.
  const warning = accentInk(colors.warning, colors);
  // Both presses are wrapped, so the handlers are called without arguments.
  return (
    <KorvelSurface variant="module" style={[styles.card, { borderColor: colors.warning }]}>
      <KorvelText variant="section" accessibilityRole="header" style={{ color: warning }}>
        {title}
      </KorvelText>
      <KorvelText muted>{body}</KorvelText>
      <View style={styles.actions}>
        <PressableSpring
          accessibilityRole="button"
          haptic
          scaleTo={0.97}
          onPress={() => onPress()}
          style={[styles.pill, { borderColor: colors.borderStrong }]}
        >
          <KorvelText variant="caption" style={{ color: colors.text }}>
            {cta}
          </KorvelText>
        </PressableSpring>
        {secondaryCta && onSecondaryPress ? (
          <PressableSpring accessibilityRole="button" onPress={() => onSecondaryPress()} style={styles.link}>
            <KorvelText variant="caption" accent>
              {secondaryCta}
            </KorvelText>
          </PressableSpring>
        ) : null}
      </View>
    </KorvelSurface>
  );
}

/**
 * The actions wrap on a narrow card. `minHeight` and not `height` lets the pill grow with larger
 * text while keeping the touch size.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.md },
  pill: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  link: { justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: spacing.xs },
});

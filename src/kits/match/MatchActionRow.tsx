/*
 * Offers a button in a filled or an outlined look, and a wrapping row that pairs a filled main
 * action with an optional outlined one. Both take their colours and corners from the match skin.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring, type PressableSpringProps } from '@/motion/PressableSpring';
import { MATCH_SITE, useMatchSkinTokens } from './matchSkin';

/**
 * Only these three settings of the pressable are open to callers; role and press handling stay
 * with the button.
 */
interface ButtonProps extends Pick<PressableSpringProps, 'disabled' | 'haptic' | 'scaleTo'> {
  label: string;
  onPress: () => void;
  /** The fill colour; the button is outlined without it. */
  fill?: string;
  style?: StyleProp<ViewStyle>;
}

export function MatchButton({ label, onPress, fill, style, ...press }: ButtonProps) {
  const { border, foreground, cardRadius, joueurSkin } = useMatchSkinTokens();
  // The outlined look has no background of its own outside the player's skin, so what lies behind
  // shows through.
  const look = fill
    ? { backgroundColor: fill }
    : {
        borderWidth: StyleSheet.hairlineWidth,
        borderColor: border,
        backgroundColor: joueurSkin ? MATCH_SITE.elevated : undefined,
      };
  // Text on a fill gets its colour from that fill, so it stays legible on any accent.
  const ink = fill
    ? ({ color: readableInk(fill), fontWeight: '800', letterSpacing: joueurSkin ? 0.8 : 0.2 } as const)
    : ({ color: foreground, fontWeight: '700' } as const);
  return (
    <PressableSpring
      {...press}
      accessibilityRole="button"
      onPress={() => onPress()}
      style={[styles.button, look, { borderRadius: cardRadius }, press.disabled && styles.disabled, style]}
    >
      <KorvelText variant="caption" style={[styles.label, ink]}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

interface Props {
  primary: string;
  onPrimary: () => void;
  secondary?: string;
  onSecondary?: () => void;
}

/**
 * The second button needs both its label and its handler; with one of them missing it is left out.
 * Only the main action asks for haptics.
 */
export function MatchActionRow({ primary, onPrimary, secondary, onSecondary }: Props) {
  const { accent } = useMatchSkinTokens();
  return (
    <View style={styles.row}>
      <MatchButton label={primary} onPress={onPrimary} fill={accent} haptic />
      {secondary && onSecondary ? <MatchButton label={secondary} onPress={onSecondary} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.sm },
  button: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  disabled: { opacity: 0.55 },
  label: { fontSize: 13, textAlign: 'center' },
});

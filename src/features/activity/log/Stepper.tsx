/*
 * Shows a labelled figure with a minus and a plus button, and reports presses without knowing what
 * is counted. The caller keeps the number, formats it, and says when an end of its range is
 * reached. Step draws both buttons, so they share size, haptics and the faded look when disabled.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  label: string;
  /**
   * Already formatted, such as "90 min" or "7/10", as it is both shown and read out in the group's
   * name.
   */
  value: string;
  onLess: () => void;
  onMore: () => void;
  /**
   * Disables minus. The caller decides, as the least can be 5 for one figure and nothing for
   * another.
   */
  isLeast: boolean;
  /**
   * Left out where there is no upper end, as for the duration, so plus stays enabled.
   */
  isMost?: boolean;
}

/** A figure between the two buttons that change it. */
export function Stepper({ label, value, onLess, onMore, isLeast, isMost }: Props) {
  const { border, surfaceRaised } = usePlayerThemeColors();
  return (
    <View
      role="group"
      aria-label={`${label} : ${value}`}
      style={[styles.box, { borderColor: border, backgroundColor: surfaceRaised }]}
    >
      <KorvelText variant="caption" style={styles.label}>
        {label}
      </KorvelText>
      <View style={styles.row}>
        <Step sign="−" name={`Moins, ${label}`} disabled={isLeast} onPress={onLess} />
        <KorvelText variant="section" aria-live="polite" style={styles.value}>
          {value}
        </KorvelText>
        <Step sign="+" name={`Plus, ${label}`} disabled={isMost} onPress={onMore} />
      </View>
    </View>
  );
}

function Step({
  sign,
  name,
  disabled,
  onPress,
}: {
  /**
   * Chooses the drawing only; what the press does comes from onPress. Minus is a plain bar of 14
   * by 2 instead of an icon.
   */
  sign: '−' | '+';
  /**
   * Contains the figure's label, since a sheet with several steppers would otherwise have many
   * buttons with the same name.
   */
  name: string;
  disabled?: boolean;
  onPress: () => void;
}) {
  const { text } = usePlayerThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={name}
      disabled={disabled}
      haptic
      onPress={onPress}
      style={[styles.step, disabled && styles.disabled]}
    >
      {sign === '+' ? (
        <Icon name="add" size={20} color={text} />
      ) : (
        <View style={[styles.minus, { backgroundColor: text }]} />
      )}
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexBasis: 136, paddingTop: spacing.sm, borderWidth: 1, borderRadius: radius.md },
  label: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  value: { fontWeight: '900' },
  step: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  disabled: { opacity: 0.3 },
  minus: { width: 14, height: 2, borderRadius: 1 },
});

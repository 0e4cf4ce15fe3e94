/*
 * Shows a coloured message with an icon, an optional title, an optional action and an optional
 * close button. The variant picks a row of `LOOKS`, whose colour names are then looked up in the
 * current theme, so no colour is fixed here. The banner keeps no state of its own: both controls
 * just call back to the caller.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { KorvelText } from './KorvelText';
import { radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

/** The values are keys of the theme's colours. */
const LOOKS = {
  error: { fill: 'errorBg', border: 'error', text: 'error', mark: 'error', icon: 'alert-circle' },
  warning: { fill: 'warningBg', border: 'warning', text: 'warningText', mark: 'warning', icon: 'warning' },
  info: { fill: 'brandSoft', border: 'borderMedium', text: 'textSecondary', mark: 'text', icon: 'alert-circle' },
  success: { fill: 'successBg', border: 'success', text: 'success', mark: 'success', icon: 'checkmark-circle' },
} as const;

interface Props {
  message: string;
  title?: string;
  variant?: keyof typeof LOOKS;
  /**
   * The close button appears when this is given. Pressing it hides nothing by itself, so the
   * caller has to stop rendering the banner.
   */
  onDismiss?: () => void;
  /**
   * Needs `onAction` as well; with just one of the two, no action is drawn.
   */
  actionLabel?: string;
  onAction?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The inline notice that forms and screens put above their content. */
export function KorvelErrorBanner({
  message,
  title,
  variant = 'error',
  onDismiss,
  actionLabel,
  onAction,
  style,
}: Props) {
  const colors = useThemeColors();
  // For "warning" this gives `warningText` for the words but `warning` for the icon, so text and
  // mark can differ in colour. `as const` keeps the values as literal keys, which lets TypeScript
  // check them against the theme.
  const look = LOOKS[variant];
  const ink = { color: colors[look.text] };
  return (
    <View
      role={variant === 'error' ? 'alert' : 'status'}
      style={[styles.banner, { backgroundColor: colors[look.fill], borderColor: colors[look.border] }, style]}
    >
      <Icon name={look.icon} size={20} color={colors[look.mark]} />
      <View style={styles.texts}>
        {title ? <KorvelText style={[styles.title, ink]}>{title}</KorvelText> : null}
        <KorvelText style={[styles.message, ink]}>{message}</KorvelText>
        {actionLabel && onAction ? (
          <Pressable accessibilityRole="button" onPress={onAction} style={styles.action}>
            <KorvelText style={[styles.actionLabel, ink]}>{actionLabel}</KorvelText>
          </Pressable>
        ) : null}
      </View>
      {onDismiss ? (
        <Pressable accessibilityRole="button" accessibilityLabel="Fermer" onPress={onDismiss} style={styles.close}>
          <Icon name="close" size={18} color={colors[look.mark]} />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * `texts` takes the remaining width, so long messages wrap and the close button stays at the
 * right. That button's margins cancel the banner's padding above, below and to the right, and the
 * row gap on its left, so its touch area reaches the edges without adding that padding to its
 * height. The action cancels the bottom padding in the same way.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.sm,
    padding: spacing.md,
    marginBottom: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  texts: { flex: 1, paddingTop: 1 },
  title: { fontSize: 14, lineHeight: 18, fontWeight: '800', marginBottom: 2 },
  message: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
  // Browsers have no `hitSlop`, so both controls are full touch targets that overlap the banner's
  // padding.
  action: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    marginTop: -spacing.xs,
    marginBottom: -spacing.md,
  },
  actionLabel: { fontSize: 13, lineHeight: 18, fontWeight: '800', textDecorationLine: 'underline' },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    margin: -spacing.md,
    marginLeft: -spacing.sm,
  },
});

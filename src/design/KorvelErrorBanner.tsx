import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, radius, spacing } from './tokens';

const LOOKS = {
  error: { fill: colors.errorBg, border: colors.error, text: colors.error },
  warning: { fill: colors.warningBg, border: colors.warning, text: colors.warning },
  info: { fill: colors.brandSoft, border: colors.borderMedium, text: colors.textSecondary },
  success: { fill: colors.successBg, border: colors.success, text: colors.success },
};

interface Props {
  message: string;
  title?: string;
  variant?: keyof typeof LOOKS;
  onDismiss?: () => void;
  actionLabel?: string;
  onAction?: () => void;
}

/** The inline notice that forms and screens put above their content. */
export function KorvelErrorBanner({ message, title, variant = 'error', onDismiss, actionLabel, onAction }: Props) {
  const look = LOOKS[variant];
  const colour = { color: look.text };
  return (
    <View style={[styles.banner, { backgroundColor: look.fill, borderColor: look.border }]}>
      <View style={styles.texts}>
        {title ? <Text style={[styles.title, colour]}>{title}</Text> : null}
        <Text style={[styles.message, colour]}>{message}</Text>
        {actionLabel && onAction ? (
          <Pressable accessibilityRole="button" hitSlop={spacing.sm} onPress={onAction}>
            <Text style={[styles.action, colour]}>{actionLabel}</Text>
          </Pressable>
        ) : null}
      </View>
      {onDismiss ? (
        <Pressable accessibilityRole="button" accessibilityLabel="Fermer" hitSlop={spacing.md} onPress={onDismiss}>
          <Text style={[styles.close, colour]}>×</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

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
  texts: { flex: 1 },
  title: { fontSize: 14, fontWeight: '800', marginBottom: 2 },
  message: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
  action: { fontSize: 13, fontWeight: '800', textDecorationLine: 'underline', marginTop: spacing.sm },
  close: { fontSize: 18, lineHeight: 20 },
});

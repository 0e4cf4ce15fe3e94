/*
 * Draws the wide, pill-shaped main button in the call-to-action colours of the current look, with
 * an optional icon ahead of its label. `disabled` and `busy` both reach the pressable as disabled,
 * and `busy` is also announced through `aria-busy`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { SmartTacticsPressable } from './SmartTacticsPressable';
import { useSmartTacticsTheme } from './smartTacticsTheme';

interface Props {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** It stays bright while it works. */
  busy?: boolean;
  icon?: ReactNode;
  /**
   * Applied last, so it can override the pill's own width, padding or background.
   */
  style?: StyleProp<ViewStyle>;
}

export function SmartTacticsPrimaryCta({ label, onPress, disabled, busy, icon, style }: Props) {
  const { ctaBg, ctaText } = useSmartTacticsTheme();
  return (
    <SmartTacticsPressable
      onPress={onPress}
      disabled={disabled || busy}
      aria-busy={busy}
      style={[styles.pill, { backgroundColor: ctaBg }, (disabled || busy) && styles.disabled, style]}
    >
      {icon}
      <KorvelText variant="section" style={[styles.label, { color: ctaText }]}>
        {label}
      </KorvelText>
    </SmartTacticsPressable>
  );
}

/**
 * Only the minimum height is fixed: a long label shrinks to the free width, wraps, and makes the
 * pill taller instead of pushing the icon out.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    width: '100%',
    maxWidth: 420,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: radius.pill,
  },
  disabled: { opacity: 0.55 },
  label: { flexShrink: 1, fontWeight: '700', textAlign: 'center' },
});

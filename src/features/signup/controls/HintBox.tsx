/*
 * Frames advice in a box whose colours come from the sign-up theme, while its sizes are fixed in
 * the styles. HintBox wraps a plain string in HintText and renders other children as they are.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AUTH_XP } from '@/kits/auth/authLook';
import { useSignupFlowTheme } from '../theme/signupFlowTheme';

/** What people should know before they fill in a page. */
export function HintBox({ title, children }: { title?: string; children: ReactNode }) {
  // Callers with mixed children must wrap their own texts, because React Native doesn't allow bare
  // strings inside a View. Text with an inserted value is already an array, not a string.
  const { colors } = useSignupFlowTheme();
  return (
    <View style={[styles.box, { borderColor: colors.border, backgroundColor: colors.accentSoft }]}>
      {title ? <KorvelText style={[styles.title, { color: colors.text }]}>{title}</KorvelText> : null}
      {typeof children === 'string' ? <HintText>{children}</HintText> : children}
    </View>
  );
}

/**
 * Also usable by itself among a box's children. With onPress the whole text reacts to a tap.
 */
export function HintText({ children, onPress }: { children: string; onPress?: () => void }) {
  const { colors } = useSignupFlowTheme();
  return (
    <KorvelText onPress={onPress} style={[styles.text, { color: colors.textSecondary }]}>
      {children}
    </KorvelText>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: spacing.sm,
    marginBottom: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderRadius: AUTH_XP.radiusMd,
  },
  title: { fontSize: 14, lineHeight: 20, fontWeight: '800' },
  text: { fontSize: 13, lineHeight: 19, fontWeight: '500' },
});

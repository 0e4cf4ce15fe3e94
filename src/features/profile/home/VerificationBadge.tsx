/*
 * Turns a person's verification state into a small pill with a dot and a label. The label and a
 * colour name come from `getVerificationBadge`, and the colour name is then mapped to a theme
 * colour.
 */
import { StyleSheet, View } from 'react-native';
import { getVerificationBadge } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * Needs a key for each colour that `getVerificationBadge` can return, as the lookup below has no
 * fallback.
 */
const COLOURS = { green: 'success', orange: 'warning', red: 'error', gray: 'textMuted' } as const;

type Judged = Pick<User, 'role' | 'is_verified' | 'verification_status' | 'player_verification'>;

/** How far somebody has been verified. A player without checks has none. */
export function VerificationBadge({ user, size = 'md' }: { user: Judged; size?: 'sm' | 'md' }) {
  const colors = useThemeColors();
  const { label, color } = getVerificationBadge(user);
  // Both conditions count: a gray badge still shows for other roles, and a player's badge in any
  // other colour shows too.
  if (color === 'gray' && user.role === 'player') return null;
  const ink = accentInk(colors[COLOURS[color]], colors);
  return (
    <View style={[styles.pill, size === 'sm' && styles.small, { backgroundColor: colors.surface, borderColor: ink }]}>
      <View style={[styles.dot, { backgroundColor: ink }]} />
      <KorvelText style={[styles.label, size === 'sm' && styles.smallLabel, { color: ink }]}>{label}</KorvelText>
    </View>
  );
}

/**
 * The small variants come later in the style arrays and override only padding and type size.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  small: { paddingHorizontal: 8, paddingVertical: 4 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { fontSize: 12, lineHeight: 16, fontWeight: '600' },
  smallLabel: { fontSize: 10, lineHeight: 13 },
});

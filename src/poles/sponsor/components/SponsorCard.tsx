/*
 * Supplies the building blocks that the sponsor's components share: a bordered card, a section
 * title and a status pill. They are stateless and take their look from one style sheet, so a
 * change to it reaches each component that uses them.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing } from '@/design/tokens';

/**
 * `style` is taken out of the props and placed after the card's own, so a caller can override
 * single values, such as the padding, and keep the rest. The other view props pass through
 * untouched.
 */
export const SponsorCard = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.card, style]} />;

/** The title of a section, in capitals. */
export const SponsorCaption = ({ children }: { children: string }) => (
  <KorvelText variant="eyebrow" accessibilityRole="header" style={styles.caption}>
    {children}
  </KorvelText>
);

/** A status in capitals. It is highlighted unless `muted`. */
export const SponsorPill = ({ label, muted }: { label: string; muted?: boolean }) => (
  <View style={[styles.pill, muted && styles.mutedPill]}>
    <KorvelText variant="eyebrow" style={muted ? styles.mutedLabel : styles.pillLabel}>
      {label}
    </KorvelText>
  </View>
);

/**
 * `mutedPill` holds only a background because it is layered over `pill`. The two label styles
 * replace each other instead, so each must be complete.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: SPONSOR_THEME.borderSubtle,
    borderRadius: radius.lg,
    backgroundColor: SPONSOR_THEME.surface,
  },
  caption: { marginTop: spacing.sm, fontSize: 11, color: SPONSOR_THEME.heroSubtext },
  pill: {
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primarySoft,
  },
  mutedPill: { backgroundColor: SPONSOR_THEME.surfaceMuted },
  pillLabel: { letterSpacing: 0.8, color: SPONSOR_THEME.goldLight },
  mutedLabel: { letterSpacing: 0.8, color: SPONSOR_THEME.textSecondary },
});

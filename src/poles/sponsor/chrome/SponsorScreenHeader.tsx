/*
 * Draws a page header in the flow of the page: a small symbol with a label, the title, and a
 * subtitle if there is one. It keeps no state, and its colours come straight from the sponsor
 * theme.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';

interface Props {
  /**
   * The default applies only when this is undefined; an empty string is kept and shows no text.
   */
  label?: string;
  /**
   * Takes up to two lines, and may shrink to 75% of its font size to fit them: 22 goes down to
   * 16.5 at the least.
   */
  title: string;
  /**
   * An empty string counts as absent, so no empty text element adds a further gap below the title.
   */
  subtitle?: string;
}

/** The header of a sponsor's page outside the shell, whose top bar has the title otherwise. */
export const SponsorScreenHeader = ({ label = 'Korvel Sponsor', title, subtitle }: Props) => (
  <View style={styles.header}>
    <View style={styles.brand}>
      <KorvelSymbol size={28} variant="sponsor" tone="white" />
      <KorvelText variant="eyebrow" style={styles.label}>
        {label}
      </KorvelText>
    </View>
    <KorvelText
      accessibilityRole="header"
      numberOfLines={2}
      adjustsFontSizeToFit
      minimumFontScale={0.75}
      style={styles.title}
    >
      {title}
    </KorvelText>
    {subtitle ? (
      <KorvelText numberOfLines={3} style={styles.subtitle}>
        {subtitle}
      </KorvelText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  header: {
    gap: spacing.sm,
    paddingBottom: spacing.md,
    marginBottom: spacing.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: SPONSOR_THEME.borderSubtle,
  },
  brand: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: { fontWeight: '800', color: SPONSOR_THEME.goldLight },
  title: { fontSize: 22, lineHeight: 26, fontWeight: '800', color: SPONSOR_THEME.text },
  subtitle: { fontSize: 13, lineHeight: 18, color: SPONSOR_THEME.textMuted },
});

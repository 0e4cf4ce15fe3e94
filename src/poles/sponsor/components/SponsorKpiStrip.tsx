import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';
import { SponsorCard } from './SponsorCard';

export interface SponsorKpiItem {
  /** Unique in the strip. */
  key: string;
  label: string;
  /** Undefined until it is known. */
  value: number | undefined;
  /** Highlights the card. */
  alert?: boolean;
}

export const SponsorKpiStrip = ({ items }: { items: readonly SponsorKpiItem[] }) => (
  <View style={styles.row}>
    {items.map(({ key, label, value, alert }) => (
      <SponsorCard key={key} style={[styles.card, alert && styles.alert]}>
        <KorvelText style={styles.value}>{value ?? '—'}</KorvelText>
        <KorvelText variant="eyebrow" numberOfLines={1} style={styles.label}>
          {label}
        </KorvelText>
      </SponsorCard>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  // As wide as its label asks, because "Conversations" doesn't fit into a third of a small phone.
  card: { flexGrow: 1, alignItems: 'center', gap: 2, paddingHorizontal: spacing.xs, paddingVertical: spacing.md },
  alert: { borderColor: SPONSOR_THEME.border, backgroundColor: SPONSOR_THEME.primarySoft },
  value: { fontSize: 24, lineHeight: 30, fontWeight: '800', color: SPONSOR_THEME.text },
  label: { letterSpacing: 0.8, color: SPONSOR_THEME.textSecondary },
});

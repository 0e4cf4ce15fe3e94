/*
 * Shows a sponsor's figures in one card: a heading with an optional score, two rows of three
 * metrics, and an optional line for the estimated return. The analytics come in ready-made through
 * props, and nothing is fetched or stored here. Only the click rate may be worked out on the spot,
 * when the record has none; the other figures are formatted or shown as they are.
 */
import { StyleSheet, View } from 'react-native';
import { round } from '@/core/numbers';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing } from '@/design/tokens';
import { formatEuros } from '@/i18n/format';
import type { SponsorAnalytics } from '@/services/sponsors/sponsorFigures';
import { SponsorCard } from './SponsorCard';
import { formatNum } from './sponsorFormats';

/** In percent: how many of those who saw an offer opened it. */
function clickRateOf({ ctr_rate, offer_clicks, impressions }: SponsorAnalytics): number {
  // A rate in the record wins, even when it is 0, because `??` passes over only null and
  // undefined. Otherwise it is computed: 30 clicks on 200 impressions give 3000 / 200 = 15. With
  // no impressions the result is 0, which avoids a division by zero that would show as NaN or
  // Infinity.
  return ctr_rate ?? (impressions > 0 ? round((100 * offer_clicks) / impressions) : 0);
}

interface MetricProps {
  label: string;
  /**
   * Shown as it stands, so units and shortening are up to the caller: 1500 impressions arrive here
   * as "1.5k", and a rate already carries its percent sign.
   */
  value: string | number;
  highlighted?: boolean;
}

/**
 * When `highlighted` is unset, the `&&` yields a falsy entry, which React Native ignores in a
 * style array. The highlight comes last in the array, so its border and background override those
 * of the plain tile.
 */
const Metric = ({ label, value, highlighted }: MetricProps) => (
  <View style={[styles.metric, highlighted && styles.highlighted]}>
    <KorvelText style={[styles.figure, highlighted && styles.accent]}>{value}</KorvelText>
    <KorvelText variant="eyebrow" style={styles.label}>
      {label}
    </KorvelText>
  </View>
);

/** What the sponsor's offers have brought. */
export function SponsorAnalyticsPanel({ analytics }: { analytics: SponsorAnalytics }) {
  // The two optional figures treat zero differently. The score is tested by its type, so a score
  // of 0 still appears as "0/100". The return is tested for truth, so 0 hides the whole line just
  // as a missing value does.
  const { engagement_score: score, estimated_roi_eur: returns } = analytics;
  // `conversion_rate` only gets a percent sign appended, so it must already be in percent: 4 shows
  // as "4 %", while a fraction such as 0.04 would show as "0.04 %".
  return (
    <SponsorCard>
      <View style={styles.heading}>
        <KorvelText variant="section" accessibilityRole="header" style={styles.title}>
          Performance marque
        </KorvelText>
        {typeof score === 'number' && (
          <View style={styles.score}>
            <KorvelText variant="caption" style={styles.quiet}>
              Score d'engagement
            </KorvelText>
            <KorvelText variant="caption" style={styles.accent}>
              {score}/100
            </KorvelText>
          </View>
        )}
      </View>
      <View style={styles.row}>
        <Metric label="Impressions" value={formatNum(analytics.impressions)} />
        <Metric label="Clics offres" value={formatNum(analytics.offer_clicks)} highlighted />
        <Metric label="Contacts" value={analytics.leads} />
      </View>
      <View style={styles.row}>
        <Metric label="Clubs touchés" value={analytics.clubs_reached} />
        <Metric label="Taux de clic" value={`${clickRateOf(analytics)} %`} />
        <Metric label="Conversion" value={`${analytics.conversion_rate} %`} />
      </View>
      {returns ? (
        <View style={styles.returns}>
          <KorvelText variant="caption" style={styles.quiet}>
            Retombées estimées :
          </KorvelText>
          <KorvelText variant="caption" style={styles.amount}>
            +{formatEuros(returns)}
          </KorvelText>
        </View>
      ) : null}
    </SponsorCard>
  );
}

/**
 * Each `metric` has `flex: 1`, so the three tiles of a row share its width equally whatever their
 * figures. This leaves little room, hence the small label and the shortened numbers.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
    marginBottom: spacing.xs,
  },
  title: { color: SPONSOR_THEME.text },
  score: {
    flexDirection: 'row',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primarySoft,
  },
  quiet: { color: SPONSOR_THEME.textSecondary },
  accent: { color: SPONSOR_THEME.goldLight },
  row: { flexDirection: 'row', gap: spacing.sm },
  metric: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 2,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: SPONSOR_THEME.borderSubtle,
    borderRadius: radius.sm,
    backgroundColor: SPONSOR_THEME.surfaceMuted,
  },
  highlighted: { borderColor: SPONSOR_THEME.primary, backgroundColor: SPONSOR_THEME.primarySoft },
  figure: { fontSize: 18, lineHeight: 23, fontWeight: '800', color: SPONSOR_THEME.text },
  label: { fontSize: 9, letterSpacing: 0.4, textAlign: 'center', color: SPONSOR_THEME.textSecondary },
  returns: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: spacing.xs,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: 'rgba(234, 179, 8, 0.25)',
    borderRadius: radius.sm,
    backgroundColor: 'rgba(234, 179, 8, 0.08)',
  },
  amount: { fontWeight: '800', color: '#EAB308' },
});

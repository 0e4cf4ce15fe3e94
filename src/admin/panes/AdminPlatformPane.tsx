/*
 * Shows the health score, site traffic, activity counts and pending decisions as plain figures,
 * without any action other than pulling to refresh. Everything comes from one useAdminData call,
 * so a refresh updates the cards together. Values that have not been read appear as a dash rather
 * than as zero.
 */
import { StyleSheet, View } from 'react-native';
import { formatCount, formatNumber } from '@/i18n/format';
import { useAdminData } from '../data/useAdminData';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminCard, AdminMetric, AdminMetricRow, AdminPaneHeader } from '../kit/AdminCard';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { adminSpace } from '../kit/adminTokens';
import { healthLook } from './healthLook';

export function AdminPlatformPane() {
  const { stats, figures, health, moderationScore, counts, workCount, refreshing, refresh } = useAdminData();
  // Totals marked isUnknown are treated like totals that have not arrived: both become undefined,
  // so the two traffic metrics show a dash and the hint about counted visits is left out. Without
  // this step the placeholder numbers would be displayed as real ones.
  const traffic = figures?.trafficTotals.isUnknown ? undefined : figures?.trafficTotals;
  // One score drives both looks: color goes to the percentage, tone to the moderation badge. The
  // badge's text shows moderationScore, but its tone follows health.score.
  const { color, tone } = healthLook(health.score);
  return (
    <AdminPaneScroll refreshing={refreshing} onRefresh={refresh}>
      <AdminPaneHeader title="Plateforme" subtitle="Santé, activité et visites" />
      <AdminCard>
        <View style={styles.row}>
          <AdminText variant="stat" color={color} style={styles.bold}>
            {stats ? `${health.score} %` : '—'}
          </AdminText>
          <View style={styles.texts}>
            <AdminText variant="h2" style={styles.bold}>
              Santé de Korvel
            </AdminText>
            <AdminText variant="caption" muted>
              {`${health.label}. Cette note baisse avec les vérifications, les signalements et les paiements qui attendent.`}
            </AdminText>
            <View style={styles.badge}>
              <AdminBadge label={`Charge de modération : ${moderationScore}`} tone={tone} />
            </View>
          </View>
        </View>
      </AdminCard>
      <AdminMetricRow>
        {/* The displayed total starts from a fixed base, so the counted one stands beside it. */}
        <AdminMetric
          label="Visites du site"
          value={traffic?.site_visits ?? '—'}
          hint={traffic && `${formatNumber(traffic.counted_site_visits)} comptées`}
        />
        <AdminMetric label="Ouvertures de l’application" value={traffic?.app_opens ?? '—'} />
        <AdminMetric label="Matchs amicaux" value={stats?.friendlyMatches ?? '—'} />
        <AdminMetric label="Événements" value={stats?.teamEvents ?? '—'} />
        <AdminMetric label="Caméras" value={figures?.cameras ?? '—'} />
        <AdminMetric label="Tournois" value={figures?.tournaments ?? '—'} />
      </AdminMetricRow>
      <AdminCard title="En attente">
        <AdminText muted>
          {`${formatCount(workCount, 'décision')}, dont ${formatCount(counts.verification, 'vérification')}, ${formatCount(counts.report, 'signalement')} et ${formatCount(counts.payment, 'paiement')}.`}
        </AdminText>
      </AdminCard>
    </AdminPaneScroll>
  );
}

/**
 * The row direction on badge keeps the badge as wide as its label, where a column would stretch
 * it. minWidth 0 lets the long explanation wrap beside the score.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.lg },
  texts: { flex: 1, gap: adminSpace.xs, minWidth: 0 },
  badge: { flexDirection: 'row' },
  bold: { fontWeight: '700' },
});

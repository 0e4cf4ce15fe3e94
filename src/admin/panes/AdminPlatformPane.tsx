import { StyleSheet, View } from 'react-native';
import { formatNumber } from '@/i18n/format';
import { useAdminData } from '../data/useAdminData';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminCard, AdminMetric, AdminMetricRow, AdminPaneHeader } from '../kit/AdminCard';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { adminSpace } from '../kit/adminTokens';
import { healthLook } from './healthLook';

export function AdminPlatformPane() {
  const { stats, health, moderationScore, trafficTotals, cameras, tournaments, workQueue, refreshing, refresh } =
    useAdminData();
  const { color, tone } = healthLook(health.score);
  const { pendingVerifications = 0, reelReports = 0, pendingPayments = 0 } = stats ?? {};
  return (
    <AdminPaneScroll refreshing={refreshing} onRefresh={refresh}>
      <AdminPaneHeader title="Plateforme" subtitle="Santé système, activité, trafic" />
      <AdminCard>
        <View style={styles.row}>
          <AdminText variant="stat" color={color} style={styles.bold}>
            {`${health.score}%`}
          </AdminText>
          <View style={styles.texts}>
            <AdminText variant="h2" style={styles.bold}>
              Korvel Health
            </AdminText>
            <AdminText variant="caption" muted>
              {`${health.label}. Score heuristique basé sur vérifs, signalements, paiements et file d’actions.`}
            </AdminText>
            <View style={styles.badge}>
              <AdminBadge label={`Charge modération ${moderationScore}`} tone={tone} />
            </View>
          </View>
        </View>
      </AdminCard>
      <AdminMetricRow>
        {/* The displayed total starts from a fixed base, so the counted one stands beside it. */}
        <AdminMetric
          label="Visites site"
          value={trafficTotals.isUnknown ? '—' : trafficTotals.site_visits}
          hint={trafficTotals.isUnknown ? undefined : `${formatNumber(trafficTotals.counted_site_visits)} comptées`}
        />
        <AdminMetric label="Ouvertures app" value={trafficTotals.isUnknown ? '—' : trafficTotals.app_opens} />
        <AdminMetric label="Matchs" value={stats?.friendlyMatches ?? 0} />
        <AdminMetric label="Événements" value={stats?.teamEvents ?? 0} />
        <AdminMetric label="Caméras" value={cameras.length} />
        <AdminMetric label="Tournois" value={tournaments.length} />
      </AdminMetricRow>
      <AdminCard>
        <AdminText variant="h2" style={styles.bold}>
          Alertes actives
        </AdminText>
        <AdminText muted>
          {`${workQueue.length} éléments dans la file · ${pendingVerifications} vérifs · ${reelReports} signalements · ${pendingPayments} paiements`}
        </AdminText>
      </AdminCard>
    </AdminPaneScroll>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.lg },
  texts: { flex: 1, gap: adminSpace.xs, minWidth: 0 },
  badge: { flexDirection: 'row' },
  bold: { fontWeight: '700' },
});

import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { adminAuditService } from '@/core/audit/adminAuditService';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { formatDate } from '@/i18n/format';
import { useAdminData } from '../data/useAdminData';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminCard, AdminEmptyState, AdminPaneHeader } from '../kit/AdminCard';
import { AdminLoading } from '../kit/AdminLoading';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { ADMIN_TOKENS, adminSpace } from '../kit/adminTokens';

const MOST_ENTRIES = 60;
const readLog = () => adminAuditService.readRecent(MOST_ENTRIES);

/** Read-only: what the operators did, and how many reports are open. */
export function AdminSecurityPane() {
  const { reelReports, lastRefreshedAt, refreshing, refresh } = useAdminData();
  const log = useLatest(readLog);
  const entries = loadedValue(log);

  const { reload } = log;
  const readAgain = useEffectEvent(() => void (entries && reload()));
  useEffect(() => {
    if (lastRefreshedAt) readAgain();
  }, [lastRefreshedAt]);

  if (log.status === 'loading') return <AdminLoading label="Chargement audit…" />;
  return (
    <AdminPaneScroll refreshing={refreshing} onRefresh={refresh}>
      <AdminPaneHeader title="Sécurité & audit" subtitle="Journal & anomalies" />
      <AdminCard>
        <View style={styles.row}>
          <AdminText variant="h2" style={styles.title}>
            Signalements ouverts
          </AdminText>
          <AdminBadge label={String(reelReports.length)} tone={reelReports.length > 0 ? 'warn' : 'success'} />
        </View>
      </AdminCard>
      <AdminCard>
        <AdminText variant="h2" style={styles.bold}>
          Audit log
        </AdminText>
        <ReadFailedBanner error={loadError(log)} onRetry={reload} />
        {entries?.length === 0 && (
          <AdminEmptyState title="Aucun événement" body="Les actions admin apparaîtront ici." />
        )}
        {entries?.map(({ id, action, summary, created_at, actor_email, actor_uid }) => (
          <View key={id} style={styles.entry}>
            <AdminText variant="h3" style={styles.bold}>
              {action}
            </AdminText>
            <AdminText variant="caption">{summary}</AdminText>
            <AdminText variant="caption" muted>
              {`${formatDate(created_at, 'numeric')} ${formatDate(created_at, 'time')} · ${actor_email ?? actor_uid.slice(0, 8)}`}
            </AdminText>
          </View>
        ))}
      </AdminCard>
    </AdminPaneScroll>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.md },
  title: { flex: 1, fontWeight: '700' },
  bold: { fontWeight: '700' },
  entry: {
    gap: 2,
    paddingTop: adminSpace.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ADMIN_TOKENS.hairline,
  },
});

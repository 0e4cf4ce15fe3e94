import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/i18n/format';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { openLink } from '@/platform/links';
import type { AdminNavigate } from '../data/adminNav';
import { judgedClip } from '../data/judgedClip';
import { useAdminCommand } from '../data/useAdminCommand';
import { useAdminData } from '../data/useAdminData';
import { canAdminWorkInlineAction, executeAdminWorkApprove, executeAdminWorkReject } from '../data/workDecisions';
import type { AdminWorkItem, AdminWorkKind } from '../data/workQueue';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminButton } from '../kit/AdminButton';
import { AdminEmptyState, AdminPaneHeader } from '../kit/AdminCard';
import { Chip, ChipRow } from '../kit/AdminChip';
import { AdminText } from '../kit/AdminText';
import { AdminPressable } from '../kit/adminMotion';
import { adminLayout, adminSpace, adminSurfaceCard } from '../kit/adminTokens';
import { AdminList } from './AdminList';

const REFRESH_MS = 45_000;
const MOST_TICKETS = 60;
const FILTERS: readonly (AdminWorkKind | 'all')[] = [
  'all',
  'reel',
  'report',
  'verification',
  'payment',
  'membership',
  'application',
];

const idOf = ({ id }: AdminWorkItem) => id;

export function AdminSupportPane({ onNavigate }: { onNavigate: AdminNavigate }) {
  const { workQueue, communityReels, reelReports, users, lastRefreshedAt, refreshing, refresh } = useAdminData();
  const [filter, setFilter] = useState<AdminWorkKind | 'all'>('all');
  const [isAuto, setAuto] = useState(true);
  const { ask, isRowBusy } = useAdminCommand();
  const tickets = useMemo(
    () => workQueue.filter(({ kind }) => filter === 'all' || kind === filter),
    [workQueue, filter],
  );

  const refreshes = useIsOnScreen() && isAuto;
  useEffect(() => {
    const timer = refreshes ? setInterval(() => void refresh(), REFRESH_MS) : undefined;
    return () => clearInterval(timer);
  }, [refreshes, refresh]);

  const renderTicket = useCallback(
    (ticket: AdminWorkItem) => {
      const decide = (isApproval: boolean) =>
        ask(
          {
            row: ticket.id,
            title: isApproval ? 'Approuver ?' : 'Refuser ?',
            body: `${ticket.title}\n${ticket.subtitle}`,
            destructive: !isApproval,
          },
          () => (isApproval ? executeAdminWorkApprove(ticket) : executeAdminWorkReject(ticket)),
        );
      const clip = judgedClip(ticket, { communityReels, reelReports, users });
      return (
        <View role="group" aria-label={ticket.title} style={styles.ticket}>
          <AdminPressable
            accessibilityRole="button"
            onPress={() => onNavigate(ticket.targetSection, ticket.entityId)}
            style={styles.texts}
          >
            <AdminText variant="h3" style={styles.bold}>
              {ticket.title}
            </AdminText>
            <AdminText variant="caption" muted numberOfLines={2}>
              {ticket.subtitle}
            </AdminText>
          </AdminPressable>
          <View style={styles.side}>
            <AdminBadge label={ticket.kind} tone="info" />
            <View style={styles.buttons}>
              {clip && (
                <>
                  <AdminButton
                    variant="soft"
                    label="Profil"
                    onPress={() => onNavigate('utilisateurs', clip.authorUid)}
                  />
                  {/^https?:/i.test(clip.address) && (
                    <AdminButton variant="soft" label="Voir" onPress={() => void openLink(clip.address)} />
                  )}
                </>
              )}
              {canAdminWorkInlineAction(ticket, 'approve') && (
                <AdminButton label="OK" disabled={isRowBusy(ticket.id)} onPress={() => decide(true)} />
              )}
              {canAdminWorkInlineAction(ticket, 'reject') && (
                <AdminButton
                  variant="danger"
                  label="Refus"
                  disabled={isRowBusy(ticket.id)}
                  onPress={() => decide(false)}
                />
              )}
            </View>
          </View>
        </View>
      );
    },
    [ask, isRowBusy, communityReels, reelReports, users, onNavigate],
  );

  const header = (
    <View style={styles.header}>
      <AdminPaneHeader title="Support" subtitle={`File enrichie · refresh ${isAuto ? '45s' : 'manuel'}`} />
      <View style={styles.tools}>
        <AdminButton
          variant="soft"
          label={refreshing ? '…' : 'Rafraîchir'}
          accessibilityLabel="Rafraîchir"
          disabled={refreshing}
          onPress={() => void refresh()}
        />
        <AdminButton
          variant={isAuto ? 'primary' : 'ghost'}
          label={isAuto ? 'Auto ON' : 'Auto OFF'}
          onPress={() => setAuto(!isAuto)}
        />
        {lastRefreshedAt && <AdminBadge label={`Maj ${formatDate(lastRefreshedAt, 'time')}`} />}
      </View>
      <ChipRow label="Filtres">
        {FILTERS.map(kind => (
          <Chip key={kind} label={kind} active={filter === kind} onPress={() => setFilter(kind)} />
        ))}
      </ChipRow>
      <AdminText variant="caption" muted>
        {`${tickets.length} tickets dérivés de la file décisions (Firestore live)`}
      </AdminText>
    </View>
  );
  return (
    <AdminList
      rows={tickets.slice(0, MOST_TICKETS)}
      keyOf={idOf}
      renderRow={renderTicket}
      header={header}
      empty={<AdminEmptyState title="Inbox calme" body="Aucun ticket pour ce filtre." />}
    />
  );
}

const styles = StyleSheet.create({
  header: { gap: adminSpace.md },
  tools: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: adminSpace.sm },
  ticket: {
    ...adminSurfaceCard(),
    boxShadow: 'none',
    elevation: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: adminSpace.md,
    padding: adminSpace.md,
  },
  texts: {
    flexGrow: 1,
    flexBasis: 200,
    justifyContent: 'center',
    gap: 2,
    minWidth: 0,
    minHeight: adminLayout.hitTarget,
  },
  bold: { fontWeight: '700' },
  side: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: adminSpace.md,
    marginLeft: 'auto',
  },
  buttons: { flexDirection: 'row', gap: adminSpace.sm },
});

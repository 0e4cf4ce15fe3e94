/*
 * Shows the number of open reports and the latest entries of the operators' log. The two come from
 * different sources: the count from the shared admin data, the log from its own read. Pulling to
 * refresh acts on the shared data, and the change of lastRefreshedAt that follows is what makes
 * the log read again.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { adminAuditService } from '@/core/audit/adminAuditService';
import type { AdminAuditAction } from '@/core/records/adminAuditEntry';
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

/**
 * Handed to readRecent as its argument; the pane has no way to ask for older entries.
 */
const MOST_ENTRIES = 60;
/** The others are told by their summary alone. */
const ACTION_LABELS: ReadonlyMap<AdminAuditAction, string> = new Map([
  ['reel_submitted', 'Vidéo envoyée'],
  ['reel_approved', 'Vidéo publiée'],
  ['reel_rejected', 'Vidéo refusée ou retirée'],
  ['reel_deleted', 'Vidéo supprimée'],
  ['user_updated', 'Compte modifié'],
  ['user_deleted', 'Compte supprimé'],
  ['guardian_removed', 'Responsable retiré'],
  ['content_deleted', 'Publication retirée'],
  ['club_deleted', 'Club supprimé'],
  ['club_verified', 'Club validé'],
  ['message_deleted', 'Message supprimé'],
  ['thread_deleted', 'Conversation supprimée'],
  ['weekly_response_deleted', 'Réponse de la semaine retirée'],
  ['platform_config_updated', 'Réglages de la plateforme'],
  ['payment_marked_paid', 'Paiement noté'],
]);

/**
 * Kept outside the component so useLatest is given the same reader on each render.
 */
const readLog = () => adminAuditService.readRecent(MOST_ENTRIES);

/** Read-only: what the operators did, and how many reports are open. */
export function AdminSecurityPane() {
  // refresh does not touch the log directly; lastRefreshedAt is the link between the two.
  const { counts, lastRefreshedAt, refreshing, refresh } = useAdminData();
  const log = useLatest(readLog);
  const entries = loadedValue(log);

  const { reload } = log;
  // An effect event sees the current entries and reload without making them dependencies of the
  // effect. If entries were a dependency, each reload would bring a new list, run the effect again
  // and loop. The test on entries leaves the first read alone, so opening the pane does not start
  // a second one beside it.
  const readAgain = useEffectEvent(() => void (entries && reload()));
  useEffect(() => {
    // Empty until a first refresh has finished, so there is nothing to follow yet.
    if (lastRefreshedAt) readAgain();
  }, [lastRefreshedAt]);

  // Must stay below the hooks, which have to run on each render, including the loading ones.
  if (log.status === 'loading') return <AdminLoading label="Chargement du journal…" />;
  // An action found in ACTION_LABELS gets that label as headline and its summary beneath; for
  // another action the summary moves up to the headline and is not repeated. The empty state needs
  // a loaded list of length 0, so a failed read shows just the banner. An entry without an actor
  // email is signed with the first eight characters of the uid.
  return (
    <AdminPaneScroll refreshing={refreshing} onRefresh={refresh}>
      <AdminPaneHeader title="Sécurité" subtitle="Ce que les opérateurs ont fait" />
      <AdminCard
        title="Signalements ouverts"
        aside={<AdminBadge label={String(counts.report)} tone={counts.report > 0 ? 'warn' : 'success'} />}
      />
      <AdminCard title="Journal">
        <ReadFailedBanner error={loadError(log)} onRetry={reload} />
        {entries?.length === 0 && (
          <AdminEmptyState title="Rien pour le moment" body="Les actions des opérateurs apparaîtront ici." />
        )}
        {entries?.map(({ id, action, summary, created_at, actor_email, actor_uid }) => (
          <View key={id} style={styles.entry}>
            <AdminText variant="h3" style={styles.bold}>
              {ACTION_LABELS.get(action) ?? summary}
            </AdminText>
            {ACTION_LABELS.has(action) && <AdminText variant="caption">{summary}</AdminText>}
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
  bold: { fontWeight: '700' },
  entry: {
    gap: 2,
    paddingTop: adminSpace.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ADMIN_TOKENS.hairline,
  },
});

/*
 * Lists the tickets waiting for a decision, with a filter by kind and a refresh that runs by hand
 * or on a timer. The queue and its counts come from useAdminData; the filter, the automatic mode
 * and the tickets already seen live in this component and are lost when it unmounts. An incoming
 * focus sets the filter and decides which ticket stands first, and each row is then handed to
 * WorkTicket.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/i18n/format';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import type { AdminNavigate } from '../data/adminNav';
import { useAdminData } from '../data/useAdminData';
import { type AdminFocus, useFocusedRecord } from '../data/useFocusedRecord';
import { type AdminWorkItem, type AdminWorkKind, WORK_KIND_LABELS, WORK_KINDS } from '../data/workQueue';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminButton } from '../kit/AdminButton';
import { AdminEmptyState, AdminPaneHeader } from '../kit/AdminCard';
import { Chip, ChipRow } from '../kit/AdminChip';
import { adminSpace } from '../kit/adminTokens';
import { AdminList } from './AdminList';
import { WorkTicket } from './WorkTicket';

/**
 * The subtitle says 45 s in words, so both must change together.
 */
const REFRESH_MS = 45_000;

const idOf = ({ id }: AdminWorkItem) => id;

/** The focus is a ticket, which then stands first, or one kind of them. */
export function AdminSupportPane({ focus, onNavigate }: { focus: AdminFocus; onNavigate: AdminNavigate }) {
  const { workQueue, workCount, counts, showMore, lastRefreshedAt, refreshing, refreshQueue } = useAdminData();
  const [filter, setFilter] = useState<AdminWorkKind | 'all'>('all');
  // A focus equal to a kind selects that filter. Another id, such as a ticket's, resets it to
  // "all", so that an earlier filter cannot hide the ticket.
  useFocusedRecord(focus, id => setFilter(WORK_KINDS.find(kind => kind === id) ?? 'all'));
  const [isAuto, setAuto] = useState(true);
  const [seen, setSeen] = useState<readonly string[]>([]);
  // Filters first, then moves the focused ticket to the front and keeps the rest in queue order:
  // a, b, c with focus b becomes b, a, c. If no ticket has the focused id, the order is unchanged.
  const tickets = useMemo(() => {
    const listed = workQueue.filter(({ kind }) => filter === 'all' || kind === filter);
    return [...listed.filter(({ id }) => id === focus.id), ...listed.filter(({ id }) => id !== focus.id)];
  }, [workQueue, filter, focus.id]);

  // The hook call must come first: behind isAuto, && would skip it in manual mode and break the
  // order of hooks.
  const refreshes = useIsOnScreen() && isAuto;
  useEffect(() => {
    // No timer is set off screen or in manual mode, and clearInterval accepts the undefined that
    // results.
    const timer = refreshes ? setInterval(() => void refreshQueue(), REFRESH_MS) : undefined;
    return () => clearInterval(timer);
  }, [refreshes, refreshQueue]);

  // Depends on seen and focus.id because both change how a row looks.
  const renderTicket = useCallback(
    (ticket: AdminWorkItem) => (
      <WorkTicket
        ticket={ticket}
        isFocused={ticket.id === focus.id}
        wasSeen={seen.includes(ticket.id)}
        onSeen={() => setSeen(before => [...before, ticket.id])}
        onNavigate={onNavigate}
      />
    ),
    [focus.id, seen, onNavigate],
  );

  // Counts what waits under the filter, loaded or not. With 20 tickets listed out of 35 more can
  // be loaded; at 35 the offer disappears.
  const waiting = filter === 'all' ? workCount : counts[filter];
  const header = (
    <View style={styles.header}>
      <AdminPaneHeader
        title="Support"
        subtitle={isAuto ? 'Ce qui attend une décision, actualisé toutes les 45 s' : 'Ce qui attend une décision'}
      />
      <View style={styles.tools}>
        <AdminButton
          variant="soft"
          label={refreshing ? '…' : 'Rafraîchir'}
          accessibilityLabel="Rafraîchir"
          disabled={refreshing}
          onPress={() => void refreshQueue()}
        />
        <AdminButton
          variant={isAuto ? 'primary' : 'ghost'}
          label={isAuto ? 'Automatique' : 'À la main'}
          accessibilityLabel={isAuto ? 'Arrêter l’actualisation automatique' : 'Actualiser automatiquement'}
          onPress={() => setAuto(!isAuto)}
        />
        {lastRefreshedAt && <AdminBadge label={`Maj ${formatDate(lastRefreshedAt, 'time')}`} />}
      </View>
      <ChipRow label="Filtres">
        <Chip label={`Tout · ${workCount}`} active={filter === 'all'} onPress={() => setFilter('all')} />
        {WORK_KINDS.map(kind => (
          <Chip
            key={kind}
            label={`${WORK_KIND_LABELS[kind]} · ${counts[kind]}`}
            active={filter === kind}
            onPress={() => setFilter(kind)}
          />
        ))}
      </ChipRow>
    </View>
  );
  return (
    <AdminList
      source={{
        loading: false,
        refreshing,
        refresh: refreshQueue,
        more: showMore && tickets.length < waiting ? { load: showMore, isLoading: refreshing } : undefined,
      }}
      rows={tickets}
      keyOf={idOf}
      renderRow={renderTicket}
      header={header}
      empty={<AdminEmptyState title="Rien à traiter" body="Tout ce qui attendait a sa réponse." />}
    />
  );
}

const styles = StyleSheet.create({
  header: { gap: adminSpace.md },
  tools: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: adminSpace.sm },
});

import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { adminAuditService } from '@/core/audit/adminAuditService';
import { bestEffort } from '@/core/bestEffort';
import { useAuth } from '@/core/session/useAuth';
import { SearchBar } from '@/design/SearchBar';
import { canAdminUi } from '../../data/adminRoles';
import { shareCsv } from '../../data/csv';
import { useAdminCommand } from '../../data/useAdminCommand';
import { useAdminData } from '../../data/useAdminData';
import { useAdminSelection } from '../../data/useAdminSelection';
import { type AdminFocus, useFocusedRecord } from '../../data/useFocusedRecord';
import { AdminBadge } from '../../kit/AdminBadge';
import { AdminButton } from '../../kit/AdminButton';
import { AdminEmptyState, AdminPaneHeader } from '../../kit/AdminCard';
import { Chip, ChipRow } from '../../kit/AdminChip';
import { AdminText } from '../../kit/AdminText';
import { adminSpace } from '../../kit/adminTokens';
import { RecordBesideList } from '../../kit/RecordBesideList';
import { RecordRow } from '../../kit/RecordRow';
import type { AdminClub } from '../../service/adminRecords';
import { adminService } from '../../service/adminService';
import { AdminList } from '../AdminList';
import { namesOf } from '../namesOf';
import { useListSteps } from '../useListSteps';
import { ClubEditor } from './ClubEditor';
import { CLUB_FILTERS, type ClubFilter, clubsCsv, filterClubs } from './clubFilters';

const idOf = ({ id }: AdminClub) => id;

export function AdminClubsPane({ focus }: { focus: AdminFocus }) {
  const { firebaseUser, profile } = useAuth();
  const { clubs } = useAdminData();
  const [query, setQuery] = useState('');
  const [filter, setFilter] = useState<ClubFilter>('all');
  const [open, setOpen] = useState<AdminClub>();
  const selection = useAdminSelection();
  const { ask, isBusy } = useAdminCommand();
  const mayBulk = canAdminUi(profile?.email, 'bulk');

  const listed = useMemo(() => filterClubs(clubs, query, filter), [clubs, query, filter]);
  useFocusedRecord(focus, id => clubs.find(club => club.id === id), setOpen);
  const goToNext = useListSteps(listed, club => club.id === open?.id, setOpen);

  function bulkSuspend(suspended: boolean): void {
    const { ids, count } = selection;
    if (count === 0) return;
    ask(
      {
        title: `${suspended ? 'Suspendre' : 'Réactiver'} ${count} clubs ?`,
        body: `${namesOf(ids.map(id => clubs.find(club => club.id === id)?.name ?? id))}\nAction groupée auditée.`,
        destructive: suspended,
      },
      async () => {
        for (const id of ids) await adminService.updateClub(id, { suspended }, firebaseUser?.uid);
        await adminAuditService.log({
          action: 'other',
          actor_uid: firebaseUser?.uid ?? 'admin',
          actor_email: profile?.email,
          target_type: 'club_bulk',
          target_id: ids.slice(0, 8).join(','),
          summary: `Bulk suspended=${suspended} n=${count}`,
        });
        selection.clear();
      },
    );
  }

  const { toggle, selected } = selection;
  const renderClub = useCallback(
    (club: AdminClub) => (
      <RecordRow
        name={club.name}
        isOpen={club.id === open?.id}
        isSelected={selected.has(club.id)}
        hasMark={mayBulk}
        onOpen={() => setOpen(club)}
        onToggle={() => toggle(club.id)}
        badges={
          <>
            {club.suspended && <AdminBadge label="Suspendu" tone="danger" />}
            <AdminBadge label={club.verified ? 'Validé' : 'Attente'} tone={club.verified ? 'success' : 'warn'} />
          </>
        }
      >
        <AdminText variant="h3" numberOfLines={1} style={styles.bold}>
          {club.name}
        </AdminText>
        <AdminText variant="caption" muted numberOfLines={1}>
          {[club.city, club.department].filter(Boolean).join(' · ') || '—'}
        </AdminText>
        {club.admin_tags?.length ? (
          <AdminText variant="caption" muted numberOfLines={1}>
            {club.admin_tags.join(', ')}
          </AdminText>
        ) : null}
      </RecordRow>
    ),
    [open?.id, selected, toggle, mayBulk],
  );

  const header = (
    <View style={styles.header}>
      <AdminPaneHeader title="Clubs" subtitle={`${clubs.length} clubs · dossier · bulk · CSV`} />
      <SearchBar embedded placeholder="Nom, ville, owner, tag…" value={query} onChangeText={setQuery} />
      <ChipRow label="Filtres">
        {CLUB_FILTERS.map(({ id, label }) => (
          <Chip key={id} label={label} active={filter === id} onPress={() => setFilter(id)} />
        ))}
        {canAdminUi(profile?.email, 'export') && (
          <AdminButton
            variant="ghost"
            label="CSV"
            accessibilityLabel="Exporter les clubs listés en CSV"
            onPress={() => void bestEffort('[admin] CSV', () => shareCsv('korvel-clubs.csv', clubsCsv(listed)))}
          />
        )}
      </ChipRow>
      {mayBulk && (
        <View style={styles.actions}>
          <AdminButton variant="ghost" label="Tout sel." onPress={() => selection.selectAll(listed.map(idOf))} />
          <AdminButton variant="ghost" label="Vider" onPress={selection.clear} />
          <AdminButton
            variant="danger"
            label={`Suspendre (${selection.count})`}
            disabled={isBusy || selection.count === 0}
            onPress={() => bulkSuspend(true)}
          />
          <AdminButton
            variant="soft"
            label={`Réactiver (${selection.count})`}
            disabled={isBusy || selection.count === 0}
            onPress={() => bulkSuspend(false)}
          />
        </View>
      )}
    </View>
  );

  return (
    <RecordBesideList
      isOpen={open !== undefined}
      label={open?.name ?? 'Club'}
      onClose={() => setOpen(undefined)}
      hint="Choisissez un club, puis passez de l’un à l’autre avec les flèches du clavier."
      record={
        open && (
          <ClubEditor
            key={open.id}
            listed={clubs.find(({ id }) => id === open.id) ?? open}
            onClose={() => setOpen(undefined)}
            onStep={goToNext}
          />
        )
      }
    >
      <AdminList
        rows={listed}
        keyOf={idOf}
        renderRow={renderClub}
        header={header}
        empty={<AdminEmptyState title="Aucun club" />}
      />
    </RecordBesideList>
  );
}

const styles = StyleSheet.create({
  header: { gap: adminSpace.md },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
  bold: { fontWeight: '700' },
});

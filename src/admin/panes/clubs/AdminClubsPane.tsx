/*
 * Lists the clubs with search, filters, bulk suspension and CSV export, and opens one of them in
 * an editor beside the list. The debounced text and the filter drive useRecordPages, which
 * supplies the rows and also note, the way back for changes: bulk writes and the editor's own
 * reads both report through it. The open club is held as an id, not as a row, so it can be one
 * that the current search doesn't list.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import { useAuth } from '@/core/session/useAuth';
import { now } from '@/core/time';
import { useDebounced } from '@/core/useDebounced';
import { SearchBar } from '@/design/SearchBar';
import { formatCount } from '@/i18n/format';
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
import { CLUB_FILTERS, type ClubFilter, readClubs } from '../../service/clubLists';
import { AdminList } from '../AdminList';
import { namesOf } from '../namesOf';
import { useListSteps } from '../useListSteps';
import { useRecordPages } from '../useRecordPages';
import { ClubEditor, WHAT_SUSPENSION_DOES } from './ClubEditor';
import { clubsCsv } from './clubsCsv';

/**
 * Kept outside the component so that its identity stays the same across renders. Paging, list keys
 * and bulk selection all identify a club through it.
 */
const idOf = ({ id }: AdminClub) => id;

export function AdminClubsPane({ focus }: { focus: AdminFocus }) {
  const { profile } = useAuth();
  const { stats } = useAdminData();
  const [text, setText] = useState('');
  const [filter, setFilter] = useState<ClubFilter>('all');
  const [open, setOpen] = useState<string>();
  const selection = useAdminSelection();
  const { ask, isBusy } = useAdminCommand();
  // Governs both the marks on the rows and the bulk buttons. Export is a separate right, checked
  // where its button is drawn.
  const mayBulk = canAdminUi(profile?.email, 'bulk');

  // The search receives the debounced text while the search bar shows the raw one, so the field
  // responds at once and the read follows when typing pauses.
  const { source, rows, note } = useRecordPages(idOf, readClubs, useDebounced(text), filter);
  // Rows may be undefined; an empty array lets the lookups, the export and the list work without a
  // check of their own.
  const listed = rows ?? [];
  useFocusedRecord(focus, setOpen);
  // Steps run over the listed rows in their displayed order, so the neighbours of a club depend on
  // the current search and filter.
  const goToNext = useListSteps(
    listed,
    ({ id }) => id === open,
    club => setOpen(club.id),
  );

  // Both bulk buttons end here, true to suspend and false to reactivate. The names in the question
  // come from the listed rows, and a selected club that is no longer listed is shown by its id.
  function bulkSuspend(suspended: boolean): void {
    // Read once, so the count in the question, the names and the loop below all refer to the same
    // set.
    const { ids, count } = selection;
    if (count === 0) return;
    ask(
      {
        settles: null,
        title: `${suspended ? 'Suspendre' : 'Réactiver'} ${formatCount(count, 'club')} ?`,
        body: `${namesOf(ids.map(id => listed.find(club => club.id === id)?.name ?? id))}\n${WHAT_SUSPENSION_DOES}`,
        destructive: suspended,
      },
      async () => {
        // Clubs are written one after the other, and the first failure ends the loop. If the third
        // of 5 fails, the first two are changed and noted, the last two are untouched, and the
        // selection is still there because clear is not reached.
        for (const id of ids) {
          await adminService.updateClub(id, { suspended });
          // Noted straight after its own write, so a later failure doesn't leave the list out of
          // step with the clubs already changed. The time is taken on this device, not from the
          // write's result.
          note(id, { suspended, updated_at: now() });
        }
        selection.clear();
      },
    );
  }

  // Taken out of selection so that the callback below can depend on these two values and not on
  // the whole object.
  const { toggle, selected } = selection;
  // Memoized for the list. Any state that a row starts to read must join the dependencies,
  // otherwise rows keep showing the old open or selected state.
  const renderClub = useCallback(
    (club: AdminClub) => (
      <RecordRow
        name={club.name}
        isOpen={club.id === open}
        isSelected={selected.has(club.id)}
        hasMark={mayBulk}
        onOpen={() => setOpen(club.id)}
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
    [open, selected, toggle, mayBulk],
  );

  // The subtitle counts clubs from the global stats, whereas choosing all and exporting cover just
  // the listed rows. The two numbers can therefore differ, for instance while a filter is active.
  const header = (
    <View style={styles.header}>
      <AdminPaneHeader title="Clubs" subtitle={stats && formatCount(stats.clubs, 'club')} />
      <SearchBar embedded placeholder="Nom, ville, étiquette…" value={text} onChangeText={setText} />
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
          <AdminButton variant="ghost" label="Tout choisir" onPress={() => selection.selectAll(listed.map(idOf))} />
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

  // Undefined when the open club isn't among the listed rows. The panel's label then falls back to
  // a generic word, and the editor still has the id to read the record with.
  const openRow = listed.find(({ id }) => id === open);
  return (
    <RecordBesideList
      isOpen={open !== undefined}
      label={openRow?.name ?? 'Club'}
      onClose={() => setOpen(undefined)}
      hint="Choisissez un club, puis passez de l’un à l’autre avec les flèches du clavier."
      record={
        open && (
          <ClubEditor
            key={open}
            id={open}
            listed={openRow}
            onRead={note}
            onClose={() => setOpen(undefined)}
            onStep={goToNext}
          />
        )
      }
    >
      <AdminList
        source={source}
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

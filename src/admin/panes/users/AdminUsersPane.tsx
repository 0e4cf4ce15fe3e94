/*
 * Lists accounts by search text, role and need of review, beside an editor for the one that is
 * open. The inputs go to `useRecordPages`, whose rows are narrowed once more into `listed`, the
 * list that is drawn, exported and stepped through. What the editor reads comes back through
 * `note` and changes the row in place, without reading the pages again. Operators with the right
 * to it can also mark several accounts and switch them on or off together, and those results are
 * noted in the same way.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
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
import { AdminButton } from '../../kit/AdminButton';
import { AdminEmptyState, AdminPaneHeader } from '../../kit/AdminCard';
import { Chip, ChipRow } from '../../kit/AdminChip';
import { adminSpace } from '../../kit/adminTokens';
import { RecordBesideList } from '../../kit/RecordBesideList';
import { type ListedAccount, readAccounts } from '../../service/accountLists';
import { adminService } from '../../service/adminService';
import { AdminList } from '../AdminList';
import { namesOf } from '../namesOf';
import { useListSteps } from '../useListSteps';
import { useRecordPages } from '../useRecordPages';
import { UserEditor } from './UserEditor';
import { UserRow } from './UserRow';
import { accountsOf, ROLE_FILTERS, type RoleFilter, usersCsv } from './userFilters';

interface Props {
  focus: AdminFocus;
  onPreviewPresidentPole: (uid: string) => void;
}

/**
 * Declared outside the component because `useRecordPages` has it among the dependencies of its
 * memo: a new function at each render would rebuild the rows each time.
 */
const uidOf = ({ uid }: ListedAccount) => uid;

/**
 * The parameters stand in the order in which the pane hands its inputs to `useRecordPages`.
 */
const readListed = (text: string, role: RoleFilter, needsReview: boolean) =>
  readAccounts(accountsOf(text, role, needsReview));

export function AdminUsersPane({ focus, onPreviewPresidentPole }: Props) {
  const { firebaseUser, profile } = useAuth();
  const { counts, stats, workQueue } = useAdminData();
  const [text, setText] = useState('');
  const [role, setRole] = useState<RoleFilter>('all');
  const [needsReview, setNeedsReview] = useState(false);
  const [open, setOpen] = useState<string>();
  const selection = useAdminSelection();
  const { ask, isBusy } = useAdminCommand();
  const mayBulk = canAdminUi(profile?.email, 'bulk');

  // Only the text is debounced; a change of role or of the review chip is passed on directly.
  const { source, rows, note } = useRecordPages(uidOf, readListed, useDebounced(text), role, needsReview);
  // The review rule is applied again to the loaded rows because `note` can change one after it was
  // fetched. An account that was just approved thus leaves `listed` while `rows` still holds it.
  const listed = useMemo(
    () => (needsReview ? rows?.filter(userNeedsAdminVerificationReview) : rows) ?? [],
    [rows, needsReview],
  );
  // Opens the account that another part of the admin asks for. The review filter is switched on
  // for one that waits in the queue, and is left as it stands for others.
  useFocusedRecord(focus, uid => {
    setOpen(uid);
    // From the queue, the next account is the next one that waits.
    if (workQueue.some(({ kind, entityId }) => kind === 'verification' && entityId === uid)) setNeedsReview(true);
  });
  // Steps follow `listed`, so they match what is on screen. If the third of five accounts is
  // approved under the review filter, place 2 is remembered, and a step forward opens the row now
  // at index 2, which was the fourth.
  const goToNext = useListSteps(
    listed,
    ({ uid }) => uid === open,
    row => setOpen(row.uid),
  );

  // The ids come from the selection and not from `listed`, so they can include accounts that the
  // filters hide now. An account that is not among the loaded rows is named by its uid in the
  // question.
  function bulkDeactivate(is_active: boolean): void {
    // Nobody switches themselves off with all the others.
    const uids = selection.ids.filter(uid => is_active || uid !== firebaseUser?.uid);
    // Reached when operators have marked nobody but themselves and press deactivate: the button
    // counts 1, but no uid is left.
    if (uids.length === 0) return;
    ask(
      {
        settles: null,
        title: `${is_active ? 'Réactiver' : 'Désactiver'} ${formatCount(uids.length, 'compte')} ?`,
        body: namesOf(uids.map(uid => rows?.find(user => user.uid === uid)?.display_name ?? uid)),
        destructive: !is_active,
      },
      async () => {
        // One account after the other. If the third write throws, the first two are stored and
        // noted, and the marks stay because `clear` comes after the loop. Running it again writes
        // the same value to those two.
        for (const uid of uids) {
          await adminService.updateUser(uid, { is_active });
          // The date is needed: `newerOf` counts a note without one as 0, so it would lose against
          // a row that has an `updated_at`.
          note(uid, { is_active, updated_at: now() });
        }
        selection.clear();
      },
    );
  }

  const { toggle, selected } = selection;
  // Besides its user, a row's look depends on these four values. Leaving `open` or `selected` out
  // of the dependencies would go on drawing rows with an old highlight or mark.
  const renderUser = useCallback(
    (user: ListedAccount) => (
      <UserRow
        user={user}
        isOpen={user.uid === open}
        isSelected={selected.has(user.uid)}
        onOpen={setOpen}
        onToggle={toggle}
        hasMark={mayBulk}
      />
    ),
    [open, selected, toggle, mayBulk],
  );

  // The CSV button and "Tout choisir" both work on `listed`, which means the rows loaded so far
  // that pass the filters, and not the total shown in the subtitle.
  const header = (
    <View style={styles.header}>
      <AdminPaneHeader title="Utilisateurs" subtitle={stats && formatCount(stats.users, 'compte')} />
      <SearchBar embedded placeholder="Nom, e-mail, ville, étiquette…" value={text} onChangeText={setText} />
      <ChipRow label="Filtres">
        <Chip
          role="checkbox"
          label={counts.verification > 0 ? `À vérifier · ${counts.verification}` : 'À vérifier'}
          active={needsReview}
          onPress={() => setNeedsReview(!needsReview)}
        />
        {ROLE_FILTERS.map(({ id, label }) => (
          <Chip key={id} label={label} active={role === id} onPress={() => setRole(id)} />
        ))}
        {canAdminUi(profile?.email, 'export') && (
          <AdminButton
            variant="ghost"
            label="CSV"
            accessibilityLabel="Exporter les comptes listés en CSV"
            onPress={() => void bestEffort('[admin] CSV', () => shareCsv('korvel-users.csv', usersCsv(listed)))}
          />
        )}
      </ChipRow>
      {mayBulk && (
        <View style={styles.actions}>
          <AdminButton variant="ghost" label="Tout choisir" onPress={() => selection.selectAll(listed.map(uidOf))} />
          <AdminButton variant="ghost" label="Vider" onPress={selection.clear} />
          <AdminButton
            variant="danger"
            label={`Désactiver (${selection.count})`}
            disabled={isBusy || selection.count === 0}
            onPress={() => bulkDeactivate(false)}
          />
          <AdminButton
            variant="soft"
            label={`Réactiver (${selection.count})`}
            disabled={isBusy || selection.count === 0}
            onPress={() => bulkDeactivate(true)}
          />
        </View>
      )}
    </View>
  );

  // Searched in `rows` and not in `listed`, so an account that has just left the review filter
  // keeps its title and its editor. It is undefined for an account opened by focus that no loaded
  // page holds; the editor then depends on its own reading.
  const openRow = rows?.find(({ uid }) => uid === open);
  return (
    <RecordBesideList
      isOpen={open !== undefined}
      label={openRow?.display_name ?? 'Compte'}
      onClose={() => setOpen(undefined)}
      hint="Choisissez un compte, puis passez de l’un à l’autre avec les flèches du clavier."
      record={
        open && (
          <UserEditor
            key={open}
            uid={open}
            listed={openRow}
            onRead={note}
            onClose={() => setOpen(undefined)}
            onStep={goToNext}
            onPreviewPresidentPole={canAdminUi(profile?.email, 'impersonate') ? onPreviewPresidentPole : undefined}
          />
        )
      }
    >
      <AdminList
        source={source}
        rows={listed}
        keyOf={uidOf}
        renderRow={renderUser}
        header={header}
        empty={<AdminEmptyState title="Aucun utilisateur" body="Changez la recherche ou les filtres." />}
      />
    </RecordBesideList>
  );
}

const styles = StyleSheet.create({
  header: { gap: adminSpace.md },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});

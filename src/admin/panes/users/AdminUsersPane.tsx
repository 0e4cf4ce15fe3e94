import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import { adminAuditService } from '@/core/audit/adminAuditService';
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { SearchBar } from '@/design/SearchBar';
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
import { adminService } from '../../service/adminService';
import { AdminList } from '../AdminList';
import { namesOf } from '../namesOf';
import { useListSteps } from '../useListSteps';
import { UserEditor } from './UserEditor';
import { UserRow } from './UserRow';
import { filterUsers, ROLE_FILTERS, type UserFilter, usersCsv } from './userFilters';

interface Props {
  focus: AdminFocus;
  onPreviewPresidentPole: () => void;
}

const uidOf = ({ uid }: User) => uid;

export function AdminUsersPane({ focus, onPreviewPresidentPole }: Props) {
  const { firebaseUser, profile } = useAuth();
  const { users, clubs, userDocCounts } = useAdminData();
  const [filter, setFilter] = useState<UserFilter>({ query: '', role: 'all', needsReview: false });
  const [open, setOpen] = useState<User>();
  const selection = useAdminSelection();
  const { ask, isBusy } = useAdminCommand();
  const mayBulk = canAdminUi(profile?.email, 'bulk');

  const listed = useMemo(() => filterUsers(users, clubs, filter), [users, clubs, filter]);
  const waiting = useMemo(() => users.filter(userNeedsAdminVerificationReview).length, [users]);
  useFocusedRecord(
    focus,
    id => users.find(({ uid }) => uid === id),
    user => {
      setOpen(user);
      // From the queue, the next account is the next one that waits.
      if (userNeedsAdminVerificationReview(user)) setFilter({ query: '', role: 'all', needsReview: true });
    },
  );
  const goToNext = useListSteps(listed, user => user.uid === open?.uid, setOpen);

  function bulkDeactivate(is_active: boolean): void {
    // Nobody switches themselves off with all the others.
    const uids = selection.ids.filter(uid => is_active || uid !== firebaseUser?.uid);
    if (uids.length === 0) return;
    ask(
      {
        title: `${is_active ? 'Réactiver' : 'Désactiver'} ${uids.length} comptes ?`,
        body: `${namesOf(uids.map(uid => users.find(user => user.uid === uid)?.display_name ?? uid))}\nAction groupée Firestore + audit.`,
        destructive: !is_active,
      },
      async () => {
        for (const uid of uids) await adminService.updateUser(uid, { is_active });
        selection.clear();
        await adminAuditService.log({
          action: 'user_updated',
          actor_uid: firebaseUser?.uid ?? 'admin',
          actor_email: profile?.email,
          target_type: 'user_bulk',
          target_id: uids.slice(0, 8).join(','),
          summary: `Bulk is_active=${is_active} n=${uids.length}`,
        });
      },
    );
  }

  const { toggle, selected } = selection;
  const renderUser = useCallback(
    (user: User) => (
      <UserRow
        user={user}
        clubs={clubs}
        documents={userDocCounts.get(user.uid)}
        isOpen={user.uid === open?.uid}
        isSelected={selected.has(user.uid)}
        onOpen={setOpen}
        onToggle={toggle}
        hasMark={mayBulk}
      />
    ),
    [clubs, userDocCounts, open?.uid, selected, toggle, mayBulk],
  );

  const header = (
    <View style={styles.header}>
      <AdminPaneHeader title="Utilisateurs" subtitle={`${users.length} comptes · édition · bulk · CSV`} />
      <SearchBar
        embedded
        placeholder="Nom, e-mail, ville, uid, tag…"
        value={filter.query}
        onChangeText={query => setFilter({ ...filter, query })}
      />
      <ChipRow label="Filtres">
        <Chip
          role="checkbox"
          label={waiting > 0 ? `À vérifier · ${waiting}` : 'À vérifier'}
          active={filter.needsReview}
          onPress={() => setFilter({ ...filter, needsReview: !filter.needsReview })}
        />
        {ROLE_FILTERS.map(({ id, label }) => (
          <Chip key={id} label={label} active={filter.role === id} onPress={() => setFilter({ ...filter, role: id })} />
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
          <AdminButton variant="ghost" label="Tout sel." onPress={() => selection.selectAll(listed.map(uidOf))} />
          <AdminButton variant="ghost" label="Vider" onPress={selection.clear} />
          <AdminButton
            variant="danger"
            label={`Off (${selection.count})`}
            disabled={isBusy || selection.count === 0}
            onPress={() => bulkDeactivate(false)}
          />
          <AdminButton
            variant="soft"
            label={`On (${selection.count})`}
            disabled={isBusy || selection.count === 0}
            onPress={() => bulkDeactivate(true)}
          />
        </View>
      )}
    </View>
  );

  return (
    <RecordBesideList
      isOpen={open !== undefined}
      label={open?.display_name ?? 'Compte'}
      onClose={() => setOpen(undefined)}
      hint="Choisissez un compte, puis passez de l’un à l’autre avec les flèches du clavier."
      record={
        open && (
          <UserEditor
            key={open.uid}
            listed={users.find(({ uid }) => uid === open.uid) ?? open}
            onClose={() => setOpen(undefined)}
            onStep={goToNext}
            onPreviewPresidentPole={canAdminUi(profile?.email, 'impersonate') ? onPreviewPresidentPole : undefined}
          />
        )
      }
    >
      <AdminList
        rows={listed}
        keyOf={uidOf}
        renderRow={renderUser}
        header={header}
        empty={<AdminEmptyState title="Aucun utilisateur" body="Ajustez les filtres." />}
      />
    </RecordBesideList>
  );
}

const styles = StyleSheet.create({
  header: { gap: adminSpace.md },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});

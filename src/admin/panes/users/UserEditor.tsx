import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { loadedValue, useLatest } from '@/core/useLatest';
import { FieldScroll } from '@/design/page/PageScroll';
import { useBackPress } from '@/motion/useBackPress';
import { findClubForAdminUser } from '../../data/adminRoles';
import { useAdminCommand } from '../../data/useAdminCommand';
import { useAdminData } from '../../data/useAdminData';
import { useDraft } from '../../data/useDraft';
import { AdminBadge } from '../../kit/AdminBadge';
import { AdminButton } from '../../kit/AdminButton';
import { AdminCard } from '../../kit/AdminCard';
import { AdminSheetHeader } from '../../kit/AdminSheetHeader';
import { AdminText } from '../../kit/AdminText';
import { adminLayout, adminSpace } from '../../kit/adminTokens';
import { useIsRecordBeside } from '../../kit/RecordBesideList';
import { adminService } from '../../service/adminService';
import { useShortcuts } from '../../useShortcuts';
import { UserIdentityCard } from './UserIdentityCard';
import { UserProofs } from './UserProofs';

interface Props {
  /** As the list has it; the newest record is read when the editor opens. */
  listed: User;
  onClose: () => void;
  /** To the next account of the list, or the one before. */
  onStep: (step: 1 | -1) => void;
  /** Only for operators who may preview. */
  onPreviewPresidentPole?: () => void;
}

const newerOf = (listed: User, read: User | null | undefined): User =>
  read && read.updated_at >= listed.updated_at ? read : listed;

/** One account. Give it a `key` with the uid, so that nothing typed or confirmed reaches another one. */
export function UserEditor({ listed, onClose, onStep, onPreviewPresidentPole }: Props) {
  const { uid } = listed;
  const { firebaseUser } = useAuth();
  const { clubs } = useAdminData();
  const { ask, isBusy } = useAdminCommand();
  const isBeside = useIsRecordBeside();

  const record = useLatest(adminService.getUser, uid);
  const proofs = useLatest(adminService.listUserDocuments, uid);
  const user = newerOf(listed, loadedValue(record));
  const known = findClubForAdminUser(user, clubs);
  const ownClub = useLatest(adminService.findClubOfUser, known ? '' : uid, user.profile.club_id);
  const club = known ?? loadedValue(ownClub);

  const draft = useDraft(uid, {
    name: user.display_name,
    city: user.city ?? '',
    note: user.admin_note ?? '',
    tags: (user.admin_tags ?? []).join(', '),
  });

  const who = `${user.display_name} · ${user.email}`;
  const command = (question: Omit<Parameters<typeof ask>[0], 'row'>, work: () => Promise<unknown>) =>
    ask({ ...question, body: `${who}\n${question.body}` }, async () => {
      await work();
      await Promise.all([record.reload(), proofs.reload()]);
    });

  const review = (action: 'approve' | 'reject') =>
    action === 'approve'
      ? command(
          { title: 'Valider le profil ?', body: 'Statut → VERIFIED', done: `${user.display_name} : profil validé` },
          () => adminService.validateProfile(uid, 'approve'),
        )
      : command(
          {
            title: 'Refuser / reset vérification ?',
            body: 'Statut → REJECTED',
            destructive: true,
            done: `${user.display_name} : profil refusé`,
          },
          () => adminService.validateProfile(uid, 'reject', 'Refus admin'),
        );

  const activate = (is_active: boolean) =>
    command(
      is_active
        ? { title: 'Réactiver le compte ?', body: 'Le compte pourra à nouveau utiliser Korvel.' }
        : {
            title: 'Désactiver le compte ?',
            body: 'Le compte restera en base mais is_active=false.',
            destructive: true,
          },
      () => adminService.updateUser(uid, { is_active }),
    );

  useBackPress(isBeside ? onClose : undefined);
  useShortcuts(({ key, command: withCommand }) => {
    if (withCommand) return false;
    if (key === 'ArrowDown' || key === 'ArrowUp') onStep(key === 'ArrowDown' ? 1 : -1);
    else if (key === 'v' && !isBusy) review('approve');
    else if (key === 'r' && !isBusy) review('reject');
    else return false;
    return true;
  });

  return (
    <FieldScroll contentContainerStyle={styles.content}>
      <AdminSheetHeader
        beside={isBeside}
        title={user.display_name || user.email}
        subtitle={`${user.email} · ${uid.slice(0, 10)}…`}
        onClose={onClose}
        right={<AdminButton variant="ghost" label="Suivant" onPress={() => onStep(1)} />}
      />
      <View style={styles.cards}>
        <AdminCard>
          <View style={styles.head}>
            <AdminText variant="h2" style={styles.bold}>
              Vérification
            </AdminText>
            <AdminBadge label={user.verification_status || '—'} tone="info" />
          </View>
          <UserProofs source={proofs} />
          <View style={styles.buttons}>
            <AdminButton label="Valider" disabled={isBusy} onPress={() => review('approve')} />
            <AdminButton variant="danger" label="Refuser" disabled={isBusy} onPress={() => review('reject')} />
          </View>
          {isBeside && (
            <AdminText variant="caption" muted>
              Clavier : ↑ ↓ compte précédent ou suivant · V valider · R refuser
            </AdminText>
          )}
        </AdminCard>

        <UserIdentityCard
          user={user}
          draft={draft}
          club={club}
          isBusy={isBusy}
          command={command}
          onPreviewPresidentPole={onPreviewPresidentPole}
        />

        <AdminCard>
          <View style={styles.head}>
            <AdminText variant="h2" style={styles.bold}>
              Statut compte
            </AdminText>
            <AdminBadge label={user.is_active ? 'Actif' : 'Désactivé'} tone={user.is_active ? 'success' : 'danger'} />
          </View>
          <View style={styles.buttons}>
            <AdminButton
              variant="danger"
              label="Désactiver"
              disabled={isBusy || !user.is_active || uid === firebaseUser?.uid}
              onPress={() => activate(false)}
            />
            <AdminButton
              variant="soft"
              label="Réactiver"
              disabled={isBusy || user.is_active}
              onPress={() => activate(true)}
            />
          </View>
        </AdminCard>
      </View>
    </FieldScroll>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: adminSpace.xxl },
  cards: { gap: adminLayout.stackGap, padding: adminLayout.pageGutter },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: adminSpace.md },
  bold: { fontWeight: '700' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});

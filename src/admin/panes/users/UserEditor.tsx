/*
 * Shows one account with all that an operator can do to it. `UserEditor` gets the record, from the
 * list at first and from its own reading later, and `UserRecord` draws the cards over it. Their
 * changes go through one shared `command`, which names the account in the question and reads the
 * record and its proofs again when the work ends. Each reading also reaches the list through
 * `onRead`. Deleting the account takes a path of its own, because no record is left to read
 * afterwards.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { loadedValue, useLatest } from '@/core/useLatest';
import { FieldScroll } from '@/design/page/PageScroll';
import { useBackPress } from '@/motion/useBackPress';
import { useShortcuts } from '@/motion/useShortcuts';
import { showMessage } from '@/platform/dialog';
import { useAdminCommand } from '../../data/useAdminCommand';
import { AdminBadge } from '../../kit/AdminBadge';
import { AdminButton } from '../../kit/AdminButton';
import { AdminCard } from '../../kit/AdminCard';
import { AdminSheetHeader } from '../../kit/AdminSheetHeader';
import { adminLayout, adminSpace } from '../../kit/adminTokens';
import { useIsRecordBeside } from '../../kit/RecordBesideList';
import type { ListedAccount } from '../../service/accountLists';
import { adminService } from '../../service/adminService';
import { RecordPending } from '../RecordPending';
import { useOpenRecord } from '../useRecordPages';
import { ConversationsCard } from './ConversationsCard';
import { FamilyCard } from './FamilyCard';
import { PublicationsCard } from './PublicationsCard';
import { ReviewCard } from './ReviewCard';
import { UserIdentityCard } from './UserIdentityCard';
import { type RecordCommand, useReview } from './useReview';

interface Props {
  uid: string;
  /** As the list has it, which may not hold it: the record itself is read when the editor opens. */
  listed: ListedAccount | undefined;
  /** What the editor has read since, for the list. */
  onRead: (uid: string, user: User | 'deleted') => void;
  onClose: () => void;
  /** To the next account of the list, or the one before. */
  onStep: (step: 1 | -1) => void;
  /** Only for operators who may preview. */
  onPreviewPresidentPole?: (uid: string) => void;
}

/** One account. Give it a `key` with the uid, so that nothing typed or confirmed reaches another one. */
export function UserEditor(props: Props) {
  const { uid, listed, onRead, onClose } = props;
  // `listed` lets the editor draw at once, and `newerOf` puts the reading over it unless the
  // list's copy is newer.
  const { source, record } = useOpenRecord<User>({ id: uid, read: adminService.getUser, listed, onRead });
  // The hook runs in both layouts and is given a handler only when the record stands beside the
  // list.
  useBackPress(useIsRecordBeside() ? onClose : undefined);
  // The pending view is for the case where neither the list nor the reading has a record. While
  // one of them does, a reload keeps the cards and what was typed in them on screen.
  if (record) return <UserRecord {...props} user={record} reload={source.reload} />;
  return <RecordPending source={source} missing="Ce compte n’existe plus." onClose={onClose} />;
}

function UserRecord({
  user,
  reload,
  onRead,
  onClose,
  onStep,
  onPreviewPresidentPole,
}: Props & { user: User; reload: () => Promise<void> }) {
  const { uid, display_name, email } = user;
  // Operators can't deactivate or delete their own account here: both buttons are disabled by this
  // flag.
  const isOwn = useAuth().firebaseUser?.uid === uid;
  const { ask, isBusy } = useAdminCommand();
  const isBeside = useIsRecordBeside();
  const proofs = useLatest(adminService.listUserDocuments, uid);
  // The club id is an input too, so the club is looked up again when a reload brings another one.
  const ownClub = useLatest(adminService.findClubOfUser, uid, user.profile.club_id);

  // Puts the name and e-mail above the body of the question, so the cards needn't repeat whose
  // account they are about to change.
  const command: RecordCommand = (question, work) =>
    ask({ ...question, body: `${display_name} · ${email}\n${question.body}` }, async () => {
      // The reload also follows a failure, since work made of several writes may have stored some
      // before it threw. The error still goes on to `ask` after the reload.
      try {
        await work();
      } finally {
        await Promise.all([reload(), proofs.reload()]);
      }
    });
  // Gets the same `command`, so a decision on the proofs also ends with a fresh record and fresh
  // proofs.
  const review = useReview(user, proofs, command);

  // The patch holds this one field. The badge and the button follow `user.is_active`, so they
  // change with the reloaded record and not with the press.
  const activate = (is_active: boolean) =>
    command(
      is_active
        ? { settles: null, title: 'Réactiver le compte ?', body: 'Le compte pourra à nouveau utiliser Korvel.' }
        : {
            settles: null,
            title: 'Désactiver le compte ?',
            body: 'Cette personne ne pourra plus se connecter. Rien n’est effacé, et vous pourrez réactiver le compte.',
            destructive: true,
          },
      () => adminService.updateUser(uid, { is_active }),
    );

  // Calls `ask` directly: the `finally` in `command` would try to read the account that was just
  // deleted. For that reason the name and e-mail are written into the body here.
  const remove = () =>
    ask(
      {
        title: 'Supprimer ce compte pour toujours ?',
        body: `${display_name} · ${email}\nLe profil, les justificatifs et les vidéos sont effacés. Ce que la personne a écrit à d’autres reste : retirez-le d’abord ci-dessus si elle le demande.`,
        destructive: true,
        done: 'Compte supprimé',
      },
      async () => {
        // If this throws, the lines below don't run: the row stays in the list and the editor
        // stays open. It can also succeed with `authDeleted` false, when the data is gone but the
        // sign-in remains; the operator is told so in a message.
        const { authDeleted } = await adminService.deleteUserFull(uid);
        // Makes `useRecordPages` drop the row, so the list loses the account without being read
        // again.
        onRead(uid, 'deleted');
        onClose();
        if (!authDeleted)
          void showMessage('Compte supprimé', 'Ses données sont effacées, mais son adresse peut encore se connecter.');
      },
    );

  // Returns true for a key that it has acted on and false for the rest. V and R follow the same
  // conditions as the buttons: while a command runs they fall through to false. The arrows work
  // even then, and return true also at the end of the list, where there is no row to open.
  useShortcuts(({ key, command: withCommand }) => {
    // A key held with the command modifier is left alone, so a combination with R or V neither
    // refuses nor approves the account.
    if (withCommand) return false;
    if (key === 'ArrowDown' || key === 'ArrowUp') onStep(key === 'ArrowDown' ? 1 : -1);
    else if (key === 'v' && !isBusy && review.mayApprove) review.approve();
    else if (key === 'r' && !isBusy && review.mayRefuse) review.refuse();
    else return false;
    return true;
  });

  const inRecord = { user, isBusy, command };
  return (
    <FieldScroll contentContainerStyle={styles.content}>
      <AdminSheetHeader
        beside={isBeside}
        title={display_name || email}
        subtitle={email}
        onClose={onClose}
        right={<AdminButton variant="ghost" label="Suivant" onPress={() => onStep(1)} />}
      />
      <View style={styles.cards}>
        <ReviewCard user={user} proofs={proofs} review={review} isBusy={isBusy} hasKeyboard={isBeside} />
        <UserIdentityCard
          {...inRecord}
          club={loadedValue(ownClub)}
          onPreviewPresidentPole={onPreviewPresidentPole && (() => onPreviewPresidentPole(uid))}
        />
        <FamilyCard {...inRecord} />
        <PublicationsCard {...inRecord} />
        <ConversationsCard {...inRecord} />
        <AdminCard
          title="Statut compte"
          aside={
            <AdminBadge label={user.is_active ? 'Actif' : 'Désactivé'} tone={user.is_active ? 'success' : 'danger'} />
          }
        >
          <View style={styles.buttons}>
            {user.is_active ? (
              <AdminButton
                variant="danger"
                label="Désactiver"
                disabled={isBusy || isOwn}
                onPress={() => activate(false)}
              />
            ) : (
              <AdminButton variant="soft" label="Réactiver" disabled={isBusy} onPress={() => activate(true)} />
            )}
            <AdminButton variant="ghost" label="Supprimer le compte" disabled={isBusy || isOwn} onPress={remove} />
          </View>
        </AdminCard>
      </View>
    </FieldScroll>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: adminSpace.xxl },
  cards: { gap: adminLayout.stackGap, padding: adminLayout.pageGutter },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});

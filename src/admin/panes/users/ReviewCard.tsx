/*
 * Shows where the verification of an account stands, with its proofs, a field for the reason of a
 * refusal and the two decisions. It holds no state and reads nothing: the proofs come from the
 * editor, and `review` brings the handlers, the field's props and the rights to approve or refuse.
 * Those rights decide which buttons are active and whether the field is there at all.
 */
import { StyleSheet, View } from 'react-native';
import {
  adminEffectiveVerificationLabel,
  adminEffectiveVerificationStatus,
  userNeedsAdminVerificationReview,
} from '@/core/accounts/reviewRules';
import type { User } from '@/core/records/user';
import type { Latest } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { AdminBadge } from '../../kit/AdminBadge';
import { AdminButton } from '../../kit/AdminButton';
import { AdminCard } from '../../kit/AdminCard';
import { AdminText } from '../../kit/AdminText';
import { adminSpace } from '../../kit/adminTokens';
import type { AdminUserDocument } from '../../service/adminRecords';
import { UserProofs } from './UserProofs';
import type { Review } from './useReview';

interface Props {
  user: User;
  /**
   * Read by `UserEditor`, which loads them again after each of its commands.
   */
  proofs: Latest<AdminUserDocument[]>;
  review: Review;
  isBusy: boolean;
  /**
   * Governs the line of help alone. The keys are handled in `UserEditor`, which passes here
   * whether the record stands beside the list.
   */
  hasKeyboard: boolean;
}

export function ReviewCard({ user, proofs, review, isBusy, hasKeyboard }: Props) {
  const { mayApprove, mayRefuse, approve, refuse, open, markSeen, reason } = review;
  // An account that waits gets its own label in the warning tone. One that is PENDING without
  // waiting reads "Rien envoyé", and any other status shows its label, both in the info tone.
  const waits = userNeedsAdminVerificationReview(user);
  // An account is "pending" from its sign-up on.
  const isUnfiled = !waits && adminEffectiveVerificationStatus(user) === 'PENDING';
  return (
    <AdminCard
      title="Vérification"
      aside={
        <AdminBadge
          label={isUnfiled ? 'Rien envoyé' : adminEffectiveVerificationLabel(user)}
          tone={waits ? 'warn' : 'info'}
        />
      }
    >
      <UserProofs source={proofs} open={open} markSeen={markSeen} />
      {mayRefuse && <Field multiline label="Motif, si vous refusez" placeholder="La photo est floue." {...reason} />}
      <View style={styles.buttons}>
        <AdminButton label="Valider" disabled={isBusy || !mayApprove} onPress={approve} />
        <AdminButton variant="danger" label="Refuser" disabled={isBusy || !mayRefuse} onPress={refuse} />
      </View>
      {hasKeyboard && (
        <AdminText variant="caption" muted>
          Clavier : ↑ ↓ compte précédent ou suivant · V valider · R refuser
        </AdminText>
      )}
    </AdminCard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});

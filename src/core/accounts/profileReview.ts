/** An operator's decision on somebody's proofs, stored in the account and shown on the card. */
import { serverTimestamp } from 'firebase/firestore';
import type { PlayerVerificationState, VerificationStatus } from '../records/user';
import { changeAccount, changesOf } from './accountDocument';
import { applyAdminPlayerVerificationDecision, reviewedState } from './reviewRules';

export type ProfileValidationAction = 'approve' | 'reject';

export interface StoredReview {
  verification_status: VerificationStatus;
  is_verified: boolean;
  player_verification?: PlayerVerificationState;
}

const HAS_CHANGED =
  'Ce dossier a changé depuis que vous l’avez ouvert : un collègue a décidé, ou un document est arrivé. Relisez-le.';

/** `seen` is the `reviewedState` that was on the operator's screen. Of two operators, only the first decides. */
export const storeReview = (
  uid: string,
  action: ProfileValidationAction,
  reason?: string,
  seen?: string,
): Promise<StoredReview> =>
  changeAccount(
    uid,
    ({ user, write }) => {
      // Compared within the change itself, with the account it was given, so that a decision made
      // since the screen was opened is noticed. Without `seen`, nothing is compared.
      if (seen !== undefined && seen !== reviewedState(user)) throw new Error(HAS_CHANGED);
      const approved = action === 'approve';
      // A player's result is worked out from the state of the single proofs. For other roles the
      // action alone settles it.
      const decision: Partial<StoredReview> =
        user.role === 'player'
          ? applyAdminPlayerVerificationDecision(user.player_verification, action, reason)
          : { is_verified: approved, verification_status: approved ? 'VERIFIED' : 'REJECTED' };
      // A sponsor's approval follows the action in both directions. The date and the reason are
      // written only along with a status; an approval, or a reason of spaces, sets the reason to
      // null.
      write(
        changesOf({
          ...decision,
          ...(user.role === 'sponsor' && { sponsor_approved: approved, product_line: 'sponsor' }),
          ...(decision.verification_status && {
            verification_date: serverTimestamp(),
            rejection_reason: (!approved && reason?.trim()) || null,
          }),
        }),
      );
      // The account's former values fill in what the decision leaves open, so they have to be
      // spread first.
      const { verification_status, is_verified } = user;
      return { verification_status, is_verified, ...decision };
    },
    'Utilisateur introuvable.',
  );

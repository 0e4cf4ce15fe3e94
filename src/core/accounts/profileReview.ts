/** An operator's decision on somebody's proofs, stored in the account and shown on the card. */
import { serverTimestamp } from 'firebase/firestore';
import type { PlayerVerificationState } from '../records/user';
import { changeAccount, changesOf } from './accountDocument';
import { applyAdminPlayerVerificationDecision } from './reviewRules';

export type ProfileValidationAction = 'approve' | 'reject';

export interface StoredReview {
  verification_status: 'VERIFIED' | 'REJECTED';
  is_verified: boolean;
  player_verification?: PlayerVerificationState;
}

export const storeReview = (uid: string, action: ProfileValidationAction, reason?: string): Promise<StoredReview> =>
  changeAccount(
    uid,
    ({ user, write }) => {
      const is_verified = action === 'approve';
      const decision: StoredReview = {
        is_verified,
        verification_status: is_verified ? 'VERIFIED' : 'REJECTED',
        ...(user.role === 'player' && applyAdminPlayerVerificationDecision(user.player_verification, action, reason)),
      };
      write(
        changesOf({
          ...decision,
          ...(user.role === 'sponsor' && { sponsor_approved: is_verified, product_line: 'sponsor' }),
          verification_date: serverTimestamp(),
          rejection_reason: (!is_verified && reason?.trim()) || null,
        }),
      );
      return decision;
    },
    'Utilisateur introuvable.',
  );

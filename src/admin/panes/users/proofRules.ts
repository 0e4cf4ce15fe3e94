/** What the papers of an account are called, and which of them a decision is about. */
import type { User } from '@/core/records/user';
import { formatDate } from '@/i18n/format';
import type { AdminUserDocument } from '../../service/adminRecords';

const TYPE_LABELS = new Map([
  ['id', 'Pièce d’identité'],
  ['club_license', 'Licence de club'],
  ['license', 'Licence'],
  ['authorization', 'Autorisation'],
  ['diploma', 'Diplôme'],
]);
const CHECK_LABELS = new Map([['parental_consent', 'Accord parental']]);

/**
 * The check that a paper was sent for names it more precisely than its type, so it wins. With
 * neither label known, the document's own name is used.
 */
export const nameOfProof = ({ verification_check = '', type, name }: AdminUserDocument): string =>
  CHECK_LABELS.get(verification_check) ?? TYPE_LABELS.get(type) ?? name;

export const whenSent = ({ uploaded_at }: AdminUserDocument): string =>
  uploaded_at ? `envoi du ${formatDate(uploaded_at, 'dayTime')}` : '';

/** Those that nobody has answered; without any, all of them. The latest first. */
export function judgedProofs(user: User, proofs: readonly AdminUserDocument[]): AdminUserDocument[] {
  // The documents named by checks that are still pending.
  const waiting = Object.values(user.player_verification ?? {})
    .filter(({ status }) => status === 'pending')
    .map(({ document_id }) => document_id);
  const sentAt = ({ uploaded_at }: AdminUserDocument) => Number(uploaded_at ?? 0);
  // Pending checks decide alone if there are any. Otherwise a paper is open if it was sent after
  // the last decision; with no decision yet, any dated paper qualifies.
  const open = proofs.filter(proof =>
    waiting.length > 0 ? waiting.includes(proof.id) : sentAt(proof) > Number(user.verification_date ?? 0),
  );
  // The copy protects the caller's list from `sort`; `filter` has already made a new one.
  return (open.length > 0 ? open : [...proofs]).sort((a, b) => sentAt(b) - sentAt(a));
}

const IDENTITY_FIRST = 'Sans pièce d’identité, son profil restera « non vérifié ».';

/** Said before an approval. */
export function whatApprovalOpens({ role, player_verification }: User): string {
  if (role === 'sponsor') return 'Ses offres seront proposées aux clubs.';
  if (role !== 'player') return 'Cette personne pourra convoquer des enfants, et leur écrire.';
  // A missing identity check counts as pending, so only an explicit `not_submitted` brings the
  // warning.
  const identity = player_verification?.identity?.status ?? 'pending';
  return identity === 'not_submitted' ? IDENTITY_FIRST : 'Son profil portera la mention « vérifié ».';
}

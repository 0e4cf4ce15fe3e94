/** How far the check of a professional proof has come, and what its certificate says. */
import { staffProofStatus, verificationDocumentTypeForRole } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import type { FiledProof } from '@/core/records/verificationDocument';
import type { UserRole } from '@/core/roles';
import { formatDate } from '@/i18n/format';

export interface VerificationStep {
  id: number;
  label: string;
  state: 'done' | 'active' | 'pending';
  sub?: string;
  date?: string;
}

type Row = [label: string, state: VerificationStep['state'], sub?: string];

const WAITING = 'En attente';

const ROWS: Record<ReturnType<typeof staffProofStatus>, Row[]> = {
  verified: [
    ['Document reçu', 'done'],
    ['Authenticité', 'done'],
    ['Établissement', 'done'],
    ['Profil vérifié', 'done', 'Validé'],
  ],
  rejected: [
    ['Document reçu', 'done'],
    ['Contrôle', 'done'],
    ['Résultat', 'active', 'Rejeté. Renvoyez un document'],
    ['Accès complet', 'pending'],
  ],
  pending: [
    ['Document reçu', 'done'],
    ['Authenticité', 'active', 'En cours'],
    ['Établissement', 'pending', WAITING],
    ['Résultat', 'pending', WAITING],
  ],
  not_submitted: [
    ['Document reçu', 'active', 'Document à envoyer'],
    ['Authenticité', 'pending', WAITING],
    ['Établissement', 'pending', WAITING],
    ['Résultat', 'pending', WAITING],
  ],
};

/** `last` is the latest proof, once it has been read. */
export function buildSteps(user: User, last?: FiledProof): VerificationStep[] {
  const status = staffProofStatus(user);
  const rows = ROWS[status === 'not_submitted' && last ? 'pending' : status];
  return rows.map(([label, state, sub], place) => ({
    id: place + 1,
    label,
    state,
    sub,
    date: place === 0 && last?.uploaded_at ? formatDate(last.uploaded_at, 'numeric') : undefined,
  }));
}

/** Coaches prove a diploma; clubs and organizers prove that they may speak for theirs. */
export const provesDiploma = (role: UserRole): boolean => verificationDocumentTypeForRole(role) === 'diploma';

/** What the operator gave as the reason, where there is one. */
export function describeRefusal({ rejection_reason, player_verification }: User): string {
  const reason = (rejection_reason ?? player_verification?.identity?.rejection_reason)?.trim();
  return `Votre dernier document n’a pas été accepté. ${reason ? `Motif : ${reason.replace(/[.\s]*$/, '.')} ` : ''}Envoyez-en un autre.`;
}

export interface Certificate {
  diplomaName?: string;
  institution?: string;
  verifiedAt?: string;
}

/** Only what the account really holds. */
export const certificateOf = ({ profile, city, verification_date }: User): Certificate => ({
  diplomaName: profile.diploma?.trim() || profile.license_number?.trim() || undefined,
  institution: profile.job_title?.trim() || city?.trim() || undefined,
  verifiedAt: verification_date && formatDate(verification_date, 'long'),
});

/*
 * Prepares an operator's approval or refusal of an account and keeps track of the papers already
 * looked at. The loaded proofs are narrowed to those the decision is about, which then fill the
 * question's text and pick the next unseen paper to offer. Both decisions go through `command`,
 * with the account's review state as it was at render.
 */
import { useState } from 'react';
import { reviewedState } from '@/core/accounts/reviewRules';
import { loadStorageService } from '@/core/files/loadStorageService';
import type { User } from '@/core/records/user';
import { type Latest, loadedValue } from '@/core/useLatest';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { showMessage } from '@/platform/dialog';
import { openLink } from '@/platform/links';
import type { AdminQuestion } from '../../data/useAdminCommand';
import { useDraft } from '../../data/useDraft';
import type { AdminUserDocument } from '../../service/adminRecords';
import { adminService } from '../../service/adminService';
import { judgedProofs, nameOfProof, whatApprovalOpens, whenSent } from './proofRules';

/** Asks about the open account, and reads it again afterwards. */
export type RecordCommand = (question: Omit<AdminQuestion, 'row'>, work: () => Promise<unknown>) => void;

/**
 * Tells a full address from a storage path, and keeps other schemes from reaching `openLink`.
 */
export const isWebAddress = (url: string): boolean => /^https?:\/\//i.test(url);

/** Some proofs are stored with their address, and some with their path alone. */
export const addressOfProof = async ({ url = '' }: AdminUserDocument): Promise<string> =>
  isWebAddress(url) ? url : (await loadStorageService()).addressOfPrivateFile(url);

export type Review = ReturnType<typeof useReview>;

/** An operator's decision on an account, which names its papers and offers those that weren't looked at yet. */
export function useReview(user: User, source: Latest<AdminUserDocument[]>, command: RecordCommand) {
  const { uid, display_name, role } = user;
  const [seen, setSeen] = useState<readonly string[]>([]);
  // The suffix keeps this draft apart from the identity form's, which uses the bare uid.
  const { fields, change, forget } = useDraft(`${uid} refusal`, { reason: '' });
  const reason = fields.reason.trim();
  const errors = useFieldErrors({ reason: reason ? undefined : 'Dites à la personne ce qu’elle doit corriger.' });

  const proofs = loadedValue(source);
  const judged = proofs && judgedProofs(user, proofs);
  // Stays false until the proofs are loaded. A sponsor can be decided on without any paper.
  const hasSomething = judged !== undefined && (judged.length > 0 || role === 'sponsor');
  // Returns the same array for a known id, so React has nothing new to render when a picture loads
  // twice.
  const markSeen = (id: string) => setSeen(before => (before.includes(id) ? before : [...before, id]));

  async function open(proof: AdminUserDocument): Promise<void> {
    // A failed lookup becomes an empty address, which ends in the same message as a link that
    // won't open. Neither marks the paper as seen.
    const address = await addressOfProof(proof).catch(() => '');
    if (!isWebAddress(address) || !(await openLink(address)))
      return showMessage('Document', 'Ce document ne s’ouvre pas.');
    markSeen(proof.id);
  }

  function question(title: string, follows: string) {
    // Takes the latest unseen paper: with `b` and `a` judged and `b` seen, it offers `a`. Once all
    // are seen, `unseen` is undefined.
    const next = judged?.find(({ id }) => !seen.includes(id));
    const papers = judged?.map(proof => [nameOfProof(proof), whenSent(proof)].filter(Boolean).join(', ')) ?? [];
    return {
      settles: `verify-${uid}`,
      title,
      body: [...papers, follows].join('\n'),
      unseen: next && { label: `Ouvrir : ${nameOfProof(next)}`, open: () => open(next) },
    };
  }

  const state = reviewedState(user);
  return {
    mayApprove: hasSomething,
    /** A verification can also be taken back. */
    mayRefuse: hasSomething || (judged !== undefined && user.is_verified),
    approve: () =>
      command(
        { ...question('Valider le profil ?', whatApprovalOpens(user)), done: `${display_name} : décision enregistrée` },
        () => adminService.validateProfile(uid, 'approve', undefined, state),
      ),
    refuse() {
      // An empty reason stops here, before any question is asked.
      if (!errors.check()) return;
      command(
        {
          ...question('Refuser le profil ?', `Motif envoyé : ${reason}`),
          destructive: true,
          done: `${display_name} : profil refusé`,
        },
        async () => {
          // The reason is forgotten only after the refusal went through, so a failure doesn't lose
          // the text.
          await adminService.validateProfile(uid, 'reject', reason, state);
          forget(fields);
        },
      );
    },
    open,
    markSeen,
    reason: { value: fields.reason, onChangeText: change('reason'), ...errors.at('reason') },
  };
}

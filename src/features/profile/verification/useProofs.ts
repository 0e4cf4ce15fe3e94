import { useState } from 'react';
import { profileService } from '@/core/accounts/profileService';
import { type PlayerVerificationCheckId, verificationDocumentTypeForRole } from '@/core/accounts/verification';
import { bestEffort } from '@/core/bestEffort';
import { getErrorMessage } from '@/core/errors';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import type { PickedFile } from '@/platform/pickers';

/** One of a player's checks, or the professional proof of everybody else. */
export type ProofTarget = PlayerVerificationCheckId | 'staff';

interface Texts {
  sentTitle: string;
  sentBody: string;
  failed: string;
}

/** The service reports a failure as text, which begins with the error's name. */
const readable = (error: string) => error.replace(/^\w*Error: /, '');

/** Files a proof; throws what went wrong. */
export async function sendProof({ uid, role }: User, target: ProofTarget, file: PickedFile): Promise<void> {
  const result =
    target === 'staff'
      ? await profileService.uploadVerificationDocument(uid, file, verificationDocumentTypeForRole(role))
      : await profileService.uploadPlayerVerificationCheck(uid, file, target);
  if (!result.success) throw new Error(readable(result.error));
}

/** Sends proofs, several at once if need be. A failure stays on the page, beside the cards. */
export function useProofs(user: User, { sentTitle, sentBody, failed }: Texts, onSent: () => Promise<unknown>) {
  const { run, isBusy, isRowBusy } = useCommand();
  const [message, setMessage] = useState<string>();

  const send = (target: ProofTarget, pick: () => Promise<PickedFile | undefined>) =>
    run({ row: target }, async () => {
      setMessage(undefined);
      try {
        const file = await pick();
        if (!file) return;
        await sendProof(user, target, file);
      } catch (failure) {
        setMessage(getErrorMessage(failure, failed));
        return;
      }
      await bestEffort('[profile] reloading after a proof', onSent);
      showDone(sentTitle, sentBody);
    });

  return { send, isSending: isBusy, isSendingTo: isRowBusy, message, clearMessage: () => setMessage(undefined) };
}

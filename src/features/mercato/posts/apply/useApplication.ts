/*
 * Holds a player's letter from first keystroke to sent application. The text shown is the typed
 * one or the prepared one, and that same text is measured, checked and sent. Sending runs as a
 * command, so a failure leaves the typed letter in place for another try.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { recordV3UserAction } from '@/services/brain/recordUserAction';
import { MIN_COVER_LETTER } from '@/services/recruitment/recruitmentRules';
import { recruitmentService } from '@/services/recruitment/recruitmentService';
import { buildOneClickCoverLetter } from './coverLetter';

interface Applicant {
  post: RecruitmentPost;
  profile: User;
  /** When the page was read. */
  hasApplied: boolean;
}

export function useApplication({ post, profile, hasApplied }: Applicant) {
  const prefilled = buildOneClickCoverLetter(profile, post);
  const [typed, setTyped] = useState('');
  // An emptied field offers the prepared letter again.
  const letter = typed.trim() ? typed : prefilled;
  // Measured without outer spaces, as it is sent, so blanks can't make up the minimum.
  const letterLength = letter.trim().length;
  const errors = useFieldErrors({
    letter: letterLength < MIN_COVER_LETTER ? 'Rédigez au moins 20 caractères pour vous présenter.' : undefined,
  });
  // Needed beside hasApplied, which was read earlier and doesn't change by sending.
  const [isSent, setSent] = useState(false);
  const { run, isBusy } = useCommand();

  const send = (cover_letter: string) =>
    run('Envoi impossible.', async () => {
      await recruitmentService.applyToPost(
        {
          post_id: post.id,
          post_author_uid: post.author_uid || post.club_id,
          player_uid: profile.uid,
          player_name: profile.display_name,
          cover_letter,
        },
        profile,
      );
      // Reached only once the application is stored; a rejection skips the flag, the recorded
      // action and the notice.
      setSent(true);
      recordV3UserAction(profile, 'open_mercato');
      showDone('Candidature envoyée', 'Le club pourra consulter votre profil.');
    });

  function sendLetter(): void {
    if (errors.check()) void send(letter.trim());
  }

  return {
    letter,
    letterLength,
    setLetter: setTyped,
    letterErrors: errors.at('letter'),
    isSent: isSent || hasApplied,
    isBusy,
    /** As it stands: the prepared one unless the player has written their own. */
    sendLetter,
  };
}

/*
 * Carries out the staff's approval or refusal of a membership. Each answer checks the session,
 * then runs as a command under the membership's id: ask the user, write through the service, read
 * the club again. That same id is what isAnswering looks up, so only the row concerned shows as
 * busy.
 */
import type { Membership } from '@/core/records/membership';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { askToRefuse } from '@/features/clubs/askToRefuse';
import { useTeamChoice } from '@/features/clubs/useTeamChoice';
import { showMessage } from '@/platform/dialog';
import { membershipsService } from '@/services/clubs/membershipsService';

const TITLE = 'Adhésion';

/** The staff's answers to requests to join; `onAnswered` reads the club again. */
export function useMembershipAnswers(onAnswered: () => Promise<void>) {
  const staffUid = useSessionProfile()?.uid;
  const { run, isRowBusy } = useCommand();
  const { chooseFirstTeam, dialog } = useTeamChoice();

  async function approve(membership: Membership): Promise<void> {
    const { id } = membership;
    // Checked before the command starts, because the service needs the uid of whoever answers.
    if (!staffUid) return showMessage('Connexion requise', 'Reconnectez-vous pour valider une adhésion.');
    return run({ row: id, title: TITLE, fallback: 'Validation impossible.' }, async () => {
      const choice = await chooseFirstTeam(membership);
      // Without a choice nothing is written and nothing is read again.
      if (!choice) return;
      await membershipsService.approve(id, staffUid, choice.teamId);
      // Comes after the write, so the club is read with the answer in it; if the write throws,
      // this is skipped.
      await onAnswered();
    });
  }

  async function reject({ id }: Membership): Promise<void> {
    if (!staffUid) return showMessage('Connexion requise', 'Reconnectez-vous pour refuser une adhésion.');
    return run({ row: id, title: TITLE, fallback: 'Refus impossible.' }, async () => {
      // The question is asked inside the command, so the row is already busy while it is open.
      if (!(await askToRefuse())) return;
      await membershipsService.reject(id, staffUid);
      await onAnswered();
    });
  }

  /** `dialog` goes into the screen. */
  return { approve, reject, isAnswering: ({ id }: Membership) => isRowBusy(id), dialog };
}

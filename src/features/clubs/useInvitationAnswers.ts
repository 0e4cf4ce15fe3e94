/*
 * Accepts or declines a club's invitation for one player and tells the caller which it was.
 * Accepting writes at once, while declining asks first. Both run under the membership's id as
 * their row, each with its own action name, so the two answers to one invitation stay distinct.
 */
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { useTranslation } from '@/i18n/LocaleProvider';
import { confirm } from '@/platform/dialog';
import { membershipsService } from '@/services/clubs/membershipsService';

export interface OpenMembership {
  id: string;
  clubId: string;
  clubName: string;
}

/** The player's answers to a club that invites them. */
export function useInvitationAnswers(uid: string, onAnswered: (isAccepted: boolean) => void) {
  const { t } = useTranslation();
  const { run, isRowBusy, isBusy } = useCommand();
  const failure = { title: t('feed.alert.error'), fallback: t('joinClub.error.join') };

  const accept = ({ id, clubName }: OpenMembership) =>
    run({ ...failure, row: id, action: 'accept' }, async () => {
      await membershipsService.approve(id, uid);
      showDone(t('joinClub.success.title'), t('joinClub.success.body', { name: clubName }));
      // Called only after `approve` has resolved, so a failed write is never reported as an
      // answer.
      onAnswered(true);
    });

  const decline = ({ id, clubName }: OpenMembership) =>
    run({ ...failure, row: id, action: 'decline' }, async () => {
      const isSure = await confirm({
        title: t('joinClub.invitation.decline'),
        message: t('joinClub.invitation.current', { name: clubName }),
        cancel: t('common.cancel'),
        confirm: t('joinClub.invitation.decline'),
        destructive: true,
      });
      // Backing out writes nothing and doesn't call `onAnswered`: the invitation is still open.
      if (!isSure) return;
      await membershipsService.reject(id, uid);
      onAnswered(false);
    });

  return { accept, decline, isRowBusy, isBusy };
}

import { clubsService } from '@/core/clubs/clubsService';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { share } from '@/platform/share';
import { referralInvitation } from '@/services/referralCodes';
import { referralService } from '@/services/referralService';

async function readInvitation(clubId?: string): Promise<string> {
  const [club, { referral_code, referral_link }] = await Promise.all([
    clubId ? clubsService.getById(clubId) : undefined,
    referralService.ensureCode(),
  ]);
  return referralInvitation(referral_code, referral_link, club?.name);
}

/** Invites somebody who isn't on Korvel yet to the club, with the sender's referral link. */
export function useOutsiderInvitation(clubId?: string) {
  // Read beforehand: a browser opens its share sheet only right after a tap.
  const invitation = useLatest(readInvitation, clubId);
  const { run, isBusy } = useCommand();
  const send = () =>
    run('Partage impossible.', async () => {
      const message = loadedValue(invitation) ?? (await readInvitation(clubId));
      await share({ title: 'Inviter sur Korvel', message });
    });
  return { send, isBusy: isBusy || invitation.status === 'loading' };
}

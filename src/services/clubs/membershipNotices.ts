import { cards } from '@/core/accounts/accountRecords';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { bestEffort } from '@/core/bestEffort';
import { clubsService } from '@/core/clubs/clubsService';
import { type Notice, tell } from '../notices/tell';
import { type Joining, toOwnGuardians } from '../notices/whoHears';

/** Both names are read anew: the access rules compare them with the notice. When a child tells, the guardians hear it too. */
export const tellOf = (membership: Joining['membership'], noticeOf: (joining: Joining) => Notice): Promise<void> =>
  bestEffort('[memberships] notice', async () => {
    const [club, player] = await Promise.all([
      clubsService.getById(membership.club_id),
      cards.get(membership.player_uid),
    ]);
    if (!club || !player) return;
    const joining = { membership, club, player };
    const notice = noticeOf(joining);
    const isChilds = player.is_minor && player.uid === signedInAccount()?.uid;
    await Promise.all([tell(notice), isChilds && tell(toOwnGuardians(notice, joining))]);
  });

import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { getStored, setStored } from '@/platform/deviceStore';

const keyOf = (uid: string) => `korvel_settled_club_v1:${uid}`;

/** When the account has changed club since this device last looked, the former club's events let the person go. */
export function followClubMoves(uid: string) {
  let seen: string | undefined;
  return ({ profile: { club_id } }: User): void => {
    if (!club_id || club_id === seen) return;
    seen = club_id;
    void bestEffort('[session] followClubMoves', async () => {
      if ((await getStored(keyOf(uid))) === club_id) return;
      // Loaded only now: it brings all that is known of events.
      const { departures } = await import('./departures');
      await departures.settleMove(uid, club_id);
      await setStored({ [keyOf(uid)]: club_id });
    });
  };
}

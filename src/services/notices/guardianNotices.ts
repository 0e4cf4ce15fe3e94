/** The invitations that a guardian's home lists. */
import { findGuardianEmails } from '@/core/accounts/standing';
import { orEmpty } from '@/core/backend/recordSet';
import { sum } from '@/core/numbers';
import type { TeamEvent } from '@/core/records/teamEvent';
import { countDone, deliver, distinctIds } from './deliver';

export interface GuardianNotice {
  /** Any invitees: adults and minors without a guardian are passed over. */
  child_uids: readonly string[];
  /** As it is stored: the access rules compare the notice with it. */
  event: Pick<TeamEvent, 'id' | 'title' | 'city' | 'starts_at'>;
}

const tellGuardian = (guardian_email: string, child_uid: string, event: GuardianNotice['event']): Promise<boolean> =>
  deliver('guardian_notifications', {
    guardian_email,
    child_uid,
    event_id: event.id,
    event_title: event.title.trim(),
    event_city: event.city.trim() || null,
    event_starts_at: event.starts_at,
    type: 'minor_invite',
    source: 'team_events',
    read_at: null,
  });

/** Never fails: returns how many notices were stored, one for each guardian and child. */
export async function notifyGuardiansForMinorInvitees({ child_uids, event }: GuardianNotice): Promise<number> {
  const stored = distinctIds(child_uids).map(async uid => {
    // A child whose account can't be read counts as one without a guardian.
    const addresses = await orEmpty(findGuardianEmails(uid), '[notices] guardians');
    return countDone(addresses, address => tellGuardian(address, uid, event));
  });
  return sum(await Promise.all(stored));
}

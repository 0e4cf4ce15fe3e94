/** Tells guardians that their child is invited somewhere. */
import { getGuardianEmailForMinor } from '@/core/accounts/standing';
import type { TeamEvent } from '@/core/records/teamEvent';
import { countDone, deliver, distinctIds } from './deliver';
import { scheduleKorvelLocalNotification } from './deviceNotice';

export interface GuardianNotice {
  /** Any invitees: adults and minors without a guardian are passed over. */
  child_uids: readonly string[];
  /** As it is stored: the access rules compare the notice with it. */
  event: Pick<TeamEvent, 'id' | 'title' | 'city' | 'starts_at'>;
}

/** An account that can't be read counts as one without a guardian. */
export const findGuardianEmail = (uid: string): Promise<string | undefined> =>
  getGuardianEmailForMinor(uid).catch(failure => {
    console.warn('[notices] guardian:', failure);
    return undefined;
  });

async function tellGuardianOf(childUid: string, event: GuardianNotice['event']): Promise<boolean> {
  const guardianEmail = await findGuardianEmail(childUid);
  if (!guardianEmail) return false;
  const title = event.title.trim();
  const isStored = await deliver('guardian_notifications', {
    guardian_email: guardianEmail,
    child_uid: childUid,
    event_id: event.id,
    event_title: title,
    event_city: event.city.trim() || null,
    event_starts_at: event.starts_at,
    type: 'minor_invite',
    source: 'team_events',
    read_at: null,
  });
  if (!isStored) return false;
  await scheduleKorvelLocalNotification({
    identifier: `guardian-invite-${event.id}-${childUid}`,
    title: 'Invitation mineur',
    body: `Un mineur rattaché (${guardianEmail}) est invité à : ${title}`,
    data: {
      type: 'guardian_minor_invite',
      eventId: event.id,
      guardianEmail,
      homeTab: 'convocations',
      hubChapter: 'apercu',
    },
  });
  return true;
}

/**
 * Never fails: returns how many guardians got a notice. The inviting device shows one of its own
 * for each.
 */
export const notifyGuardiansForMinorInvitees = ({ child_uids, event }: GuardianNotice): Promise<number> =>
  countDone(distinctIds(child_uids), uid => tellGuardianOf(uid, event));

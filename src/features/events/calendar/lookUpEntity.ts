/** Asks the server what has become of an entity that was copied earlier. */
import { getDocFromServer } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { documentAt } from '@/core/backend/documentAt';
import { requireDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { type CalendarEntity, entityOf } from '@/services/brain/calendarEntities';
import { eventLists } from '@/services/events/eventLists';
import { EVENTS } from '@/services/events/eventRecords';
import { reachesViewer } from '@/services/events/eventView';
import { FRIENDLY_MATCHES } from '@/services/friendlies/friendlyLists';
import { ownCalendarOf } from '@/services/ownCalendar';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';

/** Never from the client's cache: an old copy is no reason to delete anything. */
const readStored = async (collection: string, id: string) =>
  (await getDocFromServer(documentAt(requireDb(), collection, id))).data();

async function readEvent(user: User, id: string): Promise<SeasonCalendarItem[]> {
  try {
    const stored = await readStored(EVENTS, id);
    const event = stored && teamEventFromFirestore(id, stored);
    return event && (await reachesViewer(event)) ? ownCalendarOf(user, [event], []) : [];
  } catch (failure) {
    if (!isRefusal(failure)) throw failure;
    // People may always read their own events, so a refusal means "not yours", unless the whole account is refused.
    // Then its list fails too.
    const own = await eventLists.listForUser(user.uid);
    if (signedInAccount()?.uid !== user.uid || own.some(event => event.id === id)) throw failure;
    return [];
  }
}

async function readFriendly(user: User, id: string): Promise<SeasonCalendarItem[]> {
  const stored = await readStored(FRIENDLY_MATCHES, id);
  return stored ? ownCalendarOf(user, [], [friendlyMatchFromFirestore(id, stored)]) : [];
}

/**
 * The entity as it is now; 'gone' when its record is deleted, cancelled or not the person's; 'unknown' for one that has
 * no record, such as a goal. Fails when the record can't be read.
 */
export async function lookUpEntity(user: User, entityId: string): Promise<CalendarEntity | 'gone' | 'unknown'> {
  const [, kind, id] = /^cal-(event|match)-(.+)$/.exec(entityId) ?? [];
  if (!id) return 'unknown';
  const [item] = await (kind === 'event' ? readEvent : readFriendly)(user, id);
  return item ? entityOf(item) : 'gone';
}

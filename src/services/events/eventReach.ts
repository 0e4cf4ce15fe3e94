/** Whom an event may invite and notify. The access rules can't test each invitee, so the services do. */
import { findStanding, isCallerChecked, readStanding } from '@/core/accounts/standing';
import { showMessage } from '@/platform/dialog';
import { type EventOrigin, eventReaches, isHost, minorsLeftOutText } from './childSafety';

/** These people, without the minors who must not hear of the event. */
export async function reachedBy(event: EventOrigin, uids: readonly string[]): Promise<string[]> {
  const organizer = await readStanding(event.organizer_uid);
  if (organizer.isCheckedStaff) return [...uids];
  const people = await Promise.all(uids.map(readStanding));
  return people.filter(person => eventReaches(event, person, organizer)).map(({ uid }) => uid);
}

/**
 * Those whom the caller may invite. For unchecked staff these are the people known to be adults. Under a checked organizer
 * an event's people write to each other, children too, so there such staff bring in nobody from outside the club.
 */
export async function invitableAmong(event: EventOrigin, uids: readonly string[]): Promise<string[]> {
  if (uids.length === 0) return [];
  if (await isCallerChecked()) return reachedBy(event, uids);
  const [organizer, ...people] = await Promise.all([event.organizer_uid, ...uids].map(findStanding));
  if (organizer?.isCheckedStaff && people.some(person => !person || !isHost(event, person)))
    throw new Error('Seul un membre vérifié du staff peut convoquer des personnes extérieures au club.');
  return uids.filter((_, index) => people[index]?.isMinor === false);
}

/** Called once after the write, and only when minors were left out. */
export type OnMinorsLeftOut = (count: number) => void;

/** The default of every command that invites, so that no screen can forget to tell the organizer. */
export const explainMinorsLeftOut: OnMinorsLeftOut = count =>
  void showMessage('Mineurs non convoqués', minorsLeftOutText(count));

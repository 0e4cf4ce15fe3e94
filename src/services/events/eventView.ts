/** Events as one person is shown them: what must not reach a minor is left out, and private notes are put back in. */
import { isSignedInAdmin } from '@/core/accounts/adminClaim';
import { readStanding, type Standing } from '@/core/accounts/standing';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { latest } from '@/core/latest';
import type { TeamEvent } from '@/core/records/teamEvent';
import { isCarpoolPassenger } from '../carpool/eventCarpoolRules';
import { companyWith, eventReaches, isHost } from './childSafety';
import { readNotesOfChild, readNotesOfEvent, withDetectionNotes } from './detectionNotes';
import { teamEvents } from './eventRecords';

type ReadStanding = (uid: string) => Promise<Standing>;

/** Reads each person once for a list or a listener. A failed read is tried again the next time. */
export function cachedStandings(): ReadStanding {
  const known = new Map<string, Promise<Standing>>();
  return uid => {
    const standing = known.get(uid) ?? readStanding(uid);
    known.set(uid, standing);
    standing.catch(() => known.delete(uid));
    return standing;
  };
}

const isDetection = (event: TeamEvent) => event.event_type === 'detection';

async function keepWhere<Item>(items: Item[], test: (item: Item) => Promise<boolean>): Promise<Item[]> {
  const kept = await Promise.all(items.map(test));
  return items.filter((_, index) => kept[index]);
}

/** A visitor's offer is free text, so a minor sees only the cars that they are in or may get into. */
async function withCarsFor(child: Standing, event: TeamEvent, standingOf: ReadStanding): Promise<TeamEvent> {
  if (!isDetection(event) || !event.carpool_slots) return event;
  const carpool_slots = await keepWhere(event.carpool_slots, async slot => {
    if (slot.driver_uid === child.uid || isCarpoolPassenger(slot, child.uid)) return true;
    return companyWith(event, slot, await standingOf(slot.driver_uid), child) !== undefined;
  });
  return { ...event, carpool_slots };
}

const reaches = async (event: TeamEvent, person: Standing, standingOf: ReadStanding): Promise<boolean> =>
  !person.isMinor || isHost(event, person) || eventReaches(event, person, await standingOf(event.organizer_uid));

/** A list of this person's events, read by themselves or by a guardian. */
export async function listAsShownTo(uid: string, events: TeamEvent[], standingOf: ReadStanding): Promise<TeamEvent[]> {
  if (events.length === 0) return events;
  const person = await standingOf(uid);
  if (!person.isMinor) return events;
  const shown = await keepWhere(events, event => reaches(event, person, standingOf));
  const hasNotes = shown.some(event => isDetection(event) && event.invitee_uids.includes(uid));
  const notes = hasNotes ? await readNotesOfChild(uid) : [];
  return Promise.all(shown.map(event => withCarsFor(person, withDetectionNotes(event, notes), standingOf)));
}

const viewerOf = (standingOf: ReadStanding): Promise<Standing> => standingOf(signedInAccount()?.uid ?? '');

/**
 * Anybody can create an event under a deleted one's id, to which a child's old notices and calendar entries still
 * lead. So what a minor's lists hide is also missing when it is asked for by id.
 */
export const reachesViewer = async (event: TeamEvent, standingOf = cachedStandings()): Promise<boolean> =>
  reaches(event, await viewerOf(standingOf), standingOf);

async function asShown(event: TeamEvent | undefined, standingOf: ReadStanding): Promise<TeamEvent | undefined> {
  if (!event || !(await reachesViewer(event, standingOf))) return undefined;
  if (!isDetection(event)) return event;
  const viewer = await viewerOf(standingOf);
  const readsAll = isHost(event, viewer) || (await isSignedInAdmin());
  const notes = readsAll ? await readNotesOfEvent(event) : viewer.isMinor ? await readNotesOfChild(viewer.uid) : [];
  const whole = withDetectionNotes(event, notes);
  return viewer.isMinor ? withCarsFor(viewer, whole, standingOf) : whole;
}

/** Fails with the code "permission-denied" for a guest, and for somebody whom the event doesn't concern. */
export async function getEventById(eventId: string): Promise<TeamEvent | undefined> {
  const standingOf = cachedStandings();
  void viewerOf(standingOf); // start this read in parallel with the event's
  return asShown(await teamEvents.get(eventId), standingOf);
}

/**
 * The same event at each change, until the returned function is called. Every write of a private note also stamps the
 * event, so the notes need no listener of their own.
 */
export const followEvent: typeof teamEvents.followOne = (eventId, onChange, onFailure) => {
  const standingOf = cachedStandings();
  void viewerOf(standingOf);
  const start = latest();
  const stop = teamEvents.followOne(
    eventId,
    event => {
      const isNewest = start();
      asShown(event, standingOf).then(
        shown => isNewest() && onChange(shown),
        failure => isNewest() && onFailure(failure),
      );
    },
    failure => {
      start();
      onFailure(failure);
    },
  );
  return () => {
    start();
    stop();
  };
};

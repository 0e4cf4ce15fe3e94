/** Lists of events. Each asks for its own records only, so what it reads doesn't grow with the platform. */
import {
  and,
  collection,
  type Firestore,
  limit,
  onSnapshot,
  or,
  orderBy,
  type QueryFilterConstraint,
  query,
  where,
} from 'firebase/firestore';
import { isSignedInAdmin } from '@/core/accounts/adminClaim';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { type ListOptions, readList } from '@/core/backend/queries';
import { type TeamEvent, teamEventFromFirestore } from '@/core/records/teamEvent';
import { addDays, DAY_MS, now, startOfDay, startOfSeason } from '@/core/time';
import { nameChildToRules } from '../guardians/readingAlong';
import { EVENTS } from './eventRecords';
import { MATCH_EVENT_TYPES } from './eventRules';

const HISTORY_DAYS = 90;
const MAX_FOR_USER = 60;
const MAX_FOR_SEASON = 500;

interface Selection {
  /** An event belongs to the list when one of these holds; without any, every event does. */
  anyOf: QueryFilterConstraint[];
  since?: Date;
  before?: Date;
  direction: 'asc' | 'desc';
  max: number;
}

function listOptions(db: Firestore, { anyOf, since, before, direction, max }: Selection): ListOptions<TeamEvent> {
  const events = collection(db, EVENTS);
  const within = [since && where('starts_at', '>=', since), before && where('starts_at', '<', before)].filter(
    bound => bound !== undefined,
  );
  return {
    indexed: query(events, and(or(...anyOf), ...within), orderBy('starts_at', direction), limit(max)),
    simpler: query(events, or(...anyOf)),
    read: teamEventFromFirestore,
    keep: ({ starts_at }) => (!since || starts_at >= since) && (!before || starts_at < before),
    order: (a, b) => (a.starts_at.getTime() - b.starts_at.getTime()) * (direction === 'asc' ? 1 : -1),
    max,
  };
}

/** Guests get nothing: an event says where children will be. */
async function list(selection: Selection): Promise<TeamEvent[]> {
  const db = getDb();
  return db && signedInAccount() ? readList(listOptions(db, selection)) : [];
}

const daysAgo = (days: number) => new Date(now().getTime() - days * DAY_MS);

/** An event stays among the coming ones for a day, for its report. */
const coming = (anyOf: QueryFilterConstraint[], max: number): Selection => ({
  anyOf,
  since: daysAgo(1),
  direction: 'asc',
  max,
});
const listComing = (anyOf: QueryFilterConstraint[], max: number) => list(coming(anyOf, max));

const ofClub = (clubId: string) => where('club_id', '==', clubId);
const detections = () => where('event_type', '==', 'detection');

/** Somebody who asks for another person's events is that person's parent, or is refused. */
async function ofPerson(uid: string): Promise<QueryFilterConstraint[]> {
  const caller = signedInAccount()?.uid;
  if (caller && caller !== uid) await nameChildToRules(caller, uid);
  return [where('organizer_uid', '==', uid), where('invitee_uids', 'array-contains', uid)];
}

/** The whole platform's for an operator; for anybody else their own, and the detection days, which are open to all. */
async function listUpcoming(max = 40): Promise<TeamEvent[]> {
  const uid = signedInAccount()?.uid;
  if (!uid) return [];
  return listComing((await isSignedInAdmin()) ? [] : [...(await ofPerson(uid)), detections()], max);
}

const comingFor = async (uid: string, clubId?: string) =>
  coming([...(await ofPerson(uid)), ...(clubId ? [ofClub(clubId)] : [])], MAX_FOR_USER);

/** What has begun since the season did. Of a club only the matches: all its teams' trainings would crowd them out. */
async function listSeasonSoFar(uid: string, clubId?: string): Promise<TeamEvent[]> {
  const clubMatches = clubId ? [and(ofClub(clubId), where('event_type', 'in', MATCH_EVENT_TYPES))] : [];
  const anyOf = [...(await ofPerson(uid)), ...clubMatches];
  return list({ anyOf, since: startOfSeason(), before: now(), direction: 'desc', max: MAX_FOR_SEASON });
}

interface Follower {
  onChange: (events: TeamEvent[]) => void;
  /** Nothing follows a failure. */
  onFailure: (failure: unknown) => void;
}

/** The list of `listForUser` at each change, until the function that is given ends it. Silent while offline. */
function followForUser(uid: string, clubId: string | undefined, { onChange, onFailure }: Follower): () => void {
  let hasEnded = false;
  let stop: (() => void) | undefined;
  async function listen() {
    const selection = await comingFor(uid, clubId);
    const db = getDb();
    if (hasEnded || !db) return;
    stop = onSnapshot(
      listOptions(db, selection).indexed,
      { includeMetadataChanges: true },
      ({ docs, metadata }) => {
        // The few records that the client happens to hold are not the list.
        if (!metadata.fromCache) onChange(docs.map(document => teamEventFromFirestore(document.id, document.data())));
      },
      onFailure,
    );
  }
  listen().catch(failure => hasEnded || onFailure(failure));
  return () => {
    hasEnded = true;
    stop?.();
  };
}

export const eventLists = {
  listUpcoming,

  listDetections: (max = 20) => listComing([detections()], max),

  listForUser: async (uid: string, clubId?: string) => list(await comingFor(uid, clubId)),

  followForUser,

  listSeasonSoFar,

  listParticipationHistory: async (uid: string, max = 80) =>
    list({ anyOf: await ofPerson(uid), since: daysAgo(HISTORY_DAYS), direction: 'desc', max }),

  listForClub: async (clubId: string | undefined, max = 120) =>
    clubId ? list({ anyOf: [ofClub(clubId)], direction: 'desc', max }) : [],

  /** Those that start on this local day. The latest of a club that plans a whole season are months away. */
  listForClubOnDay(clubId: string, day = now(), max = 80) {
    const since = startOfDay(day);
    return list({ anyOf: [ofClub(clubId)], since, before: addDays(since, 1), direction: 'desc', max });
  },
};

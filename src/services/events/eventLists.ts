/** Lists of events. Each asks for its own records only, so what it reads doesn't grow with the platform. */
import {
  and,
  collection,
  type Firestore,
  getCountFromServer,
  limit,
  onSnapshot,
  or,
  orderBy,
  type QueryFilterConstraint,
  query,
  where,
} from 'firebase/firestore';
import { isSignedInAdmin } from '@/core/accounts/adminClaim';
import { nameChildToRules } from '@/core/accounts/readingAlong';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb, requireDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { keepRead } from '@/core/backend/keptReads';
import { countFound, type ListOptions, readList } from '@/core/backend/queries';
import { latest } from '@/core/latest';
import { type TeamEvent, type TeamEventType, teamEventFromFirestore } from '@/core/records/teamEvent';
import { DAY_MS, HOUR_MS, now, startOfHour, startOfSeason } from '@/core/time';
import type { Listener } from '@/core/useLive';
import type { LivePages } from '@/core/useLivePages';
import { byStart, isCalledOff, isStillOn, LONGEST_MS } from './comingEvents';
import { EVENTS, teamEvents } from './eventRecords';
import { MATCH_EVENT_TYPES } from './eventRules';
import { cachedStandings, listAsShownTo } from './eventView';

const HISTORY_DAYS = 90;
const MAX_ORGANIZED = 60;
const MAX_FOR_USER = 40;
/** Beside a person's own events, so that those of a large club can't crowd them out. */
const MAX_OF_THEIR_CLUB = 30;
const MAX_FOR_SEASON = 500;
/** The share of the coming events in a list that shows past ones too. */
const MOST_COMING = 0.75;
/** A week of most clubs, and more rows than a window shows. */
const PERIOD_PAGES = { first: 40, further: 40 };
const NEARLY_FULL = 0.9;
/** The most that is read to fill a minor's list. */
const MAX_WITH_HIDDEN = 2000;

interface Selection {
  /** An event belongs to the list when one of these holds; without any, every event does. */
  anyOf: QueryFilterConstraint[];
  since?: Date;
  before?: Date;
  direction: 'asc' | 'desc';
  max: number;
  /** Keeps those that were called off, for a list that marks them as such. */
  withCalledOff?: boolean;
}

const isWithin = ({ starts_at }: TeamEvent, { since, before }: Selection): boolean =>
  (!since || starts_at >= since) && (!before || starts_at < before);

/** Asks from hour to hour (see `startOfHour`). */
function listOptions(db: Firestore, selection: Selection): ListOptions<TeamEvent> {
  const { anyOf, since, before, direction, max } = selection;
  const events = collection(db, EVENTS);
  const within = [
    since && where('starts_at', '>=', startOfHour(since)),
    before && where('starts_at', '<', startOfHour(new Date(before.getTime() + HOUR_MS))),
  ].filter(bound => bound !== undefined);
  return {
    indexed: query(events, and(or(...anyOf), ...within), orderBy('starts_at', direction), limit(max)),
    simpler: query(events, or(...anyOf)),
    read: teamEventFromFirestore,
    keep: event => isWithin(event, selection),
    order: (a, b) => (a.starts_at.getTime() - b.starts_at.getTime()) * (direction === 'asc' ? 1 : -1),
    max,
  };
}

/** Events that are hidden must not push the real ones out of a full list, so more are asked for. */
function widened(asked: Selection, found: number, shown: number, wanted: number): Selection | undefined {
  // All that was found would be read again, for the few that a long list lacks.
  const isCutShort = found >= asked.max && shown < wanted * NEARLY_FULL && asked.max < MAX_WITH_HIDDEN;
  return isCutShort ? { ...asked, max: Math.min(asked.max * 4, MAX_WITH_HIDDEN) } : undefined;
}

type Choose = (events: TeamEvent[]) => TeamEvent[] | Promise<TeamEvent[]>;

/** Guests get nothing: an event says where children will be. */
async function list(selection: Selection, choose: Choose = events => events): Promise<TeamEvent[]> {
  const db = getDb();
  if (!db || !signedInAccount()) return [];
  const read = async (asked: Selection): Promise<TeamEvent[]> => {
    const all = await readList(listOptions(db, asked));
    const found = all.filter(event => isWithin(event, asked));
    const shown = await choose(asked.withCalledOff ? found : found.filter(event => !isCalledOff(event)));
    const wider = widened(asked, all.length, shown.length, selection.max);
    return wider ? read(wider) : shown.slice(0, selection.max);
  };
  return read(selection);
}

/** The list as this person may be shown it. */
async function listFor(uid: string | undefined, selection: Selection): Promise<TeamEvent[]> {
  if (!uid || !getDb() || !signedInAccount()) return [];
  const standingOf = cachedStandings();
  void standingOf(uid); // start this read in parallel with the query
  return list(selection, events => listAsShownTo(uid, events, standingOf));
}

const daysAgo = (days: number) => new Date(now().getTime() - days * DAY_MS);

/** An event stays among the coming ones for a day, for its report. */
const coming = (anyOf: QueryFilterConstraint[], max: number): Selection => ({
  anyOf,
  since: daysAgo(1),
  direction: 'asc',
  max,
});
const listComing = (anyOf: QueryFilterConstraint[], max: number) => listFor(signedInAccount()?.uid, coming(anyOf, max));

/** The soonest first. Some of what began in the last hours is over: `list` then asks for more. */
const listNext = (which: QueryFilterConstraint, max: number) =>
  list({ anyOf: [which], since: new Date(now().getTime() - LONGEST_MS), direction: 'asc', max }, events =>
    events.filter(event => isStillOn(event)),
  );

const ofClub = (clubId: string) => where('club_id', '==', clubId);
const matchesOfClub = (clubId: string, teamId?: string) =>
  and(
    ofClub(clubId),
    ...(teamId ? [where('team_id', '==', teamId)] : []),
    where('event_type', 'in', MATCH_EVENT_TYPES),
  );
const ofClubBetween = (clubId: string, since: Date, before: Date) => [
  ofClub(clubId),
  where('starts_at', '>=', since),
  where('starts_at', '<', before),
];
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

const comingFor = async (uid: string, clubId?: string): Promise<Selection[]> => [
  coming(await ofPerson(uid), MAX_FOR_USER),
  ...(clubId ? [coming([ofClub(clubId)], MAX_OF_THEIR_CLUB)] : []),
];

/** Each event once, the soonest first. */
const merged = (lists: Iterable<TeamEvent[]>): TeamEvent[] =>
  [...new Map([...lists].flat().map(event => [event.id, event])).values()].sort(byStart);

/**
 * What has begun since the season did. Of a club only the matches, or those of one team: all its teams' trainings would
 * crowd them out.
 */
async function listSeasonSoFar(uid: string, clubId?: string, teamId?: string): Promise<TeamEvent[]> {
  const matches = clubId && matchesOfClub(clubId, teamId);
  const anyOf = [...(await ofPerson(uid)), ...(matches ? [matches] : [])];
  return listFor(uid, { anyOf, since: startOfSeason(), before: now(), direction: 'desc', max: MAX_FOR_SEASON });
}

interface Follower {
  onChange: (events: TeamEvent[]) => void;
  /** The listener has ended when this is called. */
  onFailure: (failure: unknown) => void;
}

/** One selection at each change, as `show` leaves it. */
function follow(selection: Selection, show: (found: TeamEvent[]) => Promise<TeamEvent[]>, follower: Follower) {
  const db = getDb();
  const start = latest();
  let stop: (() => void) | undefined;
  function end() {
    start();
    stop?.();
  }
  function fail(failure: unknown) {
    end();
    follower.onFailure(failure);
  }
  async function take(asked: Selection, found: TeamEvent[]) {
    const isNewest = start();
    const shown = await show(found.filter(event => isWithin(event, asked)));
    if (!isNewest()) return;
    const wider = widened(asked, found.length, shown.length, selection.max);
    if (wider) listen(wider);
    else follower.onChange(shown.slice(0, selection.max));
  }
  function listen(asked: Selection) {
    if (!db) return;
    stop?.();
    const { indexed } = listOptions(db, asked);
    keepRead(indexed);
    stop = onSnapshot(
      indexed,
      { includeMetadataChanges: true },
      ({ docs, metadata }) => {
        // A cached snapshot may hold only part of the list.
        if (metadata.fromCache) return;
        take(
          asked,
          docs.map(document => teamEventFromFirestore(document.id, document.data())),
        ).catch(fail);
      },
      fail,
    );
  }
  listen(selection);
  return end;
}

/**
 * The list of `listForUser` at each change, until the returned function is called, with those that were called off.
 * Silent while offline.
 */
function followForUser(uid: string, clubId: string | undefined, { onChange, onFailure }: Follower): () => void {
  const standingOf = cachedStandings();
  const show = (found: TeamEvent[]) => listAsShownTo(uid, found, standingOf);
  const lists = new Map<Selection, TeamEvent[]>();
  const endings: (() => void)[] = [];
  let hasEnded = false;
  function end() {
    hasEnded = true;
    for (const stop of endings.splice(0)) stop();
  }
  function fail(failure: unknown) {
    if (hasEnded) return;
    end();
    onFailure(failure);
  }
  function listen(selections: Selection[]) {
    for (const selection of hasEnded ? [] : selections) {
      const take = (events: TeamEvent[]) => {
        lists.set(selection, events);
        if (lists.size === selections.length) onChange(merged(lists.values()));
      };
      endings.push(follow(selection, show, { onChange: take, onFailure: fail }));
    }
  }
  comingFor(uid, clubId).then(listen).catch(fail);
  return end;
}

export const eventLists = {
  listUpcoming,

  listDetections: (max = 20) => listComing([detections()], max),

  async listForUser(uid: string, clubId?: string): Promise<TeamEvent[]> {
    const selections = await comingFor(uid, clubId);
    return merged(await Promise.all(selections.map(selection => listFor(uid, selection))));
  },

  followForUser,

  listSeasonSoFar,

  /** For the journal, which must also learn of those that were called off. */
  listParticipationHistory: async (uid: string, max = 80) =>
    listFor(uid, {
      anyOf: await ofPerson(uid),
      since: daysAgo(HISTORY_DAYS),
      direction: 'desc',
      max,
      withCalledOff: true,
    }),

  /** What this person organizes and starts within this window, the soonest first. */
  listOrganizedWithin: async (uid: string, since: Date, before: Date) =>
    listFor(uid, { anyOf: [where('organizer_uid', '==', uid)], since, before, direction: 'asc', max: MAX_ORGANIZED }),

  /** What has begun since then, the latest first. */
  listBegunSince: async (uid: string, since: Date, max: number) =>
    listFor(uid, { anyOf: await ofPerson(uid), since, before: now(), direction: 'desc', max }),

  listForClub: async (clubId: string | undefined, max = 120) =>
    clubId ? list({ anyOf: [ofClub(clubId)], direction: 'desc', max }) : [],

  /** The club's matches that have begun, the latest first, behind all that it plans for the season. */
  listBegunMatchesOfClub: (clubId: string, max: number) =>
    list({ anyOf: [matchesOfClub(clubId)], before: now(), direction: 'desc', max }),

  /** What runs and what comes next, of these types or of all. */
  listNextOfClub: (clubId: string, max: number, types?: readonly TeamEventType[]) =>
    listNext(types ? and(ofClub(clubId), where('event_type', 'in', types)) : ofClub(clubId), max),

  /** What runs and what comes next, which the list of a club that plans a whole season may not reach. */
  listNextOfTeam: (clubId: string, teamId: string, types: readonly TeamEventType[], max = 1) =>
    listNext(and(ofClub(clubId), where('team_id', '==', teamId), where('event_type', 'in', types)), max),

  /**
   * Those since yesterday and the soonest that follow, filled up with the latest past ones; the latest start first.
   * A club that plans a whole season has its last events months away, and nobody looks for these. `listForUser` asks
   * the same of the club, and what is asked twice is read once.
   */
  async listAroundToday(
    clubId: string,
    max: number,
    types?: readonly TeamEventType[],
    { withCalledOff = false } = {},
  ): Promise<TeamEvent[]> {
    const anyOf = [types ? and(ofClub(clubId), where('event_type', 'in', types)) : ofClub(clubId)];
    const next = { ...coming(anyOf, Math.ceil(max * MOST_COMING)), withCalledOff };
    const ahead = await list(next);
    const past = await list({ anyOf, before: next.since, direction: 'desc', max: max - ahead.length });
    return [...ahead.reverse(), ...past];
  },

  /** How many of the season, planned ones included. */
  async countInSeason(clubId: string, types: readonly TeamEventType[]): Promise<number> {
    const db = getDb();
    if (!db) return 0;
    const season = query(
      collection(db, EVENTS),
      ofClub(clubId),
      where('event_type', 'in', types),
      where('starts_at', '>=', startOfSeason()),
    );
    const counted = await getCountFromServer(season).catch(failure => Promise.reject(readableFailure(failure)));
    return counted.data().count;
  },

  /** What the club still plans with this person, who is invited or organizes it. */
  listComingWith(clubId: string, uid: string) {
    const ofPerson = or(where('organizer_uid', '==', uid), where('invitee_uids', 'array-contains', uid));
    return list({ anyOf: [and(ofClub(clubId), ofPerson)], since: now(), direction: 'asc', max: MAX_FOR_SEASON });
  },

  /** What the club plans between these moments, called off or not: the soonest first, at each change, page by page. */
  followClubBetween: (clubId: string, since: Date, before: Date, listener: Listener<LivePages<TeamEvent>>) =>
    teamEvents.followPages([...ofClubBetween(clubId, since, before), orderBy('starts_at')], PERIOD_PAGES, listener),

  /** How many of these take place. */
  async countClubBetween(clubId: string, since: Date, before: Date): Promise<number> {
    const all = query(collection(requireDb(), EVENTS), ...ofClubBetween(clubId, since, before), orderBy('starts_at'));
    // To be ordered by a field, a record must have it.
    const counts = await Promise.all([all, query(all, orderBy('cancelled_at'))].map(countFound));
    return counts.reduce((planned, calledOff) => planned - calledOff);
  },
};

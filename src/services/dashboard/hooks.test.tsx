/*
 * Runs the dashboard hooks against the kit's backend, device store and network, from sign-in to
 * what a screen would show. A test stores records, renders one or more hooks, waits for their
 * loading to end and then compares the lists, the cache flag and what was left on the device.
 * Further steps change a record, refuse a query or cut the network, to see what is kept and what
 * is read again. The kit is shared by the whole file, so helpers such as `storePlatform` and
 * `noteQueries` act on the same backend that the hooks read.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { actorOf, eventOf, inMinutes, storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { storeFixture } from '@tests/leagues';
import type { Role } from '@tests/people';
import { computeKorvelPulse } from '@/core/accounts/pulse';
import { Connection } from '@/core/backend/app';
import type { User } from '@/core/records/user';
import { startOfDay } from '@/core/time';
import { fakeNetwork } from '@/platform/network.fake';
import { fakeNotifications } from '@/platform/notifications.fake';
import { eventLists } from '../events/eventLists';
import { syncKorvelLocalNotifications } from '../reminders/localNotifications';
import { recordScreenTimeMinute } from '../screenTime';
import { teamEventsToCalendarItems } from '../seasonCalendar';
import { loadSeasonCalendarCache, saveSeasonCalendarCache } from '../seasonCalendarCache';
import { useDashboardData } from './useDashboardData';
import { useDetectionEvents } from './useDetectionEvents';
import { useDiscoverLiveData } from './useDiscoverLiveData';
import { useFriendlyMatches } from './useFriendlyMatches';
import { useHomeStats } from './useHomeStats';
import { useMessagesData } from './useMessagesData';
import { useSeasonCalendar } from './useSeasonCalendar';
import { useSponsorsData } from './useSponsorsData';
import { useTeamEvents } from './useTeamEvents';

const kit = startKit();
/**
 * Plays the calendar that a device kept from an earlier visit. It is not stored on the backend, so
 * seeing it proves that the cache was read.
 */
const SAVED = teamEventsToCalendarItems([eventOf()]);

let warn: jest.SpyInstance;
beforeEach(() => {
  // Keeps the output quiet and also serves as a check: the access tests expect that no warning was
  // given.
  warn = jest.spyOn(console, 'warn').mockImplementation();
});
// Also undoes the spies that single tests set on `eventLists` and `Connection`, which would
// otherwise reach into the next test.
afterEach(() => jest.restoreAllMocks());

const ids = (rows: { id: string }[] = []) => rows.map(({ id }) => id);
const signIn = async (role: Role, over = inClub('lyon')) => actorOf(kit, await kit.signIn(role, over)).user;

/** The collections that are asked for from now on. */
function noteQueries(): string[] {
  // The array keeps filling after it is returned, so a test calls this after signing in and reads
  // it at the end.
  const asked: string[] = [];
  kit.backend.faults.query = collection => void asked.push(collection);
  return asked;
}

/**
 * Returns the holder and not its `current`, so that a test can read later renders through it.
 * Whoever takes `.current` at once gets a snapshot.
 */
async function loaded<Result extends { loading: boolean }>(use: () => Result) {
  const { result } = renderHook(use);
  await waitFor(() => expect(result.current.loading).toBe(false));
  return result;
}
/**
 * Lifts `loading` to the top level, where `loaded` looks for it. It makes a new object at each
 * render, so a test of identity has to use `useDashboardData` itself.
 */
const useDashboard = (user?: User) => {
  const { data, refresh } = useDashboardData(user);
  return { ...data, refresh };
};

/**
 * Stores what the hooks are to find, and some records that they must leave out. The training, the
 * friendly and the fixture start in 60, 120 and 180 minutes, which fixes their order in a merged
 * calendar. `stranger` is another club's event without an invitation and must stay out of the
 * person's events, while `detection`, also from another club, belongs to the detections.
 */
function storePlatform(uid: string): void {
  const { records } = kit.backend;
  const created_at = new Date();
  storeEvent(kit, 'training', { invitee_uids: [uid], starts_at: inMinutes(60) });
  storeEvent(kit, 'stranger', { club_id: 'paris' });
  storeEvent(kit, 'detection', { club_id: 'paris', event_type: 'detection' });
  storeFixture(kit, 'derby', { kickoff_at: inMinutes(180) });
  records.set('friendly_matches/amical', { status: 'OPEN', requester_club_id: 'paris', date: inMinutes(120) });
  records.set('platform_stats/recruitment', { players: 120 });
  records.set('recruitment_posts/post', { status: 'OPEN', created_at });
  records.set('recruitment_applications/own', { player_uid: uid, created_at });
  records.set('sponsor_offers/offer', { active: true, created_at });
  records.set('club_funding_goals/goal', { raised_amount_eur: 10, target_amount_eur: 100, created_at });
}

describe('through the access rules', () => {
  it.each<Role>(['player', 'coach', 'club', 'organizer', 'parent', 'supporter', 'sponsor', 'admin'])(
    'a %s gets every list',
    async role => {
      const user = await signIn(role);
      storePlatform(user.uid);
      const { current: home } = await loaded(() => useDashboard(user));
      // The training is the next item because it starts an hour before the friendly.
      expect(home).toMatchObject({ stats: { players: 120 }, nextItem: { id: 'event-training' }, fromCache: false });
      expect([home.teamEvents, home.pendingConvocations, home.detections, home.openMatches].map(ids)).toEqual([
        ['training'],
        ['training'],
        ['detection'],
        ['amical'],
      ]);
      // An application is stored for each role's user, so an empty list shows that the role
      // decides and not a lack of records.
      expect(ids(home.myApplications)).toEqual(user.role === 'player' ? ['own'] : []);
      // The dashboard saves its calendar before its load ends, so the device can be compared right
      // away.
      expect(await loadSeasonCalendarCache(user.uid)).toEqual(home.calendarItems);

      const season = await loaded(() => useSeasonCalendar(user.uid, 'lyon'));
      // The season calendar adds the fixture, which the dashboard's calendar lacks. The wait goes
      // on until all three sources are merged, and the device then holds this longer list in place
      // of the dashboard's.
      await waitFor(() => expect(ids(season.current.items)).toEqual(['event-training', 'match-amical', 'comp-derby']));
      expect(await loadSeasonCalendarCache(user.uid)).toEqual(season.current.items);
      expect(ids((await loaded(useDetectionEvents)).current.events)).toEqual(['detection']);
      expect((await loaded(useSponsorsData)).current).toMatchObject({
        offers: [{ id: 'offer' }],
        goals: [{ id: 'goal' }],
      });
      expect(warn).not.toHaveBeenCalled();
    },
  );

  it('a guest gets what is public, no event, and leaves nothing on the device', async () => {
    // Counted before the hooks run, so that anything a guest's visit writes to the device shows as
    // a difference.
    const kept = kit.store.texts.size;
    storePlatform('somebody');
    // Read straight after the first render, without waiting: with no user there is nothing to
    // load, so `loading` must be false from the start.
    expect(renderHook(() => useDashboard()).result.current).toMatchObject({ loading: false, teamEvents: [] });
    expect(renderHook(() => useMessagesData()).result.current).toMatchObject({ loading: false, threads: [] });
    expect((await loaded(useHomeStats)).current.stats?.players).toBe(120);
    expect((await loaded(useDiscoverLiveData)).current).toMatchObject({
      stats: { players: 120 },
      posts: [{ id: 'post' }],
    });
    expect((await loaded(() => useTeamEvents())).current).toMatchObject({ events: [], error: undefined });
    const season = await loaded(() => useSeasonCalendar());
    await waitFor(() => expect(ids(season.current.items)).toEqual(['match-amical', 'comp-derby']));
    expect(kit.store.texts.size).toBe(kept);
    expect(warn).not.toHaveBeenCalled();
  });
});

describe('the dashboard', () => {
  it('shares its reads with every card, and a refresh of one reaches the others', async () => {
    const user = await signIn('coach');
    // Starts after the sign-in, so that only the hooks' own queries are noted.
    const asked = noteQueries();
    const { result } = renderHook(() => ({
      home: useDashboard(user),
      card: useDashboard(user),
      list: useTeamEvents(user.uid, 'lyon'),
    }));
    await waitFor(() => expect(result.current.card.loading).toBe(false));
    storeEvent(kit, 'new');
    // Set only now, so that the count covers the two refreshes and not the first load.
    const reads = jest.spyOn(eventLists, 'listForUser');
    // Both refreshes start together and lead to the same team events, one through the whole
    // dashboard and one directly. They must share a single read, and `card`, which nobody
    // refreshed, must show the new event too.
    await act(() => Promise.all([result.current.home.refresh(), result.current.list.refresh()]));
    expect([result.current.card.teamEvents, result.current.list.events].map(ids)).toEqual([['new'], ['new']]);
    expect(reads).toHaveBeenCalledTimes(1);
    // A coach has no applications, so the dashboard must not even ask for them.
    expect(asked).not.toContain('recruitment_applications');
  });

  it('loads again for a changed record, but not for a minor’s mirrored minutes', async () => {
    const person = await kit.signIn('player', { parental_settings: { is_minor: true } });
    // Reads the record anew at each call, so that a rerender gets what the backend holds by then.
    const record = () => actorOf(kit, person).user;
    const { result, rerender } = renderHook(useDashboardData, { initialProps: record() });
    await waitFor(() => expect(result.current.data.loading).toBe(false));
    const before = result.current.data;

    await recordScreenTimeMinute(person.uid);
    await waitFor(() => expect(record().parental_runtime?.minutes_used).toBe(1));
    rerender(record());
    // The very same object shows that the new `parental_runtime` started no load. An equal copy
    // would not prove that, since a reload could end with the same content.
    expect(result.current.data).toBe(before);

    storeEvent(kit, 'own', { club_id: person.uid }); // without a club, the person's id stands in
    // The picture is part of the key from `revisionOf`, so this change does start a load, and that
    // load finds the event stored just before.
    rerender({ ...record(), avatar_url: 'https://korvel.test/lea.jpg' });
    // While the new load runs, the former data stays on the screen with only `loading` changed, so
    // nothing flickers to empty.
    expect(result.current.data).toEqual({ ...before, loading: true });
    await waitFor(() => expect(ids(result.current.data.teamEvents)).toEqual(['own']));
    expect(result.current.data.pulse.score).toBeGreaterThan(before.pulse.score);
  });

  it('shows the device’s calendar first, and keeps what it had until the network is back', async () => {
    const user = await signIn('player');
    storePlatform(user.uid);
    await saveSeasonCalendarCache(user.uid, SAVED);
    const { result } = renderHook(() => useDashboard(user));
    // An empty `act` lets the pending promises go on just far enough for the device's calendar to
    // arrive, while the backend's answer is still to come.
    await act(async () => {});
    expect(result.current).toMatchObject({ calendarItems: SAVED, nextItem: SAVED[0], fromCache: true, loading: true });
    await waitFor(() => expect(result.current).toMatchObject({ fromCache: false, loading: false }));

    const before = result.current;
    await kit.goOffline();
    await act(() => result.current.refresh());
    // By now the device holds the calendar of the successful load. The failed refresh therefore
    // changes no content, only the flag.
    expect(result.current).toEqual({ ...before, fromCache: true });

    // The order matters: the network must first count as gone, so that its return is a change that
    // the hook can notice. The backend is back before that signal, so the new attempt succeeds
    // without a call to `refresh`.
    fakeNetwork.setOnline(false);
    await kit.goOnline();
    fakeNetwork.setOnline(true);
    await waitFor(() => expect(result.current.fromCache).toBe(false));
  });

  it('shows the club’s own friendly behind any number of other clubs’ matches', async () => {
    const user = await signIn('player');
    const store = (id: string, requester_club_id: string, minutes: number) =>
      kit.backend.records.set(`friendly_matches/${id}`, {
        status: 'ACCEPTED',
        requester_club_id,
        date: inMinutes(minutes),
      });
    // These matches all start before the club's own, so they come first on a board in order of
    // date. They are accepted and not open, so none of them may enter this person's calendar.
    for (let other = 0; other < 25; other++) store(`other${other}`, 'paris', 60);
    store('own', 'lyon', 600);
    const { calendarItems } = (await loaded(() => useDashboard(user))).current;
    expect(calendarItems.map(item => item.friendly_match_id)).toEqual(['own']);
  });

  it('ends empty when a list fails and the device has nothing', async () => {
    const user = await signIn('player');
    storePlatform(user.uid);
    // One refused list is enough to fail the whole load, so the events and detections stay empty
    // too, although they could be read. The pulse is then the one that the user gets without any
    // counts.
    kit.refuseQuery('friendly_matches');
    expect((await loaded(() => useDashboard(user))).current).toMatchObject({
      detections: [],
      teamEvents: [],
      calendarItems: [],
      pulse: computeKorvelPulse(user),
      fromCache: false,
    });
  });
});

describe('the season calendar', () => {
  it('shows the device’s calendar until there is a fresh item, and never saves an empty one', async () => {
    const { uid } = await signIn('player');
    await saveSeasonCalendarCache(uid, SAVED);
    // The backend has no item for this person yet, so the load succeeds with an empty calendar.
    // That must neither replace what is shown nor overwrite the device's copy.
    const season = await loaded(() => useSeasonCalendar(uid, 'lyon'));
    expect(season.current).toMatchObject({ items: SAVED, fromCache: true });
    expect(await loadSeasonCalendarCache(uid)).toEqual(SAVED);

    storeFixture(kit, 'derby', { kickoff_at: inMinutes(60) });
    await act(() => season.current.refresh());
    // A single fresh item replaces the saved calendar as a whole; the two are not mixed.
    expect(season.current).toMatchObject({ items: [{ id: 'comp-derby' }], fromCache: false });
  });

  it('drops an event that is called off, with its reminders, and gives it apart until its day has passed', async () => {
    const user = await signIn('player');
    const invited = { invitee_uids: [user.uid] };
    storeEvent(kit, 'off', invited);
    // Starts one minute before today began, so it is too old to be listed among the events called
    // off.
    storeEvent(kit, 'yesterday', { ...invited, starts_at: inMinutes(-1, startOfDay()), cancelled_at: new Date() });
    const season = await loaded(() => useSeasonCalendar(user.uid));
    // Reads the events at the time of the call, so it has to run again after a change for the
    // reminders to follow.
    const remind = () => syncKorvelLocalNotifications(user, season.current.events, []);
    await waitFor(() => expect(ids(season.current.events)).toEqual(['off']));
    await remind();
    expect([...fakeNotifications.scheduled.keys()]).toContain('convoc-h2-off');
    // No refresh follows: the change has to reach the hook by itself.
    act(() => kit.backend.records.update('team_events/off', { cancelled_at: new Date() }));
    await waitFor(() => expect(ids(season.current.calledOff)).toEqual(['off']));
    // The calendar is empty here because its one event was called off. It must stay empty and not
    // fall back on the device's copy, which could still show that event.
    expect(season.current).toMatchObject({ events: [], items: [], fromCache: false });
    await remind();
    expect(fakeNotifications.scheduled.size).toBe(0);
  });

  it('leaves the person’s events on the device when only they can’t be read', async () => {
    const { uid } = await signIn('player');
    storePlatform(uid);
    await saveSeasonCalendarCache(uid, SAVED);
    kit.refuseQuery('team_events');
    const season = await loaded(() => useSeasonCalendar(uid, 'lyon'));
    // The failure of one source shows as an error beside the matches that could be read. Saving
    // that partial calendar would wipe the person's events from the device, so the copy must stay
    // as it was.
    expect(season.current).toMatchObject({ matches: [{ id: 'amical' }], error: expect.any(Error) });
    expect(await loadSeasonCalendarCache(uid)).toEqual(SAVED);
  });
});

describe('conversations', () => {
  const storeThread = (id: string, uid: string) =>
    kit.backend.records.set(`message_threads/${id}`, {
      participant_ids: [uid, 'other'],
      last_message: 'Salut',
      updated_at: new Date(),
    });

  it('arrive by themselves, through the same listeners for all screens, and outlast a failed refresh', async () => {
    const { uid } = await signIn('player');
    const asked = noteQueries();
    const inbox = await loaded(() => useMessagesData(uid));
    const card = await loaded(() => useMessagesData(uid));
    // Stored after both hooks have finished loading and without a refresh, so it can arrive only
    // through a listener.
    storeThread('first', uid);
    await waitFor(() => expect([inbox.current.threads, card.current.threads].map(ids)).toEqual([['first'], ['first']]));
    // One use of the hook asks twice, and the second screen adds no query of its own.
    expect(asked).toEqual(['message_threads', 'message_threads']);

    await kit.goOffline();
    await act(() => inbox.current.refresh());
    // A failed refresh sets the error but keeps the threads, so a reader offline doesn't lose the
    // list.
    expect(inbox.current).toMatchObject({ threads: [{ id: 'first' }], loading: false, error: expect.any(Error) });
  });

  it('end their loading when the listener is refused, and come back with a refresh', async () => {
    const { uid } = await signIn('player');
    storeThread('first', uid);
    kit.refuseQuery('message_threads');
    // `loaded` returns only if the refusal ends the loading; otherwise it would wait until it
    // times out.
    const inbox = await loaded(() => useMessagesData(uid));
    expect(inbox.current.error).toBeInstanceOf(Error);
    kit.repair();
    // The refresh has to do more than read again: it must also clear the earlier error.
    await act(() => inbox.current.refresh());
    expect(ids(inbox.current.threads)).toEqual(['first']);
    expect(inbox.current.error).toBeUndefined();
  });
});

it('shows nothing of one account to the next, not for a single drawing', async () => {
  const first = await signIn('player');
  storeEvent(kit, 'secret', { invitee_uids: [first.uid] });
  kit.backend.records.set('message_threads/secret', {
    participant_ids: [first.uid],
    last_message: '',
    updated_at: new Date(),
  });
  // Holds what each render for the second user gave, as text. Looking only at the settled result
  // would miss a single drawing with the first user's data.
  const drawn: string[] = [];
  const { result, rerender } = renderHook(
    (user: User) => {
      const all = [useDashboard(user), useSeasonCalendar(user.uid), useTeamEvents(), useMessagesData(user.uid)];
      if (user !== first) drawn.push(JSON.stringify(all));
      return all;
    },
    { initialProps: first },
  );
  const settled = () => waitFor(() => expect(result.current.filter(({ loading }) => loading)).toEqual([]));
  await settled();
  // Proves that the secret was on show before the change of account; without this, its absence
  // afterwards would mean nothing.
  for (const shown of result.current) expect(JSON.stringify(shown)).toContain('secret');

  let next = first;
  await act(async () => {
    next = await signIn('player', inClub('paris'));
    rerender(next);
  });
  await settled();
  expect(drawn.join()).not.toContain('secret');
  // Neither the first person's calendar nor an empty one may have been saved under the second
  // person's id.
  expect(await loadSeasonCalendarCache(next.uid)).toBeUndefined();
});

it('ends every load with nothing where no backend is set up', async () => {
  // Without an app there is nothing to ask, so the hooks must end their loading with empty lists
  // and not wait for an answer.
  jest.spyOn(Connection.prototype, 'getApp').mockReturnValue(undefined);
  expect((await loaded(() => useMessagesData('lea'))).current.threads).toEqual([]);
  expect((await loaded(useFriendlyMatches)).current).toMatchObject({ matches: [], error: undefined });
});

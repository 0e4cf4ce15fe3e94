/*
 * Renders the useClubWorkspace hook against the test kit's backend records and checks what a
 * screen would see. Each case signs an account in, which stores the club lyon, one team and one
 * request, then mounts the hook and waits for its first load. From there the cases refuse queries,
 * hold answers back or store more records, and compare the hook's result. The signed-in user
 * reaches the hook through one module variable, so signing in has to come before rendering.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership, storeTeam } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { clubsService } from '@/core/clubs/clubsService';
import type { Club } from '@/core/records/club';
import type { User } from '@/core/records/user';
import type { PlainRecord } from '../../../../backend/server/documents/records.ts';
import { useClubWorkspace } from './useClubWorkspace';

/**
 * Jest lifts the mock below above the imports and lets its factory refer to outside variables only
 * if their names begin with mock. The inner arrow reads the variable on each render, so a value
 * assigned later in signIn is the one the hook gets.
 */
let mockUser: User | undefined;
jest.mock('@/core/session/useSessionProfile', () => ({ useSessionProfile: () => mockUser }));

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

/**
 * The club role owns lyon itself, while for the other roles the owner is founder, so an owner
 * lookup can only succeed for a club account. Passing other profile data as the second argument
 * replaces the membership in lyon, but the club, team and request are stored all the same.
 */
async function signIn(role: 'club' | 'coach' | 'player', over: PlainRecord = inClub('lyon')) {
  const { uid } = await kit.signIn(role, over);
  mockUser = { ...userOf(role, over), uid };
  storeClub(kit, 'lyon', { owner_uid: role === 'club' ? uid : 'founder' });
  storeTeam(kit, 'u13', 'lyon');
  storeMembership(kit, 'request', 'lyon', 'lea');
  return uid;
}

/**
 * The check for loading right after the render proves that the hook starts in that state; without
 * it, a hook that never loaded at all would pass the wait below.
 */
async function loaded() {
  const { result } = renderHook(useClubWorkspace);
  expect(result.current.loading).toBe(true);
  await waitFor(() => expect(result.current.loading).toBe(false));
  return result;
}

// The summary line counts the u13 team, the active player stored here and the request from signIn.
// After u15 is added, only the first screen refreshes, yet the second must show two teams. During
// that refresh loading stays false, because there are already records to show.
test('screens that open together share one reading, and the refresh of one reaches the other', async () => {
  await signIn('club');
  storeMembership(kit, 'member', 'lyon', (await kit.person('player')).uid, { status: 'active', team_id: 'u13' });
  const reads = jest.spyOn(clubsService, 'getById');
  const [one, other] = await Promise.all([loaded(), loaded()]);
  expect(reads).toHaveBeenCalledTimes(1);
  expect(other.current.briefingSummary).toBe('1 équipe · 1 joueur · 0 coach · 1 adhésion en attente');

  storeTeam(kit, 'u15', 'lyon');
  act(() => void one.current.refresh());
  expect(one.current).toMatchObject({ loading: false, refreshing: true });
  await waitFor(() => expect(one.current.refreshing).toBe(false));
  expect(other.current.teams).toHaveLength(2);
});

// Months count from zero, so 8 is September and the clock stands at 10:00 on the 12th. The 81
// trainings run daily from 13 September to 2 December, more than twice the 40 events that the
// reading asks for, so a list that merely began with the latest dates would never reach today.
test('today’s events are found behind a season that is planned ahead', async () => {
  kit.setTime(new Date(2026, 8, 12, 10));
  await signIn('club');
  const plan = (id: string, event_type: string, starts_at: Date) =>
    kit.backend.records.set(`team_events/${id}`, { club_id: 'lyon', event_type, starts_at });
  // The friendlies and the training sit on the edges of the day: 23:59 the evening before is out,
  // midnight and the last millisecond are in. The meeting is also today, but belongs in neither
  // list, and toMatchObject would fail on an extra array item.
  for (let day = 0; day < 81; day += 1) plan(`later-${day}`, 'training', new Date(2026, 8, 13 + day));
  plan('yesterday', 'friendly', new Date(2026, 8, 11, 23, 59));
  plan('first', 'friendly', new Date(2026, 8, 12));
  plan('last', 'training', new Date(2026, 8, 12, 23, 59, 59, 999));
  plan('meeting', 'meeting', new Date(2026, 8, 12, 18));
  const { current } = await loaded();
  expect(current.events.at(-1)).toMatchObject({ id: 'yesterday' });
  expect(current).toMatchObject({ todayMatches: [{ id: 'first' }], todayTrainings: [{ id: 'last' }] });
});

// With records from the first load still there, a failed refresh sets error but not failed. The
// single pending membership shows that the old lists stay instead of being replaced by empty ones.
test.each(['teams', 'memberships'])('a refresh that can’t read the %s keeps what is shown', async collection => {
  await signIn('club');
  const result = await loaded();
  kit.refuseQuery(collection);
  jest.spyOn(console, 'warn').mockImplementation();
  await act(result.current.refresh);
  expect(result.current).toMatchObject({
    teams: [{ id: 'u13' }],
    pendingMemberships: 1,
    failed: false,
    error: expect.any(Error),
  });
});

// The first refresh is held on a promise that the test settles itself; the second falls through to
// the real getById, because the mocked value serves one call only.
test('the newest load wins', async () => {
  await signIn('club');
  const result = await loaded();
  let answer = (_club?: Club) => {};
  const slow = jest.spyOn(clubsService, 'getById').mockReturnValueOnce(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  // Waiting for the spy makes sure that the earlier refresh has used up the held promise before
  // the later one starts. The stale answer, which has no club, then arrives last and must not
  // replace lyon. Both refreshes have to finish before the counter behind refreshing is back at
  // zero.
  await act(async () => {
    const earlier = result.current.refresh();
    await waitFor(() => expect(slow).toHaveBeenCalled());
    await result.current.refresh();
    answer(undefined);
    await earlier;
  });
  expect(result.current).toMatchObject({ club: { id: 'lyon' }, refreshing: false });
});

// A blank club id is trimmed away, so the club is looked up by its owner. The profile is written
// in the background, and the load doesn't wait for it, hence the separate wait for the stored
// record.
test('an owner whose profile names no club gets it, and has it written down', async () => {
  const uid = await signIn('club', inClub(' '));
  expect((await loaded()).current).toMatchObject({ clubId: 'lyon', pendingMemberships: 1 });
  await waitFor(() => expect(kit.backend.records.get(`users/${uid}`)?.profile).toEqual({ club_id: 'lyon' }));
});

// The rejected lookup has to surface as failed; an undefined clubId alone would look the same as
// having no club.
test('an owner whose club can’t be looked for is not told that there is none', async () => {
  await signIn('club', {});
  jest.spyOn(clubsService, 'getByOwner').mockRejectedValue(new Error('Pas de réseau.'));
  expect((await loaded()).current).toMatchObject({ clubId: undefined, failed: true });
});

// Neither case is a failure. The coach belongs to no club and gets the empty overview; the player
// sees the club, but not the request that signIn stored for it.
test.each([
  ['coach', {}, { clubId: undefined, teams: [] }],
  ['player', inClub('lyon'), { club: { id: 'lyon' }, waiting: [] }],
] as const)('a %s with %j', async (role, over, workspace) => {
  await signIn(role, over);
  expect((await loaded()).current).toMatchObject({ ...workspace, failed: false });
});

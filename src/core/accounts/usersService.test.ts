/*
 * Runs `usersService` against the test kit's backend, with accounts written by `store` and read
 * back as whoever is signed in. The groups cover a single account, the lists by role and the
 * members of a club, including who may see what and what happens when a read is refused or fails.
 * Each test starts signed in as a supporter, and many sign in again as somebody else, so the order
 * of storing and signing in matters.
 */
import { inClub } from '@tests/clubs';
import { childOf } from '@tests/families';
import { startKit } from '@tests/kit';
import { personOf, type Role } from '@tests/people';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import { usersService } from './usersService';

// The markers are read from the settings when `syntheticUsers` loads, so the setting has to be
// replaced at module level; changing it inside a test would come too late.
jest.mock('../settings', () => {
  const actual = jest.requireActual('../settings');
  return { ...actual, settings: { ...actual.settings, syntheticUserMarkers: '{"emailEndings":["@demo.example"]}' } };
});

const kit = startKit();
const uids = async (list: Promise<{ uid: string }[]>) => (await list).map(({ uid }) => uid);

let joined = 0;
/** Each one is newer than the last. */
function store(uid: string, role: Role, over: PlainRecord = {}): void {
  // The counter is used as the minute, and `Date` carries minutes above 59 into the hours, so the
  // order holds for hundreds of accounts. It isn't reset between tests, as only the relative age
  // matters.
  const created = new Date(2026, 0, 1, 0, ++joined);
  kit.storeAccount(uid, { ...personOf(role, joined, `${uid}@korvel.test`, created), ...over });
}

let warn: jest.SpyInstance;
let error: jest.SpyInstance;
afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
  error = jest.spyOn(console, 'error').mockImplementation();
  await kit.signIn('supporter');
});

describe('one account', () => {
  it('is whole for checked staff, and a card with the contacts meant for them for a viewer', async () => {
    store('lea', 'player', { phone: '06', other_contact: '@lea', fcm_token: 'push' });
    const coach = await kit.signIn('coach');
    expect(await usersService.getById('lea')).toMatchObject({ uid: 'lea', phone: '06', fcm_token: 'push' });
    expect(await usersService.getPublicById('lea')).not.toHaveProperty('phone');
    // With a `viewerUid` the card is completed by the contacts this viewer may see. Even then
    // `other_contact` and the push token stay out.
    const forCoach = await usersService.getPublicById('lea', { viewerUid: coach.uid, viewerRole: 'coach' });
    expect(forCoach).toMatchObject({ phone: '06', email: 'lea@korvel.test' });
    expect(forCoach).not.toHaveProperty('other_contact');
    expect(forCoach).not.toHaveProperty('fcm_token');
  });

  // The last column is the phone number that the viewer should get. The minor's own setting shows
  // it to everyone, so each undefined comes from the stricter treatment of minors.
  it.each<[string, Role, PlainRecord, string | undefined]>([
    ['a linked parent', 'parent', { parent_of: ['lea'] }, '06'],
    ['checked staff of the club', 'coach', inClub('lyon'), '06'],
    ['unchecked staff of the club', 'coach', { ...inClub('lyon'), is_verified: false }, undefined],
    ['checked staff of another club', 'coach', inClub('paris'), undefined],
    ['a team-mate', 'player', inClub('lyon'), undefined],
    ['a follower', 'supporter', {}, undefined],
  ])('of a minor shows its contacts, and what the card leaves out, to few: %s', async (_who, role, over, phone) => {
    const profile = { age: 14, club_id: 'lyon', height_cm: 160 };
    store('lea', 'player', { phone: '06', profile, contact_privacy: { phone: ['everyone'] } });
    const { uid } = await kit.signIn(role, over);
    // Each viewer follows the child and also claims a connection, which must not open the contacts
    // to a follower or a team-mate.
    kit.backend.records.set(`follows/${uid}__player__lea`, { follower_uid: uid });
    const view = await usersService.getPublicById('lea', {
      viewerUid: uid,
      viewerRole: role === 'coach' ? role : undefined,
      isConnection: true,
    });
    // `phone && 160` expects the height exactly where the phone is expected, since a minor's card
    // leaves out both.
    expect([view?.is_minor, view?.phone, view?.profile.height_cm]).toEqual([true, phone, phone && 160]);
  });

  it('of a minor shows a guardian what the child hides from everybody', async () => {
    const guardian = await kit.signIn('parent');
    store('lea', 'player', { ...childOf(guardian), phone: '06', contact_privacy: { phone: ['nobody'] } });
    expect(await usersService.getPublicById('lea', { viewerUid: guardian.uid })).toHaveProperty('phone', '06');
  });

  // These ids are missing, empty or not a single path segment. `lea/documents/proof` would lead to
  // the record stored below, which must not be returned as a person.
  it.each(['nobody', '', 'lea/', 'lea/documents/proof', '..'])('"%s" names none', async uid => {
    store('lea', 'player');
    kit.backend.records.set('users/lea/documents/proof', { type: 'id' });
    expect(await usersService.getPublicById(uid)).toBeNull();
  });

  // A missing account gives null, so a refused or failed read has to reject, or callers would
  // treat the person as gone.
  it('that cannot be read is not taken for a missing one', async () => {
    await kit.signOut();
    await expect(usersService.getById('lea')).rejects.toMatchObject({ code: 'permission-denied' });
    await kit.goOffline();
    await expect(usersService.getById('lea')).rejects.toThrow('Pas de réseau');
  });
});

describe('the people of a role', () => {
  it('are the active and real ones, newest first, as a stranger sees them', async () => {
    store('old', 'player');
    store('suspended', 'player', { is_active: false });
    store('demo', 'player', { email: 'ana@demo.example' });
    store('coach', 'coach');
    store('new', 'player');
    const players = await usersService.listPlayers();
    // The address is undefined because lists consist of cards, which carry no e-mail.
    expect(players.map(({ uid, email }) => [uid, email])).toEqual([
      ['new', undefined],
      ['old', undefined],
    ]);
    expect(warn).not.toHaveBeenCalled(); // the index is there
  });

  it('are the 50 newest, or five of them', async () => {
    for (let number = 1; number <= 52; number++) store(`p${number}`, 'player');
    const all = await uids(usersService.listPlayers());
    // `p52` is the newest, so 50 places end at `p3`, and `p2` and `p1` drop out.
    expect([all.length, all.at(-1)]).toEqual([50, 'p3']);
    expect(await uids(usersService.listRecentPlayers())).toEqual(['p52', 'p51', 'p50', 'p49', 'p48']);
  });

  // A blank search keeps everybody. `korvel.test` occurs in both stored addresses and finds
  // nobody, as the e-mail isn't searched.
  it.each([
    ['  ', ['zoe', 'lea']],
    [' GARD ', ['lea']],
    ['zoé', ['zoe']],
    ['bourg', ['zoe']],
    ['korvel.test', []],
  ])('are searched for "%s"', async (search, expected) => {
    store('lea', 'player', { profile: { position: 'Gardien' } });
    store('zoe', 'player', { display_name: 'Zoé', city: 'Bourg-en-Bresse' });
    expect(await uids(usersService.listPlayers(search))).toEqual(expected);
  });

  it('are ranked by rating, the newer first among equals', async () => {
    // `d` was stored after `a` and precedes it at the same rating of 4. `b` has no rating, counts
    // as 0 and falls out as the sixth of five places.
    for (const [uid, rating] of Object.entries({ a: 4, b: undefined, c: 5, d: 4, e: 1, f: 2 }))
      store(uid, 'coach', { profile: { rating } });
    expect(await uids(usersService.listPopularStaff('coach'))).toEqual(['c', 'd', 'a', 'f', 'e']);
  });

  it('are sorted on the device while the index is missing', async () => {
    store('a', 'coach');
    store('b', 'coach');
    // Fails the first query only: the fault repairs the kit before it answers, so the simplified
    // query that follows succeeds.
    kit.backend.faults.query = () => {
      kit.repair();
      return 'FAILED_PRECONDITION';
    };
    expect(await uids(usersService.listStaff('coach'))).toEqual(['b', 'a']);
    expect(warn).toHaveBeenCalledWith('[usersService] Index Firestore manquant pour coach, requête simplifiée');
  });

  it('are nobody for a guest, and the log says why', async () => {
    store('lea', 'player');
    await kit.signOut();
    expect(await usersService.listPlayers()).toEqual([]);
    expect(error).toHaveBeenCalledWith('[usersService] listByRole(player):', expect.any(Error));
  });
});

describe('the members of a club', () => {
  const member = (id: string, player_uid: string, status = 'active') =>
    kit.backend.records.set(`memberships/${id}`, { club_id: 'club', player_uid, status });
  // Runs after the outer `beforeEach` and replaces its viewer by one who belongs to the club and
  // may read its memberships. `coach` and `named` are tied to the club by their profile alone,
  // `lea` and `zoe` only once a test adds a membership.
  beforeEach(async () => {
    await kit.signIn('supporter', { profile: { club_id: 'club' } });
    store('coach', 'coach', { profile: { club_id: 'club' } });
    store('named', 'player', { profile: { club_id: 'club' } });
    store('lea', 'player');
    store('zoe', 'player');
  });

  it('are its accepted players, each once', async () => {
    // `gone` has no account, the empty text and `lea/x` can't be ids, and the second `zoe` is a
    // duplicate. The pending `named` stays out although the profile names the club.
    for (const [place, uid] of ['zoe', 'gone', '', 'lea/x', 'lea', 'zoe'].entries()) member(`m${place}`, uid);
    member('m9', 'named', 'pending');
    expect(await uids(usersService.listMembersByClubId('club'))).toEqual(['zoe', 'lea']);
  });

  it('are all of several hundred', async () => {
    // 230 people take eight lists of up to 30. The ids are sorted as text for these lists, so the
    // last expectation also proves that the order of the memberships is restored.
    const wanted = Array.from({ length: 230 }, (_, number) => `p${number}`);
    for (const [place, uid] of wanted.entries()) {
      // Deactivated accounts are in no list, and the card of a newcomer may lag behind.
      store(uid, 'player', { is_active: place % 50 !== 0, profile: place % 70 === 0 ? {} : { club_id: 'club' } });
      // Counting from 1000 gives ids of equal length, which sort as text just as they do by
      // number.
      member(`m${1000 + place}`, uid);
    }
    expect(await uids(usersService.listMembersByClubId('club'))).toEqual(wanted);
  });

  // One accepted membership is enough to rule out the fallback, so `named` and `coach` don't
  // appear here.
  it('are nobody when all of those have gone', async () => {
    member('m1', 'gone');
    expect(await usersService.listMembersByClubId('club')).toEqual([]);
  });

  it('are the people who name it, when it has no memberships or a stranger asks', async () => {
    // The fallback lists players before coaches, whatever their age.
    expect(await uids(usersService.listMembersByClubId('club'))).toEqual(['named', 'coach']);
    member('m1', 'lea');
    // This supporter has no club and is refused the memberships. `lea` is therefore missing, as
    // her profile doesn't name the club.
    await kit.signIn('supporter');
    expect(await uids(usersService.listMembersByClubId('club'))).toEqual(['named', 'coach']);
  });
});

it('calls a profile new for less than seven days', () => {
  const user = { created_at: new Date('2026-03-01T12:00:00Z') };
  kit.setTime('2026-03-08T11:00:00Z');
  expect(usersService.isNewProfile(user)).toBe(true);
  // Exactly seven days after the creation the profile is no longer new.
  kit.setTime('2026-03-08T12:00:00Z');
  expect(usersService.isNewProfile(user)).toBe(false);
});

/*
 * Runs the profile service against the test kit's backend and compares what is then stored under
 * `users`. Creation starts from `signUp`, which leaves an account without a document, while edits
 * start from people whom the kit signs in with one. The console is replaced before each test,
 * because the alert about a waiting profile is read from there. The cases on minors also set the
 * clock, as a birth date is judged by the current day.
 */
import { startKit } from '@tests/kit';
import { createUserWithEmailAndPassword } from 'firebase/auth';
import { getFirebaseAuth } from '../backend/accounts';
import { DEFAULT_PARENTAL_SETTINGS } from './minors';
import { profileService } from './profileService';
import type { ProfilePatch } from './updateProfile';

const kit = startKit();
/**
 * The record as the backend holds it, without the `uid` that the service adds to the user it
 * returns.
 */
const stored = (uid: string) => kit.backend.records.get(`users/${uid}`);

/** Signed in, unverified, without a document. */
async function signUp(): Promise<string> {
  const auth = getFirebaseAuth();
  if (!auth) throw new Error('No connection to the test backend');
  return (await createUserWithEmailAndPassword(auth, 'lea@korvel.test', 'secret')).user.uid;
}

let info: jest.SpyInstance;
afterEach(() => jest.restoreAllMocks());
beforeEach(() => {
  // Kept in a variable because the tests count the alerts that go through `console.info`.
  info = jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation(); // the client reports every write that is refused or overtaken
});

describe('a new profile', () => {
  it('holds what a young player gave, without the totals and under the address of the account', async () => {
    const uid = await signUp();
    const parental_settings = { ...DEFAULT_PARENTAL_SETTINGS, is_minor: true };
    // The address passed here isn't the account's, and must not be the one stored. The blank city
    // and the undefined bio are left out, the department is trimmed, and the season's totals are
    // dropped.
    const user = await profileService.createProfile(uid, 'other@korvel.test', 'player', 'Léa', {
      city: '  ',
      department: ' Ain ',
      profile: { age: 14, bio: undefined, season_stats: { matches: 9, goals: 30, assists: 2 } },
      parental_settings,
    });
    const open = { status: 'not_submitted' };
    const fields = {
      display_name: 'Léa',
      email: 'lea@korvel.test',
      role: 'player',
      is_verified: false,
      verification_status: 'PENDING',
      email_verified: false,
      profile: { age: 14 },
      app_space: 'men',
      product_line: 'amateur',
      player_verification: { identity: open, club_license: open, parental_consent: open },
      department: 'Ain',
      parental_settings,
      is_active: true,
      created_at: expect.any(Date),
      updated_at: expect.any(Date),
    };
    // Undefined entries are ignored by this comparison, but any other additional field fails it.
    expect(stored(uid)).toEqual(fields);
    expect(user).toEqual({ ...fields, uid, documents: [], onboarding_documents_submitted: false });
    // The status is pending as for a coach, yet a new player raises no alert.
    expect(info).not.toHaveBeenCalled();
  });

  it.each([
    ['coach', 'PENDING', true],
    ['supporter', 'NOT_REQUIRED', false],
  ] as const)('of a %s is %s', async (role, status, alerts) => {
    const uid = await signUp();
    await profileService.createProfile(uid, 'lea@korvel.test', role, 'Léa');
    expect(stored(uid)).toMatchObject({ role, verification_status: status });
    // The state of the single proofs belongs to players only.
    expect(stored(uid)).not.toHaveProperty('player_verification');
    const alert = `[AdminAlert] Nouveau profil en attente: Léa (${role}). UID: ${uid}`;
    expect(info.mock.calls).toEqual(alerts ? [[alert]] : []);
  });

  it('never takes the place of an old one, even for an operator, whom the rules would let', async () => {
    const { uid, email } = await kit.signIn('admin');
    const before = stored(uid);
    // The answer is the profile already stored, not the coach that was asked for.
    expect(await profileService.createProfile(uid, email, 'coach', 'Léa')).toMatchObject({ role: 'player' });
    expect(stored(uid)).toEqual(before);
  });

  it('is made once by a double tap', async () => {
    const uid = await signUp();
    const create = (name: string) => profileService.createProfile(uid, 'lea@korvel.test', 'coach', name);
    // Either name may win the race. What matters is that both calls resolve to the same profile
    // and that one alert goes out.
    const [first, second] = await Promise.all([create('Léa'), create('Zoé')]);
    expect(second.display_name).toBe(first.display_name);
    expect(info).toHaveBeenCalledTimes(1);
  });

  it.each(['before', 'after'])('learns of an address verified %s it was made, with the old token', async when => {
    const uid = await signUp();
    // In the first case the address is verified between signing up and making the profile; in the
    // second, the profile is made while it is still unverified.
    const email_verified = when === 'before';
    if (email_verified) kit.backend.accounts.update(uid, { emailVerified: true });
    await profileService.createProfile(uid, 'lea@korvel.test', 'coach', 'Léa', { email_verified });
    kit.backend.accounts.update(uid, { emailVerified: true });
    await profileService.updateProfile(uid, { email_verified: true });
    expect(stored(uid)).toMatchObject({ email_verified: true });
  });
});

describe('an edit', () => {
  it('trims, empties and removes what it names, and leaves the rest', async () => {
    // The entry `unknown` checks that an edit keeps what it doesn't name, even if the app has no
    // use for it.
    const profile = { position: 'MC', bio: 'Ancienne', unknown: 1, season_stats: { goals: 3 } };
    const { uid } = await kit.signIn('player', { profile, department: 'Ain', display_name: 'Léa' });
    await profileService.updateProfile(uid, {
      display_name: ' ',
      city: '',
      department: ' ',
      phone: ' 06 ',
      profile: { position: 'DC', bio: undefined },
      contact_privacy: { phone: ['nobody'], email: undefined },
    });
    // Blank input is treated field by field: a blank name is ignored, an empty city is stored as
    // such, and a blank department becomes null.
    expect(stored(uid)).toMatchObject({ display_name: 'Léa', city: '', department: null, phone: '06' });
    // The age comes from the kit's own player. An entry named with undefined is removed, as the
    // bio is here.
    expect(stored(uid)?.profile).toEqual({ age: 26, position: 'DC', unknown: 1, season_stats: { goals: 3 } });
    expect(stored(uid)?.contact_privacy).toEqual({ phone: ['nobody'] });
  });

  it('loses nothing to one made on another phone at the same time', async () => {
    const me = await kit.signIn('player');
    const tablet = await kit.phone(me);
    // Both phones change the same two maps, but different entries in them. Writing a whole map
    // back would lose the other phone's change.
    await Promise.all([
      profileService.updateProfile(me.uid, { profile: { bio: 'Ailier' }, parental_settings: { active_days: ['Sam'] } }),
      tablet.run(() =>
        profileService.updateProfile(me.uid, { profile: { age: 20 }, parental_settings: { daily_limit_minutes: 30 } }),
      ),
    ]);
    expect(stored(me.uid)).toMatchObject({
      profile: { bio: 'Ailier', age: 20 },
      parental_settings: { ...DEFAULT_PARENTAL_SETTINGS, active_days: ['Sam'], daily_limit_minutes: 30 },
    });
  });

  it('may repeat what is stored, but must say something, about an account that exists', async () => {
    const { uid } = await kit.signIn('player');
    await profileService.updateProfile(uid, { city: 'Lyon' });
    // Hands back the unfinished expectation, so that each call adds the message it waits for.
    const edit = (id: string, patch: ProfilePatch) => expect(profileService.updateProfile(id, patch)).rejects;
    // The blank name is ignored, which leaves nothing to save.
    await edit(uid, { display_name: ' ' }).toThrow('Aucune modification à enregistrer.');
    await edit('nobody', { city: 'Bourg' }).toThrow('Profil introuvable.');
    // With slashes, the id would lead to a document below the account, so it is refused as an id.
    await edit(`${uid}/documents/proof`, { city: 'Bourg' }).toThrow('Identifiant invalide.');
    // This account exists but belongs to somebody else.
    await edit((await kit.person('coach')).uid, { city: 'Bourg' }).toThrow('Accès refusé aux données.');
  });
});

describe('a minor', () => {
  // A minor by age alone. The next one also has the mark, which still holds once the age is gone.
  const byAge = { profile: { age: 14, birth_date: '2011-04-18' } };
  const marked = { ...byAge, parental_settings: { is_minor: true, guardian_email: 'parent@korvel.test' } };

  // On 5 March 2026, a birth on 2008-03-05 gives 20260305 - 20080305 = 180000, which is no longer
  // below 18 times 10,000. Ages of 0 and NaN fail because neither lies between 0 and 18. In the
  // last row, dropping the age without a mark would leave nothing that says minor.
  it.each<[string, typeof byAge, ProfilePatch]>([
    ['an adult age', marked, { profile: { age: 18 } }],
    ['an age of 0', marked, { profile: { age: 0 } }],
    ['an age that is no number', marked, { profile: { age: Number.NaN } }],
    ['a birth 18 years ago today', marked, { profile: { birth_date: '2008-03-05' } }],
    ['an unreadable birth date', marked, { profile: { birth_date: '01/01/1990' } }],
    ['no age and no mark', byAge, { profile: { age: undefined }, parental_settings: { is_minor: false } }],
  ])('is told why there is no saving %s', async (_what, account, patch) => {
    const { uid } = await kit.signIn('player', account);
    kit.setTime('2026-03-05T12:00:00Z');
    await expect(profileService.updateProfile(uid, patch)).rejects.toThrow('Le statut mineur ne peut pas être retiré');
  });

  it('may correct the birth date, and drop the age while the mark stays', async () => {
    const { uid } = await kit.signIn('player', marked);
    kit.setTime('2026-03-05T12:00:00Z');
    // One day later than the date refused above: the difference is 179,999, so the player is still
    // 17.
    await profileService.updateProfile(uid, { profile: { birth_date: '2008-03-06', age: 17 } });
    await profileService.updateProfile(uid, { profile: { age: undefined } });
    expect(stored(uid)?.profile).toEqual({ birth_date: '2008-03-06' });
  });

  it('stays supervised whatever the settings ask', async () => {
    const { uid } = await kit.signIn('player', marked);
    const off = { supervision_enabled: false, contacts_filter_enabled: false, is_minor: false };
    // The three switches have no effect, while the limit sent in the same patch is stored.
    await profileService.updateParentalSettings(uid, { ...off, daily_limit_minutes: 60 });
    expect(stored(uid)?.parental_settings).toEqual({
      ...DEFAULT_PARENTAL_SETTINGS,
      ...marked.parental_settings,
      daily_limit_minutes: 60,
    });
  });
});

it('clears a push token only while it is the one of this phone', async () => {
  const { uid } = await kit.signIn('player');
  await profileService.updateFcmToken(uid, 'tablet');
  // The stored token is another device's. Removing it would cut that device off from its messages.
  await profileService.clearFcmToken(uid, 'phone');
  expect(stored(uid)).toHaveProperty('fcm_token', 'tablet');
  await profileService.clearFcmToken(uid, 'tablet');
  expect(stored(uid)).not.toHaveProperty('fcm_token');
});

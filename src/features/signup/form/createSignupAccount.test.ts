/*
 * Runs `createSignupAccount` against the test kit's backend and then looks at what was stored,
 * sent and remembered on the device. `filled` makes a form that passes, and each test changes just
 * the fields it is about. The first tests cover the records by line, supervised minors and the
 * work that follows an account. The last group repeats an attempt whose answer got lost, where
 * `isRetry` decides whether an existing address may be resumed.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { authFailure } from '@/core/auth/authErrors';
import { authService } from '@/core/auth/authService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import type { ProductLine } from '@/core/lines/productLines';
import { storeLine } from '@/core/session/storedLine';
import { readJoueurGate } from '@/kits/player/identity/joueurGateStorage';
import { evaluateScreenTimeAccess } from '@/services/screenTime';
import { createSignupAccount } from './createSignupAccount';
import { afterPage, beginSignup, type Signup } from './signup';

const kit = startKit();
/**
 * Not an account from Google or Apple, so `openAccount` goes through `signUp` and not through
 * `completeProfile`.
 */
const GUEST = { isOAuthCompletion: false, providerEmail: '', isEmailEditable: true };
const device = { setProductLine: storeLine, refreshProfile: async () => undefined };
/**
 * Looks up whoever is signed in at the time of the call, so it is of use only once an account has
 * been opened.
 */
const stored = () => kit.backend.records.get(`users/${signedInAccount()?.uid}`);
const letters = () => kit.backend.outbox.list().map(({ to }) => to);

/**
 * `over` is spread last and wins over the defaults. The curly apostrophes are deliberate input:
 * the record is expected to hold straight ones.
 */
const filled = (productLine: ProductLine, over: Partial<Signup> = {}): Signup => ({
  ...beginSignup({ productLine }, GUEST),
  displayName: 'Zoé N’Golo',
  email: 'Zoe@korvel.test',
  password: 'Ballon-d0r',
  city: 'Villeneuve-d’Ascq',
  department: '59',
  structureName: 'AS Tilleuls',
  birthDay: '1',
  birthMonth: '2',
  birthYear: '1990',
  ...over,
});

// Each row gives the line, the changed fields and the part of the record that must result. The
// form sends no space for a parent, yet the record holds `men`: that default is added on the way
// to the store.
test.each([
  ['pro_staff', { professionalHeadline: 'BEF' }, { role: 'coach', profile: { diploma: 'BEF', job_title: 'BEF' } }],
  ['pro_staff', { role: 'organizer' }, { role: 'organizer', profile: { job_title: 'AS Tilleuls' } }],
  ['pro_club', { role: 'club' }, { role: 'club', verification_status: 'PENDING' }],
  ['supporter', {}, { role: 'supporter', verification_status: 'NOT_REQUIRED' }],
  ['parent', {}, { role: 'parent', product_line: 'parent', app_space: 'men', profile: { birth_date: '1990-02-01' } }],
  ['sponsor', {}, { role: 'sponsor', product_line: 'sponsor', profile: { bio: 'AS Tilleuls' } }],
] as const)('on the line %s with %j, the access rules admit the record', async (line, over, record) => {
  await createSignupAccount(filled(line, over), false, device);
  expect(stored()).toMatchObject({
    ...record,
    display_name: "Zoé N'Golo",
    city: "Villeneuve-d'Ascq",
    department: '59',
  });
});

test('a minor’s account is supervised, and the device knows the age', async () => {
  // Fixes the age: on 15 June 2026 somebody born on 1 February 2014 is 12.
  kit.setTime('2026-06-15T12:00:00Z');
  const child = { birthDay: '1', birthMonth: '2', birthYear: '2014', appSpace: 'under_u13', category: 'U11' } as const;
  const guardian = { guardianName: ' Anne  N’Golo', guardianEmail: ' Anne@Korvel.test ' };
  // Leaving the page `sport` sets `parentalRequired`. Without this call no parental settings would
  // be built.
  const signup = afterPage(filled('amateur', { ...child, ...guardian }), 'sport');
  const { uid } = await createSignupAccount(signup, false, device);
  expect(stored()).toMatchObject({
    app_space: 'under_u13',
    profile: { age: 12, birth_date: '2014-02-01', gender: 'men' },
    parental_settings: { is_minor: true, guardian_email: 'anne@korvel.test', guardian_name: "Anne N'Golo" },
    player_verification: { parental_consent: { status: 'not_submitted' } },
  });
  // The device keeps the age under the new account's id, so the player isn't asked for it again.
  expect(await readJoueurGate(uid)).toMatchObject({ ageGroup: 'youth', birthDate: '2014-02-01' });
});

test('a child who signs up on a Saturday isn’t shut out until Monday', async () => {
  // A Saturday, which isn't among the default active days.
  kit.setTime('2026-06-13T12:00:00Z');
  const signup = afterPage(filled('amateur', { birthYear: '2014', appSpace: 'under_u13' }), 'sport');
  const { uid, parental_settings: settings } = await createSignupAccount(signup, false, device);
  const access = (day: string) => evaluateScreenTimeAccess(uid, settings, new Date(`${day}T12:00:00Z`));
  // The gentle start lets the child in on the day of sign-up, but still within 90 minutes. A week
  // later, on the next Saturday, the ordinary days apply and access is blocked.
  expect(await access('2026-06-13')).toMatchObject({ blocked: false, limitMinutes: 90 });
  expect(await access('2026-06-20')).toMatchObject({ blocked: true, reason: 'off_day' });
});

// The referral code is typed as `coach-234` and must be stored as `COACH234`, the form in which
// the coach's record has it.
test('a referral and a sponsor’s lead follow, though the profile can’t be read again', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await kit.person('coach', { referral_code: 'COACH234' });
  const choices = { sponsorSector: 'Autre', sponsorBudget: 'À définir ensemble', sponsorGoals: ['Notoriété locale'] };
  const signup = filled('sponsor', { ...choices, referralCode: 'coach-234' });
  await createSignupAccount(signup, false, {
    ...device,
    // `bestEffort` turns this rejection into a warning, and the sign-up goes on to the referral
    // and the lead.
    refreshProfile: () => Promise.reject(new Error('hors ligne')),
  });
  expect(warn).toHaveBeenCalledWith('[signup] refreshProfile:', expect.anything());
  warn.mockRestore();
  // `createSignupAccount` returns without waiting for the lead or the referral, so both are polled
  // for.
  await until(() => expect(letters()).toContain('partenaires@korvel.test'));
  await until(() => expect(stored()).toMatchObject({ referred_by_code: 'COACH234' }));
});

describe('when only the answer of the last attempt was lost', () => {
  const supporter = filled('supporter');
  const lost = authFailure('auth/network-request-failed');

  test('an account with its record is taken as it is', async () => {
    const { signUp } = authService;
    // The real `signUp` stores the account, and then a network error takes the place of its
    // answer. This holds for one call; the retry reaches the real method.
    jest.spyOn(authService, 'signUp').mockImplementationOnce(async input => {
      await signUp(input);
      throw lost;
    });
    await expect(createSignupAccount(supporter, false, device)).rejects.toBe(lost);
    // The retry meets an address already in use, signs in with the same password and finds the
    // record. The single stored user shows that no second one was made.
    expect(await createSignupAccount(supporter, true, device)).toMatchObject({ uid: signedInAccount()?.uid });
    expect(kit.storedIn('users')).toHaveLength(1);
  });

  test('an account without a record gets one', async () => {
    // An account without a record under `users`. Signing in then asks for a profile, and the retry
    // completes it from the form.
    const uid = kit.backend.accounts.create({ email: 'zoe@korvel.test', password: 'Ballon-d0r' });
    expect(await createSignupAccount(supporter, true, device)).toMatchObject({ uid });
    expect(stored()).toMatchObject({ role: 'supporter' });
  });

  test('somebody else’s account stays theirs', async () => {
    kit.backend.accounts.create({ email: 'zoe@korvel.test', password: 'un-autre' });
    const taken = { code: 'auth/email-already-in-use' };
    // Signing in fails because the password differs, but the caller gets the first failure: that
    // the address is taken tells the person more than a wrong password would.
    await expect(createSignupAccount(supporter, true, device)).rejects.toMatchObject(taken);
    expect(signedInAccount()).toBeUndefined();
  });
});

/** The deployed access rules, asked as phones ask them: through the client SDK. */

import { startKit } from '@tests/kit';
import { collection, deleteDoc, doc, getDoc, getDocs, serverTimestamp, setDoc, updateDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();
const REFUSED = { code: 'permission-denied' };
const account = (uid: string) => doc(requireDb(), 'users', uid);

const minor = {
  profile: { age: 14, season_stats: { goals: 3 } },
  parental_settings: {
    is_minor: true,
    supervision_enabled: true,
    contacts_filter_enabled: true,
    guardian_email: 'parent@korvel.test',
  },
};
/** A player whose identity was accepted; an operator left a note. */
const verified = {
  ...minor,
  admin_note: 'Dossier complet',
  player_verification: { identity: { status: 'verified' }, club_license: { status: 'rejected' } },
};

describe('people and their own account', () => {
  it.each([
    ['a new name and number', { display_name: 'Léa', phone: '06', updated_at: serverTimestamp() }],
    ['a new position', { 'profile.position': 'DC' }],
    ['another birthday as a minor', { 'profile.age': 15 }],
    ['the time spent today', { parental_runtime: { date: '2026-03-05', minutes_used: 12 } }],
    [
      'a document for a refused check',
      {
        'player_verification.club_license': { status: 'pending', document_id: 'd1', updated_at: serverTimestamp() },
        verification_status: 'PENDING',
        is_verified: false,
      },
    ],
    ['a document that leaves them verified', { 'player_verification.parental_consent': { status: 'pending' } }],
  ])('may write %s', async (_what, change) => {
    const { uid } = await kit.signIn('player', verified);
    await expect(updateDoc(account(uid), change)).resolves.toBeUndefined();
  });

  it.each([
    ['another role', { role: 'club' }],
    ['a role beside a harmless change', { display_name: 'Léa', role: 'club' }],
    ['their operator note', { admin_note: '' }],
    ['their suspension', { is_active: true, suspended: false }],
    ['an approval as a sponsor', { sponsor_approved: true }],
    ['children of their own', { parent_of: ['another'] }],
    ['an accepted check', { 'player_verification.club_license': { status: 'verified' } }],
    ['goals', { 'profile.season_stats.goals': 30 }],
    ['an adult age', { 'profile.age': 18 }],
    ['the end of their minority', { 'parental_settings.is_minor': false }],
    ['the end of their supervision', { 'parental_settings.supervision_enabled': false }],
    ['another guardian', { 'parental_settings.guardian_email': 'friend@korvel.test' }],
    ['no supervision at all', { parental_settings: {} }],
  ])('may not give themselves %s', async (_what, change) => {
    const { uid } = await kit.signIn('player', verified);
    await expect(updateDoc(account(uid), change)).rejects.toMatchObject(REFUSED);
  });

  it.each([
    ['verified', { is_verified: true }],
    ['verified by a word that reads as true', { is_verified: 'oui' }],
    ['approved', { verification_status: 'VERIFIED' }],
    ['free of any check', { verification_status: 'NOT_REQUIRED' }],
  ])('may not call themselves %s', async (_what, change) => {
    const { uid } = await kit.signIn('coach', { is_verified: false, verification_status: 'PENDING' });
    await expect(updateDoc(account(uid), change)).rejects.toMatchObject(REFUSED);
  });
});

describe('a new account', () => {
  const signUp = {
    display_name: 'Léa',
    email: 'lea@korvel.test',
    role: 'player',
    is_verified: false,
    verification_status: 'PENDING',
    email_verified: false,
    profile: { position: 'DC', age: 14 },
    app_space: 'girls',
    product_line: 'amateur',
    player_verification: { identity: { status: 'not_submitted' }, club_license: { status: 'not_submitted' } },
    parental_settings: minor.parental_settings,
    is_active: true,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  };
  /** Signed in, with nothing stored yet. */
  const newcomer = async () => {
    const { uid } = await kit.signIn('player');
    kit.backend.records.delete(`users/${uid}`);
    return uid;
  };

  it.each([
    ['a player', {}],
    ['a coach', { role: 'coach' }],
    ['a supporter', { role: 'supporter', verification_status: 'NOT_REQUIRED' }],
  ])('may be %s', async (_who, over) => {
    await expect(setDoc(account(await newcomer()), { ...signUp, ...over })).resolves.toBeUndefined();
  });

  it.each([
    ['with a closed role', { role: 'agent' }],
    ['with a role of its own making', { role: 'admin' }],
    ['verified', { is_verified: true }],
    ['as a coach who has nothing to prove', { role: 'coach', verification_status: 'NOT_REQUIRED' }],
    ['with an accepted check', { player_verification: { identity: { status: 'verified' } } }],
    ['with goals', { profile: { season_stats: { goals: 30 } } }],
    ['approved as a sponsor', { role: 'sponsor', verification_status: 'NOT_REQUIRED', sponsor_approved: true }],
  ])('does not start %s', async (_how, over) => {
    await expect(setDoc(account(await newcomer()), { ...signUp, ...over })).rejects.toMatchObject(REFUSED);
  });

  it('is no way to change an old one', async () => {
    const { uid } = await kit.signIn('player');
    await expect(setDoc(account(uid), { ...signUp, role: 'coach' })).rejects.toMatchObject(REFUSED);
    await expect(deleteDoc(account(uid))).rejects.toMatchObject(REFUSED);
  });

  it('can only be the own one', async () => {
    await newcomer();
    await expect(setDoc(account('another'), signUp)).rejects.toMatchObject(REFUSED);
  });
});

describe('accounts of others', () => {
  const attempts = (uid: string) => ({
    read: getDoc(account(uid)),
    list: getDocs(collection(requireDb(), 'users')),
    change: updateDoc(account(uid), { display_name: 'Zoé' }),
  });
  const outcomes = async (uid: string) => {
    const tried = Object.entries(attempts(uid)).map(async ([what, attempt]) => [
      what,
      await attempt.then(
        () => 'done',
        ({ code }) => code,
      ),
    ]);
    return Object.fromEntries(await Promise.all(tried));
  };
  const closed = { read: REFUSED.code, list: REFUSED.code, change: REFUSED.code };

  it('are closed to guests and to other people, and seen by administrators', async () => {
    const { uid } = await kit.person('player');
    expect(await outcomes(uid)).toEqual(closed);
    await kit.signIn('coach');
    expect(await outcomes(uid)).toEqual(closed);
    await kit.signIn('admin');
    expect(await outcomes(uid)).toEqual({ ...closed, read: 'done', list: 'done' });
  });
});

it.each([undefined, 'player', 'admin'] as const)('shows the platform configuration, and no more (%s)', async who => {
  const config = doc(requireDb(), 'platform_config/main');
  kit.backend.records.set('platform_config/main', { maintenance_mode: false });
  if (who) await kit.signIn(who);
  expect((await getDoc(config)).data()).toEqual({ maintenance_mode: false });
  await expect(getDocs(collection(requireDb(), 'platform_config'))).rejects.toMatchObject(REFUSED);
  await expect(setDoc(config, { maintenance_mode: true })).rejects.toMatchObject(REFUSED);
});

it('keeps what no rule opens closed, even to administrators', async () => {
  await kit.signIn('admin');
  await expect(getDoc(doc(requireDb(), 'anything/else'))).rejects.toMatchObject(REFUSED);
});

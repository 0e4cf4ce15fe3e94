/** The deployed access rules, asked as phones ask them: through the client SDK. */

import { startKit } from '@tests/kit';
import { allowed, REFUSED } from '@tests/refusals';
import { list, uploadOf } from '@tests/rules';
import { createUserWithEmailAndPassword, GoogleAuthProvider, signInWithCredential } from 'firebase/auth';
import {
  collection,
  collectionGroup,
  deleteDoc,
  deleteField,
  doc,
  getDoc,
  getDocs,
  limit,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
} from 'firebase/firestore';
import { getFirebaseAuth } from '@/core/backend/accounts';
import { requireDb } from '@/core/backend/documents';

/**
 * What the tests store through `kit.backend` goes straight into the backend, past the rules; what
 * they do through the client SDK is judged by them.
 */
const kit = startKit();
const account = (uid: string) => doc(requireDb(), 'users', uid);

/**
 * Fails at once with a clear message when the client has no connection, so that callers needn't
 * handle its absence.
 */
function auth() {
  const client = getFirebaseAuth();
  if (!client) throw new Error('No connection to the test backend');
  return client;
}
/** Two ways to be signed in without a verified address, with nothing stored yet. */
const withPassword = async () => (await createUserWithEmailAndPassword(auth(), 'lea@korvel.test', 'secret')).user.uid;
/**
 * The credential is plain JSON with a subject and no address. The test of a typed address below
 * rests on that.
 */
const withGoogle = async () =>
  (await signInWithCredential(auth(), GoogleAuthProvider.credential(JSON.stringify({ sub: 'g1' })))).user.uid;

/**
 * Holds each thing that a minor may not change: the age, the goals, the mark, the supervision and
 * the guardian. The tests of refusals need these stored, since a rule compares the old value with
 * the new one.
 */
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

// In the changes below, a key with dots touches that one nested field, while a plain key such as
// `parental_settings` replaces the whole map.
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
    // The stored account has a rejected licence and an accepted identity, so one row can hand in
    // the licence again and another can add a consent without losing the verified state.
    const { uid } = await kit.signIn('player', verified);
    await expect(updateDoc(account(uid), change)).resolves.toBeUndefined();
  });

  it('may show pictures that they have uploaded or that the provider keeps', async () => {
    const photo = (avatar_url: string) => () => updateDoc(account(uid), { avatar_url });
    // Sends the whole album, as a client does. The old picture comes from a host that is neither
    // the storage nor the provider, yet it passes because it was there before; what counts is the
    // added one.
    const album = (...added: string[]) => updateDoc(account(uid), { 'profile.gallery_urls': [old, ...added] });
    const old = 'https://old.test/1.jpg';
    const { uid } = await kit.signIn('player', { avatar_url: old, profile: { gallery_urls: [old] } });
    // Each attempt is a function, so nothing is written before `allowed` runs it. It gives back
    // the names of those that the rules accepted.
    const attempts = {
      former: photo(old),
      own: photo(uploadOf(uid, 'avatars')),
      provider: photo('https://lh3.googleusercontent.com/a/ACg8ocK_x=s96-c'),
      none: photo(''),
      elsewhere: photo('https://watching.test/1.jpg'),
      others: photo(uploadOf('another', 'avatars')),
      // An album of the old picture and an own upload passes, while the same album with a picture
      // from elsewhere is refused. Taking pictures out needs no check of addresses.
      ownInAlbum: () => album(uploadOf(uid, 'gallery')),
      elsewhereInAlbum: () => album('https://watching.test/1.jpg'),
      shorterAlbum: () => updateDoc(account(uid), { 'profile.gallery_urls': [] }),
    };
    expect(await allowed(attempts)).toEqual(['former', 'own', 'provider', 'none', 'ownInAlbum', 'shorterAlbum']);
  });

  // One forbidden field refuses the whole write, even beside a harmless one. The last row names no
  // protected field at all: it replaces the map with an empty one, so the rules must also notice
  // what has gone.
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
    // Matching the refusal itself keeps a test from passing because of some other error, such as a
    // malformed write.
    await expect(updateDoc(account(uid), change)).rejects.toMatchObject(REFUSED);
  });

  // The text `oui` is not `true`, but code that merely asks whether the field is set would take it
  // for a yes. The rules therefore can't just compare with `true`.
  it.each([
    ['verified', { is_verified: true }],
    ['verified by a word that reads as true', { is_verified: 'oui' }],
    ['approved', { verification_status: 'VERIFIED' }],
    ['free of any check', { verification_status: 'NOT_REQUIRED' }],
  ])('may not call themselves %s', async (_what, change) => {
    // A coach who still waits for the check, so that each row would be a step up.
    const { uid } = await kit.signIn('coach', { is_verified: false, verification_status: 'PENDING' });
    await expect(updateDoc(account(uid), change)).rejects.toMatchObject(REFUSED);
  });
});

// An account counts as a minor's by its age, by its birth date or by the mark `is_minor`. These
// tests check that nobody gets out of that by changing, removing or misspelling one of them.
describe('the age of a minor', () => {
  // The real day, since the replay on the emulator can't set the clock. The rules compare dates as numbers, 20110418.
  const today = new Date();
  // Shifts today by years and days in the number form of the date. On 2026-03-05, `day(-18, 1)` is
  // 20260305 - 180000 + 1 = 20080306, so `2008-03-06`. At the end of a month this can give a day
  // 32, which is no real date but still compares correctly as a number.
  const day = (years: number, days: number) => {
    const digits = Number(today.toISOString().slice(0, 10).replaceAll('-', '')) + years * 10_000 + days;
    return String(digits).replace(/(\d{4})(\d\d)/, '$1-$2-');
  };
  // Stored states that differ in what says minor: the age with the birth date, the mark alone, or
  // both. `ageless` has an age of 0 beside the mark, `grownUp` has come of age since the age of 17
  // was stored, and `adult` has an adult age although the mark is still there.
  const byAge = { profile: { age: 14, birth_date: '2011-04-18' } };
  const byMark = { parental_settings: { is_minor: true } };
  const byBoth = { ...byAge, ...byMark };
  const ageless = { profile: { age: 0 }, ...byMark };
  const grownUp = { profile: { age: 17, birth_date: '2008-01-01' }, ...byMark };
  const adult = { profile: { age: 19 }, ...byMark };

  // Each row gives the expected answer, a description, what is stored and the change. The limit is
  // exact: whoever was born 18 years ago today is of age, so a minor may not claim it, while one
  // day later is still a minor's birthday and passes.
  it.each([
    [false, 'the age removed where no mark is left', byAge, { 'profile.age': deleteField() }],
    [false, 'the profile removed', byAge, { profile: deleteField() }],
    [false, 'an age of 0', byBoth, { 'profile.age': 0 }],
    [false, 'an age as a text', byBoth, { 'profile.age': '25' }],
    [false, 'an adult age where there was none', byMark, { 'profile.age': 25 }],
    [false, 'an adult age where there was 0', ageless, { 'profile.age': 25 }],
    [false, 'the mark removed', byMark, { 'parental_settings.is_minor': deleteField() }],
    [false, 'a birth 18 years ago today', byBoth, { 'profile.birth_date': day(-18, 0) }],
    [false, 'a birth date in another spelling', byBoth, { 'profile.birth_date': ' 1990-01-01' }],
    [false, 'a birth to come', byBoth, { 'profile.birth_date': day(0, 1) }],
    [true, 'a birth 18 years ago tomorrow', byBoth, { 'profile.birth_date': day(-18, 1) }],
    [true, 'the age removed while the mark stays', byBoth, { 'profile.age': deleteField() }],
    [true, 'another entry beside an age of 0', ageless, { 'profile.bio': 'Ailier' }],
    [true, 'another entry after the eighteenth birthday', grownUp, { 'profile.bio': 'Ailier' }],
    [true, 'an adult age where nothing said minor', { profile: { age: 0 } }, { 'profile.age': 25 }],
    [true, 'any age once the support has stored an adult one', adult, { 'profile.age': 20 }],
  ])('accepted: %s, for %s', async (accepted, _what, stored, change) => {
    const { uid } = await kit.signIn('player', stored);
    // The backend has to judge by the same day from which `day` has counted, or the two rows at
    // the limit would mean something else.
    kit.setTime(today);
    expect(await allowed({ change: () => updateDoc(account(uid), change) })).toEqual(accepted ? ['change'] : []);
  });
});

// `signUp` is a complete account that the rules accept, of a player of fourteen with a guardian.
// Each row replaces some entries, so a refusal can be put down to them.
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

  // The first of January makes the age certain on any day of the year: in 2026, `bornAgo(14)` is
  // `2012-01-01`, and that birthday has already passed.
  const bornAgo = (years: number) => `${new Date().getFullYear() - years}-01-01`;
  // Empties the guardian's settings and replaces the whole profile, so that the age of 14 from
  // `signUp` goes too.
  const grownUp = { parental_settings: {}, profile: { birth_date: bornAgo(30) } };
  const supporter = { role: 'supporter', verification_status: 'NOT_REQUIRED' };

  // A player starts as pending and so does a coach; a supporter has nothing to prove. The
  // supporter may also leave out the age.
  it.each([
    ['a player', {}],
    ['a coach', { ...grownUp, role: 'coach' }],
    ['a supporter', { ...grownUp, ...supporter }],
    ['a supporter who gives no age', { ...supporter, parental_settings: {}, profile: {} }],
  ])('may be %s', async (_who, over) => {
    // The account must exist first, since its uid names the document. The spread is shallow: a row
    // with a `profile` replaces the whole profile and doesn't merge with the one in `signUp`.
    await expect(setDoc(account(await withPassword()), { ...signUp, ...over })).resolves.toBeUndefined();
  });

  // The coach of fourteen puts a new `profile` over the one of `grownUp`, so the age alone has to
  // refuse it, while the young supporter is refused by the birth date. The creation time has to be
  // the server's own, not a date from the client.
  it.each([
    ['with a closed role', { ...grownUp, role: 'agent' }],
    ['with a role of its own making', { ...grownUp, role: 'admin' }],
    ['verified', { is_verified: true }],
    ['as a coach who has nothing to prove', { ...grownUp, role: 'coach', verification_status: 'NOT_REQUIRED' }],
    ['as a coach of fourteen', { ...grownUp, role: 'coach', profile: { age: 14 } }],
    ['as a supporter born fourteen years ago', { ...grownUp, ...supporter, profile: { birth_date: bornAgo(14) } }],
    ['as a supporter with a guardian', { ...grownUp, ...supporter, parental_settings: minor.parental_settings }],
    ['with an accepted check', { player_verification: { identity: { status: 'verified' } } }],
    ['in the past', { created_at: new Date(2020, 0, 1) }],
    [
      'with contacts that its guardian has not approved',
      { parental_settings: { ...minor.parental_settings, approved_contacts: [{ uid: 'coach', approved: true }] } },
    ],
    ['with goals', { profile: { season_stats: { goals: 30 } } }],
    ['under the address of somebody else', { email: 'direction@korvel.test' }],
    ['with an address that it calls verified', { email_verified: true }],
    ['approved as a sponsor', { ...grownUp, ...supporter, role: 'sponsor', sponsor_approved: true }],
  ])('does not start %s', async (_how, over) => {
    await expect(setDoc(account(await withPassword()), { ...signUp, ...over })).rejects.toMatchObject(REFUSED);
  });

  // The token of this sign-in has no address to compare with, so the typed one stands. With a
  // password the token has one, and another address is refused above.
  it('takes a typed address when the provider shares none', async () => {
    await expect(setDoc(account(await withGoogle()), signUp)).resolves.toBeUndefined();
  });

  it('calls its address verified once the token does', async () => {
    const uid = await withPassword();
    await setDoc(account(uid), signUp);
    await expect(updateDoc(account(uid), { email_verified: true })).rejects.toMatchObject(REFUSED);
    // Changes the account at the backend, but the client still holds a token from before. The
    // rules read the token, so it has to be fetched anew, which `getIdToken(true)` forces.
    kit.backend.accounts.update(uid, { emailVerified: true });
    await auth().currentUser?.getIdToken(true);
    await expect(updateDoc(account(uid), { email_verified: true })).resolves.toBeUndefined();
  });

  it('is no way to change an old one', async () => {
    const { uid } = await kit.signIn('player');
    // Writing a whole document over an existing one counts as an update, so the rules for a new
    // account don't apply and the role can't be changed this way.
    await expect(setDoc(account(uid), { ...signUp, role: 'coach' })).rejects.toMatchObject(REFUSED);
    await expect(deleteDoc(account(uid))).rejects.toMatchObject(REFUSED);
  });

  it('can only be the own one', async () => {
    await withPassword();
    // Signed in, with an acceptable document, but under the uid of somebody else.
    await expect(setDoc(account('another'), signUp)).rejects.toMatchObject(REFUSED);
  });
});

describe('accounts of others', () => {
  const active = where('is_active', '==', true);
  // The rules judge a query by its conditions and not by what it finds. Cards may be listed with
  // the filter on active accounts and at most 50 at a time; 51, no limit or no filter is refused
  // to everybody but operators. The expected lists below follow the order of these keys.
  const attempts = (uid: string) => ({
    read: () => getDoc(account(uid)),
    list: () => list('users', active, where('role', '==', 'player'), limit(1)),
    card: () => getDoc(doc(requireDb(), 'user_cards', uid)),
    page: () => list('user_cards', active, limit(50)),
    longerPage: () => list('user_cards', active, limit(51)),
    unbounded: () => list('user_cards', active),
    suspendedToo: () => list('user_cards', limit(50)),
    // A player's own age is closed to them, but an operator may correct it.
    change: () => updateDoc(account(uid), { display_name: 'Zoé', 'profile.age': 18 }),
    remove: () => deleteDoc(account(uid)),
  });

  // Three steps of trust: without a verified address nothing opens, an outside provider's coach
  // gets the cards, and a checked coach may also read a whole account. Listing whole accounts is
  // left to operators.
  it.each([
    ['a guest', async () => {}, []],
    ['somebody whose address is not verified', withPassword, []],
    [
      'somebody from an outside provider',
      async () => kit.storeAccount(await withGoogle(), { role: 'coach' }),
      ['card', 'page'],
    ],
    ['a checked coach', () => kit.signIn('coach'), ['read', 'card', 'page']],
    ['an operator', () => kit.signIn('admin'), Object.keys(attempts(''))],
  ])('what %s may do with them', async (_who, signIn, expected) => {
    // The player is stored before anybody signs in, so the sign-in that follows decides who asks.
    // For the guest nothing follows, and nobody is signed in.
    const { uid } = await kit.person('player', minor);
    await signIn();
    expect(await allowed(attempts(uid))).toEqual(expected);
  });
});

describe('verification documents', () => {
  // A document that the rules accept from this owner. The address has the owner's uid in its path,
  // with `%2F` for the slashes.
  const proofOf = (uid: string) => ({
    type: 'id',
    storage_url: `http://localhost:8790/v0/b/korvel-local.files/o/documents%2F${uid}%2Fid_1.jpg?alt=media&token=a`,
    uploaded_at: serverTimestamp(),
  });
  const proofAt = (uid: string, id: string) => doc(account(uid), 'documents', id);

  it.each([
    ['their owner', undefined, ['read', 'list', 'file']],
    ['a coach', 'coach', []],
    ['an operator', 'admin', ['read', 'list', 'withdraw']],
  ] as const)('what %s may do with them', async (_who, other, expected) => {
    const owner = await kit.person('player');
    const { uid } = owner;
    // Stored past the rules, so that reading, exchanging and withdrawing have something to work
    // on.
    kit.backend.records.set(`users/${uid}/documents/first`, { type: 'id' });
    // The first row names no other role, so the owner signs in.
    await kit.signIn(other ?? owner);
    const attempts = {
      read: () => getDoc(proofAt(uid, 'first')),
      list: () => getDocs(collection(account(uid), 'documents')),
      // Asks for the documents of all accounts at once, which is refused even to operators; they
      // have to go through one account.
      listEverybodys: () => getDocs(collectionGroup(requireDb(), 'documents')),
      file: () => setDoc(proofAt(uid, 'second'), proofOf(uid)),
      // The same content as a new document, but over an existing one. Nobody may do this, so what
      // an operator has looked at can't be swapped afterwards.
      exchange: () => setDoc(proofAt(uid, 'first'), proofOf(uid)),
      withdraw: () => deleteDoc(proofAt(uid, 'first')),
    };
    expect(await allowed(attempts)).toEqual(expected);
  });

  it.each([
    ['with a verdict of their own', { ai_verification: { status: 'approved' } }],
    ['of an unknown type', { type: 'passport' }],
    ['for an unknown check', { verification_check: 'talent' }],
    ['with a script for an address', { storage_url: 'javascript:alert(1)' }],
    ['in the past', { uploaded_at: new Date(2020, 0, 1) }],
  ])('are not filed %s', async (_how, over) => {
    const { uid } = await kit.signIn('player');
    // Each row spoils one entry of an acceptable document, so that entry must be the reason for
    // the refusal.
    await expect(setDoc(proofAt(uid, 'first'), { ...proofOf(uid), ...over })).rejects.toMatchObject(REFUSED);
  });
});

it.each([undefined, 'player', 'admin'] as const)(
  'shows the platform configuration, which operators set (%s)',
  async who => {
    const config = doc(requireDb(), 'platform_config/main');
    kit.backend.records.set('platform_config/main', { maintenance_mode: false });
    // The first run stays a guest, who may read the configuration too.
    if (who) await kit.signIn(who);
    expect((await getDoc(config)).data()).toEqual({ maintenance_mode: false });
    // The collection can't be listed and takes no other document, whoever asks, operators
    // included: `main` is the one that is open.
    await expect(getDocs(collection(requireDb(), 'platform_config'))).rejects.toMatchObject(REFUSED);
    await expect(setDoc(doc(requireDb(), 'platform_config/other'), {})).rejects.toMatchObject(REFUSED);
    // Started once and judged below, since the answer depends on who is signed in.
    const saving = setDoc(config, { maintenance_mode: true });
    await (who === 'admin' ? expect(saving).resolves.toBeUndefined() : expect(saving).rejects.toMatchObject(REFUSED));
  },
);

it('keeps what no rule opens closed, even to administrators', async () => {
  await kit.signIn('admin');
  // No document is stored here, yet the answer is a refusal and not an empty document: a path
  // without a rule is closed before anything is looked up.
  await expect(getDoc(doc(requireDb(), 'anything/else'))).rejects.toMatchObject(REFUSED);
});

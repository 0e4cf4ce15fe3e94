/*
 * Checks that the public copies under `user_cards` stay in step with their accounts in the three
 * ways they are written: together with a change of the account, by the repair of one account, and
 * by the operators' sweep. People are set up through the kit, and the stored documents are then
 * compared with what the account calls for. Where a case needs a card that is out of step, it
 * changes a document directly, past the services that write both.
 */
import { childOf, contact } from '@tests/families';
import { startKit } from '@tests/kit';
import { personOf } from '@tests/people';
import { isAllowed } from '@tests/refusals';
import { at } from '@tests/rules';
import { until } from '@tests/until';
import { createUserWithEmailAndPassword } from 'firebase/auth';
import { GeoPoint, setDoc, updateDoc } from 'firebase/firestore';
import { requireAuth } from '../../auth/signedInAccount';
import { CARD_FIELDS, CARD_PROFILE_ENTRIES, FORMER_CARD_FIELDS } from '../../records/userCard';
import { changeAccount } from '../accountDocument';
import { profileService } from '../profileService';
import { usersService } from '../usersService';
import { keepCard } from './cardKeeper';
import { repairCard } from './cardWrites';
import { cardOf } from './publicCopies';
import { sweepCards } from './sweepCards';

const kit = startKit();
const card = (uid: string) => kit.backend.records.get(`user_cards/${uid}`);
/**
 * Maps each document's id to its fields, so one `toEqual` checks the contents and also that no
 * other document is left.
 */
const beside = (uid: string, name: 'contacts' | 'approvals') =>
  Object.fromEntries(kit.backend.records.list(`user_cards/${uid}/${name}`).map(({ id, data }) => [id, data]));

describe('a write of the account', () => {
  it('creates the card and the contacts as soon as the address is confirmed, and nothing before', async () => {
    const { uid } = (await createUserWithEmailAndPassword(requireAuth(), 'new@korvel.test', 'secret-de-test')).user;
    const profile = { license_number: 'UEFA-12', birth_date: '1990-01-01' };
    await profileService.createProfile(uid, 'new@korvel.test', 'coach', 'Zoé N’Golo', { profile });
    const account = () => kit.backend.records.get(`users/${uid}`) ?? {};
    const session = keepCard(uid);
    // The keeper asks for a confirmed token before it repairs, so this report writes nothing.
    session.follow(account());
    // Sends the very card that the account calls for, so its content is no reason for a refusal.
    const write = () => isAllowed(setDoc(at(`user_cards/${uid}`), cardOf(uid, account())));
    expect(await write()).toBe(false);
    expect([card(uid), beside(uid, 'contacts')]).toEqual([undefined, {}]);

    // The confirmation is kept twice: in the sign-in account, which the token's claim comes from,
    // and in the account document.
    kit.backend.accounts.update(uid, { emailVerified: true });
    await profileService.updateProfile(uid, { email_verified: true });
    session.follow(account());
    // `follow` returns before its queued repair has run, so the card has to be waited for.
    await until(() => expect(card(uid)).toBeDefined());
    session.stop();
    expect(await write()).toBe(true);
    // The name folds to the words zoe, n and golo, split at the space and the apostrophe. Each
    // gives all its beginnings, in that order.
    expect(card(uid)).toMatchObject({
      name_prefixes: ['z', 'zo', 'zoe', 'n', 'g', 'go', 'gol', 'golo'],
      created_at: kit.backend.records.get(`users/${uid}`)?.created_at,
    });
    // The licence is copied because the role isn't player; the birth date stays in the account.
    expect(card(uid)?.profile).toEqual({ license_number: 'UEFA-12' });
    expect(beside(uid, 'contacts')).toEqual({ email: { value: 'new@korvel.test' } });
    expect(await repairCard(uid)).toBe(false);
  });

  it('changes them in the same transaction, or nothing at all', async () => {
    const { uid } = await kit.signIn('player', { phone: '06', profile: { bio: 'Ailier' } });
    // An emptied phone gives no contact copy, so its document is deleted, not kept with an empty
    // value.
    await profileService.updateProfile(uid, { city: 'Metz', phone: '', profile: { bio: undefined, position: 'DC' } });
    expect([card(uid)?.city, card(uid)?.profile]).toEqual(['Metz', { age: 26, position: 'DC' }]);
    expect(Object.keys(beside(uid, 'contacts'))).toEqual(['email']);

    // A refused card must take the account's change down with it, so the account still says Metz.
    kit.failWrite(`user_cards/${uid}`);
    await expect(profileService.updateProfile(uid, { city: 'Nice' })).rejects.toThrow('Accès refusé');
    expect(kit.backend.records.get(`users/${uid}`)?.city).toBe('Metz');
  });

  it('takes away the position and the contacts of somebody who turns out to be a minor', async () => {
    const { uid } = await kit.signIn('player', { phone: '06', location: { latitude: 45.7, longitude: 4.8 } });
    // An age of 15 makes the account a minor's, for which `publicCopiesOf` gives no contacts and
    // `cardOf` no location. What was stored before has to be removed, not just left unwritten.
    await profileService.updateProfile(uid, { profile: { age: 15 } });
    expect([card(uid)?.is_minor, card(uid)?.location, beside(uid, 'contacts')]).toEqual([true, undefined, {}]);
  });

  it('by an operator shows on the card', async () => {
    const { uid } = await kit.person('coach', { is_verified: false });
    await kit.signIn('admin');
    await profileService.validateProfile({ isAdmin: true }, uid, 'approve');
    expect(await usersService.getPublicById(uid)).toMatchObject({ is_verified: true });
  });

  it('by a guardian moves the approvals of a long list', async () => {
    const guardian = await kit.signIn('parent');
    const approved_contacts = Array.from({ length: 30 }, (_, n) => contact({ uid: `friend${n}` }));
    const { uid } = await kit.person('player', childOf(guardian, { approved_contacts }));
    // Without friend0 the others move up by one, friend1 from 1 to 0 and friend29 from 29 to 28,
    // so 29 documents must be rewritten. The unapproved sender gets none, nor does `a/b`, which
    // can't be a document id.
    const after = [...approved_contacts.slice(1), contact({ uid: 'waiting' }, false), contact({ uid: 'a/b' })];
    await changeAccount(uid, ({ write }) => write([[['parental_settings', 'approved_contacts'], after]]));
    expect(beside(uid, 'approvals')).toEqual(
      Object.fromEntries(approved_contacts.slice(1).map((friend, position) => [friend.uid, { position }])),
    );
  });
});

describe('the owner’s repair', () => {
  it('may copy every field that the client knows', async () => {
    const filled = (names: readonly string[]) => Object.fromEntries(names.map(name => [name, 'x']));
    const profile = filled([...CARD_PROFILE_ENTRIES, 'license_number']);
    const { uid } = await kit.signIn('coach', { ...filled([...CARD_FIELDS, ...FORMER_CARD_FIELDS]), profile });
    // With no card left, the repair writes the whole of it at once, and the access rules must
    // accept every field.
    kit.backend.records.delete(`user_cards/${uid}`);
    expect(await repairCard(uid)).toBe(true);
    expect(card(uid)?.profile).toEqual(profile);
  });

  it('takes from an older card of a minor what strangers no longer see', async () => {
    const profile = { age: 14, position: 'DC', height_cm: 160, gallery_urls: ['url'] };
    const { uid } = await kit.signIn('player', { profile });
    // Gives the stored card the measures and photos that a minor's card leaves out, so that the
    // repair has a difference to find.
    kit.backend.records.update(`user_cards/${uid}`, { profile });
    await repairCard(uid);
    expect(card(uid)?.profile).toEqual({ age: 14, position: 'DC' });
  });

  // Both forms end as a plain map with two decimals: -4.835659 becomes -4.84.
  it.each([
    ['a map', { latitude: 45.765, longitude: -4.835_659 }],
    ['a point', new GeoPoint(45.765, -4.835_659)],
  ])('rounds a position stored as %s', async (_kind, location) => {
    const { uid } = await kit.signIn('player');
    await updateDoc(at(`users/${uid}`), { location });
    await repairCard(uid);
    expect(card(uid)?.location).toEqual({ latitude: 45.77, longitude: -4.84 });
  });

  it('takes an old account as it is', async () => {
    const { uid } = await kit.signIn('player');
    // Replaces the whole account by one with former field names and a null profile. The card
    // copies those names as they are, and reading the card maps them.
    kit.backend.records.set(`users/${uid}`, { displayName: 'Ancien', isVerified: true, profile: null });
    await repairCard(uid);
    expect(await usersService.getPublicById(uid)).toMatchObject({ display_name: 'Ancien', is_verified: true });
  });

  it('removes the contacts of somebody who has become an operator', async () => {
    const { uid, email } = await kit.signIn('admin');
    // The caller's own token carries the admin claim, so the repair wants no contacts for this
    // account and deletes this one.
    kit.backend.records.set(`user_cards/${uid}/contacts/email`, { value: email });
    await repairCard(uid);
    expect(beside(uid, 'contacts')).toEqual({});
  });
});

describe('the sweep', () => {
  it('backfills, corrects and removes over several pages, and gives no operator contacts', async () => {
    const { records } = kit.backend;
    // 55 accounts without a card exceed the page size of 50, so the sweep has to ask for a second
    // page.
    for (let n = 0; n < 55; n++) records.set(`users/old${n}`, personOf('player', n, `old${n}@korvel.test`, new Date()));
    const [suspended, gone] = [await kit.person('coach'), await kit.person('coach')];
    const child = await kit.person('player', childOf(gone, { approved_contacts: [contact(gone)] }));
    records.update(`users/${suspended.uid}`, { is_active: false });
    records.update(`users/${child.uid}`, { 'parental_settings.approved_contacts': [contact(suspended)] });
    records.delete(`users/${gone.uid}`);
    const colleague = await kit.person('admin');
    await kit.signIn('admin');

    // The 59 accounts are the 55 old ones, the suspended coach, the child and two operators. The
    // operators' copies are right already, which leaves 57 to repair. The coach whose account is
    // gone is the one removal.
    expect(await sweepCards()).toEqual({ accounts: 59, repaired: 57, removed: 1 });
    expect(beside('old54', 'contacts')).toEqual({ email: { value: 'old54@korvel.test' } });
    expect(card(suspended.uid)).toMatchObject({ is_active: false });
    expect(beside(child.uid, 'approvals')).toEqual({ [suspended.uid]: { position: 0 } });
    expect([card(gone.uid), beside(gone.uid, 'contacts'), beside(colleague.uid, 'contacts')]).toEqual([
      undefined,
      {},
      {},
    ]);
    // A second pass writes nothing, because the first has left the copies as their accounts call
    // for.
    expect(await sweepCards()).toEqual({ accounts: 59, repaired: 0, removed: 0 });
  }, 30_000);

  it('is the operators’', async () => {
    await kit.signIn('coach');
    // The claim is checked before the first read, so the call fails with the sweep's own message.
    await expect(sweepCards()).rejects.toThrow('Seul un administrateur');
  });
});

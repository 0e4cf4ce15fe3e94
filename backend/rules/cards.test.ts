/*
 * Asks the Firestore rules who may read, list, count or write user_cards and the contacts and
 * approvals beneath each card. The kit stores people and signs one of them in; a test then builds
 * a map of named attempts, and allowed gives back the names that got through, so a name missing
 * from the expected list must have been refused. Writes through kit.backend.records go past the
 * rules and set up states that the client couldn't produce itself. The last test asks the database
 * nothing: it compares the text of cards.rules with the lists in userCard.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { inClub } from '@tests/clubs';
import { childOf, contact } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import type { Role } from '@tests/people';
import { allowed, isAllowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import {
  collection,
  deleteDoc,
  deleteField,
  getCountFromServer,
  getDoc,
  limit,
  query,
  setDoc,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import {
  CARD_FIELDS,
  CARD_PROFILE_ENTRIES,
  FORMER_CARD_FIELDS,
  LONGEST_CARD_TEXTS,
  MINORS_CARD_ENTRIES,
} from '@/core/records/userCard';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();
/**
 * Gives a function, so that the read starts only when allowed calls it. isAllowed takes a promise
 * instead, hence the extra pair of brackets where read is handed to it.
 */
const read = (path: string) => () => getDoc(at(path));
const cardOf = ({ uid }: Person) => `user_cards/${uid}`;
const HOME = { latitude: 45.764_043, longitude: -4.835_659 };
const MOTHER = { email: 'maman@korvel.test' };

describe('what another account gets', () => {
  it.each<[string, Role, PlainRecord, string[]]>([
    ['a stranger', 'supporter', {}, []],
    ['a team-mate', 'player', inClub('lyon'), []],
    ['unchecked staff of the club', 'coach', { ...inClub('lyon'), is_verified: false }, []],
    ['checked staff of another club', 'coach', inClub('paris'), ['child', 'adultPlayer']],
    ['deactivated staff of the club', 'coach', { ...inClub('lyon'), is_active: false }, []],
  ])('%s', async (_who, role, over, expected) => {
    const coach = await kit.person('coach', inClub('lyon'));
    const adult = await kit.person('player');
    // The coach is on the child's list of approved contacts, so othersApproval and dropApproval
    // aim at the approval of somebody else, while approveSelf tries to create one for the viewer.
    const settings = childOf(MOTHER, { approved_contacts: [contact(coach)] });
    // The child's phone is set to be seen by everyone, and yet childsPhone stands in no expected
    // list: for a minor that setting opens nothing to these viewers.
    const child = await kit.person('player', { ...settings, phone: '06', contact_privacy: { phone: ['everyone'] } });
    // Left from before the age was entered.
    kit.backend.records.set(`${cardOf(child)}/contacts/phone`, { value: '06' });
    const me = await kit.signIn(role, over);
    // Such a bookmark opens an adult's contacts to a supporter, as a later test shows. Here it
    // must not open those of a child.
    kit.backend.records.set(`user_favorites/${me.uid}__${child.uid}`, { user_uid: me.uid });
    const minors = [where('parental_settings.is_minor', '==', true), limit(20)];
    const attempts = {
      child: read(`users/${child.uid}`),
      adultPlayer: read(`users/${adult.uid}`),
      coach: read(`users/${coach.uid}`),
      accounts: () => list('users', where('is_active', '==', true), limit(50)),
      byGuardian: () => list('users', where('parental_settings.guardian_email', '==', MOTHER.email), ...minors),
      childsPhone: read(`${cardOf(child)}/contacts/phone`),
      listContacts: () => list(`${cardOf(adult)}/contacts`, limit(3)),
      othersApproval: read(`${cardOf(child)}/approvals/${coach.uid}`),
      ownApproval: read(`${cardOf(child)}/approvals/${me.uid}`),
      listApprovals: () => list(`${cardOf(child)}/approvals`, limit(3)),
      approveSelf: () => setDoc(at(`${cardOf(child)}/approvals/${me.uid}`), { position: 0 }),
      dropApproval: () => deleteDoc(at(`${cardOf(child)}/approvals/${coach.uid}`)),
      rename: () => updateDoc(at(cardOf(child)), { display_name: 'Zoé' }),
      makeAdult: () => updateDoc(at(cardOf(child)), { is_minor: false }),
      moveToClub: () => updateDoc(at(cardOf(child)), { 'profile.club_id': 'paris' }),
      removeCard: () => deleteDoc(at(cardOf(child))),
      changePhone: () => setDoc(at(`${cardOf(adult)}/contacts/phone`), { value: '07' }),
    };
    // Even the viewer with the widest rights, checked staff, gets just the accounts of the two
    // players: not the other coach's account, no lists, no contacts, no approvals and no change to
    // a card.
    expect(await allowed(attempts)).toEqual(expected);
  });

  it('a child’s card holds nothing that finds or identifies them', async () => {
    const profile = { age: 14, position: 'DC', birth_date: '2012-04-18', license_number: '2547', phone: '06' };
    const secrets = { location: HOME, phone: '06', fcm_token: 'push', referral_code: 'LEA' };
    const child = await kit.person('player', { ...childOf(MOTHER), ...secrets, display_name: 'Léa', profile });
    await kit.signIn('supporter');
    // toEqual fails on any further field, so a newly copied one shows up here and has to be judged
    // for minors. The prefixes come from the name in lower case and without accents: Léa gives l,
    // le and lea.
    expect((await getDoc(at(cardOf(child)))).data()).toEqual({
      display_name: 'Léa',
      name_prefixes: ['l', 'le', 'lea'],
      role: 'player',
      city: 'Lyon',
      product_line: 'amateur',
      is_verified: true,
      verification_status: 'VERIFIED',
      is_active: true,
      is_minor: true,
      is_synthetic: false,
      created_at: expect.anything(),
      profile: { age: 14, position: 'DC' },
    });
    // The account does have a phone, but no contact record may be made from it for a minor.
    expect(kit.storedIn(`${cardOf(child)}/contacts`)).toEqual([]);
  });
});

it.each<[string, Role, PlainRecord, string[]]>([
  ['its staff', 'coach', inClub('lyon'), ['count', 'page']],
  ['its players', 'player', inClub('lyon'), ['page']],
  ['the staff of another club', 'club', inClub('paris'), ['page']],
  ['its deactivated staff', 'coach', { ...inClub('lyon'), is_active: false }, []],
])('the cards of a whole club are counted by %s', async (_who, role, over, expected) => {
  await kit.person('player', inClub('lyon'));
  await kit.signIn(role, over);
  // Firestore rules don't filter results: a query passes or is refused as a whole. Both attempts
  // therefore use the same conditions and differ only in form, a count of everything against a
  // page of at most 50 cards.
  const members = [where('profile.club_id', '==', 'lyon'), where('is_active', '==', true)];
  const attempts = {
    count: () => getCountFromServer(query(collection(requireDb(), 'user_cards'), ...members)),
    page: () => list('user_cards', ...members, limit(50)),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

describe('an adult’s contacts', () => {
  const ALL = ['phone', 'email', 'other'];
  const bookmark = (viewer: string, owner: string) => `user_favorites/${viewer}__${owner}`;
  const follow = (viewer: string, owner: string) => `follows/${viewer}__player__${owner}`;
  // The same kind of record seen from the other side: for viewer v and owner o it is
  // user_favorites/o__v. It must open nothing, or people could reach somebody's contacts merely by
  // being bookmarked by them.
  const bookmarkedByOwner = (viewer: string, owner: string) => bookmark(owner, viewer);
  interface Case {
    as?: PlainRecord;
    link?: typeof bookmark;
    privacy?: PlainRecord;
    age?: number;
  }

  it.each<[string, Case, string[]]>([
    ['a stranger', {}, []],
    ['a coach', { as: { role: 'coach' } }, ['phone', 'email']],
    ['a club', { as: { role: 'club' } }, ['phone', 'email']],
    ['a deactivated coach', { as: { role: 'coach', is_active: false } }, []],
    ['an organizer', { as: { role: 'organizer' } }, []],
    ['a recruiter', { as: { role: 'recruiter' } }, ['email']],
    ['somebody with a bookmark', { link: bookmark }, ALL],
    ['a follower', { link: follow }, ALL],
    ['somebody whom the owner has bookmarked', { link: bookmarkedByOwner }, []],
    ['an agent with a bookmark', { as: { role: 'agent' }, link: bookmark }, ['email']],
    ['a stranger, of a public phone', { privacy: { phone: ['everyone'] } }, ['phone']],
    [
      'a follower, of chosen audiences',
      { link: follow, privacy: { phone: ['nobody'], email: [], other: ['nobody', 'connections'] } },
      ['other'],
    ],
    ['a follower, of a player who hasn’t told their age', { link: follow, age: 0 }, []],
    ['a follower, of a null list', { link: follow, privacy: { phone: null, email: ['me'] } }, ['phone', 'other']],
  ])('as seen by %s', async (_who, { as, link, privacy, age = 26 }, expected) => {
    // No e-mail address is set, as each person of the kit has one already, and other_contact is
    // read back under the name other. In rows without privacy the setting is undefined and the
    // default audiences decide: a coach gets phone and email, a recruiter only email.
    const contacts = { phone: '06', other_contact: '@lea', contact_privacy: privacy };
    // The default of 26 replaces undefined only, so the row with age 0 really stores 0, and then
    // even a follower gets nothing.
    const owner = await kit.person('player', { ...contacts, profile: { age } });
    const viewer = await kit.signIn('supporter', as);
    // The ids of both people make up the path, so the link can be stored only after both exist.
    // The record is empty: its path alone carries the relation.
    if (link) kit.backend.records.set(link(viewer.uid, owner.uid), {});
    const attempts = Object.fromEntries(ALL.map(field => [field, read(`${cardOf(owner)}/contacts/${field}`)]));
    // For a follower, an empty list or one with only nobody or me shuts a field, while connections
    // opens it even beside nobody. A null list counts like a missing one, so phone falls back to
    // its default and is open.
    expect(await allowed(attempts)).toEqual(expected);
  });

  it('reach a child whose guardian has approved the adult, and no other child', async () => {
    const owner = await kit.person('coach', { phone: '06', contact_privacy: { phone: ['everyone'] } });
    // Each call signs in a new minor, so the second answer owes nothing to the first. The phone is
    // open to everyone, which leaves the guardian's approval as the only thing that differs.
    const reads = async (settings: PlainRecord) => {
      await kit.signIn('player', childOf(MOTHER, settings));
      return isAllowed(read(`${cardOf(owner)}/contacts/phone`)());
    };
    expect(await reads({})).toBe(false);
    expect(await reads({ approved_contacts: [contact(owner)] })).toBe(true);
  });

  it.each<[string, Role, PlainRecord, string[]]>([
    ['an adult', 'player', {}, ['own']],
    ['a minor', 'player', childOf(MOTHER), []],
    ['a parent', 'parent', {}, []],
    ['an operator', 'admin', {}, []],
  ])('as written by %s', async (_who, role, over, expected) => {
    const me = await kit.signIn(role, { phone: '06', fcm_token: 'push', ...over });
    const write = (field: string, fields: object) => () => setDoc(at(`${cardOf(me)}/contacts/${field}`), fields);
    // A contact may only repeat the account: 06 passes, 07 doesn't, nor does 06 with an extra key.
    // The fcm_token is refused although its value matches the account, because that field is no
    // contact.
    const attempts = {
      own: write('phone', { value: '06' }),
      another: write('phone', { value: '07' }),
      withMore: write('phone', { value: '06', note: 'x' }),
      otherField: write('fcm_token', { value: 'push' }),
    };
    expect(await allowed(attempts)).toEqual(expected);
  });
});

describe('one’s own card', () => {
  const change = (me: Person, fields: object) => () => updateDoc(at(cardOf(me)), { ...fields });

  it('says only what the account says', async () => {
    const profile = { rating: 3, birth_date: '1990-01-01', license_number: '2547' };
    const me = await kit.signIn('player', { is_verified: false, location: HOME, profile });
    // Most attempts claim something that the account doesn't say, or drop is_active. The birth
    // date, licence, address and exact position do match the account and are refused all the same,
    // as a card may not hold them.
    const attempts = {
      unchanged: change(me, { city: 'Lyon' }),
      name: change(me, { display_name: 'Président' }),
      badge: change(me, { is_verified: true }),
      formerBadge: change(me, { isVerified: true }),
      role: change(me, { role: 'coach' }),
      activeByOmission: change(me, { is_active: deleteField() }),
      newest: change(me, { created_at: new Date(2099, 0, 1) }),
      minor: change(me, { is_minor: true }),
      club: change(me, { 'profile.club_id': 'lyon' }),
      rating: change(me, { 'profile.rating': 5 }),
      totals: change(me, { 'profile.season_stats': { matches: 1, goals: 9, assists: 0 } }),
      birthDate: change(me, { 'profile.birth_date': profile.birth_date }),
      licence: change(me, { 'profile.license_number': profile.license_number }),
      address: change(me, { email: me.email }),
      exactPosition: change(me, { location: HOME }),
      elsewhere: change(me, { 'location.latitude': 45.77 }),
      remove: () => deleteDoc(at(cardOf(me))),
    };
    expect(await allowed(attempts)).toEqual(['unchanged']);
  });

  it('may leave out what an older version of the application doesn’t know', async () => {
    const me = await kit.signIn('player', { profile: { bio: 'Ailier' }, department: 'Ain' });
    // The account keeps all of these values. A card may lack department and bio, which differs
    // from contradicting them, but role and age have to stay on it.
    const attempts = {
      known: change(me, { department: deleteField(), 'profile.bio': deleteField() }),
      role: change(me, { role: deleteField() }),
      age: change(me, { 'profile.age': deleteField() }),
    };
    expect(await allowed(attempts)).toEqual(['known']);
  });

  it('holds no endless text', async () => {
    const me = await kit.signIn('player', { profile: { bio: 'a'.repeat(10_001) } });
    // The kit leaves the long text off the card when it stores the person, and age 26 is its own
    // default. The write below is refused although the account holds the very same text, so
    // agreeing with the account isn't enough.
    expect(kit.backend.records.get(cardOf(me))?.profile).toEqual({ age: 26 });
    expect(await isAllowed(change(me, { 'profile.bio': 'a'.repeat(10_001) })())).toBe(false);
  });

  it('of a minor gets none of the details that it once held, but is still its owner’s to change with them', async () => {
    const profile = { age: 14, height_cm: 160, bio: 'Ailier' };
    const me = await kit.signIn('player', { ...childOf(MOTHER), profile });
    // Height and bio agree with the account, yet they may not be added to a minor's card.
    expect(await isAllowed(change(me, { profile })())).toBe(false);
    // Puts the details on the card past the rules, as if it had held them before. Writing the
    // whole card back with them then passes, because nothing is added that wasn't already there.
    kit.backend.records.update(cardOf(me), { profile });
    expect(await isAllowed(setDoc(at(cardOf(me)), { ...kit.backend.records.get(cardOf(me)), city: 'Lyon' }))).toBe(
      true,
    );
  });

  it('neither hides nor locates a minor', async () => {
    const me = await kit.signIn('player', { ...childOf(MOTHER), location: HOME });
    // The position is HOME rounded to two decimals, 45.764043 to 45.76 and -4.835659 to -4.84.
    // Even in that coarse form it is refused on a minor's card, and the mark of a minor can be
    // neither turned off nor left out.
    const attempts = {
      adult: change(me, { is_minor: false }),
      unmarked: change(me, { is_minor: deleteField() }),
      position: change(me, { location: { latitude: 45.76, longitude: -4.84 } }),
    };
    expect(await allowed(attempts)).toEqual([]);
  });

  it('is compared with the account after the same commit', async () => {
    const me = await kit.signIn('player');
    // Both updates go in one commit, so the card has to match the account as it will be
    // afterwards. Zoé on both passes although the stored account still has the old name. A refused
    // batch changes neither document, so the second try starts from the same state as the first.
    const rename = (inAccount: string, onCard: string) =>
      writeBatch(requireDb())
        .update(at(`users/${me.uid}`), { display_name: inAccount })
        .update(at(cardOf(me)), { display_name: onCard })
        .commit();
    expect(await isAllowed(rename('Zoé', 'Eva'))).toBe(false);
    expect(await isAllowed(rename('Zoé', 'Zoé'))).toBe(true);
  });

  it('gives no right when it is out of date', async () => {
    const player = await kit.person('player');
    const me = await kit.signIn('coach');
    // Only the account loses its check, while the card still says what it said at sign-in. The
    // refusal shows that rights come from the account and not from the card.
    kit.backend.records.update(`users/${me.uid}`, { is_verified: false });
    expect(await isAllowed(read(`users/${player.uid}`)())).toBe(false);
  });
});

describe('an approval', () => {
  it.each<[string, PlainRecord, boolean]>([
    ['while the list holds it', {}, true],
    ['after it was withdrawn', { 'parental_settings.approved_contacts': [] }, false],
    ['after the guardian blocked the sender', { 'parental_settings.guardian_limits.blocked_uids': ['SENDER'] }, false],
  ])('is read by its sender %s: %j', async (_when, changes, expected) => {
    const sender = await kit.signIn('coach');
    const child = await kit.person('player', childOf(MOTHER, { approved_contacts: [contact(sender)] }));
    // The sender's uid is known only after signing in, so the rows hold the word SENDER and it is
    // swapped inside the JSON text. That limits the changes to values that survive JSON. The
    // dotted keys reach into parental_settings and leave its other entries alone.
    kit.backend.records.update(`users/${child.uid}`, JSON.parse(JSON.stringify(changes).replace('SENDER', sender.uid)));
    expect(await isAllowed(read(`${cardOf(child)}/approvals/${sender.uid}`)())).toBe(expected);
  });

  it.each(['the child', 'the guardian'])('is written by %s only as the list has it', async who => {
    const guardian = await kit.person('parent');
    // The order matters, because an approval's position is the index in this list: waiting stands
    // at 0 and isn't approved yet, coach stands at 1 and is.
    const approved_contacts = [contact({ uid: 'waiting' }, false), contact({ uid: 'coach' })];
    const child = await kit.person('player', childOf(guardian, { approved_contacts }));
    await kit.signIn(who === 'the child' ? child : guardian);
    const write = (uid: string, position: number) => () =>
      setDoc(at(`${cardOf(child)}/approvals/${uid}`), { position });
    // Both conditions are tried apart: waiting gives its right index without being approved, and
    // stranger borrows index 1, which belongs to coach.
    const attempts = { listed: write('coach', 1), waiting: write('waiting', 0), stranger: write('stranger', 1) };
    expect(await allowed(attempts)).toEqual(['listed']);
  });
});

test('the rules hold the lists of src/core/records/userCard.ts: whoever changes one changes both', () => {
  const rules = readFileSync(join(__dirname, 'documents/cards.rules'), 'utf8');
  // Cuts from the function's name to the first line that starts with two spaces and a closing
  // brace, so it depends on the indentation of cards.rules. A function that isn't found gives an
  // empty text, and the comparison fails instead of the search.
  const bodyOf = (name: string) => rules.split(`function ${name}(`)[1]?.split(/^ {2}\}/m)[0] ?? '';
  /** Those of its first list. */
  const namesIn = (name: string) => [...(/\[[^\]]*\]/.exec(bodyOf(name))?.[0] ?? '').matchAll(/\w+/g)].join(' ');
  const adultsOnly = CARD_PROFILE_ENTRIES.filter(entry => !MINORS_CARD_ENTRIES.includes(entry));
  // Joined texts are compared, so the rules must keep the same order as the lists, with the former
  // fields after the current ones. The adults' list holds only what minors don't have.
  expect(namesIn('copiedFields')).toBe([...CARD_FIELDS, ...FORMER_CARD_FIELDS].join(' '));
  expect(namesIn('entriesOfMinors')).toBe(MINORS_CARD_ENTRIES.join(' '));
  expect(namesIn('entriesOfAdults')).toBe(adultsOnly.join(' '));
  // Picks up each quoted name followed by a comma and a number: 'x', 12 would become x with the
  // limit 12. These are compared as an object, so their order is free.
  const limits = [...bodyOf('hasShortTexts').matchAll(/'(\w+)', (\d+)/g)].map(([, name, most]) => [name, Number(most)]);
  expect(Object.fromEntries(limits)).toEqual(LONGEST_CARD_TEXTS);
});

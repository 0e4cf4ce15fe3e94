/*
 * Checks what guardians, co-guardians, coaches, children and outsiders may do with a child's
 * account, family codes and emergency numbers. Accounts and starting records are prepared through
 * the kit, then one person signs in and sends reads and writes through the Firestore client. Most
 * attempts are functions handed to `allowed`, which returns the names of those that got through,
 * so an expected list also settles what must be refused. They have to run after the sign-in,
 * because they act as whoever is signed in. Changes to a child's settings go through `inSettings`,
 * which turns entries into field paths.
 */
import { inClub } from '@tests/clubs';
import { inMinutes } from '@tests/events';
import { childOf, contact, storeSettings } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { allowed, isAllowed } from '@tests/refusals';
import { AUTOMATIC, at, list } from '@tests/rules';
import {
  deleteDoc,
  deleteField,
  getDoc,
  limit,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();
/**
 * Turns `{ daily_limit_minutes: 30 }` into `{ 'parental_settings.daily_limit_minutes': 30 }`. With
 * such a path `updateDoc` touches that entry alone; a plain `parental_settings` object would
 * replace the whole map. A key that already has a dot, such as `privacy.share_live_carpool`,
 * reaches one level deeper.
 */
const inSettings = (entries: object) =>
  Object.fromEntries(Object.entries(entries).map(([name, value]) => [`parental_settings.${name}`, value]));
/**
 * Returns a function and writes nothing yet, which is the form `allowed` takes. `isAllowed` takes
 * the running write, hence the second pair of parentheses where it is used.
 */
const change = (child: Person, entries: object) => () => updateDoc(at(`users/${child.uid}`), inSettings(entries));
/**
 * Just an address to put on record as guardian, for tests in which the guardian does not act.
 */
const parent = { email: 'parent@korvel.test' };

it.each([
  ['the guardian', ['list', 'limit', 'listCodes', 'endCode', 'removeCoGuardian']],
  ['the co-guardian', ['limit', 'listCodes', 'endCode', 'removeCoGuardian']],
  ['the guardian, before the address is verified', []],
  ['another parent', []],
])('what %s may do with a child', async (who, expected) => {
  const [main, second, other] = [await kit.person('parent'), await kit.person('parent'), await kit.person('parent')];
  const child = await kit.person('player', childOf(main, { guardian_email_secondary: second.email }));
  // The row is recognised by a word of its title, so a new wording would silently leave the
  // address verified.
  if (who.includes('before')) kit.backend.accounts.update(main.uid, { emailVerified: false });
  kit.backend.records.set('family_codes/482913', { child_uid: child.uid, created_at: new Date() });
  // Titles not in this map fall back to the main guardian, which serves both rows about the
  // guardian. A retitled co-guardian row would therefore test the wrong person.
  const me = await kit.signIn({ 'the co-guardian': second, 'another parent': other }[who] ?? main);
  // Firestore judges a query by its filters, not by what it happens to find. These filters pass
  // only together with the guardian's own address; alone, as in `listAllMinors`, they are refused
  // to everybody. The co-guardian is refused `list` as well, since it filters on the main
  // guardian's address.
  const minors = [where('parental_settings.is_minor', '==', true), limit(20)];
  // `nameCoGuardian` must be a real change to mean anything. The co-guardian's address is already
  // on record, so that row tries another parent's address, while the other rows try their own.
  const attempts = {
    list: () => list('users', where('parental_settings.guardian_email', '==', main.email), ...minors),
    listAllMinors: () => list('users', ...minors),
    limit: change(child, { daily_limit_minutes: 30 }),
    endSupervision: change(child, { is_minor: false }),
    replaceGuardian: change(child, { guardian_email: 'new@korvel.test' }),
    removeGuardian: change(child, { guardian_email: deleteField() }),
    nameCoGuardian: change(child, { guardian_email_secondary: me === second ? other.email : me.email }),
    rename: () => updateDoc(at(`users/${child.uid}`), { display_name: 'Zoé' }),
    listCodes: () => list('family_codes', where('child_uid', '==', child.uid)),
    endCode: () => deleteDoc(at('family_codes/482913')),
    removeCoGuardian: change(child, { guardian_email_secondary: deleteField() }),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

it.each([
  ['the co-guardian', true],
  ['somebody who was', false],
])('what %s reads of the child: all of it, %s', async (who, expected) => {
  const main = await kit.person('parent');
  const me = await kit.signIn('parent');
  const isStill = who === 'the co-guardian';
  const child = await kit.person('player', childOf(main, isStill ? { guardian_email_secondary: me.email } : {}));
  // Both rows get this list, also the person who is no longer co-guardian. A leftover entry here
  // must not open anything once the address has gone from the child's settings.
  kit.backend.records.set(`guardian_views/${me.uid}`, { child_uids: [child.uid] });
  // Sorting gives one id for a pair whichever way round it is named: `b` and `a` become `a__b`.
  const thread = [child.uid, 'friend'].sort().join('__');
  kit.backend.records.set(`message_threads/${thread}`, { participant_ids: [child.uid, 'friend'] });
  kit.backend.records.set('team_events/e', { organizer_uid: 'coach', invitee_uids: [child.uid], club_id: 'lyon' });
  // The notice carries the main guardian's address, so the co-guardian's access to it cannot come
  // from that field.
  kit.backend.records.set('guardian_notifications/n', { child_uid: child.uid, guardian_email: main.email });
  const reads = {
    account: () => getDoc(at(`users/${child.uid}`)),
    conversation: () => getDoc(at(`message_threads/${thread}`)),
    event: () => getDoc(at('team_events/e')),
    notices: () => list('guardian_notifications', where('child_uid', '==', child.uid)),
    numbers: () => getDoc(at(`emergency_contacts/${child.uid}`)),
  };
  expect(await allowed(reads)).toEqual(expected ? Object.keys(reads) : []);
});

it.each([
  ['a guardian', 'parent', {}, ['read', 'write']],
  ['a checked coach of the club', 'coach', inClub('lyon'), ['read']],
  ['an unchecked coach of the club', 'coach', { ...inClub('lyon'), is_verified: false }, []],
  ['a checked coach of another club', 'coach', inClub('paris'), []],
  ['a team-mate', 'player', inClub('lyon'), []],
  ['another parent', 'parent', {}, []],
] as const)('whom to call when a child is hurt: what %s may do', async (who, role, over, expected) => {
  const me = await kit.signIn(role, over);
  // Only the first row ties the child to the person signed in. The other parent meets a child
  // whose guardian is somebody else, which is why that row expects nothing.
  const guardian = who === 'a guardian' ? me : parent;
  const child = await kit.person('player', { ...childOf(guardian), profile: { age: 14, club_id: 'lyon' } });
  const numbers = { guardians: [], contacts: [{ id: 'em_1', name: 'Mamie', phone: '06 12 34 56 78' }] };
  kit.backend.records.set(`emergency_contacts/${child.uid}`, numbers);
  const attempts = {
    read: () => getDoc(at(`emergency_contacts/${child.uid}`)),
    // Refused to everybody, even to those who may read: numbers are fetched for one child at a
    // time.
    list: () => list('emergency_contacts'),
    write: () => setDoc(at(`emergency_contacts/${child.uid}`), { ...numbers, contacts: [] }),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

describe('a child', () => {
  const limits = { screen_time_enabled: true, daily_limit_minutes: 60, active_days: ['Mer', 'Sam'] };
  // The limits stand here twice: as the settings in force and under `guardian_limits`, the record
  // of what a guardian has set. Without that record the child may change them freely, as the first
  // test below shows.
  const decided = { ...limits, guardian_limits: limits, guardian_invite_code: '482913' };
  const request = { requested_at: '2026-03-05T17:00:00.000Z', minutes: 15, status: 'pending' };
  // Measured against `limits`: 60 minutes become 120, or Mer drops out of the days. Deleting a
  // field is tried next to changing it, because a missing limit frees the child just as well.
  const loosenings = [
    { screen_time_enabled: false },
    { screen_time_enabled: deleteField() },
    { daily_limit_minutes: 120 },
    { daily_limit_minutes: deleteField() },
    { active_days: ['Sam', 'Dim'] },
    { active_days: [] },
  ];
  // The index keeps the names apart. Two entries that both change `daily_limit_minutes` would
  // otherwise share one key, and `Object.fromEntries` would keep only the last, so one attempt
  // would go untested.
  const accepted = (child: Person, changes: object[]) =>
    allowed(
      Object.fromEntries(
        changes.map((entries, index) => [`${index}: ${Object.keys(entries)}`, change(child, entries)]),
      ),
    );

  it('sets their own screen time while no guardian has', async () => {
    const child = await kit.signIn('player', childOf(parent));
    expect(await accepted(child, loosenings)).toHaveLength(loosenings.length);
  });

  it('lifts nothing that a guardian has set, even when named as their own guardian', async () => {
    const child = await kit.signIn('player', childOf(parent, decided));
    // The child's own address now stands as the guardian's, so a rule that only compared addresses
    // would take the child for the guardian.
    storeSettings(kit, child, { guardian_email: child.email });
    // A request may be made but not granted by the child: the same `unlock_request` with 15
    // minutes and status pending is accepted in the last test of this group.
    const others = [
      { guardian_limits: deleteField() },
      { screen_time_bonus_minutes: 400 },
      { screen_time_bonus_day: '2026-03-05' },
      { unlock_request: { ...request, status: 'approved' } },
      { unlock_request: { ...request, minutes: 400 } },
      { contacts_filter_enabled: false },
      { messaging_restricted: false },
      { emergency_contacts: [{ id: 'em_1', name: 'Ami', phone: '06' }] },
      { 'privacy.parent_can_read_messages': false },
      { 'privacy.share_live_carpool': false },
      { guardian_invite_code: '111111' },
      { guardian_email_secondary: child.email },
    ];
    expect(await accepted(child, [...loosenings, ...others])).toEqual([]);
  });

  const [coach, friend, stranger] = [{ uid: 'coach' }, { uid: 'friend' }, { uid: 'stranger' }];
  // The starting point of the table: the coach is approved, the friend still waits.
  const CONTACTS = [contact(coach), contact(friend, false)];
  // The last two rows keep two contacts and one approval, just like the record before them.
  // Counting approvals would not catch them; what matters is that nobody is approved who was not
  // approved before.
  it.each([
    ['withdraws an approval', [contact(coach, false), contact(friend, false)], true],
    ['removes a contact', [contact(friend, false)], true],
    ['asks for a contact', [...CONTACTS, contact(stranger, false)], true],
    ['approves a contact that waits', [contact(coach), contact(friend)], false],
    ['approves a new contact', [...CONTACTS, contact(stranger)], false],
    ['hands an approval to somebody else', [contact(stranger), contact(friend, false)], false],
    ['hides an approval behind a request', [contact(coach, false), contact(stranger)], false],
  ])('with a guardian on record %s: %j, %s', async (_, approved_contacts, expected) => {
    const child = await kit.signIn('player', childOf(parent, { approved_contacts: CONTACTS }));
    expect(await isAllowed(change(child, { approved_contacts })())).toBe(expected);
  });

  // A co-guardian alone is enough to take approvals out of the child's hands.
  it.each([
    [{}, true],
    [{ guardian_email_secondary: parent.email }, false],
  ])('without a main guardian, and with %j, approves a contact: %s', async (settings, expected) => {
    const child = await kit.signIn('player', childOf({ email: '' }, settings));
    expect(await isAllowed(change(child, { approved_contacts: [contact(stranger)] })())).toBe(expected);
  });

  it('may save all that is theirs in one write', async () => {
    // Screen time is stored as off, so that turning it on is a real change towards what the
    // guardian set.
    const child = await kit.signIn('player', childOf(parent, { ...decided, screen_time_enabled: false }));
    // All of this goes in one update, so a single refused field would fail the whole write. The
    // days shrink from Mer and Sam to Sam, and `earlier_limits` in the same write keeps both days
    // until 2026-03-07.
    const own = inSettings({
      screen_time_enabled: true,
      daily_limit_minutes: 30,
      active_days: ['Sam'],
      earlier_limits: { until: '2026-03-07', active_days: ['Mer', 'Sam'] },
      approved_contacts: [contact({ uid: 'coach' }, false)],
      'privacy.parent_can_access_medical': true,
      activity_journal: [{ id: 'j1', type: 'login' }],
      unlock_request: request,
      guardian_invite_code: deleteField(),
    });
    // The first of January, fifteen years back, gives an age of 15 on every day of the year: in
    // 2026 it is 2011-01-01. Age and birth date therefore agree whenever the test runs.
    const profile = { 'profile.age': 15, 'profile.birth_date': `${new Date().getFullYear() - 15}-01-01` };
    await expect(updateDoc(at(`users/${child.uid}`), { ...own, ...profile })).resolves.toBeUndefined();
  });
});

describe('family codes', () => {
  // Records under the person's own uid which code they try and how often they have tried. A code
  // can be fetched or used only once it has been named here.
  const name = (uid: string, code: string, count = 1) =>
    setDoc(at(`family_code_tries/${uid}`), { code, count, since: serverTimestamp(), notice_id: AUTOMATIC });
  /** With the notice that the other guardians get. */
  const join = (child: Person, me: Person, settings = {}, notice = {}) => {
    const push = {
      recipient_uid: child.uid,
      guardians: 'only',
      title: 'Nouveau co-tuteur',
      body: `${me.email} suit ce compte avec vous, grâce au code famille. Si vous ne connaissez pas cette personne, retirez-la.`,
      data: { type: 'co_guardian', playerUid: child.uid },
      sender_uid: me.uid,
      created_at: serverTimestamp(),
    };
    return writeBatch(requireDb())
      .update(at(`users/${child.uid}`), inSettings({ guardian_email_secondary: me.email, ...settings }))
      .set(at(`push_outbox/${AUTOMATIC}`), { ...push, ...notice })
      .commit();
  };

  it.each([
    ['an adult who names the code', 'parent', {}, '482913', ['fetch', 'join']],
    ['an adult who names the code of another child', 'parent', {}, '111111', []],
    ['an adult who names a code of 48 hours ago', 'parent', {}, '333333', []],
    ['an adult who names none', 'parent', {}, undefined, []],
    ['a minor who names the code', 'player', { profile: { age: 15 } }, '482913', ['fetch']],
  ] as const)('what %s may do', async (_who, role, over, named, expected) => {
    // The account carries 111111, but the record of that code belongs to another child. The row
    // that names it is refused, so the code in the settings does not open the account by itself.
    const child = await kit.person('player', childOf(parent, { guardian_invite_code: '111111' }));
    // 47 hours are 2820 minutes and the code still works; at 48 hours, 2880 minutes, it has run
    // out.
    kit.backend.records.set('family_codes/482913', { child_uid: child.uid, created_at: inMinutes(-47 * 60) });
    kit.backend.records.set('family_codes/333333', { child_uid: child.uid, created_at: inMinutes(-48 * 60) });
    kit.backend.records.set('family_codes/111111', { child_uid: 'another', created_at: new Date() });
    const me = await kit.signIn(role, over);
    if (named) await name(me.uid, named);
    const attempts = {
      // Fetches 482913 whatever was named, so the rows that name another code are refused here for
      // that reason. The age of 333333 shows in `join` alone.
      fetch: () => getDoc(at('family_codes/482913')),
      fetchUnused: () => getDoc(at('family_codes/222222')),
      // Refused in every row, even after naming the right code: a newcomer must know a code and
      // cannot look it up by child.
      list: () => list('family_codes', where('child_uid', '==', child.uid)),
      peek: () => getDoc(at(`family_code_tries/${child.uid}`)),
      takeOver: () => setDoc(at('family_codes/482913'), { child_uid: me.uid }),
      letFriendIn: () => join(child, me, { guardian_email_secondary: 'friend@korvel.test' }),
      joinAndLift: () => join(child, me, { contacts_filter_enabled: false }),
      joinUnnoticed: change(child, { guardian_email_secondary: me.email }),
      joinAsAnother: () => join(child, me, {}, { body: 'Mamie suit ce compte avec vous.' }),
      tellNobody: () => join(child, me, {}, { guardians: 'too' }),
      join: () => join(child, me),
    };
    expect(await allowed(attempts)).toEqual(expected);
  });

  it('replace a co-guardian only when the newcomer says so', async () => {
    const child = await kit.person('player', childOf(parent, { guardian_email_secondary: 'aunt@korvel.test' }));
    kit.backend.records.set('family_codes/482913', { child_uid: child.uid, created_at: new Date() });
    const me = await kit.signIn('parent');
    await name(me.uid, '482913');
    expect(await isAllowed(join(child, me))).toBe(false);
    // The code and the count stay as they are; only the consent to replace is added. The same join
    // that failed a moment ago then succeeds.
    await updateDoc(at(`family_code_tries/${me.uid}`), { replaces: true });
    expect(await isAllowed(join(child, me))).toBe(true);
  });

  it('get their time from the server', async () => {
    const { uid } = await kit.signIn('player', childOf(parent));
    await name(uid, '222222');
    // A code's 48 hours run from `created_at`. A date 9999 minutes ahead, almost seven days, would
    // prolong its life, so only the server's own time is accepted.
    const make = (created_at: unknown) => () => setDoc(at('family_codes/222222'), { child_uid: uid, created_at });
    expect(await allowed({ later: make(inMinutes(9999)), now: make(serverTimestamp()) })).toEqual(['now']);
  });

  it('are made by the child alone, and tries are not forgotten', async () => {
    const child = await kit.person('player', childOf(parent));
    const { uid } = await kit.signIn('parent');
    await name(uid, '222222');
    const tries = at(`family_code_tries/${uid}`);
    const attempts = {
      makeForChild: () => setDoc(at('family_codes/222222'), { child_uid: child.uid, created_at: serverTimestamp() }),
      makeAsAdult: () => setDoc(at('family_codes/222222'), { child_uid: uid, created_at: serverTimestamp() }),
      // A fresh record would set the count back to 1 and forget the earlier try.
      startAgain: () => name(uid, '333333'),
      tryUncounted: () => updateDoc(tries, { code: '333333' }),
      // The stored count is 1, so a new code has to bring exactly the next number; the same code
      // change without it is refused.
      tryAgain: () => updateDoc(tries, { code: '333333', count: 2 }),
      tryEleventh() {
        // Raised inside the attempt and not beforehand, because `tryAgain` relies on a stored
        // count of 1. From 10 to 11 is a correct step, so the refusal comes from the limit on
        // tries.
        kit.backend.records.update(tries.path, { count: 10 });
        return updateDoc(tries, { code: '444444', count: 11 });
      },
    };
    expect(await allowed(attempts)).toEqual(['tryAgain']);
  });
});

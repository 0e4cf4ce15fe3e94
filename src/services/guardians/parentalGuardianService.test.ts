/*
 * Runs the guardian commands, the family code and the notices through the public services, then
 * reads the stored records back through the kit to see what really landed. One person is signed in
 * directly and is the caller of plain service calls. Someone who got a phone of their own acts
 * through `run`, which is how a test puts guardian and child side by side. Refusals are matched on
 * the French text the user sees, so a reworded message breaks these tests. Clock, random numbers
 * and write failures are set by each test, since grants, expiry and code drawing depend on them.
 */
import { inMinutes } from '@tests/events';
import { childOf, contact, storedUser, storeSettings } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { until } from '@tests/until';
import { profileService } from '@/core/accounts/profileService';
import type { GuardianNotification } from '@/core/records/guardianNotification';
import { fakeRandom } from '@/platform/random.fake';
import { parentalGuardianService as guardians } from './parentalGuardianService';
import { parentalUnlockService } from './parentalUnlockService';

const kit = startKit();
// Has to be set up before each test, because `restoreAllMocks` below takes the silencing away
// again after each one.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

/**
 * Reads the store anew at each call, so a result kept in a variable is a snapshot from that
 * moment. Several tests use this to hold on to an older copy.
 */
const settingsOf = (child: Person) => storedUser(kit, child).parental_settings ?? {};
/**
 * The parent signs in first, as the child's settings need their address. Plain calls then come
 * from the parent, and whatever the child does must go through `child.run`.
 */
async function family(settings = {}) {
  const parent = await kit.signIn('parent');
  return { parent, child: await kit.phone('player', childOf(parent, settings)) };
}

test('a guardian finds each of their children once, their own first, whatever way the address is typed', async () => {
  const parent = await kit.signIn('parent');
  // The same day as the `parental_runtime` below, so that its 90 minutes count as used today.
  kit.setTime('2026-03-05T17:00');
  const stranger = { email: 'other@korvel.test' };
  // Created before the parent's own child, and linked only through the secondary address. The
  // expected order, own child first, is therefore not the order of creation.
  const stepchild = await kit.person('player', childOf(stranger, { guardian_email_secondary: parent.email }));
  // Names the parent as both primary and secondary guardian, so a lookup by either address finds
  // this child. The list must still hold them once.
  const own = await kit.person('player', {
    ...childOf(parent, { guardian_email_secondary: parent.email }),
    parental_runtime: { date: '2026-03-05', minutes_used: 90 },
  });
  // Names the parent too, but is no longer a minor: absent from the list below, and without a
  // guardian address when asked for one.
  const grownUp = await kit.person('player', childOf(parent, { is_minor: false }));
  await kit.person('player', childOf(stranger));

  expect(await guardians.listLinkedMinors(` ${parent.email.toUpperCase()} `)).toMatchObject([
    { uid: own.uid, minutesUsedToday: 90, alerts: ['Limite de temps d’écran atteinte'] },
    { uid: stepchild.uid, minutesUsedToday: 0, alerts: [] },
  ]);
  // Minors are stored under this address, but the person signed in is the parent. Asking for
  // someone else's children gives an empty list, not an error.
  expect(await guardians.listLinkedMinors(stranger.email)).toEqual([]);
  const addresses = [stepchild.uid, grownUp.uid, ''].map(guardians.getGuardianEmailForMinor);
  expect(await Promise.all(addresses)).toEqual([stranger.email, undefined, undefined]);
});

test('a command says why it is not this person’s to give', async () => {
  const { parent, child } = await family();
  const stranger = { email: 'other@korvel.test' };
  const foreign = await kit.person('player', childOf(stranger));
  // The last two rows belong together. The fourth fails because the parent's address isn't
  // registered for that child. The fifth passes the address that is registered and is refused all
  // the same, because the person signed in is still the parent: knowing the address isn't enough.
  for (const [uid, email, refusal] of [
    [child.uid, ' ', 'Email tuteur invalide.'],
    ['nobody', parent.email, 'Compte mineur introuvable.'],
    [parent.uid, parent.email, 'Ce compte n’est pas supervisé.'],
    [foreign.uid, parent.email, 'Vous n’êtes pas le tuteur enregistré pour ce compte.'],
    [foreign.uid, stranger.email, 'Vous n’êtes pas le tuteur enregistré pour ce compte.'],
  ] as const)
    await expect(guardians.updateChildScreenTime(uid, email, { daily_limit_minutes: 480 })).rejects.toThrow(refusal);
});

test('two guardians and the child, all at once, each change their own entry', async () => {
  const { parent, child } = await family();
  const second = await kit.phone('parent');
  // Names the second guardian directly in the store, which spares this test the family code.
  storeSettings(kit, child, { guardian_email_secondary: second.email });
  // All three start from the same stored settings. If one of them wrote the settings back as a
  // whole, it would wipe out what the others had just changed.
  await Promise.all([
    guardians.updateChildScreenTime(child.uid, parent.email, { daily_limit_minutes: 30 }),
    second.run(() => guardians.updateChildScreenTime(child.uid, second.email, { active_days: ['Sam'] })),
    child.run(() => parentalUnlockService.requestUnlock(child.uid)),
  ]);
  // The guardians' two values appear twice: as the settings in force, and under `guardian_limits`,
  // which records what guardians decided. The child's request stands beside them untouched.
  expect(settingsOf(child)).toMatchObject({
    daily_limit_minutes: 30,
    active_days: ['Sam'],
    unlock_request: { status: 'pending' },
    guardian_limits: { daily_limit_minutes: 30, active_days: ['Sam'] },
  });
}, 30_000);

test('a refusal grants nothing, and a yes 15 minutes, which add up with the day’s other grants', async () => {
  const { parent, child } = await family();
  kit.setTime('2026-03-05T17:00');
  await child.run(() => parentalUnlockService.requestUnlock(child.uid));
  await guardians.denyUnlock(child.uid, parent.email);
  expect(settingsOf(child).unlock_request?.status).toBe('denied');
  expect(settingsOf(child)).not.toHaveProperty('screen_time_bonus_minutes');

  // `requestUnlock` takes a stored request with the same `requested_at` for a retry of itself and
  // writes nothing. Without a later time, this second request would leave the denied one in place.
  kit.passTime(60_000);
  await child.run(() => parentalUnlockService.requestUnlock(child.uid));
  await guardians.approveUnlock(child.uid, parent.email);
  // Approving an answered request again is accepted but adds nothing: the bonus below is 15, not
  // 30. A refusal after the approval is an error instead.
  await guardians.approveUnlock(child.uid, parent.email);
  await expect(guardians.denyUnlock(child.uid, parent.email)).rejects.toThrow('a déjà reçu une réponse');
  const bonus = (day: string, minutes: number) => ({
    unlock_request: { status: 'approved' },
    screen_time_bonus_minutes: minutes,
    screen_time_bonus_day: day,
  });
  expect(settingsOf(child)).toMatchObject(bonus('2026-03-05', 15));
  // A grant without a request adds to the same day's bonus: 15 from the approval and 15 now make
  // 30.
  await guardians.grantScreenTimeBonus(child.uid, parent.email);
  expect(settingsOf(child)).toMatchObject(bonus('2026-03-05', 30));

  // The bonus belongs to its day. The 30 minutes of the day before aren't carried over, so one
  // grant gives 15 and not 45.
  kit.setTime('2026-03-06T17:00');
  await guardians.grantScreenTimeBonus(child.uid, parent.email);
  expect(settingsOf(child)).toMatchObject(bonus('2026-03-06', 15));
  // With screen time switched off there is no limit to extend. The grant must fail, and must not
  // switch the limit back on as a side effect.
  await guardians.updateChildScreenTime(child.uid, parent.email, { screen_time_enabled: false });
  await expect(guardians.grantScreenTimeBonus(child.uid, parent.email)).rejects.toThrow('Aucune limite');
  expect(settingsOf(child).screen_time_enabled).toBe(false);
});

test('a child sets their own limits until the guardian does, and an older copy then undoes nothing', async () => {
  const { parent, child } = await family();
  const save = (settings: object) => child.run(() => profileService.updateParentalSettings(child.uid, settings));
  const [coach, friend] = [{ uid: 'coach' }, { uid: 'friend' }];
  // No guardian has decided anything yet, so even generous values are stored just as the child
  // sends them.
  await save({ daily_limit_minutes: 180, screen_time_enabled: false, approved_contacts: [contact(coach)] });
  // Stands for what a phone still holds from before the guardian's decision: 180 minutes, and
  // screen time off.
  const older = settingsOf(child);
  expect(older).toMatchObject({ daily_limit_minutes: 180, screen_time_enabled: false });

  const decided = {
    screen_time_enabled: true,
    daily_limit_minutes: 60,
    active_days: ['Mer', 'Sam'],
    approved_contacts: [contact(coach, false)],
  };
  await guardians.updateChildScreenTime(child.uid, parent.email, decided);
  // The older copy is sent back whole, yet the guardian's 60 minutes, days and refused coach stay.
  // In the privacy entry the two flags fare differently: the child's attempt to stop the parent
  // reading messages is not kept, while opening the medical data is.
  await save({ ...older, privacy: { parent_can_read_messages: false, parent_can_access_medical: true } });
  expect(settingsOf(child)).toMatchObject({
    ...decided,
    privacy: { parent_can_read_messages: true, parent_can_access_medical: true },
  });

  // A child may go below the guardian's decision: 30 minutes is under 60, and Saturday alone is
  // part of Wednesday and Saturday.
  const stricter = { daily_limit_minutes: 30, active_days: ['Sam'], approved_contacts: [contact(friend, false)] };
  await save(stricter);
  expect(settingsOf(child)).toMatchObject(stricter);
  const decide = (approved_contacts: ReturnType<typeof contact>[]) =>
    guardians.updateChildScreenTime(child.uid, parent.email, { approved_contacts });
  // This list no longer mentions the coach, whom the guardian refused earlier. Leaving someone out
  // doesn't lift a refusal, so both are blocked.
  await decide([contact(friend, false)]);
  expect(settingsOf(child).guardian_limits?.blocked_uids).toEqual(['coach', 'friend']);
  // Only an explicit approval by the guardian unblocks the coach. The friend, refused again,
  // stays.
  await decide([contact(friend, false), contact(coach)]);
  expect(settingsOf(child).guardian_limits?.blocked_uids).toEqual(['friend']);
});

test('a child with a guardian withdraws approvals and gives none', async () => {
  const [coach, friend, uncle, stranger] = [{ uid: 'coach' }, { uid: 'friend' }, { uid: 'uncle' }, { uid: 'stranger' }];
  const child = await kit.signIn('player', childOf({ email: 'parent@korvel.test' }));
  async function save(...approved_contacts: ReturnType<typeof contact>[]) {
    await profileService.updateParentalSettings(child.uid, { approved_contacts });
    return settingsOf(child).approved_contacts;
  }
  const approved = [contact(coach), contact(friend), contact(uncle)];
  // Written straight to the store, because approvals saved by the child wouldn't be accepted as
  // such.
  storeSettings(kit, child, { approved_contacts: approved });
  // Contacts already approved keep their approval when the child sends them again. The stranger is
  // new, so the child's yes is stored as a no.
  expect(await save(...approved, contact(stranger))).toEqual([...approved, contact(stranger, false)]);
  expect(await save(contact(coach, false), contact(friend, false), contact(uncle), contact(stranger))).toEqual([
    contact(coach, false),
    contact(uncle),
    contact(stranger, false),
  ]);
  storeSettings(kit, child, { guardian_email: '' });
  expect(await save(contact(stranger))).toEqual([contact(stranger)]);
});

describe('the family code', () => {
  // Passes the settings along as they are stored now, since `ensureInviteCode` also looks there
  // for a code from older settings.
  const codeOf = (child: Person) => guardians.ensureInviteCode(child.uid, settingsOf(child));
  const storedCodes = () => kit.backend.records.list('family_codes').map(({ id }) => id);
  const parent = { email: 'parent@korvel.test' };

  test('is drawn again while another minor holds it, stays, and stands in no account', async () => {
    kit.backend.records.set('family_codes/100000', { child_uid: 'another' });
    const child = await kit.signIn('player', { profile: { age: 14 } });
    // The draws are spread over the six-digit numbers: 0 gives 100000, which is taken, and
    // 0.9999999 gives 999999. Two simultaneous calls must agree on the second one.
    fakeRandom.next = [0, 0.9999999];
    expect(await Promise.all([codeOf(child), codeOf(child)])).toEqual(['999999', '999999']);
    expect(await codeOf(child)).toBe('999999');
    expect(storedCodes()).toEqual(['100000', '999999']);
    expect(settingsOf(child).is_minor).toBe(true);
    expect(JSON.stringify(settingsOf(child))).not.toContain('999999');
  });

  test.each([
    ['is moved out of older settings', undefined, '482913'],
    ['is replaced when another minor has it too', 'another', '550000'],
  ])('%s', async (_what, holder, expected) => {
    if (holder) kit.backend.records.set('family_codes/482913', { child_uid: holder });
    const child = await kit.signIn('player', childOf(parent, { guardian_invite_code: '482913' }));
    // Taken before the limit of 30 is stored, so the call works from an outdated copy. Moving the
    // code must remove that one field and leave the newer limit alone.
    const older = settingsOf(child);
    storeSettings(kit, child, { daily_limit_minutes: 30 });
    // Used only in the second case, where 0.5 lands midway: 100000 + 0.5 × 900000 = 550000.
    fakeRandom.next = [0.5];
    expect(await guardians.ensureInviteCode(child.uid, older)).toBe(expected);
    expect(settingsOf(child)).toEqual({ ...older, daily_limit_minutes: 30, guardian_invite_code: undefined });
  });

  test('expires after 48 hours, and is drawn again', async () => {
    const child = await kit.phone('player', childOf(parent));
    const { email } = await kit.signIn('parent');
    // Exactly 48 hours old, which already counts as expired.
    kit.backend.records.set('family_codes/482913', { child_uid: child.uid, created_at: inMinutes(-48 * 60) });
    await expect(guardians.linkWithInviteCode(email, '482913')).rejects.toThrow('Ce code a expiré.');
    fakeRandom.next = [0.5];
    expect(await child.run(() => codeOf(child))).toBe('550000');
    // The expired code's record goes when the new one is drawn, so one code is left for the child.
    expect(storedCodes()).toEqual(['550000']);
    await guardians.linkWithInviteCode(email, '550000');
    expect(settingsOf(child).guardian_email_secondary).toBe(email);
  });

  test('lets in one co-guardian at a time, of whom the others hear, until they step down or are removed', async () => {
    const { parent, child } = await family();
    const code = await child.run(() => codeOf(child));
    const [first, second] = [await kit.phone('parent'), await kit.phone('coach')];
    // Types the address in capitals and the code with spaces around it, both of which must be
    // accepted. The last argument answers whether the present co-guardian is to be replaced.
    const link = (who: typeof first, replaces = false) =>
      who.run(() => guardians.linkWithInviteCode(who.email.toUpperCase(), ` ${code} `, async () => replaces));
    await expect(guardians.linkWithInviteCode(parent.email, code)).rejects.toThrow('déjà le tuteur principal');
    await expect(link(child)).rejects.toThrow('Un tuteur doit être majeur.');

    expect(await link(first)).toBe(storedUser(kit, child).display_name);
    // Account writes fail from here until `repair`. Linking someone who is already co-guardian
    // must therefore succeed without writing the account.
    kit.failWrite('users');
    await link(first);
    kit.repair();
    // Declining the replacement is no error: nothing is returned and the first co-guardian stays.
    expect(await link(second)).toBeUndefined();
    expect(settingsOf(child).guardian_email_secondary).toBe(first.email);
    const noticesTo = () => kit.storedIn('guardian_notifications').map(notice => notice.guardian_email);
    // One notice about this child for each adult, to show whose are deleted when a co-guardian
    // goes.
    for (const { email } of [parent, first, second])
      kit.backend.records.set(`guardian_notifications/${email}`, { guardian_email: email, child_uid: child.uid });
    expect(await link(second, true)).toBe(storedUser(kit, child).display_name);
    expect(settingsOf(child).guardian_email_secondary).toBe(second.email);
    expect(noticesTo().sort()).toEqual([parent.email, second.email].sort());

    const told = () => kit.storedIn('push_outbox').map(push => [push.recipient_uid, push.guardians, push.body]);
    const joins = ({ email }: Person) => [child.uid, 'only', expect.stringContaining(`${email} suit ce compte`)];
    // Two, although `link` ran more often: neither the repeated link nor the declined replacement
    // tells anyone.
    expect(told()).toHaveLength(2);
    expect(told()).toEqual(expect.arrayContaining([joins(first), joins(second)]));

    await guardians.removeSecondaryGuardian(child.uid, parent.email);
    expect(settingsOf(child)).not.toHaveProperty('guardian_email_secondary');
    expect(noticesTo()).toEqual([parent.email]);
    // Removal also ends the code that was used, or the person removed could simply come back with
    // it.
    await expect(link(second, true)).rejects.toThrow('Aucun compte mineur ne correspond à ce code.');

    const newCode = await child.run(() => codeOf(child));
    await first.run(() => guardians.linkWithInviteCode(first.email, newCode));
    await first.run(() => guardians.removeSecondaryGuardian(child.uid, first.email));
    expect(settingsOf(child)).not.toHaveProperty('guardian_email_secondary');
    expect(told()).toContainEqual([child.uid, 'only', `${first.email} ne suit plus ce compte.`]);
    await expect(first.run(() => guardians.removeSecondaryGuardian(child.uid, first.email))).rejects.toThrow();
  });

  test('opens nothing from older settings, and can be guessed ten times in a day', async () => {
    // Holds the code only in its older settings, with no record under `family_codes`.
    await kit.person('player', childOf(parent, { guardian_invite_code: '482910' }));
    const { email } = await kit.signIn('parent');
    const guess = (code: string) => expect(guardians.linkWithInviteCode(email, code)).rejects;
    // Too short, too long, and with a letter. These don't use up any of the ten guesses, which the
    // loop below still has in full.
    for (const typed of ['48291', '4829100', '48291a']) await guess(typed).toThrow('Code invalide (6 chiffres).');
    // The first guess, 482910, is the very code in the older settings, and it gets the same answer
    // as the nine wrong ones.
    for (let digit = 0; digit < 10; digit++) await guess(`48291${digit}`).toThrow('Aucun compte mineur');
    await guess('482920').toThrow('Trop de codes essayés.');
    // A day later, and after a restart, guessing is open again.
    kit.passTime(24 * 60 * 60 * 1000);
    await kit.restart();
    await kit.signIn({ uid: '', email });
    await guess('482920').toThrow('Aucun compte mineur');
  });
});

test('a guardian follows their newest notices and marks them read', async () => {
  const { email } = await kit.signIn('parent');
  const store = (id: string, guardian_email: string, time: number) =>
    kit.backend.records.set(`guardian_notifications/${id}`, {
      guardian_email,
      read_at: null,
      created_at: new Date(time),
    });
  store('older', email, 1);
  store('newer', email, 2);
  store('foreign', 'other@korvel.test', 3);
  // Newest first, without the foreign notice. Title and type were never stored, so the reading
  // fills them in.
  expect(await guardians.listGuardianNotifications(email)).toMatchObject([
    { id: 'newer', event_title: 'Invitation équipe', type: 'minor_invite', read_at: null },
    { id: 'older' },
  ]);

  let live: GuardianNotification[] = [];
  const stop = guardians.subscribeGuardianNotifications(email, list => {
    live = list;
  });
  await guardians.markGuardianNotificationsRead(email);
  await until(() => expect(live.map(notice => notice.read_at)).toEqual([expect.any(Date), expect.any(Date)]));
  stop();
  // Nothing is unread any more, and the call must still resolve.
  await guardians.markGuardianNotificationsRead(email);

  const onForeign = jest.fn();
  // A notice is stored for this address, but it belongs to someone else. The listener gets an
  // empty list.
  guardians.subscribeGuardianNotifications('other@korvel.test', onForeign);
  await until(() => expect(onForeign).toHaveBeenLastCalledWith([]));
});

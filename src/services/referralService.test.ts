/*
 * Follows referral codes from the link or form that brings them to the claim and the list of
 * invitees. The tests drive the real service against the kit's backend and device store, then look
 * at the account records, the pending code on the device and the errors that a person would read.
 * The last test runs the same operations as the code's owner, as the invitee and outside both
 * phones, to see who may do what.
 */
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { deleteDoc, doc, getDoc, setDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { getErrorMessage } from '@/core/errors';
import { getStored, setStored } from '@/platform/deviceStore';
import { buildReferralLink, generateReferralCode, referralDocId } from './referralCodes';
import { referralService } from './referralService';

const kit = startKit();
const KEY = '@korvel/pending_referral_code';
const accountOf = (uid: string) => kit.backend.records.get(`users/${uid}`);

// A null stands for a link that brings no code. "ref" goes before "referral" even when it is
// empty, since an empty text is still a value to the ?? operator. Upper-casing turns "ß" into "SS"
// before the accented letter is dropped, hence STRASSE. ABC12 has 5 signs and ABCDEFG123456 has
// 13, just outside the 6 to 12 allowed. Text after "#" isn't part of the query, and "[korvel"
// makes the URL parser throw.
test.each([
  ['https://korvel.test/?ref=abcd2345', 'ABCD2345'],
  ['korvel://invitation?x=1&referral=ab-cd%2023+45#fin', 'ABCD2345'],
  [' /?referral=SECOND22&ref=FIRST1&ref=THIRD333 ', 'FIRST1'],
  ['?referral=stra%C3%9Fe-%C3%A9', 'STRASSE'],
  [buildReferralLink(' abcd-efgh 2345', 'https://korvel.test/'), 'ABCDEFGH2345'],
  ['https://korvel.test/?ref=&referral=ABCD2345', null],
  ['https://korvel.test/?ref=ABC12', null],
  ['https://korvel.test/?ref=ABCDEFG123456', null],
  ['https://korvel.test/#page?ref=ABCD2345', null],
  ['https://[korvel/?ref=ABCD2345', null],
  ['ABCD2345', null],
  ['', null],
])('the link %j brings the code %s', async (url, code) => {
  // The earlier code shows that a link without a valid code overwrites nothing.
  await setStored({ [KEY]: 'EARLIER1' });
  expect(await referralService.savePendingCodeFromUrl(url)).toBe(code);
  expect(await getStored(KEY)).toBe(code ?? 'EARLIER1');
});

test('a fresh code reaches both ends of its alphabet, and its link has one slash', () => {
  // Each draw is multiplied by the 32 signs and rounded down: 0 gives place 0, "A"; 0.25 gives
  // place 8, "J"; 0.999 gives 31.968, so place 31, "9", the last one.
  const draws = [0, 0.25, 0.5, 0.75, 0.999, 1 / 32, 13 / 32, 23 / 32];
  const code = generateReferralCode(() => draws.shift() ?? 0);
  expect(buildReferralLink(code, 'https://korvel.test/')).toBe('https://korvel.test/?ref=AJS29BPZ');
  expect(buildReferralLink(code, '')).toBe('');
});

test('an account keeps the code that it was given', async () => {
  const { uid } = await kit.signIn('coach');
  const { referral_code, referral_link } = await referralService.ensureCode();
  expect(referral_link).toBe(buildReferralLink(referral_code));
  // The second call has to return the code already on the account, not a new one.
  expect(await referralService.ensureCode()).toEqual({ referral_code: accountOf(uid)?.referral_code, referral_link });
});

// The columns are the role, the typed code, the code that the account ends up with, and what is
// still pending. LINK2345 is pending at the start of each case. "ab-12" shrinks to four signs, so
// it counts as not typed and the pending code is claimed. NOBODY22 is well formed but unknown, so
// its claim fails and the pending code survives. A parent isn't eligible: nothing is claimed and
// the pending code is dropped.
test.each([
  ['player', undefined, 'LINK2345', null],
  ['player', 'form-2345', 'FORM2345', null],
  ['player', 'ab-12', 'LINK2345', null],
  ['player', 'NOBODY22', undefined, 'LINK2345'],
  ['parent', 'FORM2345', undefined, null],
] as const)('a new %s who typed %s is brought by %s', async (role, codeFromForm, claimed, stillPending) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  for (const referral_code of ['LINK2345', 'FORM2345']) await kit.person('coach', { referral_code });
  await referralService.savePendingCode('link2345');
  const { uid } = await kit.signIn(role);
  // The catch turns a rejection into its message, so a success shows as undefined.
  const told = await referralService.bootstrapAfterSignup({ role, codeFromForm }).catch(getErrorMessage);
  expect(told).toBe(codeFromForm === 'NOBODY22' ? 'Ce code de parrainage n’existe pas.' : undefined);
  expect(accountOf(uid)?.referred_by_code).toBe(claimed);
  expect(accountOf(uid)?.referral_code !== undefined).toBe(role === 'player');
  expect(await referralService.getPendingCode()).toBe(stillPending);
  warn.mockRestore();
});

test('a claim that fails says why', async () => {
  // Nobody is signed in yet: a malformed code is turned down before the server is called.
  await expect(referralService.claimCode('ab-12')).rejects.toThrow('Code de parrainage invalide');
  await kit.signIn('player');
  await expect(referralService.claimCode('NOBODY22')).rejects.toThrow('Ce code de parrainage n’existe pas.');
});

test('the fifty newest invitees are listed, and a list out of reach is not an empty one', async () => {
  const { uid } = await kit.signIn('coach');
  // Day 51 of January rolls over to 20 February, so the dates keep rising and record 51 is the
  // newest. Record 1 is the one that the limit of fifty leaves out.
  for (let day = 1; day <= 51; day++)
    kit.backend.records.set(`referrals/${day}`, {
      referrer_uid: uid,
      invitee_uid: day,
      created_at: new Date(2026, 0, day),
    });
  const invitees = await referralService.listInvitees(uid);
  expect(invitees).toHaveLength(50);
  expect(invitees[0]).toEqual({
    id: '51',
    invitee_uid: '51',
    invitee_display_name: null,
    invitee_role: null,
    created_at: new Date(2026, 0, 51),
  });
  await kit.goOffline();
  // The list is asked of the server and not of a local cache, which is why being offline rejects.
  await expect(referralService.listInvitees(uid)).rejects.toThrow('Pas de réseau. Vérifiez votre connexion.');
});

test('a referral is read by the code’s owner alone, and written by no phone', async () => {
  const owner = await kit.phone('coach', { referral_code: 'COACH234' });
  const invitee = await kit.phone('player');
  await invitee.run(() => referralService.claimCode('COACH234'));
  const referral = (uid: string) => doc(requireDb(), 'referrals', referralDocId(owner.uid, uid));
  // The claim above has already created the referral, so "read" and "remove" aim at a record that
  // exists, while "invent" tries to add one for somebody who claimed nothing.
  const attempts = {
    list: () => referralService.listInvitees(owner.uid),
    read: () => getDoc(referral(invitee.uid)),
    invent: () => setDoc(referral('nobody'), { referrer_uid: owner.uid, invitee_uid: 'nobody' }),
    remove: () => deleteDoc(referral(invitee.uid)),
  };
  expect(await owner.run(() => allowed(attempts))).toEqual(['list', 'read']);
  expect(await invitee.run(() => allowed(attempts))).toEqual([]);
  expect(await allowed(attempts)).toEqual([]);
});

/** What operators browse, find and add up, however old it is. */
import { storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import { userFromFirestore } from '@/core/records/user';
import type { RowPage } from '@/core/usePages';
import { type AccountsWanted, readAccounts } from './accountLists';
import { adminService } from './adminService';
import { readClubs } from './clubLists';
import { countWaiting, readAccountsToReview } from './waiting';

const kit = startKit();
// The account signed in here is stored as well, so it counts in the totals of the tests below.
beforeEach(() => kit.signIn('admin'));

/**
 * Follows `next` from page to page until a page has none, so the tests see whole lists whatever
 * the page size.
 */
async function all<Row>(first: Promise<RowPage<Row>>): Promise<Row[]> {
  const { rows, next } = await first;
  return [...rows, ...(next ? await all(next()) : [])];
}
const names = async (wanted: AccountsWanted) =>
  (await all(readAccounts(wanted))).map(({ display_name }) => display_name);

// The rule runs on the device over every account, while the list comes from queries. The cases
// below vary role, status and single checks, so that a difference between the two shows up.
test('the server finds the same accounts to review as the rule', async () => {
  const unchecked = { is_verified: false, verification_status: 'PENDING' };
  // Builds one entry of `player_verification` under the given id; the cases use it to vary a
  // single check.
  const check = (id: string, status: string) => ({ player_verification: { [id]: { status } } });
  // An account with nothing to review in its general fields, so that only what is added to it can
  // bring it into the list.
  const none = { is_verified: false, verification_status: 'NOT_REQUIRED', onboarding_documents_submitted: false };
  for (const [role, over] of [
    ['coach', unchecked],
    ['club', { ...unchecked, onboarding_documents_submitted: false }],
    ['supporter', unchecked],
    ['player', { ...none, ...check('identity', 'pending') }],
    ['player', { ...none, ...check('club_license', 'pending') }],
    ['player', check('parental_consent', 'pending')],
    ['player', { verification_status: 'REJECTED', is_verified: false, ...check('parental_consent', 'pending') }],
    ['player', { ...none, ...check('identity', 'not_submitted') }],
    ['coach', { ...none, ...check('identity', 'pending') }],
    ['sponsor', { ...none, sponsor_approved: undefined }],
    ['sponsor', { ...none, verification_status: 'REJECTED' }],
  ] as const)
    await kit.person(role, over);
  // The expected ids come from the rule itself, applied to the stored records, and not from a list
  // written by hand.
  const expected = kit.backend.records
    .list('users')
    .filter(({ id, data }) => userNeedsAdminVerificationReview(userFromFirestore(id, data)))
    .map(({ id }) => id);
  // Pages of two for five accounts, so the result has to be gathered over several pages.
  const found = (await all(readAccountsToReview(2))).map(({ uid }) => uid);
  // Without a fixed number, two empty lists would agree and the test would pass.
  expect(expected).toHaveLength(5);
  // Sorted on both sides, because the order of the list isn't what is tested here.
  expect(found.sort()).toEqual(expected.sort());
  expect(await countWaiting()).toMatchObject({ verification: 5 });
});

test('an old account, switched off and without a date, is listed and found by any part of its name', async () => {
  // Enough accounts to push the old one beyond a short first page.
  for (let n = 0; n < 32; n++) await kit.person('player');
  await kit.person('coach', { display_name: 'Hélène Île', email: 'h.ile@korvel.test', is_active: false, city: 'Metz' });
  // Stored directly, not through `kit.person`, to get an account without a date of creation.
  kit.storeAccount('ancien', { display_name: 'Ancien', role: 'coach', email: 'ancien@korvel.test', is_active: false });
  // In turn: without accents, words in another order and case, part of the address, and the city.
  // Each must find this account and no other.
  for (const text of ['helene', 'ILE hél', 'h.ile@', 'metz']) expect(await names({ text })).toEqual(['Hélène Île']);
  // Both coaches are switched off, and one has no date, yet neither may be left out.
  expect((await names({ role: 'coach' })).sort()).toEqual(['Ancien', 'Hélène Île']);
  // 32 players, the two coaches and the operator who is signed in make 35.
  expect(await names({})).toHaveLength(35);
});

test('presidents are told from the other accounts of clubs', async () => {
  const { uid } = await kit.person('club', { display_name: 'Présidente' });
  await kit.person('club', { display_name: 'Secrétaire' });
  // Both accounts have the role 'club'; only this `owner_uid` makes one of them a president.
  storeClub(kit, 'lyon', { owner_uid: uid });
  expect(await names({ role: 'club', ownsClub: true })).toEqual(['Présidente']);
  expect(await names({ role: 'club', ownsClub: false })).toEqual(['Secrétaire']);
});

test('clubs come by name, all of them, and are found without accents', async () => {
  // n runs from 10 to 44, which makes 35 clubs, and the 18 with an even number are verified.
  for (let n = 10; n < 45; n++) storeClub(kit, `c${n}`, { name: `Club ${n}`, city: 'Lyon', verified: n % 2 === 0 });
  storeClub(kit, 'etoile', { name: 'Étoile de Bellecombe', city: 'Bellecombe', suspended: true });
  const listed = (await all(readClubs('', 'all'))).map(({ name }) => name);
  // The 35 numbered clubs and 'Étoile de Bellecombe' make 36.
  expect([listed.length, listed[0]]).toEqual([36, 'Club 10']);
  expect(await all(readClubs('', 'verified'))).toHaveLength(18);
  expect(await all(readClubs('', 'suspended'))).toMatchObject([{ id: 'etoile' }]);
  expect(await all(readClubs('etoile', 'all'))).toMatchObject([{ id: 'etoile' }]);
  // The text and the state must both match: this club is found by name but isn't verified.
  expect(await all(readClubs('etoile', 'verified'))).toEqual([]);
});

test('payment requests without a due date are listed last, and added up with the others', async () => {
  const { records } = kit.backend;
  // Months count from 0 in JavaScript, so these are days in January.
  const due = (day: number) => ({ due_at: new Date(2026, 0, day) });
  records.set('team_payment_requests/late', { amount_eur: 10, status: 'pending', ...due(1) });
  records.set('team_payment_requests/later', { amount_eur: 20, status: 'pending', ...due(9) });
  // Has neither a status nor a due date; it must still be listed, and it counts as pending below.
  records.set('team_payment_requests/open', { amount_eur: 30 });
  records.set('team_payment_requests/settled', { amount_eur: 45.5, status: 'paid' });
  records.set('team_payment_requests/void', { amount_eur: 100, status: 'cancelled' });
  const ids = (await adminService.listAllPaymentRequests()).map(({ id }) => id);
  // The latest due date comes first; the three without one follow in the order of their ids.
  expect(ids).toEqual(['later', 'late', 'open', 'settled', 'void']);
  // Pending adds up 10, 20 and 30, which includes the request without a status. The cancelled 100
  // appears in neither sum.
  expect(await adminService.readPaymentTotals()).toEqual({
    paid: { count: 1, euros: 45.5 },
    pending: { count: 3, euros: 60 },
  });
});

test('what somebody has published is removed from their record, and the log keeps it', async () => {
  const { uid } = await kit.person('coach');
  const { records } = kit.backend;
  const created_at = new Date(2026, 0, 1);
  records.set('recruitment_posts/p1', { author_uid: uid, title: 'Gardien', created_at });
  records.set('team_events/e1', { organizer_uid: uid, title: 'Match', starts_at: new Date(2026, 0, 3) });
  records.set('weekly_questions/2026-W01', { question: 'Votre but ?', created_at });
  // The answer carries no author field; the person's uid is the id of the document.
  records.set(`weekly_questions/2026-W01/responses/${uid}`, { body: 'Insulte', created_at: new Date(2026, 0, 2) });
  // By another author, so it must survive the removals.
  records.set('recruitment_posts/other', { author_uid: 'zoe', title: 'Ailier', created_at });
  const published = await adminService.listPublications(uid, 5);
  // Sorted by date across the collections: the match by its start on the 3rd, the answer on the
  // 2nd, the post on the 1st. The answer takes its title from the question above it.
  expect(published.map(({ title }) => title)).toEqual(['Match', 'Votre but ?', 'Gardien']);
  for (const publication of published) await adminService.removePublication(publication);
  expect(await adminService.listPublications(uid, 5)).toEqual([]);
  expect(kit.storedIn('recruitment_posts')).toHaveLength(1);
  // One entry for each of the three removals.
  expect(kit.storedIn('admin_audit_log')).toHaveLength(3);
});

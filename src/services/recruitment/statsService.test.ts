/*
 * Checks the platform's headline numbers for an operator, a member and a guest. The stored data is
 * chosen so that each rule of the count shows: an active account, an inactive one, an inactive
 * club, and an open and a closed post. Reading prefers the published document; without one, a
 * member gets a limited count and a guest gets zeros.
 */
import { storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { storePost } from '@tests/market';
import { REFUSED } from '@tests/refusals';
import { statsService } from './statsService';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

const ZEROS = { players: 0, coaches: 0, agents: 0, clubs: 0, recruitment_posts_open: 0 };
/**
 * The suspended coach and the closed post are missing, but the inactive club counts, since clubs
 * are counted without a filter.
 */
const COUNTS = { players: 60, coaches: 1, agents: 0, clubs: 1, recruitment_posts_open: 1 };

beforeEach(() => {
  // More players than the 50 at which a member's count stops, so that the two ways of counting
  // differ.
  for (let n = 0; n < 60; n++) kit.storeAccount(`player${n}`, { role: 'player', is_active: true });
  kit.storeAccount('coach', { role: 'coach', is_active: true });
  kit.storeAccount('suspended', { role: 'coach', is_active: false });
  storeClub(kit, 'lyon', { is_active: false });
  storePost(kit, 'open');
  storePost(kit, 'closed', { status: 'CLOSED' });
});

test('an operator counts everybody, and guests read what was published', async () => {
  const operator = await kit.phone('admin', { role: 'supporter' });
  // Read as a guest, before anything is published: there is no document, and counting needs an
  // account.
  expect(await statsService.getRecruitmentStats()).toEqual(ZEROS);
  expect(await operator.run(statsService.refreshAndPublishRecruitmentStats)).toEqual(COUNTS);
  expect(await statsService.getRecruitmentStats()).toEqual(COUNTS);
});

test('until then a member counts as far as a list goes, and can publish nothing', async () => {
  await kit.signIn('supporter');
  // Only the players exceed the limit for each role; the other numbers are complete.
  expect(await statsService.getRecruitmentStats()).toEqual({ ...COUNTS, players: 50 });
  await expect(statsService.refreshAndPublishRecruitmentStats()).rejects.toMatchObject(REFUSED);
  await expect(statsService.publishRecruitmentStats(COUNTS)).rejects.toMatchObject(REFUSED);
});

test('what the published document lacks is 0, not counted', async () => {
  await kit.signIn('supporter');
  // The text "12" is read as 12, and a word as 0. The member could count the missing numbers, but
  // a document that exists is taken as it is.
  kit.backend.records.set('platform_stats/recruitment', { players: '12', clubs: 'beaucoup' });
  expect(await statsService.getRecruitmentStats()).toEqual({ ...ZEROS, players: 12 });
});

// One failed count makes every number 0, since they are awaited together. A refusal is expected
// and stays silent; other failures are logged.
test.each([
  ['PERMISSION_DENIED', 0],
  ['FAILED_PRECONDITION', 1],
])('a count that ends with %s gives zeros and %i log lines', async (status, lines) => {
  await kit.signIn('supporter');
  const log = jest.spyOn(console, 'warn').mockImplementation();
  kit.refuseQuery('clubs', status);
  expect(await statsService.getRecruitmentStats()).toEqual(ZEROS);
  // Picks out the service's own line, so other warnings don't disturb the count.
  expect(log.mock.calls.filter(([line]) => line === '[statsService] Erreur lecture stats:')).toHaveLength(lines);
});

/** The collections that operators work through in their console. */
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { deleteDoc, updateDoc } from 'firebase/firestore';

const kit = startKit();

const READ = [
  'team_payment_requests',
  'shop_orders',
  'community_reels',
  'reel_reports',
  'platform_feed',
  'weekly_questions/2026-W10/responses',
  'stage_offers',
  'stage_applications',
  'tournaments',
  'club_cameras',
  'platform_stats_daily',
  'traffic_stats_daily',
  'beta_waitlist',
];
/**
 * The names here and in `DELETED` have to be in `READ` too, because the test stores a record `one`
 * just for the collections in `READ`.
 */
const CHANGED = ['team_payment_requests', 'shop_orders', 'community_reels', 'stage_offers'];
const DELETED = ['team_payment_requests', 'community_reels', 'reel_reports', 'platform_feed', 'tournaments'];

/** Somebody else's records, with nothing in them that would let a member in. */
const attempts = () => ({
  ...Object.fromEntries(READ.map(name => [`read ${name}`, () => list(name)])),
  ...Object.fromEntries(
    CHANGED.map(name => [`change ${name}`, () => updateDoc(at(`${name}/one`), { status: 'paid' })]),
  ),
  ...Object.fromEntries(DELETED.map(name => [`delete ${name}`, () => deleteDoc(at(`${name}/one`))])),
});

test('operators work on these records, and a verified club can neither change nor delete them', async () => {
  for (const name of READ) kit.backend.records.set(`${name}/one`, { status: 'pending' });
  await kit.signIn('club');
  // What a club may read isn't settled here: the reads are filtered out, and nothing else may have
  // gone through.
  expect((await allowed(attempts())).filter(name => !name.startsWith('read '))).toEqual([]);
  await kit.signIn('admin');
  // The keys come from a second set of attempts that is not run, so operators must succeed with
  // each entry of the three lists, including those added later.
  expect(await allowed(attempts())).toEqual(Object.keys(attempts()));
});

/*
 * Checks how members' reels are submitted and listed, against the backend that the kit starts. The
 * tests sign somebody in or write records directly, call the service, and then look at the stored
 * reels and at the operators' log. Together they cover the order and number of listed reels, the
 * input that must leave nothing behind, and a refused query.
 */
import { startKit } from '@tests/kit';
import { communityReelsService, type NewCommunityReel } from './communityReelsService';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

/**
 * The uid is part of the encoded path, where %2F stands for a slash: community_reels/uid/1.mp4.
 */
const addressOf = (uid: string) =>
  `http://127.0.0.1:8790/v0/b/korvel-local.files/o/community_reels%2F${uid}%2F1.mp4?alt=media&token=t`;

/**
 * Gives a submit whose defaults are valid, so that a test overrides just the field it is about.
 * The spaces around the caption are there to show that it is stored trimmed.
 */
async function author() {
  const { uid, email } = await kit.signIn('player', { display_name: 'Ana' });
  const submit = (over: Partial<NewCommunityReel> = {}) =>
    communityReelsService.submit(
      uid,
      'Ana',
      { caption: ' Lucarne ', video_url: addressOf(uid), theme: 'motivation', ...over },
      email,
    );
  return { uid, submit };
}

test('a reel waits for the operators, who find it in their log', async () => {
  const { uid, submit } = await author();
  const id = await submit();
  expect(kit.backend.records.get(`community_reels/${id}`)).toMatchObject({
    author_uid: uid,
    caption: 'Lucarne',
    theme: 'motivation',
    status: 'pending',
    club_id: null,
  });
  // The entry carries the id of the new reel, which is how the two are linked.
  expect(kit.storedIn('admin_audit_log')).toMatchObject([
    { action: 'reel_submitted', target_id: id, summary: 'Nouveau reel en attente de validation · Ana' },
  ]);
  expect(await communityReelsService.listApproved()).toEqual([]);
});

test('nothing is stored without a caption or a video', async () => {
  const { submit } = await author();
  await expect(submit({ caption: '  ' })).rejects.toThrow('Ajoutez une légende.');
  await expect(submit({ video_url: ' ' })).rejects.toThrow('Vidéo manquante.');
  // Both refusals come before the first write, so neither the reel nor its log entry exists.
  expect([kit.storedIn('community_reels'), kit.storedIn('admin_audit_log')]).toEqual([[], []]);
});

test('guests get the newest approved reels, and hear when there was no answer', async () => {
  // Months count from 0, so 2 is March. The records hold just what the query and the order need.
  const store = (id: string, status: string, day: number) =>
    kit.backend.records.set(`community_reels/${id}`, { status, created_at: new Date(2026, 2, day) });
  store('old', 'approved', 1);
  store('newest', 'approved', 9);
  store('new', 'approved', 8);
  store('waiting', 'pending', 10);
  // The reel of day 10 is the newest but still pending, and the limit of 2 then cuts off day 1.
  expect((await communityReelsService.listApproved(2)).map(({ id }) => id)).toEqual(['newest', 'new']);

  jest.spyOn(console, 'warn').mockImplementation();
  // A refused query has to reject, since an empty list would look like a day without reels.
  kit.refuseQuery('community_reels');
  await expect(communityReelsService.listApproved()).rejects.toThrow();
});

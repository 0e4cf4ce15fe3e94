/*
 * Covers follows through followsService, whose own checks throw or return an empty list, and then
 * through direct Firestore writes that only the access rules can stop. Each test signs in a
 * supporter first, since the service compares the follower with the signed-in account.
 */
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { doc, getDoc, serverTimestamp, setDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { followsService } from './followsService';

const kit = startKit();

test('a player is followed and unfollowed, by the signed-in account only', async () => {
  const { uid } = await kit.signIn('supporter');
  expect(await followsService.toggle(uid, 'player', 'ana', 'Ana · Milieu')).toBe(true);
  expect(await followsService.isFollowing(uid, 'player', 'ana')).toBe(true);
  expect(await followsService.listByFollower(uid)).toMatchObject([
    { target_type: 'player', target_id: 'ana', target_label: 'Ana · Milieu' },
  ]);
  // Following twice must neither fail nor undo the follow. Both calls address the same document,
  // so the single toggle after it is enough to remove it, and the unfollow after that finds
  // nothing left to do.
  await followsService.follow(uid, 'player', 'ana'); // on a second phone
  expect(await followsService.toggle(uid, 'player', 'ana')).toBe(false);
  await followsService.unfollow(uid, 'player', 'ana');
  expect(await followsService.listByFollower(uid)).toEqual([]);

  await expect(followsService.follow('somebody', 'player', 'ana')).rejects.toThrow('Suivi non autorisé.');
  await expect(followsService.follow(uid, 'player', '')).rejects.toThrow('Suivi invalide.');
  expect(await followsService.listByFollower('somebody')).toEqual([]);
});

test('only players can be followed, under the follower’s own name', async () => {
  const other = await kit.person('supporter');
  kit.backend.records.set(`follows/${other.uid}__player__ana`, { follower_uid: other.uid });
  const { uid } = await kit.signIn('supporter');
  // Returns a function, so nothing is written until `allowed` runs the attempt. Id and fields are
  // given separately to let them disagree: an id containing 'club' with the type 'player' must be
  // refused.
  const follow = (id: string, follower_uid: string, target_type: string, target_id: string) => () =>
    setDoc(doc(requireDb(), 'follows', id), { follower_uid, target_type, target_id, created_at: serverTimestamp() });
  expect(
    await allowed({
      'a player': follow(`${uid}__player__ana`, uid, 'player', 'ana'),
      'a club': follow(`${uid}__club__lyon`, uid, 'club', 'lyon'),
      'a club under a player’s type': follow(`${uid}__club__lyon`, uid, 'player', 'lyon'),
      'for somebody else': follow(`${other.uid}__player__eva`, other.uid, 'player', 'eva'),
      'a look at another’s': () => getDoc(doc(requireDb(), `follows/${other.uid}__player__ana`)),
    }),
  ).toEqual(['a player']);
});

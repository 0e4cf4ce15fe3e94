/** The deployed access rules of files, asked as phones ask them: through the client SDK. */

import { startKit } from '@tests/kit';
import { getDownloadURL, listAll, ref, type StorageReference, uploadBytes } from 'firebase/storage';
import { getFirebaseStorage } from '@/core/backend/files';

const kit = startKit();
/**
 * The code that Firebase Storage gives when the rules say no. A missing file has a code of its
 * own, so comparing with this one doesn't mistake absence for refusal.
 */
const REFUSED = 'storage/unauthorized';

function file(path: string): StorageReference {
  const storage = getFirebaseStorage();
  if (!storage) throw new Error('No file storage in this test');
  return ref(storage, path);
}
/**
 * Eight zero bytes are enough: the tests vary the path and the declared type, not the content.
 */
const upload = (path: string, contentType: string) => uploadBytes(file(path), new Uint8Array(8), { contentType });
/**
 * Turns success into `done` and failure into its error code, so that refusals can be compared as
 * values, also several at once, without a rejection ending the test.
 */
const outcome = (attempt: Promise<unknown>) =>
  attempt.then(
    () => 'done',
    ({ code }) => code,
  );

// `ME` stands for the caller's uid, known only after signing in. Ending and declared type needn't
// match, as the `.mp4` sent as `video/quicktime` shows. What counts in the refused rows is another
// owner, a type the folder doesn't take, an unknown folder or a missing owner folder.
it.each([
  ['avatars/ME/1.jpg', 'image/jpeg', 'done'],
  ['gallery/ME/1.heic', 'image/heic', 'done'],
  ['feed/ME/1.png', 'image/png', 'done'],
  ['highlights/ME/1.mp4', 'video/quicktime', 'done'],
  ['community_reels/ME/1.mp4', 'video/mp4', 'done'],
  ['player_activity_thumbnails/ME/a1.jpg', 'image/jpeg', 'done'],
  ['voice_reflections/ME/a1-1.m4a', 'audio/m4a', 'done'],
  ['documents/ME/id_1.pdf', 'application/pdf', 'done'],
  ['personal_vault/ME/id_1.jpg', 'image/jpeg', 'done'],
  ['medical_vault/ME/scan_1.pdf', 'application/pdf', 'done'],
  ['avatars/another/1.jpg', 'image/jpeg', REFUSED],
  ['medical_vault/another/scan_1.pdf', 'application/pdf', REFUSED],
  ['avatars/ME/1.svg', 'image/svg+xml', REFUSED],
  ['avatars/ME/1.html', 'text/html', REFUSED],
  ['highlights/ME/1.jpg', 'image/jpeg', REFUSED],
  ['elsewhere/ME/1.jpg', 'image/jpeg', REFUSED],
  ['avatars/1.jpg', 'image/jpeg', REFUSED],
])('people upload %s as %s: %s', async (path, contentType, expected) => {
  const { uid } = await kit.signIn('player');
  expect(await outcome(upload(path.replace('ME', uid), contentType))).toBe(expected);
});

it('shows what is shared to members, and the rest to its owner and administrators', async () => {
  const { uid } = await kit.signIn('player');
  const shown = `avatars/${uid}/1.jpg`;
  const folders = ['documents', 'personal_vault', 'medical_vault', 'player_activity_thumbnails'];
  const secret = folders.map(folder => `${folder}/${uid}/1.jpg`);
  for (const path of [shown, ...secret]) await upload(path, 'image/jpeg');
  const waiting = `community_reels/${uid}/1.mp4`;
  await upload(waiting, 'video/mp4');
  const still = `player_activity_thumbnails/${uid}/a1.jpg`;
  await upload(still, 'image/jpeg');
  // Has to come before `all` is built, which takes one expected result from each path in `secret`.
  // `seen` reads the list when it is called.
  secret.push(waiting, still);
  const seen = () => Promise.all([shown, ...secret].map(path => outcome(getDownloadURL(file(path)))));
  const all = ['done', ...secret.map(() => 'done')];

  expect(await seen()).toEqual(all);
  await kit.signIn('coach');
  expect(await seen()).toEqual(['done', ...secret.map(() => REFUSED)]);
  // Being able to open a picture whose path is known doesn't include listing the folder it lies
  // in.
  expect(await outcome(listAll(file(`avatars/${uid}`)))).toBe(REFUSED);
  await kit.signIn('admin');
  expect(await seen()).toEqual(all);
  await kit.signOut();
  // Signed out, even the shared avatar is closed.
  expect(await seen()).toEqual(all.map(() => REFUSED));
});

it('takes no file from a deactivated account, and has none for an unconfirmed address', async () => {
  const owner = await kit.signIn('player');
  // Succeeds while the account is active, so the refusal after the next line is due to the
  // deactivation. The file also serves as the one that the unconfirmed caller can't open.
  await upload(`avatars/${owner.uid}/1.jpg`, 'image/jpeg');
  kit.backend.records.update(`users/${owner.uid}`, { is_active: false });
  expect(await outcome(upload(`avatars/${owner.uid}/2.jpg`, 'image/jpeg'))).toBe(REFUSED);

  const stranger = await kit.person('player');
  // Changed before signing in, because Firebase writes this flag into the ID token when it is
  // issued.
  kit.backend.accounts.update(stranger.uid, { emailVerified: false });
  await kit.signIn(stranger);
  expect(await outcome(upload(`documents/${stranger.uid}/id_1.jpg`, 'image/jpeg'))).toBe(REFUSED);
  expect(await outcome(getDownloadURL(file(`avatars/${owner.uid}/1.jpg`)))).toBe(REFUSED);
});

it('lets a new thumbnail replace the old one, but no proof of identity and no reel that an operator may have seen', async () => {
  const { uid } = await kit.signIn('player');
  const twice = async (path: string, type = 'image/jpeg') => {
    // Not wrapped in `outcome`, so a refused first upload fails the test. A refusal that is
    // returned therefore comes from the second upload, which overwrites the first.
    await upload(path, type);
    return outcome(upload(path, type));
  };
  expect(await twice(`player_activity_thumbnails/${uid}/a1.jpg`)).toBe('done');
  expect(await twice(`documents/${uid}/id_1.jpg`)).toBe(REFUSED);
  expect(await twice(`community_reels/${uid}/1.mp4`, 'video/mp4')).toBe(REFUSED);
});

/** The address of a proof, under a project named like a hosted one. The services' tests cover the local backend's. */
import { startKit } from '@tests/kit';
import { isAllowed } from '@tests/refusals';
import { at } from '@tests/rules';
import { serverTimestamp, setDoc } from 'firebase/firestore';

const kit = startKit({ project: 'korvel-prod' });
/**
 * ME marks where the sender's uid belongs. The path is a single encoded segment, in which %2F
 * stands for a slash: documents/ME/id_17.pdf.
 */
const OWN =
  'https://firebasestorage.googleapis.com/v0/b/korvel-prod.firebasestorage.app/o/documents%2FME%2Fid_17.pdf?alt=media&token=4f-a1';

// Most rows derive from the valid address by one replacement, so each tests one part of it.
// 'korvel-prod-2' and 'googleapis.com.evil.test' both begin like the right name, so a comparison
// of beginnings would let them pass.
test.each([
  ['the sender’s own upload', OWN, true],
  ['the same in an older default bucket', OWN.replace('firebasestorage.app', 'appspot.com'), true],
  ['another site', OWN.replace('googleapis.com', 'googleapis.com.evil.test'), false],
  ['another site that quotes ours', `https://evil.test/?${OWN}`, false],
  ['another project’s bucket', OWN.replace('korvel-prod', 'korvel-prod-2'), false],
  ['somebody else’s proof', OWN.replace('ME', 'another'), false],
  ['a way out of the folder', OWN.replace('id_17.pdf', '../avatars%2FME%2F1.jpg'), false],
  ['a file that can be replaced', OWN.replace('documents', 'player_activity_thumbnails'), false],
  ['a local backend', OWN.replace(/^.*\.app/, 'http://evil.test:80/v0/b/korvel-local.files'), false],
])('a proof that points to %s', async (_where, address, expected) => {
  const { uid } = await kit.signIn('coach');
  // The uid is known only after the sign-in, so it is filled in here. The row about somebody
  // else's proof has no ME left and keeps 'another'.
  const proof = { type: 'diploma', storage_url: address.replaceAll('ME', uid), uploaded_at: serverTimestamp() };
  expect(await isAllowed(setDoc(at(`users/${uid}/documents/first`), proof))).toBe(expected);
});

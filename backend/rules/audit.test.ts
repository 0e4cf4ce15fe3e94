/** The deployed access rules of the operators' log, asked as phones ask them: through the client SDK. */

import { type Person, startKit } from '@tests/kit';
import { REFUSED } from '@tests/refusals';
import { addDoc, collection, deleteDoc, doc, getDoc, getDocs, serverTimestamp, setDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();
const log = () => collection(requireDb(), 'admin_audit_log');
/** A member's entry bears its reel's id. */
const entryAt = (id: string) => doc(log(), id);

/** The entry about a reel that this person has really submitted. */
function submissionOf({ uid, email }: Person) {
  // Both reels go straight into the backend, past the rules. The foreign one has to exist as well,
  // so that its refusal is due to its author and not to a missing reel.
  kit.backend.records.set('community_reels/own', { author_uid: uid });
  kit.backend.records.set('community_reels/foreign', { author_uid: 'another' });
  return {
    action: 'reel_submitted',
    actor_uid: uid,
    actor_email: email.toUpperCase(),
    target_type: 'community_reel',
    target_id: 'own',
    summary: 'Nouveau reel en attente de validation · Léa',
    created_at: serverTimestamp(),
  };
}

describe('a user', () => {
  it.each([
    ['with their address', {}],
    ['without one', { actor_email: undefined }],
  ])('adds the submission of their own reel %s', async (_how, change) => {
    // The entry gives the address in capitals and is still accepted, so the comparison with the
    // account's address doesn't depend on case.
    const entry = submissionOf(await kit.signIn('player'));
    // The second row sends actor_email as undefined. The SDK throws on undefined by default, so
    // this needs a database that is set to ignore such values.
    await setDoc(entryAt('own'), { ...entry, ...change });
    expect(kit.storedIn('admin_audit_log')).toHaveLength(1);
  });

  it.each([
    ['another action', { action: 'reel_approved' }],
    ['another kind of target', { target_type: 'user' }],
    ['another actor', { actor_uid: 'another' }],
    ['the console as actor', { actor_uid: 'admin' }],
    ['the address of an operator', { actor_email: 'admin@korvel.test' }],
    ['the reel of somebody else', { target_id: 'foreign' }],
    ['a reel that does not exist', { target_id: 'none' }],
    ['a time of their choice', { created_at: new Date(2099, 0, 1) }],
    ['an endless summary', { summary: 'a'.repeat(501) }],
    ['a field of their own', { pinned: true }],
  ])('adds no entry with %s', async (_what, change) => {
    // Each row changes or adds a single field of an entry that is otherwise accepted, which leaves
    // that field as the reason for the refusal.
    const entry = { ...submissionOf(await kit.signIn('player')), ...change };
    // The document's id follows target_id, so in the rows about foreign and none the id and the
    // content agree and a mismatch can't be what gets refused.
    await expect(setDoc(entryAt(entry.target_id), entry)).rejects.toMatchObject(REFUSED);
  });

  it('adds one entry for each reel', async () => {
    const entry = submissionOf(await kit.signIn('player'));
    await setDoc(entryAt('own'), entry);
    // Writing to the same id again counts as an update, and addDoc draws a random id that isn't
    // the reel's. With both ways shut, a reel has one entry at most.
    await expect(setDoc(entryAt('own'), entry)).rejects.toMatchObject(REFUSED);
    await expect(addDoc(log(), entry)).rejects.toMatchObject(REFUSED);
  });

  it('reads nothing, not even their own entry, and adds nothing once signed out', async () => {
    const entry = submissionOf(await kit.signIn('player'));
    await setDoc(entryAt('own'), entry);
    await expect(getDoc(entryAt('own'))).rejects.toMatchObject(REFUSED);
    await expect(getDocs(log())).rejects.toMatchObject(REFUSED);
    await kit.signOut();
    // If the entry stayed, this write would be an update and refused for that alone. Once it is
    // gone, being signed out is the only difference from the write that succeeded.
    kit.backend.records.delete('admin_audit_log/own');
    await expect(setDoc(entryAt('own'), entry)).rejects.toMatchObject(REFUSED);
  });
});

it('lets operators read, and add entries in their own name or the console’s, at the present time', async () => {
  // An operator isn't held to the submission of a reel: another action and kind of target pass,
  // under the random ids of addDoc.
  const entry = { ...submissionOf(await kit.signIn('admin')), action: 'club_deleted', target_type: 'club' };
  await addDoc(log(), entry);
  await addDoc(log(), { ...entry, actor_uid: 'admin' });
  await expect(addDoc(log(), { ...entry, actor_uid: 'another' })).rejects.toMatchObject(REFUSED);
  await expect(addDoc(log(), { ...entry, created_at: new Date(2020, 0, 1) })).rejects.toMatchObject(REFUSED);
  // Two of the four attempts were accepted, and the refused ones left nothing behind.
  expect((await getDocs(log())).size).toBe(2);
});

it.each(['player', 'admin'] as const)('lets nobody change or remove an entry (%s)', async who => {
  const entry = submissionOf(await kit.signIn(who));
  const stored = entryAt('own');
  // This write has to succeed first, since the next two are about an entry that is already stored.
  await setDoc(stored, entry);
  await expect(setDoc(stored, { ...entry, summary: 'Rien' })).rejects.toMatchObject(REFUSED);
  await expect(deleteDoc(stored)).rejects.toMatchObject(REFUSED);
});

/** What the service never sends: reels that approve themselves, foreign files and other people's names. */
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import {
  addDoc,
  collection,
  type DocumentData,
  deleteDoc,
  getDoc,
  serverTimestamp,
  updateDoc,
  where,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

/**
 * These tests send raw client writes and reads on community_reels and reel_reports, and compare
 * the names of the attempts that got through with an expected list. Each test starts from a
 * document that is accepted as it stands and changes one thing per attempt, so a refusal points at
 * that change. Whoever signed in last is the person being judged, and before the first sign-in
 * that is a guest.
 */
const kit = startKit();
const add = (name: string, fields: DocumentData) => addDoc(collection(requireDb(), name), fields);

/**
 * The owner's uid is a segment of the encoded path: for the uid 'ana' the object is
 * community_reels/ana/1.mp4, because %2F is an encoded slash. An address made for another uid
 * therefore differs from an own one in that segment alone.
 */
const addressOf = (uid: string, host = '127.0.0.1:8790') =>
  `http://${host}/v0/b/korvel-local.files/o/community_reels%2F${uid}%2F1.mp4?alt=media&token=a-b`;

/**
 * The author_name has to match the display name given at sign-in, or even the unchanged reel would
 * be refused and the other refusals would prove nothing.
 */
const reelOf = (uid: string) => ({
  author_uid: uid,
  author_name: 'Ana',
  club_id: null,
  video_url: addressOf(uid),
  poster_url: null,
  caption: 'Lucarne',
  theme: 'skills',
  status: 'pending',
  created_at: serverTimestamp(),
  updated_at: serverTimestamp(),
});

test('members publish their own uploads, which start pending', async () => {
  const { uid } = await kit.signIn('player', { display_name: 'Ana' });
  // Returns a function, so nothing is written until the attempt is run. The change is spread last
  // and overrides the valid fields.
  const publish = (change: DocumentData) => () => add('community_reels', { ...reelOf(uid), ...change });
  const names = await allowed({
    own: publish({}),
    approved: publish({ status: 'approved' }),
    'in another’s name': publish({ author_uid: 'somebody' }),
    'under another name': publish({ author_name: 'Le Président' }),
    'for another’s club': publish({ club_id: 'lyon' }),
    'another’s file': publish({ video_url: addressOf('somebody') }),
    'from elsewhere': publish({ video_url: 'https://example.com/1.mp4' }),
    'with a picture from elsewhere': publish({ poster_url: 'https://example.com/1.jpg' }),
    'without words': publish({ caption: '' }),
    'too long': publish({ caption: 'a'.repeat(221) }),
  });
  expect(names).toEqual(['own']);

  // This reel is complete and carries the supporter's own uid and name, which leaves the role as
  // the reason for refusing it.
  const supporter = await kit.signIn('supporter', { display_name: 'Ana' });
  expect(await allowed({ 'a supporter’s': () => add('community_reels', reelOf(supporter.uid)) })).toEqual([]);
});

test('a child’s clip tells guests neither the full name nor the club', async () => {
  const club_id = 'lyon';
  // The age is what differs from the first test, where the unshortened display name was accepted.
  // The club attempt keeps the accepted 'Léa M.' and so fails for its club_id.
  const { uid } = await kit.signIn('player', { display_name: 'Léa Martin', profile: { club_id, age: 14 } });
  const publish = (change: DocumentData) => () => add('community_reels', { ...reelOf(uid), ...change });
  const names = await allowed({
    'first name and initial': publish({ author_name: 'Léa M.' }),
    'full name': publish({ author_name: 'Léa Martin' }),
    'another name': publish({ author_name: 'Ana' }),
    club: publish({ author_name: 'Léa M.', club_id }),
  });
  expect(names).toEqual(['first name and initial']);
});

test('guests see what an operator has approved, and only operators decide', async () => {
  for (const status of ['approved', 'pending', 'rejected'])
    kit.backend.records.set(`community_reels/${status}`, { author_uid: 'ana', status });
  // The same attempts run three times on the same records. Approving and deleting succeed only in
  // the operator's pass, which therefore has to come last.
  const attempts = {
    'the approved': () => list('community_reels', where('status', '==', 'approved')),
    'an approved one': () => getDoc(at('community_reels/approved')),
    // Firestore refuses a query that could return a forbidden document instead of filtering its
    // result, so guests must ask for the approved status explicitly.
    all: () => list('community_reels'),
    'a pending one': () => getDoc(at('community_reels/pending')),
    approve: () => updateDoc(at('community_reels/pending'), { status: 'approved' }),
    remove: () => deleteDoc(at('community_reels/rejected')),
  };
  expect(await allowed(attempts)).toEqual(['the approved', 'an approved one']);
  await kit.signIn('coach');
  expect(await allowed(attempts)).toEqual(['the approved', 'an approved one']);
  await kit.signIn('admin');
  expect(await allowed(attempts)).toEqual(Object.keys(attempts));
});

test('members report in their own name, and only operators read it', async () => {
  const { uid } = await kit.signIn('parent');
  const reported = { bookmark_key: 'korvel-r1-ana', reason: 'Contenu inapproprié', source_url: addressOf('ana') };
  // The change comes after reporter_uid, which lets an attempt replace the signed-in reporter.
  const report = (change: DocumentData) => () =>
    add('reel_reports', { ...reported, reporter_uid: uid, created_at: serverTimestamp(), ...change });
  const names = await allowed({
    own: report({}),
    'another’s': report({ reporter_uid: 'somebody' }),
    'too long': report({ reason: 'a'.repeat(501) }),
    read: () => list('reel_reports'),
  });
  expect(names).toEqual(['own']);
});

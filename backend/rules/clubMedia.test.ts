/** A club's cameras, filmed matches and shared files: filled by its staff, and no other club's business. */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { AUTOMATIC, at, list } from '@tests/rules';
import { deleteDoc, serverTimestamp, setDoc, updateDoc, where } from 'firebase/firestore';
import { deleteObject, getDownloadURL, ref, uploadBytes } from 'firebase/storage';
import { getFirebaseStorage } from '@/core/backend/files';

const kit = startKit();

const SHARED = 'team_vault/lyon/1_plan.pdf';

/**
 * By default a record that a member of staff may add. The attempts that must fail pass a single
 * changed field in over, so that field is what gets refused.
 */
const teamFile = (uploaded_by: string, over = {}) => ({
  club_id: 'lyon',
  title: 'Plan de jeu',
  storage_path: SHARED,
  download_url: null,
  uploaded_by,
  uploaded_by_name: 'Zoé',
  created_at: serverTimestamp(),
  ...over,
});

function vault(path: string) {
  const storage = getFirebaseStorage();
  // Fails at once with a clear message when storage isn't set up, before a missing storage could
  // be confused with a refused file.
  if (!storage) throw new Error('No file storage in this test');
  return ref(storage, path);
}
/** File storage has a code of its own for a refusal. */
const asRefusal = (attempt: Promise<unknown>) =>
  attempt.catch(failure => {
    // Only storage/unauthorized is turned into the code that Firestore uses for a refusal, so that
    // allowed can judge both kinds of attempt alike. Any other failure goes on unchanged and isn't
    // counted as a refusal.
    if (failure.code !== 'storage/unauthorized') throw failure;
    throw Object.assign(failure, { code: 'permission-denied' });
  });
const upload = (path: string, contentType = 'application/pdf') =>
  asRefusal(uploadBytes(vault(path), new Uint8Array(8), { contentType }));

beforeEach(async () => {
  storeClub(kit, 'lyon');
  for (const name of ['club_match_videos', 'club_cameras', 'team_documents'])
    kit.backend.records.set(`${name}/one`, { club_id: 'lyon', created_by_uid: 'boss' });
  // Unlike the records above, the shared file goes through the rules of the file storage, so
  // somebody who may upload has to be signed in first. Each test then signs in its own person.
  await kit.signIn('coach', inClub('lyon'));
  await upload(SHARED);
});

const MEMBER = ['read videos', 'read files', 'open a file'];
/**
 * Both lists keep the order of the attempts below, since toEqual compares lists place by place.
 */
const STAFF = [
  'read videos',
  'read cameras',
  'read files',
  'open a file',
  'add a video',
  'change a video',
  'delete a video',
  'add a camera',
  'add a file',
  'upload',
];

it.each([
  ['player', inClub('lyon'), MEMBER],
  ['coach', inClub('lyon'), STAFF],
  ['coach', { ...inClub('lyon'), is_active: false }, []],
  ['coach', inClub('paris'), []],
  ['player', {}, []],
] as const)('a %s (%j) may %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  const ofLyon = where('club_id', '==', 'lyon');
  const mine = { club_id: 'lyon', created_by_uid: uid };
  // What stands in neither list is refused to staff too: acting as somebody else, taking a video
  // or camera over, giving a video away, or pointing a file's record to another folder or an
  // outside link. The stored file record has no uploaded_by, so the coach isn't its author and
  // can't delete it.
  const attempts = {
    'read videos': () => list('club_match_videos', ofLyon),
    'read cameras': () => list('club_cameras', ofLyon),
    'read files': () => list('team_documents', ofLyon),
    'open a file': () => asRefusal(getDownloadURL(vault(SHARED))),
    'add a video': () => setDoc(at(`club_match_videos/${AUTOMATIC}`), mine),
    'add a video as somebody else': () => setDoc(at('club_match_videos/b'), { ...mine, created_by_uid: 'boss' }),
    'change a video': () => updateDoc(at('club_match_videos/one'), { status: 'ready' }),
    'delete a video': () => deleteDoc(at('club_match_videos/one')),
    'take over a video': () => updateDoc(at('club_match_videos/one'), { created_by_uid: uid }),
    'take over a camera': () => updateDoc(at('club_cameras/one'), { created_by_uid: uid }),
    'give a video away': () => updateDoc(at('club_match_videos/one'), { club_id: 'paris' }),
    'add a camera': () => setDoc(at(`club_cameras/${AUTOMATIC}`), mine),
    'add a file': () => setDoc(at(`team_documents/${AUTOMATIC}`), teamFile(uid)),
    'add a file from elsewhere': () =>
      setDoc(at('team_documents/b'), teamFile(uid, { storage_path: 'medical_vault/x/1.pdf' })),
    'add a link': () => setDoc(at('team_documents/b'), teamFile(uid, { download_url: 'https://ailleurs.test' })),
    'delete a record': () => deleteDoc(at('team_documents/one')),
    // A new path is accepted, whereas the path of SHARED already holds a file, and replacing it is
    // refused. A web page is refused although its type is written partly in capitals and with a
    // charset behind it.
    upload: () =>
      upload('team_vault/lyon/2_plan.docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'),
    'replace a file': () => upload(SHARED),
    'upload a page': () => upload('team_vault/lyon/3_page.html', 'text/HTML; charset=utf-8'),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

it.each([
  ['its author', 'coach', ['delete the record', 'delete the file']],
  ['a colleague', 'coach', ['delete the file']],
  ['the club', 'club', ['delete the record', 'delete the file']],
  ['a player', 'player', []],
] as const)('lets %s %j', async (who, role, expected) => {
  const { uid } = await kit.signIn(role, inClub('lyon'));
  // The author's uid exists only after signing in, so the stored record is completed here. With
  // boss as uploader, everyone else in the rows counts as not being the author.
  kit.backend.records.update('team_documents/one', { uploaded_by: who === 'its author' ? uid : 'boss' });
  // The record and the file follow separate rules: a colleague may delete the file but not the
  // record, while the club's own account may delete both without having uploaded anything.
  expect(
    await allowed({
      'delete the record': () => deleteDoc(at('team_documents/one')),
      'delete the file': () => asRefusal(deleteObject(vault(SHARED))),
    }),
  ).toEqual(expected);
});

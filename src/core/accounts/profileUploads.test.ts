/*
 * Runs the profile service against the kit's backend and a fake file system, and judges it mainly
 * by what is left in the stored account. Avatars and the two limited media lists come first, then
 * verification documents, then the decision of an operator. The tests share one kit but sign in or
 * create their own accounts. Files and console spies are set up again before each test, and the
 * mocks are restored after it.
 */
import { startKit } from '@tests/kit';
import { collection, getDocs } from 'firebase/firestore';
import { fakeFiles } from '@/platform/fileSystem.fake';
import { requireDb } from '../backend/documents';
import { storageService } from '../files/storageService';
import { profileService } from './profileService';

const kit = startKit();
/**
 * Looks into the backend's own records instead of reading through the client, so that a test sees
 * what was written there.
 */
const stored = (uid: string) => kit.backend.records.get(`users/${uid}`);
const photo = { uri: 'file:///cache/photo.jpg', mimeType: 'image/jpeg' };
const video = { uri: 'file:///cache/but.mp4', mimeType: 'video/mp4' };

/**
 * Kept in a variable because the operator tests look for the notice to the person in what
 * console.info receives.
 */
let info: jest.SpyInstance;
afterEach(() => jest.restoreAllMocks());
beforeEach(() => {
  // The content of each file is its own address in base64. The avatar test can therefore tell from
  // the downloaded text which file arrived.
  for (const { uri } of [photo, video]) fakeFiles.files.set(uri, btoa(uri));
  info = jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation(); // the client reports every write that is refused or overtaken
});

it('shows the avatar that was sent', async () => {
  const { uid } = await kit.signIn('player');
  const address = await profileService.uploadAvatar(uid, photo);
  expect(stored(uid)).toHaveProperty('avatar_url', address);
  expect(await (await fetch(address)).text()).toBe(photo.uri);
});

// Photos and videos must obey the same rules, so each row gives the profile field, its limit, the
// message when it is full, the storage method to watch and the two service calls.
describe.each([
  {
    entry: 'gallery_urls',
    max: 6,
    full: 'Maximum 6 photos dans la galerie.',
    upload: 'uploadProfileImage',
    add: (uid: string) => profileService.addGalleryPhoto(uid, photo),
    remove: profileService.removeGalleryPhoto,
  },
  {
    entry: 'highlight_video_urls',
    max: 3,
    full: 'Maximum 3 vidéos highlight.',
    upload: 'uploadProfileHighlightVideo',
    add: (uid: string) => profileService.addHighlightVideo(uid, video),
    remove: profileService.removeHighlightVideo,
  },
] as const)('$entry', ({ entry, max, full, upload, add, remove }) => {
  const urls = (count: number) => Array.from({ length: count }, (_, place) => `url${place}`);
  const holding = async (list: string[]) => (await kit.signIn('player', { profile: { [entry]: list } })).uid;

  it('fills its last two places from three uploads at once', async () => {
    // An empty entry takes no place. For the gallery this stores one empty text and four
    // addresses, which leaves two of the six places free; for videos it is one empty text and one
    // address, which leaves two of three.
    const uid = await holding(['', ...urls(max - 2)]);
    // Each rejection is turned into its message, because Promise.all would otherwise reject at the
    // first refusal and hide the other outcomes.
    const outcomes = await Promise.all(
      [1, 2, 3].map(() =>
        add(uid).then(
          () => 'added',
          ({ message }) => message,
        ),
      ),
    );
    // Which of the three uploads loses is left open, hence the sorting. The capital M of the
    // message sorts before the small a of "added".
    expect(outcomes.sort()).toEqual([full, 'added', 'added']);
    const sent = expect.stringContaining(uid);
    // The whole profile is compared: adding has dropped the empty entry, kept the earlier
    // addresses in front and left the age alone.
    expect(stored(uid)?.profile).toEqual({ age: 26, [entry]: [...urls(max - 2), sent, sent] });
  });

  it('sends nothing when it is full', async () => {
    // The spy still calls the real method. What counts is that the limit is checked before a file
    // is sent, so a refused photo leaves nothing in storage.
    const uploads = jest.spyOn(storageService, upload);
    await expect(add(await holding(urls(max)))).rejects.toThrow(full);
    expect(uploads).not.toHaveBeenCalled();
  });

  // Removing an unknown address returns the list as it was. Removing "a" takes out both copies but
  // leaves the empty entry, which only adding clears away.
  it('loses every copy of an address, and nothing else', async () => {
    const uid = await holding(['a', '', 'a']);
    expect(await remove(uid, 'b')).toEqual(['a', '', 'a']);
    expect(await remove(uid, 'a')).toEqual(['']);
    expect(stored(uid)?.profile).toEqual({ age: 26, [entry]: [''] });
  });
});

describe('a verification document', () => {
  const filed = async (uid: string) =>
    (await getDocs(collection(requireDb(), 'users', uid, 'documents'))).docs.map(one => ({
      id: one.id,
      ...one.data(),
    }));

  it('puts a coach among those who wait', async () => {
    // The flag starts as false so that the last assertion shows the upload itself setting it to
    // true.
    const { uid } = await kit.signIn('coach', { onboarding_documents_submitted: false });
    const result = await profileService.uploadVerificationDocument(uid, photo, 'diploma');
    // Narrows the result to its successful form, which has the document's id and address, and
    // reports the service's own error if the upload failed.
    if (!result.success) throw new Error(result.error);
    expect(await filed(uid)).toEqual([
      { id: result.document_id, type: 'diploma', storage_url: result.storage_url, uploaded_at: expect.anything() },
    ]);
    expect(stored(uid)).toMatchObject({
      verification_status: 'PENDING',
      is_verified: false,
      onboarding_documents_submitted: true,
    });
  });

  // The columns are the check sent, the identity's status before, and the account's status before
  // and after. A new identity or licence sends a verified player back to PENDING, while a consent
  // leaves VERIFIED alone. A licence does not lift a refusal, but a consent does when the identity
  // is already verified.
  it.each([
    ['identity', undefined, 'PENDING', 'PENDING'],
    ['identity', 'verified', 'VERIFIED', 'PENDING'],
    ['club_license', 'rejected', 'REJECTED', 'REJECTED'],
    ['club_license', 'verified', 'VERIFIED', 'PENDING'],
    ['parental_consent', 'verified', 'VERIFIED', 'VERIFIED'],
    ['parental_consent', 'pending', 'VERIFIED', 'VERIFIED'],
    ['parental_consent', 'verified', 'REJECTED', 'PENDING'],
  ] as const)('for %s, with the identity %s, takes a player from %s to %s', async (check, status, before, after) => {
    const { uid } = await kit.signIn('player', {
      player_verification: status && { identity: { status } },
      verification_status: before,
      is_verified: before === 'VERIFIED',
      onboarding_documents_submitted: false,
      profile: { age: 14, birth_date: '2011-04-18' },
      parental_settings: { is_minor: true },
    });
    expect(await profileService.uploadPlayerVerificationCheck(uid, photo, check)).toMatchObject({ success: true });
    const [record] = await filed(uid);
    // An identity and a consent share the type "id", so verification_check is what tells the two
    // records apart.
    expect(record).toMatchObject({ verification_check: check, type: check === 'club_license' ? check : 'id' });
    // Unlike the coach above, a player keeps onboarding_documents_submitted at false. The computed
    // key comes last on purpose: when the check is the identity or the licence, it replaces the
    // line for it above.
    expect(stored(uid)).toMatchObject({
      verification_status: after,
      is_verified: after === 'VERIFIED',
      onboarding_documents_submitted: false,
      player_verification: {
        identity: { status },
        club_license: { status: 'not_submitted' },
        [check]: { status: 'pending', document_id: record?.id, updated_at: expect.any(Date) },
      },
    });
  });

  it.each(['the account', 'the record'])('leaves no trace when %s cannot be written', async refused => {
    jest.spyOn(console, 'error').mockImplementation();
    const { uid } = await kit.signIn('coach');
    const before = stored(uid);
    // The two comparisons must agree for a write to be refused. For "the account" that is the path
    // of the user; for "the record" it is every other path, such as the document below the user.
    kit.backend.faults.write = path =>
      (path === `users/${uid}`) === (refused === 'the account') ? 'PERMISSION_DENIED' : undefined;
    // The failure arrives as a resolved result with a message, so a caller has to look at success
    // instead of catching.
    expect(await profileService.uploadVerificationDocument(uid, photo, 'diploma')).toEqual({
      success: false,
      error: 'Error: Accès refusé aux données. Réessayez ou contactez le support.',
    });
    // Whichever of the two writes is refused, the other must not survive either: no document is
    // listed and the account equals its earlier state.
    expect([await filed(uid), stored(uid)]).toEqual([[], before]);
  });
});

describe('a review', () => {
  const waiting = { is_verified: false, verification_status: 'PENDING' };

  it.each([
    ['approve', 'VERIFIED', 'Votre profil Korvel a été vérifié'],
    ['reject', 'REJECTED', 'Raison : Document illisible ou invalide.'],
  ] as const)('to %s leaves the account %s', async (action, new_status, notice) => {
    const { uid } = await kit.person('coach', waiting);
    await kit.signIn('admin');
    // No reason is passed, so the refusal notice expected in the second row carries the default
    // one.
    expect(await profileService.validateProfile({ isAdmin: true }, uid, action)).toEqual({ success: true, new_status });
    expect(stored(uid)).toMatchObject({
      is_verified: action === 'approve',
      verification_status: new_status,
      verification_date: expect.any(Date),
    });
    expect(info).toHaveBeenCalledWith(expect.stringContaining(notice));
  });

  // The signed-in account is a coach in both runs. Passing isAdmin as true must not be enough: the
  // status stays PENDING and no notice goes out.
  it.each([false, true])('is not for others, who may call themselves operators: %s', async isAdmin => {
    const { uid } = await kit.signIn('coach', waiting);
    expect(await profileService.validateProfile({ isAdmin }, uid, 'approve')).toMatchObject({ success: false });
    expect(stored(uid)).toMatchObject(waiting);
    expect(info).not.toHaveBeenCalled();
  });
});

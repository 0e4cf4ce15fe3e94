/*
 * Follows an upload from the address that a picker reports to the bytes that the backend holds. A
 * test typically plants a file in the fake file system, calls the service, then downloads the
 * result or inspects the recorded transfers. Uploads can travel by the Firebase client, the
 * device's own transfer or a plain HTTP client, and making one of them fail shows which the
 * service tries next.
 */
import { startKit } from '@tests/kit';
import * as sdk from 'firebase/storage';
import * as fileSystem from '@/platform/fileSystem';
import { fakeFiles } from '@/platform/fileSystem.fake';
import * as files from '../backend/files';
import { storageService as service } from './storageService';

// The real client, behind exports that a test can make fail as they do on a phone.
jest.mock('firebase/storage', () => ({ __esModule: true, ...jest.requireActual('firebase/storage') }));

const kit = startKit();
/**
 * Zero, 255, a line break and 200 would not survive being treated as text, so a wrong conversion
 * on the way shows up.
 */
const CONTENT = Buffer.from([0, 255, 13, 10, 200]);
/**
 * 6 MiB, filled by repeating CONTENT; enough for the service to skip the Firebase client.
 */
const LARGE = Buffer.alloc(6 * 1024 * 1024, CONTENT);
const PICKED = 'content://media/1';

let uid: string;
let warn: jest.SpyInstance;
beforeEach(async () => {
  ({ uid } = await kit.signIn('player'));
  // Silences the console but records the calls, which the test about refusals reads.
  warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
});
// Puts the real client and transfer back, so that a failure set up in one test doesn't reach the
// next.
afterEach(() => jest.restoreAllMocks());

/**
 * The fake file system holds base64 text. Without a mimeType the service has to choose the type
 * itself.
 */
function pick(mimeType?: string, content = CONTENT, uri = PICKED) {
  fakeFiles.files.set(uri, content.toString('base64'));
  return { uri, mimeType };
}

/** What the backend holds at a download address or a path. */
async function stored(where: string | { path: string }) {
  const storage = files.getFirebaseStorage();
  if (!storage) throw new Error('No file storage in this test');
  // A download address holds the encoded path between /o/ and the question mark:
  // /o/feed%2Fu1%2F5.png?alt=media gives feed/u1/5.png.
  const path = typeof where === 'string' ? decodeURIComponent(/\/o\/([^?]+)/.exec(where)?.[1] ?? '') : where.path;
  const answer = await fetch(typeof where === 'string' ? where : await sdk.getDownloadURL(sdk.ref(storage, path)));
  // The user's id and the 13 digits of the time change with each run, so placeholders let the
  // tables state whole paths.
  return {
    path: path.replace(uid, 'ME').replace(/\d{13}/, 'MS'),
    type: answer.headers.get('Content-Type'),
    content: Buffer.from(await answer.arrayBuffer()),
  };
}

/**
 * Rejects every call, not just the first. The message matters: the service goes on to another road
 * only after some failures.
 */
const failClient = (message: string) => jest.spyOn(sdk, 'uploadBytes').mockRejectedValue(new Error(message));
const actLikePhone = () => failClient("Creating blobs from 'ArrayBuffer' and 'ArrayBufferView' are not supported");

/** The device's own transfer really reaches the backend. */
const connectTransfer = () =>
  jest.spyOn(fileSystem, 'postFile').mockImplementation(async (address, url, headers) => {
    // Sends a real request, so the backend's own rules and answers apply instead of prepared ones.
    const body = Buffer.from(await fileSystem.readFileAsBase64(address), 'base64');
    const answer = await fetch(url, { method: 'POST', headers, body });
    return { status: answer.status, text: await answer.text() };
  });

describe('where a file lands', () => {
  // Passed as the user's id, yet the paths expected below start with the signed-in user's folder.
  const other = 'somebody-else';
  // The uploads are wrapped in functions because the table is built before beforeEach has signed
  // anyone in. The extension and the type can differ: image/webp keeps its type but lands as .jpg.
  // In the last row the slashes of '../x/' are escaped, so the name stays a single segment of the
  // path.
  it.each<[string, string, () => Promise<string | { path: string }>]>([
    ['avatars/ME/MS.jpg', 'image/jpeg', () => service.uploadProfileImage(other, pick('IMAGE/JPG'), 'avatars')],
    ['gallery/ME/MS.heic', 'image/heif', () => service.uploadProfileImage(other, pick('image/heif'), 'gallery')],
    ['feed/ME/MS.png', 'image/png', () => service.uploadFeedImage(other, pick('image/png ; a=b'))],
    ['feed/ME/MS.jpg', 'image/webp', () => service.uploadFeedImage(other, pick('image/webp'))],
    ['documents/ME/id_MS.pdf', 'application/pdf', () => service.uploadUserDocument(other, pick('x/pdf'), 'id')],
    ['documents/ME/id_MS.jpg', 'image/jpeg', () => service.uploadUserDocument(other, pick('text/html'), 'id')],
    ['highlights/ME/MS.mp4', 'video/quicktime', () => service.uploadProfileHighlightVideo(other, pick('video/MOV'))],
    ['community_reels/ME/MS.mp4', 'video/mp4', () => service.uploadCommunityReel(other, pick())],
    [
      'player_activity_thumbnails/ME/a.jpg',
      'image/jpeg',
      () => service.uploadActivityThumbnail(other, 'a', pick().uri),
    ],
    ['voice_reflections/ME/a-MS.m4a', 'audio/m4a', () => service.uploadVoiceReflection(other, 'a', pick())],
    [
      'voice_reflections/ME/a-MS.webm',
      'audio/webm',
      () => service.uploadVoiceReflection(other, 'a', pick('audio/webm')),
    ],
    ['personal_vault/ME/id_MS.jpg', 'image/jpeg', () => service.uploadPersonalVaultFile(other, pick(), 'id')],
    ['medical_vault/ME/irm_MS.pdf', 'application/pdf', () => service.uploadMedicalVaultFile(other, pick('pdf'), 'irm')],
    ['documents/ME/..%2Fx%2F_MS.jpg', 'image/jpeg', () => service.uploadUserDocument(other, pick(), '../x/')],
  ])('%s as %s', async (path, type, upload) => {
    expect(await stored(await upload())).toEqual({ path, type, content: CONTENT });
  });

  it('keeps two files of the same millisecond apart', async () => {
    kit.setTime(new Date());
    const contents = [Buffer.from('un'), Buffer.from('deux')];
    // Both uploads start together, so without distinct stamps the second could land on the first
    // one's path. The addresses differ because the fake file system keeps one file per address.
    const addresses = await Promise.all(
      contents.map(content => service.uploadFeedImage(uid, pick('image/png', content, `ph://${content}`))),
    );
    expect((await Promise.all(addresses.map(stored))).map(file => file.content)).toEqual(contents);
  });
});

describe('the file on the device', () => {
  // The last column counts the files left on the device. The remote file leaves two, because its
  // download stays in the cache and is sent from there; for the others only the original remains.
  it.each([
    [PICKED, 'file:///cache/', /^file:\/\/\/cache\/upload_stable_\d+\.png$/, 1],
    ['file:///cache/tmp/a.png', 'file:///cache/', /upload_stable_/, 1],
    ['file:///cache/a.png', 'file:///cache/', /^file:\/\/\/cache\/a\.png$/, 1],
    ['https://club.test/a.png', 'file:///cache/', /^file:\/\/\/cache\/upload_\d+$/, 2],
    ['blob:page/1', undefined, /^blob:page\/1$/, 1],
  ])('%s with the cache %s is sent from %s, and no copy is left', async (uri, cache, sentFrom, filesLeft) => {
    fakeFiles.cacheFolder = cache;
    // A failed upload is the harder case for cleaning up, since the copy must go although the
    // service throws.
    fakeFiles.answers = [{ status: 500, text: '' }];
    actLikePhone();
    await expect(service.uploadFeedImage(uid, pick('image/png', CONTENT, uri))).rejects.toThrow('(500)');
    expect(fakeFiles.posts.map(post => post.address)).toEqual([expect.stringMatching(sentFrom)]);
    expect(fakeFiles.files.has(uri)).toBe(true);
    expect(fakeFiles.files.size).toBe(filesLeft);
  });

  it('is sent from where it is when it can’t be copied', async () => {
    // The service must then fall back to the picked address instead of giving up.
    jest.spyOn(fileSystem, 'copyFile').mockRejectedValue(new Error('No space left'));
    expect((await stored(await service.uploadFeedImage(uid, pick()))).content).toEqual(CONTENT);
  });
});

test('a form that is sent again doesn’t send its file again, unless it was deleted since', async () => {
  const file = pick('application/pdf');
  const send = () => service.uploadTeamVaultFile('lyon', file, 'plan.pdf');
  // Nothing is stored here; the mock only counts how often the file is really sent.
  const client = jest.spyOn(sdk, 'uploadBytes').mockResolvedValue({} as sdk.UploadResult);
  const first = await send();
  // The second call returns the first result while the client's count stays at 1.
  expect([await send(), client.mock.calls.length]).toEqual([first, 1]);
  jest.spyOn(sdk, 'deleteObject').mockResolvedValue();
  // After the deletion the remembered result would point to nothing, so the same form must send
  // its file again.
  await service.deleteTeamVaultFile(first.path);
  await send();
  await service.uploadTeamVaultFile('paris', file, 'plan.pdf');
  // One for the first send, one after the deletion and one for the other team; the repeated send
  // adds none.
  expect(client).toHaveBeenCalledTimes(3);
});

describe('the roads', () => {
  it('streams a large file without reading it into memory', async () => {
    // Only watches the client without replacing it, so the check below proves that the large file
    // took the device's transfer.
    const client = jest.spyOn(sdk, 'uploadBytes');
    connectTransfer();
    const file = await stored(await service.uploadCommunityReel(uid, pick('video/webm', LARGE)));
    expect(client).not.toHaveBeenCalled();
    expect([file.path, file.type, file.content.equals(LARGE)]).toEqual([
      'community_reels/ME/MS.mp4',
      'video/webm',
      true,
    ]);
  });

  it('sends by the HTTP client when the device’s transfer breaks', async () => {
    actLikePhone();
    // Without a cache folder no copy is made, and the data address reaches each road unchanged.
    fakeFiles.cacheFolder = undefined;
    jest.spyOn(fileSystem, 'postFile').mockRejectedValue(new Error('Error Domain=NSURLErrorDomain Code=-997'));
    const uri = `data:image/png;base64,${CONTENT.toString('base64')}`;
    // The client and the transfer both fail, so the content can only have arrived by the last
    // road, which can read a data address.
    expect((await stored(await service.uploadFeedImage(uid, { uri }))).content).toEqual(CONTENT);
    // A content address can't be read there, so the person is told that the file is unreadable.
    await expect(service.uploadFeedImage(uid, pick())).rejects.toThrow('Ce fichier ne peut pas être lu.');
  });

  it('offers the token under its second name once, then gives up', async () => {
    actLikePhone();
    // The long body must not end up in the message, which is compared as a whole below.
    fakeFiles.answers = [401, 401].map(status => ({ status, text: 'x'.repeat(400) }));
    await expect(service.uploadFeedImage(uid, pick())).rejects.toHaveProperty(
      'message',
      'L’envoi du fichier a échoué (401). Réessayez.',
    );
    // Exactly two posts: the second differs in the scheme before the token, and another 401 ends
    // the attempt.
    expect(fakeFiles.posts.map(post => post.headers.Authorization?.split(' ')[0])).toEqual(['Firebase', 'Bearer']);
  });

  // The digits in the second row's file name contain 403 and 404, which must not be mistaken for a
  // status.
  it.each([
    ['Firebase Storage: An unknown error occurred (storage/unknown)', 'est indisponible pour le moment'],
    ['Quota exceeded for feed/1774039404000.jpg', 'Envoi du fichier impossible. Réessayez.'],
  ])('tries no other road after "%s"', async (failure, message) => {
    failClient(failure);
    await expect(service.uploadProfileImage(uid, pick(), 'avatars')).rejects.toThrow(message);
    expect(fakeFiles.posts).toEqual([]);
  });
});

describe('what people are told', () => {
  it('a refusal by the rules on every road, with the hint on the console only', async () => {
    const transfer = connectTransfer();
    // Turns the rejection into a value, so that several checks can look at the same error.
    const failure = await service.uploadFeedImage(uid, pick('image/svg+xml')).catch(error => error);
    // The rules refuse the file under both names of the token, so the transfer runs twice.
    expect(transfer).toHaveBeenCalledTimes(2);
    expect(failure.message).toMatch(/^Ce fichier a été refusé\./);
    expect(failure.message).not.toMatch(/rules|règles|Permission/);
    expect(warn).toHaveBeenCalledWith(expect.stringContaining('storage.rules'), expect.anything());
  });

  it.each<[string, string, () => unknown]>([
    ['nobody is signed in', 'Connexion requise pour envoyer un fichier.', () => kit.signOut()],
    ['the network is gone', 'Pas de réseau. Vérifiez votre connexion.', () => kit.goOffline()],
    ['the file is gone', 'Ce fichier ne peut pas être lu.', () => fakeFiles.files.clear()],
    [
      'the build has no bucket',
      'L’envoi de photos est indisponible pour le moment.',
      () => jest.spyOn(files, 'getFirebaseStorage').mockReturnValue(undefined),
    ],
    [
      'the bucket does not exist',
      'L’envoi de fichiers est indisponible pour le moment. Réessayez plus tard.',
      () => actLikePhone() && fakeFiles.answers.push({ status: 404, text: '' }),
    ],
  ])('when %s: %s', async (_when, message, prepare) => {
    const file = pick();
    // Runs after the file is picked, so that clearing the files really removes it and signing out
    // happens just before the upload.
    await prepare();
    // Compares the full message, where toThrow with a string would accept a part of it.
    await expect(service.uploadFeedImage(uid, file)).rejects.toHaveProperty('message', message);
  });
});

/*
 * Runs the camera service against the test kit's backend, where a signed-in member of a club calls
 * the service and the stored records are read back through its own lists. The built-in providers
 * answer for the cameras, so the expected messages are theirs. Some records are written straight
 * into the backend, to set up what the service itself would not produce, such as another club's
 * camera. The cases cover who sees which sequences, how a recording, an import and a plan are
 * stored, and what is refused.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { REFUSED } from '@tests/refusals';
import { at } from '@tests/rules';
import { setDoc } from 'firebase/firestore';
import { clubCamerasService } from './clubCamerasService';

const kit = startKit();
/**
 * Each clip is a tuple: its id, which is also its label, then the uids of the players in it.
 * `['own', uid]` is one clip with one player.
 */
const video = (id: string, created_at: string, player_uids: string[], ...clips: [id: string, ...players: string[]][]) =>
  kit.backend.records.set(`club_match_videos/${id}`, {
    club_id: 'lyon',
    player_uids,
    clips: clips.map(([clip, ...players]) => ({ id: clip, label: clip, player_uids: players })),
    created_at: new Date(created_at),
  });

// The player is named on the whole of "old", so both its clips come back, even the one that names
// somebody else. On "new" they are named in one clip only, and "not-mine" is left out. "new" was
// created later, so "own" leads.
test('a player gets the sequences that concern them, the newest video first', async () => {
  const { uid } = await kit.signIn('player', inClub('lyon'));
  video('old', '2026-01-01', [uid], ['all'], ['of-a-team-mate', 'other']);
  video('new', '2026-02-01', [], ['own', uid], ['not-mine', 'other']);
  const clips = await clubCamerasService.listClipsForPlayer('lyon', uid);
  expect(clips.map(({ id }) => id)).toEqual(['own', 'all', 'of-a-team-mate']);
});

test('nobody reads another club’s videos, and players write none', async () => {
  const { uid } = await kit.signIn('player', inClub('paris'));
  // Keeps the warnings of an expected refusal out of the test output.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await expect(clubCamerasService.listClipsForPlayer('lyon', uid)).rejects.toThrow();
  await expect(setDoc(at('club_match_videos/mine'), { club_id: 'paris' })).rejects.toMatchObject(REFUSED);
});

/**
 * Signs a coach in and returns the fields that the commands share, ready to be spread into their
 * input. It must run before the first command of a test.
 */
const staff = async () => ({ club_id: 'lyon', created_by_uid: (await kit.signIn('coach', inClub('lyon'))).uid });
/**
 * The first row, or undefined for an empty list, which is why the tests check the camera before
 * they use it.
 */
const one = async <Row>(list: Promise<Row[]>): Promise<Row | undefined> => (await list)[0];

test('a match is filmed by a declared camera, and no sequence is made up', async () => {
  const by = await staff();
  // A blank model is trimmed to nothing and gives way to the maker's default, "Veo Cam" below.
  const { id, message } = await clubCamerasService.connectCamera({ ...by, vendor: 'veo', model: ' ' });
  expect(message).toContain('Veo est dans vos caméras');
  const camera = await one(clubCamerasService.listCameras('lyon'));
  expect(camera).toMatchObject({ id, brand_label: 'Veo', model: 'Veo Cam', status: 'connected', storage_used_mb: 0 });
  if (!camera) throw new Error('No camera');

  const filmed = await clubCamerasService.startRecordingForMatch({ ...by, camera, event_title: 'Lyon – Nice' });
  // Two sentences joined: the import's, for a match without a file, then that of the highlights.
  // No URL and no clip also means that the video stays "processing".
  expect(filmed.message).toMatch(
    /^Le match est noté dans vos vidéos, encore sans fichier : .*\. Pas encore de temps forts pour « Lyon – Nice »/,
  );
  expect(await one(clubCamerasService.listMatchVideos('lyon'))).toMatchObject({
    id: filmed.id,
    source: 'camera_api',
    status: 'processing',
    highlights_ready: false,
    share_with: ['coaches', 'players'],
  });
  // The import also wrote its title and the assumed size of one match on the camera.
  expect(await one(clubCamerasService.listCameras('lyon'))).toMatchObject({
    last_match_title: 'Lyon – Nice',
    storage_used_mb: 450,
  });
});

// The provider's refusal is thrown before anything is imported, so the list of videos stays empty.
test('a camera that is started by hand films nothing from here', async () => {
  const by = await staff();
  await clubCamerasService.connectCamera({ ...by, vendor: 'xbotgo' });
  const camera = await one(clubCamerasService.listCameras('lyon'));
  if (!camera) throw new Error('No camera');
  await expect(clubCamerasService.startRecordingForMatch({ ...by, camera, event_title: 'Lyon' })).rejects.toThrow(
    'XbotGo : lancez l’enregistrement sur l’appareil, puis importez la vidéo.',
  );
  expect(await clubCamerasService.listMatchVideos('lyon')).toEqual([]);
});

// No camera has the id "gone", so the note on it fails after the video is stored, and the command
// must still succeed. No vendor is given either: the default one leads to the source "import".
test('an import counts although its camera can’t be updated', async () => {
  const by = await staff();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await clubCamerasService.importMatchVideo({ ...by, camera_id: 'gone', title: 'Lyon – Nice' });
  expect(await one(clubCamerasService.listMatchVideos('lyon'))).toMatchObject({
    status: 'processing',
    source: 'import',
  });
});

// A blank event title and no team label give "Équipe vs Nice". A camera of another club and one
// that doesn't exist are both refused.
test('a match is planned on a camera of the same club only', async () => {
  const by = await staff();
  const { id } = await clubCamerasService.connectCamera({ ...by, vendor: 'smartphone' });
  const plan = { ...by, event_title: ' ', opponent: 'Nice', scheduled_at: new Date(2026, 4, 2, 15) };
  const { message } = await clubCamerasService.scheduleCapture({ ...plan, camera_id: id });
  expect(message).toBe('Captation programmée · Smartphone');
  expect(await one(clubCamerasService.listMatchVideos('lyon'))).toMatchObject({
    title: 'Équipe vs Nice',
    status: 'processing',
    scheduled_at: plan.scheduled_at,
  });
  kit.backend.records.set('club_cameras/theirs', { club_id: 'paris' });
  for (const camera_id of ['theirs', 'gone'])
    await expect(clubCamerasService.scheduleCapture({ ...plan, camera_id })).rejects.toThrow();
});

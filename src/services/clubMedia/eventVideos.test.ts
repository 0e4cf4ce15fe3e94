/*
 * Checks what is computed from videos already in memory: the note on a match, the recent list, a
 * player's videos and the centre's figures. The videos are built by the same reader that turns
 * stored documents into records, and dates are fixed in May 2026, so no result depends on the day
 * of the run. The last case changes the shared registry of camera providers and must put the
 * built-in one back.
 */
import { videoFromDoc } from '@/core/records/clubMatchVideo';
import { getCameraProvider, listCameraProviders, registerCameraProvider } from './cameraProviders';
import { buildEventVideoStatus, listRecentClubVideos, videosForPlayer } from './eventVideos';
import { computeClubVideoCenterStats } from './videoVendors';

/**
 * Months count from 0, so 4 is May.
 */
const day = (date: number) => new Date(2026, 4, date);
/**
 * A finished match of event "e" with a file, unless `over` says otherwise: it is spread last and
 * wins.
 */
const video = (title: string, over = {}) =>
  videoFromDoc(title, { title, event_id: 'e', storage_url: 'https://films.test/match', created_at: day(1), ...over });

// A video still processing doesn't count, even with a URL, nor does one of another event. In the
// fourth case two videos count but only A has its highlights, hence "2 vidéos" and "1 analyse".
test.each([
  [[], 'Aucune vidéo disponible pour « Derby ».'],
  [
    [video('A', { status: 'processing' }), video('B', { event_id: 'other' })],
    'Aucune vidéo disponible pour « Derby ».',
  ],
  [[video('A')], '1 vidéo : A. Captation disponible — analyse IA en attente.'],
  [[video('A', { highlights_ready: true }), video('B')], '2 vidéos : A · B. 1 analyse IA prête.'],
  [['A', 'B', 'C'].map(title => video(title, { ai_ready: true })), '3 vidéos : A · B · C. 3 analyses IA prêtes.'],
])('the note on a match %#', (videos, note) => {
  expect(buildEventVideoStatus('e', 'Derby', videos).note).toBe(note);
});

// The planned date outranks the creation date: a video created on the 1st but scheduled for the
// 9th comes before one created on the 5th. The limit of 2 then drops "old". Léa is named on one
// whole video and in a single clip of the other, and both count.
test('the latest matches come first, and a player’s are those that concern them', () => {
  const videos = [
    video('old'),
    video('planned long ago', { scheduled_at: day(9), player_uids: ['léa'] }),
    video('recent', { created_at: day(5), clips: [{ id: 'c', player_uids: ['léa'] }] }),
  ];
  expect(listRecentClubVideos(videos, 2).map(({ title }) => title)).toEqual(['planned long ago', 'recent']);
  expect(videosForPlayer(videos, 'léa').map(({ title }) => title)).toEqual(['planned long ago', 'recent']);
});

// Seen from 20 May, B was created on 30 April and falls outside the month. It has no team and
// isn't shared with players either, so each figure comes from A alone.
test('the centre counts each team once', () => {
  const videos = [
    video('A', { team_id: 'u15', share_with: ['players'] }),
    video('B', { created_at: new Date(2026, 3, 30) }),
  ];
  expect(computeClubVideoCenterStats([], videos, day(20))).toMatchObject({
    matchesFilmedMonth: 1,
    teamsEquipped: 1,
    videosSharedWithPlayers: 1,
  });
});

test('a maker’s connector takes the place of the built-in provider', () => {
  const builtIn = getCameraProvider('veo');
  const connector = { ...builtIn, label: 'Veo connecté' };
  registerCameraProvider(connector);
  // Veo is third in the vendors' order, and `toBe` asks for the very object that was registered.
  expect(listCameraProviders()[2]).toBe(connector);
  // The registry outlives the test, so the built-in provider is put back.
  registerCameraProvider(builtIn);
  // An unknown vendor keeps its own name as its label and can't be started from here.
  expect(getCameraProvider('inconnue')).toMatchObject({ label: 'inconnue', capabilities: { startRecording: false } });
});

import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { REFUSED } from '@tests/refusals';
import { at } from '@tests/rules';
import { setDoc } from 'firebase/firestore';
import { clubCamerasService } from './clubCamerasService';

const kit = startKit();
const video = (id: string, created_at: string, player_uids: string[], ...clips: [id: string, ...players: string[]][]) =>
  kit.backend.records.set(`club_match_videos/${id}`, {
    club_id: 'lyon',
    player_uids,
    clips: clips.map(([clip, ...players]) => ({ id: clip, label: clip, player_uids: players })),
    created_at: new Date(created_at),
  });

test('a player gets the sequences that concern them, the newest video first', async () => {
  const { uid } = await kit.signIn('player', inClub('lyon'));
  video('old', '2026-01-01', [uid], ['all'], ['of-a-team-mate', 'other']);
  video('new', '2026-02-01', [], ['own', uid], ['not-mine', 'other']);
  const clips = await clubCamerasService.listClipsForPlayer('lyon', uid);
  expect(clips.map(({ id }) => id)).toEqual(['own', 'all', 'of-a-team-mate']);
});

test('nobody reads another club’s videos, and players write none', async () => {
  const { uid } = await kit.signIn('player', inClub('paris'));
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await expect(clubCamerasService.listClipsForPlayer('lyon', uid)).rejects.toThrow();
  await expect(setDoc(at('club_match_videos/mine'), { club_id: 'paris' })).rejects.toMatchObject(REFUSED);
});

import { startKit } from '@tests/kit';
import { fetchActorReelSeeds } from './fetchActorReelSeeds';

const kit = startKit();

const clip = (name: string) => `https://videos.test/${name}.mp4`;
const adult = (profile: object, over: object = {}) => ({ profile: { age: 24, ...profile }, ...over });

const publish = (status: string) =>
  kit.backend.records.set(`community_reels/${status}`, {
    author_uid: 'ana-marie-lopez',
    author_name: 'Ana',
    video_url: clip(status),
    caption: 'Lucarne',
    theme: 'nutrition',
    status,
    created_at: new Date(),
  });

test('members see approved reels and the clips of adults; guests only the approved ones', async () => {
  publish('approved');
  publish('pending');
  await kit.person('player', adult({ highlight_video_urls: [clip('a'), '', clip('b')], position: 'Milieu offensif' }));
  await kit.person('player', { profile: { age: 12, highlight_video_urls: [clip('child')] } });

  const approved = {
    externalId: 'approved',
    authorHandle: 'ana-marie-',
    tags: ['#nutrition', '#korvel', '#football', '#highlight'],
    directVideoUrl: clip('approved'),
  };
  expect(await fetchActorReelSeeds('amateur', 'guest')).toMatchObject([approved]);

  await kit.signIn('player');
  const ofPlayer = {
    caption: 'Highlight joueur · Milieu offensif',
    tags: ['#korvel', '#highlight', '#joueur', '#skills', '#football', '#milieuoffensif'],
  };
  expect(await fetchActorReelSeeds('amateur', 'member')).toMatchObject([
    approved,
    { ...ofPlayer, directVideoUrl: clip('a') },
    { ...ofPlayer, directVideoUrl: clip('b') },
  ]);
});

test('a child sees only the clips of staff whom an operator has checked', async () => {
  await kit.person('coach', adult({ highlight_video_urls: [clip('checked'), clip('again')] }));
  await kit.person('coach', adult({ highlight_video_urls: [clip('stranger')] }, { is_verified: false }));
  await kit.person('player', adult({ highlight_video_urls: [clip('player')] }));
  await kit.signIn('player', { profile: { age: 12 } });
  const seeds = await fetchActorReelSeeds('pro_staff', 'minor');
  expect(seeds.map(({ directVideoUrl, caption }) => [directVideoUrl, caption])).toEqual([
    [clip('checked'), 'Highlight coach'],
    [clip('again'), 'Highlight coach 2'],
  ]);
});

test('each line has the clips of its own people, or of everybody when it has none', async () => {
  await kit.person('player', adult({ highlight_video_urls: [clip('pro')] }, { product_line: 'pro_player' }));
  await kit.signIn('coach');
  const addressesFor = async (line: 'amateur' | 'pro_player') =>
    (await fetchActorReelSeeds(line, 'member')).map(({ directVideoUrl }) => directVideoUrl);
  expect(await addressesFor('amateur')).toEqual([clip('pro')]);
  await kit.person('player', adult({ highlight_video_urls: [clip('amateur')] }, { product_line: 'amateur' }));
  expect(await addressesFor('amateur')).toEqual([clip('amateur')]);
  expect(await addressesFor('pro_player')).toEqual([clip('pro')]);
});

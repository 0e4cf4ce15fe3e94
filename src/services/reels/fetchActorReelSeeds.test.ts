/*
 * Checks which reels each audience gets and whether a saved one can be found again. The tests fill
 * the kit's backend with community reels and with people whose profiles hold clips, sign somebody
 * in, and compare the addresses of the returned seeds. As the place reached in the clips is kept
 * on the device, a repeated reading within one test goes on from the previous one. The last test
 * follows saved reels while their records change.
 */
import { startKit } from '@tests/kit';
import { fetchActorReelSeeds, findReelSeed } from './fetchActorReelSeeds';
import { seedKey } from './reelSeeds';

const kit = startKit();

const clip = (name: string) => `https://videos.test/${name}.mp4`;
/**
 * The profile is merged with an age of 24, which a test may override. The second argument sets
 * fields beside the profile, such as the line or the operators' check.
 */
const adult = (profile: object, over: object = {}) => ({ profile: { age: 24, ...profile }, ...over });

/**
 * The status also serves as the record's id and as the name of its clip, so one word identifies a
 * reel throughout a test.
 */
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
  // The empty address between the two is dropped before the clips are numbered, so b gets place 1
  // and not 2.
  await kit.person('player', adult({ highlight_video_urls: [clip('a'), '', clip('b')], position: 'Milieu offensif' }));
  await kit.person('player', { profile: { age: 12, highlight_video_urls: [clip('child')] } });

  // The handle is the first ten characters of the uid: ana-marie-lopez becomes ana-marie-, with
  // the hyphen.
  const approved = {
    externalId: 'approved',
    authorHandle: 'ana-marie-',
    tags: ['#nutrition', '#korvel', '#football', '#highlight'],
    directVideoUrl: clip('approved'),
  };
  expect(await fetchActorReelSeeds('amateur', 'guest')).toMatchObject([approved]);

  await kit.signIn('player');
  // The position loses its spaces and capitals to become a tag. It also takes the place of a
  // number in the caption, so both clips of this player have the same one.
  const ofPlayer = {
    caption: 'Highlight joueur · Milieu offensif',
    tags: ['#korvel', '#highlight', '#joueur', '#skills', '#football', '#milieuoffensif'],
  };
  // Approved reels come before clips of profiles. The clip of the twelve-year-old is missing even
  // for a full member.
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
  // The line plays no part for a minor, who gets checked staff of every line.
  const seeds = await fetchActorReelSeeds('pro_staff', 'minor');
  // Staff captions are numbered from the second clip on: place 0 has no number, and place 1 shows
  // 2.
  expect(seeds.map(({ directVideoUrl, caption }) => [directVideoUrl, caption])).toEqual([
    [clip('checked'), 'Highlight coach'],
    [clip('again'), 'Highlight coach 2'],
  ]);
});

/**
 * Takes the same arguments as the function under test, so a change to its parameters shows up here
 * as a type error.
 */
const addressesFor = async (...[line, audience]: Parameters<typeof fetchActorReelSeeds>) =>
  (await fetchActorReelSeeds(line, audience)).map(({ directVideoUrl }) => directVideoUrl);

test('each line has the clips of its own players and of all staff; a line without players has everybody’s', async () => {
  const ofPlayer = (name: string, product_line: string) =>
    kit.person('player', adult({ highlight_video_urls: [clip(name)] }, { product_line }));
  await kit.person('coach', adult({ highlight_video_urls: [clip('coach')] }));
  await kit.person('club', adult({ highlight_video_urls: [clip('club')] }));
  await ofPlayer('pro', 'pro_player');
  await kit.signIn('player');
  // No amateur player exists yet, so players of any line are read. Players precede staff, and
  // within each group the clips' addresses decide: club sorts before coach.
  expect(await addressesFor('amateur', 'member')).toEqual([clip('pro'), clip('club'), clip('coach')]);
  await ofPlayer('amateur', 'amateur');
  expect(await addressesFor('amateur', 'member')).toEqual([clip('amateur'), clip('club'), clip('coach')]);
  // A player stored under the older name pro_player is found for the professional family of lines.
  expect(await addressesFor('pro_staff', 'member')).toEqual([clip('pro'), clip('club'), clip('coach')]);
  // Supporters have no players of their own. The shared list of players had already reached pro in
  // the first reading, so this one starts again and finds amateur and then pro.
  expect(await addressesFor('supporter', 'member')).toEqual([
    clip('amateur'),
    clip('pro'),
    clip('club'),
    clip('coach'),
  ]);
});

test('every clip has its turn, however many people sign up', async () => {
  // The names run from 10 to 54. Two digits each make their order as texts the same as their order
  // as numbers, which the slices below rely on.
  const names = Array.from({ length: 45 }, (_, number) => clip(String(number + 10)));
  for (const name of names) await kit.person('player', adult({ highlight_video_urls: [name] }));
  // An empty list of clips doesn't sort after the empty starting point, so these five take none of
  // the 20 places.
  for (let newcomer = 0; newcomer < 5; newcomer++) await kit.person('player', adult({ highlight_video_urls: [] }));
  await kit.signIn('player');
  const readings = [];
  for (let visit = 0; visit < 3; visit++) readings.push(await addressesFor('amateur', 'member'));
  // The third reading finds the 5 that are left after 40 and fills up with the first 15, which
  // again makes 20.
  expect(readings).toEqual([names.slice(0, 20), names.slice(20, 40), [...names.slice(40), ...names.slice(0, 15)]]);
});

test('a reel is found again by its key, unless it has been taken down or isn’t for this audience', async () => {
  publish('approved');
  publish('rejected');
  const player = await kit.person('player', adult({ highlight_video_urls: [clip('a'), clip('b')] }));
  const coach = await kit.person('coach', adult({ highlight_video_urls: [clip('coach')] }));
  await kit.signIn('player');
  const seeds = await fetchActorReelSeeds('amateur', 'member');
  // Keeps what a bookmark would: the key and the address. A clip that isn't among the seeds gets
  // an empty key.
  const savedAs = (address: string) => {
    const seed = seeds.find(({ sourceUrl }) => sourceUrl === address);
    return { bookmarkKey: seed ? seedKey(seed) : '', sourceUrl: address };
  };
  const find = async (name: string, audience: 'guest' | 'minor' | 'member') =>
    (await findReelSeed(savedAs(clip(name)), audience))?.sourceUrl;

  expect(await find('approved', 'guest')).toBe(clip('approved'));
  // A rejected reel is never among the seeds, so its key is written out by hand.
  expect(await findReelSeed({ bookmarkKey: 'korvel-rejected-ana-marie-' }, 'member')).toBeUndefined();
  expect(await find('b', 'member')).toBe(clip('b'));
  // The owner is an adult, but a minor is shown no clips of players. The coach's clip below is
  // found for the same audience.
  expect(await find('b', 'minor')).toBeUndefined();
  expect(await find('b', 'guest')).toBeUndefined();
  expect(await find('coach', 'minor')).toBe(clip('coach'));

  // The second clip takes the number of the first, which is deleted.
  kit.backend.records.update(`user_cards/${player.uid}`, { 'profile.highlight_video_urls': [clip('b')] });
  // Clip b was saved with number 1 and now has number 0, yet its address still finds it. The saved
  // key of a now belongs to b, and the address keeps b from being returned in its place.
  expect([await find('a', 'member'), await find('b', 'member')]).toEqual([undefined, clip('b')]);
  // An account that is no longer active takes its clips with it, though they are still in the
  // record.
  kit.backend.records.update(`user_cards/${coach.uid}`, { is_active: false });
  expect(await find('coach', 'member')).toBeUndefined();
});

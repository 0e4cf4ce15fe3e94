/*
 * Runs the directory against the test kit's backend, signed in as a coach. Each test stores its
 * own players and reads them back through `fetchPage`, to check the paging, the filters on the
 * device, the search by name and a refused read. Results are compared in the order they come,
 * newest first, except where a test sorts them.
 */
import { startKit } from '@tests/kit';
import { playersDirectoryService } from './playersDirectoryService';

const kit = startKit();
const LYON = { latitude: 45.76, longitude: 4.84 };

/** Older accounts have higher numbers. */
function storePlayer(number: number, over: Record<string, unknown> = {}) {
  // The number is taken off as minutes from midnight: player 3 was made at 23:57 on 31 December
  // 2025.
  const created_at = new Date(2026, 0, 1, 0, -number);
  const profile = { age: 26 };
  const account = { display_name: `Joueur ${number}`, role: 'player', is_active: true, created_at, profile };
  kit.storeAccount(`p${number}`, { ...account, ...over });
}

const names = async (query?: Parameters<typeof playersDirectoryService.fetchPage>[0]) =>
  (await playersDirectoryService.fetchPage(query)).users.map(({ display_name }) => display_name).join();

test('pages follow one another without a gap, also through players made in the same moment', async () => {
  await kit.signIn('coach');
  const created_at = new Date(2026, 0, 1);
  // With one time for all seven, only the id in the cursor can tell where a page ended.
  for (let number = 0; number < 7; number++) storePlayer(number, { created_at });
  storePlayer(8, { is_active: false });
  const seen: string[] = [];
  let page = await playersDirectoryService.fetchPage({ pageSize: 3 });
  // The pages hold 3, 3 and 1 players, so `hasMore` is true, true and false. One more read, behind
  // the last player, comes back empty and ends the loop.
  while (page.users.length > 0) {
    seen.push(...page.users.map(({ uid }) => uid));
    expect(page.hasMore).toBe(page.users.length === 3);
    page = await playersDirectoryService.fetchPage({ pageSize: 3, cursor: page.cursor });
  }
  // Sorted because equal times are read with the highest id first. A player seen twice would show
  // up here as well.
  expect(seen.sort().join()).toBe('p0,p1,p2,p3,p4,p5,p6');
});

test('filters a page by what people are and where, and goes on behind an empty one', async () => {
  await kit.signIn('coach');
  storePlayer(1, { city: 'Évry', profile: { position: 'Milieu' } });
  storePlayer(2, { city: 'Lyon', location: LYON, player_level: 'academy' });
  storePlayer(3, { city: 'Milly', location: { latitude: 46.5, longitude: 4.84 } });
  // One matches by the position "Milieu", the other by the town "Milly".
  expect(await names({ search: ' MIL ' })).toBe('Joueur 1,Joueur 3');
  expect(await names({ city: 'evry' })).toBe('Joueur 1');
  // Player 3 lives 0.74 degrees of latitude to the north, about 82 km, and player 1 has given no
  // position.
  expect(await names({ radiusKm: 50, viewerLocation: LYON })).toBe('Joueur 2');
  expect(await names({ radiusKm: 50 })).toBe('Joueur 1,Joueur 2,Joueur 3');
  expect(await names({ playerBadge: 'centres_de_formation' })).toBe('Joueur 2');
  const first = await playersDirectoryService.fetchPage({
    search: 'Joueur',
    city: 'milly',
    pageSize: 1,
    cursor: undefined,
  });
  // The one card read is p1, from Évry, which the town filter drops. The cursor names it all the
  // same, as it follows what was read and not what was kept.
  expect(first).toMatchObject({ hasMore: true, cursor: [expect.anything(), 'p1'] });
});

test('finds a name beyond the newest players, without its accents, once', async () => {
  await kit.signIn('coach');
  for (let number = 0; number < 5; number++) storePlayer(number);
  storePlayer(9, { display_name: 'Éric Nkemba', city: 'Nantes' });
  // A page of two reads just p0 and p1, so p9 can only come from the search by name.
  expect(await names({ search: 'eric', pageSize: 2 })).toBe('Éric Nkemba');
  // The default page holds all six players, so p9 is found both ways and must be listed once.
  expect(await names({ search: 'eric' })).toBe('Éric Nkemba');
  // The filters hold for people found by name too.
  expect(await names({ search: 'eric', city: 'Lyon' })).toBe('');
});

test('a page that can’t be read is no empty directory', async () => {
  await kit.signIn('coach');
  kit.refuseQuery('user_cards');
  await expect(playersDirectoryService.fetchPage()).rejects.toThrow('Action impossible');
});

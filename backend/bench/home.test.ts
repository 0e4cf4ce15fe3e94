import { startKit } from '@tests/kit';
import { playersDirectoryService } from '@/services/directory/playersDirectoryService';
import { homeCosts } from './homeCalls.ts';
import { OWN, Platform } from './platform.ts';

const kit = startKit();

test('a home screen reads what it shows, however the platform and the person’s own past grow', async () => {
  const platform = await Platform.open(kit);
  platform.growToClubs(9); // the fewest that fill the public lists
  const small = await homeCosts(kit, platform.uid);
  // Once as the person's own and once as the club's. The rules read the account, the service the card.
  const comingRead = 2 * OWN.coming + 2;
  expect(small).toMatchObject({
    'Own coming events': { shown: OWN.coming, read: comingRead },
    'Pending answers': { shown: OWN.pending, read: comingRead },
    Threads: { shown: OWN.threads, read: OWN.threads },
    'Unread count': { shown: OWN.unread, read: OWN.threads },
    'Whole dashboard': { shown: 12 + 8 + 5 + OWN.applications },
    // The rules read the account.
    'Players’ directory': { shown: playersDirectoryService.pageSize, read: playersDirectoryService.pageSize + 1 },
  });

  platform.growToClubs(20);
  expect(await homeCosts(kit, platform.uid)).toEqual(small);
  platform.growOwnPast(200);
  expect(await homeCosts(kit, platform.uid)).toEqual(small);
});

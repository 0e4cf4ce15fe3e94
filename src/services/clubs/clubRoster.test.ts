/*
 * Checks how a club's members are counted, paged through and found by name, with a club account
 * signed in. Each test adds people to the same fresh club, which has one ordinary team and one
 * default team. The first test passes the staff's memberships from one read on to the counts,
 * which subtract them.
 */
import { inClub, storeClub, storeMembership, storeTeam } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { readTeams } from '@/core/clubs/teamsService';
import type { RowPage } from '@/core/usePages';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import {
  countMembers,
  countPlayersOfTeams,
  countVerifiedPlayers,
  findPlayers,
  type RosterPlayer,
  readPlayers,
  readStaffAmongMembers,
} from './clubRoster';

const kit = startKit();
const names = (rows: readonly RosterPlayer[]) => rows.map(({ player }) => player.display_name);

/**
 * Stores an account and an accepted membership. The membership's id begins with the name, so the
 * pages, which are ordered by id, come in the order of the names.
 */
async function join(display_name: string, role: 'player' | 'coach', team_id: string, over: PlainRecord = {}) {
  const { uid } = await kit.person(role, { display_name, ...inClub('lyon'), ...over });
  storeMembership(kit, `${display_name} ${team_id}`, 'lyon', uid, { status: 'active', team_id });
}

beforeEach(async () => {
  storeClub(kit, 'lyon');
  storeTeam(kit, 'u13', 'lyon');
  storeTeam(kit, 'all', 'lyon', { is_default: true });
  await kit.signIn('club', inClub('lyon'));
});

test('a coach who joined by request isn’t counted among the players, and who has no team is in the general squad', async () => {
  await join('Ali', 'coach', 'u13');
  await join('Léa', 'player', 'u13');
  await join('Tom', 'player', 'unassigned', { verification_status: 'PENDING' });
  // This request has no accepted status, so the totals below must leave it out.
  storeMembership(kit, 'asks', 'lyon', 'eva', { team_id: 'u13' });
  const staff = await readStaffAmongMembers('lyon');
  // `toContain`, as the signed-in club account is among the staff too.
  expect(staff.people.map(({ display_name }) => display_name)).toContain('Ali');
  // Three accepted memberships, less the coach's one, leave two players.
  expect(await countMembers('lyon', staff.memberships)).toEqual({ members: 3, players: 2 });
  const sizes = await countPlayersOfTeams('lyon', await readTeams('lyon'), staff.memberships);
  // u13 holds two memberships, less the coach's. Nobody is placed in the default team itself, so
  // it counts the one player whose team is 'unassigned'.
  expect(Object.fromEntries(sizes)).toEqual({ u13: 1, all: 1 });
  expect(await countVerifiedPlayers('lyon')).toBe(1);
  expect(names((await readPlayers('lyon', { teamId: 'u13' })).rows)).toEqual(['Léa']);
});

test('all players come page by page, and each is found by name without accents', async () => {
  const all = Array.from({ length: 5 }, (_, index) => `Zoé ${index}`);
  for (const name of all) await join(name, 'player', 'u13');
  // The same first name in another club, which neither the pages nor the search may return.
  await kit.person('player', { display_name: 'Zoé Ailleurs', ...inClub('paris') });
  const read: string[] = [];
  let page: RowPage<RosterPlayer> | undefined = await readPlayers('lyon', { size: 2 });
  // Five players by twos come as 2, 2 and 1. The last page is shorter than asked for, so it has no
  // `next` and the loop ends.
  for (; page; page = await page.next?.()) {
    expect(page.rows.length).toBeLessThanOrEqual(2);
    read.push(...names(page.rows));
  }
  expect(read).toEqual(all);
  const found = await findPlayers('lyon', 'zoe');
  expect(names(found.rows).sort()).toEqual(all);
  expect(found.rows[0]?.membership).toMatchObject({ status: 'active' });
});

test('a club that has accepted nobody has the players whom an operator has placed in it', async () => {
  await kit.person('player', { display_name: 'Léa', ...inClub('lyon') });
  // With no accepted membership, both the count and the list fall back to the accounts that name
  // this club.
  expect(await countMembers('lyon', [])).toEqual({ members: 1, players: 1 });
  expect(names((await readPlayers('lyon')).rows)).toEqual(['Léa']);
});

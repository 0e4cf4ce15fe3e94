/*
 * Runs the team service against the test kit's backend, signed in as a club account of `lyon`. The
 * cases cover the defaults of a new team, the choice of the default team, and changes of the
 * coaches that collide.
 */
import { inClub, storeClub, storeTeam } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { setLogLevel } from 'firebase/app';
import { teamsService } from './teamsService';

setLogLevel('silent'); // the client reports every transaction that loses a race

const kit = startKit();
beforeEach(async () => {
  storeClub(kit, 'lyon');
  await kit.signIn('club', inClub('lyon'));
});
afterEach(() => jest.restoreAllMocks());

it('creates a team with its defaults', async () => {
  const team = await teamsService.create({ club_id: 'lyon', name: ' U15 ', category: ' ' });
  expect(kit.backend.records.get(`teams/${team.id}`)).toEqual({
    club_id: 'lyon',
    name: 'U15',
    category: null,
    gender_scope: 'unspecified',
    coach_uids: [],
    season_id: null,
    is_default: false,
    created_at: team.created_at,
    updated_at: team.updated_at,
  });
  // A team of another club, which the list must leave out.
  storeTeam(kit, 'elsewhere', 'paris');
  expect(await teamsService.listByClubId('lyon')).toEqual([team]);
});

describe('the default team', () => {
  it('is the flagged one, wherever it stands, else the first', async () => {
    expect(await teamsService.getDefaultTeam('lyon')).toBeUndefined();
    // The 45 teams exceed the 40 that `listByClubId` reads, so `z`, last by id, is found only
    // because the flag is queried by itself.
    for (let number = 10; number < 55; number++) storeTeam(kit, `t${number}`, 'lyon');
    expect(await teamsService.ensureDefaultTeam('lyon')).toMatchObject({ id: 't10' });
    storeTeam(kit, 'z', 'lyon', { is_default: true });
    expect(await teamsService.getDefaultTeam('lyon')).toMatchObject({ id: 'z' });
  });

  // For an unreadable club the two lenient reads answer as for one without teams.
  // `ensureDefaultTeam` must reject instead, or it would add a second team; the single record at
  // the end proves that it didn't.
  it('is not made a second time because the teams could not be read', async () => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    storeTeam(kit, 'seniors', 'lyon');
    kit.refuseQuery('teams');
    await expect(teamsService.ensureDefaultTeam('lyon')).rejects.toThrow('Action impossible');
    expect(await teamsService.listByClubId('lyon')).toEqual([]);
    expect(await teamsService.getDefaultTeam('lyon')).toBeUndefined();
    expect(kit.backend.records.list('teams')).toHaveLength(1);
  });
});

it('keeps every change of the coaches that is made at the same time', async () => {
  // `old` stands here twice, and removing it must take out both.
  storeTeam(kit, 'u15', 'lyon', { coach_uids: ['old', 'kept', 'old'] });
  const colleague = await kit.phone('club', inClub('lyon'));
  // Three transactions compete for one record, two from this device and one from the colleague's.
  // Assigning `kept` again adds no duplicate, and `new` goes to the end, so the result is the same
  // whichever wins first.
  await Promise.all([
    teamsService.assignCoach('u15', 'new'),
    teamsService.assignCoach('u15', 'kept'),
    colleague.run(() => teamsService.removeCoach('u15', 'old')),
  ]);
  expect(await teamsService.getById('u15')).toMatchObject({ coach_uids: ['kept', 'new'] });
  // An id with a slash finds no team, so the change is refused before anything is written.
  await expect(teamsService.assignCoach('/u15', 'other')).rejects.toThrow('Équipe introuvable');
});

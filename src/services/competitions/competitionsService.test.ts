/*
 * Takes the league service from creating a competition to its calendar, table, lists and imports,
 * against the backend of the test kit. Some records are made through the service, others are put
 * straight into the backend to set up a state or to change one without the service noticing. Each
 * test begins with a signed-in organizer, and those that need a season store it themselves. Faults
 * are switched on inside a test to show what is still returned when a query or write is refused.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { fixtureOf, IN_SEASON, KICKOFF, scored, storeFixture, storeSeason } from '@tests/leagues';
import { addDays } from '@/core/time';
import { competitionExclusivesService } from './competitionExclusives.service';
import { competitionsService as service } from './competitionsService';

const kit = startKit();
const stored = (path: string) => kit.backend.records.get(path);

let organizer: string;
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  organizer = (await kit.signIn('organizer')).uid;
});
afterEach(() => jest.restoreAllMocks());

test('an organizer goes from a name to a calendar with its first table', async () => {
  // Names are stored trimmed and a blank category becomes null. A rule given as `undefined` counts
  // as not given: the draw gets its default of 1, while the win keeps the 2 that was asked for.
  const competition_id = await service.createCompetition({
    name: ' Ligue ',
    category: ' ',
    season_label: ' 2026 ',
    organizer_uids: [organizer],
    rules: { points_win: 2, points_draw: undefined },
    created_by: organizer,
  });
  // The organizer list is left empty, yet the season ends up with the organizer of its
  // competition.
  const season_id = await service.createSeason({
    competition_id,
    label: ' Été ',
    starts_at: KICKOFF,
    organizer_uids: [],
  });
  // Added out of order and with spaces, so the first table, where nobody has played, shows that
  // names are trimmed and sorted.
  for (const name of [' C ', 'A', 'B']) await service.addTeam({ season_id, club_id: 'lyon', display_name: name });

  expect(stored(`competitions/${competition_id}`)).toMatchObject({
    name: 'Ligue',
    format: 'league',
    category: null,
    season_label: '2026',
    club_ids: [],
    rules: { points_win: 2, points_draw: 1, points_loss: 0, contest_hours: 48 },
  });
  expect(await service.listSeasons(competition_id)).toMatchObject([
    { competition_name: 'Ligue', label: 'Été', status: 'draft', organizer_uids: [organizer] },
  ]);

  // Three teams form three pairs, and each meets twice, which makes 6 fixtures. With an odd number
  // one team rests each time, so every matchday holds a single fixture.
  expect(await service.generateSchedule(season_id)).toBe(6);
  expect((await service.listFixtures(season_id)).map(fixture => fixture.matchday)).toEqual([1, 2, 3, 4, 5, 6]);
  expect((await service.getSeason(season_id))?.status).toBe('active');
  expect(stored(`competition_standings/${season_id}`)?.rows).toMatchObject(
    ['A', 'B', 'C'].map(display_name => ({ display_name, played: 0 })),
  );
});

test('what is missing or closed is said', async () => {
  storeSeason(kit, organizer);
  await service.setSeasonStatus('season', 'closed');
  const team = { club_id: 'nice', display_name: 'Nice' };
  const season = { competition_id: 'none', label: '', starts_at: KICKOFF, organizer_uids: [] };

  await expect(service.createSeason(season)).rejects.toThrow('Compétition introuvable');
  await expect(service.addTeam({ ...team, season_id: 'none' })).rejects.toThrow('Saison introuvable');
  await expect(service.addTeam({ ...team, season_id: 'season' })).rejects.toThrow('Saison clôturée');
  // An id with a slash can't name one record of the collection, so it is reported as a missing
  // fixture.
  await expect(service.validateResult({ fixture_id: 'a/b', actor_uid: organizer })).rejects.toThrow(
    'Match introuvable',
  );
  await expect(competitionExclusivesService.linkHighlights('none', [])).rejects.toThrow('Match introuvable');
  // Reads answer with null or an empty list where the commands above throw.
  expect([await service.getFixture('none'), await service.getStandings('none')]).toEqual([null, []]);
});

test('coming fixtures reach guests; while their query is refused, those of the last 72 hours come too', async () => {
  kit.setTime(KICKOFF);
  await kit.signOut();
  // Offsets in days from the present kickoff: `c` lies exactly 72 hours back and is still kept by
  // the fallback, `b` at 96 hours is not.
  for (const [id, days] of Object.entries({ a: 7, b: -4, c: -3, d: 0, e: 14 }))
    storeFixture(kit, id, { kickoff_at: addDays(KICKOFF, days) });
  const coming = async () => (await service.listUpcomingFixtures(3)).map(fixture => fixture.id);

  expect(await coming()).toEqual(['d', 'a', 'e']);
  // Refuses one query only, so the simpler one that follows gets through. `c` then takes the first
  // of the three places, and `e` no longer fits.
  kit.backend.faults.query = jest.fn().mockReturnValueOnce('FAILED_PRECONDITION');
  expect(await coming()).toEqual(['c', 'd', 'a']);
});

describe('the table', () => {
  const points = async () => (await service.getStandings('season')).map(row => row.points);
  beforeEach(() => {
    storeSeason(kit, organizer);
    storeFixture(kit, 'derby', scored(1, 0));
  });

  test('counts every fixture of a long season by its own rules, and is then read as stored', async () => {
    kit.backend.records.update('competitions/league', { rules: { points_win: 2 } });
    // 229 fixtures and the derby make 230 wins at 2 points, so 460. A list cut short would show up
    // as a lower figure.
    for (let match = 1; match < 230; match++) storeFixture(kit, `m${match}`, scored(1, 0));
    expect(await points()).toEqual([460, 0]);
    expect(await service.listFixtures('season')).toHaveLength(230);
    // Stored without the service, so no new table is worked out and the stored one is returned
    // unchanged.
    storeFixture(kit, 'behind-its-back', scored(0, 1));
    expect(await points()).toEqual([460, 0]);
  });

  // Storing the table is an extra: the reader gets the computed points either way, and nothing is
  // left in the collection.
  test.each([
    ['the backend refuses it', async () => kit.failWrite('competition_standings')],
    ['the reader is no organizer', () => kit.signIn('supporter')],
  ])('is given though it can’t be stored, when %s', async (_, arrange) => {
    await arrange();
    expect(await points()).toEqual([3, 0]);
    expect(stored('competition_standings/season')).toBeUndefined();
  });

  test('is not emptied when its teams can’t be read', async () => {
    // Stores a good table first. The refused team query must make the next run fail, since taking
    // it for a season without teams would overwrite that table.
    await service.recomputeStandings('season');
    kit.refuseQuery('competition_teams');
    await expect(service.recomputeStandings('season')).rejects.toThrow('Action impossible');
    expect(await points()).toEqual([3, 0]);
  });
});

test('the radar and the form signals see the last player of a large season', async () => {
  storeSeason(kit, organizer);
  // Makes 121 rows, with the one outstanding player last by id, where a read cut short in that
  // order would miss them.
  for (let uid = 100; uid <= 220; uid++)
    kit.backend.records.set(`player_competition_stats/season_${uid}`, { ...IN_SEASON, uid: String(uid) });
  kit.backend.records.update('player_competition_stats/season_220', { minutes: 900, goals: 9, matches: 10 });

  expect(await competitionExclusivesService.talentRadar('season')).toMatchObject([{ uid: '220' }]);
  expect(await competitionExclusivesService.recruitmentSignals('season')).toMatchObject([{ uid: '220' }]);
  expect(await service.listPlayerStats('season', 5)).toHaveLength(5);
});

test('both clubs add a highlight at once, and both stay', async () => {
  storeSeason(kit, organizer);
  storeFixture(kit, 'derby', { highlight_urls: ['x'] });
  const coaches = [await kit.phone('coach', inClub('lyon')), await kit.phone('coach', inClub('paris'))];
  // Each phone adds its own link, `0` or `1`. If either worked from an older copy of the list, the
  // later write would remove the other's link.
  await Promise.all(
    coaches.map((coach, link) => coach.run(() => competitionExclusivesService.linkHighlights('derby', [`${link}`]))),
  );
  expect((await service.getFixture('derby'))?.highlight_urls?.sort()).toEqual(['0', '1', 'x']);
});

test('an outside id names one fixture, whatever it holds', async () => {
  storeSeason(kit, organizer);
  const { id: _, ...fixture } = fixtureOf();
  const importAs = (external_fixture_id: string | null, home_score = 0) =>
    service.upsertExternalFixture({ ...fixture, external_fixture_id, home_score });

  // Slashes are encoded to keep the id in one path segment, and a percent sign is encoded too, so
  // `a/../b` and `a%2F..%2Fb` stay apart. The second import of `42` updates the first record.
  const ids = [await importAs('42'), await importAs('a/../b'), await importAs('a%2F..%2Fb'), await importAs('42', 3)];
  expect(ids).toEqual(['ext_42', 'ext_a%2F..%2Fb', 'ext_a%252F..%252Fb', 'ext_42']);
  expect(await service.getFixture('ext_42')).toMatchObject({ source: 'external', home_score: 3 });
  // Without an outside id there is nothing to match on, so each import creates a new fixture.
  expect(await importAs(null)).not.toBe(await importAs(null));
});

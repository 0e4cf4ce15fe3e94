/*
 * Checks the rules behind the competition screens without rendering them: rankings and score
 * lines, who may do what with a fixture, and the founding of a league. The first group works on
 * plain rows. The others use the test kit for people, stored records and failing writes, and read
 * back what createLeague stored.
 */
import { storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { fixtureOf, totalsOf } from '@tests/leagues';
import { competitionSeasonFromFirestore, competitionTeamFromFirestore } from '@/core/records/competition';
import { HOUR_MS, now } from '@/core/time';
import { formatFrenchDate } from '@/features/events/eventDates';
import { competitionsService } from '@/services/competitions/competitionsService';
import { competitionFixtureScoreLine } from './competitionLabels';
import { createLeague, emptyLeagueForm, leagueProblems } from './createLeague';
import { fixtureRights } from './fixtureRights';
import { averageRating, buildCompetitionLeaderboards } from './leaderboards';

const kit = startKit();

test('boards rank by two figures and leave out those who have none', () => {
  // lea and zoe are level on 2 goals, so the 3 assists against 1 must put zoe first. For
  // discipline, ana's one red card must outrank lea's two yellow ones.
  const rows = [
    totalsOf('lea', { goals: 2, assists: 1, yellow_cards: 2 }),
    totalsOf('zoe', { goals: 2, assists: 3, rating_sum: 23, rating_count: 3 }),
    totalsOf('ana', { red_cards: 1 }),
  ];
  // No row has any minutes, so that board must come back empty rather than list everyone at zero.
  const { scorers, discipline, minutes } = buildCompetitionLeaderboards(rows);
  expect([scorers, discipline, minutes].map(board => board.map(({ uid }) => uid))).toEqual([
    ['zoe', 'lea'],
    ['ana', 'lea'],
    [],
  ]);
  // Only zoe has ratings: 23 over 3 is 7.67, rounded to 7.7. The others must give undefined, not
  // zero.
  expect(rows.map(averageRating)).toEqual([undefined, 7.7, undefined]);
  expect(competitionFixtureScoreLine({ home_score: 0, away_score: 0 })).toBe('0 à 0');
  expect(competitionFixtureScoreLine({ home_score: 1, away_score: null })).toBe('vs');
});

// Each row gives a person, a status and the complete list of rights, so an extra right fails as
// surely as a missing one. The names must follow the key order of the object fixtureRights
// returns, because arrays are compared in order.
test.each([
  ['organizer', 'scheduled', ['maySubmit', 'mayValidate']],
  ['organizer', 'contested', ['mayValidate']],
  ['away coach', 'awaiting_validation', ['maySubmit', 'mayConvoke']],
  ['away coach', 'validated', ['mayContest', 'mayConvoke', 'maySummarize']],
  ['away player', 'scheduled', []],
  ['other coach', 'validated', []],
] as const)('%s of a fixture that is %s: %j', async (who, status, expected) => {
  const season = competitionSeasonFromFirestore('season', { organizer_uids: ['organizer'] });
  const teams = ['lyon', 'paris'].map(club_id => competitionTeamFromFirestore(club_id, { club_id }));
  const role = who === 'away player' ? 'player' : 'coach';
  // Anyone whose label starts with "away" belongs to the club paris; the others have no club, so
  // club membership can't give them a right.
  const person = storedUser(
    kit,
    await kit.person(role, { profile: { club_id: who.startsWith('away') ? 'paris' : '' } }),
  );
  // The organizer is a coach without a club whose uid is replaced by the one in organizer_uids, so
  // the rights expected in these rows hang on that uid.
  const user = who === 'organizer' ? { ...person, uid: 'organizer' } : person;
  // The deadline lies an hour ahead, so the validated rows are tested while a result can still be
  // contested.
  const fixture = fixtureOf({ status, contest_deadline_at: new Date(now().getTime() + HOUR_MS) });
  const rights = fixtureRights(fixture, { season, teams }, user);
  expect(Object.entries(rights).flatMap(([name, may]) => (may ? [name] : []))).toEqual(expected);
});

/**
 * Builds teams with no clubId, for which createLeague makes up a club id from the organizer's uid
 * and the team's place.
 */
const named = (...names: string[]) => names.map(name => ({ name }));

test('a league is founded with its teams and its calendar, and a form that is too large writes nothing', async () => {
  const organizer = storedUser(kit, await kit.signIn('coach', { is_verified: true }));
  const form = { ...emptyLeagueForm(), name: ' Ligue du Val ', teams: named('A', 'B', 'C', 'D') };
  expect(leagueProblems(form)).toEqual({});
  // Months count from zero, so this is 5 September of next year at 18:30. Being a year ahead keeps
  // it clear of the check against past dates on whatever day the test runs.
  const saturday = new Date(new Date().getFullYear() + 1, 8, 5, 18, 30);
  const firstMatchday = formatFrenchDate(saturday);
  // The time is typed as "18h30" here, while the form's default is "15:00": both spellings must
  // parse.
  const seasonId = await createLeague({ ...form, firstMatchday, kickOff: '18h30' }, organizer);
  const schedule = await competitionsService.listFixtures(seasonId);
  // The default mode is home and away: 4 teams each host the 3 others, which makes 12 fixtures.
  expect(schedule).toHaveLength(12);
  expect(schedule[0]?.kickoff_at).toEqual(saturday);
  expect(kit.storedIn('competitions')).toMatchObject([{ name: 'Ligue du Val', organizer_uids: [organizer.uid] }]);

  // Breaks all four checks at once, since each field must report its own problem: a blank name, a
  // day February doesn't have, an impossible time and a single team.
  expect(
    leagueProblems({ ...form, name: ' ', firstMatchday: '30/02/2027', kickOff: '25:70', teams: named('A') }),
  ).toEqual({
    name: 'Indiquez le nom de la compétition.',
    day: expect.stringContaining('Date invalide'),
    time: expect.stringContaining('Heure invalide'),
    teams: 'Ajoutez au moins 2 équipes.',
  });
  // One team over the limit of 64, which the message must name.
  const teams = named(...Array.from({ length: 65 }, (_, place) => `Équipe ${place}`));
  expect(leagueProblems({ ...form, teams }).teams).toContain('64');
}, 30_000);

test('an attempt that lost the network halfway goes on, and founds no second league', async () => {
  const organizer = storedUser(kit, await kit.signIn('coach', { is_verified: true }));
  const form = { ...emptyLeagueForm(), name: 'Ligue du Val', teams: [{ name: 'Lyon', clubId: 'lyon' }, { name: 'B' }] };
  const founded = new Map<string, string>();
  // Teams are written after the competition and the season, so this failure leaves a league that
  // is founded but has no teams.
  kit.failWrite('competition_teams');
  await expect(createLeague(form, organizer, founded)).rejects.toThrow();
  kit.repair();
  // The same map and an equal form give the same keys, so the competition and the season are taken
  // from the map and work resumes at the teams.
  await createLeague(form, organizer, founded);
  expect(kit.storedIn('competitions')).toHaveLength(1);
  // Lyon keeps its own club id. B has none and sits at place 1, counted from zero, hence the
  // ending "_team_1".
  expect(kit.storedIn('competition_teams').map(({ club_id }) => club_id)).toEqual(
    expect.arrayContaining(['lyon', `${organizer.uid}_team_1`]),
  );
  // Two teams and no more: the failed attempt must not leave a duplicate behind.
  expect(kit.storedIn('competition_teams')).toHaveLength(2);
});

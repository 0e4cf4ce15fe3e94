/*
 * Exercises club tournaments from launch to score entry, through the real service and the access
 * rules of the test kit. `launch` turns a small plan into a stored tournament on behalf of a
 * signed-in club member. The tests then change it from two phones at once, go over the team limit,
 * or come back as a member of another club.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { at, list, stamped } from '@tests/rules';
import { getDoc, updateDoc, where } from 'firebase/firestore';
import { generateClubTournamentPlan } from './clubTournamentPlan';
import { scoring, starting } from './clubTournamentRules';
import { clubTournamentsService } from './clubTournamentsService';

const kit = startKit();

/**
 * Four teams in one pool meet in 4 × 3 / 2 = 6 matches, the length that the first test expects.
 */
const plan = (teamCount = 4) =>
  generateClubTournamentPlan({
    ...{ name: 'Open', category: 'U13', teamCount, pitchCount: 2, matchDurationMin: 15, breakBetweenMin: 5 },
    ...{ poolCount: 1, format: 'pools_only', startsAt: new Date(2026, 4, 10, 9), endsAt: new Date(2026, 4, 10, 18) },
  });

const launch = (created_by: string, teams?: number) =>
  clubTournamentsService.createFromPlan({ club_id: 'lyon', created_by, plan: plan(teams) });

test('two people run one tournament, and neither loses the other’s scores', async () => {
  const { uid } = await kit.signIn('club', inClub('lyon'));
  const launched = await launch(uid);
  const coach = await kit.phone('coach', inClub('lyon'));
  // Both phones start from the same `launched` copy, in which neither change is present. The two
  // results survive together only because `updateFixtures` applies each change to the stored
  // matches.
  await Promise.all([
    clubTournamentsService.updateFixtures(launched, scoring('fx_1', 2, 0)),
    coach.run(() => clubTournamentsService.updateFixtures(launched, starting('fx_2'))),
  ]);
  const [found] = await clubTournamentsService.listForClub('lyon');
  expect(found).toMatchObject({ id: launched.id, status: 'live', public: true, fixtures: { length: 6 } });
  expect(found?.fixtures.slice(0, 3).map(({ status, home_score }) => [status, home_score])).toEqual([
    ['done', 2],
    ['live', null],
    ['scheduled', null],
  ]);
  // Times are stored as ISO text, so this also checks that they come back as equal dates.
  expect(found?.fixtures[0]?.startsAt).toEqual(launched.fixtures[0]?.startsAt);
});

test('more than 64 teams are refused before anything is written', async () => {
  const { uid } = await kit.signIn('club', inClub('lyon'));
  // 65 is one above the limit.
  await expect(launch(uid, 65)).rejects.toThrow('64 équipes');
  expect(kit.storedIn('club_tournaments')).toEqual([]);
});

test('strangers see a public tournament and change nothing', async () => {
  const { uid } = await kit.signIn('club', inClub('lyon'));
  const { id } = await launch(uid);
  await kit.signIn('coach', inClub('paris'));
  // The attempts are functions, so the same three can run again once the tournament is hidden.
  const attempts = {
    get: () => getDoc(at(`club_tournaments/${id}`)),
    list: () => list('club_tournaments', where('club_id', '==', 'lyon')),
    score: () => updateDoc(at(`club_tournaments/${id}`), stamped({ fixtures: [] })),
  };
  expect(await allowed(attempts)).toEqual(['get']);
  kit.backend.records.update(`club_tournaments/${id}`, { public: false });
  expect(await allowed(attempts)).toEqual([]);
});

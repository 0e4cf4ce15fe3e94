/*
 * Checks the order of the pairings, the choice of matchdays and the kick-off times through the one
 * public function.
 */
import { buildCompetitionSchedule, type ScheduleMode } from './schedule';

function scheduleOf(count: number, mode: ScheduleMode, start = new Date(2026, 8, 5, 9, 30)) {
  const teams = [...'ABCDEFGHIJ'.slice(0, count)].map(id => ({ id, display_name: `FC ${id}` }));
  return buildCompetitionSchedule('season', 'league', teams, mode, start);
}

// `2BA` means that B receives A on matchday 2. Five teams take seven matchdays here, because
// pairings are placed one by one and never moved.
test.each<[number, ScheduleMode, string]>([
  [0, 'home_away', ''],
  [1, 'home_away', ''],
  [2, 'round_robin', '1AB'],
  [2, 'home_away', '1AB 2BA'],
  [4, 'round_robin', '1AB 1CD 2AC 2BD 3AD 3BC'],
  [4, 'home_away', '1AB 1CD 2BA 2DC 3AC 3BD 4CA 4DB 5AD 5BC 6DA 6CB'],
  [5, 'round_robin', '1AB 1CD 2AC 2BD 3AD 3BC 4AE 5BE 6CE 7DE'],
  [6, 'round_robin', '1AB 1CD 1EF 2AC 2BD 3AD 3BC 4AE 4BF 5AF 5BE 6CE 6DF 7CF 7DE'],
])('%i teams, %s: %s', (count, mode, expected) => {
  const told = scheduleOf(count, mode).map(one => `${one.matchday}${one.home_team_id}${one.away_team_id}`);
  expect(told.join(' ')).toBe(expected);
});

// Expects a time zone two hours ahead of UTC until the change and one hour after it, so 15:00
// moves from 13:00 to 14:00 UTC.
test('matchdays are a week apart at 15:00, also after the clocks have changed', () => {
  expect(scheduleOf(3, 'round_robin', new Date(2026, 9, 17, 9, 30)).map(one => one.kickoff_at.toISOString())).toEqual([
    '2026-10-17T13:00:00.000Z',
    '2026-10-24T13:00:00.000Z',
    '2026-10-31T14:00:00.000Z',
  ]);
});

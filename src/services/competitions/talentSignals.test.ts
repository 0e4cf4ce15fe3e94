/*
 * Checks with hand-built season totals, many of them exactly on or just beside a threshold, how
 * players are ranked for the radar, which ones earn a recruitment signal, and how far such a
 * signal can raise a match.
 */
import { totalsOf } from '@tests/leagues';
import { buildRecruitmentFormSignals, buildTalentRadar, competitionFormMatchingBoost } from './talentSignals';

test('the radar ranks those who played enough', () => {
  const rows = [
    totalsOf('brief', { minutes: 170, goals: 9 }),
    totalsOf('tired', { minutes: 180, rating_sum: 15.8, rating_count: 3 }),
    totalsOf('plain', { minutes: 180 }),
    totalsOf('ever', { minutes: 2700 }),
    totalsOf('star', { minutes: 900, goals: 5, assists: 2, rating_sum: 72, rating_count: 10, motm: 1 }),
  ];
  // `star` gets 72 for its rating, 4 for goals, 1 for assists, 10 for playing time and 3 for
  // `motm`, which makes 90. `ever` has no rating and counts as neutral, and its playing time stops
  // at 20 points.
  expect(buildTalentRadar(rows).map(entry => [entry.uid, entry.score, entry.rating_avg, entry.trajectory])).toEqual([
    ['star', 90, 7.2, 'rising'],
    ['ever', 80, null, 'stable'],
    ['plain', 62, null, 'stable'],
    ['tired', 54.7, 5.3, 'cooling'],
  ]);
  expect(buildTalentRadar([...rows, totalsOf('bench')], 0, 2).map(entry => entry.uid)).toEqual(['brief', 'star']);
});

test('form signals keep runs and solid seasons, strongest first', () => {
  // `scorer` and `passer` sit exactly on their rates, 4 / 10 = 0.4 and 7 / 20 = 0.35. `slow` has
  // the goals but only 0.3 a match, and `once` has the rate but not the goals.
  const signals = buildRecruitmentFormSignals([
    totalsOf('slow', { goals: 3, matches: 10 }),
    totalsOf('solid', { goals: 3, assists: 1, motm: 1, matches: 10 }),
    totalsOf('scorer', { goals: 4, matches: 10 }),
    totalsOf('passer', { assists: 7, matches: 20 }),
    totalsOf('once', { goals: 2, matches: 1 }),
  ]);
  expect(signals.map(signal => [signal.uid, signal.form_spike, signal.signal_strength, signal.note])).toEqual([
    ['passer', true, 15.5, 'Pic de forme — 0 but / 7 PD sur 20 matchs'],
    ['scorer', true, 13, 'Pic de forme — 4 buts / 0 PD sur 10 matchs'],
    ['solid', false, 8.5, 'Volume correct — 3G 1PD'],
  ]);
});

test.each([
  [undefined, 0],
  [{ form_spike: true, signal_strength: 13 }, 23],
  [{ form_spike: true, signal_strength: 20 }, 25],
  [{ form_spike: false, signal_strength: 9 }, 4.5],
  [{ form_spike: false, signal_strength: 30 }, 10],
])('%j boosts a match by %d', (signal, boost) => expect(competitionFormMatchingBoost(signal)).toBe(boost));

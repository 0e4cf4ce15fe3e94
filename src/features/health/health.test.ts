/*
 * Checks the health calculations and texts as plain functions, without rendering a screen.
 * Wearable readings are merged into an input, the input becomes a snapshot, and the two feed the
 * disclaimer, suggestions, explanation and report under test. The cases start from an idle player
 * or an empty reading and change only the values that matter to them. Many of these values sit
 * right on a limit or just beside it, so moving a threshold in the code should fail here.
 */
import { computeHealthSnapshot, type HealthInput } from '@/core/userState/health';
import { applyWearableToHealthInput, NO_MEASURES, type WearableMetrics } from '@/core/userState/wearable';
import { explainHealthScores } from './healthExplanation';
import { buildHealthReportHtml } from './healthReport';
import { buildRecoverySuggestions } from './recoverySuggestions';
import { formatStepsValue, wearableDataDisclaimer } from './wearable/wearableTexts';

/**
 * Nothing here adds any load, so a difference in a result comes from the values a case puts on
 * top.
 */
const IDLE: HealthInput = {
  globalScore: 0,
  upcomingEventsCount: 0,
  pendingConvocations: 0,
  recentMatchCount: 0,
  streakDays: 0,
  profileCompletion: 0,
};
/**
 * Unset measures keep the values of NO_MEASURES. The source is Google Health unless a case says
 * otherwise, which is why most expected texts name it.
 */
const readingOf = (values: Partial<WearableMetrics>): WearableMetrics => ({
  ...NO_MEASURES,
  syncedAt: '',
  source: 'google_health',
  ...values,
});
const rested = computeHealthSnapshot(IDLE);

test('a reading counts once it holds anything, and missing values stay missing', () => {
  // Checks for the very same object, not an equal copy: an empty reading must leave the input
  // untouched and not mark a wearable as connected.
  expect(applyWearableToHealthInput(IDLE, readingOf({}))).toBe(IDLE);
  expect(applyWearableToHealthInput(IDLE, readingOf({ hrvMs: 40 }))).toEqual({ ...IDLE, wearableConnected: true });
  // Runs the merged input through the snapshot too, so a short night is shown to reach both scores
  // and not just to be stored.
  const tired = applyWearableToHealthInput(IDLE, readingOf({ sleepHoursLastNight: 5.9 }));
  expect(computeHealthSnapshot(tired)).toMatchObject({ fatigueScore: 8, recoveryScore: 42 });
});

// The third case has zero steps and expects only sleep and heart rate to be listed: zero is a
// measure, not a gap. The last case lacks none of the three and expects no text.
test.each([
  [{}, /^Google Health est connecté, mais aucune donnée/],
  [
    { sleepHoursLastNight: 7, restingHeartRate: 58 },
    /^Certaines données \(pas\) ne sont pas encore disponibles dans Google Health\.$/,
  ],
  [{ source: 'apple_health' as const, stepsToday: 0 }, /\(sommeil, FC repos\) .* dans Apple Santé\.$/],
  [{ stepsToday: 1, sleepHoursLastNight: 7, restingHeartRate: 58 }, undefined],
])('a reading of %j says what it lacks', (values, text) => {
  // The label passed in is 'Santé', yet the expected texts name the store that matches the
  // reading's source.
  const disclaimer = wearableDataDisclaimer(readingOf(values), 'Santé');
  if (text) expect(disclaimer).toMatch(text);
  else expect(disclaimer).toBeNull();
});

test.each([
  [undefined, []],
  [{ sleepHoursLastNight: 5.5, hrvMs: 30, stepsToday: 13_000 }, ['light-session', 'hrv-low', 'high-load']],
  [{ stepsToday: 8_000 }, []],
  [{ sleepHoursLastNight: 7.5 }, ['green-light']],
])('a reading of %j suggests %j', (values, ids) => {
  // State and recovery are pinned so that the suggestions can differ only through the reading.
  const health = { ...rested, state: 'OPTIMAL' as const, recoveryScore: 50 };
  // An absent reading is passed on as undefined, not turned into an empty one, since the first
  // case is about having no reading at all.
  expect(buildRecoverySuggestions(values && readingOf(values), health).map(({ id }) => id)).toEqual(ids);
});

/**
 * The snapshot is computed from the same input as the explanation, so the two can't contradict
 * each other. Factors are flattened to "id impact", fatigue first, which makes the expected lists
 * check the order as well.
 */
const factorsOf = (input: Partial<HealthInput>) => {
  const whole = { ...IDLE, ...input };
  const { fatigueFactors, recoveryFactors, summary } = explainHealthScores(whole, computeHealthSnapshot(whole));
  const told = [...fatigueFactors, ...recoveryFactors].map(({ id, impact }) => `${id} ${impact}`);
  return { told, summary };
};

// Pairs of cases straddle the limits: a profile of 69 gives no factor and 70 does, 10,000 steps
// are neutral and 10,001 negative. The last case has many steps and little sleep but no connected
// wearable, and expects both to be ignored.
test.each<[Partial<HealthInput>, string[], RegExp]>([
  [{ profileCompletion: 69 }, ['rest positive'], /^Votre équilibre charge\/récupération permet de performer\./],
  [
    { recentMatchCount: 2, upcomingEventsCount: 4, pendingConvocations: 1, profileCompletion: 70, streakDays: 1 },
    [
      'recent_matches neutral',
      'upcoming negative',
      'pending_rsvp neutral',
      'profile positive',
      'streak positive',
      'risk negative',
    ],
    /Korvel ne pose aucun diagnostic\.$/,
  ],
  [
    {
      recentMatchCount: 1,
      wearableConnected: true,
      stepsToday: 10_000,
      sleepHoursLastNight: 6.5,
      restingHeartRate: 58,
    },
    ['recent_matches neutral', 'wearable_steps neutral', 'wearable_sleep neutral', 'wearable_hr positive'],
    /^Équilibre charge\/récupération favorable\. Scores Korvel ajustés avec vos données Google Health\. Suivi/,
  ],
  [
    { recentMatchCount: 1, wearableConnected: true, stepsToday: 10_001, sleepHoursLastNight: 5.9 },
    ['recent_matches neutral', 'wearable_steps negative', 'wearable_sleep negative'],
    /^Équilibre/,
  ],
  [{ recentMatchCount: 1, stepsToday: 20_000, sleepHoursLastNight: 4 }, ['recent_matches neutral'], /^Votre équilibre/],
])('%j is explained by %j', (input, factors, summary) => {
  const { told, ...explained } = factorsOf(input);
  expect(told).toEqual(factors);
  expect(explained.summary).toMatch(summary);
});

test('the report holds a name as text, never as markup', () => {
  const html = buildHealthReportHtml('<b>"Léa" & Tom</b>', rested, null, []);
  // The name is expected in two places of the report, and both must be escaped. The next check
  // would catch a raw tag left anywhere else.
  expect(html.match(/&lt;b&gt;&quot;Léa&quot; &amp; Tom&lt;\/b&gt;/g)).toHaveLength(2);
  expect(html).not.toContain('<b>');
  // With no reading, all six measures must show a placeholder instead of a zero or "null".
  expect(html.match(/<strong>…<\/strong>/g)).toHaveLength(6);
  expect(html).toContain('Pas encore d’historique.');
});

test('the report lists every day, with plain numbers', () => {
  const day = { steps: 12_240, sleepHours: 7.5, restingHr: null, activeCalories: null, distanceKm: null };
  // Thirty equal days let one pattern count the rows, so a report that cut the history short would
  // fail.
  const history = Array.from({ length: 30 }, (_, place) => ({ date: `2026-03-${place + 1}`, ...day }));
  const html = buildHealthReportHtml('Léa', rested, readingOf({ stepsToday: 8_240 }), history);
  expect(html.match(/<td>12240<\/td><td>7.5 h<\/td><td>…<\/td>/g)).toHaveLength(30);
  expect(html).toContain('<strong>8240</strong>');
  // The screen's format groups the digits while the report's doesn't. The pattern accepts any
  // white space, because the French separator may be a non-breaking one.
  expect(formatStepsValue(8_240)).toMatch(/^8\s240$/);
});

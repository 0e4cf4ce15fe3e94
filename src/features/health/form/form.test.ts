/*
 * Pins down the form scores, their labels and the squad lists built on them. The first tests give
 * load signals and a check-in to buildPlayerFormAnalysis; the next ones start from a health
 * snapshot, and one checks that both routes agree on the same check-in. The last two cover a whole
 * squad: counts and insights before a match, then load alerts in order of urgency. The expected
 * numbers and French texts are exact, so a change of weight, limit or wording in the form code
 * shows up here.
 */
import type { WellnessSignals } from '@/core/records/wellness';
import { computeHealthSnapshot, type HealthSnapshot } from '@/core/userState/health';
import {
  buildPlayerFormAnalysis,
  formatFormScore,
  type PlayerLoadSignals,
  playerFormFromHealthSnapshot,
} from './playerForm';
import { buildLoadAlerts, buildPreMatchFormInsights, summarizeSquadForm } from './squadForm';

/**
 * A player about whom nothing is recorded. Null stands for unknown and differs from a count of 0;
 * each case overrides only the signals it is about.
 */
const loadOf = (over: Partial<PlayerLoadSignals> = {}): PlayerLoadSignals => ({
  uid: 'lea',
  displayName: 'Léa',
  matchesLast7d: 0,
  minutesLast7d: 0,
  trainingsLast7d: 0,
  daysSinceLastMatch: null,
  declaredFatigue: null,
  ...over,
});

// The missing score has to stay null rather than become 0, which would read as very poor form.
// Even so, the availability label isn't left empty.
test('without any data there is no score', () => {
  const analysis = buildPlayerFormAnalysis(loadOf());
  expect(analysis).toMatchObject({
    formScore: null,
    band: 'unknown',
    chargeLabel: 'indisponible',
    recoveryLabel: 'indisponible',
    availabilityLabel: 'À surveiller',
    trendWeekPct: null,
    watchPoints: ['Donnée indisponible — ajoutez check-in, présences ou minutes.'],
    trainingHints: [],
  });
  // A null score is written as a dash, and a known one as a percentage.
  expect([formatFormScore(analysis.formScore), formatFormScore(72)]).toEqual(['—', '72%']);
});

/**
 * Returns its argument unchanged; it is there to have the object checked as WellnessSignals inside
 * the table.
 */
const felt = (over: WellnessSignals) => over;

// Each row holds load signals, a check-in and the part of the analysis to check. toMatchObject
// ignores fields that aren't listed but compares arrays in full, so an empty watchPoints means
// none at all. Rows are best read in pairs: three matches score 62, or 52 once a fatigue of 8 is
// declared; one training scores 72 with final clearance, but 48 with partial training.
test.each<[Partial<PlayerLoadSignals>, WellnessSignals, object]>([
  [
    {},
    felt({ wellness_score: 7, fatigue: 4, recovery: 7, training_attendance_rate: 0.85 }),
    { formScore: 85, band: 'optimal', trendWeekPct: 5, chargeLabel: 'faible', availabilityLabel: 'Disponible' },
  ],
  // What the player told the staff counts before the check-in, except for the recovery.
  [
    { declaredFatigue: 8 },
    felt({ fatigue: 2 }),
    {
      formScore: 62,
      chargeLabel: 'élevée',
      recoveryLabel: 'bonne',
      watchPoints: ['Fatigue déclarée élevée — point à surveiller.'],
      trainingHints: [
        'Adapter la charge : volume modéré, qualité technique prioritaire.',
        'Charge élevée → privilégier récupération / adaptation.',
      ],
    },
  ],
  [{ matchesLast7d: 3, declaredFatigue: 8 }, {}, { formScore: 52, chargeLabel: 'très élevée' }],
  [{ matchesLast7d: 3 }, {}, { formScore: 62, chargeLabel: 'indisponible' }],
  [{ minutesLast7d: 160, trainingsLast7d: 2, daysSinceLastMatch: 2 }, {}, { formScore: 56, chargeLabel: 'élevée' }],
  [
    { trainingsLast7d: 1, rtpStatus: 'partial_training' },
    {},
    {
      formScore: 48,
      band: 'low',
      availabilityLabel: 'Repos conseillé',
      watchPoints: ['Statut : Entraînement partiel.'],
    },
  ],
  [{ trainingsLast7d: 1, rtpStatus: 'final_clearance' }, {}, { formScore: 72, watchPoints: [] }],
  [{}, felt({ wellness_score: 10, fatigue: 1, recovery: 10 }), { formScore: 98, trendWeekPct: 12 }],
  // The alerts below the table warn of the same load.
  [
    { matchesLast7d: 2 },
    felt({ wellness_score: 10, fatigue: 1, recovery: 10 }),
    { formScore: 79, band: 'watch', availabilityLabel: 'À surveiller' },
  ],
  [{}, felt({ wellness_score: 1, recovery: 1 }), { formScore: 15, trendWeekPct: -10 }],
  [{}, felt({ recovery: 4 }), { trendWeekPct: -2, recoveryLabel: 'moyenne' }],
])('a load of %j with %j', (load, wellness, expected) =>
  expect(buildPlayerFormAnalysis(loadOf(load), wellness)).toMatchObject(expected),
);

/**
 * Built by the real computation from zeros, so the cases below start from a complete snapshot. It
 * gives no form until hasData is set to true.
 */
const rested = computeHealthSnapshot({
  globalScore: 0,
  upcomingEventsCount: 0,
  pendingConvocations: 0,
  recentMatchCount: 0,
  streakDays: 0,
  profileCompletion: 0,
});

// Rows are merged over the rested snapshot. Three of them keep its scores and change only the
// state: ACTIVE gives 96, FATIGUED 79 and OVERLOADED 54, which shows that the state holds the form
// down even when the scores are good.
test.each<[string, Partial<HealthSnapshot>, object]>([
  ['of whom nothing is known', {}, { formScore: null, band: 'unknown', trendWeekPct: null }],
  [
    'whose watch saw a rest',
    { hasData: true },
    {
      formScore: 79,
      band: 'watch',
      trainingHints: ['Séance adaptée / récupération recommandée.'],
      watchPoints: ['Niveau de récupération déclaré à consolider.'],
    },
  ],
  ['at their best', { hasData: true, state: 'ACTIVE' }, { formScore: 96, band: 'optimal', trendWeekPct: 7 }],
  ['tired, with good scores', { hasData: true, state: 'FATIGUED' }, { formScore: 79, band: 'watch' }],
  ['overloaded, with good scores', { hasData: true, state: 'OVERLOADED' }, { formScore: 54, band: 'low' }],
  [
    'exhausted',
    { hasData: true, fatigueScore: 100, recoveryScore: 10, trainingLoad: 70, state: 'OVERLOADED' },
    {
      formScore: 38,
      band: 'low',
      trendWeekPct: -5,
      chargeLabel: 'élevée',
      recoveryLabel: 'faible',
      availabilityLabel: 'Repos conseillé',
      watchPoints: ['Indicateur de charge à surveiller — pas un diagnostic médical.'],
    },
  ],
])('the own form of somebody %s', (_who, health, expected) =>
  expect(playerFormFromHealthSnapshot('lea', 'Léa', { ...rested, ...health })).toMatchObject(expected),
);

test('what a player said today is their form, within what their load allows', () => {
  // Hides the helper of the same name within this test.
  const felt = { wellness_score: 8, fatigue: 3, recovery: 8 };
  // The check-in stays fixed, so differences between results come from the snapshot alone.
  const formIn = (health: Partial<HealthSnapshot>) =>
    playerFormFromHealthSnapshot('lea', 'Léa', { ...rested, ...health }, felt).formScore;
  // The fatigue is passed twice, as declared to the staff and in the check-in, so that both
  // sources say 3 and neither overrides the other with a different value.
  const readByCoach = buildPlayerFormAnalysis(loadOf({ declaredFatigue: felt.fatigue }), felt).formScore;
  // Without load data the check-in decides alone and both routes must match. With a FATIGUED state
  // the result is 79, the same as that state gives without a check-in.
  expect([formIn({}), formIn({ hasData: true, state: 'FATIGUED' })]).toEqual([readByCoach, 79]);
});

test('a squad before a match: those without data are counted, but have no insight', () => {
  // Five players per band, with their place as uid: 0 to 4 unknown, 5 to 9 to watch, 10 to 14 low,
  // 15 to 19 optimal. Putting the unknown ones first makes a failure to skip them visible in the
  // first insight.
  const bands = (['unknown', 'watch', 'low', 'optimal'] as const).flatMap(band => Array(5).fill(band));
  const analyses = bands.map((band, place) => ({ uid: `${place}`, displayName: 'Léa', band }));
  expect(summarizeSquadForm(analyses)).toEqual({ optimal: 5, watch: 5, low: 5, unknown: 5, total: 20 });
  // Fifteen players have data but twelve insights are expected. Taken in squad order these are
  // uids 5 to 16, so the last is one of the optimal players and its message is a good one.
  const insights = buildPreMatchFormInsights(analyses);
  expect([insights.length, insights[0]?.uid, insights.at(-1)?.message]).toEqual([
    12,
    '5',
    'Léa est actuellement dans une bonne dynamique.',
  ]);
});

test('load alerts, the most urgent first', () => {
  // The baseline that raises no alert. Two players below copy it, so what they change is what
  // triggers theirs: a fatigue of 7 instead of 3, or a second match with the last one a day ago.
  const calm = { declaredFatigue: 3, matchesLast7d: 1, minutesLast7d: 90, trainingsLast7d: 1, daysSinceLastMatch: 5 };
  // Listed out of order of urgency, so that the sorting is really tested: the silent player comes
  // first here and fourth in the result.
  const squad: Record<string, Partial<PlayerLoadSignals>> = {
    silent: {},
    returning: { matchesLast7d: 3, rtpStatus: 'progressive' },
    loaded: { matchesLast7d: 2, daysSinceLastMatch: 4 },
    calm,
    tired: { ...calm, declaredFatigue: 7 },
    played: { ...calm, matchesLast7d: 2, daysSinceLastMatch: 1 },
  };
  const alerts = buildLoadAlerts(Object.entries(squad).map(([uid, load]) => loadOf({ uid, ...load })));
  // Six players give five alerts, as the calm one has none. Joining the missing data makes an
  // empty string mean that nothing is missing. The returning player has three matches yet stays at
  // info, and their match history isn't reported missing although the day of the last match is
  // unknown.
  expect(alerts.map(({ uid, level, missingData }) => [uid, level, missingData.join()])).toEqual([
    ['tired', 'high', ''],
    ['played', 'high', ''],
    ['loaded', 'caution', 'fatigue déclarée'],
    ['silent', 'info', 'fatigue déclarée,historique match'],
    ['returning', 'info', 'fatigue déclarée'],
  ]);
  // The last alert is the returning player's: it names the status and says outright that no
  // medical detail is shown.
  expect(alerts.at(-1)?.message).toBe('Léa — statut : Reprise progressive. Pas de détail médical affiché.');
});

/*
 * Calls the steps directly on fixtures made in memory, so nothing is stored and the time is passed
 * in wherever a result depends on it. The tables of cases cover the edges of the contest window,
 * the reasons for refusal and the score kept for comparison. The single tests cover unusable
 * scores, the length of the window, the summary and matches that lie ahead.
 */
import { fixtureOf, scored } from '@tests/leagues';
import { contestStep, isContestWindowOpen, resolutionStep, submissionStep, validationStep } from './resultRules';

const NOW = new Date('2026-09-07T12:00:00Z');
/**
 * A negative number gives a time in the future: `hoursAgo(-2)` is 14:00 on the same day.
 */
const hoursAgo = (hours: number) => new Date(NOW.getTime() - hours * 3_600_000);
const by = { fixture_id: 'derby', actor_uid: 'ana' };
const twoNil = { ...by, home_score: 2, away_score: 0 };

// The deadline itself is still in time. A stored deadline outranks the validation date, so the
// second case is closed although the match was validated only an hour ago.
test.each([
  ['at its deadline', { contest_deadline_at: NOW }, true],
  ['a millisecond later', { contest_deadline_at: new Date(NOW.getTime() - 1), validated_at: hoursAgo(1) }, false],
  ['without a deadline, after 48 hours', { validated_at: hoursAgo(48) }, true],
  ['without a deadline, after 49 hours', { validated_at: hoursAgo(49) }, false],
  ['without any date', {}, false],
  ['that is not validated', { status: 'awaiting_validation', contest_deadline_at: hoursAgo(-1) }, false],
])('a result %s may be contested: %#', (_, over, open) => {
  expect(isContestWindowOpen(fixtureOf({ ...scored(1, 0), ...over }), NOW)).toBe(open);
});

// Several cases fix the order of the checks: an external result is refused for its source although
// it is also validated, and a void match without a score fails on the score before its status is
// looked at.
test.each([
  [submissionStep, { ...scored(1, 0), source: 'external' }, 'Les scores externes ne sont pas modifiables'],
  [submissionStep, scored(1, 0), 'Résultat déjà validé'],
  [submissionStep, { status: 'void' }, 'Résultat déjà validé'],
  [submissionStep, scored(1, 0, 'contested'), 'Match contesté — résoudre d’abord le litige'],
  [validationStep, { status: 'void' }, 'Score manquant'],
  [validationStep, scored(Number.NaN, 0, 'awaiting_validation'), 'Score manquant'],
  [validationStep, scored(1, 0), 'Ce match ne peut pas être validé'],
  [validationStep, scored(1, 0, 'contested'), 'Ce match ne peut pas être validé'],
  [contestStep, scored(1, 0, 'awaiting_validation'), 'Délai de contestation expiré'],
  [resolutionStep, scored(1, 0), 'Match non contesté'],
])('%p refuses %j', (step, over, reason) => {
  // One input serves all four steps, since it has the ids and a score. These refusals do not
  // depend on the time, so the default clock will do.
  expect(() => step(fixtureOf(over), twoNil)).toThrow(reason);
});

test('a score that is missing or no number is neither submitted nor settled on', () => {
  const contested = fixtureOf(scored(1, 0, 'contested'));
  expect(() => submissionStep(fixtureOf(), { ...twoNil, away_score: Number.NaN })).toThrow('Score manquant');
  // `1 / 0` is Infinity, which is a number to TypeScript but not a score.
  expect(() => resolutionStep(contested, { ...twoNil, home_score: 1 / 0 })).toThrow('Score manquant');
  expect(() => resolutionStep(contested, { ...by, home_score: 2 })).toThrow('Score manquant');
});

test('a validation opens the window that it is given', () => {
  // A live match can be validated without having been submitted first.
  const { fields } = validationStep(fixtureOf(scored(1, 0, 'live')), { ...by, contest_hours: 2 }, NOW);
  expect(fields.contest_deadline_at).toEqual(hoursAgo(-2));
});

test('the summary outlives a contest only when the score does', () => {
  const settled = (input: object) => resolutionStep(fixtureOf(scored(2, 0, 'contested')), { ...twoNil, ...input });
  // The key has to be absent, because a null would clear a summary that still quotes the right
  // score.
  expect(settled({}).fields).not.toHaveProperty('ai_summary');
  expect(settled({ away_score: 3 }).fields.ai_summary).toBeNull();
  // Voiding clears the summary even though the input repeats the stored 2-0.
  expect(settled({ void_match: true }).fields.ai_summary).toBeNull();
});

// Club `ana` submits 2-0 each time. Only a differing score by somebody else is kept, as the 1-1 in
// the third case; her own earlier 1-1 is not, and agreement leaves null.
test.each<[string, Parameters<typeof fixtureOf>[0], typeof twoNil, number[] | null]>([
  ['the first score', {}, twoNil, null],
  ['the same one by the other club', scored(2, 0, 'awaiting_validation'), twoNil, null],
  ['another one by the other club', scored(1, 1, 'awaiting_validation'), twoNil, [1, 1]],
  ['a correction by the same club', { ...scored(1, 1, 'awaiting_validation'), submitted_by: 'ana' }, twoNil, null],
  [
    'a correction that agrees with the other club',
    { ...scored(1, 1, 'awaiting_validation'), submitted_by: 'ana', other_score: [2, 0] },
    twoNil,
    null,
  ],
])('%s leaves the right score to compare', (_, over, input, other_score) => {
  expect(submissionStep(fixtureOf(over), input).fields.other_score).toEqual(other_score);
});

test('a match has no score before its day', () => {
  // Three days ahead, so that the start of the match's day is also still to come, whatever the
  // time zone.
  const kickoff_at = hoursAgo(-72);
  expect(() => submissionStep(fixtureOf({ kickoff_at }), twoNil, NOW)).toThrow('pas encore été joué');
  expect(() => validationStep(fixtureOf({ ...scored(1, 0, 'live'), kickoff_at }), by, NOW)).toThrow(
    'pas encore été joué',
  );
});

/**
 * The state changes of a fixture's result. Each step returns the fields to store, or throws the
 * reason to show.
 */
import { round } from '@/core/numbers';
import { DEFAULT_COMPETITION_RULES } from '@/core/records/competition';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { HOUR_MS, now, startOfDay } from '@/core/time';

export type ResultClaimKind = 'submit' | 'validate' | 'contest' | 'resolve_contest';

/** An entry of `competition_result_claims`, the trail of who said what about a result. It is never shown. */
export interface CompetitionResultClaim {
  fixture_id: string;
  season_id: string;
  kind: ResultClaimKind;
  actor_uid: string;
  /**
   * The score as the actor gave it, before rounding. It is null for a contest and for a voided
   * match.
   */
  home_score: number | null;
  away_score: number | null;
  /**
   * The reason for a contest as it was typed, or `resolved` or `void` for a settlement.
   */
  note: string | null;
  created_at: Date;
}

export interface Score {
  home_score: number;
  away_score: number;
}
/**
 * Takes both a stored fixture, where a missing score is null, and an input, where it may be left
 * out.
 */
type MaybeScore = { [Side in keyof Score]?: number | null };

export interface ResultCommand {
  fixture_id: string;
  actor_uid: string;
}
export type Submission = ResultCommand & Score;
/**
 * Without `contest_hours`, the window has the default length.
 */
export type Validation = ResultCommand & { contest_hours?: number };
export type Contest = ResultCommand & { reason?: string };
/**
 * The score is optional only for the sake of `void_match`; any other settlement without both sides
 * is refused when it runs.
 */
export type Resolution = ResultCommand & Partial<Score> & { void_match?: boolean };

export interface ResultStep {
  /**
   * Holds only what the step changes; a key that is left out is a field that it does not touch.
   */
  fields: Partial<CompetitionFixture>;
  claim: Pick<CompetitionResultClaim, 'kind'> & Partial<Score> & { note?: string };
}

/**
 * Spread into validated and void results alike, so that a settled match no longer shows who
 * contested it or why.
 */
const NO_CONTEST = { contested_at: null, contested_by: null, contest_reason: null };

/**
 * `Number.isFinite` converts nothing, so null, text, NaN and Infinity all fail, while 0 passes as
 * a score.
 */
const isFiniteNumber = (value: unknown): value is number => Number.isFinite(value);

/** A score needs both sides. */
export const scoreOf = ({ home_score, away_score }: MaybeScore): Score | undefined =>
  isFiniteNumber(home_score) && isFiniteNumber(away_score) ? { home_score, away_score } : undefined;

function requireScore(source: MaybeScore): Score {
  const score = scoreOf(source);
  if (!score) throw new Error('Score manquant');
  return score;
}

/**
 * Turns 2.5 and -1 into 3 and 0. Stored scores can then be compared with `===`.
 */
const inWholeGoals = ({ home_score, away_score }: Score): Score => ({
  home_score: Math.max(0, round(home_score)),
  away_score: Math.max(0, round(away_score)),
});

/**
 * Adds elapsed hours, not calendar days. The default applies only when `hours` is undefined, so a
 * given 0 is kept.
 */
const endOfWindow = (start: Date, hours = DEFAULT_COMPETITION_RULES.contest_hours) =>
  new Date(start.getTime() + hours * HOUR_MS);

export function isContestWindowOpen(
  fixture: Pick<CompetitionFixture, 'status' | 'contest_deadline_at' | 'validated_at'>,
  time = now(),
): boolean {
  // A stored deadline wins. Otherwise the window is reckoned from the validation with the default
  // length, and without either date there is no deadline and so no contest.
  const deadline = fixture.contest_deadline_at ?? (fixture.validated_at && endOfWindow(fixture.validated_at));
  return fixture.status === 'validated' && deadline !== null && time <= deadline;
}

/**
 * Shared by validation and settlement. A settlement passes no `contestHours`, so its new window
 * has the default length even if the first one was given its own.
 */
const validatedBy = (uid: string, time: Date, contestHours?: number): ResultStep['fields'] => ({
  status: 'validated',
  validated_at: time,
  validated_by: uid,
  contest_deadline_at: endOfWindow(time, contestHours),
  ...NO_CONTEST,
});

/** A match may be played earlier on its day than the calendar says. */
export const mayHaveBegun = ({ kickoff_at }: Pick<CompetitionFixture, 'kickoff_at'>, time = now()): boolean =>
  startOfDay(kickoff_at) <= time;

function assertBegun(fixture: CompetitionFixture, time: Date): void {
  if (!mayHaveBegun(fixture, time)) throw new Error('Ce match n’a pas encore été joué');
}

/** The score that somebody else has announced, unless both now agree. The access rules compute the same. */
function otherScoreAfter(fixture: CompetitionFixture, uid: string, score: Score): number[] | null {
  // Only a score that awaits validation counts as announced; a side that is missing then counts as
  // 0.
  const announced =
    fixture.status === 'awaiting_validation' ? [fixture.home_score ?? 0, fixture.away_score ?? 0] : null;
  // When the same account corrects itself, the fixture holds its own score, so the one remembered
  // from somebody else is carried on instead.
  const other = fixture.submitted_by === uid ? fixture.other_score : announced;
  // With 1-1 announced by somebody else, submitting 2-0 keeps [1, 1], while submitting 1-1 gives
  // null.
  return other?.[0] === score.home_score && other[1] === score.away_score ? null : other;
}

/**
 * The fixture's state is checked before the input, so a closed match gives its own reason even
 * when the score is unusable too.
 */
export function submissionStep(fixture: CompetitionFixture, input: Submission, time = now()): ResultStep {
  if (fixture.source === 'external') throw new Error('Les scores externes ne sont pas modifiables');
  if (fixture.status === 'validated' || fixture.status === 'void') throw new Error('Résultat déjà validé');
  if (fixture.status === 'contested') throw new Error('Match contesté — résoudre d’abord le litige');
  const given = requireScore(input);
  assertBegun(fixture, time);
  // Rounded before the comparison with the other club's score, which is in whole goals as well.
  // The claim below keeps `given`.
  const score = inWholeGoals(given);
  const { actor_uid } = input;
  return {
    fields: {
      ...score,
      status: 'awaiting_validation',
      submitted_by: actor_uid,
      other_score: otherScoreAfter(fixture, actor_uid, score),
    },
    claim: { kind: 'submit', ...given },
  };
}

export function validationStep(fixture: CompetitionFixture, input: Validation, time = now()): ResultStep {
  // The score comes from the fixture, not from the input: validating accepts what is stored. The
  // claim repeats it, so the trail keeps the score that was accepted.
  const score = requireScore(fixture);
  // A contested match is left out, because only `resolutionStep` may end a contest.
  if (!['awaiting_validation', 'scheduled', 'live'].includes(fixture.status))
    throw new Error('Ce match ne peut pas être validé');
  assertBegun(fixture, time);
  return { fields: validatedBy(input.actor_uid, time, input.contest_hours), claim: { kind: 'validate', ...score } };
}

export function contestStep(fixture: CompetitionFixture, { actor_uid, reason }: Contest, time = now()): ResultStep {
  // Covers the status too: a match that is not validated is refused with this same message.
  if (!isContestWindowOpen(fixture, time)) throw new Error('Délai de contestation expiré');
  // The score stays in the fixture, so that the settlement can compare with it. A reason of
  // nothing but spaces is stored as null.
  return {
    fields: {
      status: 'contested',
      contested_at: time,
      contested_by: actor_uid,
      contest_reason: reason?.trim() || null,
    },
    claim: { kind: 'contest', note: reason },
  };
}

/** The summary quotes the score, so it is cleared with the score. */
export function resolutionStep(fixture: CompetitionFixture, input: Resolution, time = now()): ResultStep {
  if (fixture.status !== 'contested') throw new Error('Match non contesté');
  // Decided before the score is read, so a score that comes along with `void_match` is ignored.
  if (input.void_match)
    return {
      fields: { status: 'void', home_score: null, away_score: null, ai_summary: null, ...NO_CONTEST },
      claim: { kind: 'resolve_contest', note: 'void' },
    };
  const given = requireScore(input);
  const score = inWholeGoals(given);
  // Compares whole goals: settling on 0.2-1 lets a stored 0-1 stand.
  const stands = score.home_score === fixture.home_score && score.away_score === fixture.away_score;
  // Spreading `false` adds no key, so the summary is left alone when the score stands.
  return {
    fields: { ...score, ...validatedBy(input.actor_uid, time), ...(!stands && { ai_summary: null }) },
    claim: { kind: 'resolve_contest', ...given, note: 'resolved' },
  };
}

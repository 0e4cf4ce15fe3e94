/** Decides what the coach should prepare next, and fills the plan from fixed sessions. */

import { sum } from '@/core/numbers';
import { storedOpponentOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { addDays, atTime, HOUR_MS, now } from '@/core/time';
import { countRsvpYes, isCoachMatchEvent, isCoachTrainingEvent } from '@/services/events/eventRules';
import { begunEvents, type CoachAiInput, formAlerts, hasMatchSheet, nextEvent, plural } from './coachAiInput';
import {
  COACH_MATCH_PREP_ARCHETYPES,
  COACH_TRAINING_ARCHETYPES,
  type CoachPlanBlock,
  type CoachPlanDifficulty,
} from './coachArchetypes';
import { findLatestPostMatchAnalysis, type PostMatchAnalysis } from './postMatchAnalysis';

/**
 * With nothing planned, both events and primaryEvent are null while primary still says 'training'.
 * Test the event, not primary, to learn whether something is coming.
 */
export interface CoachCalendarContext {
  nextTraining: TeamEvent | null;
  nextMatch: TeamEvent | null;
  /** Which of the two comes first. */
  primary: 'training' | 'match';
  primaryEvent: TeamEvent | null;
}

export interface CoachComposeInput extends Pick<CoachAiInput, 'events' | 'members' | 'wellnessByUid' | 'hasClub'> {
  postMatchAnalysis?: PostMatchAnalysis;
  /** Prepared whatever comes first. */
  targetEvent?: TeamEvent;
}

type TrainingArchetype = keyof typeof COACH_TRAINING_ARCHETYPES;
type MatchArchetype = keyof typeof COACH_MATCH_PREP_ARCHETYPES;
type DataConfidence = 'high' | 'low' | 'none';

/**
 * Everything but the minutes and the player count comes from the chosen session or the empty plan.
 * targetEventId is absent only when there was no event to prepare.
 */
export interface CoachComposedPlan {
  context: 'training' | 'match';
  archetype: TrainingArchetype | MatchArchetype | 'empty';
  title: string;
  focus: string;
  /** Why this session was chosen. */
  reason: string;
  blocks: readonly CoachPlanBlock[];
  difficulty: CoachPlanDifficulty;
  /** How much is known behind the choice. */
  dataConfidence: DataConfidence;
  targetEventId?: string;
  totalMinutes: number;
  playerCount?: number;
}

export function resolveCoachCalendarContext(events: readonly TeamEvent[], at = now()): CoachCalendarContext {
  const nextTraining = nextEvent(events, at, isCoachTrainingEvent) ?? null;
  const nextMatch = nextEvent(events, at, isCoachMatchEvent) ?? null;
  // At the same start time the match wins. `<=` compares the dates by their time value, whereas
  // `===` would compare the objects.
  const isMatchFirst = nextMatch !== null && (nextTraining === null || nextMatch.starts_at <= nextTraining.starts_at);
  return {
    nextTraining,
    nextMatch,
    primary: isMatchFirst ? 'match' : 'training',
    primaryEvent: isMatchFirst ? nextMatch : nextTraining,
  };
}

type Unfinished = Omit<CoachComposedPlan, 'totalMinutes' | 'playerCount'>;
type Choice<Archetype> = [archetype: Archetype, reason: string, confidence: DataConfidence];

const hoursBetween = (from: Date, to: Date) => (to.getTime() - from.getTime()) / HOUR_MS;

/**
 * The first rule that fits decides, so a match within 24 hours gets the light activation even if
 * the last analysis asks for set pieces. Next come that analysis, a known opponent, and the
 * tactical talk as the fallback.
 */
function inferMatchPrepArchetype(
  match: TeamEvent,
  opponent: string,
  analysis: PostMatchAnalysis | null,
  at: Date,
): Choice<MatchArchetype> {
  const hours = hoursBetween(at, match.starts_at);
  if (hours <= 24)
    return [
      'activation',
      'Match dans moins de 24 h — activation légère, pas de séance d’entraînement classique.',
      'high',
    ];
  if (analysis && /CPA|corner|arrêt|coups? franc/i.test(analysis.nextMatchRecommendation))
    return ['set_pieces', 'Dernière analyse — insister sur les coups de pied arrêtés.', confidenceOf(analysis)];
  // buildMatchPlan passes the match title when no opponent is stored, so a name equal to the title
  // says nothing about the other side.
  if (opponent && opponent !== match.title)
    return ['opponent_focus', 'Adversaire identifié — briefing et situations ciblées.', 'low'];
  // Both branches choose the same session; only the reason and the confidence differ. A match 72
  // hours away gives 'low', one 73 hours away 'none'.
  return hours <= 72
    ? ['tactical_brief', 'Match proche — causerie tactique et consignes collectives.', 'low']
    : ['tactical_brief', 'Préparation match — plan de briefing sans blocs d’entraînement générique.', 'none'];
}

const confidenceOf = ({ level }: PostMatchAnalysis): DataConfidence => (level === 'ready' ? 'high' : 'low');

function buildMatchPlan(match: TeamEvent, analysis: PostMatchAnalysis | null, at: Date): Unfinished {
  const opponent = storedOpponentOf(match) ?? match.title.trim();
  const [archetype, reason, dataConfidence] = inferMatchPrepArchetype(match, opponent, analysis, at);
  const { focus, blocks, difficulty } = COACH_MATCH_PREP_ARCHETYPES[archetype];
  return {
    context: 'match',
    archetype,
    title: `Préparation match · ${opponent || match.title}`,
    focus,
    reason,
    blocks,
    difficulty,
    dataConfidence,
    targetEventId: match.id,
  };
}

/** What the last match leaves to work on. */
function inferFromAnalysis(analysis: PostMatchAnalysis | null): Choice<TrainingArchetype> | undefined {
  // undefined means that the analysis settles nothing, and inferTrainingArchetype goes on to its
  // later rules.
  if (!analysis || analysis.level === 'none') return undefined;
  const { title, improvements, nextMatchRecommendation } = analysis;
  const text = [...improvements, nextMatchRecommendation].join(' ');
  const after = `Après « ${title} » —`;
  const confidence = confidenceOf(analysis);
  // Improvements and recommendation are searched together, and finishing is tested first: a text
  // with both "finition" and "pressing" leads to the technical session.
  if (/finition|dernier tiers/i.test(text))
    return ['technical', `${after} finition et technique à travailler.`, confidence];
  if (/transitions|pressing|compacité|tactique/i.test(text))
    return ['tactical', `${after} ${nextMatchRecommendation}`, confidence];
  if (improvements.some(one => /niveau collectif|note moy/i.test(one)))
    return ['collective', `${after} remise en route collective.`, confidence];
  return undefined;
}

/**
 * Rules run from the most to the least urgent: a match in the last 48 hours, form alerts, the last
 * analysis, a coming match, then whether any sheets exist. Rest therefore wins over whatever the
 * analysis recommends.
 */
function inferTrainingArchetype(
  { events, members }: CoachComposeInput,
  { nextMatch }: CoachCalendarContext,
  analysis: PostMatchAnalysis | null,
  alerts: number,
  at: Date,
): Choice<TrainingArchetype> {
  const played = begunEvents(events, at).filter(isCoachMatchEvent);
  // The first played match is taken as the latest, which needs begunEvents to list the newest
  // first. Without one, infinity fails the 48-hour test and no recovery is proposed. The limit
  // applies before rounding, so 47.6 hours qualifies and is shown as 48 h.
  const hours = played[0] ? hoursBetween(played[0].starts_at, at) : Number.POSITIVE_INFINITY;
  if (hours < 48) return ['recovery', `Match il y a ${Math.round(hours)} h — séance de récupération active.`, 'high'];
  if (alerts >= 2 && members.length > 0)
    return ['recovery', `${alerts} alerte${plural(alerts)} forme — charge réduite.`, 'low'];

  const afterMatch = inferFromAnalysis(analysis);
  if (afterMatch) return afterMatch;
  // Looks at matches that have begun only. With a match ahead, sheets change just the confidence;
  // without one, they decide between the physical and the collective session.
  const hasSheets = played.some(hasMatchSheet);
  if (nextMatch)
    return [
      'tactical',
      'Match à venir — séance orientée organisation et consignes collectives.',
      hasSheets ? 'low' : 'none',
    ];
  return hasSheets
    ? ['physical', 'Feuilles de match disponibles — travail athlétique et transitions.', 'low']
    : ['collective', 'Données limitées — séance collective type pour démarrer.', 'none'];
}

function buildTrainingPlan(training: TeamEvent, choice: Choice<TrainingArchetype>): Unfinished {
  const [archetype, reason, dataConfidence] = choice;
  const { label, focus, blocks, difficulty } = COACH_TRAINING_ARCHETYPES[archetype];
  return {
    context: 'training',
    archetype,
    title: `Entraînement · ${label} · ${minutesOf(blocks)} min`,
    focus,
    reason,
    blocks,
    difficulty,
    dataConfidence,
    targetEventId: training.id,
  };
}

/**
 * Its steps last 0 minutes, so the notes show them without durations. 'empty' is a key of neither
 * table, and coachArchetypeLabel falls back to 'Entraînement' for it.
 */
const EMPTY_PLAN: Unfinished = {
  context: 'training',
  archetype: 'empty',
  title: 'Aucun créneau planifié',
  focus: 'Planifier le calendrier',
  reason: 'Aucun entraînement ni match à venir — créez un créneau ou planifiez votre prochain match.',
  blocks: [
    { label: 'Étape 1', minutes: 0, objective: 'Ajouter un entraînement dans Entraînements' },
    { label: 'Étape 2', minutes: 0, objective: 'Ou convoquer un match dans Matchs' },
  ],
  difficulty: 'facile',
  dataConfidence: 'none',
};

/**
 * Being a const, it can't be called while the module loads above this line; the functions above
 * use it only once they are called.
 */
const minutesOf = (blocks: readonly CoachPlanBlock[]): number => sum(blocks.map(({ minutes }) => minutes));

/**
 * Takes the first count that isn't 0: confirmed players of the first event, then of the next
 * training, then the roster size. A match with none confirmed and a training with 9 give 9; with
 * none on either and 18 members, 18.
 */
const estimatePlayerCount = ({ members }: CoachComposeInput, context: CoachCalendarContext): number | undefined =>
  [context.primaryEvent, context.nextTraining].map(event => (event ? countRsvpYes(event) : 0)).find(Boolean) ||
  members.length ||
  undefined;

/**
 * Picks the event to prepare, builds the match or training plan for it, and adds the totals last.
 * An analysis passed in is used as it is; otherwise the latest is looked up, but only with a club.
 */
export function buildCoachComposedPlan(input: CoachComposeInput, at = now()): CoachComposedPlan {
  const { events, members, hasClub, targetEvent, wellnessByUid } = input;
  const context = resolveCoachCalendarContext(events, at);
  const alerts = formAlerts(members, wellnessByUid).length;
  const analysis = input.postMatchAnalysis ?? (hasClub ? findLatestPostMatchAnalysis(events, members, [], at) : null);

  // A target that is neither match nor training is ignored, and the first coming event is prepared
  // instead.
  const isTarget = targetEvent && (isCoachMatchEvent(targetEvent) || isCoachTrainingEvent(targetEvent));
  const prepared = isTarget ? targetEvent : context.primaryEvent;
  const planFor = (event: TeamEvent) =>
    isCoachMatchEvent(event)
      ? buildMatchPlan(event, analysis, at)
      : buildTrainingPlan(event, inferTrainingArchetype(input, context, analysis, alerts, at));
  const plan = prepared ? planFor(prepared) : EMPTY_PLAN;
  return {
    ...plan,
    difficulty: plan.context === 'training' && alerts >= 3 ? 'facile' : plan.difficulty,
    totalMinutes: minutesOf(plan.blocks),
    playerCount: estimatePlayerCount(input, context),
  };
}

export const buildRecommendedSession = buildCoachComposedPlan;

/**
 * Takes the spaces around the dash with it, so "Match proche — causerie" becomes "Match proche ·
 * causerie" with one space on each side.
 */
const withoutDashes = (text: string) => text.replace(/\s*—\s*/g, ' · ');

function blockLine({ label, minutes, objective, material = '' }: CoachPlanBlock, isTimed: boolean): string {
  const goal = objective.replace(/^[-—\s]+/, '');
  const equipment = ['', '-', '—'].includes(material.trim()) ? '' : ` [${material}]`;
  return `• ${label}${isTimed ? ` (${minutes} min)` : ''}${goal && ` : ${goal}`}${isTimed ? equipment : ''}`;
}

/** The plan as the notes of a session, one line for each block. */
export function formatRecommendedSessionNotes({ context, focus, reason, blocks }: CoachComposedPlan): string {
  // Decided for the session as a whole: a single block of 0 minutes among timed ones still shows
  // "(0 min)".
  const isTimed = minutesOf(blocks) > 0;
  return [
    context === 'match' ? 'Préparation match' : 'Entraînement',
    ...(focus ? [withoutDashes(`Focus : ${focus}`)] : []),
    ...(reason ? [withoutDashes(reason)] : []),
    '',
    ...blocks.map(block => blockLine(block, isTimed)),
  ].join('\n');
}

export function coachArchetypeLabel({ context, archetype }: Pick<CoachComposedPlan, 'context' | 'archetype'>): string {
  const isMatch = context === 'match';
  // Typed with plain string keys so that 'empty', or a key of the other table, can be looked up
  // and simply finds nothing.
  const labels = new Map<string, { label: string }>(
    Object.entries(isMatch ? COACH_MATCH_PREP_ARCHETYPES : COACH_TRAINING_ARCHETYPES),
  );
  return labels.get(archetype)?.label ?? (isMatch ? 'Préparation match' : 'Entraînement');
}

/** The evening of the next day, and never a Sunday's. */
export function defaultRecommendedSessionStart(from = now()): Date {
  // From a Friday this gives Saturday at 18:30; from a Saturday, Sunday is skipped and it gives
  // Monday at 18:30.
  const next = addDays(from, 1);
  return atTime(next.getDay() === 0 ? addDays(next, 1) : next, 18, 30);
}

/** What a coach asks for, and how the answer gets into the session plan. */

import { parseCount } from '@/core/parse';
import { type CoachComposedPlan, coachArchetypeLabel } from '@/kits/coach/insights/coachComposedPlan';
import type { CollectiveTrainingRequest } from '@/services/training/aiTrainingService';
import {
  type CollectiveObjective,
  TRAINING_OBJECTIVE_LABELS,
  type TrainingLevel,
  type TrainingPhase,
} from '@/services/training/trainingTables';
import { parseCoachSessionPrompt } from './coachSessionPrompt';
import {
  composedPlanFromPrompt,
  formatTrainingPhasesAsSessionNotes,
  phasesFromComposedBlocks,
} from './composedSession';

export interface SessionWish {
  objective: CollectiveObjective;
  /** In minutes. */
  duration: number;
  level: TrainingLevel;
  players: string;
  /** In the coach's own words; what they name wins over the choices. */
  prompt: string;
}

export const FIRST_WISH: SessionWish = {
  objective: 'technique',
  duration: 90,
  level: 'intermediate',
  players: '18',
  prompt: '',
};

export interface GeneratedSession {
  phases: TrainingPhase[];
  /** "mistral" when the server wrote it. */
  source: 'mistral' | 'local';
  focus: string;
  /** Of the objective that was asked for. */
  objectiveLabel: string;
  /** The planned training that it is for. */
  trainingId?: string;
}

const USUAL_PLAYERS = 18;

type Request = Omit<CollectiveTrainingRequest, 'club_id' | 'team_id'> & { objective: CollectiveObjective };

export function requestOf({ objective, duration, level, players, prompt }: SessionWish): Request {
  const coach_notes = prompt.trim() || undefined;
  const asked = coach_notes === undefined ? undefined : parseCoachSessionPrompt(coach_notes, duration);
  return {
    objective: asked && asked.theme !== 'generic' ? asked.objective : objective,
    duration_min: asked?.duration_min ?? duration,
    level,
    player_count: parseCount(players) || USUAL_PLAYERS,
    coach_notes,
  };
}

export function sessionFrom(phases: TrainingPhase[], { objective, coach_notes = '' }: Request): GeneratedSession {
  const objectiveLabel = TRAINING_OBJECTIVE_LABELS[objective];
  const { theme, focus } = parseCoachSessionPrompt(coach_notes);
  return { phases, source: 'mistral', focus: theme === 'generic' ? objectiveLabel : focus, objectiveLabel };
}

/** Put together on the device, so it never fails. The level plays no part. */
export function localSession(wish: SessionWish): GeneratedSession {
  const { objective, duration_min } = requestOf(wish);
  const text = wish.prompt.trim() || TRAINING_OBJECTIVE_LABELS[wish.objective];
  const plan = composedPlanFromPrompt(text, { playerCount: parseCount(wish.players) || undefined }, duration_min);
  return {
    phases: phasesFromComposedBlocks(plan),
    source: 'local',
    focus: plan.focus,
    objectiveLabel: TRAINING_OBJECTIVE_LABELS[objective],
  };
}

/** What the composer recommends, as a session. */
export const recommendedSession = (plan: CoachComposedPlan): GeneratedSession => ({
  phases: phasesFromComposedBlocks(plan),
  source: 'local',
  focus: plan.focus,
  objectiveLabel: coachArchetypeLabel(plan),
  trainingId: plan.context === 'training' ? plan.targetEventId : undefined,
});

export const notesOf = ({ phases, ...options }: GeneratedSession): string =>
  formatTrainingPhasesAsSessionNotes(phases, options);

export const minutesOf = ({ phases }: Pick<GeneratedSession, 'phases'>): number =>
  phases.reduce((total, { duration_min }) => total + (duration_min || 0), 0);

/** The lines that `notesOf` writes, with the headings of older notes. */
const OF_A_SESSION =
  /^(Séance IA( \(cloud\))?$|Brouillon (sans IA|local \(pas de cloud\))$|Focus : |Objectif : |• .* \(\d+ min\)$| {2}– | {4}(Matériel : |→ ))/;

/** Below the coach's own notes, in place of any session that was there before. */
export function notesWith(session: GeneratedSession, notes: string): string {
  const own = notes.split('\n').filter(line => !OF_A_SESSION.test(line));
  return [own.join('\n').trim(), notesOf(session)].filter(Boolean).join('\n\n');
}

export const isHighIntensity = (prompt: string): boolean => parseCoachSessionPrompt(prompt).theme === 'bloodbath';

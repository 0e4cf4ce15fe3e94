/** What a coach asks for, and how the answer gets into the session plan. */

import { parseCount } from '@/core/parse';
import { foldText } from '@/core/text';
import { parseCoachSessionPrompt } from '@/features/assistants/coachSession/coachSessionPrompt';
import {
  composedPlanFromPrompt,
  formatTrainingPhasesAsSessionNotes,
  phasesFromComposedBlocks,
} from '@/features/assistants/coachSession/composedSession';
import type { CollectiveTrainingRequest } from '@/services/training/aiTrainingService';
import {
  type CollectiveObjective,
  TRAINING_OBJECTIVE_LABELS,
  type TrainingLevel,
  type TrainingPhase,
} from '@/services/training/trainingTables';
import type { PlanTexts } from './useSessionPlan';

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
}

const USUAL_PLAYERS = 18;

type Request = Omit<CollectiveTrainingRequest, 'club_id' | 'team_id'> & { objective: CollectiveObjective };

export function requestOf({ objective, duration, level, players, prompt }: SessionWish): Request {
  const coach_notes = prompt.trim() || undefined;
  const asked = coach_notes === undefined ? undefined : parseCoachSessionPrompt(coach_notes);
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
  const { objective } = requestOf(wish);
  const text = wish.prompt.trim() || `${TRAINING_OBJECTIVE_LABELS[wish.objective]} ${wish.duration} min`;
  const plan = composedPlanFromPrompt(text, { playerCount: parseCount(wish.players) || undefined });
  return {
    phases: phasesFromComposedBlocks(plan),
    source: 'local',
    focus: plan.focus,
    objectiveLabel: TRAINING_OBJECTIVE_LABELS[objective],
  };
}

export const notesOf = ({ phases, ...options }: GeneratedSession): string =>
  formatTrainingPhasesAsSessionNotes(phases, options);

export const minutesOf = ({ phases }: Pick<GeneratedSession, 'phases'>): number =>
  phases.reduce((total, { duration_min }) => total + (duration_min || 0), 0);

/** Below the coach's own text, without the session that was there before. */
export function planTextsWith(
  session: GeneratedSession,
  typed: Partial<PlanTexts>,
  replaced: GeneratedSession | undefined,
  duration: number,
): PlanTexts {
  const earlier = replaced && { focus: replaced.focus, notes: notesOf(replaced) };
  const ownFocus = typed.focus === earlier?.focus ? '' : typed.focus?.trim();
  const ownNotes = typed.notes?.replace(earlier?.notes ?? '', '').trim();
  return {
    focus: ownFocus || session.focus,
    notes: [ownNotes, notesOf(session)].filter(Boolean).join('\n\n'),
    duration: String(minutesOf(session) || duration),
  };
}

/** The style that the coach calls "Dorer Urid". */
export const isHighIntensity = (prompt: string): boolean => /blood|sang|intensit|dorer\s*urid/.test(foldText(prompt));

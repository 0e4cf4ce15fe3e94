/** What people choose from when they ask for a training session, and how a session is made. */

export const TRAINING_OBJECTIVE_LABELS = {
  technique: 'Technique',
  physique: 'Physique',
  tactique: 'Tactique',
  recuperation: 'Récupération',
  vitesse: 'Vitesse',
  endurance: 'Endurance',
  frappe: 'Frappe',
  dribble: 'Dribble',
  passes: 'Passes',
  heading: 'Jeu de tête',
  pied_faible: 'Pied faible',
} as const;
export type TrainingObjective = keyof typeof TRAINING_OBJECTIVE_LABELS;

/** A coach's sessions. */
export const COLLECTIVE_OBJECTIVES = ['technique', 'physique', 'tactique', 'recuperation'] as const;
export type CollectiveObjective = (typeof COLLECTIVE_OBJECTIVES)[number];

/** A player's own sessions. */
export const INDIVIDUAL_OBJECTIVES = [
  'pied_faible',
  'vitesse',
  'endurance',
  'frappe',
  'dribble',
  'passes',
  'heading',
  'technique',
  'physique',
] as const;
export type IndividualObjective = (typeof INDIVIDUAL_OBJECTIVES)[number];

export const TRAINING_LEVEL_LABELS = {
  beginner: 'Débutant',
  intermediate: 'Intermédiaire',
  advanced: 'Avancé',
} as const;
export type TrainingLevel = keyof typeof TRAINING_LEVEL_LABELS;

export const COLLECTIVE_DURATIONS = [60, 75, 90] as const;
export const INDIVIDUAL_DURATIONS = [15, 30, 45, 60] as const;

/** "rien" excludes the others and is never sent. */
export const EQUIPMENT_OPTIONS = ['ballon', 'cones', 'echelle', 'mur', 'mini-but', 'chasubles', 'rien'] as const;
export type Equipment = (typeof EQUIPMENT_OPTIONS)[number];

export interface TrainingExercise {
  name: string;
  description: string;
  sets?: number;
  reps?: number;
  rest_sec?: number;
  tips?: string[];
  duration_min?: number;
  equipment?: string[];
}

export interface TrainingPhase {
  /** "warmup", "exercises", "game" or "cooldown". */
  name: string;
  /** Shown instead of the phase's usual name. */
  label?: string;
  duration_min: number;
  exercises: TrainingExercise[];
}

export interface TrainingSessionPlan {
  /** May be empty. */
  objective: string;
  duration_min: number;
  phases: TrainingPhase[];
}

const PHASE_LABELS = new Map([
  ['warmup', 'Échauffement'],
  ['exercises', 'Exercices'],
  ['game', 'Opposition'],
  ['cooldown', 'Retour au calme'],
]);

/** Empty for an unknown name. */
export const phaseLabel = (name: string): string => PHASE_LABELS.get(name) ?? '';

export const totalSessionMinutes = ({ phases }: Pick<TrainingSessionPlan, 'phases'>): number =>
  phases.reduce((total, { duration_min }) => total + duration_min, 0);

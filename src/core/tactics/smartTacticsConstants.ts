/** Fixed tables of the tactics workspace. Their texts are French in every language. */
import type { IndividualSkill, LiveTagKind, TrainingBlockKind } from '../records/tactics';

/** The formations of a team sheet. */
export const FORMATIONS = [
  '4-3-3',
  '4-4-2',
  '3-5-2',
  '4-2-3-1',
  '5-3-2',
  '4-1-4-1',
  '3-4-3',
  '4-5-1',
  '5-4-1',
  '4-3-2-1',
  '3-4-2-1',
  '4-4-1-1',
] as const;

/** The formations of the board, each with eleven players. */
export const SMART_TACTICS_PRESET_FORMATIONS: readonly string[] = [...FORMATIONS, '2-3-5', '3-3-3-1'];

export const LIVE_TAG_LABELS: Readonly<Record<LiveTagKind, string>> = {
  goal: 'GOAL',
  shot: 'SHOT',
  save: 'SAVE',
  card: 'CARD',
  substitution: 'SUB',
  injury: 'INJURY',
};

export const TRAINING_BLOCK_LABELS: Readonly<Record<TrainingBlockKind, string>> = {
  warmup: 'Échauffement',
  technical: 'Technique',
  tactical: 'Tactique',
  possession: 'Possession',
  finishing: 'Finition',
  small_sided: 'Jeux réduits',
  physical: 'Physique',
  recovery: 'Récupération',
};

export const INDIVIDUAL_SKILL_LABELS: Readonly<Record<IndividualSkill, string>> = {
  weak_foot: 'Pied faible',
  shooting: 'Frappe',
  passing: 'Passes',
  dribbling: 'Dribble',
  ball_control: 'Contrôle',
  speed: 'Vitesse',
  acceleration: 'Accélération',
  strength: 'Force',
  agility: 'Agilité',
  heading: 'Jeu de tête',
  crossing: 'Centres',
  defensive_positioning: 'Placement défensif',
  decision_making: 'Prise de décision',
  vision: 'Vision',
  explosiveness: 'Explosivité',
};

/** What a player asks the generator for, and how the choices are worded. */
import type { IconName } from '@/design/iconNames';
import type { Equipment, IndividualObjective, TrainingLevel, TrainingPhase } from '@/services/training/trainingTables';

/**
 * Held in a store, so the form and the generator work on the same choices. An undefined programme
 * means that there is nothing to show; useProgramme fills it after an answer with at least one
 * phase and clears it on leaving, while the choices stay as they were.
 */
export interface AiDraft {
  objective: IndividualObjective;
  level: TrainingLevel;
  duration: number;
  equipment: readonly Equipment[];
  partner: boolean;
  /** The programme that was generated last, until the player leaves it. */
  programme?: readonly TrainingPhase[];
}

/**
 * The choices a player starts from. The equipment holds a real item, not 'rien', so the first item
 * added joins 'ballon' instead of replacing it.
 */
export const EMPTY_AI_DRAFT: AiDraft = {
  objective: 'pied_faible',
  level: 'intermediate',
  duration: 30,
  equipment: ['ballon'],
  partner: false,
};

/** "rien" excludes everything else. */
export function toggleEquipment(chosen: readonly Equipment[], item: Equipment): Equipment[] {
  // Drops whatever was chosen before. Pressing 'rien' a second time gives ['rien'] again, so it is
  // left by choosing another item.
  if (item === 'rien') return ['rien'];
  // Takes out both 'rien' and the pressed item: ['rien'] with 'ballon' leaves [], and the next
  // line makes it ['ballon']. Pressing 'ballon' on ['ballon'] returns [], so callers must accept
  // an empty list. The input array is never changed.
  const others = chosen.filter(entry => entry !== 'rien' && entry !== item);
  return chosen.includes(item) ? others : [...others, item];
}

/**
 * Keyed by the full union, so a new objective does not compile until it has a tile here.
 */
export const OBJECTIVE_TILES: Readonly<Record<IndividualObjective, { subtitle: string; icon: IconName }>> = {
  technique: { subtitle: 'Précision & Toucher', icon: 'football' },
  vitesse: { subtitle: 'Explosivité & VMA', icon: 'star' },
  frappe: { subtitle: 'Finition & Puissance', icon: 'star' },
  dribble: { subtitle: '1v1 & Dextérité', icon: 'football' },
  passes: { subtitle: 'Vision & Jeu court/long', icon: 'football' },
  physique: { subtitle: 'Gainage & Puissance', icon: 'star' },
  endurance: { subtitle: 'Cardio & Résistance', icon: 'walk' },
  heading: { subtitle: 'Jeu de tête & Timing', icon: 'shield' },
  pied_faible: { subtitle: 'Symétrie & Confort', icon: 'football' },
};

/**
 * The colours are fixed hex values and do not follow the theme.
 */
export const INTENSITIES: Readonly<Record<TrainingLevel, { label: string; color: string }>> = {
  beginner: { label: 'Accessible', color: '#34D399' },
  intermediate: { label: 'Rythmé', color: '#FBBF24' },
  advanced: { label: 'Intense Pro', color: '#F87171' },
};

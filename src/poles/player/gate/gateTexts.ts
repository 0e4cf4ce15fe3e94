/*
 * Wording for the two steps of the player's gate: a title and a support line per step, the two
 * gender cards and a hint per age group. useWhoAreYou takes its step and gender types from here,
 * so a new step needs its texts in the record too.
 */
import type { JoueurAgeGroup } from '@/design/joueurIdentity';

export type GateStep = 'gender' | 'birth';
export type GateGender = 'women' | 'men';

export const GATE_TEXTS: Record<GateStep, { title: string; support: string }> = {
  gender: {
    title: 'Choisis ton profil',
    support: 'Joueuse ou joueur — ton univers change aussi selon l’âge (Jeunes / Classé / Pro).',
  },
  birth: {
    title: 'Ta date de naissance',
    support: 'L’âge calendaire ouvre ton univers. Moins de 13 = Jeunes, 13–17 = Classé, 18+ = Pro.',
  },
};

export const GENDER_CARDS = [
  { gender: 'women', label: 'Joueuse', worlds: 'Île magique · QG calme · Mode pro', colour: '#5EEAD4' },
  { gender: 'men', label: 'Joueur', worlds: 'Terrain secret · QG classé · Mode pro', colour: '#4C8BFF' },
] as const;

/**
 * The ranges are display text; the age group itself comes from the birth date check in
 * useWhoAreYou.
 */
export const AGE_HINTS: readonly { ageGroup: JoueurAgeGroup; label: string; hint: string }[] = [
  { ageGroup: 'youth', label: '<13', hint: 'Défis · étoiles · mini-terrain' },
  { ageGroup: 'teen', label: '13–17', hint: 'Niveau · XP · missions' },
  { ageGroup: 'adult', label: '18+', hint: 'Data · forme · performance' },
];

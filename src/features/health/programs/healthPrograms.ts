/** Four fixed programs of seven days, with one short activity a day. */
import { round } from '@/core/numbers';
import type { HealthState } from '@/core/userState/health';

/**
 * One entry of a program. Completed days are kept as a list of these `day` numbers, so the number
 * identifies the activity and isn't an array index.
 */
export interface HealthProgramDay {
  /** From 1 to 7. */
  day: number;
  title: string;
  task: string;
  /**
   * In minutes; the card appends `min` to the bare number.
   */
  durationMin: number;
}

/**
 * A program is read-only content. What a player has completed is held apart from it, by user and
 * program id.
 */
export interface HealthProgram {
  /**
   * Passed to the preferences service with the player's uid whenever completed days are read or
   * written. Changing an id therefore asks for a different record than the one ticked before.
   */
  id: string;
  label: string;
  description: string;
  days: readonly HealthProgramDay[];
}

/**
 * Numbers the days by their position: the first tuple becomes day 1 and the seventh day 7.
 * Inserting or moving a tuple renumbers the ones after it, and completed days that were saved as
 * numbers would then stand for other activities.
 */
const daysOf = (...days: [title: string, durationMin: number, task: string][]): HealthProgramDay[] =>
  days.map(([title, durationMin, task], place) => ({ day: place + 1, title, task, durationMin }));

/**
 * Serves four of the six states in `BY_STATE`, so a change here reaches players who are injured,
 * overloaded, tired or recovering alike. The effort rises from a walk on day 1 to accelerations on
 * day 6.
 */
const RECOVERY: HealthProgram = {
  id: 'recovery',
  label: 'Récupération 7 jours',
  description: 'Retour progressif après charge élevée ou fatigue.',
  days: daysOf(
    ['Repos actif', 25, 'Marche tranquille, en respirant par le nez'],
    ['Mobilité', 15, 'Hanches, chevilles et dos : 3 tours de 5 mouvements lents'],
    ['Renforcement léger', 20, 'Gainage, fentes et pont fessier : 3 séries de 10'],
    ['Footing léger', 25, 'Course très facile, en pouvant parler sans effort'],
    ['Technique', 30, 'Passes contre un mur et contrôles, sans sprint'],
    ['Activation', 35, 'Échauffement complet, puis 6 accélérations progressives'],
    ['Bilan', 15, 'Notez sommeil, fatigue et envie de jouer de 1 à 10'],
  ),
};

/**
 * The order leads up to a match on day 7: the heavier work lies on days 1 to 4, and days 5 and 6
 * drop to 20 and 15 minutes.
 */
const MATCH_PREP: HealthProgram = {
  id: 'match_prep',
  label: 'Prépa match 7 jours',
  description: 'Optimiser la forme avant un match important.',
  days: daysOf(
    ['Force', 30, 'Squats, fentes et pompes : 4 séries de 8'],
    ['Vitesse', 25, '8 sprints de 20 m, avec 90 s de repos'],
    ['Tactique', 40, 'Révisez votre rôle sur les phases arrêtées et les transitions'],
    ['Endurance', 30, '3 blocs de 6 min à allure soutenue'],
    ['Affûtage', 20, 'Appuis rapides et 5 frappes de chaque pied'],
    ['Veille', 15, 'Étirements doux, sac prêt et coucher tôt'],
    ['Match day', 25, 'Échauffement progressif, puis 3 accélérations'],
  ),
};

/**
 * Chosen for the `OPTIMAL` state, where there is neither fatigue to work off nor a match to build
 * up to.
 */
const PREVENTION: HealthProgram = {
  id: 'prevention',
  label: 'Prévention blessure',
  description: 'Routine hebdo pour joueurs réguliers.',
  days: daysOf(
    ['Échauffement type', 20, 'FIFA 11+ simplifié : course, gainage, équilibre'],
    ['Renfo', 25, 'Ischios, adducteurs et mollets : 3 séries de 10'],
    ['Souplesse', 20, 'Étirements de 30 s par muscle, deux tours'],
    ['Repos', 20, 'Marche ou vélo très facile'],
    ['Pliométrie légère', 15, '4 séries de 6 petits sauts, réception souple'],
    ['Match/entraînement', 30, 'Échauffement complet avant le premier ballon'],
    ['Check-in', 10, 'Notez douleurs et fatigue de 1 à 10'],
  ),
};

/**
 * No health state leads here; it is reached through `pickMentalProgram` or the full list.
 */
const MENTAL: HealthProgram = {
  id: 'mental',
  label: 'Mental 7 jours',
  description: 'Confiance, focus et gestion du stress avant match.',
  days: daysOf(
    ['Respiration', 10, 'Inspirez sur 4 temps, expirez sur 6'],
    ['Visualisation', 15, 'Revivez 3 actions réussies, les yeux fermés'],
    ['Focus', 12, 'Fixez un seul objectif de jeu et écrivez-le'],
    ['Routine pré-match', 10, 'Choisissez 3 gestes à répéter avant chaque match'],
    ['Gestion pression', 15, 'Notez une peur, puis la réponse que vous lui donnez'],
    ['Sommeil', 20, 'Sans écran, puis respiration lente au lit'],
    ['Bilan mental', 10, 'Notez confiance, calme et envie de 1 à 10'],
  ),
};

/**
 * Includes the mental program, which `pickHealthProgram` can't return.
 */
export const listHealthPrograms = (): readonly HealthProgram[] => [RECOVERY, MATCH_PREP, PREVENTION, MENTAL];

/**
 * The `Record` type makes the compiler demand an entry for each `HealthState`, which is why the
 * lookup has no fallback. In the `RECOVERY` shorthand, the state and the program constant share
 * one name.
 */
const BY_STATE: Record<HealthState, HealthProgram> = {
  INJURY_RISK: RECOVERY,
  OVERLOADED: RECOVERY,
  FATIGUED: RECOVERY,
  RECOVERY,
  ACTIVE: MATCH_PREP,
  OPTIMAL: PREVENTION,
};

export const pickHealthProgram = (state: HealthState): HealthProgram => BY_STATE[state];
export const pickMentalProgram = (): HealthProgram => MENTAL;

/** In percent. */
export const programProgress = (completedDays: readonly number[], total = 7): number =>
  round((100 * completedDays.length) / total);

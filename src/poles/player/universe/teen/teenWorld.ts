/** The words and the figures of the teenagers' universe. */
import { clamp } from '@/core/numbers';
import type { JoueurAttributes } from '@/kits/player/scene/JoueurAttributeRadar';

/**
 * The fields carry the names of JoueurXpBar's props, because the screen spreads a stat straight
 * into that bar. The label is its React key too, and has to be unique within a world.
 */
interface StatBar {
  label: string;
  value: number;
  max: number;
}

/**
 * The screen reads most of these itself, but focus, mission and group reach TeenWeekCard through a
 * spread, under these very names.
 */
interface TeenWorld {
  live: string;
  levelBar: string;
  pathTitle: string;
  /**
   * Both worlds have four steps, 0 to 3, which is where reachedStep stops: level 2 gives step 0,
   * level 7 gives step 2, and from level 9 on it stays at 3.
   */
  path: readonly (readonly [label: string, hint: string])[];
  /** After the first bar, which shows the level. */
  stats: readonly StatBar[];
  firstStat: string;
  train: string;
  questsTitle: string;
  rankedTitle: string;
  focus: string;
  /**
   * Repeats the MISSION_XP of the screen in words.
   */
  mission: string;
  group: string;
}

/**
 * outOf100('Vision', 70) gives a bar filled to 70 out of 100. These figures are constants and
 * don't follow the player's level.
 */
const outOf100 = (label: string, value: number): StatBar => ({ label, value, max: 100 });

const GIRLS: TeenWorld = {
  live: 'QG FILLE',
  levelBar: 'Progression',
  pathTitle: 'PARCOURS JOUEUSE',
  path: [
    ['Base', 'Habitudes'],
    ['Style', 'Touches'],
    ['Match', 'Confiance'],
    ['Lead', 'Capitaine'],
  ],
  firstStat: 'Technique',
  stats: [outOf100('Finition', 64), outOf100('Relance', 67), outOf100('Vision', 70)],
  train: 'Session douce',
  questsTitle: 'MISSIONS DU JOUR',
  rankedTitle: 'PALIERS CARRIÈRE',
  focus: 'FOCUS',
  mission: 'Continuer (+25 XP)',
  group: 'Groupe',
};

const BOYS: TeenWorld = {
  live: 'QG GARÇON',
  levelBar: 'XP niveau',
  pathTitle: 'PARCOURS JOUEUR',
  path: [
    ['Grind', 'XP quotidien'],
    ['Rank', 'Division'],
    ['Forme', 'Série'],
    ['Elite', 'Objectifs'],
  ],
  firstStat: 'Niveau',
  stats: [outOf100('Finition', 62), outOf100('Vitesse', 71), outOf100('Duel', 58)],
  train: 'Session classée',
  questsTitle: 'OBJECTIFS DU JOUR',
  rankedTitle: 'OBJECTIFS CLASSÉS',
  focus: 'MISSION',
  mission: 'Mission suivante (+25 XP)',
  group: 'Équipe',
};

export const teenWorldOf = (isGirl: boolean): TeenWorld => (isGirl ? GIRLS : BOYS);

/**
 * Follows the level up to 10 and stays there: level 7 is division 7, level 14 is division 10.
 */
export const divisionOf = (level: number): number => Math.min(10, level);

/** The last step of the path that is reached, from 0. */
export const reachedStep = (level: number): number => Math.min(3, Math.floor(level / 3));

/** They grow with the level of the game, and measure nothing. */
export const teenAttributes = (level: number): JoueurAttributes => ({
  pace: clamp(65 + 3 * level, 50, 99),
  shooting: clamp(60 + 2 * level, 45, 99),
  passing: clamp(68 + 2 * level, 55, 99),
  dribbling: clamp(70 + 3 * level, 52, 99),
  defending: clamp(58 + 2 * level, 40, 99),
  physical: clamp(64 + 2 * level, 50, 99),
});

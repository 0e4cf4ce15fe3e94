/** What a player's message plainly asks for, read on the device. French first, with a few English words. */
import { clamp } from '@/core/numbers';
import { foldText } from '@/core/text';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { DashboardView } from '@/navigation/tabNavigation';
import type { LateIntent } from '@/services/events/eventRules';

/**
 * The literal types are kept by "as const", while "satisfies" checks them against the navigation's
 * own keys. The server's answers are checked against these same two lists, so a name added here is
 * accepted from the server as well.
 */
export const PLAYER_COACH_TABS = [
  'home',
  'matchs',
  'feed',
  'profil',
  'messages',
  'plus',
] as const satisfies MainTabKey[];
/**
 * These open through the dashboard and not as a tab; navigateTab in usePlayerCoach names them one
 * by one, so a new view has to be added there too.
 */
export const PLAYER_COACH_VIEWS = ['train_ai', 'train_coach'] as const satisfies DashboardView[];
export type PlayerCoachNavTarget = (typeof PLAYER_COACH_TABS)[number] | (typeof PLAYER_COACH_VIEWS)[number];

/**
 * Matches inside words, so "match" also finds "matchs". Phrases have to be written as foldText
 * leaves them, in lower case and without accents.
 */
const holds = (text: string, ...phrases: string[]): boolean => phrases.some(phrase => text.includes(phrase));

/**
 * The first row with a matching word wins: "montre le niveau de mes matchs" opens matchs, not
 * feed.
 */
const PLACES: readonly (readonly [PlayerCoachNavTarget, ...words: string[]])[] = [
  ['matchs', 'match'],
  ['feed', 'progress', 'saison', 'niveau'],
  ['profil', 'profil', 'carte'],
  ['messages', 'message'],
  ['plus', 'plus', 'menu'],
  ['train_ai', 'entrain', 'train', 'seance'],
  ['home', 'accueil', 'parcours', 'home'],
];

/** These open their place without a verb. */
const ALONE: Readonly<Record<string, PlayerCoachNavTarget>> = {
  'mes matchs': 'matchs',
  matchs: 'matchs',
  'ma progression': 'feed',
  progression: 'feed',
  'mon profil': 'profil',
  profil: 'profil',
};

/**
 * Tries a verb with a place, then a whole message from ALONE, then the phrases about a real coach.
 * A verb without a known place falls through, so "va réserver un coach" still gives train_coach.
 */
export function resolveNavigationIntent(text: string): PlayerCoachNavTarget | undefined {
  const asked = foldText(text);
  if (/\b(ouvre|va|aller|montre|affiche|dirige)\b|^open /.test(asked)) {
    const place = PLACES.find(([, ...words]) => holds(asked, ...words));
    if (place) return place[0];
  }
  // A plain lookup would also find inherited keys: the message "constructor" would return a
  // function.
  if (Object.hasOwn(ALONE, asked)) return ALONE[asked];
  return holds(asked, 'coach humain', 'coach reel', 'reserver un coach', 'reserver coach') ? 'train_coach' : undefined;
}

export function isHomeTrainingIntent(text: string): boolean {
  const asked = foldText(text);
  return (
    holds(asked, 'creer mon entrainement', 'creer ma seance', 'creer une seance', 'programme ia', 'entrainement ia') ||
    (asked.includes('seance') && holds(asked, '30', 'min', 'pied')) ||
    (asked.includes('entrainement') && holds(asked, 'maison', 'solo', 'chez moi'))
  );
}

/**
 * The week alone is not enough: "Cette semaine" gives false, "Bilan de la semaine" gives true.
 */
export function isWeeklySummaryIntent(text: string): boolean {
  const asked = foldText(text);
  return (
    (asked.includes('semaine') && holds(asked, 'progress', 'resume', 'bilan', 'ou en')) || asked.includes('bilan hebdo')
  );
}

/**
 * Longer leads come before the shorter ones they contain. With "mon objectif" first, "Mon objectif
 * cette semaine : marquer 2 buts" would give "cette semaine : marquer 2 buts".
 */
const GOAL_LEADS = [
  'mon objectif cette semaine',
  'objectif cette semaine',
  'mon objectif',
  'objectif du jour',
  'cette semaine je veux',
];
const SHORTEST_GOAL = 3;
const LONGEST_GOAL = 200;

/** The typed text after a phrase. Emoji and accents may take another length once folded, so the place is counted along. */
function textAfter(typed: string, phrase: string): string | undefined {
  let folded = '';
  let at = 0;
  const ends: number[] = [];
  for (const character of typed) {
    at += character.length;
    // White space of whatever kind becomes one plain space, so a phrase of several words also
    // matches across a line break.
    const plain = character.trim() ? foldText(character) : ' ';
    folded += plain;
    for (const _unit of plain) ends.push(at);
  }
  const start = folded.indexOf(phrase);
  // For a phrase that isn't found, start is -1 and the index can still fall inside the list (-1 +
  // 12 - 1 = 10 for "mon objectif"), which is why start is tested as well as end.
  const end = ends[start + phrase.length - 1];
  return start < 0 || end === undefined ? undefined : typed.slice(end);
}

/** The goal as it was typed. */
export function parseWeeklyGoalIntent(text: string): string | undefined {
  const typed = text.trim();
  for (const lead of GOAL_LEADS) {
    const goal = textAfter(typed, lead)
      ?.replace(/^[\p{M}\s:,-]+/u, '')
      .trim();
    // A goal that is too short doesn't end the search; the next lead may leave a longer one.
    if (goal && goal.length >= SHORTEST_GOAL) return goal.slice(0, LONGEST_GOAL);
  }
  // Last chance for a message that merely begins with "Objectif". "Objectif tir" has 12 characters
  // and is refused, "Objectif courir 3 fois" passes.
  if (!/^objectif /i.test(typed) || typed.length <= 12) return undefined;
  return typed
    .replace(/^objectif\s+/i, '')
    .trim()
    .slice(0, LONGEST_GOAL);
}

export function parseLateRsvpIntent(text: string): LateIntent | undefined {
  const asked = foldText(text);
  if (!holds(asked, 'retard', 'je serai late')) return undefined;
  // Has to come before the test for under ten, which "10 min ou plus" would also satisfy.
  if (/\b(10|dix) *min/.test(asked) && holds(asked, 'plus', 'minimum')) return 'over_10';
  // The word boundary keeps the 5 of "15 min" from being read as 5 minutes; such a delay ends as
  // unknown.
  if (holds(asked, 'moins de 10', 'under 10') || /\b([1-9]|10) *min/.test(asked)) return 'under_10';
  return asked.includes('retard') ? 'unknown' : undefined;
}

export type PlayerTrainingObjective =
  'pied_faible' | 'frappe' | 'vitesse' | 'passes' | 'dribble' | 'endurance' | 'tactique' | 'technique';

export interface PlayerTrainingParams {
  /** From 15 to 120. */
  duration_min?: number;
  objective?: PlayerTrainingObjective;
  /** Only ever false: the player trains alone. */
  partner?: false;
}

/**
 * Read from the top, first match wins. The word "technique" leads to dribble; the objective
 * technique comes only from the defaults in parseTrainingParams.
 */
const OBJECTIVES: readonly (readonly [PlayerTrainingObjective, ...words: string[]])[] = [
  ['pied_faible', 'pied faible', 'jambe faible', 'pied moins fort'],
  ['frappe', 'tir', 'frappe', 'finition'],
  ['vitesse', 'vitesse', 'sprint', 'acceleration'],
  ['passes', 'passes', 'passing', 'transmission'],
  ['dribble', 'dribble', 'technique', 'controle'],
  ['endurance', 'physique', 'endurance', 'cardio'],
  ['tactique', 'defense', 'defensif', 'tacle'],
];

export function parseTrainingParams(text: string): PlayerTrainingParams | undefined {
  const asked = foldText(text);
  // Both tests are needed: "programme IA" holds neither "seance" nor "entrain", and "je veux
  // m’entraîner" is no home training.
  if (!isHomeTrainingIntent(text) && !holds(asked, 'seance', 'entrain')) return undefined;
  // Takes two or three digits, so "5 min" sets no duration, while "10 min" becomes 15 and "200
  // min" becomes 120.
  const minutes = /(\d{2,3}) *min/.exec(asked)?.[1];
  const named = OBJECTIVES.find(([, ...words]) => holds(asked, ...words))?.[0];
  const objective = named ?? (asked.includes('seance') ? 'technique' : undefined);
  // What wasn't found is left out instead of being set to undefined, so the count of keys below
  // tells whether anything was. "Entraînement 45 min" gives only the duration, "Entraînement"
  // gives none of the three and gets technique.
  const found: PlayerTrainingParams = {
    ...(minutes && { duration_min: clamp(Number(minutes), 15, 120) }),
    ...(objective && { objective }),
    ...(holds(asked, 'solo', 'seul', 'maison') && { partner: false }),
  };
  return Object.keys(found).length > 0 ? found : { objective: 'technique' };
}

/** The quests, objectives and challenges of the three universes. */
import type { JoueurAgeGroup, JoueurGenderVisual } from '@/design/joueurIdentity';

/**
 * An exhaustive union, so a misspelt tab in any quest row is a type error instead of a link that
 * leads nowhere.
 */
export type JoueurQuestTab = 'home' | 'matchs' | 'profil' | 'recrutement' | 'feed';

/**
 * Daily quests share this shape with the season and ranked objectives, which have no tab to lead
 * to and leave tabHint undefined.
 */
export interface JoueurQuest {
  /**
   * The progress store remembers a gain by its id alone, so a quest whose id is changed counts as
   * not yet claimed and can give its reward again.
   */
  id: string;
  title: string;
  body: string;
  xp: number;
  stars: number;
  /** The tab to which a daily quest leads. */
  tabHint?: JoueurQuestTab;
}

/**
 * The amount is in stars despite the field's name: handed to completeJoueurChallenge as its stars,
 * the 3 of 'pied-faible' adds 3 stars and 30 XP.
 */
export interface JoueurYouthChallenge {
  id: string;
  title: string;
  body: string;
  /** How many stars it gives. */
  xp: number;
}

export interface JoueurInfoBlock {
  id: string;
  title: string;
  body: string;
}

/**
 * The order matters: xp comes before stars and both are plain numbers, so the compiler would not
 * notice if they were swapped.
 */
type QuestRow = [id: string, title: string, body: string, xp: number, stars: number, tabHint?: JoueurQuestTab];

const quest = ([id, title, body, xp, stars, tabHint]: QuestRow): JoueurQuest => ({
  id,
  title,
  body,
  xp,
  stars,
  tabHint,
});
/**
 * Takes the rows as separate arguments, so each literal is checked against the tuple, and the
 * result is typed readonly because the lists are shared by all callers.
 */
const quests = (...rows: QuestRow[]): readonly JoueurQuest[] => rows.map(quest);

/**
 * The ids come from the same set as in the other daily lists, though the words and some amounts
 * differ. A full day here is worth 85 XP and 5 stars.
 */
const YOUTH_DAILY_QUESTS = quests(
  ['daily-login', 'Bonjour aventure', 'Ouvre ton monde du jour', 15, 1, 'home'],
  ['daily-train', 'Mini-défi', 'Fais un exercice étoile', 35, 2, 'home'],
  ['daily-match', 'Voir mes matchs', 'Regarde ton calendrier', 20, 1, 'matchs'],
  ['daily-card', 'Ma carte', 'Regarde ton profil joueur', 15, 1, 'profil'],
);

/**
 * Has no 'daily-card' but adds the squad and coach quests; a full day is worth 130 XP and 6 stars.
 */
const TEEN_DAILY_QUESTS = quests(
  ['daily-login', 'Connexion classée', 'Ouvre ta base du jour', 15, 1, 'home'],
  ['daily-train', 'Session XP', 'Lance un entraînement', 40, 2, 'home'],
  ['daily-match', 'Voir matchs', 'Consulte tes matchs', 25, 1, 'matchs'],
  ['daily-squad', 'Voir groupe', 'Passe voir ton équipe', 20, 1, 'recrutement'],
  ['daily-coach', 'Coach IA', 'Une question tactique pour monter', 30, 1, 'feed'],
);

/** Those of adults. */
export const JOUEUR_DAILY_QUESTS = quests(
  ['daily-login', 'Échauffement', 'Ouvre ta session Pro', 15, 1, 'home'],
  ['daily-train', 'Session terrain', 'Lance un entraînement (IA ou solo)', 40, 2, 'home'],
  ['daily-match', 'Centre Match', 'Consulte calendrier / live / ligue', 25, 1, 'matchs'],
  ['daily-card', 'Passeport carte', 'Vérifie ta carte & note', 20, 1, 'profil'],
  ['daily-squad', 'Groupe', 'Passe voir ton club / groupe', 20, 1, 'recrutement'],
  ['daily-coach', 'Coach IA', 'Question tactique / amélioration', 30, 1, 'feed'],
);

/** A claim counts for its id, whatever universe shows it. */
export const getJoueurDailyQuests = (ageGroup: JoueurAgeGroup): readonly JoueurQuest[] =>
  ({ youth: YOUTH_DAILY_QUESTS, teen: TEEN_DAILY_QUESTS, adult: JOUEUR_DAILY_QUESTS })[ageGroup];

/**
 * The conditions are not in the rows: isObjectiveOpen finds them by id, so an id changed here must
 * be changed there too.
 */
export const JOUEUR_SEASON_OBJECTIVES = quests(
  ['season-train-3', '3 sessions', 'Enchaîne 3 entraînements', 80, 3],
  ['season-streak-3', 'Série ×3', 'Joue 3 jours d’affilée', 60, 2],
  ['season-ovr-70', 'SCORE DE JEU 70+', 'Gagne des niveaux et des étoiles', 100, 4],
);

export const JOUEUR_RANKED_OBJECTIVES = quests(
  ['ranked-mission-3', '3 missions', 'Valide 3 missions semaine', 50, 2],
  ['ranked-streak-2', 'Série ×2', 'Connecte-toi 2 jours de suite', 40, 2],
);

/** Whether an objective can be claimed yet. */
export function isObjectiveOpen(id: string, { streakDays, ovr }: { streakDays: number; ovr: number }): boolean {
  // With streakDays at 2 this is still closed, and at 3 it opens. The progress store puts the
  // streak back to 1 after a missed day, so an objective that was open on that count closes again.
  if (id === 'season-streak-3') return streakDays >= 3;
  if (id === 'ranked-streak-2') return streakDays >= 2;
  // Only the score objective is left to test: an ovr of 69 gives false and 70 gives true. Every
  // other id passes without a condition.
  return id !== 'season-ovr-70' || ovr >= 70;
}

/**
 * Used for every gender value except 'female', so this is also the list for any value added later.
 */
export const JOUEUR_YOUTH_CHALLENGES: readonly JoueurYouthChallenge[] = [
  { id: 'pied-faible', title: 'Pied faible', body: '10 touches contrôlées', xp: 3 },
  { id: 'dribbles', title: 'Dribbles', body: 'Slalom maison ou jardin', xp: 2 },
  { id: 'passes', title: 'Passes', body: 'Avec un parent / frère / sœur', xp: 4 },
  { id: 'vitesse', title: 'Vitesse', body: '5 sprints courts', xp: 3 },
];

/**
 * Same ids and same stars as the list above, only reworded. Keep the two in step: since a
 * challenge is recorded by id, one done under either wording counts as done under the other.
 */
const GIRLS_CHALLENGES: readonly JoueurYouthChallenge[] = [
  { id: 'pied-faible', title: 'Pied magique', body: '10 touches douces', xp: 3 },
  { id: 'dribbles', title: 'Slalom fun', body: 'Slalom léger à la maison', xp: 2 },
  { id: 'passes', title: 'Passes amies', body: 'Avec une amie ou un parent', xp: 4 },
  { id: 'vitesse', title: 'Course lapin', body: '5 petites courses', xp: 3 },
];

export const getJoueurYouthChallenges = (gender: JoueurGenderVisual): readonly JoueurYouthChallenge[] =>
  gender === 'female' ? GIRLS_CHALLENGES : JOUEUR_YOUTH_CHALLENGES;

/**
 * One object shared by both lists of blocks, so a change of wording shows in both.
 */
const HUMAN_COACH: JoueurInfoBlock = {
  id: 'coach',
  title: 'Coach humain (~30 €/h)',
  body: 'Un vrai coach, payé à la séance. Tarif du coach, sans abo forcé.',
};

/**
 * The ids match those of the girls' list, in the same order, so code that goes by id works with
 * either list.
 */
export const JOUEUR_YOUTH_INFO_BLOCKS: readonly JoueurInfoBlock[] = [
  {
    id: 'home',
    title: 'Entraînement maison',
    body: 'Exercices courts, clairs, adaptés à ton âge. Seul ou en famille.',
  },
  { id: 'pass', title: 'Coach IA', body: 'Pose tes questions foot — réponses simples pour progresser.' },
  HUMAN_COACH,
  {
    id: 'parents',
    title: 'Parents',
    body: 'Ils voient seulement ce qui est autorisé — toi tu restes au centre.',
  },
];

const GIRLS_INFO_BLOCKS: readonly JoueurInfoBlock[] = [
  {
    id: 'home',
    title: 'Atelier maison',
    body: 'Mini-défis clairs, fun, adaptés à ton âge — seule ou en famille.',
  },
  {
    id: 'pass',
    title: 'Coach IA',
    body: 'Pose tes questions foot — réponses simples pour progresser comme une joueuse.',
  },
  HUMAN_COACH,
  {
    id: 'parents',
    title: 'Parents',
    body: 'Ils voient seulement ce qui est autorisé — tu restes au centre du jeu.',
  },
];

export const getJoueurYouthInfoBlocks = (gender: JoueurGenderVisual): readonly JoueurInfoBlock[] =>
  gender === 'female' ? GIRLS_INFO_BLOCKS : JOUEUR_YOUTH_INFO_BLOCKS;

/** The indicative price of an hour with a human coach. */
export const JOUEUR_COACH_PRICE = '~30 €';

/** The exercises that players do away from the club. They are shipped with the application. */
import type { JoueurPositionGroup } from '@/core/tactics/positionGroup';

/**
 * An exercise can carry several modes while a search asks for one: `finishing-city` is found under
 * both `solo` and `partner`.
 */
export type HomeExerciseMode = 'solo' | 'partner' | 'family';
export type HomeExerciseDifficulty = 'facile' | 'moyen' | 'difficile';
/**
 * Filters compare these codes exactly, case included.
 */
export type HomeExercisePosition = 'GB' | 'DC' | 'DG' | 'DD' | 'MC' | 'MO' | 'AG' | 'AD' | 'AT';
/**
 * These values are also part of the searched text, so typing "mental" finds `core-strength-solo`,
 * although its title, summary and equipment don't contain the word.
 */
export type HomeExerciseFocus =
  'technique' | 'coordination' | 'finition' | 'vitesse' | 'physique' | 'gardien' | 'mental';

export const HOME_EXERCISE_MODE_LABELS: Readonly<Record<HomeExerciseMode, string>> = {
  solo: 'Tu peux réaliser cet exercice seul',
  partner: 'Tu as besoin d’un partenaire',
  family: 'Idéal avec un parent ou un frère / une sœur',
};

export const HOME_EXERCISE_DIFFICULTY_LABELS: Readonly<Record<HomeExerciseDifficulty, string>> = {
  facile: 'Facile',
  moyen: 'Moyen',
  difficile: 'Difficile',
};

export interface HomeExercise {
  /**
   * Must be unique: `getExercise` returns the first match, so a second exercise with the same id
   * could not be reached by it.
   */
  id: string;
  title: string;
  summary: string;
  modes: readonly HomeExerciseMode[];
  /** In whole years, both included. */
  age_min: number;
  age_max: number;
  /**
   * An exercise is found by position only through the codes listed here; an empty list would hide
   * it from every search that names a position.
   */
  positions: readonly HomeExercisePosition[];
  focus: readonly HomeExerciseFocus[];
  difficulty: HomeExerciseDifficulty;
  /**
   * In minutes. Unlike in `age_min`, `min` doesn't stand for a minimum here.
   */
  duration_min: number;
  /** The volume and the rest in one line. */
  reps_label: string;
  /** The most important first. */
  equipment: readonly string[];
  /**
   * The tests require exactly four instructions and one tip for each exercise, so a new entry must
   * keep to that.
   */
  instructions: readonly string[];
  tips: readonly string[];
}

/**
 * `as const` keeps the literal types. Without it the spreads below would be plain strings and
 * would not fit `HomeExercisePosition`.
 */
const FORWARDS = ['AT', 'MO', 'AD', 'AG'] as const;
const BACKS = ['DC', 'DG', 'DD'] as const;

/**
 * The order matters, because searches keep it in their results. Each mode needs at least one
 * exercise here, since the last fallback of `exercisesFor` filters by mode alone.
 */
export const HOME_EXERCISE_LIBRARY: readonly HomeExercise[] = [
  {
    id: 'ball-mastery-solo',
    title: 'Conduite de balle dans un carré',
    summary: 'Garde le ballon près du pied en changeant sans cesse de direction. Parfait pour gagner en aisance.',
    modes: ['solo'],
    age_min: 7,
    age_max: 18,
    positions: [...FORWARDS, 'MC'],
    focus: ['technique', 'coordination'],
    difficulty: 'facile',
    duration_min: 12,
    reps_label: '6 × 1 min · 45 s de repos',
    equipment: ['1 ballon', '4 plots ou objets pour marquer un carré (~4 m)'],
    instructions: [
      'Marque un carré de 4 m de côté.',
      'Conduis le ballon à l’intérieur pendant 1 min, avec au moins une touche par pas.',
      'Change de direction à chaque bord : intérieur du pied, extérieur, puis semelle.',
      'Fais un passage sur deux avec ton pied faible.',
    ],
    tips: ['Lève la tête toutes les trois touches : le ballon doit devenir une habitude, pas un spectacle.'],
  },
  {
    id: 'passing-wall-family',
    title: 'Passes au mur avec un parent',
    summary: 'Le mur renvoie, ton partenaire annonce le pied. Tu travailles la passe et le contrôle orienté.',
    modes: ['family', 'partner'],
    age_min: 6,
    age_max: 14,
    positions: [...FORWARDS, 'MC', ...BACKS],
    focus: ['technique', 'finition'],
    difficulty: 'facile',
    duration_min: 15,
    reps_label: '5 séries de 20 passes · 1 min de repos',
    equipment: ['1 ballon', 'Un mur ou panneau solide', '1 partenaire'],
    instructions: [
      'Place-toi à 4 m du mur, ton partenaire à côté de toi.',
      'Passe contre le mur de l’intérieur du pied et contrôle le retour.',
      'Ton partenaire crie « droite » ou « gauche » : rejoue avec ce pied.',
      'Après 20 passes, échangez vos rôles.',
    ],
    tips: ['Vérifiez qu’il n’y a ni fenêtre ni passage de voitures derrière vous.'],
  },
  {
    id: 'agility-ladder-solo',
    title: 'Échelle d’agilité au jardin',
    summary: 'Des appuis rapides et précis, sans ballon. Quelques minutes suffisent pour réveiller tes jambes.',
    modes: ['solo'],
    age_min: 8,
    age_max: 17,
    positions: [...FORWARDS, ...BACKS],
    focus: ['vitesse', 'coordination', 'physique'],
    difficulty: 'moyen',
    duration_min: 10,
    reps_label: '8 passages · 40 s de repos',
    equipment: ['Échelle d’agilité ou craie / scotch au sol', 'Chronomètre téléphone'],
    instructions: [
      'Pose l’échelle, ou trace 10 cases de 40 cm.',
      'Passages 1 et 2 : un appui par case, genoux hauts.',
      'Passages 3 à 6 : deux appuis par case, puis de côté, 2 fois chacun.',
      'Passages 7 et 8 : chronomètre-toi et sprinte 5 m à la sortie.',
    ],
    tips: ['Échauffe-toi 3 min en trottinant et choisis un sol sec qui ne glisse pas.'],
  },
  {
    id: 'finishing-city',
    title: 'Finition city-stade',
    summary: 'Enchaîne contrôle et frappe, comme dans la surface. Seul ou avec quelqu’un qui te sert.',
    modes: ['solo', 'partner'],
    age_min: 10,
    age_max: 19,
    positions: FORWARDS,
    focus: ['finition', 'technique'],
    difficulty: 'moyen',
    duration_min: 20,
    reps_label: '4 séries de 10 frappes · 90 s de repos',
    equipment: ['1 ballon', 'City-stade ou but miniature', 'Optionnel : 1 partenaire pour servir'],
    instructions: [
      'Pars à 12 m du but, ballon devant toi ou servi par ton partenaire.',
      'Contrôle vers l’avant en une touche, puis frappe dans les 2 s.',
      'Vise un coin avant de frapper : 5 fois à gauche, 5 fois à droite.',
      'Fais la dernière série avec ton pied faible, à 8 m.',
    ],
    tips: ['Compte tes buts à chaque série : la précision passe avant la puissance.'],
  },
  {
    id: 'keeper-reaction-family',
    title: 'Réflexes gardien avec un parent',
    summary: 'Des lancers courts et imprévisibles pour réagir plus vite. Ton partenaire règle la difficulté.',
    modes: ['family', 'partner'],
    age_min: 8,
    age_max: 18,
    positions: ['GB'],
    focus: ['gardien', 'coordination'],
    difficulty: 'moyen',
    duration_min: 15,
    reps_label: '6 séries de 10 ballons · 1 min de repos',
    equipment: ['1 ballon foot ou tennis', 'Gants (optionnel)', '1 partenaire'],
    instructions: [
      'Mets-toi en position, genoux fléchis, à 3 m de ton partenaire.',
      'Il lance le ballon à la main, à gauche ou à droite, sans prévenir.',
      'Capte à deux mains, rends le ballon et replace-toi aussitôt.',
      'Pour les 2 dernières séries, tourne le dos et retourne-toi au signal.',
    ],
    tips: ['Jouez sur l’herbe ou sur un tapis si tu plonges.'],
  },
  {
    id: 'core-strength-solo',
    title: 'Gainage foot à la maison',
    summary: 'Un tronc solide protège ton dos et te rend plus fort dans les duels.',
    modes: ['solo'],
    age_min: 12,
    age_max: 40,
    positions: [...FORWARDS, 'MC', ...BACKS, 'GB'],
    focus: ['physique', 'mental'],
    difficulty: 'facile',
    duration_min: 12,
    reps_label: '3 tours de 4 × 30 s · 1 min de repos',
    equipment: ['Tapis ou serviette', 'Chronomètre'],
    instructions: [
      'Planche sur les avant-bras, 30 s, dos bien droit.',
      'Planche de côté, 30 s à gauche puis 30 s à droite.',
      'Pont fessier, 30 s, en serrant les fessiers en haut.',
      'Repose-toi 1 min, puis recommence le tour.',
    ],
    tips: ['Respire sans bloquer, et arrête-toi si ton dos se creuse ou te fait mal.'],
  },
  {
    id: '1v1-partner',
    title: 'Duel 1 contre 1 (petit espace)',
    summary: 'Élimine ton adversaire dans un espace réduit, puis défends à ton tour. Intense et très formateur.',
    modes: ['partner'],
    age_min: 9,
    age_max: 18,
    positions: [...FORWARDS, 'MC'],
    focus: ['technique', 'vitesse'],
    difficulty: 'difficile',
    duration_min: 18,
    reps_label: '10 duels de 45 s · 1 min de repos',
    equipment: ['1 ballon', '4 plots / objets', '1 partenaire'],
    instructions: [
      'Marque un terrain de 8 m sur 6 m, avec une ligne à franchir de chaque côté.',
      'L’attaquant a 45 s pour passer la ligne balle au pied.',
      'Le défenseur reste debout, de trois quarts, et oriente vers l’extérieur.',
      'Changez de rôle à chaque duel et comptez les points.',
    ],
    tips: ['Pas de tacle dans un si petit espace : gagnez le ballon debout.'],
  },
];

/**
 * The filters add up: an exercise must pass all those that are given, and one that is left out
 * lets everything through.
 */
export interface HomeExerciseFilters {
  /**
   * Only `undefined` switches this filter off, so an age of 0 is compared like any other and finds
   * nothing in the present library.
   */
  age?: number;
  /**
   * A plain string, so a value that is no known code is accepted and simply finds nothing.
   */
  position?: string;
  mode?: HomeExerciseMode;
  focus?: string;
  query?: string;
}

/**
 * Instructions and tips are left out, so "planche" finds nothing although the core exercise is
 * made of planks. Accents are kept: "echelle" doesn't match "échelle".
 */
const searchedText = ({ title, summary, equipment, focus }: HomeExercise): string =>
  [title, summary, ...equipment, ...focus].join(' ').toLowerCase();

/**
 * An empty `wanted` counts as no filter, just like `undefined`.
 */
const holds = (list: readonly string[], wanted?: string) => !wanted || list.includes(wanted);

/** In the library's order. */
export function filterHomeExercises({ age, position, mode, focus, query = '' }: HomeExerciseFilters): HomeExercise[] {
  // Lower case here has to match the lower case of `searchedText`. A query of spaces alone is
  // trimmed to nothing, which every text includes, so it excludes no exercise.
  const wanted = query.trim().toLowerCase();
  return HOME_EXERCISE_LIBRARY.filter(
    exercise =>
      (age === undefined || (age >= exercise.age_min && age <= exercise.age_max)) &&
      holds(exercise.positions, position) &&
      holds(exercise.modes, mode) &&
      holds(exercise.focus, focus) &&
      searchedText(exercise).includes(wanted),
  );
}

/** Profiles name a group of positions; each code stands for its group in the whole library. */
const GROUP_CODES: Record<JoueurPositionGroup, HomeExercisePosition | undefined> = {
  goalkeeper: 'GB',
  defender: 'DC',
  midfielder: 'MC',
  forward: 'AT',
  unknown: undefined,
};

/**
 * A trainee without an age is matched by position and mode only.
 */
interface Trainee {
  age?: number;
  group: JoueurPositionGroup;
}

/**
 * What suits a player's position and age. Where nothing does, the position gives way first, then the age: adults train
 * with their children too.
 */
export function exercisesFor({ age, group }: Trainee, mode: HomeExerciseMode): HomeExercise[] {
  // Stays `undefined` for the group `unknown`, which switches the position filter off; the first
  // two choices below are then the same search.
  const position = GROUP_CODES[group];
  // From the strictest search to the loosest; the mode never gives way. A goalkeeper aged 9 who
  // trains alone finds nothing at first, because the only solo exercise for `GB` starts at 12.
  // Without the position, age 9 finds `ball-mastery-solo` and `agility-ladder-solo`. A forward
  // aged 60 gets as far as the third search, which returns all the solo exercises.
  const choices = [{ mode, age, position }, { mode, age }, { mode }].map(filterHomeExercises);
  // `find` takes the first search that has results. The empty list would be reached only if the
  // library had no exercise of this mode.
  return choices.find(found => found.length > 0) ?? [];
}

/**
 * Reads the constant library synchronously, with no request and no stored state. Each list is a
 * new array, but the exercises in it are the library's own objects, so callers must not change
 * them.
 */
export const homeTrainingService = {
  listExercises: (filters: HomeExerciseFilters = {}): HomeExercise[] => filterHomeExercises(filters),
  // Gives `undefined` for an unknown id, which callers have to handle.
  getExercise: (id: string): HomeExercise | undefined => HOME_EXERCISE_LIBRARY.find(exercise => exercise.id === id),
};

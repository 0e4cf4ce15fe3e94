/** The texts of each universe. */
import type { JoueurAgeGroup } from '@/design/joueurIdentity';

/**
 * The full set of texts for one player. They come from three sources that experienceCopyOf joins:
 * the brand follows gender, COMMON holds what the universes share, and the age group's own
 * function gives the rest. A field added here must be supplied by COMMON, by experienceCopyOf or
 * by all three functions before the code compiles.
 */
export interface JoueurExperienceCopy {
  brand: string;
  heroHeadline: string;
  heroSupport: string;
  primaryCta: string;
  secondaryCta: string;
  sceneKicker: string;
  sceneTitle: string;
  sceneBody: string;
  trainingKicker: string;
  trainingTitle: string;
  trainingBody: string;
  weekKicker: string;
  weekTitle: string;
  weekSubtitle: string;
  stageKicker: string;
  stageTitle: string;
  ctaKicker: string;
  /**
   * Holds a line break in all three universes, so the place that shows it has to keep breaks for
   * the two lines to appear.
   */
  ctaTitle: string;
  ctaBody: string;
  /** Only minors have one. */
  parentNote: string | undefined;
  /**
   * The count varies: six for youth, seven for teen and adult. A layout should not rely on a fixed
   * number.
   */
  dashboardLabels: string[];
}

/**
 * OwnCopy leaves out exactly these keys, so removing a text from here makes the compiler ask each
 * universe for its own.
 */
const COMMON = { primaryCta: 'Créer mon compte', secondaryCta: 'Voir l’entraînement', stageKicker: 'Sur le terrain' };

/**
 * The player argument is the bare word 'joueuse' or 'joueur', without an article. A sentence that
 * needs one has to choose it too, as the youth weekSubtitle does with 'une' or 'un'. Where the
 * French agreement reaches further than that word, isFemale picks between whole sentences.
 */
type OwnCopy = (isFemale: boolean, player: string) => Omit<JoueurExperienceCopy, 'brand' | keyof typeof COMMON>;

/**
 * Gender changes more than the player's own word: the girls' training text speaks of 'une coach',
 * the boys' of 'un coach'. Both branches need the same edit when the message changes.
 */
const youth: OwnCopy = (isFemale, player) => ({
  heroHeadline: isFemale ? 'Prête à progresser ?' : 'Prêt à progresser ?',
  heroSupport: isFemale
    ? 'Ton prochain défi, ton prochain match, ton pied faible — Korvel t’accompagne comme une vraie footballeuse en devenir.'
    : 'Ton prochain défi, ton prochain match, ton pied faible — Korvel t’accompagne comme un vrai footballeur en devenir.',
  sceneKicker: 'Ton terrain',
  sceneTitle: isFemale ? 'Ton mini-stade de joueuse' : 'Ton mini-stade de joueur',
  sceneBody: 'Ballon, terrain, défis et petites victoires. Ludique, jamais bébé — tu es déjà sur le terrain.',
  trainingKicker: 'Je veux m’entraîner',
  trainingTitle: 'Amuse-toi et progresse',
  trainingBody: isFemale
    ? 'Chez toi, avec ta famille, ou avec une coach. Des exercices clairs, adaptés à ton âge.'
    : 'Chez toi, avec ta famille, ou avec un coach. Des exercices clairs, adaptés à ton âge.',
  weekKicker: 'Une semaine type',
  weekTitle: 'Juste ton foot.',
  weekSubtitle: `Défis, matchs, covoit — simple et positif pour ${isFemale ? 'une' : 'un'} ${player}.`,
  stageTitle: 'Ton match commence ici.',
  ctaKicker: 'On y va',
  ctaTitle: 'Crée ton compte.\nRejoins ton équipe.',
  ctaBody: 'Gratuit pour démarrer. Tu es au centre — avec tes parents si besoin.',
  parentNote: 'Espace parent : informations autorisées, sans exposer de données sensibles.',
  dashboardLabels: [
    'Prochain entraînement',
    'Prochain match',
    'Défis',
    'Objectifs simples',
    'Progression',
    isFemale ? 'Équipe filles' : 'Équipe',
  ],
});

/**
 * The headline has no word that agrees with the player, so one version serves everybody. The
 * player word goes into ctaBody: 'Espace joueuse Korvel' or 'Espace joueur Korvel'.
 */
const teen: OwnCopy = (isFemale, player) => ({
  heroHeadline: 'Passe au niveau supérieur.',
  heroSupport: isFemale
    ? 'Construis ton parcours de joueuse : objectifs, stats, séances et matchs. Immersif, compétitif, 100 % foot.'
    : 'Construis ton parcours de joueur : objectifs, stats, séances et matchs. Immersif, compétitif, 100 % foot.',
  sceneKicker: 'Ta scène',
  sceneTitle: 'Terrain + stats + vitesse',
  sceneBody: isFemale
    ? 'Comme des joueuses qui progressent chaque semaine — moderne, dynamique, jamais enfantin.'
    : 'Comme des joueurs qui construisent leur parcours — moderne, dynamique, jamais enfantin.',
  trainingKicker: 'Je veux m’entraîner',
  trainingTitle: 'Travaille tes points faibles',
  trainingBody: 'À la maison, en famille ou avec un coach à l’heure. Des séances qui nourrissent ton parcours.',
  weekKicker: 'Une semaine type',
  weekTitle: 'Je construis mon parcours.',
  weekSubtitle: 'Stats, objectifs, performances — motivant et social.',
  stageTitle: 'Défie-toi.',
  ctaKicker: 'On y va',
  ctaTitle: 'Crée ton compte.\nConstruis ta progression.',
  ctaBody: `Espace ${player} Korvel — cool, sportif, immersif.`,
  parentNote: 'Les parents accèdent aux infos autorisées depuis leur espace dédié.',
  dashboardLabels: [
    'Statistiques',
    'Progression',
    'Objectifs',
    'Performances',
    'Entraînements',
    'Temps de jeu',
    isFemale ? 'Comparaisons joueuses' : 'Comparaisons joueurs',
  ],
});

/**
 * The parent note is written out as undefined because the field is required in the type; leaving
 * it out would not compile.
 */
const adult: OwnCopy = (isFemale, player) => ({
  heroHeadline: 'Optimise ta performance.',
  heroSupport: isFemale
    ? 'Analyse, objectifs, statistiques et préparation — un environnement de performance moderne pour joueuses, élégant et immersif.'
    : 'Analyse, objectifs, statistiques et préparation — un environnement de performance football moderne, élégant et immersif.',
  sceneKicker: 'Performance',
  sceneTitle: 'Terrain, data, analyse',
  sceneBody: 'Visualisations, historique et progression. Sérieux sans être froid — toujours Korvel.',
  trainingKicker: 'Entraînement',
  trainingTitle: 'Développe ton potentiel',
  trainingBody:
    'Programmes à domicile, séances famille, coaching humain à l’heure. Fondé sur tes données, jamais gadget.',
  weekKicker: 'Cycle type',
  weekTitle: 'Performance & préparation.',
  weekSubtitle: 'Stats avancées, analyse, historique — précis et sportif.',
  stageTitle: 'Analyse ta performance.',
  ctaKicker: 'Démarrer',
  ctaTitle: 'Crée ton compte.\nRejoins ton équipe.',
  ctaBody: `Environnement de performance pour ${player}. Identité Korvel inchangée.`,
  parentNote: undefined,
  dashboardLabels: [
    'Statistiques avancées',
    'Analyse de performance',
    'Historique',
    'Objectifs',
    'Entraînement',
    'Données de performance',
    isFemale ? 'Benchmarks féminins' : 'Benchmarks',
  ],
});

/**
 * The keys have to be the age groups themselves, since experienceCopyOf looks the function up by
 * group.
 */
const UNIVERSES = { youth, teen, adult };

/**
 * Anything that is not female gets the masculine wording, so the caller's neutral players read
 * 'Korvel Joueur'. For a teen girl the brand is 'Korvel Joueuse' and the main button 'Créer mon
 * compte', from COMMON. Later spreads win, so a universe that returned a COMMON key would replace
 * the shared text. Each call builds a new object with a new list of labels; compare results by
 * content, not by identity.
 */
export const experienceCopyOf = (ageGroup: JoueurAgeGroup, isFemale: boolean): JoueurExperienceCopy => ({
  brand: isFemale ? 'Korvel Joueuse' : 'Korvel Joueur',
  ...COMMON,
  ...UNIVERSES[ageGroup](isFemale, isFemale ? 'joueuse' : 'joueur'),
});

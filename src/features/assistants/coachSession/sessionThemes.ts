/** What a training session can be about: the words that ask for it, and its five parts. */
import type { CollectiveObjective } from '@/services/training/trainingTables';

/** The weight is the part's share of the session's time. */
type Part = readonly [weight: number, label: string, objective: string, material?: string];

/**
 * One entry of the table that `detectTheme` goes through from top to bottom, taking the first
 * whose `words` match. Order is thus part of the meaning: "pressing tactique" is a pressing
 * session because `pressing` stands before `tactique`, and a broad theme placed higher would hide
 * narrower ones. The patterns have no `g` flag, so `test` keeps no position between calls. The
 * table's keys make up the type `CoachSessionTheme`, so a new entry extends that type by itself.
 */
export interface SessionTheme {
  /** Looked for in a text without accents or capitals. */
  words: RegExp;
  /**
   * Takes the place of the objective chosen in the wish as soon as the text names a theme: "séance
   * pressing 60 min" is asked for as `tactique` although the default is `technique`. For a request
   * without a theme, `requestOf` keeps the chosen objective, and the generic one only decides the
   * archetype of a plan composed on the device. The archetype follows from this field, whereas the
   * easy difficulty depends on the key `recuperation` itself.
   */
  objective: CollectiveObjective;
  /**
   * Becomes the session's heading, the title proposed for a new event, the "Focus : " line of the
   * notes and, in sessions composed on the device, a tip under each exercise. It has to stay on
   * one line: `notesWith` recognises old session text line by line, so the rest of a broken focus
   * would be kept as the coach's own note. Without a theme, a request of eight characters or more
   * is quoted in its place.
   */
  focus: string;
  /**
   * Names the composed plan. A generated session does not carry it along, so the generator's
   * preview shows the focus instead. A theme's title is used as it stands, while the generic one
   * is only a fallback: "Séance sous la pluie" becomes "Séance — Séance sous pluie", but a text
   * with fewer than eight characters left after its command words gets "Séance d’entraînement".
   */
  title: string;
  /**
   * Position decides the kind of phase: the first part is the warm-up, the last the cool-down, the
   * one before it the game, and those between are exercises. A part added in the middle therefore
   * shifts nothing at the ends, but one added at the end turns the old cool-down into the game.
   * Labels are shown as phase names and also name the phase's single exercise. The array is
   * `readonly` because the table is declared `as const`, whose tuples do not fit a mutable array
   * type.
   */
  parts: readonly Part[];
}

/**
 * Shared by the generic theme and by `technique`, so a change here alters both. The weights add up
 * to 80: an 80-minute session gets exactly these minutes, and one of 45 gets 6, 11, 11, 11 and 6.
 * The last part names no material; `themeBlocks` turns that into an empty text, the phase then has
 * no equipment, and its notes have no "Matériel" line.
 */
const USUAL_PARTS: readonly Part[] = [
  [10, 'Échauffement', 'Mobilité et touches de balle', 'Cônes'],
  [20, 'Circuit technique', 'Contrôle orienté et passes sous pression', 'Ballons, cônes'],
  [20, 'Ateliers', 'Finition, 1v1 et 2v1', 'Mini-buts'],
  [20, 'Jeu réduit', '4v4+2 pour appliquer la technique', 'Chasubles'],
  [10, 'Retour au calme', 'Étirements et débrief'],
];

/** For a request whose words name no theme. */
export const GENERIC_THEME: Omit<SessionTheme, 'words'> = {
  objective: 'technique',
  focus: 'Séance collective',
  title: 'Séance d’entraînement',
  parts: USUAL_PARTS,
};

/** In the order in which they are tried: "pressing haute intensité" asks for intensity. */
export const SESSION_THEMES = {
  bloodbath: {
    words: /dorer\s*urid|blood\s*bath|bain\s*de\s*sang|cardio\s*extreme|haute\s*intensite|commando|enfer/,
    objective: 'physique',
    focus: 'Haute intensité — pressing & dépassement physique',
    title: 'Séance haute intensité',
    parts: [
      [
        10,
        '1. Activation Explosive',
        'Montée en régime : gainage dynamique et gammes athlétiques',
        'Échelle d’agilité, cônes',
      ],
      [
        25,
        '2. Intermittent & Navettes VO2 Max',
        '15 s / 15 s à pleine vitesse avec changements de direction',
        'Plots, chronomètre',
      ],
      [
        20,
        '3. Circuit Duels & Puissance',
        '1v1 tout terrain, protection dos au but et pressing immédiat',
        'Chasubles, ballons, mini-buts',
      ],
      [
        25,
        '4. Match Haute Intensité 5v5',
        'Tempo maximal sans arrêt, pressing tout terrain, un joueur en moins à tour de rôle',
        'Ballons, grands buts',
      ],
      [
        10,
        '5. Retour au Calme & Régénération',
        'Footing très lent, respiration contrôlée, étirements des chaînes postérieures',
        'Tapis de sol',
      ],
    ],
  },
  bloc_bas: {
    words: /bloc\s*bas|ligne\s*basse|defense\s*basse|low\s*block/,
    objective: 'tactique',
    focus: 'Bloc bas — compacité et ligne basse',
    title: 'Séance bloc bas',
    parts: [
      [10, 'Échauffement', 'Activation en passes courtes', 'Ballons'],
      [18, 'Ligne basse 4+2', 'Distances, couvertures et repli organisé', 'Cônes, chasubles'],
      [22, 'Défense du bloc', 'Fermer les intervalles et choisir quand sortir', 'Chasubles'],
      [20, 'Jeu réduit 8v8', 'Tenir le bloc bas sous pression', 'Mini-buts'],
      [10, 'Retour au calme', 'Débrief des principes du bloc'],
    ],
  },
  bloc_haut: {
    words: /bloc\s*haut|ligne\s*haute|high\s*block/,
    objective: 'tactique',
    focus: 'Bloc haut — pressing et ligne haute',
    title: 'Séance bloc haut',
    parts: [
      [10, 'Échauffement', 'Activation à intensité croissante', 'Ballons'],
      [18, 'Ligne haute', 'Compacité haute et hors-jeu collectif', 'Cônes'],
      [22, 'Triggers pressing', 'Quand presser, et qui déclenche', 'Chasubles'],
      [20, 'Opposition 7v7', 'Tenir le bloc haut', 'Mini-buts'],
      [10, 'Retour au calme', 'Débrief collectif'],
    ],
  },
  physique_bas: {
    words: /bas\s*du\s*corps|lower\s*body|jambes|ischio|quadriceps|mollets/,
    objective: 'physique',
    focus: 'Prépa physique — bas du corps',
    title: 'Séance bas du corps',
    parts: [
      [12, 'Échauffement', 'Mobilité des hanches, des genoux et des chevilles', 'Cônes'],
      [20, 'Force bas du corps', 'Fentes, squats assistés et gainage bas', 'Plots / poids corps'],
      [18, 'Intermittent jambes', 'Efforts répétés avec changements de direction', 'Cônes'],
      [20, 'Jeu réduit intense', '5v5 à rythme élevé avec des courses', 'Ballons'],
      [10, 'Retour au calme', 'Étirements des ischios et des mollets'],
    ],
  },
  pressing: {
    words: /pressing|\bpress\b/,
    objective: 'tactique',
    focus: 'Pressing collectif et triggers',
    title: 'Séance pressing',
    parts: [
      [10, 'Échauffement', 'Activation avec duels légers', 'Ballons'],
      [18, 'Triggers', 'Signaux du pressing : mauvais contrôle, joueur dos au jeu', 'Cônes'],
      [22, '3v3+2 pressing', 'Fermer les lignes de passe', 'Chasubles'],
      [20, 'Opposition', 'Presser en bloc sur un terrain réduit', 'Mini-buts'],
      [10, 'Retour au calme', 'Débrief des déclencheurs'],
    ],
  },
  transitions: {
    words: /transition|relance|contre-?attaque/,
    objective: 'tactique',
    focus: 'Transitions offensives / défensives',
    title: 'Séance transitions',
    parts: [
      [10, 'Échauffement', 'Passes et orientation du corps', 'Ballons'],
      [16, 'Perte / gain de balle', 'Réaction immédiate et première passe', 'Cônes'],
      [22, 'Contre-attaque', '3v2 et 4v3 en transition', 'Mini-buts'],
      [22, 'Jeu libre', 'Transitions grandeur nature en 8v8', 'Chasubles'],
      [10, 'Retour au calme', 'Débrief collectif'],
    ],
  },
  possession: {
    words: /possession|conservation|jeu\s*de\s*position|circuler/,
    objective: 'tactique',
    focus: 'Possession et circulation',
    title: 'Séance possession',
    parts: [
      [10, 'Échauffement', 'Passes et orientation', 'Ballons'],
      [18, 'Rondo', 'Garder le ballon sous pression', 'Chasubles'],
      [22, 'Jeu de position', 'Triangles, troisième homme et largeur', 'Cônes'],
      [20, 'Opposition', '7v7 en conservation', 'Mini-buts'],
      [10, 'Retour au calme', 'Débrief de la possession'],
    ],
  },
  finition: {
    words: /finition|tir\b|tirs|face\s*au\s*but|shooting/,
    objective: 'technique',
    focus: 'Finitions et face au but',
    title: 'Séance finition',
    parts: [
      [10, 'Échauffement', 'Mobilité et frappes légères', 'Ballons'],
      [18, 'Ateliers tir', 'Placement du pied et du corps, zones visées', 'Mini-buts'],
      [22, 'Combinaisons', 'Centres et finition, 2v1', 'Cônes'],
      [20, 'Jeu réduit', '4v4 à plusieurs buts, finir vite', 'Chasubles'],
      [10, 'Retour au calme', 'Débrief de la finition'],
    ],
  },
  coups_de_pied: {
    words: /coups?\s*de\s*pied|cpa\b|corner|coup\s*franc|penalty|set\s*piece/,
    objective: 'tactique',
    focus: 'Coups de pied arrêtés',
    title: 'Séance coups de pied arrêtés',
    parts: [
      [10, 'Échauffement', 'Touches de balle et mobilité', 'Ballons'],
      [16, 'Corners', 'Zones de centre et première intention', 'Cônes'],
      [24, 'Coups francs', 'Mur, trajectoires et second ballon', 'Chasubles'],
      [20, 'Situations match', 'Coups de pied arrêtés face à une opposition réelle', 'Mini-buts'],
      [10, 'Retour au calme', 'Débrief des coups de pied arrêtés'],
    ],
  },
  duels: {
    words: /duel|1\s*v\s*1|un\s*contre\s*un|opposition\s*individuelle/,
    objective: 'technique',
    focus: 'Duels 1v1 et opposition',
    title: 'Séance duels',
    parts: [
      [10, 'Échauffement', 'Activation avec contacts légers', 'Ballons'],
      [18, '1v1', 'Dribbles, feintes et moment de l’intervention', 'Cônes'],
      [22, '2v2 / 3v3', 'Duels avec soutien', 'Chasubles'],
      [20, 'Opposition', 'Jeu réduit à l’intensité des duels', 'Mini-buts'],
      [10, 'Retour au calme', 'Débrief collectif'],
    ],
  },
  mental: {
    words: /mental|concentration|confiance|leadership|motivation/,
    objective: 'technique',
    focus: 'Concentration et attitude',
    title: 'Séance mental',
    parts: [
      [10, 'Échauffement', 'Activation avec une consigne d’attention', 'Ballons'],
      [15, 'Routine', 'Respiration et objectifs individuels'],
      [25, 'Scénarios pression', 'Décider avec peu de temps', 'Cônes'],
      [20, 'Jeu appliqué', 'Tenir les consignes mentales en opposition', 'Chasubles'],
      [10, 'Retour au calme', 'Débrief de l’attitude'],
    ],
  },
  recuperation: {
    words: /recuperation|recup\b|leger/,
    objective: 'recuperation',
    focus: 'Récupération active',
    title: 'Séance récupération',
    parts: [
      [10, 'Échauffement', 'Marche et mobilité'],
      [15, 'Technique douce', 'Touches de balle à faible intensité', 'Ballons'],
      [20, 'Jeu plaisir', '4v4 sans contact', 'Mini-buts'],
      [15, 'Mobilité', 'Étirements et respiration', 'Tapis'],
      [10, 'Retour au calme', 'Hydratation et débrief'],
    ],
  },
  physique: {
    words: /physique|endurance|intermittent|vitesse|sprint/,
    objective: 'physique',
    focus: 'Charge physique contrôlée',
    title: 'Séance physique',
    parts: [
      [12, 'Échauffement', 'Course progressive et mobilité', 'Cônes'],
      [18, 'Intermittent', 'Efforts courts, récupération active', 'Cônes'],
      [20, 'Puissance', 'Sprints répétés et changements de direction', 'Échelle / plots'],
      [20, 'Jeu réduit', '5v5 à haute intensité', 'Ballons'],
      [10, 'Retour au calme', 'Étirements'],
    ],
  },
  tactique: {
    words: /tactique|organisation|compacit/,
    objective: 'tactique',
    focus: 'Organisation tactique',
    title: 'Séance tactique',
    parts: [
      [10, 'Échauffement', 'Activation avec les consignes du jour', 'Cônes'],
      [18, 'Organisation', 'Compacité et déplacements', 'Chasubles'],
      [22, 'Situations', 'Scénarios tactiques ciblés', 'Cônes'],
      [20, 'Opposition', '8v8 en respectant le plan', 'Mini-buts'],
      [10, 'Retour au calme', 'Débrief collectif'],
    ],
  },
  technique: {
    words: /technique|passes|controle|dribble|frappe/,
    objective: 'technique',
    focus: 'Technique individuelle et collective',
    title: 'Séance technique',
    parts: USUAL_PARTS,
  },
} as const satisfies Record<string, SessionTheme>;

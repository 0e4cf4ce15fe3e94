/** The exercises from which sessions are put together, written to be read on the pitch. */

export interface Drill {
  /**
   * A drill has no id, so the name is all that tells one from another. No name occurs twice in the
   * three tables below, and a new one should keep to that. It is French text for the reader,
   * accents included, unlike the plain keys of the tables.
   */
  name: string;
  /**
   * Distances, times and limits exist only in these words, such as the square of 12 m or the ten
   * headers at most in « Tête douce ». No other field repeats them, so rewording a description can
   * change the exercise itself. The individual ones speak to the player as « tu », while the
   * collective ones address nobody directly.
   */
  description: string;
  /**
   * Empty means that nothing is needed, as for « Gainage ». The two tables have no word in common:
   * teams have 'ballons', 'plots' and 'mini-buts', a single player 'ballon', 'cones' and
   * 'mini-but'. A drill moved from one table to the other therefore needs new words here, even
   * where its description can stay: « Slalom » speaks of plots but lists 'cones'. In INDIVIDUAL,
   * five themes have no drill with an empty list (technique, frappe, dribble, passes and
   * pied_faible), which is where BARE_HANDS matters; its own lists must stay empty.
   */
  equipment: string[];
}

/**
 * For a whole team, by theme. Each theme has a title, two drills and a closing game, which is a
 * plain sentence and has no equipment list of its own. The keys are identifiers without accents:
 * 'recuperation' goes with « Séance de récupération ». Only technique and physique are also keys
 * of INDIVIDUAL, so a theme from one table can't simply be looked up in the other. Nothing here is
 * checked against Drill, unlike the other two tables, so a forgotten field isn't reported at this
 * spot.
 */
export const COLLECTIVE = {
  technique: {
    title: 'Séance technique',
    drills: [
      {
        name: 'Carré de passes',
        description: 'Aux quatre coins d’un carré de 12 m : contrôle orienté, conduite, passe au coin suivant.',
        equipment: ['ballons', 'plots'],
      },
      {
        name: 'Toro 5 contre 2',
        description: 'Conservation dans 10 m × 10 m. Qui perd le ballon passe au milieu.',
        equipment: ['ballons', 'chasubles'],
      },
    ],
    game: 'Deux équipes. Le but compte après cinq passes de suite.',
  },
  physique: {
    title: 'Séance physique',
    drills: [
      {
        name: 'Navettes avec ballon',
        description: '15 secondes de conduite rapide, 15 secondes de marche, en aller-retour sur 20 m.',
        equipment: ['ballons', 'plots'],
      },
      {
        name: 'Duels un contre un',
        description: 'Départ au signal, dix secondes pour marquer dans un petit but, retour en marchant.',
        equipment: ['ballons', 'mini-buts'],
      },
    ],
    game: 'Quatre contre quatre sur petit terrain : trois minutes intenses, une minute de repos.',
  },
  tactique: {
    title: 'Séance tactique',
    drills: [
      {
        name: 'Bloc qui coulisse',
        description: 'Défenseurs et milieux suivent le ballon de gauche à droite en gardant leurs distances.',
        equipment: ['ballons', 'plots'],
      },
      {
        name: 'Sortie de balle à six contre quatre',
        description: 'Depuis le gardien, trouver un joueur libre entre les lignes avant la ligne médiane.',
        equipment: ['ballons', 'chasubles'],
      },
    ],
    game: 'Match à thème. Un ballon repris dans le camp adverse et transformé vaut double.',
  },
  recuperation: {
    title: 'Séance de récupération',
    drills: [
      {
        name: 'Mobilité',
        description: 'Hanches, chevilles et dos, sans forcer, en respirant lentement.',
        equipment: [],
      },
      {
        name: 'Tennis-ballon',
        description: 'Trois contre trois par-dessus une ligne de plots, trois touches par équipe.',
        equipment: ['ballons', 'plots'],
      },
    ],
    game: 'Jeu libre à allure modérée, sans duel.',
  },
};

/** For one player. The words for the equipment are those that the player ticks. */
export const INDIVIDUAL = {
  technique: [
    { name: 'Jongles', description: 'Alterne pied droit et pied gauche, ballon sous le genou.', equipment: ['ballon'] },
    {
      name: 'Contrôle orienté',
      description: 'Passe contre le mur, contrôle vers l’extérieur, deux touches de conduite.',
      equipment: ['ballon', 'mur'],
    },
  ],
  physique: [
    { name: 'Gainage', description: 'Planche sur les avant-bras, dos droit, 30 secondes.', equipment: [] },
    {
      name: 'Fentes avant',
      description: 'Genou au-dessus du pied, buste droit, une jambe après l’autre.',
      equipment: [],
    },
  ],
  vitesse: [
    { name: 'Départs explosifs', description: 'Sprint de 10 m, départ de face, de dos puis assis.', equipment: [] },
    { name: 'Appuis rapides', description: 'Deux appuis par case, regard devant toi.', equipment: ['echelle'] },
  ],
  endurance: [
    { name: 'Course fractionnée', description: '30 secondes de course vive, 30 secondes de trot.', equipment: [] },
    {
      name: 'Conduite longue',
      description: 'Conduite en continu autour des plots, sans t’arrêter.',
      equipment: ['ballon', 'cones'],
    },
  ],
  frappe: [
    {
      name: 'Frappe posée',
      description: 'Pied d’appui à côté du ballon, cheville ferme, vise un coin.',
      equipment: ['ballon', 'mini-but'],
    },
    {
      name: 'Reprise contre le mur',
      description: 'Frappe le ballon qui revient, sans contrôle.',
      equipment: ['ballon', 'mur'],
    },
  ],
  dribble: [
    {
      name: 'Slalom',
      description: 'Petites touches entre les plots, puis accélère à la sortie.',
      equipment: ['ballon', 'cones'],
    },
    {
      name: 'Feinte et départ',
      description: 'Passement de jambe, puis trois appuis rapides du côté opposé.',
      equipment: ['ballon'],
    },
  ],
  passes: [
    {
      name: 'Mur une touche',
      description: 'Passe de l’intérieur du pied, à trois mètres puis à six.',
      equipment: ['ballon', 'mur'],
    },
    {
      name: 'Passe dans la porte',
      description: 'Deux plots espacés d’un mètre à dix mètres de toi.',
      equipment: ['ballon', 'cones'],
    },
  ],
  heading: [
    {
      name: 'Timing du saut',
      description: 'Impulsion sur un pied, bras écartés, front vers l’avant, sans ballon.',
      equipment: [],
    },
    {
      name: 'Tête douce',
      description: 'Lance le ballon haut et renvoie-le du front. Dix têtes au plus.',
      equipment: ['ballon'],
    },
  ],
  pied_faible: [
    {
      name: 'Conduite du pied faible',
      description: 'Toutes les touches du même pied, aller et retour sur 15 m.',
      equipment: ['ballon'],
    },
    {
      name: 'Passes du pied faible',
      description: 'Contre le mur, pied d’appui tourné vers la cible.',
      equipment: ['ballon', 'mur'],
    },
  ],
} satisfies Record<string, Drill[]>;

/** What remains possible when the player has nothing at hand. */
export const BARE_HANDS: Drill[] = [
  { name: 'Montées de genoux', description: 'Sur place, 20 secondes, buste droit.', equipment: [] },
  { name: 'Équilibre sur une jambe', description: 'Tiens 30 secondes, puis change de jambe.', equipment: [] },
];

/** Everybody in the community. Other files refer to people by their full name. */
import { demoAccounts } from './accounts.ts';
import { clubOf, teamOf } from './clubs.ts';

export interface Player {
  /** The age reached in the year in which the season ends: a U15 turns 15 or 14. */
  turns: number;
  /**
   * Month and day, as 03-14. The year isn't held here, as turns gives the age.
   */
  birthday: string;
  /**
   * Set by playersOf for everyone in squads. Without it a player is in no list from playersIn, and
   * a membership falls back on the club's general squad.
   */
  team?: string;
  category: string;
  level: string;
  position: string;
  shirt?: number;
  season: { matches: number; goals: number; assists: number };
  /** For minors. */
  guardian?: string;
  /** Has still to say who they are: the account has no gender, birth date or age. */
  isUntold?: true;
}
export interface Person {
  uid: string;
  name: string;
  email: string;
  role: 'player' | 'coach' | 'club' | 'organizer' | 'parent' | 'supporter' | 'sponsor';
  city: string;
  /**
   * Whoever has a club gets an active membership in organisationDocuments.
   */
  club?: string;
  player?: Player;
  /** What somebody who doesn't play says of themselves, and others of them. */
  profile?: {
    job_title: string;
    bio?: string;
    diploma?: string;
    specialties?: string[];
    experiences?: { id: string; title: string; organization: string; period: string }[];
    /**
     * Written by hand, not computed from the reviews: Nicolas Ferrand's 5 and 4 give the 4.5
     * stated for him.
     */
    rating?: number;
    reviews?: { id: string; author_name: string; rating: number; comment: string }[];
  };
}

/**
 * The same words are the keys of CELLS in tactics.ts, where another word would land on cell 5.
 * Only the squad rows are checked against this type; Player.position takes any text.
 */
type Position = 'Gardien' | 'Défenseur' | 'Milieu' | 'Attaquant';
type PlayerRow = [
  name: string,
  turns: number,
  birthday: string,
  position: Position,
  shirt: number,
  season: [matches: number, goals: number, assists: number],
  guardian?: string,
];

/**
 * Each key must be a team id that teamOf knows, as club, category and level come from there. The
 * order counts: membershipFields adds a person's index in people to a base number for the licence,
 * so Karim Benali, at 0, gets 2540113000 and Tom Delorme, at 16, gets 2540113016. A row put in the
 * middle shifts the licences of the players after it.
 */
const squads: Record<string, PlayerRow[]> = {
  'as-valserre-seniors': [
    ['Karim Benali', 27, '03-14', 'Milieu', 8, [14, 4, 6]],
    ['Théo Lemaire', 24, '11-02', 'Attaquant', 9, [13, 9, 2]],
    ['Ibrahim Sarr', 30, '07-21', 'Défenseur', 4, [15, 1, 0]],
    ['Julien Perrot', 34, '01-30', 'Gardien', 1, [15, 0, 0]],
  ],
  'as-valserre-seniors-f': [
    ['Inès Caron', 25, '05-09', 'Attaquant', 11, [12, 8, 5]],
    ['Chloé Bertin', 22, '09-17', 'Milieu', 6, [11, 2, 7]],
    ['Fatou Dieng', 28, '02-25', 'Défenseur', 5, [12, 1, 1]],
    ['Manon Leroux', 31, '12-06', 'Gardien', 16, [10, 0, 0]],
  ],
  'as-valserre-u15': [
    ['Lucas Mercadier', 15, '04-18', 'Milieu', 10, [10, 3, 5], 'Claire Mercadier'],
    ['Noah Gaudry', 15, '08-29', 'Attaquant', 9, [10, 7, 1], 'Marc Gaudry'],
    ['Yanis Haddad', 14, '06-12', 'Défenseur', 3, [9, 0, 2], 'Karim Benali'],
    ['Maël Prigent', 15, '10-05', 'Gardien', 1, [10, 0, 0], 'Nicolas Ferrand'],
  ],
  'olympique-rochebrune-seniors': [
    ['Adrien Castel', 26, '06-03', 'Défenseur', 2, [16, 2, 4]],
    ['Samuel Okoye', 23, '01-11', 'Attaquant', 7, [15, 10, 3]],
    ['Rémi Vauthier', 29, '09-24', 'Milieu', 10, [16, 3, 8]],
  ],
  'olympique-rochebrune-u13': [
    ['Louise Mercadier', 13, '02-08', 'Milieu', 7, [8, 4, 4], 'Claire Mercadier'],
    ['Tom Delorme', 12, '05-19', 'Attaquant', 9, [8, 6, 1], 'Julie Delorme'],
  ],
};

/**
 * Everyone outside the squads. The players among them have no team to take a category or level
 * from, so they state both themselves.
 */
const others: Omit<Person, 'uid' | 'email'>[] = [
  {
    name: 'Enzo Marchetti',
    role: 'player',
    city: 'Valserre',
    player: {
      turns: 21,
      birthday: '10-27',
      category: 'Seniors',
      level: 'Départemental',
      position: 'Attaquant',
      season: { matches: 0, goals: 0, assists: 0 },
    },
  },
  {
    name: 'Lina Moreau',
    role: 'player',
    city: 'Valserre',
    player: {
      turns: 16,
      birthday: '03-21',
      category: 'U17 F',
      level: 'Départemental',
      position: 'Milieu',
      season: { matches: 0, goals: 0, assists: 0 },
      isUntold: true,
    },
  },
  {
    // An operator is a person like any other, with a right in the token.
    name: 'Camille Roussel',
    role: 'player',
    city: 'Rochebrune',
    player: {
      turns: 38,
      birthday: '04-02',
      category: 'Vétérans',
      level: 'Loisir',
      position: 'Milieu',
      season: { matches: 5, goals: 1, assists: 2 },
    },
  },
  {
    name: 'Hélène Marchand',
    role: 'club',
    city: 'Valserre',
    club: 'as-valserre',
    profile: { job_title: 'Présidente', bio: 'À la tête de l’AS Valserre depuis six saisons.' },
  },
  {
    name: 'Bruno Salmon',
    role: 'club',
    city: 'Valserre',
    club: 'as-valserre',
    profile: { job_title: 'Secrétaire général', bio: 'Licences, plannings et clés du club-house.' },
  },
  {
    name: 'Nicolas Ferrand',
    role: 'coach',
    city: 'Valserre',
    club: 'as-valserre',
    profile: {
      job_title: 'Entraîneur des Seniors',
      diploma: 'BMF',
      bio: 'Du jeu au sol et des séances à l’heure.',
      specialties: ['Jeu de position', 'Préparation athlétique'],
      experiences: [
        { id: 'valserre', title: 'Entraîneur des Seniors', organization: 'AS Valserre', period: 'Depuis 2021' },
        { id: 'ormeaux', title: 'Adjoint des U18', organization: 'FC Les Ormeaux', period: '2017 – 2021' },
      ],
      rating: 4.5,
      reviews: [
        { id: 'r1', author_name: 'Karim B.', rating: 5, comment: 'On sait toujours pourquoi on fait un exercice.' },
        { id: 'r2', author_name: 'Julien P.', rating: 4, comment: 'Exigeant, et il écoute.' },
      ],
    },
  },
  {
    name: 'Sandrine Vasseur',
    role: 'coach',
    city: 'Valserre',
    club: 'as-valserre',
    profile: { job_title: 'Entraîneuse des Seniors F', diploma: 'BEF' },
  },
  {
    name: 'Olivier Brissac',
    role: 'coach',
    city: 'Valserre',
    club: 'as-valserre',
    profile: { job_title: 'Éducateur U15', diploma: 'CFF2' },
  },
  {
    name: 'Alain Chevrier',
    role: 'club',
    city: 'Rochebrune',
    club: 'olympique-rochebrune',
    profile: { job_title: 'Président', bio: 'Ancien capitaine, président depuis 2019.' },
  },
  {
    name: 'Philippe Aubry',
    role: 'coach',
    city: 'Rochebrune',
    club: 'olympique-rochebrune',
    profile: { job_title: 'Responsable technique', diploma: 'DES' },
  },
  {
    name: 'Gérard Mollard',
    role: 'organizer',
    city: 'Pontcharrin',
    profile: { job_title: 'Comité du Val d’Aize', bio: 'Comité du Val d’Aize' },
  },
  { name: 'Claire Mercadier', role: 'parent', city: 'Valserre' },
  { name: 'Michel Dubreuil', role: 'supporter', city: 'Valserre', profile: { job_title: 'Supporter' } },
  {
    name: 'Sophie Morin',
    role: 'sponsor',
    city: 'Valserre',
    profile: { job_title: 'Morin Sports', bio: 'Magasin de sport indépendant, à Valserre depuis 1994.' },
  },
  {
    name: 'Hugo Delmas',
    role: 'player',
    city: 'Valserre',
    player: {
      turns: 24,
      birthday: '03-22',
      category: 'Seniors',
      level: 'Départemental',
      position: 'Défenseur',
      season: { matches: 0, goals: 0, assists: 0 },
    },
  },
];

/** Accents go and blanks become hyphens: Hélène Marchand is helene-marchand. */
const plain = (name: string) => name.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().replaceAll(' ', '-');

/**
 * The address of a demo account goes first. Otherwise it is built from the name: Théo Lemaire
 * would become theo-lemaire, and replace changes the first hyphen only, which gives theo.lemaire
 * before the at sign.
 */
export const emailOf = (name: string): string =>
  demoAccounts.find(account => account.name === name)?.email ?? `${plain(name).replace('-', '.')}@korvel.test`;

/**
 * A child lives where the guardian does, if the guardian is in others; anyone else lives in the
 * club's city. Louise Mercadier plays for Rochebrune but gets Valserre from Claire Mercadier.
 * Yanis Haddad's guardian, Karim Benali, is in squads and isn't looked up there, so the club's
 * city stands. Without a guardian the search compares names with undefined and finds nobody.
 */
const playersOf = ([team, rows]: [string, PlayerRow[]]): Omit<Person, 'uid' | 'email'>[] => {
  const { club, category, level } = teamOf(team);
  return rows.map(([name, turns, birthday, position, shirt, [matches, goals, assists], guardian]) => ({
    name,
    role: 'player',
    city: others.find(one => one.name === guardian)?.city ?? clubOf(club).city,
    club,
    player: {
      turns,
      birthday,
      team,
      category,
      level,
      position,
      shirt,
      season: { matches, goals, assists },
      guardian,
    },
  }));
};

/**
 * Evaluated while the module loads, so squads, others, plain, emailOf and playersOf have to stand
 * above it. The squads come first, in their written order. Two names that plain turns into the
 * same text would share a uid, and so the paths of their documents.
 */
export const people: Person[] = [...Object.entries(squads).flatMap(playersOf), ...others].map(person => ({
  ...person,
  uid: plain(person.name),
  email: emailOf(person.name),
}));

/**
 * Compares the whole name, accents included. It throws instead of returning undefined, so a
 * misspelt name passed to uid stops the build of the community rather than leaving a reference to
 * nobody.
 */
export function person(name: string): Person {
  const found = people.find(one => one.name === name);
  if (!found) throw new Error(`${name} doesn't belong to the demonstration community`);
  return found;
}
/**
 * Searches people at each call, so it can't be used before that list is built.
 */
export const uid = (name: string): string => person(name).uid;
/**
 * Keeps the order of people, which is that of the squad's rows. An unknown team gives an empty
 * list, not an error.
 */
export const playersIn = (team: string): Person[] => people.filter(one => one.player?.team === team);

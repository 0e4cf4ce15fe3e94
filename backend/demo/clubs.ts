/** The clubs and their teams. People are named here and looked up in people.ts. */
type Position = { latitude: number; longitude: number };

/**
 * Teams and championship entries point to a club by its id, so an id changed here has to change
 * there as well.
 */
export interface Club {
  id: string;
  name: string;
  city: string;
  ground: string;
  location: Position;
  /** Where the cars leave for a match away. */
  carPark?: Position;
  /**
   * Both colours are hex strings with a leading #. The tuple type rejects a club with one colour
   * or three.
   */
  colours: [primary: string, secondary: string];
  /**
   * For the first two clubs each category has a team in the list below; the last two list Seniors
   * without having a team there.
   */
  categories: string[];
  /**
   * A full name, not an account id. One person may own several clubs, as the last two entries
   * show.
   */
  owner: string;
}

export const clubs: Club[] = [
  {
    id: 'as-valserre',
    name: 'AS Valserre',
    city: 'Valserre',
    ground: 'Stade des Tilleuls',
    location: { latitude: 45.902, longitude: 5.337 },
    carPark: { latitude: 45.907, longitude: 5.318 },
    colours: ['#12355B', '#F2B134'],
    categories: ['U15', 'Seniors', 'Seniors F'],
    owner: 'Hélène Marchand',
  },
  {
    id: 'olympique-rochebrune',
    name: 'Olympique Rochebrune',
    city: 'Rochebrune',
    ground: 'Stade Marcel-Vauthey',
    location: { latitude: 45.958, longitude: 5.431 },
    carPark: { latitude: 45.954, longitude: 5.425 },
    colours: ['#0B6E4F', '#FFFFFF'],
    categories: ['U13', 'Seniors'],
    owner: 'Alain Chevrier',
  },
  // Two neighbours to play against; the organizer of the championship has entered them.
  {
    id: 'fc-les-ormeaux',
    name: 'FC Les Ormeaux',
    city: 'Les Ormeaux',
    ground: 'Stade du Moulin',
    location: { latitude: 45.871, longitude: 5.402 },
    colours: ['#A4161A', '#FFFFFF'],
    categories: ['Seniors'],
    owner: 'Gérard Mollard',
  },
  {
    id: 'us-pontcharrin',
    name: 'US Pontcharrin',
    city: 'Pontcharrin',
    ground: 'Stade de la Plaine',
    location: { latitude: 45.935, longitude: 5.276 },
    colours: ['#5A189A', '#FFD60A'],
    categories: ['Seniors'],
    owner: 'Gérard Mollard',
  },
];

export interface Team {
  id: string;
  /**
   * The id of a club, not its name, so that clubOf can resolve it.
   */
  club: string;
  name: string;
  /**
   * In every row this is one of the categories of the team's club. The name may differ from it:
   * the Équipe première has the category Seniors.
   */
  category: string;
  scope: 'men' | 'women' | 'mixed';
  /** What the players' own profiles give as their level. */
  level: string;
  /**
   * A full name as well; both Rochebrune teams share one coach.
   */
  coach: string;
}

/**
 * Each id begins with the id of the club. The championship names as-valserre-seniors literally and
 * appends a day to it to find the team's events, so that id cannot be changed here alone.
 */
export const teams: Team[] = [
  {
    id: 'as-valserre-seniors',
    club: 'as-valserre',
    name: 'Seniors',
    category: 'Seniors',
    scope: 'men',
    level: 'Départemental',
    coach: 'Nicolas Ferrand',
  },
  {
    id: 'as-valserre-seniors-f',
    club: 'as-valserre',
    name: 'Seniors F',
    category: 'Seniors F',
    scope: 'women',
    level: 'R2',
    coach: 'Sandrine Vasseur',
  },
  {
    id: 'as-valserre-u15',
    club: 'as-valserre',
    name: 'U15',
    category: 'U15',
    scope: 'men',
    level: 'District',
    coach: 'Olivier Brissac',
  },
  {
    id: 'olympique-rochebrune-seniors',
    club: 'olympique-rochebrune',
    name: 'Équipe première',
    category: 'Seniors',
    scope: 'men',
    level: 'N2',
    coach: 'Philippe Aubry',
  },
  {
    id: 'olympique-rochebrune-u13',
    club: 'olympique-rochebrune',
    name: 'U13',
    category: 'U13',
    scope: 'mixed',
    level: 'District',
    coach: 'Philippe Aubry',
  },
];

/** The general squad, which every club has beside its teams. */
export const squadOf = (club: string): string => `${club}-effectif`;

/**
 * Throws on an unknown id, so that a mistyped reference stops the caller at once instead of
 * passing undefined on. The first match wins, so a second entry with the same id would never be
 * found.
 */
function find<T extends { id: string }>(list: T[], id: string): T {
  const found = list.find(entry => entry.id === id);
  if (!found) throw new Error(`Nothing is called ${id} in the demonstration community`);
  return found;
}
export const clubOf = (id: string): Club => find(clubs, id);
export const teamOf = (id: string): Team => find(teams, id);

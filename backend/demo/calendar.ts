/** What happens every week in the clubs. */

export interface Appointment {
  /** From 1, a Monday, to 7. */
  weekday: number;
  /**
   * Hours and minutes as `HH:MM` on a 24-hour clock, with no date and no time zone; `end` and
   * `departure` are written the same way.
   */
  start: string;
  /**
   * Later than `start` on the same day in all entries below; none runs past midnight.
   */
  end: string;
}
export interface Training extends Appointment {
  /**
   * An id that starts with that of a club as `Special.club` has it: `as-valserre-u15` and
   * `as-valserre`.
   */
  team: string;
}
export interface Match extends Appointment {
  team: string;
  /** One after the other; at home and away in turn. */
  opponents: [name: string, city: string][];
  /** When the cars leave for a match away. */
  departure: string;
}
/** Every third week only. */
export interface Special extends Appointment {
  id: string;
  type: 'meeting' | 'detection';
  club: string;
  /**
   * A full name and not an id, as in `invited`. Some of those invited have no entry in
   * `demoAccounts`, so looking a name up there can find nothing.
   */
  organizer: string;
  invited: string[];
  title: string;
  description: string;
  /**
   * This and `places` are set for the detection and left out for the meeting.
   */
  categories?: string[];
  places?: number;
}

/**
 * A team that trains twice a week has two entries, so `team` is not a key here. No team trains on
 * the weekday of its match.
 */
export const trainings: Training[] = [
  { team: 'as-valserre-seniors', weekday: 2, start: '19:30', end: '21:00' },
  { team: 'as-valserre-seniors', weekday: 4, start: '19:30', end: '21:00' },
  { team: 'as-valserre-seniors-f', weekday: 3, start: '19:45', end: '21:15' },
  { team: 'as-valserre-u15', weekday: 3, start: '17:30', end: '19:00' },
  { team: 'olympique-rochebrune-seniors', weekday: 2, start: '18:00', end: '19:45' },
  { team: 'olympique-rochebrune-seniors', weekday: 5, start: '18:00', end: '19:30' },
  { team: 'olympique-rochebrune-u13', weekday: 3, start: '14:00', end: '15:30' },
];

/**
 * One entry for each team, with three opponents. Three is odd, so if the list starts over while
 * home and away keep alternating, the first opponent is met at home in the first match and away in
 * the fourth. With an even number each would stay on the same side for good. `departure` comes
 * before `start` on the same day: 13:30 for a match at 15:00.
 */
export const matches: Match[] = [
  {
    team: 'as-valserre-seniors',
    weekday: 7,
    start: '15:00',
    end: '16:45',
    departure: '13:30',
    opponents: [
      ['FC Les Ormeaux', 'Les Ormeaux'],
      ['Olympique Rochebrune 2', 'Rochebrune'],
      ['US Pontcharrin', 'Pontcharrin'],
    ],
  },
  {
    team: 'as-valserre-seniors-f',
    weekday: 7,
    start: '13:00',
    end: '14:45',
    departure: '11:15',
    opponents: [
      ['ES Montaval', 'Montaval'],
      ['Entente Haute-Aize', 'Saint-Ferréol'],
      ['Stade Lorvinois', 'Lorvin'],
    ],
  },
  {
    team: 'as-valserre-u15',
    weekday: 6,
    start: '14:30',
    end: '16:00',
    departure: '13:00',
    opponents: [
      ['Entente Haute-Aize', 'Saint-Ferréol'],
      ['FC Les Ormeaux', 'Les Ormeaux'],
      ['ES Montaval', 'Montaval'],
    ],
  },
  {
    team: 'olympique-rochebrune-seniors',
    weekday: 6,
    start: '18:00',
    end: '19:45',
    departure: '15:30',
    opponents: [
      ['Racing Brévennes', 'Brévennes'],
      ['Stade Lorvinois', 'Lorvin'],
      ['AS Grand-Serval', 'Grand-Serval'],
    ],
  },
  {
    team: 'olympique-rochebrune-u13',
    weekday: 6,
    start: '10:30',
    end: '11:45',
    departure: '09:15',
    opponents: [
      ['US Pontcharrin', 'Pontcharrin'],
      ['Entente Haute-Aize', 'Saint-Ferréol'],
      ['FC Les Ormeaux', 'Les Ormeaux'],
    ],
  },
];

/**
 * One for each club and one of each type. The ids differ from each other and from the team ids
 * above.
 */
export const specials: Special[] = [
  {
    id: 'as-valserre-bureau',
    type: 'meeting',
    club: 'as-valserre',
    organizer: 'Hélène Marchand',
    invited: ['Bruno Salmon', 'Nicolas Ferrand', 'Sandrine Vasseur', 'Olivier Brissac'],
    weekday: 1,
    start: '19:00',
    end: '20:30',
    title: 'Réunion du bureau',
    description: 'Budget du tournoi, licences en attente et planning des terrains.',
  },
  {
    id: 'detection-val-aize',
    type: 'detection',
    club: 'olympique-rochebrune',
    organizer: 'Gérard Mollard',
    invited: ['Lucas Mercadier', 'Noah Gaudry'],
    weekday: 7,
    start: '10:00',
    end: '12:00',
    title: 'Détection U13 et U15 du Val d’Aize',
    description: 'Ateliers techniques puis matchs à huit. Prévoir crampons, protège-tibias et gourde.',
    categories: ['U13', 'U15'],
    places: 24,
  },
];

/** How matches that are over have ended, in turn. Any three in a row hold a win, a draw and a defeat. */
export const scores: [ours: number, theirs: number][] = [
  [2, 1],
  [1, 1],
  [1, 3],
  [3, 0],
  [0, 0],
  [1, 2],
];

/** What the trainings work on, in turn. */
export const themes = [
  'Conservation du ballon à trois',
  'Sortie de balle sous pression',
  'Finition après centre',
  'Pressing et récupération haute',
  'Coups de pied arrêtés',
];

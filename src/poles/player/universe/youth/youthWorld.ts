/** The words, the colours and the places of the children's universe: one for girls, and one for everybody else. */
import type { IconName } from '@/design/iconNames';
import type { UniverseRoads } from '../universeProps';

/**
 * One stop on the trail. The `id` is the same in both worlds while the texts differ, so the trail
 * can use it as the list key and for its selected mark.
 */
export interface YouthPlace {
  id: 'maison' | 'terrain' | 'match' | 'equipe' | 'tresor';
  icon: IconName;
  label: string;
  hint: string;
  /**
   * The name of a handler in the screen's props, not a route. The type ties it to `UniverseRoads`,
   * which is what lets the screen call `props[road]()`.
   */
  road: keyof UniverseRoads;
}

export interface YouthWorld {
  live: string;
  hello: string;
  /** For a child without a name. */
  champion: string;
  mascot: IconName;
  sky: readonly [string, string, string];
  /** Under the text on the map. */
  shade: string;
  play: { icon: IconName; title: string; body: string };
  pathTitle: string;
  places: readonly YouthPlace[];
  albumTitle: string;
  albumHint: string;
  treasure: string;
  team: { icon: IconName; label: string };
}

type PlaceTexts = [icon: IconName, label: string, hint: string];

/**
 * Builds the trail for one world. The ids, roads and order are fixed here, and a world brings only
 * its texts; the `match` stop has the same words in both.
 */
const placesOf = (home: PlaceTexts, pitch: PlaceTexts, team: PlaceTexts, treasure: PlaceTexts): YouthPlace[] => {
  const place = (id: YouthPlace['id'], road: YouthPlace['road'], [icon, label, hint]: PlaceTexts): YouthPlace => ({
    id,
    icon,
    label,
    hint,
    road,
  });
  // The order is the order of opening, since the trail counts from the front: two places at level
  // 1, `match` from level 2, `equipe` from level 4 and `tresor` from level 6. A sixth place would
  // stay closed, because `openPlaceCount` stops at 5.
  return [
    place('maison', 'onOpenTrain', home),
    place('terrain', 'onOpenTrain', pitch),
    place('match', 'onOpenMatchs', ['trophy', 'Match', 'Calendrier']),
    place('equipe', 'onOpenClub', team),
    place('tresor', 'onOpenPass', treasure),
  ];
};

/**
 * `shade` is the first `sky` colour at 88% opacity: #2A0A1F is 42, 10, 31. The other world follows
 * the same pattern, so change the two values together.
 */
const GIRLS: YouthWorld = {
  live: 'Île magique',
  hello: 'Salut',
  champion: 'Championne',
  mascot: 'star-four-points',
  sky: ['#2A0A1F', '#6B1A52', '#DB2777'],
  shade: 'rgba(42,10,31,0.88)',
  play: { icon: 'play', title: 'Jouer maintenant', body: 'Un défi maison tout doux' },
  pathTitle: 'Mon parcours',
  places: placesOf(
    ['home', 'Maison', 'Défis doux'],
    ['star-four-points', 'Jardin', 'Touches'],
    ['heart', 'Amies', 'Équipe'],
    ['bag', 'Trésor', 'Butin'],
  ),
  albumTitle: 'Album d’étoiles',
  albumHint: 'Tape un tampon pour le réussir et gagner des étoiles.',
  treasure: 'Trésor',
  team: { icon: 'heart', label: 'Amies' },
};

const BOYS: YouthWorld = {
  live: 'Terrain secret',
  hello: 'Hey',
  champion: 'Champion',
  mascot: 'football',
  sky: ['#2A1808', '#7C4A12', '#D97706'],
  shade: 'rgba(42,24,8,0.88)',
  play: { icon: 'football', title: 'C’est parti !', body: 'Un mini-défi sur le terrain' },
  pathTitle: 'Mon aventure',
  places: placesOf(
    ['home', 'Base', 'Échauffe'],
    ['football', 'Terrain', 'Jouer'],
    ['people', 'Équipe', 'Copains'],
    ['bag', 'Coffre', 'Butin'],
  ),
  albumTitle: 'Collection de défis',
  albumHint: 'Coche un défi pour gagner des étoiles.',
  treasure: 'Butin',
  team: { icon: 'people', label: 'Équipe' },
};

export const youthWorldOf = (isGirl: boolean): YouthWorld => (isGirl ? GIRLS : BOYS);

/** Two places are open at first, and all five from level 6. */
export const openPlaceCount = (level: number): number => Math.min(5, Math.floor(level / 2) + 2);

/**
 * `Partial` makes a lookup possibly undefined, so the compiler asks for the fallback that gives
 * unknown ids a star.
 */
const CHALLENGE_ICONS: Partial<Record<string, IconName>> = {
  'pied-faible': 'walk',
  dribbles: 'football',
  passes: 'handshake',
  vitesse: 'walk',
};

/**
 * The exception for girls is tested before the table, so it wins over the 'walk' entry of the same
 * id.
 */
export const challengeIcon = (id: string, isGirl: boolean): IconName =>
  isGirl && id === 'pied-faible' ? 'star-four-points' : (CHALLENGE_ICONS[id] ?? 'star');

const MISSION_ICONS: readonly IconName[] = ['star-four-points', 'football', 'calendar', 'person'];
/**
 * Goes by position, not by quest: reordering the quests moves the icons, and from index 4 on each
 * one gets a star.
 */
export const missionIcon = (index: number): IconName => MISSION_ICONS[index] ?? 'star';

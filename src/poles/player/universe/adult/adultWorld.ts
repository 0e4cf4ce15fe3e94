/** The words and the figures of the adults' universe. */
import type { IconName } from '@/design/iconNames';
import type { UniverseRoads } from '../universeProps';

interface Tile {
  title: string;
  subtitle: string;
  icon: IconName;
  /**
   * The name of a callback, not the callback, so the tiles can be constants built before a screen
   * has its roads.
   */
  road: keyof UniverseRoads;
}

/**
 * One object shared by both lists, so a change here shows in both.
 */
const CARD: Tile = { title: 'Carte', subtitle: 'Passeport', icon: 'person', road: 'onOpenProfile' };

const TILES: Record<'women' | 'others', readonly Tile[]> = {
  women: [
    { title: 'Session', subtitle: '+XP session', icon: 'walk', road: 'onOpenTrain' },
    { title: 'Matchs', subtitle: 'Calendrier & live', icon: 'football', road: 'onOpenMatchs' },
    { title: 'Club', subtitle: 'Ton équipe', icon: 'shield', road: 'onOpenClub' },
    CARD,
  ],
  others: [
    { title: 'S’entraîner', subtitle: '+XP session', icon: 'walk', road: 'onOpenTrain' },
    { title: 'Matchs', subtitle: 'Matchs live', icon: 'football', road: 'onOpenMatchs' },
    { title: 'Groupe', subtitle: 'Ton groupe', icon: 'shield', road: 'onOpenClub' },
    CARD,
  ],
};

/**
 * Hands out the module's own list, not a copy. Anything but a woman gets the other one, where
 * onOpenClub is titled 'Groupe' instead of 'Club'.
 */
export const adultTilesOf = (isWoman: boolean): readonly Tile[] => TILES[isWoman ? 'women' : 'others'];

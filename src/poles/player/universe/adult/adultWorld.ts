/** The words and the figures of the adults' universe. */
import { clamp } from '@/core/numbers';
import type { IconName } from '@/design/iconNames';
import type { JoueurAttributes } from '@/kits/player/scene/JoueurAttributeRadar';
import type { UniverseRoads } from '../universeProps';

interface Tile {
  title: string;
  subtitle: string;
  icon: IconName;
  road: keyof UniverseRoads;
}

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

export const adultTilesOf = (isWoman: boolean): readonly Tile[] => TILES[isWoman ? 'women' : 'others'];

/** They follow from the game's rating and level, and measure nothing. */
export const adultAttributes = (ovr: number, level: number): JoueurAttributes => ({
  pace: clamp(ovr - 2 + level, 50, 99),
  shooting: clamp(ovr - 6 + level, 45, 99),
  passing: clamp(ovr + 1, 55, 99),
  dribbling: clamp(ovr + level, 52, 99),
  defending: clamp(ovr - 8, 40, 99),
  physical: clamp(ovr - 1, 50, 99),
});

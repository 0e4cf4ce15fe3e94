import { UNKNOWN } from './cardMappers';
import type { KorvelCard } from './korvelCard';
import type { PlayerShieldCardProps } from './PlayerShieldCard';

/** Only a player's card has figures. */
export function shieldFiguresOf(card: KorvelCard): Partial<PlayerShieldCardProps> {
  if (card.role !== 'player') return {};
  const { primaryPosition, clubName, matches, goals, assists, overall } = card;
  const tenth = (value: number) => (value > 0 ? value / 10 : undefined);
  return {
    position: primaryPosition,
    // The shield card has its own words for a player without a club.
    clubName: clubName === UNKNOWN ? undefined : clubName,
    stats: { matches, goals, assists, notes: tenth(overall), rating: tenth(overall) },
  };
}

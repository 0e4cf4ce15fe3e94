import { ratingOf, UNKNOWN } from './cardMappers';
import type { KorvelCard } from './korvelCard';
import type { PlayerShieldCardProps } from './PlayerShieldCard';

/** Only a player's card has figures. */
export function shieldFiguresOf(card: KorvelCard): Partial<PlayerShieldCardProps> {
  if (card.role !== 'player') return {};
  const { primaryPosition, clubName, matches, goals, assists } = card;
  const rating = ratingOf(card);
  const mark = rating === undefined ? undefined : rating / 10;
  return {
    position: primaryPosition,
    // The shield card has its own words for a player without a club.
    clubName: clubName === UNKNOWN ? undefined : clubName,
    stats: { matches, goals, assists, notes: mark, rating: mark },
  };
}

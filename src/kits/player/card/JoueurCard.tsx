/*
 * Chooses a row card by its variant. Ratings and players both end in the compact shield row, the
 * first after RatingRow has reshaped the collectible card; lists go to a component of their own.
 */
import { JoueurListCard, type JoueurListCardProps } from '../components/JoueurListCard';
import type { KorvelCard } from './korvelCard';
import { type CompactShieldProps, PlayerShieldCardCompact } from './PlayerShieldCardCompact';

interface RatingProps {
  card: KorvelCard;
  width?: number;
  onPress?: () => void;
}

type Props =
  | ({ variant: 'rating' } & RatingProps)
  | ({ variant: 'player' } & CompactShieldProps)
  | ({ variant: 'list' } & JoueurListCardProps);

/** Only players have a position, a club and a mark. */
function RatingRow({ card, width, onPress }: RatingProps) {
  const { displayName, photoUrl } = card;
  // For another role this is false, and spreading false adds no props. An overall of 67 becomes a
  // rating of 6.7, while 0 becomes undefined, so it counts as unrated.
  const player = card.role === 'player' && {
    position: card.primaryPosition,
    clubName: card.clubName,
    stats: {
      matches: card.matches,
      goals: card.goals,
      assists: card.assists,
      rating: card.overall > 0 ? card.overall / 10 : undefined,
    },
  };
  return (
    <PlayerShieldCardCompact
      displayName={displayName}
      photoUrl={photoUrl}
      {...player}
      onPress={onPress}
      style={width ? { width } : undefined}
    />
  );
}

/** The row cards of the players' screens. */
export function JoueurCard(props: Props) {
  if (props.variant === 'rating') return <RatingRow card={props.card} width={props.width} onPress={props.onPress} />;
  if (props.variant === 'player') {
    // The variant is taken out because the row has no such prop.
    const { variant: _, ...player } = props;
    return <PlayerShieldCardCompact {...player} />;
  }
  const { variant: _, ...list } = props;
  return <JoueurListCard {...list} />;
}

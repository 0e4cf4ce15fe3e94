import type { PublicUser } from '@/core/accounts/publicUser';
import type { Membership } from '@/core/records/membership';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { ClubPlayerCard, type PlayerStats } from './ClubPlayerCard';
import { membershipLabel, membershipTone } from './membershipLabels';

interface Props {
  player: PublicUser;
  membership?: Membership;
  teamName?: string;
  clubName?: string;
  /** Its turn to fade in. Without one it is there at once, as rows must be that a scroll brings in. */
  index?: number;
  onPress?: () => void;
}

/** Nothing when no figure is stored; a stored 0 is one. */
function statsOf({ profile: { season_stats } }: PublicUser): PlayerStats | undefined {
  const { matches, goals, assists } = season_stats ?? {};
  return [matches, goals, assists].some(figure => figure !== undefined) ? { matches, goals, assists } : undefined;
}

/** A player's card, from the records. */
export function ClubRosterPlayerCard({ player, membership, teamName, clubName, index, onPress }: Props) {
  const { position, jersey_number, category } = player.profile;
  const license = membership?.license_number?.trim();
  const card = (
    <ClubPlayerCard
      displayName={player.display_name || 'Joueur'}
      position={position}
      jerseyNumber={jersey_number}
      photoUrl={player.avatar_url}
      teamOrClub={teamName || clubName}
      statusLabel={membershipLabel(membership)}
      statusTone={membershipTone(membership)}
      metaLabel={[category !== teamName && category, license && `N° ${license}`].filter(Boolean).join(' · ')}
      stats={statsOf(player)}
      onPress={onPress}
    />
  );
  if (index === undefined) return card;
  return (
    <AnimatedEntrance kind="fadeUp" index={index} delayStep={36}>
      {card}
    </AnimatedEntrance>
  );
}

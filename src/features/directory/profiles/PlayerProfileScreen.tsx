import type { PublicUser } from '@/core/accounts/publicUser';
import { useAuth } from '@/core/session/useAuth';
import { OwnPlayerProfile } from './OwnPlayerProfile';
import { VisitedPlayerProfile } from './VisitedPlayerProfile';

interface Props {
  player: PublicUser;
  onBack: () => void;
  /** Left out on one's own profile. */
  onContact?: (player: PublicUser) => void;
}

/** A player's page, for the player or for anybody else. */
export function PlayerProfileScreen({ player, onBack, onContact }: Props) {
  const { profile: viewer } = useAuth();
  return viewer?.uid === player.uid ? (
    <OwnPlayerProfile player={viewer} onBack={onBack} />
  ) : (
    <VisitedPlayerProfile player={player} viewer={viewer} onBack={onBack} onContact={onContact} />
  );
}

import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { WellnessByUid } from '@/core/records/wellness';
import type { SquadMember } from '@/services/tactics/playerCards';

interface Props {
  profile: User;
  events: readonly TeamEvent[];
  members: readonly SquadMember[];
  wellnessByUid: WellnessByUid;
  refreshing: boolean;
  onRefresh: () => void;
  /** Without its own header and frame. */
  embedded?: boolean;
}

/** A player's side of the tactics portal. */
export const SmartTacticsPlayerHome = (_props: Props) => null;

import type { User } from '@/core/records/user';

interface Props {
  profile: User;
  onBack: () => void;
  /** Once a request has been stored. */
  onJoined: () => void;
}

/** A player looks for a club and asks to join it, or answers a club's invitation. */
export const JoinClubScreen = (_props: Props) => null;

import type { User } from '@/core/records/user';
import type { HealthSnapshot } from '@/core/userState/health';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';

export interface JoueurProfileHubProps {
  profile: User;
  health: HealthSnapshot;
  /** These three come from the player's answer to "who are you?". */
  gateAge?: number;
  gateGender?: string;
  gateAgeGroup?: JoueurAgeGroup;
  onEdit?: () => void;
  onOpenThemeSettings?: () => void;
}

/** The first chapter of a player's profile. */
export const JoueurProfileHub = (_props: JoueurProfileHubProps) => null;

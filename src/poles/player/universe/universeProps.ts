import type { User } from '@/core/records/user';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import type { PullToRefresh } from '@/design/list/RefreshableScroll';
import type { JoueurExperienceTheme } from '@/kits/player/experience/experienceTheme';

/** Where a universe leads. */
export interface UniverseRoads {
  onOpenTrain: () => void;
  /** The tactics coach. */
  onOpenPass: () => void;
  /** Human coaches and their bookings. */
  onOpenCoach: () => void;
  onOpenMatchs: () => void;
  onOpenClub: () => void;
  onOpenProfile: () => void;
}

export interface UniverseProps extends UniverseRoads, Partial<PullToRefresh> {
  profile: User;
  theme: JoueurExperienceTheme;
  identity: JoueurPageIdentity;
  /** Without it there is no back button. */
  onBack?: () => void;
}

import type { User } from '@/core/records/user';
import { PageFrame } from '@/design/page/Page';

interface Props {
  profile: User;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** Without it there is no back button. */
  onBack?: () => void;
}

/** The game universe of the player's age. */
export const JoueurAdaptiveHome = ({ onBack }: Props) => <PageFrame title="Mon univers" onBack={onBack} />;

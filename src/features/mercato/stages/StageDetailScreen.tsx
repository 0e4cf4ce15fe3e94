import type { User } from '@/core/records/user';

interface Props {
  stageId: string;
  /** Undefined for a guest. */
  profile?: User;
  onBack: () => void;
}

export const StageDetailScreen = (_props: Props) => null;

import type { User } from '@/core/records/user';

interface Props {
  /** Undefined for a guest. */
  profile?: User;
  onBack: () => void;
  onSelectStage: (stageId: string) => void;
  onCreateStage?: () => void;
}

export const StagesListScreen = (_props: Props) => null;

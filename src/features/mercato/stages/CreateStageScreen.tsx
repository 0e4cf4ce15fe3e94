import type { User } from '@/core/records/user';

interface Props {
  profile: User;
  onBack: () => void;
  /** Called before `onBack`, once the stage is stored. */
  onCreated: () => void;
}

export const CreateStageScreen = (_props: Props) => null;

import type { User } from '@/core/records/user';

interface Props {
  profile: User;
  onBack: () => void;
  /** Called before `onBack`, once the post is stored. */
  onCreated: () => void;
}

export const CreateRecruitmentPostScreen = (_props: Props) => null;

import type { User } from '@/core/records/user';

interface Props {
  postId: string;
  /** Undefined for a guest. */
  profile?: User;
  onBack: () => void;
  onViewPlayer?: (uid: string) => void;
}

export const RecruitmentPostScreen = (_props: Props) => null;

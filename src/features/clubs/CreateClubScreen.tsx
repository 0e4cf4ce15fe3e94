import type { User } from '@/core/records/user';

interface Props {
  profile: User;
  onBack: () => void;
  /** After the club was founded, before `onBack`. */
  onCreated: () => void;
}

/** A staff account founds its club. */
export const CreateClubScreen = (_props: Props) => null;

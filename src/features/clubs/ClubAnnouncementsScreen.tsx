import type { User } from '@/core/records/user';

interface Props {
  profile: User;
  onBack: () => void;
  /** Shows the composer and the links that delete. */
  canManage?: boolean;
}

/** The announcements of the profile's own club. */
export const ClubAnnouncementsScreen = (_props: Props) => null;

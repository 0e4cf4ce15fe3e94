import type { PublicUser } from '@/core/accounts/publicUser';
import { PublicProfilePage } from './PublicProfilePage';

interface Props {
  staff: PublicUser;
  onBack: () => void;
  /** Left out on one's own profile. */
  onContact?: (staff: PublicUser) => void;
  /** For the hours that a coach sells, which this page doesn't offer yet. */
  onHire?: (staff: PublicUser) => void;
}

export const CoachProfileScreen = ({ staff, onBack, onContact }: Props) => (
  <PublicProfilePage title="Staff" user={staff} onBack={onBack} onContact={onContact} />
);

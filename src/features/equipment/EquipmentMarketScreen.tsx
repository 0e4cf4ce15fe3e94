import type { User } from '@/core/records/user';
import { PageFrame } from '@/design/page/Page';
import { ClubEquipmentMarketPanel } from './ClubEquipmentMarketPanel';

interface Props {
  clubId: string;
  profile: User;
  onBack: () => void;
}

/** The exchange of gear for a club's members outside the club's own shell. */
export const EquipmentMarketScreen = ({ clubId, profile, onBack }: Props) => (
  <PageFrame title="Bourse équipements" onBack={onBack}>
    <ClubEquipmentMarketPanel clubId={clubId} profile={profile} header={null} />
  </PageFrame>
);

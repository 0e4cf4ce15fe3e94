import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';
import { ClubAccountSection } from '../menu/ClubAccountSection';
import { ClubPresidentRow } from '../menu/ClubPresidentRow';

export function ClubHubScreen() {
  usePendingTargetOf('profil');
  return (
    <ClubPurposePane
      id="club"
      subtitle={useClubTheme().club?.name}
      text="Vous soignerez ici la vitrine du club : écusson, couleurs et présentation."
    >
      <ClubPresidentRow />
      <ClubAccountSection />
    </ClubPurposePane>
  );
}

import { usePendingTargetOf } from '@/features/panes/usePendingTargetOf';
import { ClubPurposePane } from '../ClubPurposePane';
import { useClubTheme } from '../look/useClubTheme';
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

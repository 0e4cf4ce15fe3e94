import { useOwnProfileEntry } from '@/features/profile/useOwnProfileEntry';
import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';
import { ScreenStack } from '@/motion/ScreenStack';
import { ClubAccountSection } from '../menu/ClubAccountSection';
import { ClubPresidentRow } from '../menu/ClubPresidentRow';

export function ClubHubScreen() {
  usePendingTargetOf('profil');
  const ownProfile = useOwnProfileEntry();
  return (
    <ScreenStack pushed={ownProfile.screen} onBack={ownProfile.close}>
      <ClubPurposePane
        id="club"
        subtitle={useClubTheme().club?.name}
        text="Vous soignerez ici la vitrine du club : écusson, couleurs et présentation."
      >
        <ClubPresidentRow />
        <ClubAccountSection links={ownProfile.links} />
      </ClubPurposePane>
    </ScreenStack>
  );
}

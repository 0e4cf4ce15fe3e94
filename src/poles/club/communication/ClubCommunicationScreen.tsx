import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';

export function ClubCommunicationScreen() {
  usePendingTargetOf('messages');
  return (
    <ClubPurposePane
      id="communication"
      text="Vous trouverez ici les conversations du club et ses annonces aux licenciés."
    />
  );
}

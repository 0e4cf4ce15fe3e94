import { usePendingTargetOf } from '@/features/panes/usePendingTargetOf';
import { ClubPurposePane } from '../ClubPurposePane';

export function ClubCommunicationScreen() {
  usePendingTargetOf('messages');
  return (
    <ClubPurposePane
      id="communication"
      text="Vous trouverez ici les conversations du club et ses annonces aux licenciés."
    />
  );
}

import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';

export const ClubPlayersScreen = () => (
  <ClubPurposePane
    id="players"
    text="Vous trouverez ici vos joueurs, leurs fiches et les demandes d’adhésion à valider."
  />
);

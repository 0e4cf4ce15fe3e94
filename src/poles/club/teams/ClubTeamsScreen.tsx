import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';

export const ClubTeamsScreen = () => (
  <ClubPurposePane
    id="teams"
    text="Vous créerez ici vos équipes, des U7 aux seniors, et ouvrirez l’espace de chacune."
  />
);

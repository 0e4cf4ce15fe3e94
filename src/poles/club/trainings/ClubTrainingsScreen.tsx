import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';

export const ClubTrainingsScreen = () => (
  <ClubPurposePane
    id="trainings"
    text="Vous suivrez ici les séances de vos équipes, avec leurs présences et leurs retards."
  />
);

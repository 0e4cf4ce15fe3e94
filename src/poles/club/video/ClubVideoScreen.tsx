import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';

export const ClubVideoScreen = () => (
  <ClubPurposePane id="video" text="Vous déclarerez ici les caméras du club et retrouverez les vidéos de vos matchs." />
);

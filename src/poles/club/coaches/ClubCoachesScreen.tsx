import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';

export const ClubCoachesScreen = () => (
  <ClubPurposePane id="coaches" text="Vous trouverez ici vos coachs et les affecterez à leurs équipes." />
);

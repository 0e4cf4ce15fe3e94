import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';

export const ClubStatsScreen = () => <ClubPurposePane id="stats" text="Vous lirez ici les chiffres clés du club." />;

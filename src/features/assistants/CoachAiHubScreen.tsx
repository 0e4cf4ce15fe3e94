import { CoachPurposePane } from '@/kits/coach/chrome/CoachPurposePane';

export const CoachAiHubScreen = (_props: { showSeasonStats?: boolean }) => (
  <CoachPurposePane text="Vous préparerez ici vos séances et analyserez vos matchs avec votre assistant." />
);

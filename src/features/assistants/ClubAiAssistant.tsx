import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';

export const CLUB_COPILOT_PURPOSE =
  'Vous interrogerez ici le copilote sur votre club, et il n’agira qu’après votre confirmation.';

export const ClubAiAssistant = () => <ClubPurposePane id="assistant" text={CLUB_COPILOT_PURPOSE} />;

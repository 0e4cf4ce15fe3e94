import { CoachPurposePane } from '@/kits/coach/chrome/CoachPurposePane';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';

export type CoachCommunicationChapterProps = CoachPortalChapterProps;

/** The team's channels, alerts, families and shared files. */
export const CoachCommunicationChapter = (_props: CoachCommunicationChapterProps) => (
  <CoachPurposePane text="Vous trouverez ici les salons, les alertes et les documents de votre équipe." />
);

export const CoachCommunityChapter = CoachCommunicationChapter;

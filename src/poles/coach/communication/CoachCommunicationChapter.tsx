import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { CoachPurposePane } from '@/kits/coach/chrome/CoachPurposePane';

export interface CoachCommunicationChapterProps {
  profile: User;
  /** The club's members. */
  members: readonly User[];
  events: readonly TeamEvent[];
  /** Reloads the events and the members. */
  onRefresh: () => void;
}

/** The team's channels, alerts, families and shared files. */
export const CoachCommunicationChapter = (_props: CoachCommunicationChapterProps) => (
  <CoachPurposePane text="Vous trouverez ici les salons, les alertes et les documents de votre équipe." />
);

export const CoachCommunityChapter = CoachCommunicationChapter;

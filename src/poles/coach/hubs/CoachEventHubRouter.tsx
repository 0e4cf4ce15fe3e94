import { MatchEventHubScreen } from '@/features/matches/hub/MatchEventHubScreen';
import { FIRST_HUB_CHAPTER } from './eventHubNavigation';

interface Props {
  eventId: string;
  initialChapter?: string;
  onBack: () => void;
  onOpenCarpool?: () => void;
}

/** The one way into an event from the coach's shell. Every kind of event has the same hub. */
export const CoachEventHubRouter = ({ initialChapter = FIRST_HUB_CHAPTER, ...hub }: Props) => (
  <MatchEventHubScreen {...hub} initialChapter={initialChapter} />
);

import { TeamEventDetailScreen } from '@/features/events/eventScreens';

export type MatchHubChapterId = 'apercu' | 'live' | 'composition' | 'stats' | 'effectif';

interface Props {
  eventId: string;
  /** A `MatchHubChapterId`, or whatever a link has named. */
  initialChapter?: string;
  onBack: () => void;
  onOpenCarpool?: () => void;
}

/** The hub of one team event. It has no chapters yet: the event's detail is its one page. */
export const MatchEventHubScreen = ({ eventId, onBack }: Props) => (
  <TeamEventDetailScreen eventId={eventId} onBack={onBack} />
);

import { EventMonth } from '@/design/month/EventMonth';
import { MatchPage } from '@/kits/match/MatchPage';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';

interface Props {
  /** The earliest first. */
  appointments: readonly SeasonCalendarItem[];
  onOpenCalendarItem: (item: SeasonCalendarItem) => void;
}

/** In a wide window, the person's month stands beside the match home until something is opened there. */
export const MatchMonth = ({ appointments, onOpenCalendarItem }: Props) => (
  <MatchPage>
    <EventMonth items={appointments} onOpen={onOpenCalendarItem} />
  </MatchPage>
);

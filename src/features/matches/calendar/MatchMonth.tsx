import { EventMonth } from '@/design/month/EventMonth';
import { BareFrame } from '@/design/page/BareFrame';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { usePageColors } from '@/kits/player/look/usePageColors';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';

interface Props {
  /** The earliest first. */
  appointments: readonly SeasonCalendarItem[];
  onOpenCalendarItem: (item: SeasonCalendarItem) => void;
}

/** In a wide window, the person's month stands beside the match home until something is opened there. */
export const MatchMonth = ({ appointments, onOpenCalendarItem }: Props) => (
  <ShellColorsContext value={usePageColors().colors}>
    <BareFrame>
      <EventMonth items={appointments} onOpen={onOpenCalendarItem} />
    </BareFrame>
  </ShellColorsContext>
);

/** The rows that most sections are made of. */

import type { TeamEvent } from '@/core/records/teamEvent';
import { type Latest, loadedValue } from '@/core/useLatest';
import type { IconName } from '@/design/iconNames';
import { InlineList } from '@/design/list/InlineList';
import { formatDate } from '@/i18n/format';
import { PresidentActionRow, type PresidentActionRowProps } from '@/kits/president/components/PresidentActionRow';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { usePresidentShellNav } from '../PresidentShellNavProvider';
import type { PresidentNavId } from '../presidentNav';

/** Opens another section. */
export function SectionRow({ to, ...row }: PresidentActionRowProps & { to: PresidentNavId }) {
  const nav = usePresidentShellNav();
  // `onPress` comes after the spread, so it wins over one given in the row's own props. Without
  // the shell navigation the press does nothing.
  return <PresidentActionRow {...row} onPress={() => nav?.requestNav(to)} />;
}

/**
 * Children must be a single string: pass a template string rather than text mixed with values,
 * which JSX would turn into several children.
 */
export const Muted = ({ children }: { children: string }) => <PresidentText muted>{children}</PresidentText>;

/** sam. 14 mars, 08:30 */
export const formatEventWhen = (date: Date): string => formatDate(date, 'weekdayTime') || 'Date à confirmer';

interface EventRowProps {
  event: TeamEvent;
  /** For an event without a title. */
  fallback: string;
  icon: IconName;
}

/**
 * The title is trimmed before the test, so one made of spaces also gives way to the fallback.
 */
export const EventRow = ({ event, fallback, icon }: EventRowProps) => (
  <PresidentActionRow label={event.title.trim() || fallback} hint={formatEventWhen(event.starts_at)} icon={icon} />
);

/**
 * The event is left out because each row receives its own; the fallback and the icon are shared by
 * all rows.
 */
interface ComingEventsProps extends Omit<EventRowProps, 'event'> {
  /**
   * The whole reading and not just its array, since the list takes it as `source` besides the
   * loaded rows.
   */
  events: Latest<TeamEvent[]>;
  empty: React.ReactElement;
}

/**
 * Defined outside the component so that the list gets the same function on every render.
 */
const idOf = ({ id }: TeamEvent) => id;

/** What is still to come, the soonest first. */
export const ComingEvents = ({ events, fallback, icon, empty }: ComingEventsProps) => (
  <InlineList
    source={events}
    rows={loadedValue(events)}
    keyOf={idOf}
    gap={0}
    renderRow={event => <EventRow event={event} fallback={fallback} icon={icon} />}
    empty={empty}
  />
);

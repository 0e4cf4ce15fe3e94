/*
 * Lists events under a muted heading, with a press on a row opening that event.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { MatchLightPanel } from '@/kits/match/MatchSectionCard';
import { MatchHeading, MatchText } from '@/kits/match/MatchText';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { userRsvp } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';

interface Props {
  events: readonly TeamEvent[];
  /**
   * The answer follows the date only when this uid is among the invitees: an invitee who said yes
   * reads the date, a dot and the label, anyone else the date alone.
   */
  uid: string;
  onOpen: (eventId: string) => void;
}

/** The way to what was declined, has just ended or is another team's: an answer can change, a roll call come late. */
export function OtherEvents({ events, uid, onOpen }: Props) {
  // With no events the heading goes too, so it does not stand over nothing.
  if (events.length === 0) return null;
  return (
    <>
      <MatchHeading muted>Autres événements</MatchHeading>
      {events.map((event, index) => (
        <InteractiveListItem key={event.id} index={index} onPress={() => onOpen(event.id)}>
          <MatchLightPanel>
            <MatchText numberOfLines={1}>{event.title}</MatchText>
            <MatchText variant="caption" muted>
              {formatCalendarDate(event.starts_at)}
              {event.invitee_uids.includes(uid) && ` · ${RSVP_STATUS_LABELS[userRsvp(event, uid)]}`}
            </MatchText>
          </MatchLightPanel>
        </InteractiveListItem>
      ))}
    </>
  );
}

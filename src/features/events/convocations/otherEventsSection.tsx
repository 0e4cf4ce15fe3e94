import type { TeamEvent } from '@/core/records/teamEvent';
import type { ListSection } from '@/design/list/listLines';
import type { Translate } from '@/i18n/translate';
import { entranceTurn } from '@/kits/match/listEntrance';
import { MatchLightPanel } from '@/kits/match/MatchSectionCard';
import { MatchHeading, MatchText } from '@/kits/match/MatchText';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { isCalledOff } from '@/services/events/comingEvents';
import { calledOffLine, rsvpStatusIn } from '@/services/events/eventLabels';
import { userRsvp } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';

function standingOf(t: Translate, event: TeamEvent, uid: string): string | false {
  if (isCalledOff(event)) return calledOffLine(event);
  return event.invitee_uids.includes(uid) && rsvpStatusIn(t, userRsvp(event, uid));
}

/**
 * Events that were declined, have just ended or are another team's. They are listed because an
 * answer can change, and a roll call can be taken late.
 */
export const otherEventsSection = (
  t: Translate,
  events: readonly TeamEvent[],
  uid: string,
  onOpen: (eventId: string) => void,
): ListSection<TeamEvent> => ({
  key: 'other',
  heading: <MatchHeading muted>{t('answer.otherEvents')}</MatchHeading>,
  rows: events,
  renderRow: (event, index) => (
    <InteractiveListItem index={entranceTurn(index)} onPress={() => onOpen(event.id)}>
      <MatchLightPanel>
        <MatchText numberOfLines={1}>{event.title}</MatchText>
        <MatchText variant="caption" muted>
          {[formatCalendarDate(event.starts_at), standingOf(t, event, uid)].filter(Boolean).join(' · ')}
        </MatchText>
      </MatchLightPanel>
    </InteractiveListItem>
  ),
});

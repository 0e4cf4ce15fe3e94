import type { TeamEvent } from '@/core/records/teamEvent';
import type { ListSection } from '@/design/list/listLines';
import type { Translate } from '@/i18n/translate';
import { entranceTurn } from '@/kits/match/listEntrance';
import { MatchLightPanel } from '@/kits/match/MatchSectionCard';
import { MatchHeading, MatchText } from '@/kits/match/MatchText';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { standingLine } from './convocationLines';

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
        <MatchText numberOfLines={2}>{event.title}</MatchText>
        <MatchText variant="caption" muted>
          {[formatCalendarDate(event.starts_at), standingLine(t, event, uid)].filter(Boolean).join(' · ')}
        </MatchText>
      </MatchLightPanel>
    </InteractiveListItem>
  ),
});

/*
 * Shows one event with its carpool panel and keeps it current through a live subscription. The
 * subscription's state picks the page: loading, failed with a retry, not found, or the event
 * itself. The panel receives the followed event, so a change elsewhere reaches it without a manual
 * reload.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { roleAmong } from '@/core/roles';
import { loadError } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { AppDetailHeader } from '@/design/AppDetailHeader';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useTranslation } from '@/i18n/LocaleProvider';
import { EventPageFailed, EventPageLoading } from '@/kits/event/EventPage';
import { EVENT_TYPE_LABELS } from '@/services/events/eventLabels';
import { teamEventsService } from '@/services/events/teamEventsService';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { EventCarpoolPanel } from '../EventCarpoolPanel';
import { destinationOf } from '../event/eventRides';

/**
 * Decides only what is passed to the panel as `isStaff`; the screen itself looks the same for
 * every role.
 */
const isStaff = roleAmong('coach', 'organizer', 'agent', 'club');

/**
 * Adapts the listener object from `useLive` to the separate callbacks that the service takes. Only
 * the event id is used; the viewer's uid is accepted because the screen passes it along. Being
 * defined outside the component, the function stays the same between renders.
 */
const followEvent = ({ onChange, onFailure }: Listener<TeamEvent | undefined>, eventId: string, _viewer: string) =>
  teamEventsService.follow(eventId, onChange, onFailure);

/** The cars of one event, as they change. */
export function CarpoolEventDetailScreen(props: { eventId: string; profile: User; onBack: () => void }) {
  const { eventId, profile, onBack } = props;
  const { t } = useTranslation();
  const live = useLive(followEvent, eventId, profile.uid);
  const heading = { title: t('carpool.event.title'), onBack };
  if (live.status === 'loading') return <EventPageLoading {...heading} />;
  if (live.status === 'failed') return <EventPageFailed {...heading} error={live.error} onRetry={live.reload} />;
  const event = live.value;
  // The read succeeded but there is no such event, so unlike a failure this offers no retry.
  if (!event)
    return (
      <Page {...heading}>
        <KorvelText muted>Événement introuvable.</KorvelText>
      </Page>
    );
  return (
    <Page {...heading} notice={<ReadFailedBanner error={loadError(live)} onRetry={live.reload} />}>
      <AppDetailHeader
        caption={EVENT_TYPE_LABELS[event.event_type]}
        title={event.title}
        subtitle={[formatCalendarDate(event.starts_at), destinationOf(event)].filter(Boolean).join(' · ')}
        footer={
          <KorvelText variant="caption" muted>
            {event.organizer_name}
          </KorvelText>
        }
      />
      <EventCarpoolPanel event={event} profile={profile} isStaff={isStaff(profile.role)} />
    </Page>
  );
}

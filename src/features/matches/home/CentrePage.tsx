/*
 * Shows the centre chapter, with a panel of events that the players' calendar also uses through
 * the liveOnly flag. The page adds scrolling, the error banner and the loading state around that
 * panel.
 */
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { MatchChapterScroll } from '@/kits/match/MatchChapterScroll';
import { isInMatchWindow } from '@/services/events/eventRules';
import { MatchCenterPanel } from '../centre/MatchCenterPanel';
import type { MatchPageProps } from './matchHomeProps';

export function LivePanel({
  teamEvents,
  canManageEvents,
  onOpenEvent,
  onCreateEvent,
  liveOnly,
}: MatchPageProps & { liveOnly?: boolean }) {
  // The window is checked at the press and not at the last drawing, so an event that has started
  // since then opens on 'live'.
  function open(eventId: string): void {
    const isOn = teamEvents.some(event => event.id === eventId && isInMatchWindow(event));
    onOpenEvent(eventId, isOn ? 'live' : 'apercu');
  }
  return (
    <MatchCenterPanel
      events={teamEvents}
      liveOnly={liveOnly}
      onOpenEvent={open}
      onCreateEvent={canManageEvents ? onCreateEvent : undefined}
    />
  );
}

export function CentrePage(page: MatchPageProps) {
  const { teamEvents, loadingCalendar, calendarError, refreshing, onRefresh } = page;
  // With an error and no events, the banner stands alone, as an empty panel would pass for a club
  // without matches. Events that are there stay visible under the banner.
  const isUnread = calendarError !== undefined && teamEvents.length === 0;
  return (
    <MatchChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <ReadFailedBanner error={calendarError} onRetry={onRefresh} />
      {loadingCalendar ? <SkeletonList count={3} variant="card" /> : !isUnread && <LivePanel {...page} />}
    </MatchChapterScroll>
  );
}

/*
 * Passes the page's props on to the calendar chapter, together with two elements made here: a live
 * panel and a map. The map panel feeds the page's matches and events to its own hook and turns a
 * pressed marker into navigation. The live panel belongs to the centre's module, which a dynamic
 * import brings in.
 */
import { SkeletonList } from '@/design/SkeletonList';
import { lazyScreens } from '@/navigation/lazyScreens';
import type { GeoMarker } from '@/services/brain/geoMarkers';
import { isInMatchWindow } from '@/services/events/eventRules';
import { MatchCalendarChapter } from '../calendar/MatchCalendarChapter';
import { MatchGeoMapPanel } from '../map/MatchGeoMapPanel';
import { useMatchGeoMap } from '../map/useMatchGeoMap';
import type { MatchPageProps } from './matchHomeProps';

const { LivePanel } = lazyScreens(() => import('./CentrePage'));

function MapPanel(page: MatchPageProps) {
  const { allMarkers, setRadiusKm, refreshLocation, ...map } = useMatchGeoMap(
    page.profile,
    page.matches,
    page.teamEvents,
  );
  // An event's marker opens that event, while a match's marker leads only to the friendlies
  // chapter, without its id. Other kinds do nothing.
  function open({ kind, entityId }: GeoMarker): void {
    if (kind === 'event') page.onOpenEvent(entityId);
    if (kind === 'match') page.onShowChapter('amicaux');
  }
  return (
    <MatchGeoMapPanel
      {...map}
      markers={allMarkers}
      onRadiusChange={setRadiusKm}
      onRefreshLocation={refreshLocation}
      onMarkerPress={open}
      onPropose={page.onPropose}
      onSearch={page.onSearch}
      onCreateEvent={page.canManageEvents ? page.onCreateEvent : undefined}
    />
  );
}

/** Players have no centre chapter, so live matches appear in their calendar. */
function livePanelOf(page: MatchPageProps) {
  if (!page.gameMode || !page.teamEvents.some(event => isInMatchWindow(event))) return undefined;
  // The skeleton needs an event already known to be in its window, so a calendar that loads with
  // no events yet gets no live panel at all.
  return page.loadingCalendar ? <SkeletonList count={2} variant="card" /> : <LivePanel {...page} liveOnly />;
}

export const CalendarPage = (page: MatchPageProps) => (
  <MatchCalendarChapter
    {...page}
    // With cached data, the home's banner already reports the error.
    loadError={page.fromCache ? undefined : page.calendarError}
    livePanel={livePanelOf(page)}
    geoMap={<MapPanel {...page} />}
  />
);

/*
 * Sorts the page's events into the lists of the convocations chapter. The pending and upcoming
 * lists come ready with the props, the person's called-off events are picked out here, and the
 * remaining events are gathered last, because they are defined by what the other lists leave out.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { canManageClubEntity } from '@/core/roles';
import { MatchConvocationsChapter } from '@/features/events/convocations/MatchConvocationsChapter';
import { MatchActionRow, MatchButton } from '@/kits/match/MatchActionRow';
import { byStart } from '@/services/events/comingEvents';
import { convocationsOf } from '@/services/events/eventRules';
import type { MatchPageProps } from './matchHomeProps';

const DETECTIONS = 'Journées détection';

/** Those that the person might have come to, whether they had answered or not. */
function ownCalledOff({ profile, calledOff }: MatchPageProps): TeamEvent[] {
  const { pendingConvocations, myUpcomingEvents } = convocationsOf(calledOff, profile?.uid ?? '');
  return [...pendingConvocations, ...myUpcomingEvents];
}

/** What the two lists leave out: for staff all of their club's, for anybody else what they were invited to. */
function otherEventsOf(page: MatchPageProps): TeamEvent[] {
  const { profile, teamEvents, calledOff, pendingConvocations, myUpcomingEvents } = page;
  // The set compares objects and not ids: an event is left out only if the lists hold the very
  // object found in teamEvents or calledOff. A copy with the same id would appear twice.
  const listed = new Set([...pendingConvocations, ...myUpcomingEvents, ...ownCalledOff(page)]);
  const isStaff = canManageClubEntity(profile?.role);
  // Spreading makes a new array, so the sort leaves the page's own lists in their order.
  return [...teamEvents, ...calledOff]
    .filter(event => !listed.has(event) && (isStaff || event.invitee_uids.includes(profile?.uid ?? '')))
    .sort(byStart);
}

export function ConvocationsPage(page: MatchPageProps) {
  const { profile, canManageEvents, onOpenDetections } = page;
  const actions = canManageEvents && (
    <MatchActionRow
      primary="Créer une convocation"
      onPrimary={page.onCreateEvent}
      secondary={DETECTIONS}
      onSecondary={onOpenDetections}
    />
  );
  // Those who can't manage events get the detections button as a child, since their actions are
  // false. Without a profile, the other events aren't worked out.
  return (
    <MatchConvocationsChapter
      {...page}
      loadError={page.calendarError}
      actions={actions}
      calledOff={ownCalledOff(page)}
      otherEvents={profile && otherEventsOf(page)}
    >
      {!canManageEvents && <MatchButton label={DETECTIONS} onPress={onOpenDetections} />}
    </MatchConvocationsChapter>
  );
}

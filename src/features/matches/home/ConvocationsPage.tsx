import { canManageClubEntity } from '@/core/roles';
import { MatchConvocationsChapter } from '@/features/events/convocations/MatchConvocationsChapter';
import { MatchActionRow, MatchButton } from '@/kits/match/MatchActionRow';
import type { MatchPageProps } from './matchHomeProps';

const DETECTIONS = 'Journées détection';

/** What the two lists leave out: for staff all of their club's, for anybody else what they were invited to. */
function otherEventsOf({ profile, teamEvents, pendingConvocations, myUpcomingEvents }: MatchPageProps) {
  const listed = new Set([...pendingConvocations, ...myUpcomingEvents]);
  const isStaff = canManageClubEntity(profile?.role);
  return teamEvents.filter(event => !listed.has(event) && (isStaff || event.invitee_uids.includes(profile?.uid ?? '')));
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
  return (
    <MatchConvocationsChapter
      {...page}
      loadError={page.calendarError}
      actions={actions}
      otherEvents={profile && otherEventsOf(page)}
    >
      {!canManageEvents && <MatchButton label={DETECTIONS} onPress={onOpenDetections} />}
    </MatchConvocationsChapter>
  );
}

/*
 * Turns the coach's profile, member list and events into a short list of tappable rows, one for
 * each priority that buildCoachPortalPriorities returns. The rows keep the order they are given
 * in, and a tap leads either to gestion or to the planning.
 */
import { now } from '@/core/time';
import type { IconName } from '@/design/iconNames';
import { CoachLinkRow } from '@/kits/coach/components/CoachLinkRow';
import { CoachSettingsGroup } from '@/kits/coach/components/CoachSettingsGroup';
import { buildCoachPortalPriorities } from '@/kits/coach/insights/coachPriorities';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { nextEvents } from '@/services/events/comingEvents';
import { getPendingConvocationsSummary } from '@/services/events/pendingConvocations';
import { useCoachRoads } from '../useCoachRoads';

/**
 * Keyed by the ids of the priorities; an id that has no entry here gets the flag icon.
 */
const ICONS: Record<string, IconName> = {
  'join-club': 'shield',
  'invite-roster': 'people',
  'first-session': 'calendar',
  convoc: 'mail',
  events: 'calendar',
  'team-mgmt': 'settings',
};

/** What the coach should do first. */
export function CockpitPriorities({ profile, events, members }: CoachPortalChapterProps) {
  const { openGestion, openPlanning } = useCoachRoads();
  // Read once, so that the upcoming events and the pending convocations are counted at the same
  // instant.
  const time = now();
  const priorities = buildCoachPortalPriorities({
    hasClub: Boolean(profile?.profile.club_id),
    membersCount: members.length,
    upcomingEvents: nextEvents(events, time).length,
    pendingConvocations: getPendingConvocationsSummary(events, time).totalPendingCount,
  });
  return (
    <CoachSettingsGroup>
      {priorities.map(({ id, label, detail, action }, index) => (
        <CoachLinkRow
          key={id}
          icon={ICONS[id] ?? 'flag'}
          label={label}
          detail={detail}
          // The planning lists every event, with the reminders.
          onPress={action === 'gestion' ? openGestion : openPlanning}
          last={index === priorities.length - 1}
        />
      ))}
    </CoachSettingsGroup>
  );
}

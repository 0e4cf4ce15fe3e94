/*
 * Builds a coach's home from the team events in the dashboard. coachDayOf gives the upcoming ones
 * and the next, live and started event, and the event cards are drawn from those. Presses go
 * through useCoachRoads, which for some of them prefers the panes of the coach's shell and falls
 * back on the tabs when there is no shell. A single event can be missing, so what needs one is
 * left out or leads somewhere more general.
 */
import { useMemo } from 'react';
import type { RolePanelAction } from '@/core/lines/panelActions';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { useDashboardData } from '@/services/dashboard/useDashboardData';
import { eventTypeLabel } from '@/services/events/eventLabels';
import { countAttendanceMark, countRsvpYes } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { coachDayOf } from './coachDay';
import {
  type RoleHomeProps,
  StaffEmptyCard,
  StaffListCard,
  StaffQuickActions,
  StaffRoleHomeShell,
  StaffSectionTitle,
  StaffStatRow,
} from './StaffHomeKit';

const SHOWN_EVENTS = 4;

/** Where a coach's presses lead. Some are panes of the coach's shell, when this home is shown inside it. */
function useCoachRoads() {
  const { openMatchs, openCarpool, openMercato, openProfile, openDashboard } = useTabNavigationActions();
  // Undefined when this home is shown outside the shell. The checks below then take the tab route.
  const requestNav = useCoachShellNav()?.requestNav;
  const openMatchCentre = () => (requestNav ? requestNav('match_center') : openMatchs());
  return {
    openDashboard,
    // Without a chapter, as from the list of upcoming events, only the event itself is named.
    openEvent: ({ id }: TeamEvent, hubChapter?: string) => openMatchs({ eventId: id, hubChapter }),
    /** The event's chapter, or the match centre when there is no such event. */
    openChapter: (event: TeamEvent | undefined, hubChapter: string) =>
      event ? openMatchs({ eventId: event.id, hubChapter }) : openMatchCentre(),
    // Matched on the exact French title; any other title does nothing. The team calendar is a pane
    // inside the shell, and the convocations of the match area outside it.
    openAction({ title }: RolePanelAction): void {
      if (title === 'Calendrier équipe')
        requestNav ? requestNav('entrainements') : openMatchs({ homeTab: 'convocations' });
      if (title === 'Covoiturage') openCarpool();
      if (title === 'Recrutement') openMercato('create_post');
      if (title === 'Diplômes') openProfile();
    },
  };
}

/**
 * The first figure counts answers to the invitation and the other two count attendance marks, so
 * the three need not add up.
 */
function Attendance({ event }: { event: TeamEvent }) {
  const { t } = useTranslation();
  return (
    <>
      <StaffSectionTitle title={t('roleHome.coach.attendanceTitle')} subtitle={event.title} />
      <StaffStatRow
        items={[
          { label: t('roleHome.coach.rsvpYes'), value: `${countRsvpYes(event)}` },
          {
            label: t('roleHome.coach.present'),
            value: `${countAttendanceMark(event, 'present')}`,
            highlight: true,
          },
          { label: t('roleHome.coach.absent'), value: `${countAttendanceMark(event, 'absent')}` },
        ]}
      />
    </>
  );
}

/**
 * profile is used here and passed on by name. Whatever else came in, such as onRefresh, goes to
 * the shell untouched.
 */
export function CoachHomeDashboard({ profile, ...pull }: RoleHomeProps) {
  const { t } = useTranslation();
  const home = useDashboardData(profile);
  const { dashboard } = home;
  // Worked out again only when the dashboard object changes, not on each render.
  const { upcoming, next, live, started } = useMemo(() => coachDayOf(dashboard.teamEvents), [dashboard]);
  const roads = useCoachRoads();
  // Without a next event the attendance block is left out, "Composer équipe" opens the match
  // centre and the lineup card opens gestion; with one, both cards open its composition. "Compte
  // rendu" goes by the started event instead and opens its stats, or the match centre when nothing
  // has started.
  return (
    <StaffRoleHomeShell {...pull} profile={profile} role={profile.role} home={home}>
      <StaffSectionTitle title={t('roleHome.coach.convocationsTitle')} subtitle={t('roleHome.coach.convocationsSub')} />
      {upcoming.length === 0 && <StaffEmptyCard message={t('roleHome.coach.noEvents')} />}
      {upcoming.slice(0, SHOWN_EVENTS).map((event, index) => (
        <StaffListCard
          key={event.id}
          index={index + 1}
          title={event.title}
          subtitle={`${eventTypeLabel(event.event_type)} · ${formatCalendarDate(event.starts_at)}`}
          meta={event.city}
          onPress={() => roads.openEvent(event)}
        />
      ))}
      {next && <Attendance event={next} />}
      {live && (
        <StaffListCard
          index={5}
          title={t('roleHome.coach.liveStats')}
          subtitle={`${live.title} · ${t('roleHome.coach.liveNow')}`}
          onPress={() => roads.openEvent(live, 'live')}
        />
      )}
      <StaffSectionTitle title={t('roleHome.quickActions')} />
      <StaffListCard
        index={1}
        title="Créer séance"
        subtitle="Planning · entraînement IA"
        onPress={() => roads.openDashboard('smart_tactics')}
      />
      <StaffListCard
        index={2}
        title="Composer équipe"
        subtitle={next?.title ?? 'Ouvrir le Centre Match'}
        onPress={() => roads.openChapter(next, 'composition')}
      />
      <StaffListCard
        index={3}
        title="Compte rendu"
        subtitle="Debrief post-match"
        onPress={() => roads.openChapter(started, 'stats')}
      />
      <StaffQuickActions role={profile.role} onAction={roads.openAction} />
      <StaffListCard
        index={6}
        title={t('roleHome.coach.lineup')}
        subtitle={t('roleHome.coach.lineupSub')}
        onPress={() => (next ? roads.openEvent(next, 'composition') : roads.openDashboard('gestion'))}
      />
    </StaffRoleHomeShell>
  );
}

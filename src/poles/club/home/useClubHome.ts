import { useMemo } from 'react';
import { needsOnboardingDocumentUpload } from '@/core/accounts/verification';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { isSameCalendarDay } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import type { ClubHomeTodayChip, ClubHomeTodoItem, ClubHomeWeekItem } from '@/kits/club/home/homeModels';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { useTeamSizes } from '@/kits/club/workspace/useTeamSizes';
import { useTabCommands } from '@/navigation/tabNavigation';
import { getPendingInviteeUids } from '@/services/events/eventRules';
import type { ClubLogoUpload } from '../brand/useClubLogoUpload';
import { resolveClubCalendarEventKind } from '../schedule/calendarKinds';
import {
  buildClubHomeTeamCards,
  resolveClubHomePriority,
  resolveClubPresenceAlert,
  resolvePriorityLocationLabel,
  resolvePriorityTeamLabel,
  upcomingClubEvents,
} from './clubHomeRules';

const MOST_TEAMS = 4;
/**
 * The cut is made at the end of the list, so the order of the entries below decides which ones
 * survive it.
 */
const MOST_TODOS = 4;

/** What the club's home shows, and where each card leads. */
export function useClubHome(workspace: ClubWorkspace, logo: ClubLogoUpload, openEvent: (eventId: string) => void) {
  // Can be absent. The optional calls below then do nothing, and the cards still render.
  const nav = useClubShellNav();
  const profile = useSessionProfile();
  const { openProfile } = useTabCommands();
  const { events, todayMatches, todayTrainings, teamRows, teams, pendingMemberships, teamsWithoutCoach } = workspace;
  // Returns a handler, so it can be given straight to onPress without navigating during render.
  const go = (id: string) => () => nav?.requestNav(id);
  // slice makes a new array at each call; the memo hands useTeamSizes the same one until teamRows
  // changes. Cutting first means that sizes are asked for four teams at most.
  const firstRows = useMemo(() => teamRows.slice(0, MOST_TEAMS), [teamRows]);
  const firstTeams = useTeamSizes(firstRows, workspace);

  const { priority, presence, upcoming } = useMemo(
    () => ({
      priority: resolveClubHomePriority({ todayMatches, todayTrainings, events }),
      presence: resolveClubPresenceAlert(events),
      upcoming: upcomingClubEvents(events, () => true),
    }),
    [todayMatches, todayTrainings, events],
  );
  // Counts the missing answers of the priority event alone, whereas presence counts those of all
  // coming events up to its horizon.
  const unanswered = priority.kind === 'calm' ? 0 : getPendingInviteeUids(priority.event).length;

  // The team is selected before the pane is requested, so the selection is already made when the
  // teams pane is asked for.
  function openTeam(teamId: string): void {
    nav?.setSelectedTeamId(teamId);
    nav?.requestNav('teams');
  }

  // The presence entry gives way when the priority event itself lacks answers, because its row
  // then offers the convocations. With five missing in all, two of them for that event, the entry
  // stays hidden.
  const { pendingCount } = presence;
  // Entries stand in order of precedence, and an unmet condition leaves false in its place. If
  // papers, presence, logo, coach and memberships are all due, the memberships are the one left
  // out.
  const todos: (ClubHomeTodoItem | false)[] = [
    profile !== undefined &&
      needsOnboardingDocumentUpload(profile) && {
        id: 'papers',
        icon: 'shield',
        label:
          profile.verification_status === 'REJECTED' ? 'Renvoyer votre justificatif' : 'Envoyer votre justificatif',
        hint: 'Avant d’écrire, d’accueillir des mineurs et de les convoquer',
        // The papers belong to the account and not to the club, so this leads to the profile and
        // not to a pane of the shell.
        onPress: () => openProfile('documents'),
      },
    pendingCount > 0 &&
      unanswered === 0 && {
        id: 'presence',
        icon: 'people',
        label: `${pendingCount} réponse${pendingCount > 1 ? 's' : ''} de présence en attente`,
        hint: presence.eventLabel ?? 'Relancer les convocations',
        onPress: go(presence.nav),
      },
    !logo.hasLogo &&
      logo.canEdit && {
        id: 'logo',
        icon: 'image',
        label: 'Ajouter le logo du club',
        hint: 'Affiché sur l’Accueil et la vitrine',
        onPress: logo.pickAndUpload,
      },
    teamsWithoutCoach > 0 && {
      id: 'no-coach',
      icon: 'school',
      label: `${teamsWithoutCoach} équipe${teamsWithoutCoach > 1 ? 's' : ''} sans coach`,
      hint: 'Affecter un coach depuis Coachs',
      onPress: go('coaches'),
    },
    pendingMemberships > 0 && {
      id: 'pending',
      icon: 'checkmark-circle',
      label: 'Valider les adhésions',
      hint: `${pendingMemberships} en attente`,
      onPress: go('players'),
    },
    teams.length === 0 && {
      id: 'first-team',
      icon: 'add',
      label: 'Créer la première équipe',
      hint: 'U7 → Seniors',
      onPress: go('teams'),
    },
  ];

  /** A wide window has room for the days ahead. */
  const entries = upcoming.map((event): ClubHomeWeekItem & { isToday: boolean } => {
    // Entries keep the order of upcoming, the soonest first, and both lists taken from them
    // inherit it.
    const kind = resolveClubCalendarEventKind(event);
    return {
      id: event.id,
      kind,
      isToday: isSameCalendarDay(event.starts_at),
      dayLabel: formatDate(event.starts_at, 'weekday'),
      time: formatDate(event.starts_at, 'time'),
      label: event.title,
      // The caller decides what opening means; here only the id is passed on, whatever the kind of
      // event.
      onPress: () => openEvent(event.id),
    };
  });
  // Today and week split the same entries on one flag, so no event is in both. An event that is no
  // longer upcoming is in neither.
  const today: ClubHomeTodayChip[] = entries.filter(({ isToday }) => isToday);

  // A calm priority has no event to open, so it leads to the calendar and alone offers to plan a
  // match. False entries are dropped before the cut to four; otherwise they would use up places.
  // The week has no limit of date here: it takes all entries after today.
  return {
    go,
    priority,
    teamLabel: resolvePriorityTeamLabel(priority, teamRows),
    locationLabel: resolvePriorityLocationLabel(priority),
    openPriority: priority.kind === 'calm' ? go('calendar') : () => openEvent(priority.event.id),
    openConvocations: unanswered > 0 ? go(presence.nav) : undefined,
    plan: priority.kind === 'calm' ? () => nav?.openCreate('match') : undefined,
    teamCards: buildClubHomeTeamCards(firstTeams, openTeam),
    todos: todos.filter(todo => todo !== false).slice(0, MOST_TODOS),
    today,
    week: entries.filter(({ isToday }) => !isToday),
  };
}

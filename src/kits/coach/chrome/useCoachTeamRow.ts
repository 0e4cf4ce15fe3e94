import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachShellNav } from '../CoachShellNavProvider';
import type { CoachNavId } from '../coachNav';
import { type CoachTheme, useCoachTheme } from '../look/useCoachTheme';

export interface TeamRowFacts extends Pick<CoachTheme, 'teamId' | 'teamName' | 'coachTeams' | 'setActiveTeamId'> {
  profile: User | undefined;
  /** Does nothing outside the coach's shell. */
  openNav: (navId: CoachNavId) => void;
  displayName: string;
}

/** What the header shows. It is on every pane, so it reads nothing from the backend. */
export function useCoachTeamRow(): TeamRowFacts {
  const { t } = useTranslation();
  const profile = useSessionProfile();
  const nav = useCoachShellNav();
  const { teamId, teamName, coachTeams, setActiveTeamId } = useCoachTheme();
  return {
    teamId,
    teamName: teamName.trim() || t('coach.calendar.teamFallback'),
    coachTeams,
    setActiveTeamId,
    profile,
    openNav: navId => nav?.requestNav(navId),
    displayName: profile?.display_name || 'Coach',
  };
}

import { useState } from 'react';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { toggled } from '@/core/toggled';
import { useLatest } from '@/core/useLatest';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type ConvocationChoice, type ConvocationMode, inviteesOf, teamIdsOf } from './convocationChoice';
import { NO_ROSTER, readConvocation, readRoster } from './readRoster';

type Picks = Pick<ConvocationChoice, 'mode' | 'chosenTeamIds' | 'manualUids'>;

const UNTOUCHED: Picks = { mode: 'teams', chosenTeamIds: undefined, manualUids: [] };

function useCountLine(mode: ConvocationMode, count: number, teams: number): string {
  const { t } = useTranslation();
  const who = useAppTheme().isWoman ? 'Women' : 'Men';
  if (count === 0) return t(`coach.event.create.convokedCountEmpty${who}`);
  if (mode === 'manual') return t(`coach.event.create.convokedCount${who}`, { count });
  return t(`coach.event.create.convokedSummary${who}`, { players: count, teams });
}

/** The club's teams and members, and the organizer's choice among them. */
export function useConvocation(
  organizer: User | undefined,
  activeTeamId: string | undefined,
  categories: readonly string[],
) {
  const organizerUid = organizer?.uid ?? '';
  const clubId = organizer?.profile.club_id || undefined;
  const load = useLatest(readRoster, clubId);
  const roster = load.status === 'ready' ? load.value : NO_ROSTER;

  // The picks are reset when the club changes.
  const [kept, keep] = useState({ clubId, picks: UNTOUCHED });
  const picks = kept.clubId === clubId ? kept.picks : UNTOUCHED;
  const pick = (more: Partial<Picks>) => keep({ clubId, picks: { ...picks, ...more } });

  const choice: ConvocationChoice = { ...picks, organizerUid, activeTeamId, categories };
  const { mode, manualUids } = picks;
  const teamIds = teamIdsOf(choice, roster.teams);
  return {
    clubId,
    load,
    teams: roster.teams,
    memberships: roster.memberships,
    members: roster.members.filter(({ uid }) => uid !== organizerUid),
    mode,
    teamIds,
    manualUids,
    countLine: useCountLine(mode, inviteesOf(choice, roster).length, teamIds.length),
    /** The hand-picked list starts from the whole of the teams that are chosen. */
    switchConvocationMode(next: ConvocationMode) {
      if (next !== mode)
        pick({ mode: next, manualUids: inviteesOf({ ...choice, mode: 'teams', categories: [] }, roster) });
    },
    toggleTeam: (teamId: string) => pick({ chosenTeamIds: toggled(teamIds, teamId) }),
    toggleMember: (uid: string) => pick({ manualUids: toggled(manualUids, uid) }),
    read: () => readConvocation(clubId, choice),
  };
}

export type ConvocationState = ReturnType<typeof useConvocation>;

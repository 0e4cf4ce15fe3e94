/*
 * Keeps the organizer's picks in one state and derives the rest from them at each render: first
 * the chosen teams, then the people read for these teams, then the uids to convoke. The teams must
 * be loaded before the people make sense, because their ids are arguments of the second read. What
 * is shown comes from these loaded lists, whereas `read` fetches teams and squads again for the
 * moment of creation.
 */
import { useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { toggled } from '@/core/toggled';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type ConvocationChoice, type ConvocationMode, inviteesOf, teamIdsOf } from './convocationChoice';
import { NOBODY, readCandidates, readConvocation, readSquads, readTeamEntries } from './readRoster';

interface Picks extends Pick<ConvocationChoice, 'mode' | 'chosenTeamIds' | 'manualUids'> {
  /** Picked from a search. They stay in the list. */
  found: readonly PublicUser[];
}

const UNTOUCHED: Picks = { mode: 'teams', chosenTeamIds: undefined, manualUids: undefined, found: [] };

const readPeople = (clubId: string | undefined, mode: ConvocationMode, ...teamIds: string[]) =>
  mode === 'manual' ? readCandidates(clubId, ...teamIds) : readSquads(clubId, ...teamIds);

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
  const teams = useLatest(readTeamEntries, clubId);
  const entries = loadedValue(teams) ?? [];

  // The picks are reset when the club changes.
  const [kept, keep] = useState({ clubId, picks: UNTOUCHED });
  // Picks stored under another club are ignored in the very render in which the club changes, so
  // its team ids never reach the reads below.
  const picks = kept.clubId === clubId ? kept.picks : UNTOUCHED;
  const pick = (more: Partial<Picks>) => keep({ clubId, picks: { ...picks, ...more } });

  const choice: ConvocationChoice = { ...picks, organizerUid, activeTeamId, categories };
  const { mode } = picks;
  const teamIds = teamIdsOf(
    choice,
    entries.map(({ team }) => team),
  );
  const people = useLatest(readPeople, clubId, mode, ...teamIds);
  const roster = loadedValue(people) ?? NOBODY;
  const inviteeUids = inviteesOf(choice, teamIds, roster);
  // For a uid that is in both lists the later entry wins, so the roster's record replaces the one
  // from the search.
  const members = new Map([...picks.found, ...roster.members].map(person => [person.uid, person]));
  members.delete(organizerUid);
  // Whoever joins a team after the list was shown isn't ticked in it.
  const isPicked = mode === 'manual' && people.status === 'ready';
  return {
    clubId,
    /** Of the people, which only follow once the teams are known. */
    load: teams.status === 'ready' ? people : teams,
    isRead: teams.status === 'ready',
    entries,
    members: [...members.values()],
    isPartial: roster.isPartial,
    mode,
    teamIds,
    inviteeUids,
    countLine: useCountLine(mode, inviteeUids.length, teamIds.length),
    switchConvocationMode(next: ConvocationMode) {
      // A tap on the current mode must lose nothing. A real change drops the single picks but
      // keeps the teams.
      if (next !== mode) pick({ mode: next, manualUids: undefined, found: [] });
    },
    // Starts from the teams in effect, so the first tap also fixes the default: with A active,
    // tapping B chooses A and B. An emptied choice stays empty, since only undefined brings the
    // default back.
    toggleTeam: (teamId: string) => pick({ chosenTeamIds: toggled(teamIds, teamId) }),
    toggleMember: (person: PublicUser) =>
      pick({
        manualUids: toggled(inviteeUids, person.uid),
        found: members.has(person.uid) ? picks.found : [...picks.found, person],
      }),
    // Until the people are loaded, `inviteeUids` may be empty, and passing it as a manual list
    // would convoke nobody. The plain choice lets `readConvocation` work the list out from the
    // teams.
    read: () => readConvocation(clubId, isPicked ? { ...choice, manualUids: inviteeUids } : choice),
  };
}

export type ConvocationState = ReturnType<typeof useConvocation>;

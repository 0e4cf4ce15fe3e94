/*
 * Lets a club's organizer answer membership requests and find and invite players. Each command
 * runs under a row id, so the screen can show which entry is busy, and a stored change is followed
 * by a reload of the club's people. The search text and its results live here, and an invitation
 * clears both.
 */
import { useState } from 'react';
import { findPeopleByName } from '@/core/accounts/findPeopleByName';
import { showDone } from '@/core/passingNotice';
import type { Membership } from '@/core/records/membership';
import type { User } from '@/core/records/user';
import type { UserCard } from '@/core/records/userCard';
import { useCommand } from '@/core/useCommand';
import { askToRefuse } from '@/features/clubs/askToRefuse';
import { useTeamChoice } from '@/features/clubs/useTeamChoice';
import { membershipsService } from '@/services/clubs/membershipsService';
import type { ClubPeople } from './useTeamManagement';

const MOST_RESULTS = 8;

interface Club extends Pick<ClubPeople, 'members' | 'pending'> {
  clubId?: string;
  reload: () => Promise<void>;
}

/** The club's people: who is let in and who is invited. Kept while other tabs show. */
export function useRosterCommands({ uid }: User, { clubId, members, pending, reload }: Club) {
  const { run, isRowBusy } = useCommand();
  const [search, setSearch] = useState('');
  // Undefined means that no search is on show; an empty array means that a search found nobody.
  const [results, setResults] = useState<UserCard[]>();

  const { chooseFirstTeam, dialog } = useTeamChoice();

  const handleMembershipDecision = (membership: Membership, approve: boolean) =>
    run({ row: membership.id, fallback: 'Action impossible.' }, async () => {
      if (approve) {
        // The team is chosen before anything is stored, so backing out leaves the request pending.
        // The test below is on the choice itself, not on its teamId.
        const choice = await chooseFirstTeam(membership);
        if (!choice) return;
        await membershipsService.approve(membership.id, uid, choice.teamId);
      } else {
        // Declining the question ends the command without a rejection or a reload.
        if (!(await askToRefuse())) return;
        await membershipsService.reject(membership.id, uid);
      }
      await reload();
    });

  async function searchPlayers(): Promise<void> {
    const text = search.trim();
    // Text of spaces only trims to nothing and clears the earlier results.
    if (!text) return setResults(undefined);
    return run({ row: 'search', fallback: 'Recherche impossible.' }, async () => {
      // Members and people with a pending request or invitation are left out. The filter goes into
      // the search as keep rather than being applied to what it returns.
      const known = new Set([...members.map(member => member.uid), ...pending.map(({ player_uid }) => player_uid)]);
      const keep = (person: UserCard) => !known.has(person.uid);
      setResults(await findPeopleByName(text, { role: 'player', max: MOST_RESULTS, keep }));
    });
  }

  async function handleInvitePlayer({ uid: player_uid, display_name: player_name }: UserCard): Promise<void> {
    if (!clubId) return;
    // The row is the player's id, so each result has its own busy state.
    await run({ row: player_uid, fallback: 'Invitation impossible.' }, async () => {
      await membershipsService.invitePlayer({ club_id: clubId, player_uid, player_name, invited_by_uid: uid });
      showDone('Invitation envoyée', `${player_name} doit accepter l'affiliation.`);
      // Reached only after the invitation is stored; when it fails, the search stays as it was for
      // another try.
      setSearch('');
      setResults(undefined);
      await reload();
    });
  }

  return {
    isRowBusy,
    handleMembershipDecision,
    /** Goes into the screen. */
    teamDialog: dialog,
    player: { search, setSearch, results, searchPlayers, handleInvitePlayer, isSearching: isRowBusy('search') },
  };
}

export type RosterCommands = ReturnType<typeof useRosterCommands>;

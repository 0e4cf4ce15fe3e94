/*
 * Holds the state of the people form and runs its two commands, search and invite. Both go through
 * one `useCommand`, whose row key tells which button is busy: a fixed word for the search, the
 * person's uid for an invitation. A coach is added to the staff directly, while the other actions
 * send a player an invitation to accept. On success a notice is shown and `onDone` is called.
 */
import { useState } from 'react';
import { findPeopleByName } from '@/core/accounts/findPeopleByName';
import { teamsService } from '@/core/clubs/teamsService';
import { showDone } from '@/core/passingNotice';
import { shownTeams } from '@/core/records/team';
import type { UserCard } from '@/core/records/userCard';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { showMessage } from '@/platform/dialog';
import { membershipsService } from '@/services/clubs/membershipsService';
import { teamStaffService } from '@/services/clubs/teamStaffService';

const MOST_RESULTS = 8;
/**
 * Shares the row keys with the uids of people, so it must not equal one.
 */
const SEARCH = 'search';

export type PeopleAction = 'player' | 'coach' | 'invite_member';

/** Finds people by name, and invites players or adds coaches to the club's staff. */
export function usePeopleForm(action: PeopleAction, onDone: () => void) {
  const profile = useSessionProfile();
  const { clubId, teams: allTeams, staff, refresh } = useClubWorkspace();
  const teams = shownTeams(allTeams);
  const [teamId, setTeamId] = useState<string>();
  const [text, setText] = useState('');
  /** Undefined before the first search. */
  const [results, setResults] = useState<UserCard[]>();
  const { run, isBusy, isRowBusy } = useCommand();

  async function search(): Promise<void> {
    // Spaces around the name don't count towards the two characters: " a " is refused.
    const wanted = text.trim();
    if (wanted.length < 2) return showMessage('Recherche', 'Saisissez au moins 2 caractères.');
    return run({ row: SEARCH, fallback: 'Recherche impossible.' }, async () => {
      // 'invite_member' searches among players too.
      const role = action === 'coach' ? 'coach' : 'player';
      setResults(await findPeopleByName(wanted, { role, max: MOST_RESULTS }));
    });
  }

  async function addCoach(club_id: string, { uid, display_name }: UserCard): Promise<string> {
    // A first try may have listed the coach and then failed to assign the team.
    if (!staff.some(one => one.uid === uid && one.team_id === teamId))
      await teamStaffService.add({ club_id, team_id: teamId, uid, display_name, staff_role: 'coach' });
    // Without a team the coach is only on the staff list, so there is nothing to assign.
    if (!teamId) return `${display_name} ajouté au staff. Affectez-le depuis Coach.`;
    try {
      await teamsService.assignCoach(teamId, uid);
    } catch (failure) {
      // The staff record exists by now although the assignment failed. Reloading brings it into
      // `staff`, so that a second try skips the add and repeats just the assignment.
      void refresh();
      // Thrown again so that `run` sees the failure and the success notice below is not reached.
      throw failure;
    }
    return `${display_name} ajouté et affecté à l’équipe.`;
  }

  async function invite(person: UserCard): Promise<void> {
    // Checked before the command starts, as both kinds of invitation need a club id and the
    // player's also names its sender.
    if (!clubId || !profile) return showMessage('Club requis', 'Liez un club à votre compte pour créer.');
    return run({ row: person.uid, fallback: 'Invitation impossible.' }, async () => {
      let done: string;
      if (action === 'coach') done = await addCoach(clubId, person);
      else {
        const { uid: player_uid, display_name: player_name } = person;
        const invited_by_uid = profile.uid;
        await membershipsService.invitePlayer({
          club_id: clubId,
          team_id: teamId,
          player_uid,
          player_name,
          invited_by_uid,
        });
        done = `${player_name} doit accepter l’affiliation.`;
      }
      // Reached only if the service calls above succeeded.
      showDone('Créé', done);
      onDone();
    });
  }

  return {
    clubId,
    teams,
    teamId,
    /** The same team again clears the choice. */
    chooseTeam: (id: string) => setTeamId(id === teamId ? undefined : id),
    text,
    setText,
    results,
    search,
    isSearching: isRowBusy(SEARCH),
    invite,
    isInviting: isRowBusy,
    isBusy,
  };
}

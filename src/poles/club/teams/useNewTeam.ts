/*
 * Holds the state of the form that creates a team and sends the team to the teams service. The
 * typed name and the open flag live here, while the club and its teams come from the workspace
 * passed in. createTeam asks for a club first, then for a name that is not blank, and writes after
 * both.
 */
import { useState } from 'react';
import { teamsService } from '@/core/clubs/teamsService';
import { useCommand } from '@/core/useCommand';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { showMessage } from '@/platform/dialog';

/** The form that adds a team. A name that was typed stays until the team exists. */
export function useNewTeam({ clubId, teams, refresh }: ClubWorkspace) {
  const [isOpen, setOpen] = useState(false);
  const [name, setName] = useState('');
  const { run, isBusy } = useCommand();

  async function createTeam(): Promise<void> {
    if (!clubId) return showMessage('Club requis', 'Liez un club pour créer une équipe.');
    if (!name.trim()) return showMessage('Nom requis', 'Indiquez le nom de l’équipe (ex. U15).');
    return run('Création impossible.', async () => {
      // A club without teams gets its first one as the default: teams.length is 0, so is_default
      // is true.
      await teamsService.create({ club_id: clubId, name, is_default: teams.length === 0 });
      setName('');
      setOpen(false);
      // The next creation reads teams.length again. Without this reload a second team could still
      // see 0 and be sent as a default too.
      await refresh();
    });
  }

  return {
    isOpen,
    open: () => setOpen(true),
    close: () => setOpen(false),
    name,
    setName,
    createTeam,
    isSaving: isBusy,
  };
}

export type NewTeam = ReturnType<typeof useNewTeam>;

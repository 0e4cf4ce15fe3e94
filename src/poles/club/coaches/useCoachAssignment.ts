/*
 * Wraps both changes in one shared command: ask, write, then read the club again, in that order.
 */
import type { PublicUser } from '@/core/accounts/publicUser';
import { teamsService } from '@/core/clubs/teamsService';
import type { Team } from '@/core/records/team';
import { useCommand } from '@/core/useCommand';
import { confirm } from '@/platform/dialog';

/** Puts a coach on a team and takes them off it, after a question. `onChanged` reads the club again. */
export function useCoachAssignment({ uid, display_name }: PublicUser, onChanged: () => Promise<void>) {
  // One command serves both actions, so isBusy tells that either is running, not which.
  const { run, isBusy } = useCommand();
  const name = display_name || 'ce coach';

  const assign = (team: Team) =>
    run('Affectation impossible.', async () => {
      const isSure = await confirm({
        title: 'Affecter le coach',
        message: `Affecter ${name} à « ${team.name} » ?`,
        confirm: 'Affecter',
      });
      // A refusal ends the command normally, with no write and no new read.
      if (!isSure) return;
      await teamsService.assignCoach(team.id, uid);
      // Reached only once the write has succeeded, since a rejection above skips it. It is awaited
      // so that the command lasts until the club has been read again.
      await onChanged();
    });

  const remove = (team: Team) =>
    run('Retrait impossible.', async () => {
      const isSure = await confirm({
        title: 'Retirer le coach',
        message: `Retirer ${name} de « ${team.name} » ?`,
        confirm: 'Retirer',
        destructive: true,
      });
      if (!isSure) return;
      await teamsService.removeCoach(team.id, uid);
      await onChanged();
    });

  return { assign, remove, isBusy };
}

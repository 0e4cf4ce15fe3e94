/*
 * Takes a person out of a club by one of three routes: they leave themselves, they are a child
 * taken out by a parent, or the staff remove them. Each route brings its own question and closing
 * notice, and all of them pass through `end`, which asks, writes, announces and calls back in that
 * order.
 */
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useTranslation } from '@/i18n/LocaleProvider';
import { confirm } from '@/platform/dialog';
import { membershipsService } from '@/services/clubs/membershipsService';

/**
 * `role` matters to the wording of the staff's question; the whole person is passed on to the
 * service.
 */
type Person = Pick<User, 'uid' | 'display_name' | 'role'>;
interface Left {
  id: string;
  name: string;
}

const forChild = ({ display_name }: Person, club: Left) => ({
  title: `Retirer ${display_name} de ${club.name} ?`,
  message: `Les équipes et les convocations de ${club.name} ne concerneront plus votre enfant, et le club en sera informé. Pour revenir, il faudra refaire une demande.`,
  confirm: 'Quitter le club',
});

/**
 * The warning follows the role: a player loses a team and coming events, while anybody else loses
 * their rights at once and their events pass to whoever confirms.
 */
const byStaff = ({ display_name, role }: Person, club: Left) => ({
  title: `Retirer ${display_name} du club ?`,
  message:
    role === 'player'
      ? `${display_name} quitte son équipe et les prochains événements de ${club.name}. La famille et les entraîneurs en seront informés.`
      : `${display_name} perd tout de suite ses droits à ${club.name} : équipes, convocations, annonces, notes des joueurs. Ses prochains événements vous reviennent, et cette personne en sera informée.`,
  confirm: 'Retirer',
});

/** Ends somebody's time in a club, after a question that says what follows. */
export function useLeaving(onLeft: () => unknown) {
  const { t } = useTranslation();
  const { run, isBusy } = useCommand();

  // `question` is typed by what `byStaff` returns, a shape that the other two questions share.
  // `isByStaff` stays false unless a route passes it.
  const end = (person: Person, club: Left, question: ReturnType<typeof byStaff>, done: string, isByStaff = false) =>
    run('Départ impossible.', async () => {
      if (!(await confirm({ ...question, destructive: true }))) return;
      await membershipsService.leave(club.id, person, { isByStaff });
      showDone(t('joinClub.leave.label'), done);
      // Awaited, so a reload returned by the caller is still part of the command. The departure is
      // already written by then, even if this step fails.
      await onLeft();
    });
  const isGone = ({ display_name }: Person, { name }: Left) => `${display_name} ne fait plus partie de ${name}.`;

  return {
    isBusy,
    leave(person: Person, club: Left) {
      const title = t('joinClub.leave.title', { name: club.name });
      const question = { title, message: t('joinClub.leave.body'), confirm: t('joinClub.leave.label') };
      return end(person, club, question, t('joinClub.leave.done', { name: club.name }));
    },
    leaveForChild: (child: Person, club: Left) => end(child, club, forChild(child, club), isGone(child, club)),
    // The only route that passes true, which marks the departure as the staff's doing.
    remove: (person: Person, club: Left) => end(person, club, byStaff(person, club), isGone(person, club), true),
  };
}

/*
 * Gathers the organizer's commands for a running tournament: scores, starts, delays, forfeits,
 * refreshing and sharing. Each change to a fixture goes through `persist`, which sends it to the
 * service and passes the returned tournament to `onChange`. The hook keeps no copy of the
 * tournament, so the caller must feed the updated one back in as `event`.
 */
import type { ClubTournament, ClubTournamentFixture } from '@/core/records/clubTournament';
import { useCommand } from '@/core/useCommand';
import { choose, confirm } from '@/platform/dialog';
import { share } from '@/platform/share';
import { proposeTournamentReschedule } from '@/services/tournaments/clubTournamentDelay';
import {
  DELAY_MINUTES,
  delaying,
  type FixtureChange,
  scoring,
  starting,
} from '@/services/tournaments/clubTournamentRules';
import { clubTournamentsService, publicTournamentUrl } from '@/services/tournaments/clubTournamentsService';

/** What the organizer does on the day. `onChange` also brings what others did since the last command. */
export function useTournamentDay(event: ClubTournament, onChange: (updated: ClubTournament) => void) {
  const { run, isBusy } = useCommand();

  // `onChange` runs after the service has answered, so a failed save leaves the shown tournament
  // as it was.
  const persist = (change: FixtureChange) =>
    run('Sauvegarde impossible', async () => onChange(await clubTournamentsService.updateFixtures(event, change)));

  async function delayMatch(fixture: ClubTournamentFixture): Promise<void> {
    // Used for the text of the question alone. What gets stored is built separately by `delaying`
    // once the organizer agrees.
    const { summary } = proposeTournamentReschedule(event.fixtures, fixture.id, DELAY_MINUTES);
    const isAccepted = await confirm({
      title: 'Confirmation requise',
      message: summary,
      cancel: 'Refuser',
      confirm: `Appliquer +${DELAY_MINUTES} min`,
    });
    if (isAccepted) await persist(delaying(fixture));
  }

  async function forfeit({ id, homeName, awayName }: ClubTournamentFixture): Promise<void> {
    // The answers are scores in home, away order, and the label names the team that does not play.
    // Choosing the home team therefore stores 0 — 3. Without an answer nothing is stored.
    const score = await choose<[home: number, away: number]>({
      title: 'Forfait',
      message: 'Quelle équipe ne joue pas ? L’autre gagne 3 à 0.',
      choices: [
        { label: homeName, answer: [0, 3] },
        { label: awayName, answer: [3, 0] },
      ],
    });
    if (score) await persist(scoring(id, ...score));
  }

  return {
    isBusy,
    forfeit,
    setScore: (id: string, home: number, away: number) => persist(scoring(id, home, away)),
    startMatch: (id: string) => persist(starting(id)),
    delayMatch,
    async refresh(): Promise<void> {
      // Runs outside `run`, so `isBusy` doesn't change during a refresh. If nothing is found, the
      // current tournament stays.
      const stored = await clubTournamentsService.getById(event.id);
      if (stored) onChange(stored);
    },
    shareQr: () =>
      run('Partage impossible.', () =>
        share({
          title: event.name,
          message: `Tournoi ${event.name} — résultats & classements : ${publicTournamentUrl(event.id)}`,
        }),
      ),
  };
}

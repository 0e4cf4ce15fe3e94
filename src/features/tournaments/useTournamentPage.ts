/*
 * Holds the state and the commands of one tournament's page. The squad shown is derived from three
 * sources: the user's own picks, the club's registration, or a preselection from its members.
 * Commands go through run, which gives useCommand a fallback message and reads the tournament
 * again on failure. After a successful change each command awaits refresh, so that the
 * registration and status it derives from come from the new tournament.
 */
import { useState } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import { usersService } from '@/core/accounts/usersService';
import { clubsService } from '@/core/clubs/clubsService';
import { showDone } from '@/core/passingNotice';
import type { Tournament } from '@/core/records/tournament';
import type { User } from '@/core/records/user';
import { canManageClubEntity } from '@/core/roles';
import { toggled } from '@/core/toggled';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useTranslation } from '@/i18n/LocaleProvider';
import { openBrowserSession } from '@/platform/browserSession';
import { confirm, showMessage } from '@/platform/dialog';
import { startTournamentEntryPayment, tournamentsService } from '@/services/tournaments/tournamentsService';
import { FEWEST_PLAYERS, preselected, publicName, squadNames } from './squad';

/** The payment page ends with this address; the application reads nothing from it. */
const AFTER_PAYMENT = 'korvel://tournament';

/** A club's members are also its coaches and officials, who come after the players. */
async function listMembers(clubId: string | undefined) {
  // Without a club the list is empty and nothing is requested.
  const members = clubId ? await usersService.listMembersByClubId(clubId) : [];
  // True counts as 1, so a player compared with a coach gives 0 - 1 = -1 and comes first. The sort
  // is stable: within each group the members keep the order they came in.
  return members.sort((a, b) => Number(b.role === 'player') - Number(a.role === 'player'));
}

/** What a user can do with one tournament: enter their club's team and pay for it, or organize it. */
export function useTournamentPage(tournament: Tournament, profile: User, refresh: () => Promise<void>) {
  const { t } = useTranslation();
  const { run: runCommand, isBusy } = useCommand();
  /** A refusal often means that the tournament has changed since it was read. */
  const run = (fallback: string, work: () => Promise<void>) =>
    runCommand(fallback, () =>
      work().catch(failure => {
        // Not awaited, so the failure reaches useCommand without waiting for the new reading.
        void refresh();
        // Thrown again because otherwise runCommand would take the refused work for a success.
        throw failure;
      }),
    );
  const clubId = profile.profile.club_id;
  const members = useLatest(listMembers, clubId);
  const squad = loadedValue(members) ?? [];
  // Undefined until the user changes the selection. An empty array is a real choice: it means that
  // everyone was removed.
  const [chosen, choose] = useState<string[]>();
  const registration = clubId ? tournament.registrations.find(({ club_id }) => club_id === clubId) : undefined;
  // The order matters: the user's picks win over the registered squad, which wins over the
  // preselection. As long as nothing is picked, this follows the members as they load and the
  // registration as it is refreshed.
  const selected = chosen ?? registration?.player_uids ?? preselected(squad, tournament.categories);

  async function registerTeam(): Promise<void> {
    if (!clubId) return showMessage(t('tournament.alert.clubRequired.title'), t('tournament.alert.clubRequired.body'));
    // Checked before run, so a squad of four gets its own message and nothing is sent.
    if (selected.length < FEWEST_PLAYERS)
      return showMessage(t('tournament.alert.roster.title'), t('tournament.alert.roster.body'));
    await run(t('tournament.alert.registerFailed'), async () => {
      const club = await clubsService.getById(clubId);
      // Thrown inside run, so a missing club is handled like a refused registration.
      if (!club) throw new Error('Club introuvable.');
      await tournamentsService.registerTeam({
        tournament_id: tournament.id,
        club_id: clubId,
        club_name: club.name,
        captain_uid: profile.uid,
        captain_name: publicName({ display_name: profile.display_name, is_minor: isMinorUser(profile) }),
        player_uids: selected,
        player_names: squadNames(selected, squad),
      });
      await refresh();
      const title = t('tournament.alert.registered.title');
      // The place is registered before any payment, so a fee above zero asks for payment in a
      // message that stays up, and a free tournament gets the passing notice.
      if (tournament.entry_fee_cents > 0)
        void showMessage(title, 'Inscription enregistrée. Réglez les frais pour finaliser.');
      else showDone(title, t('tournament.alert.registered.body'));
    });
  }

  /** False for a squad that is too small, or when it failed. */
  async function changeSquad(): Promise<boolean> {
    if (!registration) return false;
    if (selected.length < FEWEST_PLAYERS) {
      void showMessage(t('tournament.alert.roster.title'), t('tournament.alert.roster.body'));
      return false;
    }
    let isStored = false;
    await run('Modification impossible.', async () => {
      await tournamentsService.changeSquad(tournament.id, registration.id, {
        player_uids: selected,
        player_names: squadNames(selected, squad),
      });
      // Set once the service has accepted the squad and before refresh, so the result tells
      // whether the change was stored, not whether the page was read again.
      isStored = true;
      await refresh();
    });
    return isStored;
  }

  const withdraw = () =>
    run('Retrait impossible.', async () => {
      // Without a registration no question is asked and this is undefined. A true value therefore
      // also proves that there is a registration, which the withdrawal below needs for its id.
      const isSure =
        registration &&
        (await confirm({
          title: 'Retirer l’équipe ?',
          message: `${registration.club_name} ne participe plus à « ${tournament.title} ». Sa place se libère.`,
          confirm: 'Retirer',
          destructive: true,
        }));
      if (!isSure) return;
      await tournamentsService.withdrawTeam(tournament.id, registration.id);
      // Forgets the user's picks. Otherwise they would still win over the preselection once the
      // registration is gone.
      choose(undefined);
      await refresh();
    });

  const payEntryFee = () =>
    run('Paiement impossible pour le moment.', async () => {
      // Nothing to pay without an entry, after payment, or for a free tournament.
      if (!registration || registration.paid || tournament.entry_fee_cents <= 0) return;
      const { url } = await startTournamentEntryPayment(tournament.id, registration.id);
      const returned = await openBrowserSession(url, AFTER_PAYMENT);
      // Read again whether or not the browser came back through AFTER_PAYMENT, since a payment may
      // have gone through either way.
      await refresh();
      // Coming back doesn't prove the payment, so the message only speaks of a possible
      // confirmation.
      if (returned) void showMessage('Paiement', 'Si le paiement est confirmé, le statut se met à jour sous peu.');
    });

  const generatePools = () =>
    run(t('tournament.alert.generateFailed'), async () => {
      await tournamentsService.generatePoolsAndFixtures(tournament.id);
      await refresh();
    });

  /** False when it failed. */
  async function submitScore(fixtureId: string, home: number, away: number): Promise<boolean> {
    let isStored = false;
    await run(t('tournament.alert.scoreFailed'), async () => {
      await tournamentsService.submitFixtureScore(tournament.id, fixtureId, home, away);
      // As in changeSquad, a score that was accepted counts as stored before the page is read
      // again.
      isStored = true;
      await refresh();
    });
    return isStored;
  }

  return {
    clubId,
    isOrganizer: tournament.organizer_uid === profile.uid,
    registration,
    mayChangeEntry:
      tournament.status === 'open' && (registration?.captain_uid === profile.uid || canManageClubEntity(profile.role)),
    members,
    squad,
    selected,
    // Toggles from the selection on screen, not from chosen. The first tap on a preselection of
    // eleven thus leaves ten players, where starting from nothing would leave one.
    togglePlayer: (uid: string) => choose(toggled(selected, uid)),
    registerTeam,
    changeSquad,
    withdraw,
    payEntryFee,
    generatePools,
    submitScore,
    isBusy,
  };
}

export type TournamentPage = ReturnType<typeof useTournamentPage>;

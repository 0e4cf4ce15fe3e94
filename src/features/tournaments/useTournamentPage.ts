import { useState } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import { usersService } from '@/core/accounts/usersService';
import { clubsService } from '@/core/clubs/clubsService';
import type { Tournament } from '@/core/records/tournament';
import type { User } from '@/core/records/user';
import { toggled } from '@/core/toggled';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useTranslation } from '@/i18n/LocaleProvider';
import { openBrowserSession } from '@/platform/browserSession';
import { showMessage } from '@/platform/dialog';
import { startTournamentEntryPayment, tournamentsService } from '@/services/tournaments/tournamentsService';
import { FEWEST_PLAYERS, preselected, publicName, squadNames } from './squad';

/** The payment page ends with this address; the application reads nothing from it. */
const AFTER_PAYMENT = 'korvel://tournament';

/** A club's members are also its coaches and officials, who come after the players. */
async function listMembers(clubId: string | undefined) {
  const members = clubId ? await usersService.listMembersByClubId(clubId) : [];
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
        void refresh();
        throw failure;
      }),
    );
  const clubId = profile.profile.club_id;
  const members = useLatest(listMembers, clubId);
  const squad = loadedValue(members) ?? [];
  const [chosen, choose] = useState<string[]>();
  const selected = chosen ?? preselected(squad);
  const registration = clubId ? tournament.registrations.find(({ club_id }) => club_id === clubId) : undefined;

  async function registerTeam(): Promise<void> {
    if (!clubId) return showMessage(t('tournament.alert.clubRequired.title'), t('tournament.alert.clubRequired.body'));
    if (selected.length < FEWEST_PLAYERS)
      return showMessage(t('tournament.alert.roster.title'), t('tournament.alert.roster.body'));
    await run(t('tournament.alert.registerFailed'), async () => {
      const club = await clubsService.getById(clubId);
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
      const next =
        tournament.entry_fee_cents > 0
          ? 'Inscription enregistrée. Réglez les frais pour finaliser.'
          : t('tournament.alert.registered.body');
      void showMessage(t('tournament.alert.registered.title'), next);
    });
  }

  const payEntryFee = () =>
    run('Paiement impossible pour le moment.', async () => {
      if (!registration || registration.paid || tournament.entry_fee_cents <= 0) return;
      const { url } = await startTournamentEntryPayment(tournament.id, registration.id);
      const returned = await openBrowserSession(url, AFTER_PAYMENT);
      await refresh();
      if (returned) void showMessage('Paiement', 'Si le paiement est confirmé, le statut se met à jour sous peu.');
    });

  const generatePools = () =>
    run(t('tournament.alert.generateFailed'), async () => {
      await tournamentsService.generatePoolsAndFixtures(tournament.id);
      await refresh();
    });

  const submitScore = (fixtureId: string, home: number, away: number) =>
    run(t('tournament.alert.scoreFailed'), async () => {
      await tournamentsService.submitFixtureScore(tournament.id, fixtureId, home, away);
      await refresh();
    });

  return {
    clubId,
    isOrganizer: tournament.organizer_uid === profile.uid,
    registration,
    members,
    squad,
    selected,
    togglePlayer: (uid: string) => choose(toggled(selected, uid)),
    registerTeam,
    payEntryFee,
    generatePools,
    submitScore,
    isBusy,
  };
}

export type TournamentPage = ReturnType<typeof useTournamentPage>;

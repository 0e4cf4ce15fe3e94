/*
 * Shows one tournament to whoever opens it and adds the actions that fit them. The outer component
 * reads the record and handles its absence; once there is one, the inner part takes over and gets
 * the viewer's registration, rights and commands from one page object. That object is handed on to
 * the entry form, the club's own team and the pools, so they share its busy flag and commands.
 * Amounts stay in cents until they are formatted.
 */
import { useState } from 'react';
import type { Tournament, TournamentRegistration } from '@/core/records/tournament';
import type { User } from '@/core/records/user';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { EventBox } from '@/kits/event/EventBox';
import { EntryForm } from './components/EntryForm';
import { PoolSection } from './components/PoolSection';
import { formatTournamentFee } from './tournamentFee';
import { type TournamentPage, useTournamentPage } from './useTournamentPage';
import { useTournament } from './useTournaments';

interface Props {
  tournamentId: string;
  profile: User;
  onBack: () => void;
}

/** One open tournament: clubs enter and pay, its organizer draws the pools, and everybody follows the results. */
export function TournamentDetailScreen({ tournamentId, profile, onBack }: Props) {
  const { t } = useTranslation();
  const { tournament, error, refresh } = useTournament(tournamentId);
  // Built before the branches because both use it: alone when nothing could be read, or above a
  // tournament that is already on show when a later read fails.
  const failure = <ReadFailedBanner error={error} onRetry={refresh} />;
  // Details is a component of its own because its hook needs a tournament, and hooks can't be
  // called behind a condition in this one.
  if (tournament) return <Details {...{ tournament, profile, refresh, failure, onBack }} />;
  // Null means that the tournament doesn't exist, undefined that no answer has come yet. With an
  // error and no answer, neither line shows and the banner stands alone, so a failed read doesn't
  // look like endless loading.
  return (
    <Page title={t('tournament.detail.title')} onBack={onBack} notice={failure}>
      {tournament === null && <KorvelText muted>Tournoi introuvable.</KorvelText>}
      {tournament === undefined && !error && <SkeletonList count={4} variant="card" />}
    </Page>
  );
}

interface DetailsProps extends Omit<Props, 'tournamentId'> {
  tournament: Tournament;
  refresh: () => Promise<void>;
  failure: React.ReactElement;
}

/**
 * Expects a loaded tournament. The refresh goes into the page hook, next to the record and the
 * profile that its results depend on.
 */
function Details({ tournament, profile, refresh, failure, onBack }: DetailsProps) {
  const { t } = useTranslation();
  const page = useTournamentPage(tournament, profile, refresh);
  const { registration, isOrganizer, clubId } = page;
  const { city, title, starts_at, description, registrations, max_teams, entry_fee_cents, pools, status } = tournament;
  const teams = t('tournament.card.teams', { n: registrations.length, max: max_teams });
  // The club's own team and the form for a new entry exclude each other: the form needs an open
  // tournament, a club and no registration yet. The button for drawing pools is for the organizer,
  // needs at least 2 registrations and goes away once a pool exists, so this page doesn't offer a
  // second draw.
  return (
    <Page
      label={city}
      title={title}
      titleLines={2}
      subtitle={formatDate(starts_at, 'longWeekday')}
      onBack={onBack}
      notice={failure}
    >
      <EventBox icon="document" title={`${teams} · ${formatTournamentFee(entry_fee_cents, t)}`}>
        <KorvelText>{description || t('tournament.detail.noDescription')}</KorvelText>
      </EventBox>
      {registration && <OwnTeam registration={registration} cents={entry_fee_cents} page={page} />}
      {!registration && status === 'open' && clubId && <EntryForm page={page} />}
      {isOrganizer && pools.length === 0 && registrations.length >= 2 && (
        <KorvelButton
          label={t('tournament.organizer.generatePools')}
          loading={page.isBusy}
          onPress={page.generatePools}
        />
      )}
      {pools.map(pool => (
        <PoolSection key={pool.id} {...{ pool, tournament, page }} />
      ))}
    </Page>
  );
}

interface OwnTeamProps {
  registration: TournamentRegistration;
  /**
   * The tournament's entry fee in cents. Zero means free, which hides both the payment status and
   * the payment button.
   */
  cents: number;
  page: TournamentPage;
}

function OwnTeam({ registration, cents, page }: OwnTeamProps) {
  const { t } = useTranslation();
  // Starts closed, and closes again when the entry form reports a change.
  const [isEditing, setEditing] = useState(false);
  const { club_name, player_uids, paid } = registration;
  const facts = [club_name, `${player_uids.length} ${t('tournament.myTeam.players')}`];
  // With a fee of 1500, an unpaid entry of 5 players gets a third fact, "En attente de paiement".
  // With a fee of 0 the line ends at the player count.
  if (cents > 0) facts.push(paid ? 'Payé' : 'En attente de paiement');
  // The right to change is tested again here, not just on the button: if it is lost while editing,
  // the form gives way to the summary.
  if (page.mayChangeEntry && isEditing) return <EntryForm page={page} onChanged={() => setEditing(false)} />;
  return (
    <EventBox icon="shield" title={t('tournament.myTeam.title')}>
      <KorvelText>{facts.join(' · ')}</KorvelText>
      {cents > 0 && !paid && (
        <KorvelButton
          label={`Payer ${formatTournamentFee(cents, t)}`}
          loading={page.isBusy}
          onPress={page.payEntryFee}
        />
      )}
      {page.mayChangeEntry && (
        <>
          <KorvelButton variant="secondary" label="Modifier les joueurs" onPress={() => setEditing(true)} />
          <KorvelButton variant="ghost" label="Retirer l’équipe" disabled={page.isBusy} onPress={page.withdraw} />
        </>
      )}
    </EventBox>
  );
}

/*
 * Shows one team's space: its title and coaches, the next match and training, the first players of
 * the squad, and links to the other club sections. useTeamSpace supplies the data in separate
 * parts, the workspace, the next events and the squad, which load and fail on their own, so each
 * block handles its own waiting state. The page leaves through the shell navigation, by a
 * destination id, or through onBack. The small components below the screen draw its blocks and
 * keep no state.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { loadError, loadedValue } from '@/core/useLatest';
import type { IconName } from '@/design/iconNames';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { formatCount } from '@/i18n/format';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubSkeleton } from '@/kits/club/components/ClubSkeleton';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import type { RosterPlayer } from '@/services/clubs/clubRoster';
import { ClubBackRow } from '../components/ClubBackRow';
import { clubPlaceholder } from '../components/clubPlaceholder';
import { eventWhenLabel } from '../components/eventWhenLabel';
import { ClubRosterPlayerCard } from '../players/ClubRosterPlayerCard';
import { buildClubTeamCardMeta, type ClubTeamCardMeta } from './clubTeamCards';
import { useTeamSpace } from './useTeamSpace';

interface Props {
  teamId: string;
  /**
   * Serves both the back row at the top and the button of the "introuvable" state.
   */
  onBack: () => void;
}

/** What the staff need about one team. */
export function ClubTeamSpaceScreen({ teamId, onBack }: Props) {
  const nav = useClubShellNav();
  const { workspace, next, squad, row, team } = useTeamSpace(teamId);
  const { club, refresh, refreshing, error } = workspace;
  // Undefined as long as the workspace has no row for this team. The title then falls back to
  // team.name, and to 'Équipe' if that is missing or empty too.
  const meta = row && buildClubTeamCardMeta(row);
  // Returns a handler instead of navigating at once, so go('coaches') can be passed directly as
  // onPress. Without a navigation provider the press does nothing.
  const go = (id: string) => () => nav?.requestNav(id);

  // Starts the three reads without waiting for any of them, so a slow one does not hold back the
  // others. The pull gesture and the banner's retry share it.
  function reload() {
    void refresh();
    void next.reload();
    void squad.reload();
  }
  // The coach warning needs a known row, so it does not flash up while meta is undefined. If the
  // next events fail to load, their card is dropped, because "Aucun match à venir" would then be a
  // false statement; the banner carries the error instead. The team counts as not found only when
  // both row and team are missing.
  return (
    clubPlaceholder(workspace) ?? (
      <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={reload}>
        <ClubBackRow label="Équipes" onBack={onBack} />
        <ClubBrandHeader title={meta?.title ?? (team?.name || 'Équipe')} subtitle={subtitleOf(meta)} />
        <ReadFailedBanner error={error ?? loadError(next) ?? loadError(squad)} onRetry={reload} />
        {meta && !meta.hasCoach && (
          <ClubSectionCard>
            <ClubStatusPill label="Sans coach" tone="warn" />
            <ClubActionRow label="Affecter un coach pour cette catégorie" onPress={go('coaches')} />
          </ClubSectionCard>
        )}
        <View style={styles.tiles}>
          <ClubButton
            layout="tile"
            variant="outline"
            icon="people"
            label="Inviter des membres"
            onPress={() => nav?.openCreate('invite_member')}
            style={styles.tile}
          />
          <ClubButton
            layout="tile"
            variant="outline"
            icon="chat"
            label="Chat d'équipe"
            onPress={go('communication')}
            style={styles.tile}
          />
        </View>
        {next.status !== 'failed' && (
          <ClubSectionCard title="Prochainement">
            <NextEvent
              event={loadedValue(next)?.match}
              isLoading={next.status === 'loading'}
              icon="trophy"
              name="Match"
              none="Aucun match à venir pour cette équipe."
              onPress={go('matches')}
            />
            <NextEvent
              event={loadedValue(next)?.training}
              isLoading={next.status === 'loading'}
              icon="football"
              name="Entraînement"
              none="Aucune séance à venir."
              onPress={go('trainings')}
            />
          </ClubSectionCard>
        )}
        <Squad
          players={loadedValue(squad)}
          count={row?.licensedCount}
          hasFailed={squad.status === 'failed'}
          teamName={team?.name}
          clubName={club?.name}
        />
        <Sections playerCount={row?.licensedCount} coaches={meta?.hasCoach ? meta.coachesLabel : 'Affecter un coach'} />
        {!row && !team && (
          <ClubEmptyState
            icon="football"
            title="Équipe introuvable"
            body="Cette équipe n’existe plus ou n’est pas liée à votre club."
            actionLabel="Retour"
            onAction={onBack}
          />
        )}
      </ClubChapterScroll>
    )
  );
}

/**
 * Prefers category and gender, and uses the player count when these are empty. Category U15,
 * 'Garçons' and coaches Ana and Bo give 'U15 · Garçons · Ana, Bo'. A team without a coach adds
 * false, which the filter removes, so no loose separator remains.
 */
const subtitleOf = (meta?: ClubTeamCardMeta): string =>
  meta
    ? [meta.metaPrimary || meta.metaSecondary, meta.hasCoach && meta.coachesLabel].filter(Boolean).join(' · ')
    : 'Équipe';

interface NextEventProps {
  event?: TeamEvent;
  /**
   * Matters only while there is no event: it chooses between the loading text and `none`.
   */
  isLoading: boolean;
  icon: IconName;
  /** For an event without a title. */
  name: string;
  /**
   * Shown when loading is over and nothing is planned.
   */
  none: string;
  onPress: () => void;
}

/**
 * An event that is present wins over the loading flag. An empty title is replaced by the generic
 * name, so the row has a label.
 */
function NextEvent({ event, isLoading, icon, name, none, onPress }: NextEventProps) {
  if (!event) return <ClubText muted>{isLoading ? 'Chargement…' : none}</ClubText>;
  return (
    <ClubActionRow icon={icon} label={event.title || name} hint={eventWhenLabel(event.starts_at)} onPress={onPress} />
  );
}

interface SquadProps {
  /** The first of them; undefined until they are read. */
  players: readonly RosterPlayer[] | undefined;
  /** Of the whole team; undefined until they are counted. */
  count: number | undefined;
  /**
   * Stops the skeleton after a failed read; otherwise players would stay undefined and the
   * skeleton would suggest that loading goes on.
   */
  hasFailed: boolean;
  teamName?: string;
  clubName?: string;
}

/**
 * Lists the players that were read and keeps them apart from the team's full count, since the two
 * arrive separately. Undefined players mean waiting or failure, whereas an empty list means a
 * squad that really has nobody in it and brings up the invitation.
 */
function Squad({ players, count, hasFailed, teamName, clubName }: SquadProps) {
  const nav = useClubShellNav();
  const seeAll = () => nav?.requestNav('players');
  // Records the chosen player in the shell navigation first and then asks for the players
  // destination, so the selection is set before the pane is requested.
  function open(uid: string) {
    nav?.setSelectedPlayerUid(uid);
    seeAll();
  }
  // The link to the full list appears only if the count exceeds what is drawn: with 10 players
  // read and a count of 25 it offers "Voir les 25 joueurs", with a count of 10 it stays away, as
  // it does while the count is unknown.
  return (
    <>
      <ClubText variant="h3" accessibilityRole="header">
        {count === undefined ? 'Joueurs' : `Joueurs (${count})`}
      </ClubText>
      {!players && !hasFailed && <ClubSkeleton />}
      {players?.length === 0 && (
        <ClubEmptyState
          icon="people"
          title="Effectif vide"
          body="Invitez des joueurs ou rattachez des licenciés à cette catégorie."
          actionLabel="Voir les joueurs"
          onAction={seeAll}
        />
      )}
      {players?.map(({ player, membership }, index) => (
        <ClubRosterPlayerCard
          key={player.uid}
          player={player}
          membership={membership}
          teamName={teamName}
          clubName={clubName}
          index={index}
          onPress={() => open(player.uid)}
        />
      ))}
      {players && count !== undefined && count > players.length && (
        <ClubActionRow label={`Voir les ${count} joueurs`} onPress={seeAll} />
      )}
    </>
  );
}

/**
 * Receives `coaches` as finished text: either the coach names or the prompt to assign one.
 */
function Sections({ playerCount, coaches }: { playerCount: number | undefined; coaches: string }) {
  const nav = useClubShellNav();
  // The first entry of each tuple is both the destination passed to requestNav and the React key,
  // so an id may appear only once. An unknown player count gives no hint, which keeps it distinct
  // from a count of 0.
  const sections: [id: string, label: string, icon: IconName, hint?: string][] = [
    [
      'players',
      'Tous les joueurs',
      'people',
      playerCount === undefined ? undefined : formatCount(playerCount, 'joueur'),
    ],
    ['coaches', 'Coachs', 'school', coaches],
    ['calendar', 'Calendrier', 'calendar'],
    ['matches', 'Matchs', 'trophy'],
    ['trainings', 'Entraînements', 'football'],
    ['communication', 'Communication', 'chat'],
    ['stats', 'Statistiques', 'stats-chart'],
  ];
  return (
    <ClubSectionCard title="Sections">
      {sections.map(([id, label, icon, hint]) => (
        <ClubActionRow key={id} label={label} icon={icon} hint={hint} onPress={() => nav?.requestNav(id)} />
      ))}
    </ClubSectionCard>
  );
}

/**
 * Equal flex makes the two tiles share the row's width evenly.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: clubSpace.sm },
  tile: { flex: 1 },
});

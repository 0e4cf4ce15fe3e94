/*
 * Shows the club's players beside the page of the selected one, and lets the staff answer requests
 * to join. The selection lives in the shell's navigation: a tap on a card or a request sets the
 * uid there, and the detail opens from it. The list pane takes club data from the workspace,
 * passes it to usePlayerList for search, filter and paging, and gives useMembershipAnswers a
 * refresh to run after each answer. Requests, invitations and roster then go into a single list as
 * three sections.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ROLE_LABELS } from '@/core/roles';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import type { ListSection } from '@/design/list/listLines';
import { useMembersLink } from '@/features/clubs/useMembersLink';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubSearchField } from '@/kits/club/components/ClubSearchField';
import { ClubSegmentedControl } from '@/kits/club/components/ClubSegmentedControl';
import { ClubShortcuts } from '@/kits/club/components/ClubShortcuts';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { STAGGERED_CARDS } from '@/kits/match/listEntrance';
import { useIsPastFirstFrame } from '@/motion/AfterFirstFrame';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { useReloadOnClose } from '@/navigation/screens/useReloadOnClose';
import type { RosterPlayer } from '@/services/clubs/clubRoster';
import { ClubListHeading } from '../components/ClubListHeading';
import { clubPlaceholder } from '../components/clubPlaceholder';
import { useCardColumns } from '../components/useCardColumns';
import { ClubPlayerDetailScreen } from './ClubPlayerDetailScreen';
import { ClubPlayersPendingHero } from './ClubPlayersPendingHero';
import { ClubPlayersPendingRow } from './ClubPlayersPendingRow';
import { ClubRosterPlayerCard } from './ClubRosterPlayerCard';
import type { PendingMembershipEntry } from './playersList';
import { useMembershipAnswers } from './useMembershipAnswers';
import { usePlayerList } from './usePlayerList';

const FILTERS = [
  { id: 'all', label: 'Tous' },
  { id: 'active', label: 'Actifs' },
  { id: 'pending', label: 'En attente' },
] as const;

/**
 * Two shapes share one list, so whatever receives a row has to tell them apart with isWaiting
 * first.
 */
type Row = RosterPlayer | PendingMembershipEntry;

/**
 * Rests on a roster player having no `name` key of its own. If one were added, its row would be
 * taken for a request and renderPlayer would draw nothing.
 */
const isWaiting = (row: Row): row is PendingMembershipEntry => 'name' in row;
/**
 * A waiting row is keyed by its membership, because its `player` may be undefined and one person
 * could have more than one entry.
 */
const keyOf = (row: Row): string => (isWaiting(row) ? row.membership.id : row.player.uid);

/** The club's players and the requests to join it, with the page of the one who is selected. */
export function ClubPlayersScreen() {
  const nav = useClubShellNav();
  const playerUid = nav?.selectedPlayerUid;
  // Serves only as the key of the list pane; the number itself is shown nowhere.
  const [noticesFollowed, setNoticesFollowed] = useState(0);
  // Deselects the player as well, so the renewed list isn't left beside an old detail. The updater
  // form counts correctly even if the callback stems from an earlier render.
  useMembersLink(() => {
    nav?.setSelectedPlayerUid(undefined);
    setNoticesFollowed(count => count + 1); // opens the list anew, which reads the club
  });
  const close = () => nav?.setSelectedPlayerUid(undefined);
  // With the uid as key, choosing another player mounts a new detail page, so no state of the
  // previous one carries over.
  return (
    <ListBesideDetail
      detail={playerUid ? <ClubPlayerDetailScreen key={playerUid} playerUid={playerUid} onBack={close} /> : undefined}
      onBack={close}
      empty={<ListEmptyPanel icon="person" title="Joueurs" subtitle="Choisissez un joueur." />}
    >
      <PlayerListPane key={noticesFollowed} />
    </ListBesideDetail>
  );
}

/** The cards take a while to render, so the tap is answered with the title first. */
const PlayerListPane = () =>
  useIsPastFirstFrame() ? (
    <PlayerList />
  ) : (
    <ClubChapterScroll>
      <ClubBrandHeader isPaneTitle title="Joueurs" />
    </ClubChapterScroll>
  );

/**
 * Search text and filter live in the hooks called here, so a remount of the pane resets both.
 */
function PlayerList() {
  const nav = useClubShellNav();
  const workspace = useClubWorkspace();
  const { club, teams, refreshing, error } = workspace;
  const list = usePlayerList(workspace);
  const { requests, invitations, filter, setFilter, refresh } = list;
  // `refresh` resolves to an array, while the hook wants a promise of nothing; the wrapper drops
  // the result but still waits for it, so the answer ends only after the data is read again.
  const { approve, reject, isAnswering, dialog } = useMembershipAnswers(async () => void (await refresh()));
  useReloadOnClose(refresh);
  const columns = useCardColumns();
  // Undefined when there is no shell navigation; the calls through `?.` then do nothing.
  const open = nav?.setSelectedPlayerUid;
  const clubName = club?.name;

  // Draws the roster only; waiting rows have their own renderer in their sections. Cards from
  // position STAGGERED_CARDS on get no index and so appear without an entrance. The callback keeps
  // its identity until the club's name, the teams or the opener change.
  const renderPlayer = useCallback(
    (row: Row, index: number) =>
      isWaiting(row) ? null : (
        <ClubRosterPlayerCard
          {...row}
          teamName={teams.find(({ id }) => id === row.membership?.team_id)?.name}
          clubName={clubName}
          index={index < STAGGERED_CARDS ? index : undefined}
          onPress={() => open?.(row.player.uid)}
        />
      ),
    [clubName, teams, open],
  );

  // Serves requests and invitations alike; what differs is whether the two answers are passed on.
  function renderRequest(row: Row) {
    if (!isWaiting(row)) return null;
    const { membership, player, name } = row;
    // usePlayerList sorts the entries into sections with isInvitation, while this reads the field
    // itself. The two must agree, or an entry under the invitations would show answer buttons.
    const isRequest = !membership.invited_by_uid;
    // The role appears only once the person's record is loaded and isn't 'player'. Opening goes by
    // the membership's uid, which is there even without that record.
    return (
      <ClubPlayersPendingRow
        name={name}
        role={player && player.role !== 'player' ? ROLE_LABELS[player.role] : undefined}
        teamHint={teams.find(({ id }) => id === membership.team_id)?.name}
        busy={isAnswering(membership)}
        onOpen={() => open?.(membership.player_uid)}
        onApprove={isRequest ? () => approve(membership) : undefined}
        onReject={isRequest ? () => reject(membership) : undefined}
      />
    );
  }

  const showPending = () => setFilter('pending');
  const invite = () => nav?.openCreate('invite_member');
  // True for a roster without rows while it loads, or when no waiting entries are shown either.
  // With 2 requests on screen and a loaded roster of 0 it is false, so the invitation to add
  // members doesn't appear under them.
  const isEmpty = list.roster.length === 0 && (list.loading || !list.showsWaiting);
  // Waiting entries come before the roster. Their sections follow the filter but not the search,
  // which narrows the roster alone. When nothing is found, a search gets a short line, and an
  // empty club the panel with its invite button.
  const sections: ListSection<Row>[] = [
    {
      key: 'waiting',
      heading: <ClubListHeading title="Adhésions à traiter" count={requests.length} />,
      rows: list.showsWaiting ? requests : [],
      renderRow: renderRequest,
    },
    {
      key: 'invited',
      heading: <ClubListHeading title="Invitations envoyées" count={invitations.length} />,
      rows: list.showsWaiting ? invitations : [],
      renderRow: renderRequest,
    },
    {
      key: 'roster',
      heading: isEmpty ? undefined : <ClubListHeading title="Effectif" count={list.playerCount} />,
      rows: list.roster,
      empty: !isEmpty ? undefined : list.isSearch ? (
        <ClubText muted>Aucun résultat</ClubText>
      ) : (
        <ClubEmptyState
          icon="people"
          title="Aucun joueur pour l’instant"
          body="Invitez des licenciés ou validez les demandes d’adhésion. Pas de dossier médical ici."
          actionLabel="Inviter un membre"
          onAction={invite}
        />
      ),
    },
  ];
  // A placeholder for the workspace takes the place of the whole list; it is checked after the
  // hooks so that they run in the same order on each render. An error of the club goes before one
  // of the list. `dialog` has to be rendered here, since approving waits for the team chosen in
  // it. The hero is left out under 'pending', where its buttons would lead to the view already
  // open.
  return (
    clubPlaceholder(workspace) ?? (
      <ClubList
        refreshInCorner
        columns={columns}
        source={{ loading: list.loading, error: error ?? list.error, refresh, refreshing, more: list.more }}
        keyOf={keyOf}
        renderRow={renderPlayer}
        sections={sections}
        header={
          <View style={styles.header}>
            {dialog}
            <ClubBrandHeader isPaneTitle title="Joueurs" subtitle={list.subtitle} />
            <ClubShortcuts
              shortcuts={[
                { label: 'Équipes', icon: 'football', onPress: () => nav?.requestNav('teams') },
                { label: 'Inviter', icon: 'mail', onPress: invite },
                { label: 'Créer', icon: 'add', onPress: () => nav?.openCreate('player') },
              ]}
            />
            {filter !== 'pending' && (
              <ClubPlayersPendingHero
                count={requests.length}
                previewNames={requests.map(({ name }) => name)}
                onReview={showPending}
                onFilterPending={showPending}
              />
            )}
            <ClubSearchField placeholder="Rechercher un joueur…" value={list.query} onChangeText={list.setQuery} />
            <ClubSegmentedControl options={FILTERS} value={filter} onChange={setFilter} />
          </View>
        }
      />
    )
  );
}

const styles = StyleSheet.create({ header: { gap: clubSpace.md } });

/*
 * Lists players with a search field, filter chips and a bookmark on each row. usePlayerSearch owns
 * the query, the choice and the results; this screen passes its setters to the search bar and the
 * chips, and its rows to List. Following a player goes through useSupporterPlayerFollow, started
 * by `run` from useCommand. The rest of the screen works out the wording, which depends on whether
 * the viewer sees only their own profile, whether anything narrows the list, and which theme is
 * active.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { SearchBar } from '@/design/SearchBar';
import { spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { formatCount, plural } from '@/i18n/format';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { PlayerFilterChips } from './PlayerFilterChips';
import { PlayerRowCard } from './PlayerRowCard';
import { type FoundPlayer, usePlayerSearch } from './usePlayerSearch';
import { useSupporterPlayerFollow } from './useSupporterPlayerFollow';

interface Props {
  onBack: () => void;
  onSelectPlayer: (player: PublicUser) => void;
  initialQuery?: string;
}

const keyOf = ({ user }: FoundPlayer) => user.uid;

/**
 * Header text for a player who sees nobody but themselves while no query or filter is set.
 */
const OWN_ONLY = {
  title: 'Votre profil joueur',
  body: 'Seul votre compte est visible pour le moment. Les autres joueurs apparaîtront ici après inscription.',
};
const ALL_REAL = {
  title: 'Profils inscrits sur Korvel',
  body: 'Cherchez par nom, par poste ou par ville.',
};

/** The directory of players. */
export function PlayersListScreen({ onBack, onSelectPlayer, initialQuery = '' }: Props) {
  const { profile: viewer } = useAuth();
  const { isWoman } = useThemedScreen();
  const search = usePlayerSearch(viewer, initialQuery);
  // The default lets the length and index reads below work before there are results. List is given
  // `search.found` itself, without the default, so an undefined result still reaches it as
  // undefined and not as an empty list.
  const { isStaff, isFiltered, found = [] } = search;
  const { isFollowingPlayer, togglePlayer } = useSupporterPlayerFollow(viewer);
  const { run } = useCommand();
  // Taken out as a plain string so that `renderRow` depends on the uid and is not rebuilt when the
  // profile object changes but the uid does not.
  const viewerUid = viewer?.uid;

  // A player is in every list of their own, also when a search finds nobody.
  const isOwnOnly = viewer?.role === 'player' && found.length === 1 && found[0]?.user.uid === viewer.uid;
  // True when a query or filter could be the reason for an empty list. It selects "Aucun résultat"
  // over "Annuaire vide", and a query of spaces does not count.
  const noneFound = isFiltered || search.query.trim() !== '';
  // A search that leaves just the viewer's own row says nothing about the directory as a whole, so
  // the own-profile text needs an unfiltered list. The subtitle further down goes by `isOwnOnly`
  // alone.
  const { title, body } = isOwnOnly && !noneFound ? OWN_ONLY : ALL_REAL;

  // Memoised so that List gets the same function until something a row depends on changes.
  // `isFollowingPlayer` must stay among the dependencies, or the bookmarks could show an old
  // state.
  const renderRow = useCallback(
    ({ user, opportunity }: FoundPlayer) => {
      // The viewer's own row gets no bookmark action, and so shows a chevron instead. Without a
      // viewer, `viewerUid` is undefined and no row counts as own.
      const isOwn = user.uid === viewerUid;
      return (
        <PlayerRowCard
          user={user}
          isOwnProfile={isOwn}
          scoutingScore={opportunity?.score}
          scoutingLabel={opportunity?.label}
          bookmarked={isFollowingPlayer(user.uid)}
          onBookmark={isOwn ? undefined : () => void run({ row: user.uid }, () => togglePlayer(user))}
          onPress={() => onSelectPlayer(user)}
        />
      );
    },
    [viewerUid, isFollowingPlayer, togglePlayer, run, onSelectPlayer],
  );

  // Counts the rows found so far, and is 0 while there are none, which hides the count line and
  // gives the neutral subtitle.
  const count = found.length;
  return (
    <TabScreenShell
      flat
      caption="Annuaire"
      title={isWoman ? 'Joueuses' : 'Joueurs'}
      subtitle={
        isOwnOnly
          ? 'Votre compte Korvel'
          : count > 0
            ? formatCount(count, 'profil(s) actif(s)')
            : 'Recherche et filtres'
      }
      left={<ScreenBackButton onPress={onBack} />}
    >
      <List
        source={search.source}
        rows={search.found}
        keyOf={keyOf}
        refreshInCorner
        header={
          <View style={styles.header}>
            <KorvelSurface variant="module" style={styles.card}>
              <KorvelText variant="section">{title}</KorvelText>
              <KorvelText variant="caption">{body}</KorvelText>
            </KorvelSurface>
            <View style={styles.search}>
              <SearchBar
                embedded
                placeholder="Nom, poste, ville…"
                value={search.query}
                onChangeText={search.setQuery}
              />
            </View>
            <PlayerFilterChips
              viewer={viewer}
              isStaff={isStaff}
              choice={search.choice}
              onChange={search.change}
              onReset={isFiltered ? search.reset : undefined}
            />
            {count > 0 && (
              <KorvelText variant="caption" role="status">
                {`${count} ${plural(count, 'profil')}${isStaff ? ' · Tri Opportunity Score' : ''}`}
              </KorvelText>
            )}
          </View>
        }
        empty={
          <ListEmptyPanel
            icon="people"
            title={noneFound ? 'Aucun résultat' : 'Annuaire vide'}
            subtitle={emptyText(isWoman, noneFound)}
          />
        }
        renderRow={renderRow}
      />
    </TabScreenShell>
  );
}

/**
 * Separates "nobody matches" from "nobody has signed up", each in the feminine or masculine form.
 */
function emptyText(isWoman: boolean, noneFound: boolean): string {
  if (noneFound) return `${isWoman ? 'Aucune joueuse' : 'Aucun joueur'} ne correspond à vos critères.`;
  return isWoman ? 'Aucune joueuse inscrite pour le moment.' : 'Aucun joueur inscrit pour le moment.';
}

const styles = StyleSheet.create({
  header: { gap: spacing.md },
  card: { gap: spacing.xs, padding: spacing.lg },
  search: { flexDirection: 'row' },
});

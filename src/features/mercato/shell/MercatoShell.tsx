/*
 * Picks the home that fits the viewer and connects it to its data and to the pages opened over it.
 * The resolved line, the space and the optional scope feed useMercatoHome, which yields posts,
 * search and stats, while useMercatoPages holds the stack of open pages and the checks before
 * opening one. Both homes take the same `shared` props and are rendered as children of
 * MercatoPageStack. The search text lives in useMercatoHome, so choosing a club on a page can
 * filter the list underneath.
 */
import { useMemo } from 'react';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { useTranslation } from '@/i18n/LocaleProvider';
import { lazyScreens } from '@/navigation/lazyScreens';
import { useTabCommands } from '@/navigation/tabNavigation';
import { getMercatoExperienceConfig } from '../mercatoExperience';
import type { MercatoPostScope } from '../posts/postScope';
import { HomeHeaderButton } from './HomeHeaderButton';
import { resolveMercatoLine } from './homePosts';
import { MercatoPageStack } from './MercatoPageStack';
import { useMercatoHome } from './useMercatoHome';
import { useMercatoPages } from './useMercatoPages';

const { CandidatureScreen } = lazyScreens(() => import('../candidature/CandidatureScreen'));
const { MercatoStaffHome } = lazyScreens(() => import('../staff/MercatoStaffHome'));

interface Props {
  /** Undefined for a guest. */
  profile?: User;
  /**
   * Left undefined, the active line decides; 'pro' on an amateur line turns both posts and config
   * to 'pro_player'.
   */
  postScope?: MercatoPostScope;
  onBack?: () => void;
}

/** The home of a player, or of everybody else, and the pages over it. */
export function MercatoShell({ profile, postScope, onBack }: Props) {
  const { t } = useTranslation();
  const { productLine, playerSegment } = useAppTheme();
  const { appSpace, setAppSpace } = useAppSpace();
  const { isEnabled } = usePlatformFeatureFlags();
  const { openProfile } = useTabCommands();
  const line = resolveMercatoLine(productLine, postScope);
  const home = useMercatoHome(line, appSpace, postScope);
  const isPlayer = profile?.role === 'player';
  const { pages, open, openAt, closeAt, ...commands } = useMercatoPages(profile);

  const hasStages = isEnabled('stages');
  // Dropping the 'stages' tile here also removes the stages entry in ToolsPage, which looks for
  // its tools among these quick tiles.
  const config = useMemo(() => {
    const all = getMercatoExperienceConfig(line, profile?.role, appSpace, t, playerSegment);
    return hasStages ? all : { ...all, quickTiles: all.quickTiles.filter(({ id }) => id !== 'stages') };
  }, [line, profile?.role, appSpace, t, playerSegment, hasStages]);

  const shared = {
    config,
    onBack,
    error: home.error,
    search: home.search,
    onSearchChange: home.setSearch,
    // Depth 0 clears the whole stack first, so the chosen post lies directly over the home
    // whatever was open before.
    onSelectPost: (postId: string) => openAt(0, { view: 'post_detail', postId }),
    onQuickTile: commands.openTile,
  };

  // The player home receives no stats, so it waits for and reloads the posts alone; the staff home
  // uses the combined loading and refresh. Its player search passes no text of its own, so the
  // current search is filled in here.
  return (
    <MercatoPageStack
      profile={profile}
      pages={pages}
      openAt={openAt}
      openPost={commands.createPost}
      openStage={commands.createStage}
      closeAt={closeAt}
      onCreated={() => {
        // The list is found by its place, second from the top, so this must run while the creating
        // page is still open. The home is not in the stack and needs its own reload.
        commands.refreshBelow();
        void home.refreshPosts();
      }}
      onSelectClub={({ name }) => {
        // Club names are among the searched fields, so with the stack emptied the home shows the
        // posts matching that club.
        home.setSearch(name);
        closeAt(0);
      }}
    >
      {isPlayer ? (
        <CandidatureScreen
          {...shared}
          profile={profile}
          loading={home.loadingPosts}
          posts={home.posts}
          emptyMessage={
            home.search.trim()
              ? config.postsEmptyFiltered
              : home.spacePosts.length > 0
                ? config.postsEmptySpace
                : config.postsEmptyAll
          }
          productLine={productLine}
          onOpenApplications={() => openProfile('applications')}
          onSearchPlayers={commands.searchPlayers}
          onRefresh={home.refreshPosts}
        />
      ) : (
        <MercatoStaffHome
          {...shared}
          profile={profile}
          stats={home.stats}
          loading={home.loading}
          onRefresh={home.refresh}
          filteredPosts={home.posts}
          spacePosts={home.spacePosts}
          headerRight={
            config.showFavoritesHeader ? (
              <HomeHeaderButton icon="bookmark" label="Mes favoris" onPress={commands.openFavorites} />
            ) : (
              <HomeHeaderButton
                icon="football"
                label="Journées détection"
                onPress={() => open({ view: 'detections' })}
              />
            )
          }
          showSpaceBanner={productLine === 'amateur'}
          onOpenMenHub={() => void setAppSpace('men')}
          onOpenWomenHub={() => void setAppSpace('women')}
          onOpenUnderU13Hub={() => void setAppSpace('under_u13')}
          onFavorites={commands.openFavorites}
          onStaff={commands.openStaff}
          onCreatePost={commands.createPost}
          onSearchPlayers={() => commands.searchPlayers(home.search)}
        />
      )}
    </MercatoPageStack>
  );
}

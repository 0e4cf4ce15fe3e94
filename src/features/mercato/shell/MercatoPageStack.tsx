/*
 * Turns the list of open pages into nested layers over the mercato's home. `Layers` calls itself
 * once per page and wraps each in the one below it, so lower pages stay mounted while higher ones
 * are read. `Page` checks the feature flag and `renderPage` picks the screen, giving it callbacks
 * bound to its depth. Opening and closing never change anything here: they go to the caller
 * through `openAt` and `closeAt`, and come back as new `pages`.
 */
import type { PropsWithChildren, ReactElement } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import type { Club } from '@/core/records/club';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { FeatureDisabledPanel } from '@/design/FeatureDisabledPanel';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { PageFrame } from '@/design/page/Page';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useTabCommands } from '@/navigation/tabNavigation';
import { openContactConversation } from '@/services/messages/openContactConversation';
import type { MercatoPage, MercatoPages } from './mercatoPages';

/**
 * Each screen's module is named inside a function, so its import starts only when that function is
 * called. The destructured name has to be the one that the module exports.
 */
const { PlayersListScreen } = lazyScreens(() => import('@/features/directory/players/PlayersListScreen'));
const { MemberProfileScreen } = lazyScreens(() => import('@/features/directory/profiles/MemberProfileScreen'));
const { CoachesListScreen } = lazyScreens(() => import('@/features/directory/staff/CoachesListScreen'));
const { TalentRadarScreen } = lazyScreens(() => import('@/features/directory/players/TalentRadarScreen'));
const { PlayerCompareScreen } = lazyScreens(() => import('@/features/directory/players/PlayerCompareScreen'));
const { ClubsListScreen } = lazyScreens(() => import('@/features/clubs/ClubsListScreen'));
const { CreateClubScreen } = lazyScreens(() => import('@/features/clubs/CreateClubScreen'));
const { DetectionEventsScreen } = lazyScreens(() => import('@/features/events/DetectionEventsScreen'));
const { RecruitmentPostScreen } = lazyScreens(() => import('../posts/RecruitmentPostScreen'));
const { CreateRecruitmentPostScreen } = lazyScreens(() => import('../posts/CreateRecruitmentPostScreen'));
const { FavoritesListScreen } = lazyScreens(() => import('../favorites/FavoritesListScreen'));
const { StagesListScreen } = lazyScreens(() => import('../stages/StagesListScreen'));
const { StageDetailScreen } = lazyScreens(() => import('../stages/StageDetailScreen'));
const { CreateStageScreen } = lazyScreens(() => import('../stages/CreateStageScreen'));

/**
 * Shown beside a list of stages while none is chosen. Built once, as it depends on no props.
 */
const CHOOSE_STAGE = <ListEmptyPanel icon="calendar" title="Stages" subtitle="Choisissez un stage." />;
const CHOOSE_PROFILE = <ListEmptyPanel icon="person" title="Profils" subtitle="Choisissez un profil." />;

interface Actions {
  /** Undefined for a guest. */
  profile?: User;
  /**
   * `depth` is the place that the new page takes in the list, counted from 0 for the page directly
   * over the home.
   */
  openAt: (depth: number, page: MercatoPage) => void;
  /**
   * `depth` is the place of the page that closes, not of the one below it.
   */
  closeAt: (depth: number) => void;
  /** Left out for those who may not publish. */
  openPost?: () => void;
  openStage?: () => void;
  /** After something was made that the home or the page below lists. */
  onCreated: () => void;
  onSelectClub: (club: Club) => void;
}

interface ProfilePageProps extends Pick<Actions, 'profile'> {
  uid: string;
  onBack: () => void;
}

/** Somebody's profile, whose button opens a conversation in the messages tab or tells why it can't. */
function ProfilePage({ profile, uid, onBack }: ProfilePageProps) {
  const { t } = useTranslation();
  const { promptLogin } = useRequireAuth();
  const openChat = useWhileOnScreen(useTabCommands().openChat);
  const { run } = useCommand();
  // A guest is asked to log in and no conversation is opened. For a member the work runs as a
  // command, so its failure is handled there and not by the profile screen.
  const contact = (user: PublicUser) => {
    if (!profile) promptLogin(t('mercato.auth.contactProfile'));
    else void run({ row: 'contact' }, () => openContactConversation(profile, user, user.display_name, openChat));
  };
  return <MemberProfileScreen uid={uid} onBack={onBack} onContact={contact} />;
}

interface PageProps {
  page: MercatoPage;
  /** How many pages are below it. */
  depth: number;
  context: Actions;
}

/**
 * A page at depth 1 opens the next at 2 and closes itself at 1. Pages that need an account return
 * undefined for a guest. This is a plain function and not a component, so `Page` can see that
 * undefined and replace it.
 */
function renderPage({ page, depth, context }: PageProps): ReactElement | undefined {
  const open = (above: MercatoPage) => context.openAt(depth + 1, above);
  const onBack = () => context.closeAt(depth);
  const { profile, openPost, openStage, onCreated, onSelectClub } = context;
  // Anyone whose role isn't "player" opens as staff. Both views lead to the same profile page, but
  // the view is part of the page's identity in the stack.
  const openPerson = ({ uid, role }: Pick<PublicUser, 'uid' | 'role'>) =>
    open({ view: role === 'player' ? 'player_profile' : 'staff_profile', uid });
  switch (page.view) {
    case 'players':
      return <PlayersListScreen initialQuery={page.query} onBack={onBack} onSelectPlayer={openPerson} />;
    case 'player_profile':
    case 'staff_profile':
      return <ProfilePage profile={profile} uid={page.uid} onBack={onBack} />;
    case 'staff':
      return <CoachesListScreen onBack={onBack} onSelect={openPerson} onCreatePost={openPost} />;
    case 'clubs':
      // Without a profile the creation callback is undefined, so a guest's list gets no way to
      // open that form.
      return (
        <ClubsListScreen
          onBack={onBack}
          onCreateClub={profile && (() => open({ view: 'create_club' }))}
          onSelectClub={onSelectClub}
        />
      );
    case 'create_club':
      return profile && <CreateClubScreen profile={profile} onBack={onBack} onCreated={onCreated} />;
    case 'create_post':
      return profile && <CreateRecruitmentPostScreen profile={profile} onBack={onBack} onCreated={onCreated} />;
    case 'post_detail':
      return (
        <RecruitmentPostScreen
          postId={page.postId}
          profile={profile}
          onBack={onBack}
          onViewPlayer={uid => open({ view: 'player_profile', uid })}
        />
      );
    case 'favorites':
      return <FavoritesListScreen onBack={onBack} onSelectUser={openPerson} />;
    case 'stages':
      return (
        <StagesListScreen
          profile={profile}
          onBack={onBack}
          onSelectStage={stageId => open({ view: 'stage_detail', stageId })}
          onCreateStage={openStage}
        />
      );
    case 'stage_detail':
      return (
        <StageDetailScreen
          stageId={page.stageId}
          profile={profile}
          onBack={onBack}
          onViewPlayer={uid => open({ view: 'player_profile', uid })}
        />
      );
    case 'create_stage':
      return profile && <CreateStageScreen profile={profile} onBack={onBack} onCreated={onCreated} />;
    case 'talent_radar':
      return profile && <TalentRadarScreen viewer={profile} onBack={onBack} onSelectPlayer={openPerson} />;
    case 'compare':
      // Looking for players from a comparison opens the directory above it with an empty search,
      // so the comparison stays mounted below.
      return (
        profile && (
          <PlayerCompareScreen
            viewer={profile}
            onBack={onBack}
            onSelectPlayer={openPerson}
            onFindPlayers={() => open({ view: 'players', query: '' })}
          />
        )
      );
    case 'detections':
      return <DetectionEventsScreen onBack={onBack} />;
  }
}

/**
 * Names every view that the "stages" flag governs; a new stage view has to be added here to be
 * covered by it.
 */
const isStagePage = ({ view }: MercatoPage) => view === 'stages' || view === 'stage_detail' || view === 'create_stage';

function Page(props: PageProps) {
  const { isEnabled } = usePlatformFeatureFlags();
  // Tested when the page is drawn, so it holds however the page was reached. The replacement keeps
  // a title and a way back, which closes this page alone.
  if (isStagePage(props.page) && !isEnabled('stages'))
    return (
      <PageFrame title="Stages" onBack={() => props.context.closeAt(props.depth)}>
        <FeatureDisabledPanel flag="stages" />
      </PageFrame>
    );
  return renderPage(props) ?? null;
}

/**
 * Views whose next page is shown beside them. Those left out, such as the clubs list, are covered
 * by what they open.
 */
const LISTS: readonly MercatoPage['view'][] = ['players', 'staff', 'favorites', 'talent_radar', 'stages'];

interface LayersProps extends PropsWithChildren {
  pages: MercatoPages;
  depth: number;
  context: Actions;
}

/**
 * Pages stay mounted below those that they open: a directory keeps its search and its place while a profile is read. In
 * a wide window, what was chosen in a list stands beside it.
 */
function Layers({ pages, depth, context, children }: LayersProps) {
  // Undefined beyond the last page, which ends the recursion.
  const page = pages[depth];
  const close = () => context.closeAt(depth);
  // The key is the page's whole content: choosing another player at the same depth mounts a fresh
  // profile, while an equal page keeps its state. The page is handed down as the child of the next
  // layer, which decides how it stands with what it opens.
  const pushed = page && (
    <Layers key={JSON.stringify(page)} pages={pages} depth={depth + 1} context={context}>
      <Page page={page} depth={depth} context={context} />
    </Layers>
  );
  // Undefined at depth 0, where the children are the home itself.
  const below = pages[depth - 1];
  // With a directory and a profile open, depth 0 pushes the directory over the home. At depth 1
  // `below` is the directory, so the profile becomes the detail beside it. Depth 2 finds no page
  // and draws the profile alone.
  if (below && LISTS.includes(below.view))
    return (
      <ListBesideDetail detail={pushed} onBack={close} empty={below.view === 'stages' ? CHOOSE_STAGE : CHOOSE_PROFILE}>
        {children}
      </ListBesideDetail>
    );
  // The home lists posts; whatever else it opens covers it.
  const isPost = page?.view === 'post_detail';
  // Over the home a post goes to the side by side layout, and any other page is pushed on the
  // stack. The home keeps its `ListBesideDetail` wrapper even when no post is open, so its place
  // in the tree, and with it its state, doesn't change when one opens.
  return (
    <ScreenStack onBack={close} pushed={isPost ? undefined : pushed}>
      {below ? (
        children
      ) : (
        <ListBesideDetail detail={isPost ? pushed : undefined} onBack={close}>
          {children}
        </ListBesideDetail>
      )}
    </ScreenStack>
  );
}

/** The mercato's home, with the pages that are open over it. */
export function MercatoPageStack({
  pages,
  children,
  ...actions
}: PropsWithChildren<Actions & { pages: MercatoPages }>) {
  // Starts at depth 0 with the home as the lowest layer; the remaining props travel down as one
  // context for all pages.
  return (
    <Layers pages={pages} depth={0} context={actions}>
      {children}
    </Layers>
  );
}

/*
 * Puts the match area's chapters into one pager, under an offline banner and, where the layout
 * calls for it, a hero. The router's props meet three pieces of local state here: the active
 * chapter, the list filters and the pull spinner. They are merged into one `page` object for
 * whichever page is drawn, while the pager gets the active chapter, the badges and a callback that
 * reports a new chapter. The calendar is imported directly; the other pages come through
 * `lazyScreens` and are prefetched once the calendar has loaded.
 */
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { MatchChapterId } from '@/design/chapters/chapters';
import { filterJoueurMatchChapters, normalizeJoueurMatchChapter } from '@/design/chapters/joueurMatchChapters';
import { ImmersivePoleHero } from '@/design/ImmersivePoleHero';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import { useTabCommands } from '@/navigation/tabNavigation';
import { afterTap } from '@/platform/afterTap';
import { isInMatchWindow } from '@/services/events/eventRules';
import { OfflineCacheBanner } from '../OfflineCacheBanner';
import { CalendarPage } from './CalendarPage';
import { MatchHomeFrame, useHomeLayout } from './MatchHomeFrame';
import { MatchPager } from './MatchPager';
import type { MatchHomeProps, MatchPageProps } from './matchHomeProps';
import { useHomeFilters } from './useHomeFilters';

const REFRESH_SPINNER_MS = 400;
const DAILY_QUEST = { id: 'daily-match', xp: 25, stars: 1 };

const { CentrePage } = lazyScreens(() => import('./CentrePage'));
const { StatsPage } = lazyScreens(() => import('./StatsPage'));
const { ConvocationsPage } = lazyScreens(() => import('./ConvocationsPage'));
/**
 * One import serves three pages, so opening one of them brings the module that the other two need.
 */
const { FriendliesPage, TournamentsPage, CompetitionsPage } = lazyScreens(() => import('./encounterPages'));

const PAGES: readonly { id: MatchChapterId; Page: ComponentType<MatchPageProps> }[] = [
  { id: 'calendrier', Page: CalendarPage },
  { id: 'centre', Page: CentrePage },
  { id: 'stats', Page: StatsPage },
  { id: 'convocations', Page: ConvocationsPage },
  { id: 'amicaux', Page: FriendliesPage },
  { id: 'tournois', Page: TournamentsPage },
  { id: 'competitions', Page: CompetitionsPage },
];
const GAME_PAGES = filterJoueurMatchChapters(PAGES);

/** The user's swipe wins until a link requests another chapter. */
function useActiveChapter({ initialChapter = 'calendrier', chapterCalls }: MatchHomeProps, gameMode: boolean) {
  const asked = gameMode ? normalizeJoueurMatchChapter(initialChapter) : initialChapter;
  // Joined to a string so that requests compare by value: 'stats', 2 and false give
  // 'stats,2,false'. A link to the same chapter still counts as a new request if `chapterCalls`
  // has changed.
  const request = [initialChapter, chapterCalls, gameMode].join();
  const [turned, turn] = useState({ request, chapter: asked });
  // Set during rendering and not in an effect: React drops this output and renders again at once,
  // so the previous chapter isn't shown for a frame. The request is stored with the chapter, or
  // the condition would stay true and loop.
  if (turned.request !== request) turn({ request, chapter: asked });
  // Keeps `request` as it was, so a swipe isn't taken for an outdated request and undone at the
  // next render.
  return [turned.chapter, (chapter: MatchChapterId) => turn(before => ({ ...before, chapter }))] as const;
}

/** The spinner only acknowledges the pull; the lists show the results and errors. */
function usePullToRefresh(reload: () => void) {
  const [refreshing, setRefreshing] = useState(false);
  useEffect(() => {
    if (!refreshing) return;
    const timer = setTimeout(() => setRefreshing(false), REFRESH_SPINNER_MS);
    return () => clearTimeout(timer);
  }, [refreshing]);
  function onRefresh() {
    // A second pull within the 400 ms reloads again but doesn't restart the timer, as the state is
    // already true.
    setRefreshing(true);
    reload();
  }
  return { refreshing, onRefresh };
}

/**
 * The progress provider grants it once a day, however often it is claimed. A component, so that a player's progress
 * doesn't render the chapters again.
 */
function DailyQuest() {
  const progress = useJoueurProgress();
  const isReady = progress?.ready === true;
  // Reads the latest `progress` without making it a dependency, so the effect runs when `ready`
  // turns true and not at each change of progress.
  const claim = useEffectEvent(() => progress?.claimDaily(DAILY_QUEST.id, DAILY_QUEST.xp, DAILY_QUEST.stars));
  useEffect(() => {
    if (isReady) void claim();
  }, [isReady]);
  return null;
}

function Hero({ weekCount, canManageEvents, onOrganize, onPropose, onSearch }: MatchHomeProps & { weekCount: number }) {
  const { t } = useTranslation();
  // Managers organise and others propose; when that callback is undefined, searching moves up to
  // be the primary action.
  const onBegin = canManageEvents ? onOrganize : onPropose;
  const actions = onBegin
    ? {
        primaryLabel: canManageEvents ? 'Organiser' : 'Proposer',
        onPrimaryPress: onBegin,
        secondaryLabel: 'Chercher',
        onSecondaryPress: onSearch,
      }
    : { primaryLabel: 'Chercher', onPrimaryPress: onSearch };
  const week = `${weekCount} rendez-vous cette semaine · calendrier, convocations, amicaux.`;
  return (
    <ImmersivePoleHero
      compact
      showPitch={false}
      kicker={t('matchs.caption')}
      title={t('matchs.title')}
      support={weekCount > 0 ? week : t('matchs.subtitle')}
      {...actions}
      mood="dynamic_competitive"
      accentHex={useThemeColors().accent}
      style={styles.hero}
    />
  );
}

/**
 * The chapters of the match area. It owns the active chapter and the filters; the router owns all
 * other state.
 */
export function MatchHomeScreen(props: MatchHomeProps) {
  const { embedded, loadingCalendar } = props;
  const { openAuth } = useTabCommands();
  const { gameMode, isFlat } = useHomeLayout();
  const [activeChapter, onShowChapter] = useActiveChapter(props, gameMode);
  const filters = useHomeFilters(props);
  const pull = usePullToRefresh(props.onRefresh);
  // Prefetch once the first page has loaded, so that a first tap on the rail doesn't wait for the
  // network.
  useEffect(() => {
    if (!loadingCalendar) afterTap(() => void prefetchScreens(PAGES.map(({ Page }) => Page)));
  }, [loadingCalendar]);

  // Adds up the days of the week: counts of 2, 0 and 1 give 3.
  const weekCount = filters.weekDays.reduce((sum, { count }) => sum + count, 0);
  // The order matters: `pull` comes after `props`, so the pages' `onRefresh` is the one that shows
  // the spinner, while the offline banner below calls the router's directly. The pager gets new
  // `render` functions at each render of this screen, which is how the page in sight picks up
  // changed props.
  const page = { ...props, ...filters, ...pull, gameMode, onShowChapter, onLogin: () => openAuth('login') };
  return (
    <MatchHomeFrame embedded={embedded} weekCount={weekCount}>
      {gameMode && <DailyQuest />}
      <OfflineCacheBanner visible={props.fromCache} onRefresh={props.onRefresh} />
      {!isFlat && !embedded && <Hero {...props} weekCount={weekCount} />}
      <MatchPager
        pages={(gameMode ? GAME_PAGES : PAGES).map(({ id, Page }) => ({ id, render: () => <Page {...page} /> }))}
        activeChapter={activeChapter}
        onChapterChange={onShowChapter}
        amicauxBadge={props.matches.filter(({ status }) => status === 'OPEN').length}
        convocationsBadge={props.pendingConvocations.length}
        centreBadge={props.teamEvents.some(event => isInMatchWindow(event)) ? 'Direct' : undefined}
        gameMode={gameMode}
      />
    </MatchHomeFrame>
  );
}

const styles = StyleSheet.create({ hero: { marginHorizontal: spacing.lg, marginBottom: spacing.xs } });

/*
 * Shows the coach's portal, either as one bare chapter inside the coach's shell or as a full tab
 * with its own title, figures and rail. `CoachPortalScreen` reads the data once and hands the same
 * object to whichever chapter is shown. In the free form, `FreePortal` also keeps the selected
 * chapter and lets `useLinkedScreen` push a management or tactics screen over it.
 */
import { type ComponentType, type ReactElement, useEffect, useLayoutEffect, useState } from 'react';
import { canAccessSmartTactics } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { LoadingScreen } from '@/design/LoadingScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachChapterRail } from '@/kits/coach/components/CoachChapterRail';
import { COACH_PORTAL_CHAPTERS, type CoachPortalChapterId } from '@/kits/coach/components/coachPortalChapters';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import { AnimatedRouteContent } from '@/navigation/screens/AnimatedRouteContent';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { usePendingLinks } from '@/navigation/tabNavigation';
import { nextEvents } from '@/services/events/comingEvents';
import { CoachCockpitChapter } from './cockpit/CoachCockpitChapter';
import type { SquadFocus } from './squad/CoachEffectifChapter';
import { useCoachPortal } from './useCoachPortal';

/**
 * Each of these modules is loaded on demand. The cockpit is imported directly because it is the
 * default chapter and is needed at once.
 */
const { CoachPlanningChapter } = lazyScreens(() => import('./planning/CoachPlanningChapter'));
const { CoachEffectifChapter } = lazyScreens(() => import('./squad/CoachEffectifChapter'));
const { CoachMatchsChapter } = lazyScreens(() => import('./matches/CoachMatchsChapter'));
const { CoachPerformanceChapter } = lazyScreens(() => import('./performance/CoachPerformanceChapter'));
const { CoachCommunityChapter } = lazyScreens(() => import('../communication/CoachCommunicationChapter'));
const { TeamManagementScreen } = lazyScreens(() => import('@/features/management/TeamManagementScreen'));
const { SmartTacticsPortalScreen } = lazyScreens(() => import('@/features/tactics/SmartTacticsPortalScreen'));

export interface CoachPortalScreenProps {
  /** Fixes the chapter that is shown. */
  chapter?: CoachPortalChapterId;
  /**
   * Matters only when not embedded; the embedded form has no rail to hide.
   */
  hideRail?: boolean;
  /**
   * True for a pane of the coach's shell, which handles links itself; false for an organizer's home
   * tab.
   */
  embedded?: boolean;
  /**
   * Handed to the shown chapter as `focus`, whichever chapter that is.
   */
  effectifFocus?: SquadFocus;
}

/**
 * The `Record` type makes a chapter id without a component a compile error.
 */
const CHAPTERS: Record<CoachPortalChapterId, ComponentType<CoachPortalChapterProps & { focus?: SquadFocus }>> = {
  cockpit: CoachCockpitChapter,
  planning: CoachPlanningChapter,
  effectif: CoachEffectifChapter,
  matchs: CoachMatchsChapter,
  performance: CoachPerformanceChapter,
  communication: CoachCommunityChapter,
};

/**
 * Gives the animated content the position of each chapter relative to the others, in the
 * catalogue's order.
 */
const CHAPTER_ORDER = COACH_PORTAL_CHAPTERS.map(({ id }) => id);

/** The coach's work, in six chapters that share one reading of the events and the members. */
export function CoachPortalScreen({ embedded = false, ...props }: CoachPortalScreenProps) {
  const portal = useCoachPortal(useSessionProfile());
  const { isKnown } = portal.load;
  // A first tap on another chapter shouldn't wait for the network.
  useEffect(() => {
    // Waits until the portal's data is known, so that the prefetch doesn't compete with the first
    // reading. The two pushed screens are not among the chapters and load when opened.
    if (isKnown) void prefetchScreens(Object.values(CHAPTERS));
  }, [isKnown]);
  // Has to stay below the hooks, which must run in the same order in each render.
  if (!portal.profile) return <LoadingScreen />;
  if (!embedded) return <FreePortal {...props} portal={portal} />;
  const Chapter = CHAPTERS[props.chapter ?? 'cockpit'];
  return <Chapter {...portal} focus={props.effectifFocus} />;
}

type FreeProps = Omit<CoachPortalScreenProps, 'embedded'> & { portal: CoachPortalChapterProps };

/** The portal as a tab of its own, which opens by itself what a link asks for. */
function FreePortal({ chapter, hideRail, effectifFocus, portal }: FreeProps) {
  const { t } = useTranslation();
  const [selected, select] = useState<CoachPortalChapterId>('cockpit');
  const { pushed, close } = useLinkedScreen(portal);
  // A `chapter` from outside wins: a tap on the rail then changes `selected` but not what is
  // shown.
  const shown = chapter ?? selected;
  const Chapter = CHAPTERS[shown];
  const upcoming = nextEvents(portal.events).length;
  const stats = [
    { label: t('coach.portal.stat.upcoming'), value: `${upcoming}` },
    { label: t('coach.portal.stat.roster'), value: `${portal.members.length}` },
  ];
  // The figures are left out when both are 0, so a new team doesn't start with a row of zeros.
  return (
    <ScreenStack pushed={pushed} onBack={close}>
      <TabScreenShell
        caption={t('coach.portal.eyebrow')}
        title={t('coach.portal.title')}
        subtitle={t('coach.portal.subtitle')}
        atmosphere="coach"
        stats={upcoming + portal.members.length > 0 ? stats : undefined}
      >
        {!hideRail && <CoachChapterRail active={shown} onChange={select} />}
        <AnimatedRouteContent routeKey={shown} routeOrder={CHAPTER_ORDER} context="tab">
          <Chapter {...portal} focus={effectifFocus} />
        </AnimatedRouteContent>
      </TabScreenShell>
    </ScreenStack>
  );
}

/** The screen that the last link into the home tab has opened over the portal. */
function useLinkedScreen({ profile, onRefresh }: CoachPortalChapterProps) {
  const { pendingDashboardView, clearPendingDashboard } = usePendingLinks();
  const [opened, open] = useState<'gestion' | 'smart_tactics'>();
  const mayOpenTactics = canAccessSmartTactics(profile);
  // A layout effect, so the linked screen is opened before the portal alone is painted.
  useLayoutEffect(() => {
    // Opens the management screen but returns before the clear, so the 'members' link stays
    // pending. Values other than the three handled here are also left alone.
    if (pendingDashboardView === 'members') return open('gestion');
    if (pendingDashboardView !== 'gestion' && pendingDashboardView !== 'smart_tactics') return;
    if (pendingDashboardView === 'gestion' || mayOpenTactics) open(pendingDashboardView);
    // Cleared even when the coach may not open tactics; otherwise the refused link would stay and
    // open the screen once access changed.
    clearPendingDashboard();
  }, [pendingDashboardView, clearPendingDashboard, mayOpenTactics]);

  function close(): void {
    // Closes first and reads again afterwards without waiting, so the portal is back at once and
    // then takes up what was changed in the pushed screen.
    open(undefined);
    void onRefresh();
  }
  let pushed: ReactElement | undefined;
  if (opened === 'smart_tactics') pushed = <SmartTacticsPortalScreen onBack={close} />;
  else if (opened && profile) pushed = <TeamManagementScreen profile={profile} onBack={close} />;
  return { pushed, close };
}

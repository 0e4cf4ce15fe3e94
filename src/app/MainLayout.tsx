import { type ComponentProps, type PropsWithChildren, useEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { isJoueurPoleProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { AppSpaceProvider } from '@/core/spaces/AppSpaceProvider';
import { BelowStatusBar } from '@/design/statusBarInset';
import { KorvelAiChat } from '@/features/assistants/KorvelAiChat';
import { PoleHelpChatbot } from '@/features/assistants/PoleHelpChatbot';
import { ClubLayerHost } from '@/features/clubs/ClubLayerHost';
import { KorvelCalendarSyncBridge } from '@/features/events/KorvelCalendarSyncBridge';
import { CommunityFeedHost } from '@/features/feed/CommunityFeedHost';
import { FeatureDisabledPanel } from '@/features/guards/lateGuards';
import { KorvelBrainBridge } from '@/features/home/KorvelBrainBridge';
import { KorvelNotificationBridge } from '@/features/messages/KorvelNotificationBridge';
import { prepareFormats } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { COACH_SITE } from '@/kits/coach/look/coachSite';
import { JoueurSessionProvider } from '@/kits/player/JoueurSessionProvider';
import { lateComponent } from '@/navigation/lateComponent';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import type { MainTabKey } from '@/navigation/mainTabs';
import { AnimatedTabContent } from '@/navigation/screens/AnimatedTabContent';
import { followsTabFlags } from '@/navigation/shellTabs';
import { TabBarLayout } from '@/navigation/TabBarLayout';
import { MinorYouthSpaceBridge } from '@/poles/parent/MinorYouthSpaceBridge';
import { JoueurProgressProvider } from '@/poles/player/JoueurProgressProvider';
import { PlayerThemeProvider } from '@/poles/player/PlayerThemeProvider';
import { JoueurDashboardOverlayHost } from '@/poles/player/shell/JoueurDashboardOverlayHost';
import { JoueurGateGuard, useJoueurGateBlocksTabs } from '@/poles/player/shell/JoueurGateGuard';
import { PresidentShellBridgeProvider } from '@/poles/president/PresidentShellBridgeProvider';
import { resolveMainTabScreen } from './tabs/resolveMainTabScreen';
import type { AdminPreview } from './useAdminPreview';
import type { MainTabs } from './useMainTabs';
import { WomanSpaceDefaults } from './WomanSpaceDefaults';

const { CoachAppShell } = lazyScreens(() => import('@/poles/coach/CoachAppShell'));
const { ClubPresidentShellSwitch } = lazyScreens(() => import('@/poles/club/ClubPresidentShellSwitch'));

const previewBanner = lateComponent(async () => (await import('@/admin/AdminPreviewBanner')).AdminPreviewBanner);

/** The other tabs wait this long, so that their scripts don't compete with the first screen's data. */
const FIRST_SCREEN_MS = 1000;

/** Clubs and coaches have shells with a navigation of their own; everybody else has the tab bar. */
function branchOf(role: UserRole | undefined, adminPreviewBypass: boolean): 'club' | 'coach' | 'tabs' {
  if (role === 'club' || adminPreviewBypass) return 'club';
  return role === 'coach' ? 'coach' : 'tabs';
}

/** Nobody sees these, so a browser fetches them after the first screen. A phone has them already. */
function AfterFirstScreen({ children }: PropsWithChildren) {
  const [isDue, setDue] = useState(Platform.OS !== 'web');
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), FIRST_SCREEN_MS);
    return () => clearTimeout(timer);
  }, []);
  return isDue && children;
}

/** Made once, so that a switch of tabs doesn't render them again. */
const BRIDGES = (
  <AfterFirstScreen>
    <KorvelNotificationBridge />
    <KorvelBrainBridge />
    <KorvelCalendarSyncBridge />
  </AfterFirstScreen>
);
const OVERLAYS = (
  <>
    <JoueurDashboardOverlayHost />
    <CommunityFeedHost />
    <ClubLayerHost />
  </>
);

function Holders({ children }: PropsWithChildren) {
  const { profile } = useAuth();
  const user = useSessionProfile();
  const { productLine } = useProductLine();
  return (
    <JoueurSessionProvider profile={user}>
      <PlayerThemeProvider>
        <JoueurProgressProvider profile={user}>
          <AppSpaceProvider>
            <WomanSpaceDefaults />
            {profile && <MinorYouthSpaceBridge profile={profile} productLine={productLine} />}
            {children}
            {OVERLAYS}
          </AppSpaceProvider>
        </JoueurProgressProvider>
      </PlayerThemeProvider>
    </JoueurSessionProvider>
  );
}

function TabScreen({ tab }: { tab: MainTabKey }) {
  const role = useSessionProfile()?.role;
  const { productLine } = useProductLine();
  const { flagForTab, isEnabled } = usePlatformFeatureFlags();
  const flag = flagForTab(tab);
  if (flag && !isEnabled(flag) && followsTabFlags(role)) return <FeatureDisabledPanel flag={flag} />;
  const Screen = resolveMainTabScreen(tab, role, productLine);
  return <Screen />;
}

/**
 * Prefetches the tabs, so that the first tap on one doesn't wait for the network. Mount it beside the first screen:
 * until that has its session, the other scripts would only delay it.
 */
function TabsPrefetch({ tabs }: { tabs: readonly MainTabKey[] }) {
  const role = useSessionProfile()?.role;
  const { productLine } = useProductLine();
  useEffect(() => {
    if (!role) return;
    const screens = tabs.map(tab => resolveMainTabScreen(tab, role, productLine));
    let isOver = false;
    let timer: ReturnType<typeof setTimeout>;
    void prefetchScreens(screens.slice(0, 1)).then(() => {
      if (!isOver) timer = setTimeout(() => void prefetchScreens(screens), FIRST_SCREEN_MS);
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [role, tabs, productLine]);
  return null;
}

/** A player who has still to pass the age gate gets no bar. */
function GatedTabBarLayout({ bar, children }: ComponentProps<typeof TabBarLayout>) {
  return <TabBarLayout bar={useJoueurGateBlocksTabs() ? undefined : bar}>{children}</TabBarLayout>;
}

interface Props {
  tabs: MainTabs;
  preview: AdminPreview;
}

/** The same layout serves guests and those who are signed in. */
export function MainLayout({ tabs, preview }: Props) {
  const { navigation, visibleTabs, unreadCount } = tabs;
  const { activeTab, setActiveTab } = navigation;
  const { adminPreviewActive, adminPreviewBypass } = preview;
  const { Component: AdminPreviewBanner } = previewBanner.useArrival(adminPreviewActive);
  const user = useSessionProfile();
  const { productLine, colors } = useProductLine();
  const { locale } = useTranslation();

  const branch = branchOf(user?.role, adminPreviewBypass);
  // Players and clubs have an assistant of their own.
  const hasChat = user !== undefined && !isJoueurPoleProductLine(productLine) && branch !== 'club';
  const backgroundColor = branch === 'coach' ? COACH_SITE.bg : colors.background;
  // The coach's look may be light, so that shell paints the safe-area insets itself.
  const leavesInsets = branch === 'coach' && !adminPreviewActive;
  const bar = { activeTab, onTabPress: setActiveTab, unreadCount, visibleTabs };

  // At once, while the session that this screen waits for is still being read. Guests are spared the download.
  const [firstTab] = visibleTabs;
  const firstScreen =
    firstTab && user && branch === 'tabs' ? resolveMainTabScreen(firstTab, user.role, productLine) : undefined;
  useEffect(() => void prefetchScreens([firstScreen]), [firstScreen]);
  const isSignedIn = user !== undefined;
  useEffect(() => {
    const timer = isSignedIn ? setTimeout(prepareFormats) : undefined;
    return () => clearTimeout(timer);
  }, [isSignedIn]);

  return (
    <Holders>
      <SafeAreaView
        key={locale}
        // The banner pads itself for the top inset, and the bars for the bottom one.
        edges={adminPreviewActive || leavesInsets ? [] : ['top', 'left', 'right']}
        style={[styles.fill, { backgroundColor }]}
      >
        {adminPreviewActive && AdminPreviewBanner && <AdminPreviewBanner onExitPreview={preview.onExitPreview} />}
        {user && BRIDGES}
        {user && <PoleHelpChatbot />}
        {hasChat && <KorvelAiChat />}
        <GatedTabBarLayout bar={branch === 'tabs' ? bar : undefined}>
          <BelowStatusBar value={!leavesInsets}>
            {branch === 'club' && (
              <PresidentShellBridgeProvider>
                <ClubPresidentShellSwitch
                  activeTab={activeTab}
                  onTabChange={setActiveTab}
                  adminPreviewBypass={adminPreviewBypass}
                />
              </PresidentShellBridgeProvider>
            )}
            {branch === 'coach' && <CoachAppShell activeTab={activeTab} onTabChange={setActiveTab} />}
            {branch === 'tabs' && (
              <JoueurGateGuard>
                <AnimatedTabContent activeTab={activeTab} tabOrder={visibleTabs}>
                  <TabScreen tab={activeTab} />
                </AnimatedTabContent>
                <TabsPrefetch tabs={visibleTabs} />
              </JoueurGateGuard>
            )}
          </BelowStatusBar>
        </GatedTabBarLayout>
      </SafeAreaView>
    </Holders>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

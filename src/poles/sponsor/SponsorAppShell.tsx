/*
 * Assembles the sponsor's application around one current route. The shell state holds that route,
 * and the top bar, the page and the drawer are all drawn from it, while the drawer and the back
 * press change it through the same `navigate`. The data provider sits outside, so the inner shell
 * can read its unread messages and dashboard for the badges. The inner shell is mounted once there
 * is a profile.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { KorvelNotificationBridge } from '@/features/messages/KorvelNotificationBridge';
import { ShellFrame } from '@/kits/shell/ShellFrame';
import { useBackPress } from '@/motion/useBackPress';
import { AnimatedRouteContent } from '@/navigation/screens/AnimatedRouteContent';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { SponsorDrawerMenu } from './chrome/SponsorDrawerMenu';
import { SponsorTopBar } from './chrome/SponsorTopBar';
import { SPONSOR_SHELL_COLORS } from './chrome/sponsorLook';
import { SponsorDataProvider, useSponsorData } from './data/SponsorDataProvider';
import { SponsorPage } from './SponsorPage';
import { SponsorShellProvider } from './shell/SponsorShellProvider';
import {
  resolveSponsorPageMeta,
  SPONSOR_ROUTE_ORDER,
  type SponsorRoute,
  sponsorRouteKey,
  sponsorTabRoute,
} from './shell/sponsorRoutes';
import { useSponsorShellState } from './shell/useSponsorShellState';
import { useSponsorTabNavigationBridge } from './shell/useSponsorTabNavigationBridge';

/** Messages and prospects are two segments of one page, which keeps its state between them. */
const pageKeyOf = (route: SponsorRoute): string =>
  sponsorRouteKey(
    route.tab === 'reseau' && route.segment !== 'contacts' ? sponsorTabRoute('reseau', 'messages') : route,
  );

/**
 * Takes a profile that is certain to exist, so that neither it nor the page has to handle a
 * missing user. It must stay under SponsorDataProvider, whose data it reads.
 */
function SponsorAppShellInner({ profile }: { profile: User }) {
  const { route, shell } = useSponsorShellState();
  const { navigate } = shell;
  const tabNavigation = useSponsorTabNavigationBridge(shell);
  const { unreadMessages, dashboard } = useSponsorData();
  const [isDrawerOpen, setDrawerOpen] = useState(false);
  // Kept stable so that the drawer gets the same `onClose` on every render.
  const closeDrawer = useCallback(() => setDrawerOpen(false), []);
  // Back leads to 'pilotage' from any other tab, whatever was visited before: it doesn't retrace
  // the route. On 'pilotage' itself no handler is given.
  useBackPress(route.tab === 'pilotage' ? undefined : () => navigate(sponsorTabRoute('pilotage')));

  // Prospects are counted from the dashboard's list, while active offers and unread messages
  // arrive as ready numbers.
  const badges = {
    messages: unreadMessages,
    prospects: dashboard.prospects.length,
    offers: dashboard.stats.activeOffers,
  };
  // The same element until the route changes, so that a kept page isn't rendered with every badge.
  const page = useMemo(() => <SponsorPage route={route} profile={profile} />, [route, profile]);
  // The route key decides when the page is a different one. Within 'reseau', every segment but
  // 'contacts' gets the key of 'messages', so going from messages to prospects changes the `page`
  // element but not the key. The top bar and the drawer use the real segment, so their title and
  // selection still follow.
  return (
    <TabNavigationProvider value={tabNavigation}>
      <SponsorShellProvider value={shell}>
        <KorvelNotificationBridge />
        <SponsorTopBar {...resolveSponsorPageMeta(route.tab, route.segment)} onMenu={() => setDrawerOpen(true)} />
        <View style={styles.page}>
          <AnimatedRouteContent routeKey={pageKeyOf(route)} routeOrder={SPONSOR_ROUTE_ORDER} context="tab">
            {page}
          </AnimatedRouteContent>
        </View>
        <SponsorDrawerMenu
          visible={isDrawerOpen}
          activeTab={route.tab}
          activeSegment={route.segment}
          badges={badges}
          onClose={closeDrawer}
          onNavigate={navigate}
        />
      </SponsorShellProvider>
    </TabNavigationProvider>
  );
}

/** The whole application of a sponsor: one page at a time, under a top bar and beside a drawer. */
export function SponsorAppShell() {
  // The profile can be missing. The frame, the colours and the data provider are rendered all the
  // same, with nothing inside the frame until it arrives.
  const profile = useSessionProfile();
  return (
    <ShellColorsContext value={SPONSOR_SHELL_COLORS}>
      <SponsorDataProvider>
        <ShellFrame>{profile && <SponsorAppShellInner profile={profile} />}</ShellFrame>
      </SponsorDataProvider>
    </ShellColorsContext>
  );
}

/**
 * The page takes the height left under the top bar.
 */
const styles = StyleSheet.create({ page: { flex: 1 } });

/*
 * Fills the window with one shell, guard screen or loader per render. Hooks gather the session,
 * product line, administrator claim, platform config and screen time, `chooseDestination` reduces
 * them to a single name, and `shown` turns that name into a screen. One `tabs` object serves the
 * navigation provider, the sign-in layer and `MainLayout`, so they agree on the active tab. The
 * sign-in and ended-session layers sit outside the chosen screen, so a new destination doesn't
 * unmount them.
 */
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useEffect } from 'react';
import { useIsAdmin } from '@/admin/useIsAdmin';
import { usePlatformConfig, usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { LoadingScreen } from '@/design/LoadingScreen';
import { colors } from '@/design/tokens';
import { RetiredRoleScreen } from '@/features/guards/lateGuards';
import { MaintenanceBlockedScreen } from '@/features/guards/MaintenanceBlockedScreen';
import { LaunchIntroProvider } from '@/features/onboarding/LaunchIntroProvider';
import { PoleShellTransition } from '@/motion/PoleShellTransition';
import { lateComponent } from '@/navigation/lateComponent';
import { lazyScreens } from '@/navigation/lazyScreens';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { WithTexts } from '@/navigation/WithTexts';
import { useParentalActivityJournal } from '@/poles/parent/useParentalActivityJournal';
import { useParentalScreenTime } from '@/poles/parent/useParentalScreenTime';
import { ClosedSupporterScreen } from './ClosedSupporterScreen';
import { GuestSignInLayer } from './GuestSignInLayer';
import { chooseDestination, offersUniverses } from './guardChain';
import { MainLayout } from './MainLayout';
import { ProfileUnavailableScreen } from './ProfileUnavailableScreen';
import { resolveMainTabScreen } from './tabs/resolveMainTabScreen';
import { useAdminPreview } from './useAdminPreview';
import { useMainTabs } from './useMainTabs';

const endedSessionLayer = lateComponent(() =>
  import('@/features/sign-in/EndedSessionLayer').then(({ EndedSessionLayer }) => EndedSessionLayer),
);
const { AdminAppShell } = lazyScreens(() => import('@/admin/AdminAppShell'));
const { EmailVerificationScreen } = lazyScreens(() => import('@/features/sign-in/EmailVerificationScreen'));
const { ParentalScreenTimeBlockedScreen } = lazyScreens(() => import('@/poles/parent/ParentalScreenTimeBlockedScreen'));
const { ParentAppShell } = lazyScreens(() => import('@/poles/parent/ParentAppShell'));
const { SponsorAppShell } = lazyScreens(() => import('@/poles/sponsor/SponsorAppShell'));
const { SupporterAppShell } = lazyScreens(() => import('@/poles/supporter/SupporterAppShell'));

/**
 * Chooses what fills the window on every render, so a guard shows exactly as long as its condition
 * holds.
 */
export function AppShell() {
  const auth = useAuth();
  const { profile } = auth;
  const sessionRole = useSessionProfile()?.role;
  const line = useProductLine();
  const { isAdmin, claimLoading, emailHint } = useIsAdmin();
  const { config } = usePlatformConfig();
  const isSupporterPoleOpen = usePlatformFeatureFlags().isEnabled('supporter');
  const screenTime = useParentalScreenTime(profile);
  const preview = useAdminPreview(isAdmin);
  const tabs = useMainTabs();
  // The render below tests both this component and `hasExpired`, so the layer shows only when its
  // code has arrived and the session has ended. Until then the screen beneath stays as it is.
  const { Component: EndedSessionLayer } = endedSessionLayer.useArrival(auth.hasExpired);
  useParentalActivityJournal(profile, tabs.navigation.activeTab, screenTime.blocked);

  // The first guard that applies wins. An administrator during maintenance gets 'console', for
  // instance, because the claim passes that guard. `isReady` counts only when nothing earlier
  // applied: without a profile, `auth.loading` gives 'loading', and once the line is known too,
  // the guest gets 'main'.
  const destination = chooseDestination({
    profile,
    sessionRole,
    line: line.productLine,
    needsEmailVerification: auth.needsEmailVerification,
    profileUnavailable: auth.profileUnavailable,
    isInMaintenance: config.maintenance_mode,
    isAdmin,
    isListedAdmin: emailHint,
    claimLoading,
    isPreviewing: preview.adminPreviewActive,
    isOverScreenTime: screenTime.blocked,
    isSupporterPoleOpen,
    parentGuestSupporter: line.parentGuestSupporter,
    isReady: !auth.loading && !line.loading,
  });

  const { returnParentFromSupporterGuest } = line;
  // The chain answers 'parent' to a visiting parent only while the supporter pole is closed; with
  // the pole open it answers 'visitingParent'. Both conditions together therefore mean a visit to
  // a closed pole. If the flag stayed set, the visit would resume as soon as the pole opened.
  const mustEndVisit = destination === 'parent' && line.parentGuestSupporter;
  useEffect(() => {
    if (mustEndVisit) returnParentFromSupporterGuest().catch(console.warn);
  }, [mustEndVisit, returnParentFromSupporterGuest]);

  // Has a case for each `Destination`. The chain gives 'verifyEmail' and 'screenTime' only with a
  // profile, but the type checker can't tell that from the name, hence `profile &&` in both.
  function shown(): ReactNode {
    switch (destination) {
      case 'verifyEmail':
        return (
          profile && (
            <EmailVerificationScreen
              uid={profile.uid}
              email={profile.email}
              variant="default"
              onCheckVerified={auth.refreshFirebaseUser}
              onResend={auth.resendEmailVerification}
              onSignOut={auth.signOut}
            />
          )
        );
      case 'maintenance':
        return <MaintenanceBlockedScreen message={config.maintenance_message} />;
      case 'profileUnavailable':
        return <ProfileUnavailableScreen />;
      case 'retiredRole':
        return <RetiredRoleScreen />;
      case 'screenTime':
        // An unlock reads the profile again before the screen time, and the second waits for the
        // first. The guard goes when `blocked` turns false, not when the button is pressed.
        return (
          profile && (
            <ParentalScreenTimeBlockedScreen
              uid={profile.uid}
              parentalSettings={profile.parental_settings}
              minutesUsed={screenTime.minutesUsed}
              limitMinutes={screenTime.limitMinutes}
              reason={screenTime.reason}
              onSignOut={auth.signOut}
              onUnlockRequested={() => auth.refreshProfile().then(screenTime.refresh)}
            />
          )
        );
      // Somebody who may be an administrator waits here until the claim is read, so that the
      // console doesn't appear too early. The colours are fixed, while those of 'loading' follow
      // the line.
      case 'readingClaim':
        return <LoadingScreen background={colors.surfaceInverse} color={colors.accent} />;
      case 'console':
        return (
          <AdminAppShell
            onPreviewUserApp={preview.onPreviewUserApp}
            onPreviewPresidentPole={preview.onPreviewPresidentPole}
          />
        );
      case 'sponsor':
        return <SponsorAppShell />;
      case 'parent':
        return (
          <PoleShellTransition shellKey="parent">
            <ParentAppShell />
          </PoleShellTransition>
        );
      // Returns the same component type in the same place as 'parent', so React keeps the
      // transition mounted and only its `shellKey` changes. Moving the wrapper or giving it a
      // React key would mount a new one at each switch between the two shells.
      case 'visitingParent':
        return (
          <PoleShellTransition shellKey="supporter">
            <SupporterAppShell resolveScreen={resolveMainTabScreen} />
          </PoleShellTransition>
        );
      case 'supporter':
        return <SupporterAppShell resolveScreen={resolveMainTabScreen} />;
      case 'supporterClosed':
        return <ClosedSupporterScreen />;
      case 'loading':
        return <LoadingScreen background={line.colors.background} color={line.colors.accent} />;
      case 'main':
        return <MainLayout tabs={tabs} preview={preview} />;
    }
  }

  // Maintenance hides the sign-in layer without resetting `isAuthOverlayOpen`, so a sign-in that
  // was open can show again afterwards. The launch intro is suspended over destinations that don't
  // offer the universes, such as 'screenTime' or 'console'.
  return (
    <TabNavigationProvider value={tabs.navigation}>
      <StatusBar style="light" />
      <LaunchIntroProvider isSuspended={!offersUniverses(destination)}>
        <GuestSignInLayer isOpen={tabs.isAuthOverlayOpen && destination !== 'maintenance'} onDismiss={tabs.dismissAuth}>
          {/* Another account remounts every screen. A guest's first texts come with the first script. */}
          {profile ? <WithTexts key={profile.uid}>{shown()}</WithTexts> : shown()}
        </GuestSignInLayer>
        {EndedSessionLayer && auth.hasExpired && <EndedSessionLayer />}
      </LaunchIntroProvider>
    </TabNavigationProvider>
  );
}

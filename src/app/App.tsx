/*
 * Starts the app: keeps the splash screen up, waits for the fonts, then draws the screens inside
 * their providers. Links are read from the first mount, while nothing is drawn yet, so a referral
 * code isn't lost to slow fonts. Once the fonts have settled, the splash screen is hidden and the
 * opening is recorded. The error boundary encloses all the providers, so a failure while drawing
 * any of them is caught too.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useAuth } from '@/core/session/useAuth';
import { waitAtMost } from '@/core/timeLimit';
import { KorvelText } from '@/design/KorvelText';
import { AboveKeyboard } from '@/design/page/AboveKeyboard';
import { AuthGreetingProvider } from '@/features/sign-in/AuthGreetingProvider';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { KorvelMotionProvider } from '@/motion/KorvelMotionProvider';
import { BareTextContext } from '@/motion/sanitizeHostChildren';
import { lazyScreens } from '@/navigation/lazyScreens';
import { loadFonts } from '@/platform/fonts';
import { getOpeningLink, onLink } from '@/platform/links';
import { hideSplash, keepSplash } from '@/platform/splash';
import { savePendingCodeFromUrl } from '@/services/referralPendingCode';
import { trafficService } from '@/services/trafficService';
import { AppErrorBoundary } from './AppErrorBoundary';
import { AppShell } from './AppShell';
import { AuthProvider } from './AuthProvider';
import { PlatformConfigProvider } from './PlatformConfigProvider';
import { ProductLineProvider } from './ProductLineProvider';

/**
 * Counted from the mount, like the limit for fonts, but on its own: fonts that settle after one
 * second hide the splash screen then, without waiting for this.
 */
const SPLASH_LIMIT_MS = 2500;
/** Fonts that fail, or take longer than this, fall back to the system font. */
const FONTS_LIMIT_MS = 6000;

// The bundler drops the first branch from a production build, and with it the whole gallery.
const Root =
  __DEV__ && globalThis.location?.pathname === '/gallery'
    ? lazyScreens(() => import('@/features/gallery/GalleryScreen')).GalleryScreen
    : AppShell;

// Runs as the module loads, before the first draw.
keepSplash();

function useFontsSettled(): boolean {
  const [areSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(hideSplash, SPLASH_LIMIT_MS);
    // There is no branch for failure: this counts on `waitAtMost` to resolve for broken or late
    // fonts as well. If it rejected, `App` would go on drawing nothing.
    void waitAtMost(FONTS_LIMIT_MS, loadFonts()).then(() => setSettled(true));
    return () => clearTimeout(timer);
  }, []);
  return areSettled;
}

function useReferralCapture(): void {
  useEffect(() => {
    const keepCode = (url?: string) => {
      // A link whose code can't be saved must not disturb the start, so the failure is dropped.
      if (url) savePendingCodeFromUrl(url).catch(() => undefined);
    };
    void getOpeningLink().then(keepCode);
    // Handing back what `onLink` returns lets React end the subscription on unmount.
    return onLink(keepCode);
  }, []);
}

function SessionLocale({ children }: PropsWithChildren) {
  // A component of its own because `useAuth` must be called below `AuthProvider`, which `App`
  // itself is not. Without a session the uid is undefined.
  return <LocaleProvider userId={useAuth().profile?.uid}>{children}</LocaleProvider>;
}

export function App() {
  const isReady = useFontsSettled();
  useReferralCapture();
  useEffect(() => {
    if (!isReady) return;
    hideSplash();
    trafficService.recordAppOpenOnce();
  }, [isReady]);

  // Stands after all the hooks, since React needs the same hooks in every draw.
  if (!isReady) return null;
  // Each provider may read the ones above it, never one below.
  return (
    <AppErrorBoundary>
      <SafeAreaProvider onLayout={hideSplash}>
        <AuthProvider>
          <SessionLocale>
            <PlatformConfigProvider>
              <ProductLineProvider>
                <AuthGreetingProvider>
                  <KorvelMotionProvider>
                    <BareTextContext value={KorvelText}>
                      <AboveKeyboard>
                        <Root />
                      </AboveKeyboard>
                    </BareTextContext>
                  </KorvelMotionProvider>
                </AuthGreetingProvider>
              </ProductLineProvider>
            </PlatformConfigProvider>
          </SessionLocale>
        </AuthProvider>
      </SafeAreaProvider>
    </AppErrorBoundary>
  );
}

import { createContext, type PropsWithChildren, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPlatformAdminEmail } from '@/core/accounts/listedAccounts';
import { useAuthOptional } from '@/core/session/useAuth';
import { useRequiredContext } from '@/core/useRequiredContext';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { OnScreenWhen } from '@/motion/OnScreenWhen';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';
import { useTabNavigationOptional } from '@/navigation/tabNavigation';
import { INTRO_SPACE_CHOSEN_KEY, LAUNCH_VIDEO_SEEN_KEY, useShownOnce } from './launchDevice';
import type { ShowcasePole } from './universes';
import { useUniverse } from './useUniverse';

// Who has launched the application before needs neither.
const intro = lateComponent(() => import('./BrandRevealIntro').then(({ BrandRevealIntro }) => BrandRevealIntro));
/** Call when the choice of universes is likely to open. */
export const prefetchSpacePicker = intro.fetch;

const video = lateComponent(() => import('./LaunchVideoIntro').then(({ LaunchVideoIntro }) => LaunchVideoIntro));

interface LaunchIntroValue {
  /** Does nothing for an account that may enter no other universe. */
  openSpacePicker: () => void;
  /** Whether there is a choice to open. */
  hasSpaces: boolean;
}

const LaunchIntroContext = createContext<LaunchIntroValue | undefined>(undefined);

export const useLaunchIntro = (): LaunchIntroValue =>
  useRequiredContext(LaunchIntroContext, 'useLaunchIntro doit être utilisé dans LaunchIntroProvider');

interface Props {
  /** While true, the choice of universes closes and can't be opened. */
  isSuspended?: boolean;
}

/** Shows the first launch above its children, and later the choice of universes when one of them asks for it. */
export function LaunchIntroProvider({ isSuspended = false, children }: PropsWithChildren<Props>) {
  const { profile, isAdmin } = useAuthOptional() ?? {};
  const navigation = useTabNavigationOptional();
  const { current, poles, enter } = useUniverse();
  const [isChoiceDue, noteChoice] = useShownOnce(INTRO_SPACE_CHOSEN_KEY, true);
  const [isVideoDue, noteVideo] = useShownOnce(LAUNCH_VIDEO_SEEN_KEY, false);
  const [isOpen, setOpen] = useState(false);
  const [isMissed, setMissed] = useState(false);
  const hasSpaces = poles.some(pole => pole !== current);
  if (isOpen && (isSuspended || !hasSpaces)) setOpen(false);

  const isFirstLaunch = isChoiceDue === true && !isOpen && !isMissed;
  const showsPager = !isSuspended && hasSpaces && (isOpen || isFirstLaunch);
  const showsVideo = !isSuspended && isVideoDue === true;
  const { Component: Intro, failed: hasNoIntro } = intro.useArrival(showsPager);
  const { Component: Video, failed: hasNoVideo } = video.useArrival(showsVideo);

  // Once the network returns, neither may cover what the user has begun: the choice waits for the next start.
  if (isFirstLaunch && showsPager && hasNoIntro) setMissed(true);
  const isClipLost = showsVideo && hasNoVideo === true;
  useEffect(() => {
    if (isClipLost) void noteVideo();
  }, [isClipLost, noteVideo]);

  const close = () => setOpen(false);
  async function choose(pole: ShowcasePole) {
    const isNews = !isOpen || pole !== current;
    close();
    if (isFirstLaunch) void noteChoice();
    if (!isNews) return;
    await enter(pole);
    const mustSignIn = pole === 'admin' ? !isAdmin && !isPlatformAdminEmail(profile?.email) : !profile;
    if (mustSignIn) navigation?.openAuth('login', { pole });
  }

  const value = useMemo(() => {
    const open = async () => {
      setOpen(true);
      if (!(await fetchOrTell(intro))) setOpen(false);
    };
    return { openSpacePicker: () => void open(), hasSpaces };
  }, [hasSpaces]);
  // Without its script, nothing may stand in front of the application.
  const isLayerShown = (showsPager && !hasNoIntro) || (showsVideo && !hasNoVideo);
  return (
    <LaunchIntroContext.Provider value={value}>
      {/* A sheet that opens by itself waits until the universes have closed. */}
      <OnScreenWhen shown={!isLayerShown}>{children}</OnScreenWhen>
      {isLayerShown && (
        <FullScreenLayer label="Choisissez votre univers" onRequestClose={isOpen ? close : () => {}}>
          {showsPager && !Intro && <View style={styles.curtain} />}
          {showsPager && Intro && (
            <Intro
              key={isOpen ? 'picker' : 'launch'}
              poles={poles}
              initialPole={isOpen ? poles.find(pole => pole === current) : undefined}
              isFirstLaunch={!isOpen}
              onChooseSpace={pole => choose(pole).catch(console.warn)}
              onDismiss={isOpen ? close : undefined}
            />
          )}
          {showsVideo && Video && <Video onFinish={noteVideo} />}
        </FullScreenLayer>
      )}
    </LaunchIntroContext.Provider>
  );
}

const styles = StyleSheet.create({ curtain: { flex: 1, backgroundColor: '#000000' } });

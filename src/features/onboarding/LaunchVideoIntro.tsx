/*
 * Plays a bundled clip over the whole screen and fades it out. Each way to end sets the same flag,
 * and the effect that watches this flag runs the fade and then calls onFinish. Two timers run
 * beside the clip from the mount on: one brings up the skip button, the other forces the end.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { korvelMotion, PANE_EXIT_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { DeviceVideo } from '@/platform/video';

export const LAUNCH_INTRO_VIDEO = require('../../../assets/intro/korvel-intro.mp4');
/**
 * The skip button comes at 1200 ms and the limit at 2500, which leaves 1300 ms to use it. A clip
 * that is cut off at the limit has faded at about 2500 + 420 = 2920 ms.
 */
export const LAUNCH_INTRO_TIMING = { skipDelayMs: 1200, maxDurationMs: 2500, fadeOutMs: 420 };

/** The brand's clip, which ends by itself, by a tap, at its limit or by its first failure. */
export function LaunchVideoIntro({ onFinish }: { onFinish: () => void }) {
  const { top } = useSafeAreaInsets();
  const opacity = useAnimatedValue(1);
  const run = useGuardedMotion();
  const [isFinishing, setFinishing] = useState(false);
  const [maySkip, setMaySkip] = useState(false);
  // Setting the flag again changes nothing, so a tap just before the clip's own end still leads to
  // a single fade.
  const finish = () => setFinishing(true);
  const ended = useEffectEvent(onFinish);

  useEffect(() => {
    const { skipDelayMs, maxDurationMs } = LAUNCH_INTRO_TIMING;
    const skip = setTimeout(() => setMaySkip(true), skipDelayMs);
    // Counted from the mount and not from the first picture, so a clip that loads slowly or never
    // starts can't hold the user up.
    const limit = setTimeout(() => setFinishing(true), maxDurationMs);
    return () => [skip, limit].forEach(clearTimeout);
  }, []);

  useEffect(() => {
    if (!isFinishing) return;
    const pace = { ms: LAUNCH_INTRO_TIMING.fadeOutMs, easing: korvelMotion.easing.out };
    // The clip stops playing as soon as the flag is set, and the fade covers its last picture.
    run({ moves: [{ value: opacity, to: 0, pace }], safetyMs: PANE_EXIT_SAFETY_MS, onEnd: () => ended() });
  }, [isFinishing, opacity, run]);

  return (
    <Animated.View accessibilityViewIsModal aria-label="Intro Korvel" style={[styles.screen, { opacity }]}>
      <DeviceVideo
        source={LAUNCH_INTRO_VIDEO}
        playing={!isFinishing}
        fit="contain"
        // A browser would wait for a tap before it plays anything with sound.
        muted={Platform.OS === 'web'}
        onEnd={finish}
        onError={finish}
      />
      {maySkip && (
        <View style={[styles.corner, { top: top + spacing.sm }]}>
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel="Passer l'intro"
            onPress={finish}
            style={styles.skip}
          >
            <KorvelText variant="caption" style={styles.text}>
              Passer
            </KorvelText>
          </PressableSpring>
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { position: 'absolute', inset: 0, zIndex: 10, backgroundColor: '#000000' },
  corner: { position: 'absolute', right: spacing.lg },
  skip: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.3)',
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  text: { color: '#FFFFFF' },
});

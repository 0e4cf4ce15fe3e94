/** The pulse of a live match. It stops off screen, and when the user prefers reduced motion. */
import { StyleSheet, View } from 'react-native';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { LivePulseDot } from '@/motion/LivePulseDot';
import { thereAndBack } from '@/motion/thereAndBack';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { Looping } from '@/platform/looping';

const AURA_ROUND_MS = 2 * 1400;
const AURA_POSES = thereAndBack(way => ({ opacity: 0.12 + 0.28 * way }));
const AURA_REACH = 4;

function useMayBeat(): boolean {
  const isReduced = useReducedMotion();
  return useIsOnScreen() && !isReduced;
}

export const StillDot = ({ size, color }: { size: number; color: string }) => (
  <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }} />
);

export function LiveDot({ size }: { size: number }) {
  const { live } = useMatchSkinTokens();
  return useMayBeat() ? <LivePulseDot active size={size} color={live} /> : <StillDot size={size} color={live} />;
}

/**
 * Shows only around the card, which covers it: shining through, it would lower the text's contrast.
 */
export function LiveAura() {
  const { live, cardRadius } = useMatchSkinTokens();
  const look = [styles.aura, { backgroundColor: live, borderRadius: cardRadius + AURA_REACH }];
  return useMayBeat() ? (
    <Looping poses={AURA_POSES} duration={AURA_ROUND_MS} style={look} />
  ) : (
    <View style={[look, styles.resting]} />
  );
}

const styles = StyleSheet.create({
  aura: { ...StyleSheet.absoluteFill, margin: -AURA_REACH, pointerEvents: 'none' },
  resting: { opacity: 0.26 },
});

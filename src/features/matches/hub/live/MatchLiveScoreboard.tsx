/*
 * Draws the score of a match on a gradient, with its status, its minute and both team names. While
 * the match is live or at half-time the board takes the call-to-action colours and the dot pulses;
 * otherwise it takes the hero gradient. The text colour is chosen together with the gradient and
 * handed down to each part, so the two have to change together. Each score animates its own
 * changes, independently of the other side.
 */
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { MatchLiveState } from '@/core/records/eventMatch';
import { readableInkOnGradient } from '@/design/colour';
import { useCtaFill } from '@/design/ctaFill';
import { KorvelGradient, useGradientStops } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { radius, spacing } from '@/design/tokens';
import { LivePulseDot } from '@/motion/LivePulseDot';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { animationEngine } from '@/platform/animation';
import { MATCH_LIVE_STATUS_LABELS } from '@/services/events/eventLabels';

interface Props {
  /** As `resolveLiveState` gives it. */
  state: MatchLiveState;
}

/** The score of a match, its status and its minute. */
export function MatchLiveScoreboard({ state }: Props) {
  // These defaults replace only undefined: an empty string would be shown as it is.
  const { status, minute, home_score, away_score, home_label = 'Domicile', opponent_name = 'Adversaire' } = state;
  const isActive = status === 'live' || status === 'halftime';
  // Both fills are read at every render because hooks can't sit behind the condition; the choice
  // between them comes after.
  const cta = useCtaFill();
  const hero = useGradientStops('hero');
  const stops = isActive ? cta.stops : hero;
  const ink = isActive ? cta.ink : readableInkOnGradient(hero);
  // The test is against undefined, so minute 0 is still shown. A live match at minute 63 gets " ·
  // 63'" after its label, and a finished one shows the label alone even if a minute is stored.
  const standing = MATCH_LIVE_STATUS_LABELS[status] + (isActive && minute !== undefined ? ` · ${minute}'` : '');
  // `accessible` joins the board into one element, so a screen reader gets the whole sentence of
  // the label instead of loose names and digits. The polite live region asks for a changed score
  // to be read without interrupting.
  return (
    <KorvelGradient
      colors={stops}
      accessible
      aria-live="polite"
      aria-label={`${home_label} ${home_score}, ${opponent_name} ${away_score}, ${standing}`}
      style={styles.board}
    >
      <View style={styles.status}>
        <LivePulseDot active={isActive} color={ink} inactiveColor={ink} />
        <KorvelText variant="caption" style={[styles.strong, { color: ink }]}>
          {standing}
        </KorvelText>
      </View>
      <View style={styles.teams}>
        <Side name={home_label} score={home_score} ink={ink} />
        <KorvelText style={[styles.dash, { color: ink }]}>–</KorvelText>
        <Side isAway name={opponent_name} score={away_score} ink={ink} />
      </View>
    </KorvelGradient>
  );
}

/** A low window has the name beside the score, which leaves more room for the buttons below. */
function Side({ name, score, ink, isAway }: { name: string; score: number; ink: string; isAway?: boolean }) {
  // In a low window the home side runs name then score, and the away side is reversed to score
  // then name. Both scores therefore stay next to the dash, as in 'Domicile 2 – 1 Adversaire'.
  const isLow = useIsLowWindow();
  return (
    <View style={[styles.side, isLow && (isAway ? styles.lowAway : styles.lowHome)]}>
      <KorvelText
        variant="caption"
        numberOfLines={2}
        style={[styles.strong, styles.name, isLow && styles.lowName, { color: ink }]}
      >
        {name}
      </KorvelText>
      <Score value={score} ink={ink} />
    </View>
  );
}

/** Swells for a moment at each change. */
function Score({ value, ink }: { value: number; ink: string }) {
  const isStill = useReducedMotion();
  const scale = useAnimatedValue(1);
  // Holds the last value that was handled. It starts undefined, so the first score counts as a
  // change and swells as well.
  const shown = useRef<number>(undefined);
  useEffect(() => {
    // The effect also runs when the motion setting changes; this keeps an unchanged score from
    // swelling then.
    if (shown.current === value) return;
    // Recorded before the reduced-motion check, so that a change seen while motion was off isn't
    // played later when it is turned on.
    shown.current = value;
    if (isStill) return;
    const { bouncy, snappy } = korvelMotion.spring;
    // The way back to 1 starts in the callback of the first spring. Started at the same time, both
    // would drive the same value.
    animationEngine.play({ value: scale, to: 1.14, pace: bouncy }, () =>
      animationEngine.play({ value: scale, to: 1, pace: snappy }),
    );
  }, [value, isStill, scale]);
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <KorvelText style={[styles.score, { color: ink }]}>{value}</KorvelText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  board: { gap: spacing.xs, padding: spacing.md, borderRadius: radius.lg },
  status: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  strong: { fontWeight: '800' },
  teams: { flexDirection: 'row', alignItems: 'flex-end' },
  side: { flex: 1, alignItems: 'center', gap: spacing.xs },
  name: { textAlign: 'center' },
  lowHome: { flexDirection: 'row' },
  lowAway: { flexDirection: 'row-reverse' },
  lowName: { flex: 1 },
  score: { fontSize: 42, lineHeight: 48, fontWeight: '900', fontVariant: ['tabular-nums'] },
  dash: { marginHorizontal: spacing.sm, fontSize: 24, lineHeight: 48, opacity: 0.6 },
});

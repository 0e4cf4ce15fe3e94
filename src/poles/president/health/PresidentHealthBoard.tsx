/*
 * Draws a club's health as wrapping plates: a full-width one for the overall score, then a
 * pressable one per axis. The scores come ready-made in `health`; the board computes none and
 * keeps no state. An axis brings its own tone, while the overall plate derives one from its number
 * with the limits the axes were built with. A press hands the axis back through `onAxisPress`, so
 * where it leads is the caller's choice.
 */
import { StyleSheet, View } from 'react-native';
import { PresidentGauge } from '@/kits/president/components/PresidentGauge';
import { PresidentText } from '@/kits/president/components/PresidentText';
import {
  PRESIDENT_TOKENS,
  PRESIDENT_TONES,
  presidentLayout,
  presidentMotion,
  presidentRadius,
  presidentSpace,
} from '@/kits/president/look/presidentTokens';
import { LivePulseDot } from '@/motion/LivePulseDot';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';
import {
  type PresidentHealth,
  type PresidentHealthAxis,
  presidentOverallStatusLabel,
  toneFromScore,
} from './presidentHealth';

/**
 * The ink and the status word both go through `toneFromScore`, so they can't disagree: 61 is
 * 'warn', which gives its ink and "Attention requise". The big figure and the gauge keep fixed
 * colours whatever the score. "Cinq axes" is fixed text too, and has to follow if the number of
 * axes changes.
 */
function Overall({ overall }: Pick<PresidentHealth, 'overall'>) {
  return (
    <View style={styles.overall}>
      <View style={styles.line}>
        <LivePulseDot active size={7} color={PRESIDENT_TOKENS.champagne} />
        <PresidentText variant="caption" style={styles.grow}>
          Santé du club
        </PresidentText>
        <PresidentText variant="caption" style={[styles.bold, { color: PRESIDENT_TONES[toneFromScore(overall)].ink }]}>
          {presidentOverallStatusLabel(overall)}
        </PresidentText>
      </View>
      <PresidentText variant="stat" style={styles.figure}>
        {`${overall}%`}
      </PresidentText>
      <PresidentGauge
        score={overall}
        label="Santé du club"
        colour={PRESIDENT_TOKENS.accent}
        height={8}
        ms={presidentMotion.settle}
      />
      <PresidentText variant="caption" muted>
        Cinq axes · touchez pour ouvrir la section
      </PresidentText>
    </View>
  );
}

/**
 * The tone is read from the axis, not worked out again, so the dot, the number and the gauge share
 * one ink. Label and summary are cut at one and two lines, which keeps a long text from stretching
 * its plate.
 */
function Axis({ axis, onPress }: { axis: PresidentHealthAxis; onPress: () => void }) {
  const { label, score, tone, summary } = axis;
  const { ink } = PRESIDENT_TONES[tone];
  return (
    <PressableSpring accessibilityRole="button" scaleTo={0.97} haptic onPress={onPress} style={styles.axis}>
      <View style={styles.line}>
        <View style={[styles.dot, { backgroundColor: ink }]} />
        <PresidentText variant="caption" numberOfLines={1} style={[styles.grow, styles.bold]}>
          {label}
        </PresidentText>
        <PresidentText variant="statSm" style={[styles.score, { color: ink }]}>
          {score}
        </PresidentText>
      </View>
      <PresidentGauge score={score} label={label} colour={ink} height={5} ms={presidentMotion.bar} />
      <PresidentText variant="caption" muted numberOfLines={2}>
        {summary}
      </PresidentText>
    </PressableSpring>
  );
}

interface Props {
  health: PresidentHealth;
  /**
   * Gets the whole axis, so the caller can choose a section from its `id`.
   */
  onAxisPress: (axis: PresidentHealthAxis) => void;
}

/** The overall score, and the five that make it. */
export const PresidentHealthBoard = ({ health, onAxisPress }: Props) => (
  <View style={styles.board}>
    <StaggerReveal delayStep={presidentMotion.stagger} style={styles.whole}>
      <Overall overall={health.overall} />
    </StaggerReveal>
    {health.axes.map((axis, index) => (
      <StaggerReveal key={axis.id} index={index + 1} delayStep={presidentMotion.stagger} style={styles.cell}>
        <Axis axis={axis} onPress={() => onAxisPress(axis)} />
      </StaggerReveal>
    ))}
  </View>
);

/**
 * Spread first in `overall` and `axis`, so a key written after it there wins over the plate's own.
 */
const plate = {
  borderWidth: 1,
  borderColor: PRESIDENT_TOKENS.border,
  borderRadius: presidentRadius.lg,
  backgroundColor: PRESIDENT_TOKENS.surfaceMuted,
} as const;

/**
 * `whole` takes the full width, which pushes the axes onto the lines below. A `cell` starts from
 * 148 and grows, so two fit once the board is 296 wide plus the gap.
 */
const styles = StyleSheet.create({
  board: { flexDirection: 'row', flexWrap: 'wrap', gap: presidentLayout.gridGap },
  whole: { width: '100%' },
  // Two or more side by side; the last one fills its line.
  cell: { flexGrow: 1, flexBasis: 148 },
  overall: { ...plate, gap: presidentSpace.sm, padding: presidentLayout.cardPad },
  axis: { ...plate, flexGrow: 1, gap: presidentSpace.sm, minHeight: 108, padding: presidentSpace.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: presidentSpace.sm },
  grow: { flex: 1 },
  bold: { fontWeight: '700' },
  dot: { width: 7, height: 7, borderRadius: presidentRadius.pill },
  figure: { color: PRESIDENT_TOKENS.champagneBright, fontWeight: '800' },
  score: { fontSize: 20, fontWeight: '800' },
});

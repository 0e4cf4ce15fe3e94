/*
 * Shows a recruitment as a list of steps with a progress bar. `useOneClickPlan` supplies the
 * steps, the percentage and the action, while this sheet only draws them and passes the id of a
 * pressed step to `take`. The other props go to the hook untouched, among them the callback that
 * opens the report.
 */
import { StyleSheet, View } from 'react-native';
import type { OneClickStep, OneClickStepStatus } from '@/core/scoring/oneClickPlan';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { ProgressBar } from '@/design/ProgressBar';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { ToolSheet } from './ToolSheet';
import { type Recruitment, useOneClickPlan } from './useOneClickPlan';

/**
 * The short mark at the right of each step. Typed as a full `Record`, so a new status won't
 * compile until it has a tag.
 */
const TAGS: Record<OneClickStepStatus, string> = { done: 'OK', ready: 'Go', suggested: 'Sug.', blocked: '—' };

/** The steps from spotting a player to an offer. Rendered while it is open. */
export function OneClickRecruitmentSheet({ onClose, ...recruitment }: Recruitment & { onClose: () => void }) {
  const { opportunity, steps, percent, take, isBusy, error, retry } = useOneClickPlan(recruitment);
  const accent = useAccent();
  // `visible` is constant because the parent mounts the sheet to open it and unmounts it to close
  // it. The percentage is divided for the bar: 40 becomes a share of 0.4, while the subtitle
  // prints 40%.
  return (
    <ToolSheet
      visible
      onClose={onClose}
      title="Recrutement 1 clic"
      subtitle={`${recruitment.player.display_name} · Opportunity ${opportunity.score}% · ${percent}% du parcours`}
    >
      <ProgressBar share={percent / 100} label="Parcours" colour={accent} />
      <ReadFailedBanner error={error} onRetry={retry} />
      {steps.map(step => (
        <Step key={step.id} step={step} disabled={isBusy} onPress={() => void take(step.id)} />
      ))}
      {isBusy && <ListSpinner />}
    </ToolSheet>
  );
}

/**
 * All rows are disabled together while one action runs, so a second step can't be started in
 * between.
 */
function Step({ step, disabled, onPress }: { step: OneClickStep; disabled: boolean; onPress: () => void }) {
  const { surface, border, accentSoft } = useThemeColors();
  const accent = useAccent();
  const { title, description, status } = step;
  // Changes the colours only. A step that is done can still be pressed; just `blocked` or a
  // running action disables it, and only `blocked` fades the row.
  const isDone = status === 'done';
  const look = isDone
    ? { backgroundColor: accentSoft, borderColor: accent }
    : { backgroundColor: surface, borderColor: border };
  return (
    <PressableSpring
      accessibilityRole="button"
      disabled={disabled || status === 'blocked'}
      haptic
      onPress={onPress}
      style={[styles.step, look, status === 'blocked' && styles.blocked]}
    >
      <View style={styles.texts}>
        <KorvelText variant="section">{title}</KorvelText>
        <KorvelText variant="caption">{description}</KorvelText>
      </View>
      <KorvelText variant="caption" accent style={styles.tag}>
        {TAGS[status]}
      </KorvelText>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  blocked: { opacity: 0.55 },
  texts: { flex: 1, gap: 2 },
  tag: { fontWeight: '800' },
});

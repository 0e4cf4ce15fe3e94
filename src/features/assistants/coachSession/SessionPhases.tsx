/*
 * Draws a session as a list of phases, each with its length and its exercises, under a banner when
 * the prompt asks for high intensity. The banner depends on the coach's text alone and not on the
 * phases. Exercises carry many optional details, so their caption is built from whichever parts
 * are present.
 */
import { StyleSheet, View } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { phaseLabel, type TrainingExercise } from '@/services/training/trainingTables';
import { type GeneratedSession, isHighIntensity } from './sessionRequest';

interface Props {
  session: GeneratedSession;
  /** What the coach typed. */
  prompt: string;
}

/** The phases of a session, with their exercises. */
export const SessionPhases = ({ session, prompt }: Props) => (
  <>
    {isHighIntensity(prompt) && (
      <View style={styles.banner}>
        <CoachText variant="caption" style={styles.bannerText}>
          🔥 SÉANCE HAUTE INTENSITÉ
        </CoachText>
      </View>
    )}
    {session.phases.map(({ name, label, duration_min, exercises }, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the phases of a session never move
      <View key={place} style={styles.phase}>
        <View style={styles.row}>
          <CoachText accent style={[styles.fill, styles.strong]}>
            {label || phaseLabel(name)}
          </CoachText>
          <Badge text={`${duration_min} min`} />
        </View>
        {exercises.map((exercise, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: nor do its exercises
          <Exercise key={index} {...exercise} />
        ))}
      </View>
    ))}
  </>
);

/**
 * Also exported for use outside the list of phases. The hook call inside the JSX is unconditional,
 * so it keeps the rules of hooks.
 */
export function Badge({ text }: { text: string }) {
  return (
    <View style={[styles.badge, { backgroundColor: useCoachTokens().soft }]}>
      <CoachText variant="caption" accent style={styles.badgeText}>
        {text}
      </CoachText>
    </View>
  );
}

/**
 * Drops whatever is falsy, so callers can pass `value && text`: an undefined, 0 or empty part
 * leaves no stray separator behind.
 */
const joined = (parts: readonly unknown[], between: string) => parts.filter(Boolean).join(between);

function Exercise(exercise: TrainingExercise) {
  // The defaults stand in for undefined lists only, so that `length` and `map` below have an array
  // to work on.
  const { name, description, duration_min, reps, sets, rest_sec, equipment = [], tips = [] } = exercise;
  const repeated = joined([reps && formatCount(reps, 'rep'), sets && formatCount(sets, 'série')], ' × ');
  // With 10 minutes, 30 seconds of rest and no reps or sets, `repeated` is empty and this reads "⏱
  // 10 min · 30s repos".
  const effort = joined([duration_min && `⏱ ${duration_min} min`, repeated, rest_sec && `${rest_sec}s repos`], ' · ');
  // False for an empty list, which `joined` then leaves out together with its gap.
  const material = equipment.length > 0 && `🎒 ${equipment.join(', ')}`;
  return (
    <View>
      <CoachText style={styles.strong}>{`• ${name}`}</CoachText>
      {description ? <CoachText muted>{description}</CoachText> : null}
      <CoachText variant="caption" muted>
        {joined([effort, material], '   ')}
      </CoachText>
      {tips.map(tip => (
        <CoachText key={tip} variant="caption">{`⚡ ${tip}`}</CoachText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  strong: { fontWeight: '700' },
  phase: { gap: spacing.xs },
  badge: { paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: radius.pill },
  badgeText: { fontSize: 11, fontWeight: '800' },
  // White on this red has a contrast of 5.9 to 1.
  banner: { padding: spacing.sm, borderRadius: radius.md, backgroundColor: '#B91C1C' },
  bannerText: { color: '#FFFFFF', fontWeight: '800', textAlign: 'center' },
});

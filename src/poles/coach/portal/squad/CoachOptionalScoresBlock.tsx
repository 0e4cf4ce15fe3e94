/*
 * Lets a coach give a player up to five scores, each of which may stay empty. The block holds no
 * state: it draws one input per score from the values it gets and reports each change with its
 * field and new value, so the parent must store the change for it to show. An undefined value
 * means no score, which is different from a low one.
 */
import { StyleSheet, View } from 'react-native';
import {
  COACH_RATING_MAX,
  type CoachRatingKey,
  type CoachRatings,
  clampCoachRating,
  formatCoachRating,
} from '@/core/records/coachRatings';
import { Icon } from '@/design/Icon';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * Gives the order of the rows. Each field is also the key under which the score is looked up in
 * the values.
 */
const FIELDS = [
  { field: 'overall', label: 'Générale' },
  { field: 'technical', label: 'Technique' },
  { field: 'tactical', label: 'Tactique' },
  { field: 'physical', label: 'Physique' },
  { field: 'mental', label: 'Mental' },
] as const;

/**
 * Where an empty score starts: the first press on plus gives 5, not 5.5.
 */
const FIRST_SCORE = 5;
const STEP = 0.5;

/**
 * Passing undefined clears the score.
 */
type Change = (field: CoachRatingKey, value: number | undefined) => void;

interface InputProps {
  label: string;
  field: CoachRatingKey;
  value: number | undefined;
  onChange: Change;
}

function StepButton({
  label,
  sign,
  ...button
}: {
  label: string;
  sign: string;
  disabled?: boolean;
  onPress: () => void;
}) {
  // The rest props, disabled and onPress, go to the pressable as they are; disabled is read once
  // more below to fade the button.
  const { elevated } = useCoachTokens();
  return (
    <PressableSpring
      {...button}
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic
      style={[styles.step, { backgroundColor: elevated }, button.disabled && styles.disabled]}
    >
      <CoachText variant="section" aria-hidden>
        {sign}
      </CoachText>
    </PressableSpring>
  );
}

/** One score, set by steps of half a point. */
export function CoachOptionalScoreInput({ label, field, value, onChange }: InputProps) {
  const { muted } = useCoachTokens();
  // From undefined, plus gives 5, and a second press 5 + 0.5 = 5.5. Later steps pass through the
  // clamp, which keeps them in the range of a rating. Minus is disabled while there is no score,
  // so it can't be what sets the first one.
  const step = (by: number) => onChange(field, value === undefined ? FIRST_SCORE : clampCoachRating(value + by));
  return (
    <View style={styles.row}>
      <CoachText style={styles.label}>{label}</CoachText>
      {value !== undefined && (
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={`Effacer ${label}`}
          onPress={() => onChange(field, undefined)}
          style={styles.clear}
        >
          <Icon name="close" size={16} color={muted} />
        </PressableSpring>
      )}
      <StepButton label={`Diminuer ${label}`} sign="−" disabled={value === undefined} onPress={() => step(-STEP)} />
      <CoachText variant="section" accessibilityLiveRegion="polite" style={styles.value}>
        {value === undefined ? '—' : formatCoachRating(value)}
      </CoachText>
      <StepButton label={`Augmenter ${label}`} sign="+" onPress={() => step(STEP)} />
    </View>
  );
}

/** The five scores out of 10, none of which is required. */
export const CoachOptionalScoresBlock = ({ values, onChange }: { values: CoachRatings; onChange: Change }) => (
  <View>
    <CoachText variant="caption" muted>
      {`Scores optionnels /${COACH_RATING_MAX} — enrichissent l’analyse IA.`}
    </CoachText>
    {FIELDS.map(({ field, label }) => (
      <CoachOptionalScoreInput key={field} field={field} label={label} value={values[field]} onChange={onChange} />
    ))}
  </View>
);

/**
 * Shared by the clear and step buttons, which have the same round touch area. The const assertion
 * keeps the literal types that the style sheet expects.
 */
const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: TOUCH_TARGET + spacing.xs },
  label: { flex: 1 },
  clear: { ...CENTRED, width: TOUCH_TARGET, height: TOUCH_TARGET, borderRadius: radius.pill },
  step: { ...CENTRED, width: TOUCH_TARGET, height: TOUCH_TARGET, borderRadius: radius.pill },
  disabled: { opacity: 0.4 },
  value: { minWidth: 64, textAlign: 'center' },
});

/*
 * Offers a child's answer as three radio buttons: coming, absent or maybe. The stored answer is
 * first reduced to a tone, the tone decides which button is selected, and that picks the colours.
 * The row keeps no choice of its own: a press calls `onChoose`, and the selection moves when
 * `current` changes.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { choiceTraits } from '@/design/choiceTraits';
import { KorvelText } from '@/design/KorvelText';
import { perTheme } from '@/design/perTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PARENT_SITE } from '@/kits/parent/parentSite';
import { PressableSpring } from '@/motion/PressableSpring';
import { resolveParentRsvpTone } from './parentEvents';

/**
 * `as const` keeps the answers literal, so that each can index the looks below and be passed on as
 * an RsvpAnswer.
 */
const CHOICES = [
  { answer: 'yes', label: 'Je viens' },
  { answer: 'no', label: 'Absent' },
  { answer: 'maybe', label: 'Peut-être' },
] as const;

interface Props {
  current?: RsvpAnswer;
  busy: boolean;
  onChoose: (answer: RsvpAnswer) => void;
}

/** The child's answer, given in one tap. */
export function ParentRsvpChoiceRow({ current, busy, onChoose }: Props) {
  const looks = looksFor(useThemeColors());
  const tone = resolveParentRsvpTone(current);
  // An answer of 'late_over_10' has the tone 'late', for which there is no button, so "Je viens"
  // is selected. The tone 'pending' matches none of the three and leaves them all open.
  const chosen = tone === 'late' ? 'yes' : tone; // somebody late comes
  return (
    <View role="radiogroup" aria-label="Réponse" style={styles.row}>
      {CHOICES.map(({ answer, label }) => {
        const isChosen = answer === chosen;
        // While busy, the chosen button swaps its label for a spinner and the others fade; with
        // nothing chosen, all three fade and no spinner shows. The accessibility label keeps the
        // button's name when its text is gone.
        const { box, ink } = isChosen ? looks[answer] : looks.open;
        return (
          <PressableSpring
            key={answer}
            {...choiceTraits('radio', isChosen, () => onChoose(answer))}
            accessibilityLabel={label}
            disabled={busy}
            scaleTo={0.97}
            haptic
            style={[styles.choice, box, busy && !isChosen && styles.waiting]}
          >
            {busy && isChosen ? (
              <ActivityIndicator aria-hidden size="small" color={ink} />
            ) : (
              <KorvelText variant="caption" numberOfLines={1} style={[styles.label, { color: ink }]}>
                {label}
              </KorvelText>
            )}
          </PressableSpring>
        );
      })}
    </View>
  );
}

/**
 * Apart from `open`, the keys must match the answers in CHOICES, because the row looks them up by
 * answer.
 */
const looksFor = perTheme(({ surfaceMuted, border, text }) => ({
  open: { box: { backgroundColor: surfaceMuted, borderColor: border }, ink: text },
  yes: { box: { backgroundColor: PARENT_SITE.accent, borderColor: PARENT_SITE.accent }, ink: PARENT_SITE.onAccent },
  no: {
    box: { backgroundColor: 'rgba(239, 68, 68, 0.22)', borderColor: 'rgba(239, 68, 68, 0.45)' },
    ink: '#FCA5A5',
  },
  maybe: { box: { backgroundColor: 'rgba(148, 163, 184, 0.28)', borderColor: border }, ink: PARENT_SITE.ink },
}));

/**
 * Three buttons at 28% take 84% of the row, which leaves 16% for the two gaps before one wraps.
 * flexGrow then shares out what remains.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  choice: {
    flexGrow: 1,
    flexBasis: '28%',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  waiting: { opacity: 0.5 },
  label: { fontWeight: '800' },
});

/*
 * Offers the three answers to a convocation as a row of buttons. The answer being sent takes the
 * place of the stored one, so the highlight moves at once and falls back to the stored answer when
 * `sending` is cleared. While `busy` holds, all the buttons are disabled and the highlighted one
 * shows a spinner. The row keeps no state: a press goes to `onChoose`, and the parent drives what
 * is shown.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { readableInk } from '@/design/colour';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { isPlayerRsvpYesSelected, needsPlayerRsvpResponse } from '@/kits/player/day/playerDay';
import { JOUEUR_SURFACES } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';

export type PlayerChoice = 'yes' | 'no' | 'maybe';

/**
 * Drawn in this order.
 */
const CHOICES: readonly { answer: PlayerChoice; label: string }[] = [
  { answer: 'yes', label: 'Je viens' },
  { answer: 'no', label: 'Absent' },
  { answer: 'maybe', label: 'Peut-être' },
];

interface Props {
  current: RsvpAnswer;
  accent: string;
  /** While an answer is being sent, all three wait. */
  busy: boolean;
  /** The answer that is being sent. */
  sending?: PlayerChoice;
  onChoose: (answer: PlayerChoice) => void;
}

/**
 * A yes is recognised by the shared day rule rather than by comparing values; the other two must
 * match the stored answer exactly.
 */
const isChosen = (answer: PlayerChoice, current: RsvpAnswer) =>
  answer === 'yes' ? isPlayerRsvpYesSelected(current) : answer === current;

/**
 * Gives the look of a chosen button. Yes takes the accent, so its ink has to be computed to stay
 * readable on it; the other two have fixed fills and inks.
 */
function lookOf(answer: PlayerChoice, accent: string) {
  if (answer === 'yes') return { fill: { backgroundColor: accent, borderColor: accent }, ink: readableInk(accent) };
  return answer === 'no' ? { fill: styles.absent, ink: '#FCA5A5' } : { fill: styles.perhaps, ink: '#FFFFFF' };
}

export function PlayerRsvpChoiceRow({ current, accent, busy, sending, onChoose }: Props) {
  // With "no" stored and "yes" on its way, yes is the one highlighted.
  const shown = sending ?? current;
  // While no answer is given, yes gets an accent border as a hint, without the fill that would
  // make it look chosen.
  const isAwaited = needsPlayerRsvpResponse(shown);
  return (
    <View role="group" aria-label="Ta réponse" style={styles.row}>
      {CHOICES.map(({ answer, label }) => {
        const chosen = isChosen(answer, shown);
        const { fill, ink } = chosen ? lookOf(answer, accent) : { fill: styles.plain, ink: '#FFFFFF' };
        // Needs both: `busy` alone would put a spinner on every button.
        const spins = busy && chosen;
        return (
          <PressableSpring
            key={answer}
            accessibilityRole="button"
            accessibilityLabel={label}
            accessibilityState={{ selected: chosen, disabled: busy }}
            aria-pressed={chosen}
            aria-busy={spins}
            disabled={busy}
            haptic
            scaleTo={0.97}
            onPress={() => onChoose(answer)}
            style={[styles.button, fill, isAwaited && answer === 'yes' && { borderColor: accent }]}
          >
            {/* The label keeps its space, so that nothing moves under the finger. */}
            <KorvelText variant="caption" style={[styles.label, { color: ink }, spins && styles.unseen]}>
              {label}
            </KorvelText>
            {spins && <ActivityIndicator aria-hidden size="small" color={ink} style={StyleSheet.absoluteFill} />}
          </PressableSpring>
        );
      })}
    </View>
  );
}

/**
 * Three times 28% is 84% of the row, which leaves room for the gaps; `flexGrow` then shares out
 * the rest. Where the buttons don't fit, the row wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: {
    flexGrow: 1,
    flexBasis: '28%',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.xs,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.sm,
  },
  plain: { backgroundColor: 'rgba(255,255,255,0.05)', borderColor: JOUEUR_SURFACES.cardBorder },
  absent: { backgroundColor: 'rgba(239,68,68,0.22)', borderColor: 'rgba(239,68,68,0.45)' },
  perhaps: { backgroundColor: 'rgba(148,163,184,0.24)', borderColor: 'rgba(148,163,184,0.45)' },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '800', textAlign: 'center' },
  unseen: { opacity: 0 },
});

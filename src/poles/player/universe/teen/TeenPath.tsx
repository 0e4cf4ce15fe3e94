/*
 * Draws a row of steps joined by a line that is coloured up to the last step reached. A step draws
 * its own dot and the half lines beside it, so the join between two neighbours is the right half
 * of one and the left half of the next. Nothing is stored: the colours, the glow and the spoken
 * label all follow from comparing a step's index with reached.
 */
import { StyleSheet, View } from 'react-native';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';

interface Props {
  /**
   * A label is also the React key of its step, so two steps can't share one.
   */
  steps: readonly (readonly [label: string, hint: string])[];
  /** The last one reached, from 0. */
  reached: number;
  identity: JoueurPageIdentity;
}

export function TeenPath({ steps, reached, identity }: Props) {
  const { accent } = useJoueurTheme();
  return (
    <View style={styles.path}>
      {steps.map(([label, hint], index) => {
        // With reached at 1, steps 0 and 1 are lit. The half line after a step tests index <
        // reached and the one before tests index <= reached, so both halves of a join agree: 0 to
        // 1 is coloured, 1 to 2 is not.
        const isReached = index <= reached;
        return (
          <View
            key={label}
            accessible
            aria-label={`${label}, ${hint}${isReached ? ', atteint' : ''}`}
            style={styles.step}
          >
            <View style={styles.track}>
              {index > 0 && (
                <View style={[styles.line, styles.before, { backgroundColor: isReached ? accent : identity.border }]} />
              )}
              {index < steps.length - 1 && (
                <View
                  style={[styles.line, styles.after, { backgroundColor: index < reached ? accent : identity.border }]}
                />
              )}
              <View
                style={[
                  styles.dot,
                  { backgroundColor: isReached ? accent : identity.shellBg, borderColor: accent },
                  index === reached && { boxShadow: `0 0 12px ${accent}` },
                ]}
              />
            </View>
            <KorvelText
              variant="caption"
              style={[styles.label, { color: isReached ? identity.ink : identity.inkMuted }]}
            >
              {label}
            </KorvelText>
            <KorvelText variant="caption" style={[styles.hint, { color: identity.inkMuted }]}>
              {hint}
            </KorvelText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  path: { flexDirection: 'row', paddingVertical: spacing.sm },
  step: { flex: 1, alignItems: 'center' },
  track: { alignItems: 'center', justifyContent: 'center', width: '100%', height: 26, marginBottom: 4 },
  line: { position: 'absolute', height: 3 },
  before: { right: '50%', left: 0 },
  after: { right: 0, left: '50%' },
  dot: { width: 18, height: 18, borderWidth: 2.5, borderRadius: 9 },
  label: { fontSize: 13, fontWeight: '800' },
  hint: { fontSize: 11, lineHeight: 14, textAlign: 'center' },
});

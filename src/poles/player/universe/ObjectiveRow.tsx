/*
 * Draws one pressable row with a coloured edge, a title over a body, and a reward at the end. Done
 * and locked rows are treated alike: they take no presses, they fade, and their edge loses the
 * accent; only the locked one also says so in its text. The row holds no state, so the caller
 * decides both flags and does the claiming in onPress.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useJoueurPageIdentity } from '@/kits/player/components/JoueurIdentityProvider';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  title: string;
  body: string;
  /** What it gives, or that it was given. */
  reward: string;
  /**
   * Disables the row, so a reward that was given can't be claimed again from here.
   */
  isDone: boolean;
  /** It can't be claimed yet. */
  isLocked?: boolean;
  onPress: () => void;
}

/** A quest or an objective of the teenagers' and the adults' universes. */
export function ObjectiveRow({ title, body, reward, isDone, isLocked = false, onPress }: Props) {
  const { accent } = useJoueurTheme();
  // There may be no identity, in which case the corner radius is simply left unset.
  const identity = useJoueurPageIdentity();
  // Used for both the caption and the accessibility label, so a screen reader hears the lock as
  // well: "Jouer 3 matchs" becomes "Jouer 3 matchs · verrouillé".
  const text = isLocked ? `${body} · verrouillé` : body;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${title}. ${text}. ${reward}`}
      disabled={isDone || isLocked}
      onPress={onPress}
      style={[styles.row, { borderRadius: identity?.radius }, (isDone || isLocked) && styles.inactive]}
    >
      <View style={[styles.mark, { backgroundColor: isDone || isLocked ? JOUEUR_SITE.dim : accent }]} />
      <View style={styles.texts}>
        <KorvelText variant="section" style={styles.title}>
          {title}
        </KorvelText>
        <KorvelText variant="caption" style={styles.body}>
          {text}
        </KorvelText>
      </View>
      <KorvelText variant="caption" style={[styles.reward, { color: accentInk(accent) }]}>
        {reward}
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * The mark is placed absolutely along the left edge, and overflow: 'hidden' on the row clips it to
 * the rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 58,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.lg,
    overflow: 'hidden',
    backgroundColor: JOUEUR_SITE.surface,
    borderWidth: 1,
    borderColor: JOUEUR_SITE.border,
  },
  inactive: { opacity: 0.6 },
  mark: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
  texts: { flex: 1 },
  title: { fontSize: 14, lineHeight: 19, color: JOUEUR_SITE.foreground },
  body: { color: JOUEUR_SITE.muted },
  reward: { fontSize: 14, fontWeight: '900' },
});

/*
 * Lays out one filled button and, if asked for, an outlined one beside it. Both take their colours
 * from the player's theme and their corner radius from the page's identity. Each press gives its
 * haptic first and then calls the matching callback.
 */
import { StyleSheet, View } from 'react-native';
import { readableInkOnGradient, withAlpha } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { joueurGameConfirm, joueurGamePress } from '@/motion/joueurGameHaptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { JOUEUR_SITE } from '../look/joueurTokens';
import { useJoueurPageIdentity } from './JoueurIdentityProvider';

interface Props {
  primary: string;
  onPrimary: () => void;
  /** Shown only with `onSecondary`. */
  secondary?: string;
  /**
   * Needs `secondary` as well: a handler without a label shows no second button.
   */
  onSecondary?: () => void;
}

export function JoueurActionRow({ primary, onPrimary, secondary, onSecondary }: Props) {
  const { accent, accentBright } = useJoueurTheme();
  // Corners are never tighter than 18. Outside a page the radius falls back to 4, so max(4, 18)
  // gives 18, while a page radius of 24 stays 24.
  const borderRadius = Math.max(useJoueurPageIdentity()?.radius ?? 4, 18);
  const fill = [accentBright, accent];
  return (
    <View style={styles.row}>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={primary}
        scaleTo={0.96}
        haptic
        onPress={() => {
          joueurGameConfirm();
          onPrimary();
        }}
        style={[styles.button, { borderRadius }]}
      >
        <KorvelGradient colors={fill} style={[StyleSheet.absoluteFill, { borderRadius }]} />
        <KorvelText variant="caption" style={[styles.primary, { color: readableInkOnGradient(fill) }]}>
          {`▶ ${primary}`}
        </KorvelText>
      </PressableSpring>
      {secondary && onSecondary ? (
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={secondary}
          scaleTo={0.96}
          onPress={() => {
            joueurGamePress();
            onSecondary();
          }}
          style={[styles.button, styles.outlined, { borderRadius, borderColor: withAlpha(accent, 0.53) }]}
        >
          <KorvelText variant="caption" style={styles.secondary}>
            {secondary}
          </KorvelText>
        </PressableSpring>
      ) : null}
    </View>
  );
}

/**
 * The basis of 130 decides when the row wraps: two buttons need 260 plus the gap. In a row 250
 * wide the second drops to its own line, and `flexGrow` then stretches each to the full width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: {
    flexGrow: 1,
    flexBasis: 130,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 50,
    paddingHorizontal: spacing.md,
    overflow: 'hidden',
  },
  outlined: { backgroundColor: 'rgba(8,14,24,0.75)', borderWidth: 1.5 },
  primary: { fontSize: 12, fontWeight: '900', letterSpacing: 0.8, textAlign: 'center', textTransform: 'uppercase' },
  secondary: {
    fontSize: 11,
    fontWeight: '800',
    letterSpacing: 0.8,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: JOUEUR_SITE.foreground,
  },
});

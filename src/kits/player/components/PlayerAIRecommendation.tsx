/** No screen uses this yet. */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { JOUEUR_SURFACES } from '../look/joueurTokens';

interface Props {
  title: string;
  body: string;
  /**
   * Shown only with `onPress`, with an arrow added after it.
   */
  cta?: string;
  /**
   * Replaces the theme's accent for the tile, the icon, the kicker and the call to action; title
   * and body keep the theme's inks.
   */
  accent?: string;
  /**
   * Decides whether the card acts as a button. Without it the pressable is disabled, has no button
   * role and hides the call to action, so the card is plain text to read.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An advice of the AI coach. */
export function PlayerAIRecommendation({
  title,
  body,
  cta = 'Demander à mon Coach IA',
  accent,
  onPress,
  style,
}: Props) {
  const theme = useJoueurTheme();
  const colour = accent ?? theme.accent;
  // Shared by the icon and the accented texts, so they match; the tile behind the icon uses the
  // unadjusted colour at an alpha of 0.13.
  const ink = accentInk(colour);
  return (
    <PressableSpring
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      haptic
      onPress={() => onPress?.()}
      style={[styles.card, style]}
    >
      <View style={[styles.tile, { backgroundColor: withAlpha(colour, 0.13) }]}>
        <Icon name="star-four-points" size={20} color={ink} />
      </View>
      <View style={styles.texts}>
        <KorvelText variant="eyebrow" style={[styles.kicker, { color: ink }]}>
          COACH IA
        </KorvelText>
        <KorvelText variant="section" style={{ color: theme.ink }}>
          {title}
        </KorvelText>
        <KorvelText variant="caption" style={{ color: theme.inkMuted }}>
          {body}
        </KorvelText>
        {onPress && (
          <KorvelText variant="caption" style={[styles.cta, { color: ink }]}>
            {`${cta} →`}
          </KorvelText>
        )}
      </View>
    </PressableSpring>
  );
}

/**
 * The tile keeps its 44 by 44 size, and `flex: 1` gives the texts the remaining width, so long
 * advice wraps beside the tile.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: JOUEUR_SURFACES.card,
    borderColor: JOUEUR_SURFACES.cardBorder,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.md,
  },
  tile: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: 14 },
  texts: { flex: 1, gap: 2 },
  kicker: { fontWeight: '900' },
  cta: { marginTop: spacing.xs, fontWeight: '800' },
});

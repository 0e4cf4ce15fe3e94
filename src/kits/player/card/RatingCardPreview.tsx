/*
 * Shows an enlarged summary of a card in a fading window, with a chip for each action the card
 * offers. A press goes through `choose`, which reports the action to the parent and, for actions
 * that lead elsewhere, asks the parent to close the window. Visibility belongs to the parent:
 * nothing here keeps state, so the window stays open until `visible` changes.
 */
import { StyleSheet, View } from 'react-native';
import { readableInk, withAlpha } from '@/design/colour';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { FadingWindow } from '../components/FadingWindow';
import { RATING_CARD_TIER_THEME, type RatingCardTierColors } from '../look/ratingCardTheme';
import { seasonStatsOf } from './cardFace';
import { KORVEL_CARD_ACTION_LABELS, type KorvelCard, type KorvelCardAction } from './korvelCard';
import { StatGrid } from './RatingCardFace';

/** These lead to another screen, and the others act from here. */
const CLOSING: readonly KorvelCardAction[] = ['view_profile', 'view_club'];

interface Props {
  visible: boolean;
  card: KorvelCard;
  theme: RatingCardTierColors;
  /**
   * Optional: without it, the chips that lead to another screen still close the window, and the
   * others have no effect.
   */
  onAction?: (action: KorvelCardAction) => void;
  onClose: () => void;
}

export function RatingCardPreview({ visible, card, theme, onAction, onClose }: Props) {
  // The upper colour follows the card's tier, while the lower one comes from the gold theme for
  // every tier. Both lookups depend on position, so the order of the `face` colours matters.
  const ground = [theme.face[0], RATING_CARD_TIER_THEME.gold.face[2]];
  // The action is reported before the window is asked to close, so the parent hears of it while
  // the preview is still open. For example, "view_profile" calls both callbacks, and "message"
  // calls the first alone.
  const choose = (action: KorvelCardAction) => {
    onAction?.(action);
    if (CLOSING.includes(action)) onClose();
  };
  // The caption prints the raw role and tier, such as "player · gold", and the style puts them in
  // capitals. The six season figures are split after the third: matches, goals and assists on one
  // side, then rating, potential and minutes.
  return (
    <FadingWindow visible={visible} label={`Carte de ${card.displayName}`} onClose={onClose}>
      <View style={[styles.sheet, { borderColor: theme.rim }]}>
        <KorvelGradient {...DOWNWARD} colors={ground} style={StyleSheet.absoluteFill} />
        <KorvelText variant="caption" style={[styles.caption, { color: theme.frame[0] }]}>
          {`${card.role} · ${card.tier}`}
        </KorvelText>
        <KorvelText variant="title" style={styles.title}>
          {card.displayName}
        </KorvelText>
        {card.role === 'player' && (
          <View style={styles.figures}>
            <StatGrid large stats={seasonStatsOf(card).slice(0, 3)} ink={theme.ink} />
            <StatGrid large stats={seasonStatsOf(card).slice(3)} ink={theme.ink} />
          </View>
        )}
        <View style={styles.chips}>
          {card.actions.map(action => {
            // Decides both the background and the text colour of a chip. When it is undefined, the
            // translucent white of the base style remains and the text is white; when it is set,
            // the ink is computed to be readable on it.
            const fill = CLOSING.includes(action) ? theme.frame[1] : undefined;
            // The action is the key, so a card shouldn't list the same one twice.
            return (
              <PressableSpring
                key={action}
                accessibilityRole="button"
                haptic
                onPress={() => choose(action)}
                style={[styles.chip, fill ? { backgroundColor: fill } : undefined]}
              >
                <KorvelText
                  variant="caption"
                  style={[styles.chipText, { color: fill ? readableInk(fill) : '#FFFFFF' }]}
                >
                  {KORVEL_CARD_ACTION_LABELS[action]}
                </KorvelText>
              </PressableSpring>
            );
          })}
        </View>
      </View>
    </FadingWindow>
  );
}

/**
 * The sheet hides its overflow because the background gradient fills it edge to edge and would
 * otherwise show square corners. Chips wrap to a new row when they don't fit, and their minimum
 * height keeps them large enough to press.
 */
const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: spacing.md,
    width: '88%',
    maxWidth: 380,
    padding: spacing.xl,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  caption: { letterSpacing: 2, textTransform: 'uppercase' },
  title: { fontSize: 24, lineHeight: 30, fontWeight: '800', textAlign: 'center', color: '#FFFFFF' },
  figures: { flexDirection: 'row', gap: spacing.xxl },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    backgroundColor: withAlpha('#FFFFFF', 0.08),
    borderWidth: 1,
    borderColor: withAlpha('#FFFFFF', 0.2),
    borderRadius: radius.pill,
  },
  chipText: { fontSize: 11, fontWeight: '800', textTransform: 'uppercase' },
});

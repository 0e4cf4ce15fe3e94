/*
 * Draws the front of a collectible card as a button and keeps its preview next to it. Whether the
 * preview is open is the only state: the presses open it, and the preview asks for its own
 * closing. Both get the same card and the same theme, looked up by the card's tier, so they match.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { round } from '@/core/numbers';
import { PressableSpring } from '@/motion/PressableSpring';
import { RATING_CARD_TIER_THEME } from '../look/ratingCardTheme';
import { faceOf } from './cardFace';
import { KORVEL_CARD_ROLE_META, type KorvelCard, type KorvelCardAction } from './korvelCard';
import { RatingCardChrome, RatingCardFrontFace } from './RatingCardFace';
import { RatingCardPreview } from './RatingCardPreview';

interface Props {
  card: KorvelCard;
  /**
   * The height follows as 1.45 times the width: the default of 220 gives 319.
   */
  width?: number;
  /** Runs an action that was chosen in the preview. */
  onAction?: (action: KorvelCardAction) => void;
  /** A press calls this in place of opening the preview; a long press still opens it. */
  onSelect?: () => void;
}

/** A collectible card with a rating. */
export function KorvelRatingCard({ card, width = 220, onAction, onSelect }: Props) {
  const [isOpen, setOpen] = useState(false);
  const theme = RATING_CARD_TIER_THEME[card.tier];
  const { rating } = faceOf(card);
  // Both gestures share this, and onSelect replaces it for the short press alone, so the preview
  // stays within reach of a card that selects.
  const open = () => setOpen(true);
  return (
    <>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`Carte de ${card.displayName}, ${KORVEL_CARD_ROLE_META[card.role].label}, note ${rating}`}
        scaleTo={0.98}
        haptic
        onPress={onSelect ?? open}
        onLongPress={open}
        style={[styles.card, { width, height: round(1.45 * width) }]}
      >
        <RatingCardChrome theme={theme}>
          <RatingCardFrontFace card={card} theme={theme} />
        </RatingCardChrome>
      </PressableSpring>
      <RatingCardPreview
        visible={isOpen}
        card={card}
        theme={theme}
        onAction={onAction}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    borderBottomLeftRadius: 36,
    borderBottomRightRadius: 36,
    boxShadow: '0 10px 12px rgba(0,0,0,0.4)',
  },
});

/*
 * Draws an offer as a card with two separate press targets: the text area calls `onPress` and the
 * button below calls `onAction`. The card keeps no state and reports nothing, so the caller
 * decides what a press opens and what is counted.
 */
import { StyleSheet, View } from 'react-native';
import type { SponsorOffer } from '@/core/records/sponsoring';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  /**
   * The company or the kind of offer, as the caller prefers. The button's spoken label names
   * `offer.company_name` and falls back to this title when that is empty.
   */
  title: string;
  offer: SponsorOffer;
  onPress: () => void;
  /** The button under the offer. */
  action: string;
  onAction: () => void;
  isPickedOut?: boolean;
}

/** A sponsor's offer, for those whom it addresses. */
export function OfferCard({ title, offer, onPress, action, onAction, isPickedOut }: Props) {
  const { brand } = useThemeColors();
  // `value` and `city` are tested with a ternary that ends in `null`: with `&&` an empty string
  // would itself be rendered, and React Native allows no bare string outside a text element.
  return (
    <KorvelSurface variant="module" style={[styles.card, isPickedOut && { borderWidth: 2, borderColor: brand }]}>
      {/* The button stands beside the pressable area: a browser allows no button inside another. */}
      <PressableSpring accessible={false} onPress={onPress} style={styles.texts}>
        <View style={styles.head}>
          <KorvelText variant="section" style={styles.title}>
            {title}
          </KorvelText>
          {offer.value ? (
            <KorvelText variant="section" accent>
              {offer.value}
            </KorvelText>
          ) : null}
        </View>
        <KorvelText>{offer.description}</KorvelText>
        {offer.city ? <KorvelText variant="caption">{offer.city}</KorvelText> : null}
      </PressableSpring>
      <KorvelButton
        size="sm"
        variant="ghost"
        label={action}
        accessibilityLabel={`${action}, ${offer.company_name || title}`}
        onPress={onAction}
        style={styles.action}
      />
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  texts: { gap: spacing.xs },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  title: { flex: 1 },
  action: { alignSelf: 'flex-start' },
});

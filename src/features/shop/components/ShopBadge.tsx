/*
 * Draws a one-line label in a pill and derives the text colour from the pill's fill through
 * readableInk, so a caller changes one colour and the other follows.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';

const LIGHT = '#F5F6F8';

/** A pill over a picture, light unless it has the accent's colour. */
export const ShopBadge = ({
  text,
  fill = LIGHT,
  style,
}: {
  text: string;
  /**
   * Must be something readableInk can take, since it sets both pill and text.
   */
  fill?: string;
  style?: StyleProp<ViewStyle>;
}) => (
  <View style={[styles.pill, { backgroundColor: fill }, style]}>
    <KorvelText variant="caption" numberOfLines={1} style={[styles.text, { color: readableInk(fill) }]}>
      {text}
    </KorvelText>
  </View>
);

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', paddingHorizontal: spacing.sm, borderRadius: radius.pill },
  text: { fontSize: 11, fontWeight: '800' },
});

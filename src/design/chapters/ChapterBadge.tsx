/*
 * Draws a chapter's count in a small filled pill, or nothing when there is nothing to count.
 */
import { StyleSheet, View } from 'react-native';
import { readableInk } from '../colour';
import { KorvelText } from '../KorvelText';
import { radius, spacing } from '../tokens';

interface Props {
  count: number;
  /**
   * Follows the keys of SIZES, so a look added there is accepted here too.
   */
  size: keyof typeof SIZES;
  fill: string;
  ink?: string;
}

const SIZES = {
  rail: { box: { minWidth: 18, minHeight: 18 }, text: { fontSize: 10, lineHeight: 12 } },
  pill: { box: { minWidth: 20, minHeight: 20 }, text: { fontSize: 11, lineHeight: 13 } },
};

/**
 * A caller that gives no ink gets one derived from the fill.
 */
export function ChapterBadge({ count, size, fill, ink = readableInk(fill) }: Props) {
  const { box, text } = SIZES[size];
  // A count of 9 shows as it is and 10 becomes 9+, which keeps the pill narrow.
  return count > 0 ? (
    <View style={[styles.badge, box, { backgroundColor: fill }]}>
      <KorvelText variant="caption" style={[text, { fontWeight: '900', color: ink }]}>
        {count > 9 ? '9+' : count}
      </KorvelText>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.xs, borderRadius: radius.pill },
});

/*
 * Stands in for a list while its content loads, with a number of equal items built from skeleton
 * blocks. The list draws the frame of each item, and the variant decides which blocks go inside
 * it. For screen readers the whole is one progress bar with a translated label, so the single
 * blocks need no text.
 */
import { StyleSheet, View } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SkeletonBlock } from './SkeletonBlock';

type Variant = 'row' | 'card' | 'cell';

/**
 * The row variant returns a fragment, so its square and its column become direct children of the
 * item and stand side by side in the item's row direction.
 */
function Blocks({ variant }: { variant: Variant }) {
  if (variant === 'row')
    return (
      <>
        <SkeletonBlock width={48} height={48} borderRadius={radius.md} />
        <View style={styles.column}>
          <SkeletonBlock width="72%" height={14} />
          <SkeletonBlock width="48%" height={11} />
        </View>
      </>
    );
  if (variant === 'card')
    return (
      <View style={styles.column}>
        <SkeletonBlock height={120} borderRadius={radius.lg} style={styles.cover} />
        <SkeletonBlock width="80%" height={14} />
        <SkeletonBlock width="40%" height={11} />
      </View>
    );
  // What is left is the cell variant.
  return (
    <View style={styles.column}>
      <SkeletonBlock height={100} borderRadius={radius.md} />
      <SkeletonBlock width="90%" height={12} />
    </View>
  );
}

/** The shape of a list that is still loading. */
export function SkeletonList({ count = 4, variant = 'row' }: { count?: number; variant?: Variant }) {
  const { surface, border } = useThemeColors();
  const { t } = useTranslation();
  // Place numbers serve as keys, since the items are alike and hold no data. A count of 0 leaves
  // the labelled container without items.
  const places = Array.from({ length: count }, (_, place) => place);
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={t('common.loading')} style={styles.list}>
      {places.map(place => (
        <View key={place} style={[styles.item, { backgroundColor: surface, borderColor: border }]}>
          <Blocks variant={variant} />
        </View>
      ))}
    </View>
  );
}

/**
 * The cover's margin tops up the column's gap: xs plus (sm - xs) puts sm under the picture.
 */
const styles = StyleSheet.create({
  list: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  column: { flex: 1, alignItems: 'flex-start', gap: spacing.xs },
  cover: { marginBottom: spacing.sm - spacing.xs },
});

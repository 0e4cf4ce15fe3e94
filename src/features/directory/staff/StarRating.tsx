/*
 * Turns a rating into a row of five stars and a number with one decimal, read out by a screen
 * reader as one sentence.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

const SIZES = { sm: 13, md: 16 };
/**
 * A star is filled while its index is below the rounded rating: 3.4 fills 3 stars and 3.5 fills 4.
 */
const STARS = [0, 1, 2, 3, 4];

/** Five stars, rounded to whole ones, and the rating itself. */
export function StarRating({ rating, size = 'md' }: { rating: number; size?: keyof typeof SIZES }) {
  const { bookmark } = useThemeColors();
  // Rounded apart from the stars: 4.46 reads "4.5" beside 4 filled stars.
  const shown = rating.toFixed(1);
  return (
    <View accessible accessibilityLabel={`Note ${shown} sur 5`} style={styles.row}>
      {STARS.map(star => (
        <Icon
          key={star}
          name={star < Math.floor(rating + 0.5) ? 'star' : 'star-outline'}
          variant="filled"
          size={SIZES[size]}
          color={bookmark}
        />
      ))}
      <KorvelText variant="caption">{shown}</KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs } });

/*
 * Draws a disc of a colour beside its code in capitals, with an optional caption above the code.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ColourDisc } from '@/design/ColourSwatch';
import { spacing } from '@/design/tokens';
import { CoachText } from '../components/CoachText';

interface Props {
  colour: string;
  size: number;
  /**
   * An empty caption counts as none. With a caption the code takes the larger role of `section`;
   * without one it takes the `caption` variant itself.
   */
  caption?: string;
  style?: StyleProp<ViewStyle>;
}

/** A colour beside its code. */
export const ColourPreview = ({ colour, size, caption, style }: Props) => (
  <View style={[styles.row, style]}>
    <ColourDisc colour={colour} size={size} />
    <View>
      {caption ? (
        <CoachText variant="caption" muted>
          {caption}
        </CoachText>
      ) : null}
      <CoachText variant={caption ? 'section' : 'caption'} style={styles.code}>
        {colour.toUpperCase()}
      </CoachText>
    </View>
  </View>
);

/**
 * `tabular-nums` gives digits one width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  code: { fontWeight: '800', fontVariant: ['tabular-nums'] },
});

/** No screen uses this yet. */
import { StyleSheet, View } from 'react-native';
import { radius } from '@/design/tokens';
import { useCarpoolUi } from '../look/CarpoolUiProvider';

/** A bar along the left edge of the card that contains it. */
export const CarpoolCardAccent = () => (
  <View aria-hidden style={[styles.bar, { backgroundColor: useCarpoolUi().signal }]} />
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: 4,
    borderTopLeftRadius: radius.lg,
    borderBottomLeftRadius: radius.lg,
  },
});

/*
 * Draws an icon centred on a softly tinted square of fixed size, so that rows and tiles that start
 * with it line up.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/** The mark at the start of a row or a tile. */
export function IconSquare({ name }: { name: IconName }) {
  // The palette is kept whole because `accentInk` takes it along with the brand colour to work out
  // the icon's ink.
  const colors = useThemeColors();
  return (
    <View style={[styles.square, { backgroundColor: colors.brandSoft }]}>
      <Icon name={name} size={20} color={accentInk(colors.brand, colors)} />
    </View>
  );
}

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.md },
});

/*
 * Centres an icon of 28 in a round plate of 64, which leaves 18 on each side, and takes the
 * colours of both from the theme.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from './colour';
import { Icon } from './Icon';
import type { IconName } from './iconNames';
import { radius } from './tokens';
import { useThemeColors } from './useThemedScreen';

/** The round mark above the title of a notice. */
export function IconPlate({ name }: { name: IconName }) {
  const colors = useThemeColors();
  return (
    <View style={[styles.plate, { backgroundColor: colors.brandSoft }]}>
      <Icon name={name} size={28} color={accentInk(colors.brand, colors)} />
    </View>
  );
}

/**
 * The equal width and height let the pill radius turn the plate into a circle.
 */
const styles = StyleSheet.create({
  plate: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
});

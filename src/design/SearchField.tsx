import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Icon } from './Icon';
import { withFallback } from './KorvelText';
import { fontFamily, radius, spacing, TOUCH_TARGET } from './tokens';

interface Props extends TextInputProps {
  iconSize?: number;
  iconColor: string;
}

/** What every search bar is made of; its owner gives it its colours. */
export const SearchField = ({ placeholder = 'Rechercher…', iconSize = 18, iconColor, style, ...input }: Props) => (
  <View>
    {/* The input is the capsule itself: a tap anywhere lands in it, and a browser's focus ring goes round it. */}
    <TextInput
      role="searchbox"
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      {...input}
      style={[styles.input, { paddingLeft: spacing.lg + iconSize + spacing.sm }, style]}
    />
    <View style={styles.icon}>
      <Icon name="search" size={iconSize} color={iconColor} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  input: {
    minHeight: TOUCH_TARGET,
    paddingRight: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.pill,
    fontFamily: withFallback(fontFamily.regular),
    fontSize: 15,
  },
  icon: { position: 'absolute', top: 0, bottom: 0, left: spacing.lg, justifyContent: 'center', pointerEvents: 'none' },
});

import { StyleSheet, View } from 'react-native';
import { SearchField } from './SearchField';
import { type AppColors, spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

/** A pole's own colours; what is missing comes from the theme. */
export type SearchBarPalette = Partial<Pick<AppColors, 'surface' | 'border' | 'text' | 'textMuted'>>;

interface Props {
  placeholder?: string;
  value: string;
  /** Hears every keystroke, as it was typed. */
  onChangeText: (text: string) => void;
  /** Takes the free width of a row of controls, without margins of its own. */
  embedded?: boolean;
  palette?: SearchBarPalette;
}

export function SearchBar({ placeholder, value, onChangeText, embedded = false, palette }: Props) {
  const colors = useThemeColors();
  const colour = (name: keyof SearchBarPalette) => palette?.[name] ?? colors[name];
  return (
    <View style={embedded ? styles.embedded : styles.alone}>
      <SearchField
        placeholder={placeholder}
        placeholderTextColor={colour('textMuted')}
        iconColor={colors.textMuted}
        value={value}
        onChangeText={onChangeText}
        style={{ backgroundColor: colour('surface'), borderColor: colour('border'), color: colour('text') }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  alone: { marginHorizontal: spacing.lg, marginBottom: spacing.lg },
  embedded: { flex: 1, justifyContent: 'center', minWidth: 0 },
});

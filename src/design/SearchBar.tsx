import { StyleSheet, View } from 'react-native';
import { Field } from './field/Field';
import { type AppColors, radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

/** A pole's own colours; what is missing comes from the theme. */
export type SearchBarPalette = Partial<Pick<AppColors, 'surface' | 'border' | 'text' | 'textMuted'>>;

interface Props {
  placeholder?: string;
  value: string;
  /** Called on every keystroke, with the text untrimmed. */
  onChangeText: (text: string) => void;
  /** Takes the free width of a row of controls, without margins of its own. */
  embedded?: boolean;
  palette?: SearchBarPalette;
}

export const SEARCH_BOX = { minHeight: TOUCH_TARGET, borderRadius: radius.pill, fontSize: 15 };

export function SearchBar({ placeholder = 'Rechercher…', value, onChangeText, embedded = false, palette }: Props) {
  const colors = useThemeColors();
  const colour = (name: keyof SearchBarPalette) => palette?.[name] ?? colors[name];
  const box = [
    SEARCH_BOX,
    { backgroundColor: colour('surface'), borderColor: colour('border'), color: colour('text') },
  ];
  return (
    <View style={embedded ? styles.embedded : styles.alone}>
      <Field
        kind="search"
        icon="search"
        hideLabel
        label={placeholder}
        placeholder={placeholder}
        value={value}
        onChangeText={onChangeText}
        look={{ box, placeholderInk: colour('textMuted'), iconSize: 18 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  alone: { marginHorizontal: spacing.lg, marginBottom: spacing.lg },
  embedded: { flex: 1, justifyContent: 'center', minWidth: 0 },
});

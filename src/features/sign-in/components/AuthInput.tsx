/*
 * Draws a labelled text field with an icon, an optional error below it and an optional button that
 * reveals masked text. Focus and masking are local state, while the text itself stays with the
 * caller, whose remaining props are passed straight to TextInput. The label also serves as the
 * accessible name of the input.
 */
import { type Ref, useState } from 'react';
import { Platform, Pressable, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { fontFamily, radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * The omitted props are the ones this component sets itself. Since the caller's props are spread
 * last, passing one of them would replace the border tracking, the masking or the layout.
 */
interface Props extends Omit<TextInputProps, 'style' | 'onFocus' | 'onBlur' | 'secureTextEntry'> {
  label: string;
  icon: IconName;
  /**
   * An empty string counts as no error: it gives no message, no error border and no invalid flag.
   */
  error?: string;
  /** Masks the text, with a button that shows it. */
  secureToggle?: boolean;
  /**
   * An ordinary prop here: it travels with the rest props to TextInput, so a caller can focus the
   * input.
   */
  ref?: Ref<TextInput>;
}

export function AuthInput({ label, icon, error, secureToggle = false, ...rest }: Props) {
  const colors = useThemeColors();
  const [isFocused, setFocused] = useState(false);
  // Takes secureToggle as its starting value alone. A password field starts masked, and changing
  // the prop later doesn't mask or reveal the text.
  const [isHidden, setHidden] = useState(secureToggle);
  // Applies while the field isn't focused. Focus wins over an error for the border, but the
  // message and the invalid flag remain.
  const restingBorder = error ? colors.error : colors.borderStrong;
  return (
    <View style={styles.block}>
      <KorvelText variant="caption">{label}</KorvelText>
      <View
        style={[
          styles.field,
          { backgroundColor: colors.surface, borderColor: isFocused ? colors.text : restingBorder },
        ]}
      >
        <Icon name={icon} size={18} color={colors.textMuted} />
        <TextInput
          accessibilityLabel={label}
          aria-invalid={Boolean(error)}
          autoCapitalize="none"
          autoCorrect={false}
          placeholderTextColor={colors.inkFaint}
          secureTextEntry={isHidden}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[styles.input, { color: colors.text }]}
          {...rest}
        />
        {secureToggle && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={isHidden ? 'Afficher le mot de passe' : 'Masquer le mot de passe'}
            onPress={() => setHidden(!isHidden)}
            style={styles.eye}
          >
            <Icon name={isHidden ? 'eye' : 'eye-off'} size={18} color={colors.textMuted} />
          </Pressable>
        )}
      </View>
      {error ? (
        <KorvelText role="alert" variant="caption" style={{ color: colors.error }}>
          {error}
        </KorvelText>
      ) : null}
    </View>
  );
}

/**
 * A browser doesn't shrink a flex item below the width of its content by default. The minWidth of
 * 0 lifts that limit, so the icon and the reveal button keep their place beside the input.
 */
const styles = StyleSheet.create({
  block: { gap: spacing.xs },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.lg,
    paddingRight: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 50,
    paddingHorizontal: spacing.md,
    fontFamily: Platform.OS === 'web' ? `${fontFamily.regular}, System` : fontFamily.regular,
    fontSize: 16, // below this, a phone's browser zooms in on the field
    // The field's border shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  eye: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
});

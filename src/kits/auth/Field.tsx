/*
 * Draws a label, a framed text input and an error line, with an optional icon and a button that
 * unmasks the text. The focus and the masking are kept here, while the text and the error belong
 * to the caller. On each render the two are combined with `look` to give the frame's colours.
 * Props not named in the signature go on to the `TextInput`.
 */
import { type Ref, useState } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText, withFallback } from '@/design/KorvelText';
import { fontFamily, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { AUTH_XP } from './authLook';

export interface FieldProps extends TextInputProps {
  /** Above the field, and its name for screen readers. */
  label: string;
  icon?: IconName;
  /**
   * Shown under the frame as an alert; an empty string counts as none.
   */
  error?: string;
  /** Masks the text, with a button that shows it. */
  secureToggle?: boolean;
  /**
   * An ordinary prop, which reaches the `TextInput` within `rest`. This needs a React that passes
   * `ref` to function components as a prop.
   */
  ref?: Ref<TextInput>;
}

export interface FieldLook {
  label: TextStyle;
  focusedLabel?: TextStyle;
  border: string;
  /**
   * `error` is used before the other two, and `filled` also covers an empty field in focus.
   */
  fills: { empty: string; filled: string; error: string };
  iconInk: string;
  placeholderInk: string;
  selection: string;
  disabledOpacity: number;
  height: number;
  /**
   * Between the icon, the text and the button inside the frame, not between fields.
   */
  gap: number;
  marginBottom: number;
}

/**
 * The button's right margin is worked out from this too. The icon sits in the middle of its touch
 * target, so half the surplus is taken back: a target of 44 would give (44 - 18) / 2 = 13, which
 * lines the icon up with the frame's padding.
 */
const ICON_SIZE = 18;

/** What `AuthInput` and `AuthTextField` are made of. */
export function Field({
  look,
  label,
  icon,
  error,
  secureToggle = false,
  secureTextEntry = false,
  style,
  onFocus,
  onBlur,
  ...rest
}: FieldProps & { look: FieldLook }) {
  const [isFocused, setFocused] = useState(false);
  // Counts only with `secureToggle`, which then overrules `secureTextEntry`. Without the toggle,
  // `secureTextEntry` decides alone.
  const [isHidden, setHidden] = useState(true);
  const isDisabled = rest.editable === false;

  // `rest.value` is the caller's text, so a field without it looks empty again on blur, even with
  // text in it.
  const enabledFill = look.fills[error ? 'error' : isFocused || rest.value ? 'filled' : 'empty'];
  // An error keeps the border during focus, so the focus needs another sign: `focusedInError` adds
  // an outline, which takes no room and doesn't shift the text as a wider border would.
  const frame = {
    minHeight: look.height,
    gap: look.gap,
    borderColor: error ? AUTH_XP.borderError : isFocused ? AUTH_XP.borderFocus : look.border,
    backgroundColor: isDisabled ? AUTH_XP.inputBgDisabled : enabledFill,
    opacity: isDisabled ? look.disabledOpacity : 1,
  };

  // In the `TextInput`, the order of props decides who wins. The name, `autoCorrect` and the
  // colours come before `{...rest}` and can be replaced; the masking, the style and the focus
  // handlers come after it and can't.
  return (
    <View style={[styles.block, { marginBottom: look.marginBottom }]}>
      <KorvelText variant="caption" style={[styles.label, look.label, isFocused && look.focusedLabel]}>
        {label}
      </KorvelText>
      <View style={[styles.frame, frame, isFocused && Boolean(error) && styles.focusedInError]}>
        {icon && <Icon name={icon} size={ICON_SIZE} color={isFocused ? AUTH_XP.goldBright : look.iconInk} />}
        <TextInput
          accessibilityLabel={label}
          aria-invalid={Boolean(error)}
          autoCorrect={false}
          placeholderTextColor={look.placeholderInk}
          selectionColor={look.selection}
          {...rest}
          secureTextEntry={secureToggle ? isHidden : secureTextEntry}
          style={[styles.input, style]}
          onFocus={event => {
            // The caller's `onFocus` is taken out of `rest` and called from here, so both the
            // frame and the caller learn of the focus.
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={event => {
            setFocused(false);
            onBlur?.(event);
          }}
        />
        {secureToggle && (
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel={isHidden ? 'Afficher le mot de passe' : 'Masquer le mot de passe'}
            scaleTo={0.92}
            onPress={() => setHidden(!isHidden)}
            style={styles.eye}
          >
            <Icon name={isHidden ? 'eye' : 'eye-off'} size={ICON_SIZE} color={look.iconInk} />
          </PressableSpring>
        )}
      </View>
      {error ? (
        <KorvelText role="alert" style={styles.error}>
          {error}
        </KorvelText>
      ) : null}
    </View>
  );
}

/**
 * `minWidth: 0` lets the input shrink in its row in a browser, and `alignSelf: 'stretch'` makes
 * the frame's full height take the tap.
 */
const styles = StyleSheet.create({
  block: { gap: 6 },
  label: { lineHeight: 16, letterSpacing: 0.5 },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: AUTH_XP.radiusMd,
  },
  // The border is taken by the error, so the focus thickens it.
  focusedInError: { outlineStyle: 'solid', outlineWidth: 1, outlineColor: AUTH_XP.borderError },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingHorizontal: 0,
    paddingVertical: spacing.md,
    color: AUTH_XP.text,
    fontFamily: withFallback(fontFamily.regular),
    fontSize: Platform.OS === 'web' ? 16 : 15, // below 16, a phone's browser zooms in on the field
    // The frame shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  // As large as a finger, it reaches into the frame's padding.
  eye: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    marginLeft: -spacing.sm,
    marginRight: -(TOUCH_TARGET - ICON_SIZE) / 2,
  },
  error: { color: AUTH_XP.error, fontSize: 12, lineHeight: 16 },
});

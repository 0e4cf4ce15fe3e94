/*
 * Dresses the shared field for the sign-in pages: a fixed `look` and the field's current state go
 * in, and the box, label and icon styles come out on each render. The focus is the one state kept
 * here; the text, the error and `editable` stay with the caller.
 */
import { useState } from 'react';
import { Platform, type TextStyle, View } from 'react-native';
import { Field, type FieldProps } from '@/design/field/Field';
import { AUTH_XP } from './authLook';

/**
 * Callers pick a look by picking `AuthInput` or `AuthTextField`, so they can't pass one.
 */
export type AuthFieldProps = Omit<FieldProps, 'look'>;

export interface AuthFieldLook {
  label: TextStyle;
  /**
   * Laid over `label` during focus. Without it, the label doesn't change.
   */
  focusedLabel?: TextStyle;
  border: string;
  /**
   * `filled` also serves an empty field while it has the focus.
   */
  fills: { empty: string; filled: string; error: string };
  iconInk: string;
  placeholderInk: string;
  selection: string;
  disabledOpacity: number;
  height: number;
  marginBottom: number;
}

/** The shared field in the sign-in's colours, which follow the focus. `AuthInput` and `AuthTextField` set the rest. */
export function AuthField({ look, onFocus, onBlur, ...field }: AuthFieldProps & { look: AuthFieldLook }) {
  const [isFocused, setFocused] = useState(false);
  // An `editable` left out is undefined, which must not disable the field.
  const isDisabled = field.editable === false;
  // An error comes before focus and text. A field without `value` goes back to `empty` on blur,
  // whatever was typed in it.
  const fill = look.fills[field.error ? 'error' : isFocused || field.value ? 'filled' : 'empty'];
  const box: TextStyle = {
    minHeight: look.height,
    borderRadius: AUTH_XP.radiusMd,
    borderColor: isFocused ? AUTH_XP.borderFocus : look.border,
    backgroundColor: isDisabled ? AUTH_XP.inputBgDisabled : fill,
    opacity: isDisabled ? look.disabledOpacity : 1,
    color: AUTH_XP.text,
    fontSize: Platform.OS === 'web' ? 16 : 15,
    // The border shows the focus. When an error has taken the border, the focus thickens it.
    outlineStyle: 'solid',
    outlineWidth: isFocused && field.error ? 1 : 0,
    outlineColor: AUTH_XP.borderError,
  };
  // Props before `{...field}` are defaults that a caller may replace; `look` and the focus
  // handlers come after it, so they hold.
  return (
    <View style={{ marginBottom: look.marginBottom }}>
      <Field
        autoCorrect={false}
        selectionColor={look.selection}
        {...field}
        look={{
          box,
          label: [LABEL, look.label, isFocused && look.focusedLabel],
          placeholderInk: look.placeholderInk,
          iconInk: isFocused ? AUTH_XP.goldBright : look.iconInk,
          iconSize: 18,
          errorInk: AUTH_XP.error,
        }}
        onFocus={event => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={event => {
          setFocused(false);
          onBlur?.(event);
        }}
      />
    </View>
  );
}

const LABEL = { lineHeight: 16, letterSpacing: 0.5 };

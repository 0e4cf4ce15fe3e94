/*
 * Gives `AuthField` a look whose label turns gold with the focus.
 */
import { AuthField, type AuthFieldLook, type AuthFieldProps } from './AuthField';
import { AUTH_XP, whiteAt } from './authLook';

/**
 * One object for all these fields. It is passed after the props, so a caller's spread can't
 * replace it.
 */
const LOOK: AuthFieldLook = {
  label: { fontSize: 12, color: whiteAt(0.55) },
  focusedLabel: { color: AUTH_XP.goldBright },
  border: whiteAt(0.12),
  fills: { empty: whiteAt(0.03), filled: whiteAt(0.06), error: 'rgba(239, 68, 68, 0.08)' },
  iconInk: AUTH_XP.textDim,
  placeholderInk: whiteAt(0.25),
  selection: AUTH_XP.goldBright,
  disabledOpacity: 0.5,
  height: 50,
  marginBottom: 14,
};

/** The field of the sign-in and forgotten-password forms. */
export const AuthInput = (props: AuthFieldProps) => <AuthField {...props} look={LOOK} />;

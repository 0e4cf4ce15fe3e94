import { spacing } from '@/design/tokens';
import { AuthField, type AuthFieldLook, type AuthFieldProps } from './AuthField';
import { AUTH_XP } from './authLook';

const LOOK: AuthFieldLook = {
  label: { fontSize: 11, color: AUTH_XP.textMuted, textTransform: 'uppercase' },
  border: AUTH_XP.border,
  fills: { empty: AUTH_XP.inputBg, filled: AUTH_XP.inputBgFilled, error: AUTH_XP.errorBg },
  iconInk: AUTH_XP.textMuted,
  placeholderInk: AUTH_XP.textDim,
  selection: AUTH_XP.gold,
  disabledOpacity: 0.55,
  height: 52,
  marginBottom: spacing.lg,
};

/** The field of the sign-up's steps and of the sheet that links an account. */
export const AuthTextField = (props: AuthFieldProps) => <AuthField {...props} look={LOOK} />;

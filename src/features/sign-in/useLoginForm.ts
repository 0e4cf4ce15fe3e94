import { useEffect, useState } from 'react';
import { AuthNeedsProfileError, getAuthErrorMessage } from '@/core/auth/authErrors';
import { loadAuthService } from '@/core/auth/loadAuthService';
import { useOnce } from '@/core/useOnce';
import { prefetchSessionReveal } from '@/features/onboarding/LateSessionReveal';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { type LoginFieldErrors, validateLoginFields } from './loginRules';
import type { SavedCredentials } from './quickLogin/savedAuth';
import { useAuthQuickLogin } from './quickLogin/useAuthQuickLogin';

/** An account that is signed in and has no record yet: it comes from Google, or its sign-up was cut off. */
export interface Newcomer {
  email: string;
  displayName?: string;
  /** What was just typed to sign in. */
  password?: string;
}

export type LoginFormState = ReturnType<typeof useLoginForm>;

/** Signing in by password, typed or taken from the vault. */
export function useLoginForm(onSignedIn: () => void, onNeedsProfile: (newcomer: Newcomer) => void, knownEmail = '') {
  const { t } = useTranslation();
  const quickLogin = useAuthQuickLogin();
  const [fields, setFields] = useState({ email: knownEmail, password: '' });
  const [fieldErrors, setFieldErrors] = useState<LoginFieldErrors>({});
  const [message, setMessage] = useState<string>();

  const { savedEmail } = quickLogin;
  useEffect(() => {
    if (savedEmail) setFields(typed => ({ ...typed, email: typed.email || savedEmail }));
  }, [savedEmail]);

  // Prefetch what follows the form while the user types.
  const hasBegun = fields.email !== '';
  useEffect(() => {
    if (hasBegun) void Promise.allSettled([loadAuthService(), prefetchSessionReveal()]);
  }, [hasBegun]);

  function clearErrors(): void {
    setMessage(undefined);
    setFieldErrors({});
  }

  const [handleLogin, isSigningIn] = useOnce(async (saved?: SavedCredentials) => {
    const { email, password } = saved ?? fields;
    const errors = saved ? {} : validateLoginFields(email, password);
    setFieldErrors(errors);
    if (errors.email || errors.password) return;
    setMessage(undefined);
    try {
      await (await loadAuthService()).signIn(email, password);
    } catch (failure) {
      if (failure instanceof AuthNeedsProfileError)
        return onNeedsProfile({ email: failure.email, displayName: failure.displayName, password });
      korvelHaptics.error();
      return setMessage(getAuthErrorMessage(failure));
    }
    // Credentials from the vault are stored already, and rewriting them would show the biometric
    // prompt again.
    if (!saved) await quickLogin.persistAfterLogin(email, password);
    onSignedIn();
    korvelHaptics.confirm();
  });

  const [handleBiometricLogin, isBiometricBusy] = useOnce(async () => {
    clearErrors();
    const saved = await quickLogin.performBiometricLogin();
    if (!saved) return;
    setFields(typed => ({ ...typed, email: saved.email }));
    await handleLogin(saved);
  });

  return {
    quickLogin,
    email: fields.email,
    /** The props for the input of this name. */
    field: (name: keyof typeof fields) => ({
      value: fields[name],
      error: fieldErrors[name] && t(fieldErrors[name]),
      onChangeText(text: string) {
        setFields(before => ({ ...before, [name]: text }));
        setFieldErrors(before => ({ ...before, [name]: undefined }));
      },
    }),
    message,
    setMessage,
    clearErrors,
    handleLogin,
    isSigningIn,
    handleBiometricLogin,
    isBiometricBusy,
  };
}

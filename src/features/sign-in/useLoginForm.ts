import { useEffect, useState } from 'react';
import { getAuthErrorMessage } from '@/core/auth/authErrors';
import { loadAuthService } from '@/core/auth/loadAuthService';
import { useAuth } from '@/core/session/useAuth';
import { useOnce } from '@/core/useOnce';
import { korvelHaptics } from '@/motion/haptics';
import { type LoginFieldErrors, validateLoginFields } from './loginRules';

export function useLoginForm() {
  const { refreshProfile } = useAuth();
  const [fields, setFields] = useState({ email: '', password: '' });
  const [fieldErrors, setFieldErrors] = useState<LoginFieldErrors>({});
  const [message, setMessage] = useState<string>();

  // The service arrives while the person types.
  const hasBegun = fields.email !== '';
  useEffect(() => {
    if (hasBegun) loadAuthService().catch(() => undefined);
  }, [hasBegun]);

  const [handleLogin, isSigningIn] = useOnce(async () => {
    const errors = validateLoginFields(fields.email, fields.password);
    setFieldErrors(errors);
    if (errors.email || errors.password) return;
    setMessage(undefined);
    try {
      await (await loadAuthService()).signIn(fields.email, fields.password);
      korvelHaptics.confirm();
      await refreshProfile(); // the form stays busy until the session takes its place
    } catch (failure) {
      korvelHaptics.error();
      setMessage(getAuthErrorMessage(failure));
    }
  });

  return {
    /** What the input of this name is given. */
    field: (name: keyof typeof fields) => ({
      value: fields[name],
      error: fieldErrors[name],
      onChangeText(text: string) {
        setFields(before => ({ ...before, [name]: text }));
        setFieldErrors(before => ({ ...before, [name]: undefined }));
      },
    }),
    message,
    clearMessage: () => setMessage(undefined),
    handleLogin,
    isSigningIn,
  };
}

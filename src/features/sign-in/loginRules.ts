/*
 * Checks the typed address and password and answers with message keys for the caller to translate,
 * where undefined means that the field passes.
 */
import type { MessageKey } from '@/i18n/translate';

export interface LoginFieldErrors {
  email?: MessageKey;
  password?: MessageKey;
}

export function validateEmail(text: string): MessageKey | undefined {
  if (!text.trim()) return 'auth.emailRequired';
  return /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim()) ? undefined : 'auth.emailInvalid';
}

/** Spaces may belong to a password. */
export const validateLoginFields = (email: string, password: string): LoginFieldErrors => ({
  email: validateEmail(email),
  password: password ? undefined : 'auth.passwordRequired',
});

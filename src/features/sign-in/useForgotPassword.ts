/*
 * Requests a password reset mail and holds what the form shows around it. A send checks the
 * address and the cooldown, loads the auth service and, on success, records the address and starts
 * a wait of 45 seconds. A failure becomes a message and starts no wait.
 */
import { useState } from 'react';
import { getAuthErrorMessage } from '@/core/auth/authErrors';
import { loadAuthService } from '@/core/auth/loadAuthService';
import { useOnce } from '@/core/useOnce';
import type { MessageKey } from '@/i18n/translate';
import { korvelHaptics } from '@/motion/haptics';
import { validateEmail } from './loginRules';
import { useCooldown } from './useCooldown';

const COOLDOWN_SECONDS = 45;

export function useForgotPassword(initialEmail: string) {
  const [email, setEmail] = useState(initialEmail);
  const [fieldError, setFieldError] = useState<MessageKey>();
  const [message, setMessage] = useState<string>();
  /** The address that was sent, whatever has been typed since. */
  const [sentTo, setSentTo] = useState<string>();
  const [secondsLeft, startCooldown] = useCooldown();

  const [send, isSending] = useOnce(async () => {
    const fault = validateEmail(email);
    setFieldError(fault);
    // The field error is set before this exit, so a bad address is reported even during the wait,
    // and a good one clears the old error.
    if (fault || secondsLeft > 0) return;
    setMessage(undefined);
    try {
      await (await loadAuthService()).sendPasswordReset(email);
      korvelHaptics.confirm();
      setSentTo(email.trim());
      startCooldown(COOLDOWN_SECONDS);
    } catch (failure) {
      korvelHaptics.error();
      setMessage(getAuthErrorMessage(failure));
    }
  });

  return {
    email,
    typeEmail(text: string): void {
      setEmail(text);
      setFieldError(undefined);
    },
    fieldError,
    message,
    clearMessage: () => setMessage(undefined),
    send,
    isSending,
    sentTo,
    secondsLeft,
    // Clears only sentTo. The typed address stays, and a wait that is still running goes on
    // blocking the next send.
    startOver: () => setSentTo(undefined),
  };
}

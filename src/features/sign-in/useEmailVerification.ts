import { useEffect, useState } from 'react';
import { getAuthErrorMessage, isEmailRateLimit } from '@/core/auth/authErrors';
import { consumeVerificationEmailAutoResend } from '@/core/auth/resendMarks';
import { now } from '@/core/time';
import { useOnce } from '@/core/useOnce';

const COOLDOWN_SECONDS = 60;
const RATE_LIMIT_COOLDOWN_SECONDS = 300;

export interface EmailVerificationCommands {
  /** True when the address is verified by now. */
  onCheckVerified: () => Promise<boolean>;
  onResend: () => Promise<void>;
  onSignOut: () => void | Promise<void>;
}

/** It goes by the clock: timers stand still while the person is in their mail application. */
function useCooldown(): [secondsLeft: number, start: (seconds: number) => void] {
  const [{ end, left }, setCooldown] = useState({ end: 0, left: 0 });
  const isRunning = left > 0;
  useEffect(() => {
    if (!isRunning) return;
    const tick = () => setCooldown({ end, left: Math.max(0, Math.round((end - now().getTime()) / 1000)) });
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [end, isRunning]);
  return [left, seconds => setCooldown({ end: now().getTime() + seconds * 1000, left: seconds })];
}

export function useEmailVerification(uid: string, { onCheckVerified, onResend, onSignOut }: EmailVerificationCommands) {
  const [message, setMessage] = useState<string>();
  const [isResent, setResent] = useState(false);
  const [cooldown, startCooldown] = useCooldown();

  async function attempt(command: () => void | Promise<void>, fallback: string): Promise<void> {
    setMessage(undefined);
    try {
      await command();
    } catch (failure) {
      setMessage(getAuthErrorMessage(failure, fallback));
      if (isEmailRateLimit(failure)) startCooldown(RATE_LIMIT_COOLDOWN_SECONDS);
    }
  }

  async function send(): Promise<void> {
    setResent(false);
    await onResend();
    setResent(true);
    startCooldown(COOLDOWN_SECONDS);
  }

  const [check, isChecking] = useOnce(() =>
    attempt(async () => {
      if (!(await onCheckVerified())) setMessage('Email non encore confirmé. Ouvrez le lien reçu puis réessayez.');
    }, 'Impossible de vérifier le statut. Réessayez.'),
  );
  const [resend, isResending] = useOnce(() => attempt(send, 'Envoi impossible. Réessayez dans quelques minutes.'));
  const [sendFirst, isAutoSending] = useOnce(() =>
    attempt(send, 'Premier envoi impossible. Utilisez « Renvoyer l’email » dans quelques minutes.'),
  );
  const [signOut, isSigningOut] = useOnce(() => attempt(onSignOut, 'Déconnexion impossible. Réessayez.'));

  useEffect(() => {
    if (consumeVerificationEmailAutoResend(uid)) void sendFirst();
  }, [uid, sendFirst]);

  return {
    message,
    clearMessage: () => setMessage(undefined),
    check,
    isChecking,
    resend,
    isResending,
    isResent,
    isAutoSending,
    cooldown,
    signOut,
    isSigningOut,
  };
}

/*
 * Serves the wait for a verified address: checking, sending again, signing out and an automatic
 * first mail. Each command runs through attempt, which clears the old message and turns a failure
 * into a new one, and through useOnce, which supplies its busy flag. A successful send marks the
 * mail as sent and starts the cooldown, whose remaining seconds are returned with the commands.
 */
import { useEffect, useState } from 'react';
import { getAuthErrorMessage, isEmailRateLimit } from '@/core/auth/authErrors';
import { consumeVerificationEmailAutoResend } from '@/core/auth/resendMarks';
import { useOnce } from '@/core/useOnce';
import { useCooldown } from './useCooldown';

const COOLDOWN_SECONDS = 60;
const RATE_LIMIT_COOLDOWN_SECONDS = 300;

export interface EmailVerificationCommands {
  /** True when the address is verified by now. */
  onCheckVerified: () => Promise<boolean>;
  onResend: () => Promise<void>;
  onSignOut: () => void | Promise<void>;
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
    }
  }

  // When onResend rejects, the last two steps are skipped: isResent stays false and no cooldown
  // starts here.
  async function send(): Promise<void> {
    setResent(false);
    await onResend();
    setResent(true);
    startCooldown(COOLDOWN_SECONDS);
  }

  const sendAgain = () =>
    send().catch(failure => {
      // A refusal for too many mails starts a wait of 300 seconds instead of 60. The error is then
      // thrown on, so that attempt still shows its message.
      if (isEmailRateLimit(failure)) startCooldown(RATE_LIMIT_COOLDOWN_SECONDS);
      throw failure;
    });

  const [check, isChecking] = useOnce(() =>
    attempt(async () => {
      // An answer of false is no failure, so its message is set here and the fallback below is
      // kept for a rejected check.
      if (!(await onCheckVerified())) setMessage('Email non encore confirmé. Ouvrez le lien reçu puis réessayez.');
    }, 'Impossible de vérifier le statut. Réessayez.'),
  );
  const [resend, isResending] = useOnce(() => attempt(sendAgain, 'Envoi impossible. Réessayez dans quelques minutes.'));
  const [sendFirst, isAutoSending] = useOnce(() =>
    attempt(send, 'Premier envoi impossible. Utilisez « Renvoyer l’email » dans quelques minutes.'),
  );
  const [signOut, isSigningOut] = useOnce(() => attempt(onSignOut, 'Déconnexion impossible. Réessayez.'));

  useEffect(() => {
    // Runs again when uid changes, and the mark kept for that uid decides whether a mail goes out.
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

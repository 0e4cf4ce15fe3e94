/*
 * Gives screens a guard that answers at once whether somebody is signed in, and prompts a guest on
 * the side. The answer never waits for the dialog, so the stopped action isn't resumed after a
 * login.
 */
import { useCallback } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { useTabCommands } from '@/navigation/tabNavigation';
import { confirm } from '@/platform/dialog';

/** For actions that need an account: `if (!requireAuth('Connectez-vous pour postuler.')) return;` */
export function useRequireAuth() {
  const { profile } = useAuth();
  const { openAuth } = useTabCommands();
  const isSignedIn = profile !== undefined;

  const promptLogin = useCallback(
    (message = 'Connectez-vous pour continuer.'): void =>
      void confirm({ title: 'Connexion requise', message, confirm: 'Se connecter' }).then(agreed => {
        if (agreed) openAuth('login');
      }),
    [openAuth],
  );

  const requireAuth = useCallback(
    (message?: string): boolean => {
      // An undefined `message` falls through to the default text of `promptLogin`.
      if (!isSignedIn) promptLogin(message);
      return isSignedIn;
    },
    [isSignedIn, promptLogin],
  );

  return { profile, requireAuth, promptLogin };
}

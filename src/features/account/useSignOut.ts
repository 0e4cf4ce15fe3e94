import { useCallback } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { useOnce } from '@/core/useOnce';
import { confirm } from '@/platform/dialog';

/**
 * The command of a sign-out button. A failure is shown: somebody who hands the phone on must know
 * about it.
 */
export function useSignOut(): () => Promise<void> {
  const { signOut } = useAuth();
  const { run } = useCommand();
  return useCallback(() => run({ title: 'Déconnexion impossible' }, signOut), [run, signOut]);
}

/** The same, after a confirmation with this message. `title` also names the button. */
export function useConfirmedSignOut(message: string, title = 'Se déconnecter'): () => Promise<void> {
  const leave = useSignOut();
  const [ask] = useOnce(async () => {
    if (await confirm({ title, message, confirm: title, destructive: true })) await leave();
  });
  return ask;
}

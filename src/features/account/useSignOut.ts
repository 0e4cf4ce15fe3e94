import { getErrorMessage } from '@/core/errors';
import { useAuth } from '@/core/session/useAuth';
import { useOnce } from '@/core/useOnce';
import { confirm, showMessage } from '@/platform/dialog';

/** The command of a sign-out button. Whoever hands the phone on must know when it has failed. */
export function useSignOut(): () => Promise<void> {
  const { signOut } = useAuth();
  const [leave] = useOnce(() =>
    signOut().catch(error => showMessage('Déconnexion impossible', getErrorMessage(error))),
  );
  return leave;
}

/** The same, after this question. */
export function useConfirmedSignOut(message: string): () => Promise<void> {
  const leave = useSignOut();
  const [ask] = useOnce(async () => {
    if (await confirm({ title: 'Se déconnecter', message, confirm: 'Se déconnecter', destructive: true }))
      await leave();
  });
  return ask;
}

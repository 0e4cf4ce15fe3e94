import { getErrorMessage } from '@/core/errors';
import { useAuth } from '@/core/session/useAuth';
import { useOnce } from '@/core/useOnce';
import { showMessage } from '@/platform/dialog';

/** The command of a sign-out button. Whoever hands the phone on must know when it has failed. */
export function useSignOut(): () => Promise<void> {
  const { signOut } = useAuth();
  const [leave] = useOnce(() =>
    signOut().catch(error => showMessage('Déconnexion impossible', getErrorMessage(error))),
  );
  return leave;
}

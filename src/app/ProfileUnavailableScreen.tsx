import { getErrorMessage } from '@/core/errors';
import { useAuth } from '@/core/session/useAuth';
import { useOnce } from '@/core/useOnce';
import { KorvelButton } from '@/design/KorvelButton';
import { MessageScreen } from '@/design/MessageScreen';
import { useSignOut } from '@/features/account/useSignOut';
import { showMessage } from '@/platform/dialog';

/** Somebody who is signed in but offline is not a guest, and must not be asked for a password that can't be checked. */
export function ProfileUnavailableScreen() {
  const { refreshProfile } = useAuth();
  const signOut = useSignOut();
  const [retry, isRetrying] = useOnce(() =>
    refreshProfile().catch(failure => showMessage('Erreur', getErrorMessage(failure))),
  );
  return (
    <MessageScreen
      icon="warning"
      title="Connexion impossible"
      message="Votre profil n’a pas pu être chargé. Vérifiez votre connexion : Korvel reprendra dès le retour du réseau."
    >
      <KorvelButton label="Réessayer" loading={isRetrying} onPress={retry} />
      <KorvelButton label="Se déconnecter" variant="secondary" onPress={signOut} />
    </MessageScreen>
  );
}

import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { MessageScreen } from '@/design/MessageScreen';
import { useSignOut } from '@/features/account/useSignOut';

/** Somebody who is signed in but offline is not a guest, and must not be asked for a password that can't be checked. */
export function ProfileUnavailableScreen() {
  const { refreshProfile } = useAuth();
  const signOut = useSignOut();
  const { run, isBusy } = useCommand();
  return (
    <MessageScreen
      icon="warning"
      title="Connexion impossible"
      message="Votre profil n’a pas pu être chargé. Vérifiez votre connexion : Korvel reprendra dès le retour du réseau."
    >
      <KorvelButton label="Réessayer" loading={isBusy} onPress={() => run({}, refreshProfile)} />
      <KorvelButton label="Se déconnecter" variant="secondary" onPress={signOut} />
    </MessageScreen>
  );
}

/*
 * Tells a visitor that the space they asked for can't be used, and offers a way out. One test on
 * the profile picks both the text and the main button, so they agree: with a profile it signs out,
 * without one it goes to the home tab. A second button opens the space picker when there are
 * spaces to pick from.
 */
import { useAuth } from '@/core/session/useAuth';
import { KorvelButton } from '@/design/KorvelButton';
import { MessageScreen } from '@/design/MessageScreen';
import { useSignOut } from '@/features/account/useSignOut';
import { useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { useTabNavigationOptional } from '@/navigation/tabNavigation';

const FOR_AN_ACCOUNT = {
  title: 'Rôle retiré',
  message:
    'Les espaces Agent, Recruteur et Santé ne sont plus proposés sur Korvel. Déconnectez-vous et créez un compte Joueur, Coach, Club, Supporter, Sponsor ou Parent.',
};
const FOR_A_GUEST = {
  title: 'Espace à venir',
  message: 'Cet espace n’est pas encore disponible. Revenez à l’accueil ou changez d’univers.',
};

export function RetiredRoleScreen() {
  const { profile } = useAuth();
  const signOut = useSignOut();
  // Can be missing, hence the optional call below: the home button then does nothing rather than
  // throw.
  const navigation = useTabNavigationOptional();
  const { openSpacePicker, hasSpaces } = useLaunchIntro();
  return (
    <MessageScreen {...(profile ? FOR_AN_ACCOUNT : FOR_A_GUEST)}>
      {profile ? (
        <KorvelButton label="Se déconnecter" onPress={signOut} />
      ) : (
        <KorvelButton label="Retour à l’accueil" onPress={() => navigation?.setActiveTab('home')} />
      )}
      {hasSpaces && <KorvelButton variant="secondary" label="Changer d’univers" onPress={() => openSpacePicker()} />}
    </MessageScreen>
  );
}

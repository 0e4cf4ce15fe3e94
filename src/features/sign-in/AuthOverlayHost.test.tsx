import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
// biome-ignore-start lint/style/noRestrictedImports: the form is tried against the real session and line
import { AuthProvider } from '@/app/AuthProvider';
import { ProductLineProvider } from '@/app/ProductLineProvider';
// biome-ignore-end lint/style/noRestrictedImports: the form is tried against the real session and line
import { authService } from '@/core/auth/authService';
import { useAuth } from '@/core/session/useAuth';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { LaunchIntroProvider, useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { AuthOverlayHost } from './AuthOverlayHost';

const kit = startKit();
const TABS: Parameters<typeof useTabState>[0] = { visibleTabs: ['home', 'profil'], barTabs: ['home', 'profil'] };

const PickerButton = () => <KorvelButton label="Univers" onPress={useLaunchIntro().openSpacePicker} />;

function Shell() {
  const { profile, loading } = useAuth();
  const { navigation, dismissAuth } = useTabState(TABS);
  const { pendingAuthIntent, pendingChosenPole, openAuth } = navigation;
  if (loading) return null;
  if (profile) return <KorvelText>Bonjour {profile.role}</KorvelText>;
  return (
    <TabNavigationProvider value={navigation}>
      <LaunchIntroProvider>
        <PickerButton />
        <KorvelButton label="Entrer" onPress={() => openAuth('login')} />
        {pendingAuthIntent && (
          <AuthOverlayHost intent={pendingAuthIntent} initialPole={pendingChosenPole} onDismiss={dismissAuth} />
        )}
      </LaunchIntroProvider>
    </TabNavigationProvider>
  );
}

async function press(name: string) {
  const button = await screen.findByRole('button', { name, disabled: false });
  await act(async () => fireEvent.press(button));
}

async function open(button: string) {
  render(
    <AuthProvider>
      <ProductLineProvider>
        <Shell />
      </ProductLineProvider>
    </AuthProvider>,
  );
  await press(button);
}

function type(email: string, password: string) {
  fireEvent.changeText(screen.getByLabelText('Email'), email);
  fireEvent.changeText(screen.getByLabelText('Mot de passe'), password);
}

afterEach(() => jest.restoreAllMocks());

test('a coach on a fresh device is told which universe to choose, and gets in without typing again', async () => {
  const { email } = await kit.person('coach');
  await open('Entrer');
  type(email, 'secret-de-test');
  await press('Connexion Joueur');
  await screen.findByText(/Choisissez « Korvel Coach »/);
  await press('Changer d’univers');
  await press('Korvel Coach');
  await press('Connexion Coach');
  await screen.findByText('Bonjour coach');
});

test('faulty fields ask nobody, and Enter twice signs in once', async () => {
  const signIn = jest.spyOn(authService, 'signIn');
  await open('Entrer');
  type('lea@korvel', '');
  await press('Connexion Joueur');
  await screen.findByText('Format email invalide');
  await screen.findByText('Mot de passe requis');
  expect(signIn).not.toHaveBeenCalled();

  type('lea@korvel.test', 'un-autre');
  expect(screen.queryByText('Format email invalide')).toBeNull();
  fireEvent(screen.getByLabelText('Mot de passe'), 'submitEditing');
  fireEvent(screen.getByLabelText('Mot de passe'), 'submitEditing');
  await screen.findByText('Email ou mot de passe incorrect.');
  expect(signIn).toHaveBeenCalledTimes(1);
});

test.each([
  ['Korvel Président', 'Espace Club', ['pro_club', 'president', 'club']],
  ['Korvel Joueur, univers actuel', 'Espace Joueur', ['amateur', undefined, undefined]],
  ['Admin Fondateurs', 'Espace Administrateur', [undefined, undefined, undefined]],
])('a guest who chooses "%s" meets the form of "%s"', async (universe, title, stored) => {
  await open('Univers');
  await press(universe);
  await screen.findByText(title);
  const keys = ['korvel_product_line', 'korvel_club_shell_mode', 'korvel_pro_signup_preset_role'];
  expect(keys.map(key => kit.store.texts.get(key))).toEqual(stored);
  await press("Retour à l'accueil");
  await waitFor(() => expect(screen.queryByText(title)).toBeNull());
});

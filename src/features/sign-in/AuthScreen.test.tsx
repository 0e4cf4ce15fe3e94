/*
 * Runs the sign-in screen inside the whole application, against the test kit's backend and fakes
 * for secrets, motion preference and back button. The helpers open the form from the guest's start
 * page, fill it in and wait for the layer to leave. The tests cover the welcome, the choice
 * between universes, field errors, fingerprint sign-in, the back button and closed registration.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
// biome-ignore lint/style/noRestrictedImports: the screen is tried with the real session, shells and guards around it
import { App } from '@/app/App';
import { usersService } from '@/core/accounts/usersService';
import { authService } from '@/core/auth/authService';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { fakeSecrets } from '@/platform/secureStore.fake';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

const PASSWORD = 'secret-de-test';
const WELCOME = 'Bienvenue dans cette nouvelle expérience';
const UNIVERSES = 'Sélectionnez votre univers';

async function press(name: string | RegExp, role = 'button') {
  // Waits for an enabled control, so a button that is still disabled is not pressed early.
  const control = await screen.findByRole(role, { name, disabled: false });
  await act(async () => fireEvent.press(control));
}

async function openForm() {
  render(<App />);
  await press('Déjà un compte ? Se connecter');
}

async function send(email: string, password = PASSWORD, times = 1) {
  fireEvent.changeText(screen.getByLabelText('Email'), email);
  fireEvent.changeText(screen.getByLabelText('Mot de passe'), password);
  await act(async () => {
    // Repeats within one act, so no new render comes between the submissions and a disabled field
    // or button cannot be what stops the second.
    for (let sent = 0; sent < times; sent += 1) fireEvent(screen.getByLabelText('Mot de passe'), 'submitEditing');
  });
}

const layerHasGone = () => waitFor(() => expect(screen.queryAllByLabelText('Connexion').length).toBe(0));
const goBack = () => act(() => void fakeBackButton.press());

test.each([
  ['player', 'amateur'],
  ['sponsor', 'sponsor'],
] as const)('the layer outlasts the shell of a guest until the %s has been welcomed', async (role, line) => {
  kit.store.texts.set('korvel_product_line', line);
  const { email } = await kit.person(role);
  // The profile arrives first, and the shell changes, while the command is still running.
  const { signIn } = authService;
  let report = () => {};
  const reported = new Promise<void>(resolve => {
    report = resolve;
  });
  // finally waits for the promise it returns, so the real sign-in succeeds but its command stays
  // open until report is called.
  jest.spyOn(authService, 'signIn').mockImplementation((...typed) => signIn(...typed).finally(() => reported));
  await openForm();
  await send(` ${email} `);
  // Hidden elements count here, as the layer covers the guest's shell: its button must be gone,
  // not just covered.
  await waitFor(() =>
    expect(screen.queryAllByText('Déjà un compte ? Se connecter', { includeHiddenElements: true }).length).toBe(0),
  );
  // The layer still shows its busy button although the shell beneath has changed.
  screen.getByRole('button', { name: /^Connexion /, busy: true });
  await act(async () => report());
  await screen.findByText(WELCOME);
  await layerHasGone();
  expect(screen.queryByText(UNIVERSES)).toBeNull(); // they have one universe
});

test('a club’s account, which has two universes, then chooses between them', async () => {
  fakeMotionPreference.set(true);
  kit.store.texts.set('korvel_product_line', 'pro_club');
  const { email } = await kit.person('club');
  await openForm();
  await send(email);
  await screen.findByText(UNIVERSES);
  screen.getByRole('button', { name: 'Univers Président' });
  expect(screen.queryByRole('button', { name: 'Univers Joueur' })).toBeNull();
});

test('a profile that arrives by another way is welcomed too; if it can’t be read again, no universes open', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  await openForm();
  // Set once the form is open: from here on each read through getById fails.
  jest.spyOn(usersService, 'getById').mockRejectedValue(new Error('hors ligne'));
  // Signs in through the kit, not the form, so no command of the screen starts the welcome.
  await act(async () => void (await kit.signIn('player')));
  await screen.findByText(WELCOME);
  await layerHasGone();
  await screen.findByText('QUI ES-TU ?'); // a player without an age
  expect(screen.queryByText(UNIVERSES)).toBeNull();
});

test('faulty fields ask nobody and leave the banner, and Enter twice signs in once', async () => {
  const signIn = jest.spyOn(authService, 'signIn');
  await openForm();
  // A password of blanks counts as filled in, so this one reaches the service and brings the
  // banner; signIn is still called once for two submissions.
  await send('lea@korvel.test', '   ', 2);
  await screen.findByText('Email ou mot de passe incorrect.');

  // An address without a full domain and an empty password stop at the fields, and the earlier
  // banner stays.
  await send('lea@korvel', '');
  screen.getByText('Format email invalide');
  screen.getByText('Email ou mot de passe incorrect.');
  // Typing removes the error of that field only, even if the new text is not valid yet.
  fireEvent.changeText(screen.getByLabelText('Email'), 'lea@korvel.');
  expect(screen.queryByText('Format email invalide')).toBeNull();
  screen.getByText('Mot de passe requis');
  expect(signIn).toHaveBeenCalledTimes(1);
});

test('a finger signs in whoever asked for it, and nobody who fails the check', async () => {
  fakeMotionPreference.set(true);
  const { email } = await kit.person('player');
  await openForm();
  await press('Empreinte digitale', 'checkbox');
  await send(email);
  await layerHasGone();
  await act(() => kit.signOut());

  await press('Déjà un compte ? Se connecter');
  await screen.findByText('pl•••@korvel.test');
  expect(screen.getByLabelText('Email').props.value).toBe(email);
  const signIn = jest.spyOn(authService, 'signIn');
  fakeSecrets.refuses = true;
  await press('Connexion avec Empreinte digitale');
  expect(signIn).not.toHaveBeenCalled();

  fakeSecrets.refuses = false;
  // Watches the store of secrets: signing in with the saved secret must not write it again.
  const write = jest.spyOn(fakeSecrets.texts, 'set');
  await press('Connexion avec Empreinte digitale');
  await layerHasGone();
  expect(write).not.toHaveBeenCalled();
});

test('the back button closes the page above the form, then the layer, which forgets its pole', async () => {
  render(<App />);
  await press('Joueur, changer d’univers');
  await press('Admin Fondateurs', 'tab');
  await press('Ouvrir le Cockpit Admin');
  await screen.findByText('Espace Administrateur');
  expect(screen.queryByText('Créer un compte')).toBeNull();
  await press('politique de confidentialité', 'link');
  await screen.findByText('Données collectées');
  // The topmost page closes first; the layer under it stays.
  goBack();
  screen.getByText('Espace Administrateur');
  goBack();
  await press('Déjà un compte ? Se connecter');
  // The layer was opened for the admin pole before, and reopening it must not keep that.
  screen.getByText('Espace Joueur');
});

test('closing registration closes an open sign-up, and its link then says why', async () => {
  await openForm();
  await press('Nouveau sur Korvel ? Créer un compte', 'link');
  await screen.findByText('Votre identité');
  // Changed on the backend while the sign-up is open; the screen must follow without a restart.
  kit.backend.records.set('platform_config/main', { feature_flags: { registration_open: false } });
  await press('Nouveau sur Korvel ? Créer un compte', 'link');
  screen.getByText('Inscriptions fermées');
  expect(screen.queryByText('Votre identité')).toBeNull();
});

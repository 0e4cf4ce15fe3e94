/*
 * Drives the whole app from launch through the sign-up, and checks both what the screen shows and
 * what was stored. The helpers find controls by label or role, as a user would, and fill the pages
 * step by step. The tests cover going back, a child moved to the player's pages, a retry after a
 * failure, an address already in use, and a sign-up that is taken up again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
// biome-ignore lint/style/noRestrictedImports: the form is tried with the real session and guards around it
import { App } from '@/app/App';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';

const kit = startKit();
beforeEach(() => fakeMotionPreference.set(true));

async function press(name: string | RegExp, role = 'button', times = 1) {
  // Matches only an enabled control, so the search also waits for a button that is still disabled.
  const control = await screen.findByRole(role, { name, disabled: false });
  await act(async () => {
    // The presses share one act, so with times at 2 the second lands before React has rendered the
    // effects of the first, like a quick double tap.
    for (let pressed = 0; pressed < times; pressed += 1) fireEvent.press(control);
  });
}
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const goBack = () => act(() => void fakeBackButton.press());

async function openOn(line: string) {
  // Stored before the render, so that the app finds the product line at launch.
  kit.store.texts.set('korvel_product_line', line);
  render(<App />);
  await press('Déjà un compte ? Se connecter');
  await press(/Créer un compte$/, 'link');
  await screen.findByLabelText('Prénom & Nom');
}

function typeBirthYear(year: string) {
  type('Jour', '1');
  type('Mois', '2');
  type('Année', year);
}

/**
 * Fills both pages and stops before the final button, so each test decides how to submit.
 */
async function fillAccount(email = 'zoe@korvel.test') {
  type('Prénom & Nom', 'Zoé N’Golo');
  type('Email', email);
  typeBirthYear('1990');
  await press('Continuer');
  type('Confirmer le mot de passe', 'Ballon-d0r');
  // Takes the last match, because a plain getBy query would throw if another input had the same
  // label.
  fireEvent.changeText(screen.getAllByLabelText('Mot de passe').at(-1), 'Ballon-d0r');
  await press(/^Je certifie/, 'checkbox');
}

test('a refused page says why, and the back button leads through the pages with what was typed', async () => {
  await openOn('supporter');
  await press('Continuer');
  screen.getByText('Nom affiché requis');
  type('Prénom & Nom', 'Zoé');
  // Typing a name clears the error of that field alone, and the one for the address stays.
  expect(screen.queryByText('Nom affiché requis')).toBeNull();
  screen.getByText('Email requis');
  await fillAccount();
  // The first step back leads from the password page to the first page with its text intact, and
  // the second leaves the sign-up.
  goBack();
  expect(screen.getByLabelText('Prénom & Nom').props.value).toBe('Zoé N’Golo');
  goBack();
  expect(screen.queryByLabelText('Prénom & Nom')).toBeNull();
});

test('a child who wants to be a supporter is led to the player’s pages, with what was typed', async () => {
  await openOn('supporter');
  type('Prénom & Nom', 'Zoé N’Golo');
  type('Email', 'zoe@korvel.test');
  // Counted from the current year, so the person is 11 or 12 whenever the test runs.
  typeBirthYear(String(new Date().getFullYear() - 12));
  await press('Continuer');
  await press('M’inscrire comme joueur', 'link');
  // The birth year typed on the supporter's page isn't asked for again.
  expect(screen.queryByLabelText('Année')).toBeNull();
  await press('Continuer');
  type('Confirmer le mot de passe', 'Ballon-d0r');
  fireEvent.changeText(screen.getAllByLabelText('Mot de passe').at(-1), 'Ballon-d0r');
  await press(/^Je certifie/, 'checkbox');
  await press('Continuer'); // the account is created some pages later
  await screen.findByRole('radio', { name: 'Femme' });
});

test('a failed attempt keeps the form, and the next one makes a single account, from which nothing leads back', async () => {
  await openOn('supporter');
  await fillAccount();
  // Makes the first attempt fail at the users record. Both attempts are pressed twice, to show
  // that a double tap doesn't make a second account.
  kit.failWrite('users');
  await press('Créer mon compte', 'button', 2);
  await screen.findByText('Accès refusé aux données. Réessayez ou contactez le support.');
  kit.repair();
  await press('Créer mon compte', 'button', 2);
  await screen.findByText('Presque prêt');
  // Matching against an array also checks its length, so a second record would fail here. The name
  // was typed with a curly apostrophe and is stored with a straight one.
  expect(kit.storedIn('users')).toMatchObject([{ display_name: "Zoé N'Golo", role: 'supporter' }]);
  // Once the account exists, the back button has to leave this page in place.
  goBack();
  screen.getByText('Presque prêt');
  await press('Entrer dans Korvel Supporter');
  await screen.findByText('Vérifiez votre email');
});

test('an address that has an account already is shown where it is typed, with the way to sign in', async () => {
  // This account exists before the app is rendered, so its address is already taken.
  const { email } = await kit.person('coach');
  await openOn('supporter');
  await fillAccount(email);
  await press('Créer mon compte');
  await screen.findByText('Cet email est déjà utilisé.');
  // Going on with the same address must not leave the page, which is why the name field is looked
  // for next.
  await press('Continuer');
  expect(screen.getByLabelText('Prénom & Nom').props.value).toBe('Zoé N’Golo');
  await press('Se connecter', 'link');
  // The sign-in form takes over the refused address, so it needn't be typed twice.
  expect(screen.getByLabelText('Email').props.value).toBe(email);
  expect(screen.queryByLabelText('Prénom & Nom')).toBeNull();
});

test('signing in after a sign-up that was cut off goes on with it, without asking for the password again', async () => {
  // Creates an account without a users record, which is the state that a cut-off sign-up leaves.
  kit.backend.accounts.create({ email: 'zoe@korvel.test', password: 'Ballon-d0r' });
  kit.store.texts.set('korvel_product_line', 'supporter');
  render(<App />);
  await press('Déjà un compte ? Se connecter');
  type('Email', 'zoe@korvel.test');
  type('Mot de passe', 'Ballon-d0r');
  await act(async () => fireEvent(screen.getByLabelText('Mot de passe'), 'submitEditing'));
  await screen.findByText(/^Votre inscription n’était pas terminée/);
  expect(screen.getByLabelText('Email').props.value).toBe('zoe@korvel.test');
  type('Prénom & Nom', 'Zoé N’Golo');
  typeBirthYear('1990');
  await press('Continuer');
  // No password has been typed on these pages: the one given at sign-in is carried over.
  await press(/^Je certifie/, 'checkbox');
  await press('Créer mon compte');
  await screen.findByText('Presque prêt');
  expect(kit.storedIn('users')).toMatchObject([{ email: 'zoe@korvel.test', role: 'supporter' }]);
});

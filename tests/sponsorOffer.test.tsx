/** A sponsor publishes an offer, inside the whole application. */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App } from '@/app/App';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { fakeBackButton } from '@/platform/backButton.fake';
import { setStored } from '@/platform/deviceStore';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { startKit } from './kit';
import { APPROVED } from './market';

const kit = startKit();

const press = (name: string, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Reads the backend's records directly, so the checks don't depend on what the screen shows.
 */
const storedOffers = () => kit.backend.records.list('sponsor_offers').map(({ data }) => data);
const isFormOpen = () => screen.queryByText('Nouvelle offre') !== null;
const told = (title: string, message: string) =>
  waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title, message }));

/**
 * Passing an empty record gives a sponsor without approval. The function returns once the button
 * for a new offer has been pressed, without checking that the form opened, since for some sponsors
 * it must not.
 */
async function askForForm(over: PlainRecord = APPROVED) {
  const sponsor = await kit.signIn('sponsor', over);
  // The device must hold the sponsor line before the application is rendered and reads it.
  await setStored({ [PRODUCT_LINE_STORAGE_KEY]: 'sponsor' });
  render(<App />);
  fireEvent.press(await screen.findByRole('button', { name: 'Ouvrir le menu' }));
  press('Mes offres');
  fireEvent.press(await screen.findByRole('button', { name: 'Nouvelle offre sponsor' }));
  return sponsor;
}

test('an offer is published once, as chosen, with defaults for what was left out', async () => {
  const { uid } = await askForForm();
  type('Entreprise / marque *', ' Sport Plus ');
  // A description made only of spaces counts as missing, so the form answers with the alert.
  type('Description *', '  ');
  press("Publier l'offre");
  await screen.findByRole('alert', { name: 'Champs requis. Nom et description sont obligatoires.' });

  type('Description *', 'Maillots');
  press('Financement', 'radio');
  // U15 is pressed twice and so ends up unticked, which leaves Futsal and U13.
  for (const category of ['U15', 'Futsal', 'U13', 'U15']) press(category, 'checkbox');
  press("Publier l'offre");
  // The second press comes without waiting for the first to finish, and must not publish a second
  // offer.
  press("Publier l'offre");
  await told('Offre publiée', 'Votre offre est visible sur Korvel.');
  await waitFor(() => expect(isFormOpen()).toBe(false));
  // Matching against an array also checks its length, so one offer exactly is stored. The company
  // name has lost its outer spaces, while value and city, never filled in, hold their defaults.
  expect(storedOffers()).toMatchObject([
    {
      sponsor_uid: uid,
      company_name: 'Sport Plus',
      value: 'Offre sponsor',
      city: 'France',
      offer_type: 'money',
      target_categories: ['Futsal', 'U13'],
    },
  ]);
});

test('a failure and a withdrawn approval both leave what was typed', async () => {
  const { uid } = await askForForm();
  type('Entreprise / marque *', 'Sport Plus');
  type('Description *', 'Maillots');
  kit.failWrite('sponsor_offers');
  press("Publier l'offre");
  await told('Erreur', 'Accès refusé aux données. Réessayez ou contactez le support.');

  // The approval is withdrawn on the backend while the form is open. The new display name is there
  // to be seen: once it appears on screen, the changed profile has reached the application, and
  // only then does pressing again test the new status.
  kit.backend.records.update(`users/${uid}`, { verification_status: 'PENDING', display_name: 'En attente' });
  await screen.findAllByText(/En attente/, { includeHiddenElements: true });
  press("Publier l'offre");
  await told('Publication bloquée', 'Votre compte doit être vérifié avant de publier une campagne.');
  // Neither the refused write nor the blocked one may clear the form.
  expect(screen.getByLabelText('Description *')).toHaveDisplayValue('Maillots');
});

test('a sponsor who waits for approval is told before typing anything', async () => {
  await askForForm({});
  await told('Publication bloquée', 'Votre compte sponsor doit être validé par l’équipe Korvel.');
  expect(isFormOpen()).toBe(false);
});

test('the back button closes the form and stays on its tab', async () => {
  await askForForm();
  expect(isFormOpen()).toBe(true);
  // The void keeps the callback from returning a value, so act treats it as synchronous.
  act(() => void fakeBackButton.press());
  // This button belongs to the offers tab, so finding it shows that the back press closed the form
  // without leaving the tab.
  await screen.findByRole('button', { name: 'Nouvelle offre sponsor' });
  expect(isFormOpen()).toBe(false);
});

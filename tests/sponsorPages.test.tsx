/** What a sponsor does with their offers and their contacts, inside the whole application. */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App } from '@/app/App';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { setStored } from '@/platform/deviceStore';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { storeClub } from './clubs';
import { startKit } from './kit';
import { APPROVED, storeGoal, storeOffer } from './market';
import { press, told } from './session';

/**
 * One kit serves the whole file, so tests reach accounts, stored records and dialogs through this
 * same object.
 */
const kit = startKit();

/**
 * Signs in first because the stored offer needs the sponsor's uid, then renders, so the offer and
 * the chosen product line are already in place when the app starts. `over` replaces `APPROVED`
 * altogether: passing `{}` gives a sponsor without approval. The offer starts paused, which is why
 * "Réactiver" is the first button available.
 */
async function open(page: string | RegExp, over: PlainRecord = APPROVED): Promise<void> {
  const { uid } = await kit.signIn('sponsor', over);
  storeOffer(kit, 'own', uid, { company_name: 'Morin Sports', description: 'Maillots', active: false });
  await setStored({ [PRODUCT_LINE_STORAGE_KEY]: 'sponsor' });
  render(<App />);
  await press('Ouvrir le menu');
  await press(page);
}

/**
 * Reduces each stored offer to its description and active flag, so the expectations don't depend
 * on generated ids or other fields.
 */
const offers = () => kit.storedIn('sponsor_offers').map(({ description, active }) => [description, active]);

test('a paused offer is resumed once, corrected, and duplicated through the form', async () => {
  await open('Mes offres');
  await press('Réactiver');
  await press('Mettre en pause');
  await press('Réactiver');
  await press('Modifier');
  fireEvent.changeText(screen.getByDisplayValue('Maillots'), 'Chasubles');
  await press('Enregistrer');
  await screen.findByText('Chasubles');
  await press('Dupliquer');
  // "Dupliquer" only opens a filled form: until it is published, the backend still holds one
  // offer, and the edit has changed that one in place.
  expect(offers()).toEqual([['Chasubles', true]]);
  fireEvent.changeText(screen.getByDisplayValue('Chasubles'), 'Ballons');
  await press("Publier l'offre");
  await screen.findByText('Ballons');
  // The order in which the backend lists the two offers doesn't matter here.
  expect(offers()).toEqual(
    expect.arrayContaining([
      ['Chasubles', true],
      ['Ballons', true],
    ]),
  );
});

test('resuming, correcting and duplicating need the approval that a new offer needs', async () => {
  await open('Mes offres', {});
  for (const name of ['Réactiver', 'Modifier', 'Dupliquer']) {
    await press(name);
    await told('Publication bloquée', 'Votre compte sponsor doit être validé par l’équipe Korvel.');
    // Clears the dialog, so the next turn of the loop can't pass on the message left by the
    // previous button.
    act(() => kit.dialogs.reset());
  }
  // None of the three refused actions wrote anything: still one offer, still paused, with its
  // first description.
  expect(offers()).toEqual([['Maillots', false]]);
});

test('a sponsor tells the club what they have promised', async () => {
  const owner = await kit.person('club');
  storeClub(kit, 'lyon', { owner_uid: owner.uid });
  storeGoal(kit, 'g', 0, 1000);
  await open('Financement clubs');
  await press('Financer ce club, Minibus');
  // The amount is typed with a decimal comma, and the same 50,50 has to come back in the thanks
  // and in the drafted message.
  fireEvent.changeText(screen.getByLabelText('Montant €'), '50,50');
  await press('Soutenir');
  // The space before the euro sign is a non-breaking one, so an ordinary space wouldn't match.
  await told('Merci !', '50,50\u00A0€ ajoutés à la campagne.');
  act(() => kit.dialogs.press('Écrire au club'));
  await screen.findByDisplayValue(/j’ai promis 50,50 € pour « Minibus »/);
});

test('a sponsor whom nobody has approved yet supports no goal', async () => {
  storeGoal(kit, 'g', 0, 1000);
  await open('Financement clubs', {});
  await press('Financer ce club, Minibus');
  await told('Soutien impossible', 'Votre compte sponsor doit être validé par l’équipe Korvel.');
  // `queryByLabelText` gives null where `getByLabelText` would throw, which lets the test assert
  // that the amount field never opened.
  expect(screen.queryByLabelText('Montant €')).toBeNull();
});

test('a template waits for the next club that is contacted', async () => {
  const owner = await kit.person('club', { display_name: 'Hélène' });
  // In a replacement string, `String.replace` reads `$&` as the matched text, so this name shows
  // up any place that doesn't treat it literally.
  storeClub(kit, 'lyon', { name: 'FC $& Lyon', owner_uid: owner.uid, categories: [] });
  storeClub(kit, 'orphan', { name: 'Sans responsable', owner_uid: '', categories: [] });
  await open(/^Messages/);
  await screen.findByText('Aucune conversation');
  fireEvent.press(screen.getByRole('checkbox', { name: 'Financement' }));
  await screen.findByText('Modèle prêt. Choisissez un prospect pour l’insérer dans le message.');

  // The refused contact comes between choosing the template and the successful contact, so the
  // template must survive a failed attempt.
  await press('Contacter Sans responsable');
  await told('Contact impossible', 'Ce club n’a pas encore de responsable enregistré sur Korvel.');
  await press('Contacter FC $& Lyon');
  const composer = await screen.findByLabelText('Écrire un message…');
  // The composer can appear before its text is filled in, hence the wait on its value.
  await waitFor(() => expect(composer.props.value).toMatch(/^Nous finançons des campagnes clubs/));

  await press('Ouvrir le menu');
  await press(/^Prospects/);
  await screen.findByRole('button', { name: 'Contacter FC $& Lyon' });
});

/** The coach's look and teams, inside the whole application. */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App } from '@/app/App';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { inClub, storeClub, storeTeam } from './clubs';
import { startKit } from './kit';

const kit = startKit();

const press = async (name: string, role = 'button') => fireEvent.press(await screen.findByRole(role, { name }));
const isChecked = (name: string) => screen.queryByRole('radio', { name, checked: true }) !== null;

/**
 * Returns the uid because the stored team and accent have it in their keys. Without teams the
 * header shows the club's name, which is what the wait below then looks for.
 */
async function openProfile(...teams: string[]): Promise<string> {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'pro_staff');
  // The team gets no colour of its own, so this one is what the automatic accent must come back to
  // at the end of the picker test.
  storeClub(kit, 'lyon', { primary_color: '#123ABC' });
  for (const team of teams) storeTeam(kit, team, 'lyon', { coach_uids: [uid], category: ' ' });
  render(<App />);
  await screen.findByText(teams[0] ?? 'FC lyon');
  fireEvent.press(screen.getByTestId('shell-tab-profil'));
  await screen.findByRole('header', { name: 'Apparence' });
  return uid;
}

test('a coach switches between teams from the header', async () => {
  const uid = await openProfile('Seniors', 'U15 A');
  // The other team must not be on offer before the header's button has opened the list.
  expect(screen.queryByRole('tab', { name: 'U15 A' })).toBeNull();
  await press('Équipe active');
  await press('U15 A', 'tab');
  expect(screen.getByRole('button', { name: 'Équipe active' })).toHaveTextContent(/^U15 A/);
  expect(kit.store.texts.get(`@korvel/coach_active_team:${uid}`)).toBe('U15 A');
});

test('the picker changes the accent only through its button, and starts afresh each time', async () => {
  const uid = await openProfile('Seniors');
  const stored = () => kit.store.texts.get(`@korvel/coach_shell_accent:${uid}`);
  // With a single team there is nothing to switch to, so the header offers no button.
  expect(screen.queryByRole('button', { name: 'Équipe active' })).toBeNull();

  await press('Assistant couleur');
  await press('Pastel', 'tab');
  await press('#FFCDD2');
  await press('Planche complète', 'tab');
  // The colour picked under "Pastel" stays chosen when the tab changes.
  expect(screen.getByText('#FFCDD2')).toBeTruthy();
  // An upper bound on the swatches mounted at once, not their exact number.
  expect(screen.getAllByLabelText(/^#/).length).toBeLessThan(400);
  // More than one control may carry this label, so all that are found get pressed.
  for (const wayOut of screen.getAllByRole('button', { name: 'Fermer' })) fireEvent.press(wayOut);
  await waitFor(() => expect(screen.queryByText('Appliquer cette couleur')).not.toBeOnTheScreen());
  // `undefined` shows that closing the picker wrote nothing, not even the automatic mode.
  expect([stored(), isChecked('Auto équipe')]).toEqual([undefined, true]);

  await press('Assistant couleur');
  expect(screen.queryByText('#FFCDD2')).toBeNull();
  await press('#E53935');
  await press('Appliquer cette couleur');
  expect([stored(), isChecked('Personnalisée')]).toEqual(['{"mode":"manual","color":"#E53935"}', true]);

  await press('Auto équipe', 'radio');
  expect(stored()).toBe('{"mode":"auto"}');
  expect(screen.getAllByText('#123ABC')).not.toEqual([]);
});

test('the way out asks first, and once', async () => {
  await openProfile();
  await press('Paramètres', 'tab');
  // Two presses in a row must leave a single question, which the list of shown dialogs proves by
  // its one entry.
  await press('Se déconnecter');
  await press('Se déconnecter');
  expect(kit.dialogs.shown.map(dialog => dialog.message)).toEqual(['Voulez-vous quitter votre session ?']);
  kit.dialogs.press('Déconnexion');
  await screen.findByRole('button', { name: 'Déjà un compte ? Se connecter' });
});

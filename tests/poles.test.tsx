/** The shells of the poles, inside the whole application. */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App } from '@/app/App';
import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import { clubsService } from '@/core/clubs/clubsService';
import { CLUB_SHELL_MODE_STORAGE_KEY, PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { getStored, setStored } from '@/platform/deviceStore';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { inClub, storeClub } from './clubs';
import { startKit } from './kit';
import type { Role } from './people';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

async function signIn(role: Role, over?: PlainRecord) {
  const person = await kit.signIn(role, over);
  const line = kit.backend.records.get(`users/${person.uid}`)?.product_line;
  await setStored({ [PRODUCT_LINE_STORAGE_KEY]: String(line) });
  return person;
}
const heading = (name: string) => screen.findByRole('header', { name });
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
// Found and pressed in one step: a player's first bar gives way to the dock as soon as the device has been read.
const openTab = (tab: string) => waitFor(() => fireEvent.press(screen.getByTestId(`main-tab-${tab}`)));
const openClubPane = async () => fireEvent.press(await screen.findByRole('tab', { name: 'Club' }));

test.each<[Role, string]>([
  ['player', 'Moi'],
  ['supporter', 'Profil'],
  ['sponsor', 'Profil'],
])('a %s finds the way out under "%s"', async (role, title) => {
  await signIn(role);
  render(<App />);
  await openTab('profil');
  await heading(title);
  await press('Se déconnecter');
  await screen.findByRole('button', { name: 'Se connecter' });
});

test.each([
  ['whose age is known has the game dock', { gender: 'men', birth_date: '2000-03-14' }, 1],
  ['who has still to say who they are keeps a bar', {}, 0],
])('a player %s, and reaches the tabs beyond it', async (_, profile, docks) => {
  await signIn('player', { profile });
  render(<App />);
  await openTab('plus');
  await press('Covoiturage');
  await heading('Covoiturage');
  expect(screen.queryAllByText('SAISON')).toHaveLength(docks);
});

test('a club reads its day, and is asked before it leaves', async () => {
  storeClub(kit, 'lyon');
  await signIn('club', inClub('lyon'));
  render(<App />);
  await screen.findByText('FC lyon · Créer la première équipe (catégorie + coach)');
  await openClubPane();
  await heading('Club');
  await press('Se déconnecter');
  await act(async () => kit.dialogs.press('Se déconnecter'));
  await screen.findByRole('button', { name: 'Se connecter' });
});

describe('the president’s pole', () => {
  test('opens to the owner, also when the profile names no club, and leads back', async () => {
    storeClub(kit, 'lyon', { owner_uid: (await signIn('club')).uid });
    render(<App />);
    await screen.findByText(/^FC lyon · Créer/);
    await openClubPane();
    await press('Ouvrir le Pôle Président');
    await heading('Pôle Président');
    await press('Retour au Pôle Club');
    await heading('Club');
    expect(kit.dialogs.shown).toEqual([]);
  });

  test('refuses the club’s staff once, and forgets that it was asked for', async () => {
    storeClub(kit, 'lyon');
    await signIn('club', inClub('lyon'));
    await setStored({ [CLUB_SHELL_MODE_STORAGE_KEY]: 'president' });
    render(<App />);
    await heading('Accueil');
    await waitFor(async () => expect(await getStored(CLUB_SHELL_MODE_STORAGE_KEY)).toBe('club'));
    expect(kit.dialogs.shown.map(dialog => dialog.title)).toEqual(['Accès refusé']);
  });

  test('does not take a club that can’t be read for a refusal', async () => {
    storeClub(kit, 'lyon', { owner_uid: (await signIn('club', inClub('lyon'))).uid });
    await setStored({ [CLUB_SHELL_MODE_STORAGE_KEY]: 'president' });
    const reading = jest.spyOn(clubsService, 'getById').mockRejectedValue(new Error('Pas de réseau.'));
    render(<App />);
    await heading('Club indisponible');
    reading.mockRestore();
    await press('Réessayer');
    await heading('Pôle Président');
    expect(kit.dialogs.shown).toEqual([]);
  });
});

test('a parent visits the supporters and comes back', async () => {
  await signIn('parent');
  render(<App />);
  await press('Profil');
  await press('Ouvrir le pôle Supporter');
  await openTab('profil');
  await press('Retourner à l’Espace Parent');
  await heading('Aucun enfant lié');
});

test('a minor out of time asks the guardian, and comes back in the youth space once it is granted', async () => {
  kit.setTime('2026-03-05T17:00');
  const settings = { ...DEFAULT_PARENTAL_SETTINGS, is_minor: true };
  const { uid } = await signIn('player', { profile: { age: 11 }, parental_settings: settings });
  await setStored({ [`korvel_screen_time:${uid}:2026-03-05`]: '90', korvel_app_space: 'men' });
  render(<App />);
  await press('Demander 15 min au tuteur');
  await screen.findByText('Demande envoyée à votre tuteur. En attente de réponse.');

  const granted = { ...settings, screen_time_bonus_minutes: 15, screen_time_bonus_day: '2026-03-05' };
  const path = `users/${uid}`;
  act(() => kit.backend.records.set(path, { ...kit.backend.records.get(path), parental_settings: granted }));
  await heading('Accueil');
  await waitFor(async () => expect(await getStored('korvel_app_space')).toBe('under_u13'));
});

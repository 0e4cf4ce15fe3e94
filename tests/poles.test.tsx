/** The shells of the poles, inside the whole application. */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App } from '@/app/App';
import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import { clubsService } from '@/core/clubs/clubsService';
import { CLUB_SHELL_MODE_STORAGE_KEY, PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { getStored, setStored } from '@/platform/deviceStore';
import { fakeShares } from '@/platform/share.fake';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { inClub, storeClub } from './clubs';
import { childOf } from './families';
import { startKit } from './kit';
import type { Role } from './people';
import { KNOWN_PLAYER } from './player';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

/**
 * The account is made first and its line read back from the stored record, so a `product_line`
 * passed in `over` also reaches the device.
 */
async function signIn(role: Role, over?: PlainRecord) {
  const person = await kit.signIn(role, over);
  const line = kit.backend.records.get(`users/${person.uid}`)?.product_line;
  await setStored({ [PRODUCT_LINE_STORAGE_KEY]: String(line) });
  return person;
}
const heading = (name: string) => screen.findByRole('header', { name });
const cockpit = () => screen.findByRole('header', { name: /^Bonjour/ });
const footballHub = () => screen.findByText('Match day');
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
// Found and pressed in one step: a player's first bar gives way to the dock as soon as the device has been read.
const openTab = (tab: string) => waitFor(() => fireEvent.press(screen.getByTestId(`main-tab-${tab}`)));
/**
 * The club's pane is found by its role and label, unlike the tabs that `openTab` finds by test id.
 */
const openClubPane = async () => fireEvent.press(await screen.findByRole('tab', { name: 'Club' }));

test('a sponsor finds the way out in their profile', async () => {
  await signIn('sponsor');
  render(<App />);
  await press('Ouvrir le menu');
  await press('Marque & compte');
  await press('Se déconnecter');
  // The button in the menu merely asks; signing out starts with the answer to the dialog. `act`
  // lets the updates that follow settle.
  await act(async () => kit.dialogs.press('Déconnexion'));
  await screen.findByRole('button', { name: 'Déjà un compte ? Se connecter' });
});

test('a supporter without a name reads their profile, opens its pages, and is asked before leaving', async () => {
  // The name is a single space, not empty, so it must be recognised as blank for the fallback
  // heading to appear. The one club in the profile goes with the "1" and the singular "Club
  // favori" below.
  await signIn('supporter', { display_name: ' ', email: '', city: '', profile: { club_id: 'lyon' } });
  render(<App />);
  await openTab('profil');
  await heading('Supporter Korvel');
  // `getByText` throws when a text is missing or found twice, so the loop needs no `expect`.
  for (const text of ['Non renseigné · France', '1', 'Club favori']) screen.getByText(text);
  // The way back belongs to a parent on a visit, which a later test covers; a supporter by role
  // must not see it.
  expect(screen.queryByRole('button', { name: 'Retourner à l’Espace Parent' })).toBeNull();

  await press(/^Parrainage Supporter/);
  await screen.findByText('Le parrainage n’est pas disponible pour ce rôle.');
  await press('Retour');
  await press(/^Partager Korvel/);
  // `toMatchObject` also compares the length of an array, so this demands exactly one share.
  expect(fakeShares.shared).toMatchObject([{ message: expect.stringMatching(/^Rejoins-moi sur Korvel/) }]);
  await press(/^Mes clubs favoris/);
  await heading('Mes clubs');

  await openTab('profil');
  await press('Se déconnecter');
  await act(async () => kit.dialogs.press('Se déconnecter'));
  await screen.findByRole('button', { name: 'Déjà un compte ? Se connecter' });
});

test('a player finds the way out among their settings', async () => {
  await signIn('player', { profile: KNOWN_PLAYER });
  render(<App />);
  await openTab('profil');
  await heading('Prochaines actions');
  fireEvent.press(screen.getByRole('tab', { name: 'RÉGLAGES' }));
  await press('Se déconnecter');
  kit.dialogs.press('Déconnexion');
  await screen.findByRole('button', { name: 'Déjà un compte ? Se connecter' });
});

test('a player says who they are before anything else, and a minor only after a second look', async () => {
  // Fixes the age: born on 21 March 2011, the player turns 15 sixteen days after this date and is
  // therefore still 14. Subtracting the years alone would give 15.
  kit.setTime('2026-03-05T17:00');
  const { uid } = await signIn('player');
  render(<App />);
  await press('Joueuse');
  // Choosing a gender isn't enough to pass the gate; the dock must stay away until the date of
  // birth is accepted.
  expect(screen.queryByTestId('main-tab-plus')).toBeNull();
  const type = (box: string, text: string) => fireEvent.changeText(screen.getByLabelText(box), text);
  const born = (day: string, month: string, year: string) => {
    type('Jour', day);
    type('Mois', month);
    type('Année', year);
  };
  // A JavaScript `Date` would roll 31 February 2011 over to 3 March, so a check that just builds a
  // date would accept it.
  born('31', '02', '2011');
  await press('Entrer dans mon univers');
  await screen.findByText('Date de naissance invalide.');
  born('21', '03', '2011');
  await press('Entrer dans mon univers');
  // Exactly one dialog so far, which also shows that the invalid date before it opened none.
  await waitFor(() => expect(kit.dialogs.shown).toMatchObject([{ title: 'Tu as 14 ans ?' }]));
  await act(async () => kit.dialogs.press('Corriger'));
  // Going back to correct the date must leave no mark on the device that the gate was passed.
  expect(kit.store.texts.has(`korvel_joueur_gate_v1:${uid}`)).toBe(false);

  // The fields still hold the date, so the same question comes again. `shown` keeps the earlier
  // dialog, hence a length of two.
  await press('Entrer dans mon univers');
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(2));
  await act(async () => kit.dialogs.press('Oui, j’ai 14 ans'));
  await openTab('plus');
  // The tab may open before the account is written, so this waits for the record. "women" comes
  // from the button pressed at the start, and a 14-year-old must end up both marked as a minor and
  // supervised.
  await waitFor(() =>
    expect(kit.backend.records.get(`users/${uid}`)).toMatchObject({
      profile: { gender: 'women', age: 14, birth_date: '2011-03-21' },
      parental_settings: { is_minor: true, supervision_enabled: true },
    }),
  );
});

test('a minor can’t become an adult at the gate', async () => {
  // The account already says minor, while the date typed below, 1 January 1999, is that of an
  // adult. The stored status has to win.
  const { uid } = await signIn('player', { profile: { age: 15 }, parental_settings: { is_minor: true } });
  render(<App />);
  await press('Joueur');
  for (const [box, text] of [
    ['Jour', '1'],
    ['Mois', '1'],
    ['Année', '1999'],
  ] as const)
    fireEvent.changeText(screen.getByLabelText(box), text);
  await press('Entrer dans mon univers');
  await waitFor(() =>
    expect(kit.dialogs.shown).toMatchObject([{ message: expect.stringMatching(/^Le statut mineur ne peut pas/) }]),
  );
  // The refusal must not count as passing the gate.
  expect(kit.store.texts.has(`korvel_joueur_gate_v1:${uid}`)).toBe(false);
});

test('a club reads its day, and is asked before it leaves', async () => {
  storeClub(kit, 'lyon');
  // The club is stored before the sign-in, and the account is tied to it by its profile, not as
  // its owner.
  await signIn('club', inClub('lyon'));
  render(<App />);
  await screen.findByText('Créer la première équipe');
  await openClubPane();
  await screen.findByText('Identité club');
  await press('Se déconnecter');
  await act(async () => kit.dialogs.press('Se déconnecter'));
  await screen.findByRole('button', { name: 'Déjà un compte ? Se connecter' });
});

describe('the president’s pole', () => {
  test('opens to the owner, also when the profile names no club, and leads back', async () => {
    // The argument is evaluated first, so the account exists before the club names it as owner.
    // Its profile names no club, which leaves `owner_uid` as the link between them.
    storeClub(kit, 'lyon', { owner_uid: (await signIn('club')).uid });
    render(<App />);
    await screen.findByText('Créer la première équipe');
    await openClubPane();
    await press('Ouvrir le Pôle Président');
    await cockpit();
    fireEvent.press(await screen.findByRole('tab', { name: 'Menu' }));
    await press('Retourner au Pôle Club');
    await screen.findByText('Identité club');
    // Neither the way in nor the way back may have shown a refusal or any other dialog.
    expect(kit.dialogs.shown).toEqual([]);
  });

  test('refuses the club’s staff once, and forgets that it was asked for', async () => {
    storeClub(kit, 'lyon');
    await signIn('club', inClub('lyon'));
    // Asks for the president's pole at the start, as if it had been open when the application was
    // last used.
    await setStored({ [CLUB_SHELL_MODE_STORAGE_KEY]: 'president' });
    render(<App />);
    await heading('FC lyon');
    // The stored mode must be turned back, or the next start would ask again and be refused again.
    await waitFor(async () => expect(await getStored(CLUB_SHELL_MODE_STORAGE_KEY)).toBe('club'));
    // `toEqual` on the titles allows exactly one refusal, so a repeated dialog fails the test.
    expect(kit.dialogs.shown.map(dialog => dialog.title)).toEqual(['Accès refusé']);
  });

  test('does not take a club that can’t be read for a refusal', async () => {
    // This account does own the club, so any refusal would come from the failed read and not from
    // missing rights.
    storeClub(kit, 'lyon', { owner_uid: (await signIn('club', inClub('lyon'))).uid });
    await setStored({ [CLUB_SHELL_MODE_STORAGE_KEY]: 'president' });
    const reading = jest.spyOn(clubsService, 'getById').mockRejectedValue(new Error('Pas de réseau.'));
    render(<App />);
    await heading('Club indisponible');
    // Must come before the retry, which would otherwise meet the same rejected read.
    reading.mockRestore();
    await press('Réessayer');
    await cockpit();
    expect(kit.dialogs.shown).toEqual([]);
  });
});

test('a parent visits the supporters and comes back', async () => {
  await signIn('parent');
  render(<App />);
  await press('Profil');
  await press('Ouvrir le pôle Supporter');
  // The account is still a parent's here, so the supporter's profile offers the way back that a
  // plain supporter doesn't get.
  await openTab('profil');
  await press('Retourner à l’Espace Parent');
  await heading('Aucun enfant lié');
});

test('the child whom a parent looks at stays selected when another one is linked and listed first', async () => {
  const parent = await signIn('parent');
  await kit.person('player', { ...childOf(parent), display_name: 'Tom' });
  render(<App />);
  await screen.findByRole('button', { name: 'Profil de Tom' });
  // This child has another guardian's address, so the parent's own address doesn't link them; the
  // `parent_of` entry below does.
  const linked = await kit.person('player', { ...childOf({ email: 'other@korvel.test' }), display_name: 'Léa' });
  act(() => kit.changeAccount(parent.uid, { parent_of: [linked.uid] }));
  // Waits until the new child is listed, and then checks the profile button. In the other order
  // the check could pass before the list had changed.
  await screen.findByRole('radio', { name: 'Léa' });
  await screen.findByRole('button', { name: 'Profil de Tom' });
});

test('a minor out of time asks the guardian, and comes back in the youth space once it is granted', async () => {
  // The day matters twice: the screen time below is stored under 2026-03-05, and the bonus is
  // granted for that same day. Born on 2 May 2014, the player is still 11.
  kit.setTime('2026-03-05T17:00');
  const settings = { ...DEFAULT_PARENTAL_SETTINGS, is_minor: true, guardian_email: 'parent@korvel.test' };
  const { uid } = await signIn('player', {
    profile: { gender: 'men', birth_date: '2014-05-02', age: 11 },
    parental_settings: settings,
  });
  // The space starts as "men", so finding "under_u13" at the end proves a change and not a
  // leftover.
  await setStored({ [`korvel_screen_time:${uid}:2026-03-05`]: '90', korvel_app_space: 'men' });
  render(<App />);
  await press('Demander 15 min au tuteur');
  await screen.findByText('Demande envoyée à votre tuteur. En attente de réponse.');

  const granted = { ...settings, screen_time_bonus_minutes: 15, screen_time_bonus_day: '2026-03-05' };
  const path = `users/${uid}`;
  // Plays the guardian's answer while the application is open. The rest of the account is copied
  // along, so that the new settings are the one difference.
  act(() => kit.backend.records.set(path, { ...kit.backend.records.get(path), parental_settings: granted }));
  await footballHub();
  // The space is saved on the device asynchronously, so it may still be the old one when the hub
  // appears.
  await waitFor(async () => expect(await getStored('korvel_app_space')).toBe('under_u13'));
});

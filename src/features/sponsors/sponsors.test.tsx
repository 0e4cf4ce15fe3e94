/*
 * Drives the sponsor screens through whole journeys: promising money, writing to a club, opening,
 * correcting and closing a goal, and reading offers as a member or a visitor. Records are stored
 * in the kit before the screen is shown, and a session is opened where the journey needs one. The
 * tests then press controls by their accessible names and check the dialogs, the screen or the
 * stored records.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { storeGoal, storeOffer } from '@tests/market';
import { button, press, showInSession, told } from '@tests/session';
import type { MainTabKey } from '@/navigation/mainTabs';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { SponsorPublicProfileScreen } from './SponsorPublicProfileScreen';
import { SponsorsScreen } from './SponsorsScreen';

const kit = startKit();
// Restores the `console.warn` that one test replaces, so warnings are heard again in the tests
// after it.
afterEach(() => jest.restoreAllMocks());

const nothing = () => {};
const TABS: readonly MainTabKey[] = ['home', 'messages'];

/**
 * Puts the screen under a tab navigation that knows just `home` and `messages`.
 */
function Sponsors() {
  const { navigation } = useTabState({ visibleTabs: TABS, barTabs: TABS });
  return (
    <TabNavigationProvider value={navigation}>
      <SponsorsScreen onBack={nothing} />
    </TabNavigationProvider>
  );
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * The path ends in the goal's id, so this reads the promises made to goal `g` and no other.
 */
const gifts = () => kit.storedIn('club_funding_goals/g/gifts');

test('a member promises an amount once, and a refusal keeps what was typed', async () => {
  // 900 € raised of 1000 € leaves 100 €, the figure in the button's name. The promise of 100,50 €
  // below is therefore refused for being 0,50 € too high.
  storeGoal(kit, 'g', 900, 1000);
  await kit.signIn('player');
  await showInSession(<Sponsors />);
  await press('Soutenir Minibus, 100\u00A0€ restants');
  type('Montant €', 'abc');
  await press('OK');
  await told('Montant invalide', 'Indiquez un montant en euros.');
  type('Montant €', '100,50');
  await press('OK');
  await told('Erreur', 'Montant supérieur à l’objectif restant');
  expect(screen.getByLabelText('Montant €')).toHaveDisplayValue('100,50');

  type('Montant €', '12,50');
  const ok = button('OK');
  // Both presses reach the same button without waiting in between, as in a hasty double tap. The
  // single gift expected at the end shows that the second one stored nothing.
  for (let presses = 2; presses > 0; presses--) fireEvent.press(ok);
  await told('Merci !', '12,50\u00A0€ ajoutés à la campagne.');
  // 100 - 12,50 leaves 87,50 €, so the list has taken in the new promise.
  await screen.findByRole('button', { name: 'Soutenir Minibus, 87,50\u00A0€ restants' });
  expect(gifts()).toMatchObject([{ amount_eur: 12.5 }]);
});

test('a giver writes to the club, which can’t read who promised what', async () => {
  // The club needs an owner with an account, because the conversation is opened with that person.
  const founder = await kit.person('club');
  storeClub(kit, 'lyon', { owner_uid: founder.uid, name: 'FC Lyon' });
  storeGoal(kit, 'g', 900, 1000);
  const { uid } = await kit.signIn('player');
  await showInSession(<Sponsors />);
  await screen.findByText('FC Lyon');
  await press('Soutenir Minibus, 100\u00A0€ restants');
  type('Montant €', '100');
  await press('OK');
  await told('Merci !', '100\u00A0€ ajoutés à la campagne.');
  act(() => kit.dialogs.press('Écrire au club'));
  // The thread is created after the dialog closes, hence the wait. The founder appears under the
  // club's name, not their own.
  await waitFor(() =>
    expect(kit.storedIn('message_threads')).toMatchObject([
      { participant_names: { [founder.uid]: 'FC Lyon', [uid]: expect.any(String) } },
    ]),
  );
});

test('a club’s staff open a goal', async () => {
  await kit.signIn('coach', inClub('lyon'));
  await showInSession(<Sponsors />);
  await press('Campagne');
  // Typed the French way, with a space between thousands and a decimal comma; it must be stored as
  // the number 1500.5.
  type('Objectif (€)', '1 500,50');
  await press('Lancer la campagne');
  // The amount is valid here, so the missing title alone causes the refusal.
  await screen.findByRole('alert', { name: 'Champs requis. Titre et objectif (€) valides requis.' });
  // The spaces around the title must be gone from the stored record.
  type('Titre', ' Minibus ');
  await press('Lancer la campagne');
  await screen.findByText('Minibus');
  expect(kit.storedIn('club_funding_goals')).toMatchObject([
    { club_id: 'lyon', title: 'Minibus', target_amount_eur: 1500.5, raised_amount_eur: 0 },
  ]);
});

test('a club’s staff correct their goal and close it, after a question', async () => {
  storeGoal(kit, 'g', 900, 1000);
  // Belongs to another club, so this coach must get no commands for it. The last check of the test
  // covers it too, since it looks for a button to edit or close whatever the goal's title.
  storeGoal(kit, 'other', 0, 1000, 'paris');
  await kit.signIn('coach', inClub('lyon'));
  await showInSession(<Sponsors />);
  await press('Modifier Minibus');
  // The form opens with the stored target, so correcting the title doesn't require typing the
  // amount again.
  expect(screen.getByLabelText('Objectif (€)')).toHaveDisplayValue('1000');
  type('Titre', 'Car');
  await press('Enregistrer');
  await press('Clôturer Car');
  act(() => kit.dialogs.press('Clôturer'));
  await screen.findByText('Campagne clôturée : elle ne reçoit plus de promesses.');
  // The name is matched by its start, since the remaining amount follows the title.
  expect(screen.queryByRole('button', { name: /^Soutenir Car/ })).toBeNull();
  expect(screen.queryByRole('button', { name: /^(Modifier|Clôturer)/ })).toBeNull();
});

test('staff whom nobody has checked read why they can’t open a goal', async () => {
  await kit.signIn('coach', { ...inClub('lyon'), is_verified: false });
  await showInSession(<Sponsors />);
  await press('Campagne');
  // Any text will do as the reason; the title and the absence of the form are what count.
  await told('Vérification requise', expect.any(String) as unknown as string);
  expect(screen.queryByText('Financement club')).toBeNull();
});

test('offers that can’t be read aren’t told as none', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await kit.signIn('player');
  storeOffer(kit, 'o', 'sponsor', { company_name: 'Morin Sports' });
  // Makes the query fail, so the screen has to tell a failed read from an empty list. `repair`
  // below lets the retry succeed with the offer stored above.
  kit.refuseQuery('sponsor_offers', 'PERMISSION_DENIED');
  await showInSession(<Sponsors />);
  await screen.findByRole('button', { name: 'Réessayer' });
  expect(screen.queryByText('Aucune offre active pour le moment.')).toBeNull();
  kit.repair();
  await press('Réessayer');
  await screen.findByText('Morin Sports');
});

test('a visitor reads a sponsor’s name on their offer, and signs in to write to them', async () => {
  // The type is stored as `money` and must be shown to the visitor as 'Financement'.
  storeOffer(kit, 'o', 'sponsor', { company_name: 'Morin Sports', offer_type: 'money' });
  const askForLogin = jest.fn();
  await showInSession(
    <SponsorPublicProfileScreen guestMode sponsorUid="sponsor" onBack={nothing} onLoginRequired={askForLogin} />,
  );
  await screen.findAllByText('Morin Sports');
  screen.getByText('Financement');
  await press(/^Contacter/);
  await told('Contacter', 'Connectez-vous pour envoyer une demande de contact à ce sponsor.');
  // Login is requested after the visitor agrees in the dialog, not on the first press.
  act(() => kit.dialogs.press('Connexion'));
  await waitFor(() => expect(askForLogin).toHaveBeenCalled());
});

/*
 * Runs the signed-in home inside a real tab state, with a test kit in place of the backend, and
 * checks what the user sees and where navigation ends up. Each test signs someone in through
 * `open`, optionally stores data first, then acts through the buttons or through the captured
 * `navigation`. The cases cover views requested by other tabs, the warning before a demanding
 * match, and a failed read followed by a retry.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { inMinutes, storeEvent } from '@tests/events';
import { storeOffer } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import type { Role } from '@tests/people';
import { press, showInSession, told } from '@tests/session';
import { TabNavigationProvider, type TabNavigationValue } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { SignedInHome } from './SignedInHome';

const kit = startKit();
const TABS = ['home', 'matchs', 'messages', 'recrutement'] as const;

/**
 * Reassigned on each render of `Shell`, so read it afresh after every action. A copy taken earlier
 * would still hold the old tab.
 */
let navigation: TabNavigationValue;
function Shell() {
  navigation = useTabState({ visibleTabs: TABS, barTabs: TABS }).navigation;
  return (
    <TabNavigationProvider value={navigation}>
      <SignedInHome />
    </TabNavigationProvider>
  );
}

/**
 * `store` runs between sign-in and rendering: it needs the uid, and its data or faults must be in
 * place before the home first reads.
 */
async function open(role: Role, store: (uid: string) => void = () => {}) {
  const { uid } = await kit.signIn(role, { location: { latitude: 45, longitude: 5 } });
  store(uid);
  await showInSession(<Shell />);
}
/**
 * Returns null when no such header is on the screen, which suits checks that a view did not open.
 */
const pushed = (name: string) => screen.queryByRole('header', { name });

test('a view that another tab asks for opens over the home, and training leads back to that tab', async () => {
  await open('organizer');
  await screen.findByText('Animez le territoire foot');
  act(() => navigation.setActiveTab('matchs'));
  act(() => navigation.openDashboard('train_coach'));
  // An empty pending view shows that the home has taken up the request, so it won't open a second
  // time.
  expect([navigation.activeTab, navigation.pendingDashboardView]).toEqual(['home', undefined]);
  await screen.findByRole('header', { name: 'Coach humain' });
  await press('Retour');
  // Training goes back to the tab that asked for it. The sponsors view below is also requested
  // from `matchs`, yet closing it stays on the home.
  expect(navigation.activeTab).toBe('matchs');

  act(() => navigation.openDashboard('sponsors'));
  await screen.findByRole('header', { name: 'Sponsors' });
  await press('Retour');
  expect(navigation.activeTab).toBe('home');
});

test('a player’s training view is left to the layer above the tabs', async () => {
  await open('player');
  act(() => navigation.openDashboard('train_ai'));
  // For a player the request stays pending, because the home must leave it for the layer above to
  // pick up.
  expect(navigation.pendingDashboardView).toBe('train_ai');
  expect(pushed('Entraînement IA')).toBeNull();
});

test('the dashboard recommends a match, and advises against it after a heavy week', async () => {
  await open('player', uid => {
    storeOffer(kit, 'near', 'bron', { location: { latitude: 45, longitude: 5 }, date: inMinutes(60) });
    // Seven accepted events, starting 60 to 66 minutes from now, make up the heavy load. The offer
    // stored before them is the match to be advised against.
    for (let made = 0; made < 7; made += 1)
      storeEvent(kit, `${made}`, { invitee_uids: [uid], rsvps: { [uid]: 'yes' }, starts_at: inMinutes(60 + made) });
  });
  await screen.findByRole('header', { name: 'Journée récupération' });
  await press('Rejoindre : FC bron vs ?');
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(1));
  await told(
    'Participation déconseillée',
    'Charge élevée détectée. Vérifiez la disponibilité et adaptez l’intensité si nécessaire.\nCharge trop élevée pour un match intense.',
  );
  // The warning by itself doesn't change the tab; the press that follows does.
  expect(navigation.activeTab).toBe('home');
  await press('Voir les matchs');
  expect(navigation.activeTab).toBe('matchs');
});

test('a home that can’t be read says so instead of looking empty, and a retry fills it', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await open('player', () => kit.refuseQuery('friendly_matches'));
  await screen.findByRole('button', { name: 'Réessayer' });
  // The message for an empty list must stay away after a failed read, or the player would believe
  // there are no matches.
  expect(screen.queryByText('Aucun match compatible pour le moment.')).toBeNull();
  // Lifts the fault before the retry, so the same query now succeeds and its empty result may be
  // shown as such.
  kit.backend.faults.query = undefined;
  await press('Réessayer');
  await screen.findByText('Aucun match compatible pour le moment.');
  expect(screen.queryByRole('button', { name: 'Réessayer' })).toBeNull();
  jest.restoreAllMocks();
});

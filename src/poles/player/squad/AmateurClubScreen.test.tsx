/*
 * Signs a player in with a stored invitation, accepts it on the club page, and follows the result
 * from the message to the stored membership.
 */
import { screen } from '@testing-library/react-native';
import { storeClub, storeMembership } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { AmateurClubScreen } from './AmateurClubScreen';

const kit = startKit();
const TABS = ['home', 'recrutement'] as const;

/**
 * The screen takes its tab commands from the navigation context, so it is wrapped in a provider
 * with real tab state.
 */
const Shell = () => (
  <TabNavigationProvider value={useTabState({ visibleTabs: TABS, barTabs: TABS }).navigation}>
    <AmateurClubScreen />
  </TabNavigationProvider>
);

test('the page that tells of an invitation takes the answer, and still offers another club', async () => {
  const { uid } = await kit.signIn('player', { profile: { age: 30 } });
  storeClub(kit, 'lyon');
  storeMembership(kit, 'm', 'lyon', uid, { invited_by_uid: 'boss' });
  await showInSession(<Shell />);
  await screen.findByText('Invitation en attente');
  expect(screen.getByRole('button', { name: 'Rejoindre un club' })).toBeOnTheScreen();
  await press('Accepter');
  await told('Bienvenue au club', 'Votre profil est maintenant associé à FC lyon.');
  await screen.findByText('Licencié');
  // The title on screen could change without a write, so the stored record is checked as well.
  expect(kit.backend.records.get('memberships/m')).toMatchObject({ status: 'active' });
});

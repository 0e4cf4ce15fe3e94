/*
 * Checks that a refused reading of the calendar shows a retry instead of an empty dashboard, and
 * that the retry recovers.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { press, showInSession } from '@tests/session';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { CoachPortalScreen } from './CoachPortalScreen';

const kit = startKit();
const TABS = ['home', 'matchs'] as const;

/**
 * Shown as in the coach's shell: embedded, without a rail, fixed on the cockpit.
 */
const Portal = () => (
  <TabNavigationProvider value={useTabState({ visibleTabs: TABS, barTabs: TABS }).navigation}>
    <CoachPortalScreen embedded hideRail chapter="cockpit" />
  </TabNavigationProvider>
);

test('a calendar that can’t be read is not an empty one, and comes with the retry', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  storeClub(kit, 'lyon');
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const { uid: player } = await kit.person('player', inClub('lyon'));
  storeMembership(kit, 'm', 'lyon', player, { status: 'active' });
  // Starts in 90 minutes, so it is still to come and can be the dashboard's next event after the
  // repair.
  storeEvent(kit, 'derby', { title: 'Derby', event_type: 'friendly', organizer_uid: uid, starts_at: inMinutes(90) });
  kit.refuseQuery('team_events', 'PERMISSION_DENIED');
  await showInSession(<Portal />);
  await screen.findByRole('button', { name: 'Réessayer' });
  // Checked only once the retry is there; earlier, both texts could be missing just because the
  // reading was still under way.
  expect([screen.queryByText('Aucun événement prévu.'), screen.queryByText('Joueurs')]).toEqual([null, null]);

  // The refusal must end before the press, or the retry would fail again.
  kit.repair();
  await press('Réessayer');
  await screen.findByText('Derby');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Réessayer' })).not.toBeOnTheScreen());
});

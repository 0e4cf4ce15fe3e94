import { screen } from '@testing-library/react-native';
import { inMinutes, storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { useCoachPortal } from '../useCoachPortal';
import { CoachPlanningChapter } from './CoachPlanningChapter';

const kit = startKit();
const TABS = ['home', 'matchs'] as const;

const Planning = () => (
  <TabNavigationProvider value={useTabState({ visibleTabs: TABS, barTabs: TABS }).navigation}>
    <CoachPlanningChapter {...useCoachPortal(useSessionProfile())} />
  </TabNavigationProvider>
);

test('an event that is too old for reminders isn’t said to have every answer', async () => {
  const { uid } = await kit.signIn('coach');
  const { uid: player } = await kit.person('player');
  storeEvent(kit, 'e', {
    ...{ event_type: 'detection', title: 'Détection', max_participants: 20, categories: ['U13'] },
    organizer_uid: uid,
    invitee_uids: [player],
    starts_at: inMinutes(-180),
  });
  await showInSession(<Planning />);
  await press('Relancer (1 sans réponse)');
  await told('Convocation', 'Aucun joueur n’a pu être relancé.');

  kit.backend.records.update('team_events/e', { rsvps: { [player]: 'yes' } });
  kit.dialogs.press('OK');
  await press('Relancer (1 sans réponse)');
  await told('Convocation', 'Tous les joueurs convoqués ont répondu.');
  expect(screen.queryByText(/^Relancer \(/)).toBeNull();
});

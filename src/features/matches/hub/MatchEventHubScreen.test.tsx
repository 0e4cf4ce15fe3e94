/*
 * Runs the hub screen against the test kit's backend, first for people who may not see the event
 * and then for a coach who keeps score. The second test is one long sequence in which each step
 * builds on the stored score before it, so its order matters.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { MatchEventHubScreen } from './MatchEventHubScreen';

const kit = startKit();
const TABS = ['home', 'matchs'] as const;

function Shell({ chapter }: { chapter?: string }) {
  const { navigation } = useTabState({ visibleTabs: TABS, barTabs: TABS });
  return (
    <TabNavigationProvider value={navigation}>
      <MatchEventHubScreen eventId="e" initialChapter={chapter} onBack={() => {}} />
    </TabNavigationProvider>
  );
}

/**
 * Reads the record in the backend, to check what was saved and not just what is drawn.
 */
const stored = () => kit.backend.records.get('team_events/e');
const board = (text: RegExp) => screen.findByLabelText(text);

test.each([
  ['a guest', undefined, 'Hub match'],
  ['a player of the club who isn’t convoked', 'player', 'Accès restreint'],
  ['a coach of another club', 'coach', 'Accès restreint'],
] as const)('%s is told %3$s', async (_, role, title) => {
  storeEvent(kit, 'e', { event_type: 'friendly' });
  // The guest's row has no role, so it skips signing in.
  if (role) await kit.signIn(role, role === 'player' ? inClub('lyon') : inClub('paris'));
  await showInSession(<Shell />);
  await screen.findByText(title);
});

test('whoever scores keeps what they type while somebody else scores, and is told of a refusal', async () => {
  await kit.signIn('coach', inClub('lyon'));
  // Started twenty minutes ago and given no `live_state`, yet the board is expected to read as
  // live at 0–0.
  storeEvent(kit, 'e', { event_type: 'friendly', club_name: 'Lyon', starts_at: inMinutes(-20) });
  await showInSession(<Shell chapter="live" />);
  await board(/^Lyon 0, Adversaire 0, En direct/);
  fireEvent.changeText(await screen.findByLabelText('Adversaire'), 'Nice');
  // Written straight to the backend, as if another person had scored while the name 'Nice' is
  // typed but not saved.
  kit.backend.records.update('team_events/e', { live_state: { status: 'live', home_score: 1, away_score: 0 } });
  await board(/^Lyon 1/);
  // The tap must add to the score received from the other person: 1 becomes 2, and the typed name
  // is still in its field.
  await press('Ajouter un but : Lyon');
  await board(/^Lyon 2/);
  expect(screen.getByLabelText('Adversaire')).toHaveProp('value', 'Nice');
  fireEvent.changeText(screen.getByLabelText('Minute'), '31');
  await press('Enregistrer minute / adversaire');
  await board(/^Lyon 2, Nice 0, En direct · 31'/);
  // Saving the minute and the opponent must leave the score at 2.
  expect(stored()?.live_state).toMatchObject({ status: 'live', minute: 31, home_score: 2, opponent_name: 'Nice' });

  // With the report finalised, the next goal is refused: the user is told, and the stored score
  // stays at 2 instead of becoming 3.
  kit.backend.records.update('team_events/e', { match_report_finalized_at: new Date() });
  await press('Ajouter un but : Lyon');
  await told('Erreur', 'Le rapport de match est verrouillé.');
  await waitFor(() => expect(stored()?.live_state).toMatchObject({ home_score: 2 }));
});

/*
 * Renders the health summary and mental program cards in a signed-in session and drives them as a
 * user would, by pressing buttons and reading texts. Each test signs in and prepares the fake
 * device's records or the stored texts first, since the cards read them once shown. The wearable
 * tests follow one connection through reading, return to the foreground, failure, disconnection
 * and sign-out. The last test covers marking a program day and undoing it.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { button, press, showInSession } from '@tests/session';
import { useAuth } from '@/core/session/useAuth';
import { computeHealthSnapshot } from '@/core/userState/health';
import { fakeForeground } from '@/platform/foreground.fake';
import { fakeHealth } from '@/platform/health.fake';
import { HealthSummaryCard } from './HealthSummaryCard';
import { MentalProgramCard } from './programs/MentalProgramCard';
import { useWearableHealth } from './wearable/useWearableHealth';

const kit = startKit();

/**
 * This snapshot stays the same in all tests, so a change in the wording after "Optimal" can come
 * only from the wearable.
 */
const health = computeHealthSnapshot({
  globalScore: 0,
  upcomingEventsCount: 0,
  pendingConvocations: 0,
  recentMatchCount: 1,
  streakDays: 0,
  profileCompletion: 0,
});

/** The card as the home shows it, with a button for what other screens may do. */
function Card() {
  const wearable = useWearableHealth();
  // The profile is absent after a sign-out, hence the empty object. The uid then serves as the
  // card's key, so a change of account mounts a fresh card instead of keeping the old one's state.
  const { uid } = useAuth().profile ?? {};
  // The export button is wired to the disconnection, which gives the tests a way to trigger it
  // from the card itself.
  return (
    <HealthSummaryCard
      key={uid}
      health={health}
      wearableConnected={wearable.connected}
      wearableMetrics={wearable.metrics}
      wearablePlatformLabel={wearable.platformLabel}
      wearableSyncing={wearable.syncing}
      wearableError={wearable.error}
      wearableHistory={wearable.history}
      onWearableConnect={() => void wearable.connect()}
      onWearableRefresh={() => void wearable.refresh()}
      onExportHealthReport={() => void wearable.disconnect()}
    />
  );
}

const CONNECT = 'Connecter Google Health pour afficher vos vraies stats';
/**
 * Replaces all records of the fake device with one entry at the present moment, so a second call
 * swaps the count instead of adding to it.
 */
const steps = (value: number) => {
  const time = new Date();
  fakeHealth.records = { steps: [{ start: time, end: time, value }] };
};

test('a connected wearable is read again at each return, and stays through a failure', async () => {
  await kit.signIn('player');
  steps(4_000);
  await showInSession(<Card />);
  expect(screen.getByText('Optimal · estimé Korvel')).toBeTruthy();
  await press(CONNECT);
  await screen.findByText('Optimal · ajusté avec Google Health');
  await screen.findByText('Historique 1 j');

  steps(5_000);
  // Going to the background first is what makes the next line a return, which is the event that
  // must cause the new reading.
  fakeForeground.set(false);
  fakeForeground.set(true);
  // The new count is expected twice on the card, and no button was pressed to get it.
  await waitFor(() => expect(screen.getAllByText(/^5\s000/)).toHaveLength(2));

  fakeHealth.state = 'failed';
  await press('Actualiser');
  await screen.findByText('Impossible d’initialiser Google Health Connect.');
  // Checked after the error has appeared, so it shows that a failed reading leaves the last
  // figures in place.
  expect(screen.getAllByText(/^5\s000/)).toHaveLength(2);
});

test('a reading that arrives after the disconnection is dropped', async () => {
  const { uid } = await kit.signIn('player');
  steps(4_000);
  await showInSession(<Card />);
  await press(CONNECT);
  await screen.findByText('Historique 1 j');
  // Neither press is awaited, so the disconnection happens while the refresh is still under way.
  // Awaiting the first would let the reading finish and test nothing.
  fireEvent.press(button('Actualiser'));
  fireEvent.press(button('Exporter le rapport santé (PDF)')); // disconnects here
  await screen.findByRole('button', { name: CONNECT, busy: false });
  // Gives the late reading time to arrive. Without the pause the checks below could pass before it
  // had a chance to do harm.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(screen.queryByText(/ajusté/)).toBeNull();
  // The stored connection must be gone while the history remains, under the key of this player.
  expect([...kit.store.texts.keys()].filter(key => key.includes('wearable'))).toEqual([
    `@korvel/wearable_history_v1:${uid}`,
  ]);
});

test('another account on the same phone starts without a wearable', async () => {
  const { uid } = await kit.signIn('player');
  const metrics = { stepsToday: 4_000, source: 'google_health', syncedAt: '' };
  // The connection is put in storage before the card is shown, as if made in an earlier session.
  kit.store.texts.set(`@korvel/wearable_health_v1:${uid}`, JSON.stringify({ connected: true, metrics }));
  // With the device unavailable, the adjusted text can only come from what was stored.
  fakeHealth.state = 'unavailable';
  await showInSession(<Card />);
  await screen.findByText('Optimal · ajusté avec Google Health');
  await kit.signOut();
  await screen.findByText('Optimal · estimé Korvel');
});

test('a day of the program is marked once, however often the button is tapped', async () => {
  const { uid } = await kit.signIn('player');
  await showInSession(<MentalProgramCard uid={uid} />);
  const mark = await screen.findByRole('button', { name: 'Marquer fait' });
  // Both presses hit the same button before the test waits for anything, like a quick double tap.
  fireEvent.press(mark);
  fireEvent.press(mark);
  await screen.findByText('14%');
  await screen.findByText('Jour 2. Visualisation');
  // Read again once the card has moved on to day 2, so a second mark that took effect late would
  // show up as a higher percentage.
  expect(screen.getByText('14%')).toBeTruthy();

  // Goes back to the finished day and presses its button again, which must take the mark away and
  // bring the progress back to nothing.
  fireEvent.press(screen.getByRole('radio', { name: 'Jour 1, Fait ✓' }));
  await press('Fait ✓');
  await screen.findByText('0%');
  expect(screen.getByText('Jour 1. Respiration')).toBeTruthy();
});

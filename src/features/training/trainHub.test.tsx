/*
 * Drives the training hub through its screen, against the test kit's backend, dialogs and browser.
 * `open` renders the screen with a fake `grantXp` that writes into `granted`, and a Back handler
 * that sets `isClosed`; both are reset before each test. Tests that need a booking call
 * `bookedPlayer` first, since it signs the player in and stores the record that the hub will read.
 * The last test works on the exercise timer alone.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { progressWith } from '@tests/player';
import { press, showInSession, told } from '@tests/session';
import { JoueurProgressContext } from '@/kits/player/progress/joueurProgress';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeBrowser } from '@/platform/browserSession.fake';
import { sessionStatusLabel } from '@/services/coaching/sessionStatus';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import { createExerciseTimer } from './library/exerciseTimer';
import { bookingProblems } from './sessions/bookingDraft';
import { paidNow, rememberPaid } from './sessions/paidSessions';
import { TrainHubScreen } from './TrainHubScreen';
import type { TrainHubView } from './trainHubCards';

const kit = startKit();

let granted: [xp: number, stars?: number][];
let isClosed: boolean;
beforeEach(() => {
  granted = [];
  isClosed = false;
});

async function open(initialView?: TrainHubView) {
  const grantXp = async (xp: number, stars?: number) => void granted.push([xp, stars]);
  await showInSession(
    <JoueurProgressContext value={progressWith({ grantXp })}>
      <TrainHubScreen initialView={initialView} onBack={() => (isClosed = true)} />
    </JoueurProgressContext>,
  );
}
const header = (name: string) => screen.findByRole('header', { name });

test('a finished programme brings its points once, and Back leads out step by step', async () => {
  await kit.signIn('player');
  await open('ai');
  await press('Générer mon programme IA');
  await header('Programme IA');
  act(() => void fakeBackButton.press());
  await header('Entraînement IA');
  // The first Back only left the programme for the form, so the hub must still be open.
  expect(isClosed).toBe(false);

  await press('Générer mon programme IA');
  const finish = await screen.findByRole('button', { name: 'Terminer (+30 XP)' });
  fireEvent.press(finish);
  // The second press follows with no wait, on the same button; the single entry in `granted` below
  // shows that it brings nothing.
  fireEvent.press(finish);
  await header('Entraînement IA');
  expect(granted).toEqual([[30, undefined]]);
  act(() => void fakeBackButton.press());
  expect(isClosed).toBe(true);
});

test('without a coach who gives lessons, examples show what one is like, and book nothing', async () => {
  await kit.signIn('player');
  await open('coach');
  await press('Karim B. (démo)');
  await press('Demander la séance');
  // No date was entered, yet the example answers: 30 € an hour for 60 minutes makes 30 €. The
  // space before the euro sign is a non-breaking one.
  await told('Demande démo', expect.stringContaining('Séance 60 min avec Karim B. (démo) à ~30\u00A0€.'));
  expect(kit.storedIn('coach_session_bookings')).toEqual([]);
});

test('coaches that can’t be read are no missing ones', async () => {
  await kit.signIn('player');
  kit.refuseQuery('coach_hourly_profiles', 'PERMISSION_DENIED');
  await open('coach');
  await screen.findByRole('button', { name: 'Réessayer' });
  // The examples stand in for an empty list, so showing them after a refused read would hide the
  // failure.
  expect(screen.queryByRole('button', { name: 'Karim B. (démo)' })).toBeNull();
});

async function bookedPlayer(over: PlainRecord = {}) {
  const coach = await kit.person('coach');
  const { uid } = await kit.signIn('player');
  const session = { player_uid: uid, coach_uid: coach.uid, coach_name: 'Marc', duration_min: 60, price_eur: 30 };
  // Months count from zero, so 2 is March and the screen shows 14/03/2099. The far year keeps the
  // session upcoming.
  const terms = { starts_at: new Date(2099, 2, 14), status: 'accepted' };
  kit.backend.records.set('coach_session_bookings/b', { ...session, ...terms, ...over });
  return uid;
}

// The second case keeps the status `accepted`; its notes alone make it a proposal, which changes
// both the button and the status that is stored.
test.each([
  ['a request', { status: 'requested' }, 'Annuler', 'cancelled'],
  ['a coach’s proposal', { notes: 'Proposé par le coach — paiement carte ou hors app' }, 'Refuser', 'declined'],
] as const)('the player takes back or refuses %s, after a question', async (_, over, label, status) => {
  await bookedPlayer(over);
  await open();
  await press(label);
  await told(`${label} la séance`, '60 min le 14/03/2099. Marc en sera prévenu.');
  kit.dialogs.press(label);
  await screen.findByText(`14/03/2099 · ${sessionStatusLabel(status)}`);
  expect(kit.storedIn('coach_session_bookings')).toMatchObject([{ status }]);
  expect(screen.queryByRole('button', { name: label })).toBeNull();
});

test('a session whose day has passed is neither paid nor taken back, and none is asked for then', async () => {
  await bookedPlayer({ starts_at: new Date(2020, 2, 14) });
  await open();
  await screen.findByText('14/03/2020 · Confirmé');
  // Keeps the names of the buttons that are found, so a failure says which one was wrongly there.
  expect(['Payer 30\u00A0€', 'Annuler'].filter(name => screen.queryByRole('button', { name }))).toEqual([]);
  expect(bookingProblems({ date: '14/03/2020', minutes: 60 })).toEqual({ date: expect.stringContaining('est passée') });
});

test('a session that was paid before a restart isn’t asked for again, though the server records it later', async () => {
  const uid = await bookedPlayer();
  await rememberPaid(uid, 'b');
  // `rememberPaid` filled both the store and the device; emptying the store leaves the device's
  // list as the only source.
  paidNow.set([]); // as when the application starts
  await open();
  await screen.findByText('14/03/2099 · Payé');
});

test('a session that was just paid isn’t asked for again, though the server records it later', async () => {
  await bookedPlayer();
  // The address with which the payment page returns, set before the button is pressed. `b` is the
  // id under which `bookedPlayer` stored the session.
  fakeBrowser.returns = 'korvel://coach-session?status=success&bookingId=b';
  await open();
  await press('Payer 30\u00A0€');
  await told('Paiement', 'Séance payée. Le coach est notifié.');
  await screen.findByText('14/03/2099 · Payé');
  expect(screen.queryByRole('button', { name: 'Payer 30\u00A0€' })).toBeNull();

  screen.unmount();
  await open();
  await screen.findByText('14/03/2099 · Payé');
});

test('an exercise brings ten points for each of its minutes', async () => {
  await kit.signIn('player', { profile: { age: 12 } });
  await open('home');
  await press('Conduite de balle dans un carré');
  await press('Valider XP');
  await screen.findByText('+120 XP VALIDÉ');
  // Twelve minutes at ten points make 120, and one star goes with them.
  expect(granted).toEqual([[120, 1]]);
});

test('the stopwatch ends on time, also after the phone has slept', async () => {
  kit.setTime('2026-03-14T10:00:00Z');
  let ends = 0;
  const timer = createExerciseTimer(() => ends++);
  timer.start(30);
  // 45 seconds pass for a 30-second run: the rest must stop at 0, not fall to −15.
  kit.passTime(45_000);
  await waitFor(() => expect(ends).toBe(1));
  expect(timer.state.get()).toMatchObject({ remaining: 0, isRunning: false });
});

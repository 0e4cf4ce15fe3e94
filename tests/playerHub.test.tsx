/** A player's first screen, inside the whole application. */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App } from '@/app/App';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { setStored } from '@/platform/deviceStore';
import { inMinutes, storeEvent } from './events';
import { startKit } from './kit';
import { KNOWN_PLAYER } from './player';

const kit = startKit();
// Some tests silence `console.warn`. Restoring it keeps warnings of the next test visible.
afterEach(() => jest.restoreAllMocks());

/**
 * The line goes both on the device and into the account, so that the two agree when the
 * application starts. `KNOWN_PLAYER` gets the player past the questions of the gate.
 */
async function signIn(product_line = 'amateur') {
  await setStored({ [PRODUCT_LINE_STORAGE_KEY]: product_line });
  return kit.signIn('player', { product_line, profile: KNOWN_PLAYER });
}
/**
 * Asks for an enabled button, so it waits while an earlier action keeps the button disabled
 * instead of losing the press.
 */
const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }));
/**
 * `Object(undefined)` is an empty object, so an event without answers, or no event at all, gives
 * undefined instead of throwing.
 */
const rsvpOf = (uid: string) => Object(kit.backend.records.get('team_events/soon')?.rsvps)[uid];

test('one tap answers the next convocation, and a refusal says why and keeps the answer', async () => {
  const { uid } = await signIn();
  storeEvent(kit, 'soon', { title: 'Entraînement U15', invitee_uids: [uid] });
  render(<App />);
  await screen.findByText('1 à confirmer');
  await press('Oui');
  await screen.findByText('Présence confirmée — le coach le voit.');
  expect(rsvpOf(uid)).toBe('yes');

  jest.spyOn(console, 'warn').mockImplementation();
  // From here the stored answer is "yes" and the write of "no" fails. Both the record and the
  // screen must still say yes afterwards.
  kit.failWrite('team_events/soon');
  await press('Non');
  // The dialog marks the end of the failed attempt; checked earlier, the old answer would prove
  // nothing.
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Présence' }));
  expect(rsvpOf(uid)).toBe('yes');
  await screen.findByText('Présence confirmée — le coach le voit.');
});

test('events that can’t be read are no free day', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { uid } = await signIn();
  storeEvent(kit, 'soon', { title: 'Entraînement U15', invitee_uids: [uid], starts_at: inMinutes(60) });
  kit.refuseQuery('team_events');
  render(<App />);
  // The retry button appears once the failure is known, so the check below isn't made on a page
  // that is still loading.
  await press('Réessayer');
  expect(screen.queryByText('Rien de prévu pour l’instant')).toBeNull();
});

test('a journal that can’t be read is no career without sessions', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await signIn();
  kit.refuseQuery('player_activities');
  render(<App />);
  await screen.findByText('Match day');
  fireEvent.press(screen.getByTestId('main-tab-feed'));
  fireEvent.press(await screen.findByRole('tab', { name: 'Progression' }));
  await press(/^Tableau de bord/);
  // Waits for the journal's title first, since the two checks after it look just once.
  await screen.findByText("Journal d'activité");
  expect(screen.queryByText(/^Aucune séance/)).toBeNull();
  expect(screen.queryByText('Score carrière')).toBeNull();
});

test('a closed mercato is told once, and leads back to the group', async () => {
  // Set before the application is rendered, so that it starts with the mercato closed.
  kit.backend.records.set('platform_config/main', { feature_flags: { mercato: false } });
  await signIn('pro_player');
  render(<App />);
  await screen.findByText('Match day');
  fireEvent.press(screen.getByTestId('main-tab-feed'));
  fireEvent.press(await screen.findByRole('tab', { name: 'Progression' }));
  await press(/^Tableau de bord/);
  await press(/^Recrutement/);
  await screen.findByText('Mercato indisponible');
  await press('Retour');
  await screen.findByText('Aucune convocation staff à venir.');
  // Lets pending updates run, so that a second notice would have had its chance to appear before
  // the last check.
  await act(async () => {});
  expect(screen.queryByText('Mercato indisponible')).toBeNull();
});

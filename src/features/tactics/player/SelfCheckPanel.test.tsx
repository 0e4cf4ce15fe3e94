/*
 * Runs the panel against the test kit, from pressing the answers to what is stored and what a
 * coach of the same club reads. One test covers a successful check-in and its return after a
 * remount, the other a write that fails.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { wellnessCheckinsService } from '@/services/health/wellnessCheckinsService';
import { SelfCheckPanel } from './SelfCheckPanel';

const kit = startKit();

test('the day’s answers reach the coach, once, and are there again when the page is opened again', async () => {
  const account = inClub('lyon');
  const coach = await kit.phone('coach', account);
  const { uid } = await kit.signIn('player', account);
  const onStored = jest.fn();
  const player = { ...userOf('player', account), uid };
  const panel = <SelfCheckPanel profile={player} rating={60} onStored={onStored} />;

  const { unmount } = render(panel);
  fireEvent.press(screen.getByText('Faible'));
  fireEvent.press(screen.getByText('Gêne'));
  // Pressed twice in a row without waiting, so the second press falls while the first send may
  // still be running. One call and one stored row are expected all the same.
  const send = screen.getByText('Valider ma forme du jour (+10 XP)');
  fireEvent.press(send);
  fireEvent.press(send);
  await screen.findByText('✓ Mis à jour');
  expect(onStored).toHaveBeenCalledTimes(1);
  expect(kit.storedIn('wellness_checkins')).toHaveLength(1);
  expect(await coach.run(() => wellnessCheckinsService.listLatestForClub('lyon'))).toMatchObject({
    [uid]: { fatigue: 8, sleep_hours: 8, pain: 5 },
  });

  // Unmounting drops the local choices, so the answers seen next must come from what was stored.
  unmount();
  render(panel);
  await screen.findByText('✓ Mis à jour');
  expect(screen.getByRole('radio', { name: 'Gêne' })).toBeChecked();
});

test('answers that can’t be stored are not announced', async () => {
  const { uid } = await kit.signIn('player');
  const onStored = jest.fn();
  render(<SelfCheckPanel profile={{ ...userOf('player'), uid }} rating={60} onStored={onStored} />);
  kit.failWrite('wellness_checkins');
  fireEvent.press(screen.getByText('Valider ma forme du jour (+10 XP)'));
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(1));
  expect(onStored).not.toHaveBeenCalled();
  // `getByText` throws when the text is missing, so this line is itself the check that the panel
  // still asks for validation.
  screen.getByText('À valider');
});

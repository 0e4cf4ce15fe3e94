/*
 * Checks how the pitch board is kept on the device, by rendering it over a fake store and reading
 * back what was written. One test makes sure an empty squad never overwrites a kept board; the
 * other follows a first board through a change of formation and a substitution up to leaving the
 * screen.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { userCardFromFirestore } from '@/core/records/userCard';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { CoachPlenvistaPitch } from './CoachPlenvistaPitch';

/**
 * Ends in the club's scope, as no team is active in these tests.
 */
const KEY = 'korvel.coach.plenvista.lineup.v1:club:lyon';
/**
 * Twelve players for eleven places, so that "l" starts on the bench.
 */
const squad = [...'abcdefghijkl'].map(uid =>
  userCardFromFirestore(uid, { display_name: `Joueur ${uid.toUpperCase()}` }),
);
const stored = (): { formation: string; starterUids: (string | null)[] } =>
  JSON.parse(fakeDeviceStore.texts.get(KEY) ?? '{}');
/**
 * Writes the eleven as one string, with a dot for an empty place. It throws while nothing is
 * stored, which waitFor takes as a reason to try again.
 */
const placed = () =>
  stored()
    .starterUids.map(uid => uid ?? '.')
    .join('');

const pitch = (members: typeof squad) => <CoachPlenvistaPitch memberships={[]} members={members} clubId="lyon" />;
/**
 * An empty async act lets pending promises and the updates they cause finish.
 */
const settle = () => act(async () => {});

afterEach(() => fakeDeviceStore.texts.clear());

test('a squad that arrives late or fails leaves the board as it was kept', async () => {
  // Three entries and eight nulls make the eleven places.
  const kept = { formation: '3-5-2', starterUids: ['c', null, 'a', ...Array(8).fill(null)] };
  fakeDeviceStore.texts.set(KEY, JSON.stringify(kept));
  render(pitch([]), { wrapper: LocaleProvider });
  await settle();
  expect(screen.getByText("Aucun joueur dans l'effectif pour le moment.")).toBeTruthy();
  screen.rerender(pitch(squad));
  await screen.findByRole('radio', { name: '3-5-2', checked: true });
  screen.rerender(pitch([]));
  screen.unmount();
  await settle();
  expect(stored()).toEqual(kept);
});

test('the first board takes the squad in its order, and leaving writes the last change at once', async () => {
  render(pitch(squad), { wrapper: LocaleProvider });
  await waitFor(() => expect(placed()).toBe('abcdefghijk'));
  fireEvent.press(screen.getByRole('radio', { name: '3-4-3' }));
  fireEvent.press(screen.getByRole('button', { name: /J\. L/ }));
  fireEvent.press(screen.getByRole('button', { name: /J\. A/ }));
  screen.unmount();
  await settle();
  // The bench player L was tapped first, then A on the pitch, so "l" takes the first place and the
  // other ten stay.
  expect([stored().formation, placed()]).toEqual(['3-4-3', 'lbcdefghijk']);
});

/*
 * Follows a list of two rides and the record opened from it through presses, changes of width and
 * the back button. The tests look at what is in reach beside or beneath the record, at what
 * becomes of a typed note, and at a list that stands in the detail of another.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Dimensions, Text, View } from 'react-native';
import { Field } from '@/design/field/Field';
import { ShownMark } from '@/design/list/ShownRecord';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeDialogs } from '@/platform/dialog.fake';
import { resetDevice } from '@/platform/fakes';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { ListBesideDetail } from './ListBesideDetail';
import { useReloadOnClose } from './useReloadOnClose';

const phone = Dimensions.get('window');
const resize = (width: number) => act(() => Dimensions.set({ window: { ...phone, width } }));

beforeEach(() => {
  resetDevice();
  // With reduced motion a closed record is gone at once, so no test has to wait for an exit.
  fakeMotionPreference.set(true);
});
// The window's size is shared by the whole module, so a test must not leave its own width behind.
afterEach(() => resize(phone.width));

const reload = jest.fn(async () => {});

function Rows({ onOpen }: { onOpen: (ride: string) => void }) {
  useReloadOnClose(reload);
  return ['Lyon', 'Vienne'].map(ride => (
    <View key={ride}>
      <Text onPress={() => onOpen(ride)}>{`vers ${ride}`}</Text>
      <ShownMark lineKey={`row rides ${ride}`} gap={0} />
    </View>
  ));
}

function Ride({ name }: { name: string }) {
  // The note lives only in this state: if it is still there later, the record was never unmounted.
  const [note, setNote] = useState('');
  return <Field label={`Note ${name}`} value={note} onChangeText={setNote} />;
}

function Rides() {
  const [ride, open] = useState<string>();
  return (
    <ListBesideDetail
      detail={ride ? <Ride key={ride} name={ride} /> : undefined}
      onBack={() => open(undefined)}
      empty={<Text>Choisissez</Text>}
    >
      <Rows onOpen={open} />
    </ListBesideDetail>
  );
}

const openRide = (ride: string) => fireEvent.press(screen.getByText(`vers ${ride}`));
/**
 * Finds only what is in reach. A hidden layer gives null although it may still be mounted.
 */
const note = (ride: string) => screen.queryByLabelText(`Note ${ride}`);
const shows = (text: string) => screen.queryByText(text) !== null;
const goBack = () => act(() => void fakeBackButton.press());

function show(width: number, rides = <Rides />) {
  resize(width);
  render(rides, { wrapper: LocaleProvider });
}

test.each([
  ['a phone', 390, false],
  ['a wide window', 1280, true],
])('in %s the list is in reach while a record is open: %d points, %s', (_, width, isInReach) => {
  show(width);
  expect(shows('Choisissez')).toBe(isInReach);
  openRide('Lyon');
  expect([note('Lyon') !== null, shows('vers Vienne'), shows('Choisissez')]).toEqual([true, isInReach, false]);
  expect(screen.queryAllByTestId('shown-record')).toHaveLength(isInReach ? 1 : 0);
  // Forgets earlier calls, so that the 1 below counts the closing alone.
  reload.mockClear();
  goBack();
  expect([note('Lyon'), shows('vers Vienne'), reload.mock.calls.length]).toEqual([null, true, 1]);
});

test('what was typed outlives another record and another width, and closing asks first', async () => {
  show(1280);
  openRide('Lyon');
  fireEvent.changeText(screen.getByLabelText('Note Lyon'), 'Deux sacs');
  openRide('Vienne');
  // Lyon is hidden but kept, because its note isn't stored.
  expect([note('Lyon'), note('Vienne') !== null]).toEqual([null, true]);
  openRide('Lyon');
  // Lyon has to be the active record by now, since a narrow window keeps no hidden ones.
  resize(390);
  expect(note('Lyon')?.props.value).toBe('Deux sacs');
  goBack();
  // The back button has only asked so far. The record goes once the dialog is answered.
  expect(note('Lyon')).not.toBeNull();
  await act(async () => fakeDialogs.press('Abandonner'));
  expect([note('Lyon'), shows('vers Lyon')]).toEqual([null, true]);
});

// The outer list has its detail beside it, as 1280 is at least 1100. The inner one already stands
// in half of the window, so its record covers it at the same width.
test('a list in half of the window is covered by its detail', () => {
  show(
    1280,
    <ListBesideDetail detail={<Rides key="rides" />} onBack={() => undefined}>
      <Text>Équipes</Text>
    </ListBesideDetail>,
  );
  openRide('Lyon');
  expect([shows('Équipes'), shows('vers Lyon'), note('Lyon') !== null]).toEqual([true, false, true]);
});

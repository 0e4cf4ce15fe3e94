/*
 * Checks what `KorvelSelect` reports and displays after a pick, in its normal and its one-shot
 * mode. `open` renders the select with a fixed value and expands it, and the tests then drive it
 * by role.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { KorvelSelect } from './KorvelSelect';

// The one-shot mode runs on `setTimeout`, so the tests move the clock themselves.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const OPTIONS = [
  { id: 'match', label: 'Matchs', hint: 'Coupe' },
  { id: 'training', label: 'Séances' },
];

function open(value: string, resetOnSelect = false) {
  const onChange = jest.fn();
  render(<KorvelSelect placeholder="Choisir" options={OPTIONS} {...{ value, resetOnSelect, onChange }} />);
  fireEvent.press(trigger());
  return onChange;
}
/**
 * Rows have the role "radio", which leaves the trigger as the single button.
 */
const trigger = () => screen.getByRole('button');
const pick = (name: RegExp) => fireEvent.press(screen.getByRole('radio', { name }));
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('picking what is selected already is reported too, and closes the list', () => {
  const onChange = open('match');
  expect(trigger()).toBeExpanded();
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/Matchs/);
  pick(/Matchs/);
  expect(onChange.mock.calls).toEqual([['match']]);
  expect(screen.queryByRole('radio')).toBeNull();
  expect(trigger()).toHaveAccessibleName('Matchs, Coupe');
});

test('a value that names no option shows the placeholder and marks no row', () => {
  open('tournament');
  expect(trigger()).toHaveAccessibleName('Choisir');
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
});

// The second pick comes 300 ms after the first. Had the first timer survived, the placeholder
// would return 100 ms later; the name still standing after 399 ms proves the restart.
test('a one-shot picker shows each pick for its whole moment, whatever the value', () => {
  open('match', true);
  expect(trigger()).toHaveAccessibleName('Choisir');
  pick(/Séances/);
  wait(300);
  fireEvent.press(trigger());
  pick(/Séances/);
  wait(399);
  expect(trigger()).toHaveAccessibleName('Séances');
  wait(1);
  expect(trigger()).toHaveAccessibleName('Choisir');
});

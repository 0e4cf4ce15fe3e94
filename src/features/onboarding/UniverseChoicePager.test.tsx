/*
 * Runs the pager under fake timers to pin down how its tour and a person's presses affect each
 * other. The waits add up from the first render: with three universes, Club shows by 1800 ms,
 * Admin by 3600 and Joueur again by 5500.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { UniverseChoicePager } from './UniverseChoicePager';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * `act` flushes the state that the timers change, so that the next query sees the new page.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

function show() {
  const onChoose = jest.fn();
  render(
    <UniverseChoicePager
      poles={['joueur', 'pro_club', 'admin']}
      introTour
      interactionLocked={false}
      onChoose={onChoose}
    />,
  );
  return onChoose;
}

test('the tour ends where it began, not at the operators’ door', () => {
  show();
  wait(500 + 1200 + 1900);
  screen.getByRole('button', { name: 'Ouvrir le Cockpit Admin' });
  wait(1900);
  screen.getByRole('button', { name: 'Entrer dans Joueur' });
  expect(screen.queryByRole('button', { name: 'Passer' })).toBeNull();
});

test('a press meant for the page that has just gone chooses nothing, and stops the tour', () => {
  const onChoose = show();
  // The second press finds the Club button only if the first one stopped the tour.
  wait(500 + 1200 + 100);
  press('Entrer dans Club');
  expect(onChoose).not.toHaveBeenCalled();
  wait(10_000);
  press('Entrer dans Club');
  expect(onChoose.mock.calls).toEqual([['pro_club']]);
});

test('under a finger the button stays as it is', () => {
  const onChoose = show();
  // At 3500 ms the step to Admin is near; without the hold, the next wait would cross it.
  wait(500 + 1200 + 1800);
  const button = screen.getByRole('button', { name: 'Entrer dans Club' });
  fireEvent(button, 'pressIn');
  wait(1000);
  press('Entrer dans Club');
  expect(onChoose.mock.calls).toEqual([['pro_club']]);
});

test('the tour doesn’t leave a page that was asked for', () => {
  show();
  wait(500 + 1000);
  fireEvent.press(screen.getByRole('tab', { name: 'Club' }));
  wait(10_000);
  screen.getByRole('button', { name: 'Entrer dans Club' });
});

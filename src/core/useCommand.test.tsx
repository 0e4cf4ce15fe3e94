/*
 * Presses buttons through `useCommand` and checks which commands start, which rows count as busy
 * and what the failure dialog shows. The work is a promise that a test ends by hand, so a command
 * keeps running for as long as the assertions need it. The fake dialogs are reset before each test
 * because the failure cases compare the whole list of shown messages.
 */
import { act, renderHook } from '@testing-library/react-native';
import { fakeDialogs } from '@/platform/dialog.fake';
import { type CommandOptions, useCommand } from './useCommand';

beforeEach(() => fakeDialogs.reset());

function slowWork() {
  const endings: (() => void)[] = [];
  // Each started command adds its resolver, so the length of `endings` counts the presses that got
  // through.
  return { endings, work: () => new Promise<void>(end => endings.push(end)) };
}

test('a second press is ignored until the command has ended', async () => {
  const { endings, work } = slowWork();
  const { result } = renderHook(useCommand);
  const { run } = result.current;
  // Both presses fall in one `act`, before a new render, so only the ref can turn the second one
  // away.
  act(() => void [run('Échec.', work), run('Échec.', work)]);
  expect([endings.length, result.current.isBusy]).toEqual([1, true]);
  await act(async () => endings[0]?.());
  expect(result.current.isBusy).toBe(false);
  act(() => void run('Échec.', work));
  expect(endings).toHaveLength(2);
});

test('each row is busy by itself, with the action that was pressed first', async () => {
  const { endings, work } = slowWork();
  const { result } = renderHook(useCommand);
  const press = (row: string, action: string) => act(() => void result.current.run({ row, action }, work));
  press('ana', 'accept');
  // Ana's row is already in the map, so this press starts nothing; `endings` gets her accept at 0
  // and Bob's decline at 1.
  press('ana', 'decline');
  press('bob', 'decline');
  expect(endings).toHaveLength(2);
  const { isRowBusy } = result.current;
  expect([isRowBusy('ana', 'accept'), isRowBusy('ana', 'decline'), isRowBusy('eve')]).toEqual([true, false, false]);
  await act(async () => endings[0]?.());
  expect(['ana', 'bob'].map(row => result.current.isRowBusy(row))).toEqual([false, true]);
});

test.each<[string | CommandOptions, unknown, string, string]>([
  ['Réponse impossible.', new Error('Événement complet.'), 'Erreur', 'Événement complet.'],
  ['Réponse impossible.', 'no message', 'Erreur', 'Réponse impossible.'],
  [{ title: 'Vote MVP' }, undefined, 'Vote MVP', 'Une erreur est survenue. Réessayez.'],
])('a failure is shown and frees the button while the dialog is open (%#)', async (options, error, title, message) => {
  const { result } = renderHook(useCommand);
  // `run` resolves although the work rejects, and without waiting for the dialog to be closed.
  await act(() => result.current.run(options, () => Promise.reject(error)));
  expect(fakeDialogs.shown).toMatchObject([{ title, message }]);
  expect(result.current.isBusy).toBe(false);
});

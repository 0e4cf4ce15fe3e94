/*
 * Checks how a choice on screen, its queued saves and the stored value interact. The helper hands
 * useSavedChoice a save whose promises stay pending, so each test decides when a save ends and
 * whether it fails. Changes of the stored value are played by rendering again with another prop.
 */
import { act, renderHook } from '@testing-library/react-native';
import { fakeDialogs } from '@/platform/dialog.fake';
import { useSavedChoice } from './useSavedChoice';

/** Saves that end when the test says so. */
function open(stored = 'a') {
  const saves: { value: string; end: (failure?: Error) => void }[] = [];
  const save = (value: string) =>
    new Promise<void>((resolve, reject) => {
      // An entry appears only when the hook really calls save, so the list shows which taps were
      // written and which were skipped.
      saves.push({ value, end: failure => (failure ? reject(failure) : resolve()) });
    });
  const hook = renderHook(({ now }: { now: string }) => useSavedChoice(now, save, 'Mise à jour impossible.'), {
    initialProps: { now: stored },
  });
  // The promise of choose is dropped on purpose: it settles only when the save is ended, so
  // waiting for it here would hang the test.
  const tap = (value: string) => act(async () => void hook.result.current.choose(value));
  const end = (place: number, failure?: Error) => act(async () => saves[place]?.end(failure));
  return { ...hook, saves, tap, end, shown: () => hook.result.current.value };
}

it('shows the last tap at once, and saves it after the one that is under way', async () => {
  const { tap, end, saves, shown } = open();
  // "b" starts saving at once, while "c" and "d" wait their turn. When "b" ends, "c" is no longer
  // the newest and is skipped, so the second recorded save, at place 1, is "d".
  for (const value of ['b', 'c', 'd']) await tap(value);
  expect(shown()).toBe('d');
  await end(0);
  await end(1);
  expect(saves.map(({ value }) => value)).toEqual(['b', 'd']);
  expect(shown()).toBe('d');
});

it('returns to what is stored when the last tap fails, and says why', async () => {
  fakeDialogs.reset();
  const { tap, end, shown } = open();
  await tap('b');
  // The error's own message is expected in the dialog, not the fallback given to the hook.
  await end(0, new Error('Accès refusé aux données.'));
  expect(shown()).toBe('a');
  expect(fakeDialogs.shown.map(({ message }) => message)).toEqual(['Accès refusé aux données.']);
});

it('follows another phone once its own choice is saved', async () => {
  const { tap, end, rerender, shown } = open();
  await tap('b');
  await end(0);
  // The first render brings the saved "b" back as the stored value and clears the local choice, so
  // the "c" that follows is shown.
  rerender({ now: 'b' });
  rerender({ now: 'c' });
  expect(shown()).toBe('c');
});

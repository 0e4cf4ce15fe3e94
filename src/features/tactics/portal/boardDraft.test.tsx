/*
 * Runs the draft hook against a fake device store and checks what comes back after a restart: a
 * recent composition does, one older than a day doesn't.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { padStartersForBoard } from '@/core/tactics/boardSlots';
import { DAY_MS } from '@/core/time';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { useBoardDraft } from './boardDraft';

const kit = startKit();
const ANA = { uid: 'ana', display_name: 'Ana', role: 'starter', cell: 9 } as const;
const EMPTY = { formation: '4-3-3', starters: [], bench: [], pool: [] };

const textsOf = (name: string) => [...fakeDeviceStore.texts].filter(([key]) => key.includes(name));

/** Another account finds the device as the coach has left it, as the same one would after a restart. */
async function composeAndRestart(name: string) {
  const { result } = renderHook(() => useBoardDraft(name, 'lyon'));
  const starters = padStartersForBoard([ANA], '4-3-3');
  act(() => result.current.edit(EMPTY, { starters, eventId: 'derby' }));
  await waitFor(() => expect(textsOf(name)).toHaveLength(1));
  // Drafts also live in the module's memory, where the same account would find its own without
  // reading the device. The copy under a new name forces a real read.
  for (const [key, text] of textsOf(name)) fakeDeviceStore.texts.set(key.replace(name, `next ${name}`), text);
  return { coach: result, starters };
}

test('a composition that isn’t saved survives a restart, with its places and its match', async () => {
  const { coach, starters } = await composeAndRestart('marc');
  const { result } = renderHook(() => useBoardDraft('next marc', 'lyon'));
  await waitFor(() => expect(result.current.value).toEqual({ ...EMPTY, starters, eventId: 'derby' }));

  // Once stored, the draft is removed from the device. Keys with 'next marc' contain 'marc' too,
  // so the two lists are equal only when marc's own text has gone.
  act(() => coach.current.replace(coach.current.value, { ...EMPTY, starters, stored: 'all' }));
  await waitFor(() => expect(textsOf('marc')).toEqual(textsOf('next marc')));
});

test('a day later the board belongs to the next match', async () => {
  await composeAndRestart('zoe');
  // A draft of exactly one day is still accepted, hence the extra millisecond.
  kit.passTime(DAY_MS + 1);
  const { result } = renderHook(() => useBoardDraft('next zoe', 'lyon'));
  // The value is undefined before the read as well, so the read must finish first.
  await act(() => new Promise(resolve => setTimeout(resolve)));
  expect(result.current.value).toBeUndefined();
});

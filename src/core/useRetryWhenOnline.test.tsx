/*
 * Checks what being offline does to commands and to the loading hooks, with a fake network
 * switched by hand. The first test expects refusals; the second lets four loads fail, brings the
 * network back and counts how often each loader ran. The fake network is shared by both tests, so
 * it is reset after each.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { fakeNetwork } from '@/platform/network.fake';
import { callFunction } from './backend/functions';
import { RecordSet } from './backend/recordSet';
import { transact } from './backend/writes';
import { createReadings } from './readings';
import { useLatest } from './useLatest';
import { type Listener, useLive } from './useLive';
import { useReading } from './useReading';

const kit = startKit();
const clubs = new RecordSet('clubs', (_id, data) => String(data.name));
const NO_NETWORK = { code: 'unavailable', message: 'Pas de réseau. Vérifiez votre connexion.' };
afterEach(() => fakeNetwork.reset());

test('a device that knows it is offline sends no command and calls no function', async () => {
  await kit.signIn('player');
  fakeNetwork.setOnline(false);
  const work = jest.fn();
  await expect(transact(work)).rejects.toMatchObject(NO_NETWORK);
  await expect(callFunction('anything', {})).rejects.toMatchObject(NO_NETWORK);
  expect(work).not.toHaveBeenCalled();
});

test('what failed offline loads once when the network returns, and what had loaded is left alone', async () => {
  await kit.signIn('player');
  kit.backend.records.set('clubs/lyon', { name: 'Lyon' });
  const [own, shared] = [jest.fn(() => clubs.find()), jest.fn(() => clubs.find())];
  const loaded = jest.fn(async () => 'from the device');
  // Two hooks mount this one reading, yet its loader is expected to run once per attempt, not once
  // per hook.
  const reading = createReadings<string[]>()([], shared);
  const follow = ({ onChange, onFailure }: Listener<string[]>) => clubs.follow([], onChange, onFailure);

  fakeNetwork.setOnline(false);
  const { result } = renderHook(() => {
    // This load succeeds offline, so `hasFailed` is false for it and the returning network must
    // not repeat it.
    useLatest(loaded);
    return [useLatest(own), useReading(reading), useReading(reading), useLive(follow)];
  });
  await waitFor(() => expect(result.current).toMatchObject(Array(4).fill({ error: NO_NETWORK })));

  act(() => {
    // Each change clears the pending timer, so of the two returns only the last leads to a retry,
    // 400 ms later.
    for (const isOnline of [true, false, true]) fakeNetwork.setOnline(isOnline);
  });
  await waitFor(() => expect(result.current).toMatchObject(Array(4).fill({ value: ['Lyon'] })));
  // Two calls are the offline failure and a single retry.
  expect([own, shared, loaded].map(load => load.mock.calls.length)).toEqual([2, 2, 1]);
});

/** A server that takes a request and never answers. */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { doc } from 'firebase/firestore';
import { transact } from './writes';

/** The longest silence passes when the test says so. */
let mockSilence = () => {};
// Replaces the clock by a promise that the test rejects itself. Jest lifts this call above the
// imports and lets the factory use an outer variable only if its name starts with `mock`.
jest.mock('../timeLimit', () => ({
  unlessSilent: (_: number, work: (alive: () => void) => Promise<unknown>, failure: () => unknown) =>
    Promise.race([
      work(() => {}),
      new Promise((_, reject) => {
        mockSilence = () => reject(failure());
      }),
    ]),
}));

const kit = startKit({ documentRules: undefined });

test('a write leaves it open whether it was stored, and isn’t sent again behind the person’s back', async () => {
  const rename = () => transact(async (tx, db) => void tx.set(doc(db, 'events/match'), { title: 'Derby' }));
  const send = globalThis.fetch;
  const hanging: (() => void)[] = [];
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation((address, request) => {
    // Only the commit hangs; other requests still go through the real `fetch`, which was saved
    // before the spy took its place.
    if (!String(address).includes(':commit')) return send(address, request);
    return new Promise((_, reject) => hanging.push(() => reject(new TypeError('Network request failed'))));
  });
  jest.spyOn(console, 'warn').mockImplementation();
  const renamed = rename();
  // The rejection is looked at further down. This handler keeps it from being reported as
  // unhandled until then.
  renamed.catch(() => {});
  // The silence must begin after the commit has left, since only then is it unknown whether the
  // server stored it.
  await until(() => expect(hanging).toHaveLength(1));
  mockSilence();
  await expect(renamed).rejects.toMatchObject({
    message: expect.stringContaining('Il n’est pas certain que ce soit enregistré'),
    code: 'deadline-exceeded',
  });
  // Now the hanging request fails as a lost network would, which invites the client to try again.
  // A second commit would add another entry to `hanging`.
  for (const fail of hanging) fail();
  await new Promise(resolve => setTimeout(resolve, 2000)); // longer than the client's pause before its next try
  expect(hanging).toHaveLength(1);
  network.mockRestore();
  await rename();
  expect(kit.backend.records.get('events/match')).toEqual({ title: 'Derby' });
});

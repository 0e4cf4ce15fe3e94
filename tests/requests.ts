/** What passes between the application and the backend. The first two end with `jest.restoreAllMocks()`. */
import { fakeNetwork, isOffline } from '@/platform/network.fake';

/** The data with which this server function is called from now on; the list fills as the calls go out. */
export function watchCalls(name: string): unknown[] {
  const calls: unknown[] = [];
  const send = globalThis.fetch;
  jest.spyOn(globalThis, 'fetch').mockImplementation((address, request) => {
    if (String(address).endsWith(`/${name}`)) calls.push(JSON.parse(String(request?.body)).data);
    return send(address, request);
  });
  return calls;
}

/** The next transaction is stored, and the network drops before the phone hears of it. */
export function loseNextAnswer(): { isLost: boolean } {
  const answer = { isLost: false };
  const send = globalThis.fetch;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    const response = await send(address, request);
    if (answer.isLost || !String(address).includes(':commit')) return response;
    answer.isLost = true;
    throw new TypeError('Network request failed');
  });
  return answer;
}

/** The next write of `command` is stored, but the line dies with its answer and comes back after the command has failed. */
export async function failAfterStoring(command: () => Promise<unknown>): Promise<void> {
  const send = globalThis.fetch;
  const warnings = jest.spyOn(console, 'warn').mockImplementation();
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    const response = await send(address, request);
    if (isOffline() || !String(address).includes(':commit')) return response;
    fakeNetwork.setOnline(false);
    throw new TypeError('Network request failed');
  });
  await expect(command()).rejects.toThrow('Pas de réseau');
  network.mockRestore();
  warnings.mockRestore();
  fakeNetwork.setOnline(true);
}

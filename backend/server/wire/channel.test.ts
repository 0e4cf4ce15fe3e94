/** The protocol of the channel itself, with the requests that a client makes when the network is bad. */
import { toWire } from '../documents/records.ts';
import { type Backend, start } from '../index.ts';
import { Journal } from '../journal.ts';

const ROOT = 'projects/test/databases/(default)/documents';

let backend: Backend;
// The fakes cover setTimeout and setInterval, so the channel's beat and patience move only when a
// test advances them, while queueMicrotask stays real and messages still go out.
beforeAll(async () => {
  // The server's timers are faked; the network's keep running.
  jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'performance', 'queueMicrotask', 'setImmediate'] });
  backend = await start({ project: 'test' });
});
afterAll(async () => {
  await backend.close();
  jest.useRealTimers();
});
afterEach(() => jest.restoreAllMocks());

const request = (method: string, query: string, form?: Record<string, string>) =>
  fetch(`http://127.0.0.1:${backend.port}/google.firestore.v1.Firestore/${method}/channel?${query}`, {
    method: form ? 'POST' : 'GET',
    body: form && new URLSearchParams(form),
  });

/**
 * A raw client that lets each test choose its own numbers, so that it can repeat a request or
 * confirm less than it has received.
 */
class Client {
  private constructor(
    private readonly method: string,
    private readonly id: string | null,
  ) {}

  /**
   * A request without SID opens a channel, and the count of 0 says that no message comes along.
   */
  static async open(method: 'Listen' | 'Write'): Promise<Client> {
    const answer = await request(method, 'VER=8&RID=1', { count: '0' });
    return new Client(method, answer.headers.get('X-HTTP-Session-Id'));
  }

  /**
   * The first message gets the number ofs and the others follow: send(1, add, add) carries
   * messages 1 and 2.
   */
  send(ofs: number, ...messages: object[]): Promise<Response> {
    const entries = messages.map((message, index) => [`req${index}___data__`, JSON.stringify(message)]);
    return request(this.method, `SID=${this.id}&RID=${ofs + 2}`, { ofs: `${ofs}`, ...Object.fromEntries(entries) });
  }

  /** Asks for one delivery of what lies above the given number. */
  async poll(above: number): Promise<[number, unknown][]> {
    // CI=1 makes the server end the answer after one delivery, so text() resolves. What precedes
    // the line break is the frame's length, and the rest has to be a single frame.
    const text = await (await request(this.method, `SID=${this.id}&RID=rpc&AID=${above}&CI=1`)).text();
    return JSON.parse(text.slice(text.indexOf('\n')));
  }

  stream(): Promise<Response> {
    return request(this.method, `SID=${this.id}&RID=rpc&AID=0&CI=0`);
  }

  terminate(): Promise<Response> {
    return request(this.method, `SID=${this.id}&TYPE=terminate`);
  }
}

const watchRooms = {
  addTarget: { targetId: 1, query: { parent: ROOT, structuredQuery: { from: [{ collectionId: 'rooms' }] } } },
};

test('whatever the client has not confirmed is sent again', async () => {
  const client = await Client.open('Listen');
  await client.send(0, watchRooms);
  const first = await client.poll(0);
  expect(first.map(([number]) => number)).toEqual([1, 2, 3]);
  expect(await client.poll(0)).toEqual(first);
  expect(await client.poll(1)).toEqual(first.slice(1));

  // It doesn't matter whether the request or the change reaches the channel first, because
  // messages without an outlet stay among the unconfirmed ones.
  const next = client.poll(3);
  backend.records.set('rooms/r', { n: 1 });
  expect((await next).map(([number]) => number)).toEqual([4, 5]);
  await client.terminate();
});

test('a request that the client repeats counts once', async () => {
  const count = { fieldPath: 'n', increment: toWire(1) };
  const add = { writes: [{ update: { name: `${ROOT}/rooms/count` }, updateMask: {}, updateTransforms: [count] }] };
  const client = await Client.open('Write');
  await client.send(0, {}, add);
  await client.send(0, {}, add);
  // Messages 0 and 1 were handled the first time, so the repeated request adds nothing. Here
  // message 1 is skipped again and only message 2 counts, which makes n 2.
  await client.send(1, add, add);
  expect(backend.records.get('rooms/count')).toEqual({ n: 2 });
  await client.terminate();
});

test('a client that leaves while news are on their way leaves nothing behind', async () => {
  const client = await Client.open('Listen');
  await client.send(0, watchRooms);
  const stream = await client.stream();
  const waiting: (() => void)[] = [];
  // Holding back the callbacks keeps the channel between its flush and its write, the moment at
  // which the client then leaves.
  jest.spyOn(Journal.prototype, 'stored').mockImplementation(tell => void waiting.push(tell));
  backend.records.set('rooms/r', { n: 2 });
  await new Promise(setImmediate);
  expect(waiting).toHaveLength(1);

  await client.terminate();
  // The late callback finds no outlet and writes nothing. Closing clears the outlet before ending
  // the answer, so the listener for its end doesn't start a new patience timer either.
  for (const tell of waiting) tell();
  await stream.text();
  await new Promise(setImmediate);
  expect(jest.getTimerCount()).toBe(0);
  expect((await client.stream()).status).toBe(400);
});

test('a client that stays away is forgotten, one that listens hears a sign of life', async () => {
  const [gone, idle] = [await Client.open('Listen'), await Client.open('Listen')];
  const listening = idle.poll(0);
  await new Promise(setImmediate);
  jest.advanceTimersByTime(25_000);
  expect(await listening).toEqual([[1, ['noop']]]);
  // That makes 60 seconds, the whole patience for the first channel. The other one's patience
  // began anew when its poll was answered at 25 seconds, and its second beat came at 50.
  jest.advanceTimersByTime(35_000);
  const answer = await gone.stream();
  expect([answer.status, await answer.text()]).toEqual([400, 'Unknown SID']);
  // Confirming 0 brings the first noop again, together with the second.
  expect(await idle.poll(0)).toHaveLength(2);
  await idle.terminate();
  expect(jest.getTimerCount()).toBe(0);
});

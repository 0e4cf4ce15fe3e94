/*
 * Starts whole backends in this process and talks to them over HTTP, as a document client would,
 * through plain calls and through channels. Most checks compare the status that a client gets, or
 * the messages that a channel delivers, with what the backend's own records hold. Backends and
 * channels started through the helpers are gathered in one list, which is emptied after each test,
 * the latest first. Messages on a channel are kept in order, and asking for one discards those
 * before it, so a test has to ask in the order in which they arrive.
 */
import { toWire } from '../documents/records.ts';
import { type Backend, type Options, start } from '../index.ts';
import { Journal } from '../journal.ts';
import { isObject, type JsonObject } from '../json.ts';
import { openChannel } from './channelClient.ts';

const ROOT = 'projects/test/databases/(default)/documents';
const name = `${ROOT}/rooms/r`;
const rooms = { from: [{ collectionId: 'rooms' }] };
/**
 * Without a value the key is undefined, which JSON.stringify leaves out, so filter('EQUAL') sends
 * a filter that has no value at all.
 */
const filter = (op: string, value?: unknown) => ({ where: { fieldFilter: { field: { fieldPath: 'a' }, op, value } } });
/**
 * What is passed as more lands inside the write, beside update, which is where a mask, a
 * precondition or transforms belong.
 */
const write = (value: unknown, more: object = {}) => ({
  writes: [{ update: { name, fields: { a: value } }, ...more }],
});
/**
 * Wraps the number 1 in so many maps: nested(2) is a map within a map around it.
 */
const nested = (depth: number): object => (depth ? { mapValue: { fields: { a: nested(depth - 1) } } } : toWire(1));

/**
 * Whatever a test has to close, in the order of opening.
 */
const opened: { close(): unknown }[] = [];
afterEach(async () => {
  // A channel says goodbye to its backend with a request, so it must close while that backend
  // still listens. The backend was opened first and therefore comes last. The splice empties the
  // list for the next test.
  for (const each of opened.splice(0).reverse()) await each.close();
});

async function open(options: Partial<Options> = {}): Promise<Backend> {
  const backend = await start({ project: 'test', passwordCost: 16, ...options });
  opened.push(backend);
  return backend;
}

/**
 * A string goes out as it stands, so that a test can send something that isn't JSON.
 */
async function call(port: number, method: string, body: unknown, authorization = ''): Promise<[number, JsonObject]> {
  const answer = await fetch(`http://127.0.0.1:${port}/v1/${ROOT}:${method}`, {
    method: 'POST',
    headers: authorization ? { authorization } : {},
    body: typeof body === 'string' ? body : JSON.stringify(body),
  });
  return [answer.status, await answer.json()];
}
/**
 * An answer without an error object counts as OK, whatever else it holds.
 */
const statusOf = ([, { error }]: [number, JsonObject]) => (isObject(error) ? error.status : 'OK');

/** A channel whose messages are kept until a test asks for them. */
async function connect(port: number, method: 'Listen' | 'Write', authorization?: string) {
  const messages: JsonObject[] = [];
  // Replaced by next() while it waits, so only one next() at a time can be waiting on a channel.
  let arrived = () => {};
  const hear = (message: JsonObject) => {
    messages.push(message);
    arrived();
  };
  const channel = await openChannel(port, method, hear, authorization);
  opened.push(channel);
  // Takes the first message that has the given key, drops it and all before it, and returns what
  // the key holds. With a targetChange, a documentChange and another targetChange kept,
  // next('documentChange') leaves only the last. If nothing fits, it looks again after each
  // arrival; a message that doesn't come leaves it waiting until the test times out.
  const next = async (part: string): Promise<unknown> => {
    for (;;) {
      const at = messages.findIndex(message => part in message);
      if (at >= 0) return messages.splice(0, at + 1).at(-1)?.[part];
      await new Promise<void>(resolve => (arrived = resolve));
    }
  };
  return { send: channel.send, messages, next };
}
/**
 * The target is number 1 in each test, the number that removedTargetIds names later.
 */
const watch = (structuredQuery: object) => ({ addTarget: { targetId: 1, query: { parent: ROOT, structuredQuery } } });

describe('whatever is malformed is refused as invalid, since a client repeats what fails otherwise', () => {
  let backend: Backend;
  beforeAll(async () => {
    backend = await start({ project: 'test' });
  });
  afterAll(() => backend.close());

  // Each row is a method and a body with something wrong in it. The spread lists put single bad
  // values into an otherwise good write, and single bad clauses into an otherwise good query, so
  // that the refusal can only come from them.
  test.each<[string, unknown]>([
    ['commit', 'no JSON'],
    ['commit', '[]'],
    ['commit', { writes: 1 }],
    ['commit', { writes: [{}] }],
    ['commit', { writes: [{ update: { name: 'rooms/r' } }] }],
    ['commit', { writes: [{ delete: `${ROOT}/rooms` }] }],
    ...[
      null,
      {},
      { integerValue: '1', stringValue: 'a' },
      { unknownValue: 1 },
      { integerValue: '1.5' },
      { integerValue: { toString: 1 } },
      { integerValue: '9223372036854775808' },
      { doubleValue: 'much' },
      { timestampValue: 'yesterday' },
      { timestampValue: '0000-01-01T00:00:00Z' },
      { bytesValue: '%%' },
      { stringValue: 1 },
      { booleanValue: 'yes' },
      { referenceValue: 'x' },
      { geoPointValue: { latitude: 91 } },
      { arrayValue: { values: {} } },
      { arrayValue: { values: [{ arrayValue: {} }] } },
      { mapValue: { fields: [] } },
      nested(30),
    ].map((value): [string, unknown] => ['commit', write(value)]),
    ['commit', write(toWire(1), { updateMask: { fieldPaths: ['a..b'] } })],
    ['commit', write(toWire(1), { updateMask: { fieldPaths: 'a' } })],
    ['commit', write(toWire(1), { currentDocument: { exists: 'yes' } })],
    ['commit', write(toWire(1), { currentDocument: { updateTime: 'now' } })],
    ['commit', write(toWire(1), { updateTransforms: [{ fieldPath: 'n', increment: toWire('1') }] })],
    ['commit', write(toWire(1), { updateTransforms: [{ fieldPath: 'n', unknown: 1 }] })],
    ['batchGet', { documents: 'rooms/r' }],
    ['batchGet', { documents: [1] }],
    ['runQuery', {}],
    ['runQuery', { structuredQuery: { from: [{ collectionId: 'a/b' }] } }],
    ['runQuery', { structuredQuery: { from: [{}] } }],
    ...[
      filter('LIKE', toWire(1)),
      filter('EQUAL'),
      filter('IN', toWire(1)),
      filter('IN', toWire([])),
      { where: {} },
      { where: { compositeFilter: { op: 'XOR', filters: [] } } },
      { orderBy: [{ field: 'a' }] },
      { orderBy: [{ field: { fieldPath: 'a' }, direction: 'UP' }] },
      { limit: -1 },
      { limit: 'all' },
      { startAt: { values: [toWire(1)] } },
      { orderBy: [{ field: { fieldPath: 'a' } }], endAt: { values: [1, 2, 3].map(toWire) } },
    ].map((more): [string, unknown] => ['runQuery', { structuredQuery: { ...rooms, ...more } }]),
    ['runAggregationQuery', { structuredAggregationQuery: { structuredQuery: rooms } }],
    ['runAggregationQuery', { structuredAggregationQuery: { structuredQuery: rooms, aggregations: [{ sum: {} }] } }],
  ])('%s %j', async (method, body) => {
    const [status, answer] = await call(backend.port, method, body);
    expect([status, answer]).toEqual([400, { error: expect.objectContaining({ status: 'INVALID_ARGUMENT' }) }]);
  });

  test('a token', async () => {
    const answer = await call(backend.port, 'batchGet', { documents: [name] }, 'Bearer nonsense');
    expect([answer[0], statusOf(answer)]).toEqual([400, 'INVALID_ARGUMENT']);
    // Opening the channel succeeds even so: the header travels inside the form, and the refusal
    // arrives as the channel's first message.
    const stream = await connect(backend.port, 'Listen', 'Bearer nonsense');
    expect(await stream.next('error')).toMatchObject({ code: 400, status: 'INVALID_ARGUMENT' });
  });

  test('a token that has expired, for which the client then fetches a new one', async () => {
    const { accounts, port } = backend;
    accounts.create({ email: 'ann@example.org', password: 'secret' });
    const signIn = `http://127.0.0.1:${port}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword`;
    const person = JSON.stringify({ email: 'ann@example.org', password: 'secret', returnSecureToken: true });
    const { idToken } = await (await fetch(signIn, { method: 'POST', body: person })).json();
    const bearer = `Bearer ${idToken}`;
    expect((await call(port, 'batchGet', { documents: [name] }, bearer))[0]).toBe(200);

    // An ID token is valid for one hour, so two hours are well past its end.
    const inTwoHours = Date.now() + 7_200_000;
    const clock = jest.spyOn(Date, 'now').mockReturnValue(inTwoHours);
    const answer = await call(port, 'batchGet', { documents: [name] }, bearer);
    const stream = await connect(port, 'Write', bearer);
    // The clock may go back now, although the error hasn't been read yet: the token was checked
    // while the channel was being opened.
    clock.mockRestore();
    expect([answer[0], statusOf(answer)]).toEqual([401, 'UNAUTHENTICATED']);
    expect(await stream.next('error')).toMatchObject({ code: 401, status: 'UNAUTHENTICATED' });
  });

  test('a query to watch, which leaves the others alone', async () => {
    const stream = await connect(backend.port, 'Listen');
    await stream.send(watch(filter('LIKE', 1)));
    // Skips the first change of the target, which precedes the refusal.
    await stream.next('targetChange');
    // Code 3 is INVALID_ARGUMENT among the gRPC codes. The refusal removes this target only and
    // isn't an error of the channel, so the next watch on the same channel works.
    expect(await stream.next('targetChange')).toMatchObject({ targetChangeType: 'REMOVE', cause: { code: 3 } });
    await stream.send(watch(rooms));
    expect(await stream.next('targetChange')).toMatchObject({ targetChangeType: 'ADD' });
  });
});

test('nothing that follows a refused write on its channel happens, since the client sends it again', async () => {
  const { port, records } = await open();
  const stream = await connect(port, 'Write');
  // The first message of a write stream is the handshake and carries no writes.
  await stream.send({ database: 'projects/test/databases/(default)' });
  await stream.send({ writes: [{ update: { name: `${ROOT}/rooms/first` } }] });
  // The document doesn't exist, so the precondition fails. From then on the channel has failed and
  // takes no further message, which is why the write to rooms/later leaves no trace.
  await stream.send({ writes: [{ update: { name }, currentDocument: { exists: true } }] });
  await stream.send({ writes: [{ update: { name: `${ROOT}/rooms/later` } }] });
  expect(await stream.next('error')).toMatchObject({ status: 'NOT_FOUND' });
  expect(records.list('rooms').map(({ id }) => id)).toEqual(['first']);
});

test('whoever watches hears that everything was cleared', async () => {
  const backend = await open();
  backend.records.set('rooms/r', { n: 1 });
  const stream = await connect(backend.port, 'Listen');
  await stream.send(watch(rooms));
  // Waits until the client has been told of the document, so that clearing has something to take
  // back from it.
  await stream.next('documentChange');
  backend.clear();
  expect(await stream.next('documentDelete')).toMatchObject({ document: name, removedTargetIds: [1] });
});

test('nobody hears of a change before it is on disk', async () => {
  const { port } = await open();
  const stream = await connect(port, 'Listen');
  await stream.send(watch(rooms));
  // Takes the three messages that an empty result begins with. Otherwise they would still be in
  // stream.messages when the test expects that to be empty.
  for (const _ of ['ADD', 'CURRENT', 'NO_CHANGE']) await stream.next('targetChange');

  const waiting: (() => void)[] = [];
  const disk = jest.spyOn(Journal.prototype, 'stored').mockImplementation(tell => void waiting.push(tell));
  const answered: string[] = [];
  const calls = [
    call(port, 'commit', write(toWire(1))).then(() => answered.push('write')),
    call(port, 'runQuery', { structuredQuery: rooms }).then(() => answered.push('read')),
  ];
  // Three callbacks have to be waiting: one for each of the two calls and one for the channel,
  // which asks once for all it has to send until it is told.
  while (waiting.length < 3) await new Promise(resolve => setTimeout(resolve, 5));
  expect([answered, stream.messages]).toEqual([[], []]);

  // The real method has to be back before the callbacks run, since whatever is sent after them
  // asks the journal again and would otherwise be held too.
  disk.mockRestore();
  for (const tell of waiting) tell();
  await Promise.all(calls);
  expect(await stream.next('documentChange')).toMatchObject({ document: { name } });
});

test('a test can refuse queries and fail writes of clients, never those of the server itself', async () => {
  const { port, records, faults } = await open();
  // The functions are set after the start, so the server has to look them up when a request comes.
  faults.query = collection => (collection === 'rooms' ? 'FAILED_PRECONDITION' : undefined);
  faults.write = path => (path === 'rooms/r' ? 'UNAVAILABLE' : undefined);
  expect(statusOf(await call(port, 'runQuery', { structuredQuery: rooms }))).toBe('FAILED_PRECONDITION');
  expect((await call(port, 'runQuery', { structuredQuery: { from: [{ collectionId: 'others' }] } }))[0]).toBe(200);
  expect(statusOf(await call(port, 'commit', write(toWire(1))))).toBe('UNAVAILABLE');
  expect(statusOf(await call(port, 'commit', { writes: [{ update: { name: `${name}2` } }] }))).toBe('OK');
  // Goes past the faults, as it doesn't come from a client. With the client's rooms/r2 that makes
  // two documents.
  records.set('rooms/r', {});
  expect(records.list('rooms')).toHaveLength(2);
});

test('with the deployed indexes, a query that the hosted service would refuse is refused', async () => {
  const { port, records } = await open({ indexes: '{"indexes":[]}' });
  // An equality on one field with an order by another needs a composite index, and the deployed
  // file lists none.
  const coming = { ...rooms, ...filter('EQUAL', toWire(1)), orderBy: [{ field: { fieldPath: 'at' } }] };
  expect(statusOf(await call(port, 'runQuery', { structuredQuery: coming }))).toBe('FAILED_PRECONDITION');
  const stream = await connect(port, 'Listen');
  await stream.send(watch(coming));
  await stream.next('targetChange');
  // Code 9 is FAILED_PRECONDITION, the same refusal that the plain call gets as a status.
  expect(await stream.next('targetChange')).toMatchObject({ targetChangeType: 'REMOVE', cause: { code: 9 } });
  // The server's own query isn't held to the indexes and finds an empty collection.
  expect(records.list('rooms', [['a', '==', 1]], { orderBy: 'at' })).toEqual([]);
});

test('rules and server times follow the clock that is set', async () => {
  const { port, records } = await open({
    now: () => Date.UTC(2030, 0, 1),
    documentRules: `rules_version = '2';
      service cloud.firestore { match /databases/{database}/documents/rooms/{room} {
        allow write: if request.time == timestamp.date(2030, 1, 1) && request.resource.data.at == request.time;
      } }`,
  });
  const at = { updateTransforms: [{ fieldPath: 'at', setToServerValue: 'REQUEST_TIME' }] };
  // The transform fills in the time before the rule looks at the document, so both sides of the
  // comparison are the clock that was set. The first round creates the document and the second one
  // overwrites it.
  for (const _ of [1, 2]) expect(statusOf(await call(port, 'commit', write(toWire(1), at)))).toBe('OK');
  // Without the transform the new document has no time to compare. The refused write changes
  // nothing, so the time from before is still there to be read.
  expect(statusOf(await call(port, 'commit', write(toWire(1))))).toBe('PERMISSION_DENIED');
  expect(records.get('rooms/r')?.at).toEqual(new Date(Date.UTC(2030, 0, 1)));
});

test('reads are counted as the hosted service charges them', async () => {
  const { port, records, meter } = await open({
    documentRules: `rules_version = '2';
      service cloud.firestore { match /databases/{database}/documents {
        match /rooms/{room} { allow read: if exists(/databases/$(database)/documents/keys/k); }
        match /halls/{hall} { allow read; }
      } }`,
  });
  // Comes before the listener is set, and through the server's own records, so that none of it is
  // counted below.
  for (const path of ['keys/k', 'rooms/r', 'rooms/s', 'rooms/t', 'halls/h']) records.set(path, { a: 1 });
  const counted: [string, number, boolean?][] = [];
  meter.onReads = ({ collection, count, isByRules }) => counted.push([collection, count, isByRules]);
  const halls = { from: [{ collectionId: 'halls' }] };
  const aggregations = [{ count: {} }];

  await call(port, 'batchGet', { documents: [`${ROOT}/halls/h`, `${ROOT}/halls/missing`] });
  await call(port, 'runQuery', { structuredQuery: rooms });
  await call(port, 'runQuery', { structuredQuery: { ...halls, ...filter('EQUAL', toWire(2)) } });
  await call(port, 'runAggregationQuery', { structuredAggregationQuery: { structuredQuery: halls, aggregations } });
  // In order: a document found and one missing, each counted as one; the lookup in the rule for
  // rooms, counted once for the whole query and under rooms, then its three results; a query
  // without results, which still costs one; and the count over one document. The splice empties
  // the list for the second half.
  expect(counted.splice(0)).toEqual([
    ['halls', 1],
    ['halls', 1],
    ['rooms', 1, true],
    ['rooms', 3],
    ['halls', 1],
    ['halls', 1],
  ]);

  const stream = await connect(port, 'Listen');
  await stream.send(watch({ ...halls, ...filter('EQUAL', toWire(1)) }));
  // The first result has been counted once it has arrived, so the changes that follow are counted
  // after it.
  await stream.next('documentChange');
  records.set('halls/i', { a: 1 });
  records.set('halls/i', { a: 2 }); // leaves the results
  records.delete('halls/h');
  // One read each for the first result, for halls/i entering the results and for its leaving them
  // through a change. The deletion of halls/h is free.
  expect(counted).toEqual([
    ['halls', 1],
    ['halls', 1],
    ['halls', 1],
  ]);
});

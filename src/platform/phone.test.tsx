/**
 * The native versions of sounds, recorder, health and web view, tested with mocks of their
 * packages.
 */
import { httpsOriginOf } from './heldFrame';

/**
 * One log for all the audio mocks, so a test can check the order of calls across sounds and
 * recorder. Jest moves `jest.mock` above the other code and lets its factories use outer variables
 * only when their names start with `mock`.
 */
const mockCalls: unknown[] = [];
let mockPrepare = async () => {};

jest.mock('expo-audio', () => ({
  setAudioModeAsync: async (mode: { allowsRecording: boolean }) =>
    void mockCalls.push(mode.allowsRecording ? 'recording mode' : 'playing mode'),
  createAudioPlayer: () => {
    mockCalls.push('player');
    const call = (name: string) => () => void mockCalls.push(name);
    return { play: call('play'), pause: call('pause'), seekTo: call('rewind') };
  },
  RecordingPresets: { HIGH_QUALITY: {} },
  AudioModule: {
    AudioRecorder: class {
      uri = 'file:///voice.m4a';
      /**
       * Looks `mockPrepare` up at each call, so a test can replace it after the mock is set up.
       */
      prepareToRecordAsync = () => mockPrepare();
      record = () => mockCalls.push('record');
      stop = async () => mockCalls.push('stop');
      release = () => mockCalls.push('release');
    },
  },
}));

/**
 * Months count from 0, so this is 5 March 2026, in local time.
 */
const mockAt = (hour: number) => new Date(2026, 2, 5, hour);

jest.mock('@kingstinct/react-native-healthkit', () => ({
  CategoryValueSleepAnalysis: { inBed: 0, awake: 2 },
  queryCategorySamples: async () =>
    [
      [0, 9, 0], // in bed
      [1, 3, 3],
      [1, 2, 1], // the same hour, from another device
      [3, 4, 4],
      [4, 5, 2], // awake
      [5, 8, 5],
    ].map(([from = 0, to = 0, value]) => ({ startDate: mockAt(from), endDate: mockAt(to), value })),
}));

jest.mock('react-native-health-connect', () => ({
  // A call without a token gets a count of 1 and the token `second`; a call with that token gets a
  // count of 2 and no further page.
  readRecords: async (_type: string, { pageToken }: { pageToken?: string }) => ({
    records: [{ startTime: '2026-03-05T08:00Z', endTime: '2026-03-05T09:00Z', count: pageToken ? 2 : 1 }],
    pageToken: pageToken ? '' : 'second',
  }),
}));

// With its extension, since the test runner would take the fake.
const sounds = (): typeof import('./sounds') => require('./sounds.ts');
const recorder = (): typeof import('./recorder') => require('./recorder.ts');
/**
 * A timer fires only after the waiting promise callbacks have run, so loads that rest on resolved
 * mocks are finished by then.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  // Gives each test new module state, such as players and a running recording. It works because
  // `sounds` and `recorder` call `require` anew each time; an import at the top would keep the
  // first copy.
  jest.resetModules();
  mockCalls.length = 0;
  mockPrepare = async () => {};
});

// The pause comes before the load settles, so the log has a player but no `play`. Replaying then
// adds `rewind` and `play` without a second `player`.
test('a sound has one player, and stays silent when it is paused while it loads', async () => {
  const sound = sounds().loadSound(1, { volume: 0.5 });
  sound.resume();
  sound.resume();
  sound.pause();
  await settle();
  expect(mockCalls).toEqual(['playing mode', 'player']);
  sound.replay();
  await settle();
  expect(mockCalls.slice(2)).toEqual(['rewind', 'play']);
});

// No `playing mode` appears between `record` and `player`: it has to wait until the recorder is
// released, or the sound would end the recording's mode.
test('a first sound leaves a running recording its audio mode, and stopping twice stops once', async () => {
  const recording = await recorder().startRecording();
  sounds().loadSound(1, { volume: 1 }).resume();
  await settle();
  const [file] = await Promise.all([recording.stop(), recording.stop()]);
  expect(file).toEqual({ uri: 'file:///voice.m4a', mimeType: 'audio/m4a' });
  expect(mockCalls).toEqual(['recording mode', 'record', 'player', 'play', 'stop', 'release', 'playing mode']);
});

test('a recording that can’t start frees the recorder and fails in French', async () => {
  mockPrepare = () => Promise.reject(new Error('Failed to prepare recorder'));
  await expect(recorder().startRecording()).rejects.toThrow('L’enregistrement a échoué');
  expect(mockCalls).toEqual(['recording mode', 'release', 'playing mode']);
});

// The samples 1–3, 1–2 and 3–4 join into 1–4, and 5–8 stands alone. The hours in bed (0–9) and
// awake (4–5) add nothing.
test('an iPhone’s sleep counts each hour once, without the time awake', async () => {
  const { healthKit } = await import('./healthKit');
  expect(await healthKit.read('sleep', mockAt(0), mockAt(12))).toEqual([
    { start: mockAt(1), end: mockAt(4) },
    { start: mockAt(5), end: mockAt(8) },
  ]);
});

test('Android’s records are read to the last page', async () => {
  const { healthConnect } = await import('./healthConnect');
  expect(await healthConnect.read('steps', mockAt(0), mockAt(12))).toMatchObject([{ value: 1 }, { value: 2 }]);
});

// The port stays, the host becomes lower case, and path and query go. What precedes `@` is a user
// name, so the host there is `player.test`. A `blob:` address gives nothing, although the URL
// standard derives an https origin from it.
test.each([
  ['https://Player.test:8443/a?b', 'https://player.test:8443'],
  ['https://club.test@player.test/', 'https://player.test'],
  ['http://player.test/', undefined],
  ['javascript:alert(1)', undefined],
  ['blob:https://player.test/1', undefined],
  ['https://*/', undefined],
  ['player.test', undefined],
])('a web view for %s is held to %s', (url, origin) => {
  expect(httpsOriginOf(url)).toBe(origin);
});

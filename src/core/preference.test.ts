/*
 * Runs preferences against a fake device store and a backend whose records can be read directly.
 * The tests follow a choice from the device to the document and back, and settle who wins when the
 * two disagree: the document over an older device copy, but a new or unsent choice over the
 * document. Going offline and restarting checks that an unsent choice isn't lost.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { preference } from './preference';

const kit = startKit({ documentRules: undefined });

interface Theme {
  accent: string;
  background?: string;
}
/**
 * Used for the device's JSON and for the document's fields alike, so it keeps extra fields such as
 * of_another; hence the looser toMatchObject where a document is loaded with them.
 */
const readTheme = (stored: unknown): Theme | undefined =>
  typeof stored === 'object' && stored !== null && 'accent' in stored
    ? { ...stored, accent: String(stored.accent) }
    : undefined;

const path = 'users/ana/v3_prefs/theme';
const themeOfAna = (onAnswer?: () => void) =>
  preference<Theme>({
    key: 'theme:ana',
    read: readTheme,
    document: {
      path,
      // Names background even when it is undefined, which the first test expects to remove the
      // stored colour. A field that isn't named, such as of_another, must stay.
      toFields: ({ accent, background }) => ({ accent, background }),
      read: fields => {
        // Runs after the document has answered but before load compares the newest choice, which
        // is the moment that the race test needs.
        onAnswer?.();
        return readTheme(fields);
      },
    },
  });
const theme = themeOfAna();
const inDocument = () => kit.backend.records.get(path);

test('a choice is kept on the device and follows the person; a removed colour stays removed', async () => {
  kit.backend.records.set(path, { accent: 'red', background: 'black', of_another: 1 });
  await theme.save({ accent: 'green' });
  // save resolves once the device has the choice, and the document is written afterwards, so the
  // test has to wait for it.
  await until(() => expect(inDocument()).toEqual({ accent: 'green', of_another: 1, updated_at: expect.anything() }));
  // Resetting the device makes the next load depend on the document, as on another device.
  fakeDeviceStore.reset();
  expect(await theme.load()).toMatchObject({ accent: 'green' });
});

test('the device’s copy is there at once; the document’s wins and is the one that the device keeps', async () => {
  fakeDeviceStore.texts.set('theme:ana', '{"accent":"red"}');
  kit.backend.records.set(path, { accent: 'blue' });
  const meanwhile = jest.fn();
  expect(await theme.load(meanwhile)).toEqual({ accent: 'blue' });
  // The device's red is handed over first, although the load ends with the document's blue.
  expect(meanwhile).toHaveBeenCalledWith({ accent: 'red' });
  expect(fakeDeviceStore.texts.get('theme:ana')).toBe('{"accent":"blue"}');
});

test('a choice made while the document answers wins', async () => {
  kit.backend.records.set(path, { accent: 'blue' });
  // The choice is saved through another preference object with the same key. Newest choices are
  // tracked by key, so this load notices it, drops blue and reads the device again.
  const choosing = themeOfAna(() => void theme.save({ accent: 'green' }));
  expect(await choosing.load()).toEqual({ accent: 'green' });
});

test('a choice made offline outlives the application and is sent at the next start', async () => {
  kit.backend.records.set(path, { accent: 'blue' });
  await kit.goOffline();
  // Saved while offline, so the mark for an unsent choice stays on the device through the restart.
  // Without it, the next load would take the document's blue.
  await theme.save({ accent: 'green' });
  await kit.restart();
  await kit.goOnline();
  // The marked choice is returned without reading the document, and is sent again in the
  // background.
  expect(await theme.load()).toEqual({ accent: 'green' });
  await until(() => expect(inDocument()).toMatchObject({ accent: 'green' }));
});

test('a text is stored as it is, and one that makes no sense counts as none', async () => {
  const focus = preference({
    key: 'focus:ana',
    isText: true,
    read: stored => (stored === 'dribble' || stored === 'tir' ? stored : undefined),
    document: {
      path: 'users/ana/v3_prefs/career',
      toFields: weekly_focus => ({ weekly_focus }),
      // The document never offers a value here, so the results rest on the device's text alone.
      read: () => undefined,
    },
  });
  await focus.save('tir');
  expect([fakeDeviceStore.texts.get('focus:ana'), await focus.load()]).toEqual(['tir', 'tir']);
  // Put straight into the device store to get past save; read refuses it, and with no value from
  // the document either, load gives undefined.
  fakeDeviceStore.texts.set('focus:ana', 'striped');
  expect(await focus.load()).toBeUndefined();
});

/*
 * Checks how the locale provider picks, loads, stores and swaps languages, with a fake device, a
 * fake store and fake timers. `mount` renders it around a `Reader` that collects each state drawn,
 * and returns helpers to change the choice or the account. `holdCatalog` and `late` keep a result
 * back, so that a newer action can overtake an older one. Timers stand still until a test calls
 * `pass`, which also lets pending promises settle.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import { fakeDevice } from '@/platform/device.fake';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { resetDevice } from '@/platform/fakes';
import { LocaleProvider, type LocaleState, useTranslation } from './LocaleProvider';
import { MESSAGE_CATALOGS, resetLocaleCatalogCache } from './messageCatalogs';
import * as storedLocale from './storedLocale';

const DEVICE = 'korvel_locale_v1';
const LEA = 'korvel_locale_v1:lea';

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
  // A catalog left over from an earlier test would keep the loading states below from being seen.
  resetLocaleCatalogCache();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

function Reader({ seen }: { seen: LocaleState[] }) {
  // One entry per render, the latest being what `now` returns.
  seen.push(useTranslation());
  return null;
}

function mount(userId?: string) {
  const seen: LocaleState[] = [];
  const tree = (uid?: string) => (
    <LocaleProvider userId={uid}>
      <Reader seen={seen} />
    </LocaleProvider>
  );
  const { rerender, unmount } = render(tree(userId));
  function now(): LocaleState {
    const state = seen.at(-1);
    if (!state) throw new Error('Nothing was drawn');
    return state;
  }
  return {
    now,
    unmount,
    shown: () => [now().locale, now().t('pulse.motm.title')],
    choose: (code: string) => act(() => now().setLocale(code)),
    async become(uid?: string) {
      rerender(tree(uid));
      await pass();
    },
  };
}

const FRENCH = ['fr', 'Homme du match'];
const ENGLISH = ['en', 'Man of the match'];

/** Holds back a result until the returned function is called. */
function late<Value>(answer: () => Promise<Value>) {
  // The executor below runs at once, so the real `resolve` has taken this one's place before
  // `late` returns.
  let release = () => {};
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  return [() => released.then(answer), () => act(async () => release())] as const;
}

function holdCatalog(code: 'fr' | 'en') {
  // Takes the real loader before the spy replaces it; the other way round, the held fetch would
  // end up calling itself.
  const [fetchLate, arrive] = late(MESSAGE_CATALOGS[code]);
  jest.spyOn(MESSAGE_CATALOGS, code).mockImplementation(fetchLate);
  return arrive;
}

test('the accessor fails outside the holder', () => {
  // React logs an error thrown while rendering; that noise is expected here.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  expect(() => renderHook(useTranslation)).toThrow('useLocale doit être utilisé dans LocaleProvider');
});

test('a start knows the first texts at once, and shows no key while the others are on their way', async () => {
  const arrive = holdCatalog('fr');
  const { now, shown } = mount();
  await pass();
  // The password label is among the texts at hand from the start; the match title is not, and
  // stays blank rather than showing its key.
  expect([now().localeReady, now().t('auth.password'), ...shown()]).toEqual([false, 'Mot de passe', 'fr', '']);
  await arrive();
  expect([now().localeReady, ...shown()]).toEqual([true, ...FRENCH]);
});

test('an English device reads English, fetches no French and stores nothing', async () => {
  fakeDevice.language = 'en-US';
  const fetchFrench = jest.spyOn(MESSAGE_CATALOGS, 'fr');
  const { shown } = mount();
  await pass();
  expect(shown()).toEqual(ENGLISH);
  expect(fetchFrench).not.toHaveBeenCalled();
  // A language taken from the device is no choice, so it isn't written down.
  expect(fakeDeviceStore.texts.size).toBe(0);
});

test('a person’s language wins over the device’s last one, which serves everybody else', async () => {
  // `tom` has nothing stored and falls back to the device's `de`. His later choice replaces the
  // device's entry, but leaves that of `lea` alone.
  fakeDeviceStore.texts.set(DEVICE, 'de').set(LEA, 'en');
  const { now, become, choose } = mount();
  await become('lea');
  expect(now().locale).toBe('en');
  await become(undefined);
  expect(now().locale).toBe('de');
  await become('tom');
  expect(now().locale).toBe('de');

  await choose('fr_CA');
  expect(Object.fromEntries(fakeDeviceStore.texts)).toEqual({ [DEVICE]: 'fr', [LEA]: 'en', [`${DEVICE}:tom`]: 'fr' });
});

test('`t` stays the same function while the language does', async () => {
  const { now, become } = mount();
  await pass();
  const { t } = now();
  await become('lea');
  expect(now().t).toBe(t);
});

it.each<[string, (holder: ReturnType<typeof mount>) => Promise<void>]>([
  ['a choice', holder => holder.choose('fr')],
  ['another account', holder => holder.become('tom')],
])('%s overtakes a stored language that is still being read', async (_, overtake) => {
  const [readLate, answer] = late(async () => 'en' as const);
  // Only the first read is held back; a later one, as for `tom`, goes through the real function.
  const read = jest.spyOn(storedLocale, 'getInitialLocale').mockImplementationOnce(readLate);
  const holder = mount('lea');
  expect(read).toHaveBeenCalledWith('lea');
  await overtake(holder);
  await answer();
  await pass();
  expect(holder.shown()).toEqual(FRENCH);
});

test('the last texts stay until the chosen ones arrive, which a later choice makes too late', async () => {
  const { now, shown, choose } = mount();
  await pass();
  const arrive = holdCatalog('en');
  await choose('en');
  // The locale changes at once while the text is still the French one, and `localeReady` stays
  // true because a whole catalog is there.
  expect([now().catalogLoading, now().localeReady, ...shown()]).toEqual([true, true, 'en', 'Homme du match']);
  await choose('fr');
  await arrive();
  await pass();
  expect([now().catalogLoading, ...shown()]).toEqual([false, ...FRENCH]);
});

test('a choice that can’t be stored holds all the same, and fails only for whoever waits', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  fakeDeviceStore.broken = true;
  const { now, shown } = mount('lea');
  await pass();
  // The awaited call rejects with the store's error; the next one is let go, and its language
  // applies nonetheless.
  await act(() => expect(now().setLocale('de')).rejects.toThrow('broken'));
  act(() => void now().setLocale('en'));
  await pass();
  expect(shown()).toEqual(ENGLISH);
  expect(warn).toHaveBeenCalledTimes(2);
});

it.each([
  ['fails', () => Promise.reject(new Error('offline')), 0],
  ['never ends', () => new Promise<never>(() => undefined), 15_000],
])('a fetch that %s stops the spinner and is tried again', async (_, fetchBadly, wait) => {
  // Bad only once, so the retry within the next second succeeds.
  jest.spyOn(MESSAGE_CATALOGS, 'fr').mockImplementationOnce(fetchBadly);
  const { now, shown } = mount();
  await pass(wait);
  expect([now().catalogLoading, now().localeReady]).toEqual([false, false]);
  await pass(1000);
  expect(shown()).toEqual(FRENCH);
});

test('the tries grow rarer, and end with the holder', async () => {
  const fetchFrench = jest.spyOn(MESSAGE_CATALOGS, 'fr').mockRejectedValue(new Error('offline'));
  const { unmount } = mount();
  await pass(61_000);
  // A fixed pause of one second would give about sixty fetches in this time, not seven.
  expect(fetchFrench).toHaveBeenCalledTimes(7);
  unmount();
  // Another minute without a further fetch shows that unmounting ends the retries.
  await pass(61_000);
  expect(fetchFrench).toHaveBeenCalledTimes(7);
});

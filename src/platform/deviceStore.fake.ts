import { storedTexts } from './deviceStore.shared';

/** What the device keeps, by key. Every access fails while `broken` is set. */
export const fakeDeviceStore = {
  texts: new Map<string, string>(),
  broken: false,
  /** Answers at once what it holds, as a browser's does. */
  isBrowsers: false,
  reset() {
    this.texts.clear();
    this.broken = false;
    this.isBrowsers = false;
  },
};

const texts = () => {
  if (fakeDeviceStore.broken) throw new Error('The device store is broken');
  return fakeDeviceStore.texts;
};

export const { readStored, getStored, getStoredJson, setStored, removeStored } = storedTexts({
  read: async key => texts().get(key) ?? null,
  write: async entries => {
    for (const [key, text] of Object.entries(entries)) texts().set(key, text);
  },
  remove: async keys => {
    for (const key of keys) texts().delete(key);
  },
});

export const mayHaveStored = (...keys: string[]): boolean =>
  !fakeDeviceStore.isBrowsers || keys.some(key => fakeDeviceStore.texts.has(key));

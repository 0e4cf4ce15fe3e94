import { storedTexts } from './deviceStore.shared';

// Async, so that a browser that forbids storage rejects like a device whose store fails.
export const { readStored, getStored, getStoredJson, setStored, removeStored } = storedTexts({
  read: async key => localStorage.getItem(key),
  write: async entries => {
    for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text);
  },
  remove: async keys => {
    for (const key of keys) localStorage.removeItem(key);
  },
});

export function mayHaveStored(...keys: string[]): boolean {
  try {
    return keys.some(key => localStorage.getItem(key) !== null);
  } catch {
    return true;
  }
}

import { getReactNativePersistence, type Persistence } from 'firebase/auth';

const kept = new Map<string, string>();

export const forgetSessions = (): void => kept.clear();

/** Outlives the connection that wrote it, as a device's store outlives the application. */
export const sessionStore = (): Persistence =>
  getReactNativePersistence({
    getItem: async key => kept.get(key) ?? null,
    setItem: async (key, value) => void kept.set(key, value),
    removeItem: async key => void kept.delete(key),
  });

interface Store {
  read: (key: string) => Promise<string | null>;
  write: (entries: Record<string, string>) => Promise<void>;
  remove: (keys: string[]) => Promise<void>;
}

/**
 * Storage that survives restarts. A failed read counts as missing, so callers use their defaults; a
 * failed write rejects.
 */
export function storedTexts(store: Store) {
  const readStored = async (key: string): Promise<string | undefined> => (await store.read(key)) ?? undefined;
  const getStored = (key: string): Promise<string | undefined> => readStored(key).catch(() => undefined);
  return {
    /** Rejects when the store can't be read, for a text that is changed and written back. */
    readStored,
    getStored,
    /** The value as it was written; whoever reads it checks its shape. */
    async getStoredJson(key: string): Promise<unknown> {
      try {
        return JSON.parse((await getStored(key)) ?? '');
      } catch {
        return undefined;
      }
    },
    /** Writes these texts by key, several in one step. */
    setStored: (entries: Record<string, string>): Promise<void> => store.write(entries),
    removeStored: (...keys: string[]): Promise<void> => store.remove(keys),
  };
}

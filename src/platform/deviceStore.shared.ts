interface Store {
  read: (key: string) => Promise<string | null>;
  write: (entries: Record<string, string>) => Promise<void>;
  remove: (keys: string[]) => Promise<void>;
}

/**
 * What the device keeps between starts. What can't be read counts as missing, so that everybody goes on with their
 * defaults; a write that fails tells its caller.
 */
export function storedTexts(store: Store) {
  const getStored = async (key: string): Promise<string | undefined> =>
    (await store.read(key).catch(() => null)) ?? undefined;
  return {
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

import { getStored, getStoredJson, removeStored, setStored } from '@/platform/deviceStore';

interface PreferenceOptions<Value> {
  /** The device key, which ends in the user's id. */
  key: string;
  /** Validates the device's value: a text as it is, anything else parsed from JSON. */
  read: (stored: unknown) => Value | undefined;
  isText?: boolean;
  /** The document that follows the user to other devices. */
  document: {
    path: string;
    toFields: (value: Value) => Record<string, unknown>;
    /** For fields that add to what is stored, such as `arrayUnion`. */
    merges?: boolean;
    read: (fields: Record<string, unknown>) => Value | undefined;
  };
}

export interface Preference<Value> {
  /**
   * Resolves to the document's value, else the device's. `meanwhile` gets the device's value at
   * once, while the document loads. A choice made during the load wins.
   */
  load: (meanwhile?: (value: Value) => void) => Promise<Value | undefined>;
  /**
   * Resolves once the device has stored the choice; the document is written when the network
   * allows.
   */
  save: (value: Value) => Promise<void>;
}

/**
 * A token for the newest choice under each key, so that a read or write in flight can tell that it
 * is stale.
 */
const newest = new Map<string, symbol>();

// Imported lazily: the first screen uses preferences, but must not load the Firestore client.
const documents = () => import('./backend/mirror');

export function preference<Value>({ key, read, isText, document }: PreferenceOptions<Value>): Preference<Value> {
  /**
   * Marks a choice that the document hasn't got yet, so that one made offline survives a restart.
   */
  const unsentKey = `korvel_unsent_v1:${key}`;
  const toText = (value: Value) => (isText ? String(value) : JSON.stringify(value));

  async function readDevice(): Promise<{ value?: Value; unsent?: Value }> {
    const [stored, mark] = await Promise.all([isText ? getStored(key) : getStoredJson(key), getStored(unsentKey)]);
    const value = stored === undefined ? undefined : read(stored);
    return { value, unsent: mark === undefined ? undefined : value };
  }

  async function readDocument(): Promise<Value | undefined> {
    try {
      const fields = await (await documents()).readMirror(document.path);
      return fields && document.read(fields);
    } catch (failure) {
      console.warn(`[preference] reading ${document.path}:`, failure);
      return undefined;
    }
  }

  async function send(value: Value, choice: symbol | undefined): Promise<void> {
    try {
      await (await documents()).writeMirror(document.path, document.toFields(value), document.merges);
      if (newest.get(key) === choice) await removeStored(unsentKey);
    } catch (failure) {
      console.warn(`[preference] writing ${document.path}:`, failure); // the mark stays, and the next start tries again
    }
  }

  return {
    async load(meanwhile) {
      const choice = newest.get(key);
      const { value, unsent } = await readDevice();
      if (unsent !== undefined) {
        void send(unsent, choice);
        return unsent;
      }
      if (value !== undefined) meanwhile?.(value);
      const followed = await readDocument();
      if (newest.get(key) !== choice) return (await readDevice()).value;
      if (followed === undefined) return value;
      await setStored({ [key]: toText(followed) }).catch(() => {}); // only a cache for the next start
      return followed;
    },

    async save(value) {
      const choice = Symbol(key);
      newest.set(key, choice);
      await setStored({ [key]: toText(value), [unsentKey]: 'yes' });
      void send(value, choice);
    },
  };
}

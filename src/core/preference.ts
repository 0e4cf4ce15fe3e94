import { getStored, getStoredJson, removeStored, setStored } from '@/platform/deviceStore';

interface PreferenceOptions<Value> {
  /** The device key, which ends in the person's id. */
  key: string;
  /** Checks what the device holds: a text as it is, anything else from its JSON. */
  read: (stored: unknown) => Value | undefined;
  isText?: boolean;
  /** The document that follows the person to other devices. */
  document: {
    path: string;
    toFields: (value: Value) => Record<string, unknown>;
    read: (fields: Record<string, unknown>) => Value | undefined;
  };
}

export interface Preference<Value> {
  /**
   * What was chosen: the document's copy, else the device's. `meanwhile` hears the device's copy at once, while the
   * document is on its way. A choice made during the reading wins.
   */
  load: (meanwhile?: (value: Value) => void) => Promise<Value | undefined>;
  /** Ends as soon as the device has the choice; the document follows when the network allows it. */
  save: (value: Value) => Promise<void>;
}

/** The newest choice under each key since the start, by which what is read or sent meanwhile knows that it is older. */
const newest = new Map<string, symbol>();

// Loaded when needed: the first screen has preferences, but no documents yet.
const documents = () => import('./backend/mirror');

export function preference<Value>({ key, read, isText, document }: PreferenceOptions<Value>): Preference<Value> {
  /** Marks a choice that the document hasn't got yet, so that one made offline outlives the application. */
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
      await (await documents()).writeMirror(document.path, document.toFields(value));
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
      await setStored({ [key]: toText(followed) }).catch(() => {}); // only the next start would have gained from it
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

/** A secure store whose biometric prompt succeeds unless `refuses` is set. */
export const fakeSecrets = {
  texts: new Map<string, string>(),
  available: true,
  refuses: false,
  // The map is emptied in place, so a reference to `texts` taken before a reset still shows what
  // is stored later.
  reset() {
    this.texts.clear();
    this.available = true;
    this.refuses = false;
  },
};

/**
 * The phone's version also takes a prompt title. A caller may still pass one, and it is ignored
 * here.
 */
export async function setSecret(key: string, text: string): Promise<void> {
  // In an async function this throw becomes a rejected promise, and nothing is stored. Only
  // writing looks at `available`: texts stored earlier can still be read and removed.
  if (!fakeSecrets.available) throw new Error('This device keeps no secrets');
  // The key is kept exactly as given, so "a/b" and "a.b" are two entries here, while the phone's
  // file turns both into "a.b".
  fakeSecrets.texts.set(key, text);
}

/**
 * A refusal and a missing key both give undefined, as on a phone. A refusal removes nothing: once
 * `refuses` is false again, the same key gives its text.
 */
export const getSecret = async (key: string): Promise<string | undefined> =>
  fakeSecrets.refuses ? undefined : fakeSecrets.texts.get(key);

/**
 * Removing a key that isn't there does nothing, and `void` drops the boolean that `delete`
 * returns.
 */
export const removeSecret = async (key: string): Promise<void> => void fakeSecrets.texts.delete(key);

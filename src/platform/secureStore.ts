const load = () => import('expo-secure-store');

/** Only letters, digits and these three marks are allowed in the name of a secret. */
const nameOf = (key: string) => key.replace(/[^\w.-]/g, '.');

/**
 * Stores a text on this device only, readable while it is unlocked and after a biometric check.
 * Android also shows the prompt, with this title, on writing.
 */
export async function setSecret(key: string, text: string, title: string): Promise<void> {
  const store = await load();
  await store.setItemAsync(nameOf(key), text, {
    requireAuthentication: true,
    authenticationPrompt: title,
    keychainAccessible: store.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  });
}

/**
 * Shows the biometric prompt with this title; undefined when the user refuses or nothing is stored.
 */
export async function getSecret(key: string, title: string): Promise<string | undefined> {
  try {
    const store = await load();
    const options = { requireAuthentication: true, authenticationPrompt: title };
    return (await store.getItemAsync(nameOf(key), options)) ?? undefined;
  } catch {
    return undefined; // refused, or made unreadable by a newly enrolled finger or face
  }
}

export async function removeSecret(key: string): Promise<void> {
  const store = await load();
  await store.deleteItemAsync(nameOf(key));
}

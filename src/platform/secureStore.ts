const load = () => import('expo-secure-store');

/** Only letters, digits and these three marks are allowed in the name of a secret. */
const nameOf = (key: string) => key.replace(/[^\w.-]/g, '.');

/** Whether this device keeps secrets that only a finger or a face opens. */
export async function canKeepSecrets(): Promise<boolean> {
  const store = await load();
  return (await store.isAvailableAsync()) && store.canUseBiometricAuthentication();
}

/**
 * Keeps a text on this device alone, readable while it is unlocked and after the person has shown who they are.
 * Android asks for the finger or the face, under this title, when it is written too.
 */
export async function setSecret(key: string, text: string, title: string): Promise<void> {
  const store = await load();
  await store.setItemAsync(nameOf(key), text, {
    requireAuthentication: true,
    authenticationPrompt: title,
    keychainAccessible: store.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  });
}

/** Asks the person for a finger or a face under this title; gives nothing when they refuse or nothing is kept. */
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

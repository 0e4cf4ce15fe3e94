/** What the device keeps of a sign-in when the person asks for it. Signing out leaves it in place. */
import { getStored, removeStored, setStored } from '@/platform/deviceStore';
import { getSecret, removeSecret, setSecret } from '@/platform/secureStore';

const EMAIL_KEY = 'korvel:auth-remember-email';
const BIOMETRIC_KEY = 'korvel:auth-biometric-enabled';
const VAULT_KEY = 'korvel:auth-vault';
const PROMPT = 'Connexion à Korvel';

export interface SavedCredentials {
  email: string;
  password: string;
}

export const loadRememberedEmail = async (): Promise<string | undefined> =>
  (await getStored(EMAIL_KEY))?.trim() || undefined;

export const saveRememberedEmail = (email = ''): Promise<void> =>
  email.trim() ? setStored({ [EMAIL_KEY]: email.trim() }) : removeStored(EMAIL_KEY);

export function parseSavedCredentials(text = ''): SavedCredentials | undefined {
  try {
    const { email, password }: Record<string, unknown> = JSON.parse(text);
    const isWhole = typeof email === 'string' && email.trim() && typeof password === 'string' && password;
    return isWhole ? { email: email.trim(), password } : undefined;
  } catch {
    return undefined;
  }
}

export const saveVaultCredentials = ({ email, password }: SavedCredentials): Promise<void> =>
  setSecret(VAULT_KEY, JSON.stringify({ email, password }), PROMPT);

/** The read is the check: the device shows a biometric prompt with this title before it answers. */
export const loadVaultCredentials = async (title = PROMPT): Promise<SavedCredentials | undefined> =>
  parseSavedCredentials(await getSecret(VAULT_KEY, title));

export const clearVaultCredentials = (): Promise<void> => removeSecret(VAULT_KEY).catch(() => undefined);

/** The flag is written after the vault, so it shows that one exists without a biometric prompt. */
export const isBiometricLoginEnabled = async (): Promise<boolean> => (await getStored(BIOMETRIC_KEY)) === '1';

/** The password is deleted even if the flag can't be written. */
export const setBiometricLoginEnabled = (on: boolean): Promise<void> =>
  on ? setStored({ [BIOMETRIC_KEY]: '1' }) : removeStored(BIOMETRIC_KEY).finally(clearVaultCredentials);

export const clearAllSavedAuth = (): Promise<void> =>
  saveRememberedEmail().finally(() => setBiometricLoginEnabled(false));

export function maskEmail(email: string): string {
  const text = email.trim();
  const at = text.indexOf('@');
  return at > 2 ? `${text.slice(0, 2)}•••${text.slice(at)}` : text;
}

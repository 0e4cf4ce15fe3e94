/** The language last chosen on this device: by anyone, and by each person who signed in on it. */
import { getDeviceLanguage } from '@/platform/device';
import { getStored, setStored } from '@/platform/deviceStore';
import { type LocaleCode, resolveSupportedLocale } from './locales';

const DEVICE_KEY = 'korvel_locale_v1';

export const userLocaleKey = (uid: string): string => `${DEVICE_KEY}:${uid}`;

export function getDeviceLanguageTag(): LocaleCode {
  // A device that can't tell its language must not stop the start: a throw gives French, as an
  // unsupported language does.
  try {
    return resolveSupportedLocale(getDeviceLanguage());
  } catch {
    return 'fr';
  }
}

/**
 * The person's own choice comes first. The device's answers for a guest, and for somebody with no
 * choice stored here.
 */
export const getStoredLocale = async (uid?: string): Promise<string | undefined> =>
  (uid && (await getStored(userLocaleKey(uid)))) || getStored(DEVICE_KEY);

export async function getInitialLocale(uid?: string): Promise<LocaleCode> {
  const stored = await getStoredLocale(uid);
  return stored ? resolveSupportedLocale(stored) : getDeviceLanguageTag();
}

export async function setStoredLocale(code: string, uid?: string): Promise<void> {
  const locale = resolveSupportedLocale(code);
  // Both keys go in one call, so the next guest on this device starts in this language too.
  // Without a `uid` the spread adds nothing.
  await setStored({ [DEVICE_KEY]: locale, ...(uid && { [userLocaleKey(uid)]: locale }) });
}

/** Registers the signed-in user's push token, and removes it at sign-out. Neither ever rejects. */
import { signedInAccount } from '@/core/auth/signedInAccount';
import { isFirebaseConfigured } from '@/core/backend/app';
import { settings } from '@/core/settings';
import { waitAtMost } from '@/core/timeLimit';
import { isDevelopmentClient, isPhysicalDevice } from '@/platform/device';
import { askToNotify, getPushToken, showNotificationsWhileOpen } from '@/platform/notifications';

/** The longest that sign-out waits for the token's removal on a poor network. */
const LONGEST_CLEARING_MS = 3000;

/** Who has begun to sign out and not signed in since. */
const leaving = new Set<string>();
let lastWrite: Promise<unknown> = Promise.resolve();

const canReceivePushes = async () => isFirebaseConfigured() && !isDevelopmentClient() && (await isPhysicalDevice());
const getOwnToken = () => getPushToken(settings.pushProjectId || undefined);
const loadProfileService = async () => (await import('@/core/accounts/profileService')).profileService;

export async function registerPushTokenIfPossible(uid: string): Promise<void> {
  leaving.delete(uid);
  try {
    if (!(await canReceivePushes()) || (await askToNotify()) !== 'granted') return;
    await showNotificationsWhileOpen();
    const [token, profileService] = await Promise.all([getOwnToken(), loadProfileService()]);
    // The user may have signed out while the permission prompt was open.
    if (!token || leaving.has(uid) || signedInAccount()?.uid !== uid) return;
    lastWrite = profileService.updateFcmToken(uid, token);
    await lastWrite;
  } catch (failure) {
    // The next start tries again. The usual cause is a build without its push settings (docs/phones.md).
    console.warn('[push] this device could not be registered:', failure);
  }
}

async function clearOwnToken(uid: string): Promise<void> {
  if (!(await canReceivePushes())) return;
  const [token, profileService] = await Promise.all([getOwnToken(), loadProfileService()]);
  await Promise.allSettled([lastWrite]); // a registration in flight would put the token back
  if (leaving.has(uid)) await profileService.clearFcmToken(uid, token);
}

/**
 * Call it while the account is still signed in. It never prompts, and leaves another device's token
 * alone.
 */
export function clearPushTokenIfPossible(uid: string): Promise<void> {
  leaving.add(uid);
  return waitAtMost(LONGEST_CLEARING_MS, clearOwnToken(uid));
}

/**
 * Whether this build can sign in with Google, and as which client. The sign-in form imports this
 * file, so keep it small.
 */
import { Platform } from 'react-native';
import { connection } from '@/core/backend/app';
import { googleClientIds } from '@/core/settings';
import { isDevelopmentClient } from '@/platform/device';

export interface GoogleAuthRequestConfig {
  webClientId: string;
  androidClientId: string;
  iosClientId?: string;
}

/** The local backend has a page in Google's place, which takes any client. */
const LOCAL_IDS = { webClientId: 'web', androidClientId: 'android', iosClientId: 'ios', fallbackClientId: '' };

export const getGoogleOAuthEnv = (): typeof googleClientIds => (connection().local ? LOCAL_IDS : googleClientIds);

export function getGoogleAuthRequestConfig(): GoogleAuthRequestConfig | undefined {
  const ids = getGoogleOAuthEnv();
  const webClientId = ids.webClientId.trim();
  const androidClientId = ids.androidClientId.trim();
  const iosClientId = ids.iosClientId.trim() || ids.fallbackClientId.trim() || undefined;
  if (isDevelopmentClient() || !webClientId || !androidClientId) return undefined;
  // On iOS, Google redirects back only for an iOS client id.
  if (Platform.OS === 'ios' && !iosClientId) return undefined;
  return { webClientId, androidClientId, iosClientId };
}

export const isGoogleAuthConfigured = (): boolean => getGoogleAuthRequestConfig() !== undefined;

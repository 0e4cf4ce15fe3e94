/** What Google requires of a build, and the messages for a build that lacks it. */
import { isDevelopmentClient } from '@/platform/device';

/**
 * Reverses the client id into a scheme: "1-ios.apps.googleusercontent.com" gives
 * "com.googleusercontent.apps.1-ios". The ending is matched in any case, and an id without it is
 * kept whole.
 */
export const getGoogleIosUrlScheme = (iosClientId: string): string =>
  `com.googleusercontent.apps.${iosClientId.trim().replace(/\.apps\.googleusercontent\.com$/i, '')}`;

/**
 * Sent as redirect_uri on iOS, so it must agree with the scheme above.
 */
export const getGoogleIosRedirectUri = (iosClientId: string): string =>
  `${getGoogleIosUrlScheme(iosClientId)}:/oauthredirect`;

export const getGoogleSignInBlockReason = (): string | undefined =>
  isDevelopmentClient()
    ? 'La connexion Google ne fonctionne pas dans Expo Go, dont Google refuse les adresses de retour. Installez une version de développement : npx expo run:android ou npx expo run:ios.'
    : undefined;

/**
 * The block reason comes first, since filling in ids would not help there. The ids themselves are
 * not checked here.
 */
export const getGoogleAuthSetupHint = (): string =>
  getGoogleSignInBlockReason() ??
  'Pour la connexion Google, renseignez EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID et EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID.';

/**
 * Facts read from the auth account. The first screens use this, so it must not import the backend's
 * client.
 */
import type { User as Account } from 'firebase/auth';
import { type Stored, textOnly, toMap } from '../records/read';

export type OAuthProviderName = 'google' | 'apple';

type WithProviders = { providerData: readonly { providerId: string }[] };

const signsInWith = (account: WithProviders | undefined, ...providerIds: string[]): boolean =>
  account?.providerData.some(({ providerId }) => providerIds.includes(providerId)) ?? false;

export const isOAuthProviderUser = (account?: WithProviders): boolean =>
  signsInWith(account, 'google.com', 'apple.com');

export const needsEmailVerification = (account?: WithProviders & Pick<Account, 'emailVerified'>): boolean =>
  signsInWith(account, 'password') && !account?.emailVerified;

export const oauthProviderLabel = (provider: OAuthProviderName): string => (provider === 'google' ? 'Google' : 'Apple');

export const normalizeAuthEmail = (email?: string | null): string | undefined =>
  email?.trim().toLowerCase() || undefined;

/**
 * A token's claims, or an empty map if it can't be decoded. The signature isn't checked: the
 * backend does that.
 */
export function decodeJwtClaims(idToken: string): Stored {
  try {
    const bytes = atob((idToken.split('.')[1] ?? '').replaceAll('-', '+').replaceAll('_', '/'));
    const escaped = Array.from(bytes, byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join('');
    return toMap(JSON.parse(decodeURIComponent(escaped))); // the bytes are UTF-8
  } catch {
    return {};
  }
}

/** The address only serves to find the account that a provider is to be linked to. */
export const decodeJwtEmail = (idToken: string): string | undefined =>
  normalizeAuthEmail(textOnly(decodeJwtClaims(idToken).email));

export interface SignupOAuthState {
  isOAuthCompletion: boolean;
  providerEmail: string;
  /** The user can't edit an address that came from Google or Apple. */
  isEmailEditable: boolean;
}

export function resolveSignupOAuthState(
  account: (WithProviders & Pick<Account, 'email'>) | undefined,
  givenEmail?: string,
): SignupOAuthState {
  const isOAuthCompletion = isOAuthProviderUser(account);
  const providerEmail = (givenEmail ?? account?.email ?? '').trim();
  return { isOAuthCompletion, providerEmail, isEmailEditable: !isOAuthCompletion || providerEmail === '' };
}

/** What an account says about itself. The first screens ask this, so nothing of the backend's client is loaded here. */
import type { User as Account } from 'firebase/auth';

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

/** The signature is not checked: the address only serves to find the account that a provider is to be linked to. */
export function decodeJwtEmail(idToken: string): string | undefined {
  const payload = idToken.split('.')[1];
  if (!payload) return undefined;
  try {
    const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
    const escaped = Array.from(bytes, byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join('');
    const { email }: { email?: unknown } = JSON.parse(decodeURIComponent(escaped)); // the bytes are UTF-8
    return typeof email === 'string' ? normalizeAuthEmail(email) : undefined;
  } catch {
    return undefined;
  }
}

export interface SignupOAuthState {
  isOAuthCompletion: boolean;
  providerEmail: string;
  /** An address that Google or Apple gave is not the person's to change. */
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

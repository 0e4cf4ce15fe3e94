/** Which account a sign-in with Google or Apple belongs to. */
import { type Account, endSessions, newAccount } from './account.ts';
import { AuthError } from './error.ts';
import { type Credential, ownsAddress } from './identity.ts';
import type { AccountStore } from './store.ts';

function withIdentity(account: Account, { identity, emailVerified }: Credential): Account {
  const confirms = emailVerified && (account.email ?? identity.email) === identity.email;
  return {
    ...account,
    email: account.email ?? identity.email,
    emailVerified: account.emailVerified || confirms,
    displayName: account.displayName ?? identity.displayName,
    photoUrl: account.photoUrl ?? identity.photoUrl,
    identities: [...account.identities.filter(({ provider }) => provider !== identity.provider), identity],
  };
}

/** Adds a way to sign in to the account of somebody who is signed in already. */
export function linked(store: AccountStore, account: Account, credential: Credential): Account {
  const { identity } = credential;
  const holder = store.holderOf(identity);
  if (holder && holder.uid !== account.uid) throw new AuthError('FEDERATED_USER_ID_ALREADY_LINKED');
  const sameAddress = identity.email && store.find(identity.email);
  if (sameAddress && sameAddress.uid !== account.uid) throw new AuthError('EMAIL_EXISTS');
  return withIdentity(account, credential);
}

/** The account that this credential signs in to, or the existing one that conflicts with it. */
export function accountFor(
  store: AccountStore,
  credential: Credential,
): { account: Account; isNew: boolean } | { occupiedBy: Account } {
  const { identity } = credential;
  const holder = store.holderOf(identity);
  if (holder) return { account: withIdentity(holder, credential), isNew: false };

  const sameAddress = identity.email && store.find(identity.email);
  if (!sameAddress) return { account: withIdentity(newAccount(), credential), isNew: true };
  if (!ownsAddress(credential)) return { occupiedBy: sameAddress };
  // Whoever made an account with an address and never confirmed it may not be the person who owns that address.
  const rightful = sameAddress.emailVerified
    ? sameAddress
    : endSessions({ ...sameAddress, passwordHash: undefined, identities: [] });
  return { account: withIdentity(rightful, credential), isNew: false };
}

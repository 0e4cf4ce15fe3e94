/** A person's account, as it is kept. */
import { randomBytes } from 'node:crypto';

/** What another service, such as Google, vouches for. */
export interface Identity {
  provider: 'google.com' | 'apple.com';
  /** The person's id at that service. */
  id: string;
  email?: string;
  displayName?: string;
  photoUrl?: string;
}

export interface Account {
  uid: string;
  email?: string;
  emailVerified: boolean;
  displayName?: string;
  photoUrl?: string;
  passwordHash?: string;
  identities: Identity[];
  /** Rights that only the server's own code gives. They reach rules and functions in the token. */
  claims?: Record<string, unknown>;
  disabled?: boolean;
  /** Milliseconds, like the next. */
  createdAt: number;
  lastSignInAt: number;
  /** Sessions that began before this second are over. */
  sessionsSince: number;
}

/** Tokens count whole seconds. */
export const nowInSeconds = (): number => Math.floor(Date.now() / 1000);

const UID_CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
const newUid = () => Array.from(randomBytes(28), byte => UID_CHARACTERS[byte % UID_CHARACTERS.length]).join('');

export const newAccount = (uid = newUid()): Account => ({
  uid,
  emailVerified: false,
  identities: [],
  createdAt: Date.now(),
  lastSignInAt: Date.now(),
  sessionsSince: nowInSeconds(),
});

export const providersOf = ({ passwordHash, identities }: Account): string[] => [
  ...(passwordHash ? ['password'] : []),
  ...identities.map(({ provider }) => provider),
];

/** Ends every session so far, this second's included. Whoever signs in meanwhile counts from the next second. */
export const endSessions = (account: Account): Account => ({
  ...account,
  sessionsSince: Math.max(account.sessionsSince, nowInSeconds()) + 1,
});

/**
 * The signed tokens that identify a caller. Only this server knows the secret, so nobody else can
 * forge one.
 */
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { Journal } from '../journal.ts';
import { isObject, type JsonObject } from '../json.ts';
import type { Session } from '../session.ts';
import { type Account, nowInSeconds } from './account.ts';
import { AuthError } from './error.ts';

/**
 * Sets both the exp inside the ID token and the expiresIn told to the client, so the two agree.
 */
const LIFETIME_SECONDS = 3600;

/** A session as its tokens carry it on. */
export interface SignIn {
  uid: string;
  provider: string;
  /** In seconds. */
  authTime: number;
}
export interface TokenPair {
  idToken: string;
  refreshToken: string;
  expiresIn: string;
}

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const HEADER = encode({ alg: 'HS256', typ: 'JWT' });

/**
 * The secret is made at the first start and read back from the journal at later ones. If the
 * record were lost or changed, every token signed before would stop opening.
 */
function secretOf(journal: Journal): Buffer {
  const kept = journal.records.get('secret');
  if (typeof kept === 'string') return Buffer.from(kept, 'base64');
  const secret = randomBytes(32);
  journal.put('secret', secret.toString('base64'));
  return secret;
}

export class Tokens {
  private readonly secret: Buffer;

  constructor(
    private readonly project: string,
    journal: Journal,
  ) {
    this.secret = secretOf(journal);
  }

  issue(account: Account, provider: string, authTime = nowInSeconds()): TokenPair {
    // A sign-in time earlier than the account's sessionsSince is raised to it: with authTime 100
    // and sessionsSince 150, both tokens carry 150.
    const signIn: SignIn = { uid: account.uid, provider, authTime: Math.max(authTime, account.sessionsSince) };
    return {
      idToken: this.sign(HEADER, this.contentFor(account, signIn)),
      refreshToken: this.sign('refresh', signIn),
      expiresIn: String(LIFETIME_SECONDS),
    };
  }

  private contentFor(account: Account, { uid, provider, authTime }: SignIn): JsonObject {
    // Keyed by provider with a single id each, so a second identity of the same provider replaces
    // the first.
    const identities: Record<string, string[]> = {};
    if (account.email) identities.email = [account.email];
    for (const identity of account.identities) identities[identity.provider] = [identity.id];
    const now = nowInSeconds();
    // The account's own claims come first so that the fields below win: a claim called sub can't
    // replace the uid. Fields that are undefined disappear when the content is turned into JSON.
    return {
      ...account.claims,
      iss: `https://securetoken.google.com/${this.project}`,
      aud: this.project,
      auth_time: authTime,
      user_id: uid,
      sub: uid,
      iat: now,
      exp: now + LIFETIME_SECONDS,
      name: account.displayName,
      picture: account.photoUrl,
      email: account.email,
      email_verified: account.emailVerified,
      firebase: { identities, sign_in_provider: provider },
    };
  }

  readRefreshToken(token: string): SignIn {
    // A token that doesn't open becomes an empty object, so it fails the type checks below with
    // the same error as one that lacks a field.
    const { uid, provider, authTime } = this.open(token, 'refresh') ?? {};
    if (typeof uid !== 'string' || typeof provider !== 'string' || typeof authTime !== 'number')
      throw new AuthError('INVALID_REFRESH_TOKEN');
    return { uid, provider, authTime };
  }

  readIdToken(idToken: string): Session & SignIn {
    const token = this.open(idToken, HEADER);
    // The claims are renamed back to what contentFor was given: sub to uid, auth_time to authTime.
    const { sub: uid, auth_time: authTime, exp, firebase } = token ?? {};
    const provider = isObject(firebase) ? firebase.sign_in_provider : undefined;
    if (!token || typeof uid !== 'string' || typeof authTime !== 'number' || typeof provider !== 'string')
      throw new AuthError('INVALID_ID_TOKEN');
    // Checked after the signature and the form, so a forged token is called invalid, not expired.
    // The last second is excluded: a token issued at 1000 has exp 4600 and is refused from 4600
    // on.
    if (Number(exp) <= nowInSeconds()) throw new AuthError('TOKEN_EXPIRED');
    return { uid, token, provider, authTime };
  }

  private mac(text: string): Buffer {
    return createHmac('sha256', this.secret).update(text).digest();
  }

  /** The header is signed too, so that neither kind of token passes for the other. */
  private sign(header: string, content: unknown): string {
    // The signature covers the header, the dot and the encoded content exactly as they are sent.
    // The method open rebuilds the same text, so a change to this layout has to be made in both.
    const text = `${header}.${encode(content)}`;
    return `${text}.${this.mac(text).toString('base64url')}`;
  }

  private open(token: string, expectedHeader: string): JsonObject | undefined {
    // Missing parts become empty text. A token without a signature then yields zero bytes, which
    // fails the length comparison below.
    const [header, content = '', signature = ''] = token.split('.');
    const given = Buffer.from(signature, 'base64url');
    const own = this.mac(`${header}.${content}`);
    // The lengths are compared first because timingSafeEqual throws when they differ. It takes the
    // same time wherever the bytes differ, so the duration tells nothing about the right
    // signature.
    if (header !== expectedHeader || given.length !== own.length || !timingSafeEqual(given, own)) return undefined;
    // Parsed only once the signature matches, so text from a stranger is refused before it reaches
    // JSON.parse, which would throw on malformed input.
    const value: unknown = JSON.parse(Buffer.from(content, 'base64url').toString());
    return isObject(value) ? value : undefined;
  }
}

/**
 * What a sign-in with Google or Apple hands over. There is no such service on a developer's machine, so a token is
 * believed as it stands: a real one, or plain JSON such as {"sub":"1","email":"a@b.fr","email_verified":true}.
 */
import { createHash } from 'node:crypto';
import { isObject, type JsonObject } from '../json.ts';
import type { Identity } from './account.ts';
import { AuthError } from './error.ts';

export interface Credential {
  identity: Identity;
  emailVerified: boolean;
  /** What the client may use again, once it has signed in otherwise. */
  idToken: string;
  nonce?: string;
  claims: JsonObject;
}

function readClaims(idToken: string): JsonObject {
  try {
    const json = idToken.startsWith('{') ? idToken : Buffer.from(idToken.split('.')[1] ?? '', 'base64url').toString();
    const claims: unknown = JSON.parse(json);
    if (isObject(claims)) return claims;
  } catch {
    // reported below
  }
  throw new AuthError('INVALID_IDP_RESPONSE : The identity token can’t be read');
}

const textOf = (value: unknown) => (typeof value === 'string' && value !== '' ? value : undefined);

/** `postBody` is the form in which clients send the credential. */
export function readCredential(postBody: string): Credential {
  const form = new URLSearchParams(postBody);
  const provider = form.get('providerId');
  if (provider !== 'google.com' && provider !== 'apple.com')
    throw new AuthError('OPERATION_NOT_ALLOWED : The identity provider configuration is not found');
  const idToken = form.get('id_token') ?? '';
  const claims = readClaims(idToken);
  const id = textOf(claims.sub);
  if (!id) throw new AuthError('INVALID_IDP_RESPONSE : The identity token names nobody');

  const nonce = form.get('nonce') ?? undefined;
  const expected = provider === 'apple.com' && textOf(claims.nonce);
  if (
    expected &&
    expected !==
      createHash('sha256')
        .update(nonce ?? '')
        .digest('hex')
  )
    throw new AuthError('MISSING_OR_INVALID_NONCE : The nonce does not match the identity token');

  return {
    identity: {
      provider,
      id,
      email: textOf(claims.email)?.toLowerCase(),
      displayName: textOf(claims.name),
      photoUrl: textOf(claims.picture),
    },
    emailVerified: String(claims.email_verified) === 'true', // Apple writes it as a text
    idToken,
    nonce,
    claims,
  };
}

/** Whether the provider itself hands out this address, so that no one else can ever have had an account with it. */
export const ownsAddress = ({ identity: { provider, email = '' }, emailVerified }: Credential): boolean =>
  emailVerified && (provider === 'apple.com' || /@(gmail|googlemail)\.com$/.test(email));

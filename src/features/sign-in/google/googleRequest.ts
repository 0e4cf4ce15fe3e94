/**
 * One OAuth request to Google, from its URL to the ID token. Phones ask for a code, which only the
 * holder of the PKCE verifier can exchange. A page asks for the token itself, since exchanging a
 * web client's code needs a secret.
 */
import { Platform } from 'react-native';
import { decodeJwtClaims } from '@/core/auth/accountState';
import { connection } from '@/core/backend/app';
import { optionalText, type Stored, toMap } from '@/core/records/read';
import { getReturnAddress, openBrowserSession } from '@/platform/browserSession';
import { getApplicationId } from '@/platform/device';
import { sha256Base64 } from '@/platform/digest';
import { secureRandom } from '@/platform/random';
import type { GoogleAuthRequestConfig } from './googleOAuth';
import { getGoogleIosRedirectUri } from './googleSetup';

/** Valid for one attempt only. */
export interface GoogleRequest {
  url: string;
  clientId: string;
  redirectUri: string;
  /** Ties the answer to this request. */
  state: string;
  /** Ties the token to it. */
  nonce: string;
  codeVerifier?: string;
}

export type GooglePromptResult =
  | { type: 'success'; params: Partial<Record<string, string>> }
  | { type: 'error'; message: string }
  | { type: 'dismiss' };

const LONGEST_ANSWER_MS = 20_000;
const NOT_OUR_ANSWER = 'La réponse de Google ne correspond pas à cette connexion. Réessayez.';
const EXCHANGE_FAILED = 'Connexion Google impossible. Vérifiez votre connexion, puis réessayez.';

function issuer(): string {
  const { local } = connection();
  return local ? `http://${local.host}:${local.port}/google` : 'https://accounts.google.com';
}

const unguessable = () => Array.from({ length: 64 }, () => Math.floor(secureRandom() * 16).toString(16)).join('');

/** Google takes no bare scheme such as "korvel" from a phone, only one that is a domain name in reverse. */
function clientOf({ webClientId, androidClientId, iosClientId }: GoogleAuthRequestConfig) {
  if (Platform.OS === 'web') return { clientId: webClientId, redirectUri: getReturnAddress('oauthredirect') };
  if (Platform.OS === 'ios' && iosClientId)
    return { clientId: iosClientId, redirectUri: getGoogleIosRedirectUri(iosClientId) };
  return { clientId: androidClientId, redirectUri: `${getApplicationId()}:/oauthredirect` };
}

async function responseFields(codeVerifier: string | undefined): Promise<Record<string, string>> {
  if (!codeVerifier) return { response_type: 'id_token' };
  const challenge = (await sha256Base64(codeVerifier)).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
  return { response_type: 'code', code_challenge: challenge, code_challenge_method: 'S256' };
}

export async function prepareGoogleRequest(config: GoogleAuthRequestConfig): Promise<GoogleRequest> {
  const { clientId, redirectUri } = clientOf(config);
  const [state, nonce] = [unguessable(), unguessable()];
  const codeVerifier = Platform.OS === 'web' ? undefined : unguessable();
  const query = new URLSearchParams({
    client_id: clientId,
    redirect_uri: redirectUri,
    scope: 'openid email profile',
    prompt: 'select_account', // families share phones, so never reuse the last account without asking
    state,
    nonce,
    ...(await responseFields(codeVerifier)),
  });
  return { url: `${issuer()}/o/oauth2/v2/auth?${query}`, clientId, redirectUri, state, nonce, codeVerifier };
}

export async function promptGoogle({ url, redirectUri, state }: GoogleRequest): Promise<GooglePromptResult> {
  const address = await openBrowserSession(url, redirectUri);
  if (!address) return { type: 'dismiss' };
  const { searchParams, hash } = new URL(address);
  const params = Object.fromEntries([...searchParams, ...new URLSearchParams(hash.slice(1))]);
  // Anybody can craft such a redirect, which would sign the user in to the attacker's account.
  if (params.state !== state) return { type: 'error', message: NOT_OUR_ANSWER };
  if (params.error === undefined) return { type: 'success', params };
  return { type: 'error', message: [params.error, params.error_description].filter(Boolean).join(' : ') };
}

async function ask(address: string, init?: RequestInit): Promise<Stored> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), LONGEST_ANSWER_MS);
  try {
    const answer = await fetch(address, { ...init, signal: patience.signal });
    if (!answer.ok) throw new Error(`${address} answered ${answer.status}`);
    return toMap(await answer.json());
  } finally {
    clearTimeout(timer);
  }
}

async function exchangeCode(code: string, request: GoogleRequest): Promise<string | undefined> {
  const body = new URLSearchParams({
    grant_type: 'authorization_code',
    client_id: request.clientId,
    redirect_uri: request.redirectUri,
    code,
    code_verifier: request.codeVerifier ?? '',
  }).toString();
  try {
    const { token_endpoint } = await ask(`${issuer()}/.well-known/openid-configuration`);
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    return optionalText((await ask(String(token_endpoint), { method: 'POST', headers, body })).id_token);
  } catch (failure) {
    console.warn('[google] exchanging the code:', failure);
    throw new Error(EXCHANGE_FAILED, { cause: failure });
  }
}

/** Fails when the exchange does, and for a token that was made for another request. */
export async function resolveGoogleIdToken(
  result: GooglePromptResult,
  request: GoogleRequest,
): Promise<string | undefined> {
  if (result.type !== 'success') return undefined;
  const { id_token, code } = result.params;
  const token = id_token || (code ? await exchangeCode(code, request) : undefined);
  if (!token) return undefined;
  const { nonce, aud } = decodeJwtClaims(token);
  if (nonce !== request.nonce || aud !== request.clientId) throw new Error(NOT_OUR_ANSWER);
  return token;
}

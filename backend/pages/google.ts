/**
 * Stands in for Google's sign-in, which no developer's machine has: whoever types an address is taken for its owner. It
 * keeps to the protocol and is as strict about it, so that what works here works there.
 */
import { createHash, randomUUID } from 'node:crypto';
import { escapeHtml, layout, type Page, type PageAnswer, type PageRequest } from '../server/pages.ts';

const TITLE = 'Compte Google d’essai';
/** A page of this machine, or the scheme of an installed application. */
const RETURN_ADDRESS = /^(http:\/\/(localhost|127\.0\.0\.1):\d+|\w+(\.[\w-]+)+:)\/oauthredirect$/;

const FORM = `<p>Cette page remplace celle de Google sur votre machine. Aucun mot de passe n’est demandé.</p>
<form method="post">
<p><label>Adresse<br><input type="email" name="email" required autofocus></label></p>
<p><label>Nom<br><input name="name"></label></p>
<button class="main">Continuer</button> <button name="refuse" value="1" formnovalidate>Refuser</button>
</form>
<p><small>L’adresse d’un compte existant, comme joueur@korvel.test, demande à lui être liée.</small></p>`;

/** What each code was given for, until it is exchanged. */
const codes = new Map<string, { asked: URLSearchParams; idToken: string }>();

/**
 * Serves two ends: comparing a code_verifier with its challenge, where S256 prescribes just this
 * hash in base64url, and giving an address a stable sub.
 */
const sha256 = (text: string) => createHash('sha256').update(text).digest('base64url');
const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

function idTokenFor({ query, form }: PageRequest): string {
  // Trimmed and in lower case before it is hashed, so that different spellings of one address lead
  // to the same sub.
  const email = (form.get('email') ?? '').trim().toLowerCase();
  const claims = {
    aud: query.get('client_id'),
    nonce: query.get('nonce'),
    sub: sha256(email),
    email,
    email_verified: true,
    name: form.get('name') || undefined,
  };
  // A token has three parts divided by dots. With alg none the signature is empty, but its dot has
  // to stay.
  return `${encode({ alg: 'none' })}.${encode(claims)}.`;
}

/**
 * Gives the name of the first parameter at fault, or undefined. The challenge method matters only
 * for a code, since an id_token is handed over without an exchange.
 */
function faultOf(query: URLSearchParams): string | undefined {
  if (!RETURN_ADDRESS.test(query.get('redirect_uri') ?? '')) return 'redirect_uri';
  const type = query.get('response_type');
  if (type !== 'code' && type !== 'id_token') return 'response_type';
  if (type === 'code' && query.get('code_challenge_method') !== 'S256') return 'code_challenge_method';
  return ['client_id', 'scope', 'state', 'nonce'].find(name => !query.get(name));
}

function outcomeOf(request: PageRequest): Record<string, string> {
  if (request.form.has('refuse')) return { error: 'access_denied' };
  const idToken = idTokenFor(request);
  if (request.query.get('response_type') === 'id_token') return { id_token: idToken };
  // The token is made now, while the form with the address is at hand; the later exchange brings
  // only the code and its proofs.
  const code = randomUUID();
  codes.set(code, { asked: request.query, idToken });
  return { code };
}

function authorize(request: PageRequest): PageAnswer {
  const { query, method } = request;
  // Checked for the POST as well as for the GET, so the redirect below only uses an address that
  // matched RETURN_ADDRESS.
  const fault = faultOf(query);
  if (fault) return { status: 400, html: layout(TITLE, `<p>Demande invalide : ${escapeHtml(fault)}.</p>`) };
  if (method !== 'POST') return { html: layout(TITLE, FORM) };
  // The state goes back with a refusal too, so that the application can match either outcome to
  // its request.
  const answer = new URLSearchParams({ ...outcomeOf(request), state: query.get('state') ?? '' });
  // A code travels in the query. An id_token goes behind the #, a part that browsers don't send to
  // a server.
  return { redirect: `${query.get('redirect_uri')}${query.get('response_type') === 'code' ? '?' : '#'}${answer}` };
}

function exchange({ form }: PageRequest): PageAnswer {
  const code = form.get('code') ?? '';
  const given = codes.get(code);
  // Deleted before anything is compared: a code works once, and a failed attempt uses it up as
  // well.
  codes.delete(code);
  // For an unknown code the first comparison is false, since undefined equals no hash, and the
  // second, which needs given, isn't reached. A known code also needs the same client and return
  // address as in the request that it was given for.
  const isSameAsker =
    given?.asked.get('code_challenge') === sha256(form.get('code_verifier') ?? '') &&
    ['client_id', 'redirect_uri'].every(name => given.asked.get(name) === form.get(name));
  return isSameAsker && form.get('grant_type') === 'authorization_code'
    ? { json: { id_token: given.idToken } }
    : { status: 400, json: { error: 'invalid_grant' } };
}

export const googlePage: Page = request => {
  switch (request.rest) {
    case '.well-known/openid-configuration':
      // This address has to keep leading to the token case below, where the code is exchanged.
      return { json: { token_endpoint: `${request.origin}/google/token` } };
    case 'o/oauth2/v2/auth':
      return authorize(request);
    case 'token':
      return exchange(request);
    default:
      return { status: 404 };
  }
};

/*
 * Drives the Google button and the link sheet through whole attempts, with a fake browser and a
 * test backend in place of the real ones. Each attempt sets how the person at the page answers,
 * waits for the button to be enabled, presses it, and waits for it to be enabled again. The
 * assertions then look at the callbacks given to the component, at the account that is signed in
 * and at the identities stored by the backend.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { setConnected } from '@tests/network';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { fakeBrowser } from '@/platform/browserSession.fake';
import { AuthSocialButtons } from './AuthSocialButtons';

const kit = startKit();
const NOT_OURS = 'La réponse de Google ne correspond pas à cette connexion. Réessayez.';
const IMPOSSIBLE = 'Connexion Google impossible. Vérifiez votre connexion, puis réessayez.';

/** Fills in the page that stands in for Google's, and gives the address to which it leads. */
async function answerAs(email: string, url: string): Promise<string> {
  const body = new URLSearchParams({ email, name: 'Léa Martin' }).toString();
  // With redirect set to manual, fetch hands back the redirect itself, so its location header can
  // be read instead of being followed to an app address.
  return (await fetch(url, { method: 'POST', body, redirect: 'manual' })).headers.get('location') ?? '';
}
const asLea = (url: string) => answerAs('lea@korvel.test', url);
const stateOf = (url: string) => new URL(url).searchParams.get('state');
/**
 * Repeats the state of the request, so the answer passes that check and the outcome depends on the
 * query alone. For example, "error=" gives "app:/oauthredirect?state=…&error=".
 */
const answering = (query: string) => async (url: string) => `app:/oauthredirect?state=${stateOf(url)}&${query}`;

function show() {
  const told = { onSuccess: jest.fn(), onNeedsProfile: jest.fn(), onError: jest.fn() };
  render(<AuthSocialButtons {...told} />, { wrapper: LocaleProvider });
  return told;
}

/**
 * Retries until an enabled button with that name exists, so it serves as a wait as well as a
 * lookup.
 */
const idle = (name: string) => screen.findByRole('button', { name, disabled: false });
async function press(name: string) {
  const button = await idle(name);
  await act(async () => fireEvent.press(button));
}
/**
 * Returns once the button is enabled again, which happens after the outcome was reported and the
 * next request prepared. Undefined stands for a page that gives no address back.
 */
async function tryGoogle(person: typeof fakeBrowser.returns) {
  fakeBrowser.returns = person;
  await act(async () => {}); // the request is prepared
  await press('Se connecter avec Google');
  await idle('Se connecter avec Google');
}

test('a newcomer is handed back for the sign-up, and every attempt has a request of its own', async () => {
  const told = show();
  // Pressed right after the render, before the awaited preparation can finish, hence the message
  // and no opened page.
  fireEvent.press(screen.getByRole('button'));
  expect(told.onError.mock.calls).toEqual([['Connexion Google en cours de préparation. Réessayez.']]);

  await tryGoogle(undefined);
  await tryGoogle(asLea);
  expect(told.onNeedsProfile.mock.calls).toEqual([[{ email: 'lea@korvel.test', displayName: 'Léa Martin' }]]);
  expect(told.onError).toHaveBeenCalledTimes(1);
  expect(told.onSuccess).not.toHaveBeenCalled();
  // Two pages were opened, and two distinct states show that the second attempt did not reuse the
  // first request.
  expect(new Set(fakeBrowser.opened.map(({ url }) => stateOf(url))).size).toBe(2);
});

// Most rows alter one parameter of the address before the page answers, so the answer contradicts
// what the request remembers. The row for another client also switches to id_token, so that the
// mismatch meets the audience check and not the code exchange. In the row with "URI", the message
// becomes "access_denied : URI" and the address rule wins over the refusal rule.
test.each<[string, (url: string) => Promise<string>, string | RegExp]>([
  ['an answer to another request', url => asLea(url.replace('state=', 'state=x')), NOT_OURS],
  ['a token for another request', url => asLea(url.replace('nonce=', 'nonce=x')), NOT_OURS],
  ['a code for another verifier', url => asLea(url.replace('code_challenge=', 'code_challenge=x')), IMPOSSIBLE],
  [
    'a token for another client',
    async url => await asLea(url.replace('client_id=', 'client_id=x').replace('type=code', 'type=id_token')),
    NOT_OURS,
  ],
  ['a network lost on the way back', url => asLea(url).finally(() => setConnected(false)), IMPOSSIBLE],
  ['an answer without a token', answering(''), /^La connexion Google n’a pas abouti\./],
  ['a refusal', answering('error=access_denied'), 'Connexion Google refusée.'],
  [
    'a wrong return address',
    answering('error=access_denied&error_description=URI'),
    /^La connexion Google est indisponible/,
  ],
  ['a broken-off attempt', answering('error=Unknown+reason'), /^La connexion Google est indisponible/],
  ['an error without words', answering('error='), 'Connexion Google annulée.'],
  ['a window that may not open', () => Promise.reject(new Error('Autorisez les fenêtres.')), 'Autorisez les fenêtres.'],
])('%s signs nobody in, and is told', async (_what, person, text) => {
  // Silences the warnings that a failed exchange or a refused address writes to the console.
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const told = show();
  await tryGoogle(person);
  // Comparing the whole list of calls also proves that the error was told once. A plain string is
  // used as a pattern here, so it may match part of the message.
  expect(told.onError.mock.calls).toEqual([[expect.stringMatching(text)]]);
  expect(signedInAccount()).toBeUndefined();
  warn.mockRestore();
});

test('the address of a password account is linked by that password only, and then signs in by itself', async () => {
  const { uid, email } = await kit.person('player');
  // Gives the account a known password, so that the test can type both a wrong and a right one.
  kit.backend.accounts.update(uid, { password: 'hors-jeu' });
  const told = show();
  const field = () => screen.getByLabelText('Mot de passe Korvel');
  const identities = () => kit.backend.accounts.get(uid)?.identities.map(({ provider }) => provider);
  await tryGoogle(url => answerAs(email, url));
  screen.getByText(
    `Un compte Korvel existe déjà avec ${email}. Entrez votre mot de passe pour lier Google à ce compte.`,
  );

  await press('Lier Google');
  expect(told.onError).toHaveBeenLastCalledWith('Mot de passe requis.');
  fireEvent.changeText(field(), 'penalty');
  await press('Lier Google');
  await screen.findByText('Email ou mot de passe incorrect.');
  // A wrong password leaves the text in place, attaches no identity and signs nobody in.
  expect([field().props.value, identities(), signedInAccount()]).toEqual(['penalty', [], undefined]);

  fireEvent.press(screen.getByText('Annuler'));
  // Cancelling ended the request and unmounted the sheet, so the next one starts with an empty
  // field.
  await tryGoogle(url => answerAs(email, url));
  expect(field().props.value).toBe('');
  fireEvent.changeText(field(), 'hors-jeu');
  await press('Lier Google');
  await waitFor(() => expect(told.onSuccess).toHaveBeenCalledTimes(1));
  expect(identities()).toEqual(['google.com']);
  expect(screen.queryByText('Annuler')).toBeNull();

  await kit.signOut();
  // Google is now among the identities, so this attempt succeeds without the sheet and raises the
  // count of successes to two.
  await tryGoogle(url => answerAs(email, url));
  expect(told.onSuccess).toHaveBeenCalledTimes(2);
  expect(signedInAccount()?.uid).toBe(uid);
});

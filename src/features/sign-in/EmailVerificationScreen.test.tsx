/*
 * Renders the confirmation screen with mocked commands under fake timers, and checks which
 * messages, labels and calls follow from a success, a refusal or a wait. Each test starts with
 * open, then uses press and pass so that promises and timers settle inside act before anything is
 * asserted. A bare getBy call is itself an assertion, since it throws when nothing matches.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AuthEmailSendError, authFailure } from '@/core/auth/authErrors';
import { markVerificationEmailResend } from '@/core/auth/resendMarks';
import { AUTH_RATE_LIMIT_MESSAGE } from '@/core/errors';
import { EmailVerificationScreen } from './EmailVerificationScreen';

const SENT = 'Email renvoyé. Vérifiez vos spams si besoin.';

/**
 * A test passes its own onResend to make it fail, or to count calls over two mounts. The uid lea
 * must stay the one given to markVerificationEmailResend.
 */
function open(onResend = jest.fn(async () => {})) {
  const commands = { onResend, onCheckVerified: jest.fn(async () => false), onSignOut: jest.fn(async () => {}) };
  render(<EmailVerificationScreen uid="lea" email="lea@korvel.test" {...commands} />);
  return commands;
}
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
/**
 * The async variant lets promise callbacks run between timers, so pass(0) is enough to settle work
 * that is already due.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a check before the link was opened, or without a network, says so', async () => {
  const { onCheckVerified } = open();
  await press("J'ai confirmé mon email");
  screen.getByText('Email non encore confirmé. Ouvrez le lien reçu puis réessayez.');
  onCheckVerified.mockRejectedValue(authFailure('auth/network-request-failed'));
  await press("J'ai confirmé mon email");
  screen.getByText('Pas de réseau. Vérifiez votre connexion.');
});

test('a second e-mail waits a minute, which also passes while the application sleeps', async () => {
  const { onResend } = open();
  expect(onResend).not.toHaveBeenCalled();
  await press('Renvoyer l’email');
  screen.getByText(SENT);
  await pass(2);
  // Two of the 60 seconds have gone, so the label reads 58. Pressing the disabled button must
  // leave the count of calls at one.
  await press('Renvoyer l’email (58s)');
  expect(onResend).toHaveBeenCalledTimes(1);

  // Moves the clock without firing a timer, as sleep does. The wait must therefore follow the
  // clock: counting ticks would still leave 57 seconds after the next one.
  jest.setSystemTime(Date.now() + 60_000);
  await pass(1);
  await press('Renvoyer l’email');
  expect(onResend).toHaveBeenCalledTimes(2);
});

// A rate limit imposes a wait of 300 seconds, while a network failure leaves the button free at
// once.
test.each([
  [AUTH_RATE_LIMIT_MESSAGE, 'Renvoyer l’email (300s)'],
  ['Pas de réseau. Vérifiez votre connexion.', 'Renvoyer l’email'],
])('after "%s" the button reads "%s"', async (text, label) => {
  open(jest.fn().mockRejectedValue(new AuthEmailSendError(text)));
  await press('Renvoyer l’email');
  screen.getByText(text);
  screen.getByText(label);
  expect(screen.queryByText(SENT)).toBeNull();
});

test('the e-mail that failed at sign-up is sent by itself, once', async () => {
  markVerificationEmailResend('lea');
  const { onResend } = open();
  screen.getByText('Envoi de l’e-mail de confirmation en cours…');
  await pass(0);
  screen.getByText('Renvoyer l’email (60s)');
  screen.unmount();
  // The same mock goes into the second mount, so a repeated automatic send would bring its count
  // to two.
  open(onResend);
  await pass(0);
  expect(onResend).toHaveBeenCalledTimes(1);
});

test('a sign-out that fails says so and can be tried again', async () => {
  const { onSignOut } = open();
  // Rejecting with undefined shows that the message doesn't depend on the error. The next call
  // falls back to the default success.
  onSignOut.mockRejectedValueOnce(undefined);
  await press('Utiliser un autre compte');
  screen.getByText('Déconnexion impossible. Réessayez.');
  await press('Utiliser un autre compte');
  expect(onSignOut).toHaveBeenCalledTimes(2);
});

test('a first send that is refused starts no wait', async () => {
  markVerificationEmailResend('lea');
  open(jest.fn().mockRejectedValue(new AuthEmailSendError(AUTH_RATE_LIMIT_MESSAGE)));
  await pass(0);
  screen.getByText(AUTH_RATE_LIMIT_MESSAGE);
  // Unlike a refusal after a press, which gives 300 seconds, a refused automatic send leaves the
  // button enabled and without a countdown.
  screen.getByRole('button', { name: 'Renvoyer l’email', disabled: false });
});

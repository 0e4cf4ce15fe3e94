/*
 * Runs the reset screen with its real hook and translations, and replaces just the service call
 * that sends the e-mail. Fake timers make the 45-second wait exact. The tests submit through the
 * keyboard event of the field, not through the button.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { authFailure } from '@/core/auth/authErrors';
import { authService } from '@/core/auth/authService';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';

const sendPasswordReset = jest.spyOn(authService, 'sendPasswordReset');
beforeEach(() => {
  jest.useFakeTimers();
  // The reset drops counted calls and queued results, so one test can't leak into the next. The
  // default success has to be set again after it.
  sendPasswordReset.mockReset().mockResolvedValue();
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const send = () => act(async () => fireEvent(screen.getByLabelText('Email'), 'submitEditing'));

async function open(initialEmail: string) {
  render(<ForgotPasswordScreen initialEmail={initialEmail} onBack={() => undefined} />, { wrapper: LocaleProvider });
  await pass(0);
}

test('a faulty address asks nobody, and a failure can be tried again at once', async () => {
  await open('lea@korvel');
  await send();
  screen.getByText('Format email invalide');
  expect(sendPasswordReset).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText('Email'), 'lea@korvel.test');
  sendPasswordReset.mockRejectedValueOnce(authFailure('auth/network-request-failed'));
  await send();
  screen.getByText('Pas de réseau. Vérifiez votre connexion.');
  await send();
  screen.getByText('Email envoyé');
});

test('one e-mail goes out, and the next one after 45 seconds', async () => {
  await open(' lea@korvel.test ');
  // Not awaited, so the second submission follows while the first is still pending. The two
  // together must produce a single call.
  fireEvent(screen.getByLabelText('Email'), 'submitEditing');
  await send();
  screen.getByText(/^Si un compte existe pour lea@korvel.test, /);
  expect(sendPasswordReset).toHaveBeenCalledTimes(1);

  await pass(500);
  // The countdown rounds up: after 0.5 s, 44.5 s remain and the label still says 45. At 1 s it
  // says 44, and 44 s later the wait is over. This press falls within the wait and must change
  // nothing.
  fireEvent.press(screen.getByText('Renvoyer dans 45s'));
  await pass(500);
  screen.getByText('Renvoyer dans 44s');
  await pass(44_000);
  // This press brings the form back without sending. The second e-mail leaves with the submission
  // that follows.
  fireEvent.press(screen.getByText('Renvoyer le lien'));
  await send();
  expect(sendPasswordReset).toHaveBeenCalledTimes(2);
});

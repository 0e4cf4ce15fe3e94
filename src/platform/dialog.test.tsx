/*
 * Runs the phones' dialogs against a mocked `Alert` and `AppState`. Each alert is recorded in
 * `shown` instead of drawn, and the tests play the user by calling the recorded callbacks or
 * `wake`.
 */
import { Alert, type AlertButton, type AlertOptions, AppState, type AppStateStatus } from 'react-native';
import { confirm, showMessage } from './dialog.ts'; // the phones' own, not its fake

type Native = [title: string, message: string | undefined, buttons: AlertButton[], options: AlertOptions];
const shown: Native[] = [];
let wake = (_state: AppStateStatus): void => undefined;

beforeEach(() => {
  shown.length = 0;
  AppState.currentState = 'active';
  jest.spyOn(Alert, 'alert').mockImplementation((...dialog) => void shown.push(dialog as Native));
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    wake = listener;
    return { remove: () => undefined };
  });
});

/**
 * Lets the pending promise steps of the queue and of the wait for the foreground run before
 * `shown` is read.
 */
const settle = () => new Promise(resolve => setImmediate(resolve));
const titles = () => shown.map(([title]) => title);

it('leaving a dialog by the back button is a no, and the next one waits for that', async () => {
  const answer = confirm({ title: 'Quitter ?', confirm: 'Quitter' });
  void showMessage('Enregistré');
  await settle();
  expect(titles()).toEqual(['Quitter ?']);
  shown[0]?.[3].onDismiss?.();
  expect(await answer).toBe(false);
  await settle();
  expect(titles()).toEqual(['Quitter ?', 'Enregistré']);
  // The queue lives as long as the module, so a dialog left open here would hold back the next
  // test's.
  shown[1]?.[2][0]?.onPress?.();
});

it('a dialog asked for in the background waits until the person is back', async () => {
  AppState.currentState = 'background';
  const read = showMessage('Envoi terminé');
  await settle();
  expect(titles()).toEqual([]);
  wake('active');
  await settle();
  expect(titles()).toEqual(['Envoi terminé']);
  shown[0]?.[2][0]?.onPress?.();
  await read;
});

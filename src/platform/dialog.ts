import { Alert, AppState } from 'react-native';
import { dialogsShownBy, inTurn } from './dialog.shared';

/** Android drops a dialog that is asked for while the application has no window. */
const untilOpen = () =>
  new Promise<void>(resolve => {
    if (AppState.currentState !== 'background') return resolve();
    const changes = AppState.addEventListener('change', state => {
      if (state === 'background') return;
      changes.remove();
      resolve();
    });
  });

export const { showMessage, confirm, choose } = dialogsShownBy(
  inTurn(async ({ title, message, buttons }) => {
    await untilOpen();
    return new Promise(resolve => {
      const native = buttons.map(({ label, kind }, place) => ({
        text: label,
        style: kind,
        onPress: () => resolve(place),
      }));
      native.sort((a, b) => Number(b.style === 'cancel') - Number(a.style === 'cancel')); // Android expects the cancel button first
      Alert.alert(title, message, native, { cancelable: true, onDismiss: () => resolve(undefined) });
    });
  }),
);

import { BackHandler } from 'react-native';

/**
 * Listens to the phone's back button, the newest listener first. Returning true handles the press;
 * if no listener does, the application is left.
 */
export function onBackPress(handle: () => boolean): () => void {
  const presses = BackHandler.addEventListener('hardwareBackPress', handle);
  return () => presses.remove();
}

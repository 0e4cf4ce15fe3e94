import { BackHandler } from 'react-native';

/**
 * Asks on each press of the phone's back button, the newest listener first. One that answers true has dealt with it;
 * when none does, the person leaves the application.
 */
export function onBackPress(handle: () => boolean): () => void {
  const presses = BackHandler.addEventListener('hardwareBackPress', handle);
  return () => presses.remove();
}

import { AppState } from 'react-native';

/** Whether the application is in the foreground. */
export const isInForeground = (): boolean => AppState.currentState === 'active';

/** Reports each move to or from the foreground, until the returned function is called. */
export function onForegroundChange(tell: (inForeground: boolean) => void): () => void {
  let last = isInForeground();
  const changes = AppState.addEventListener('change', state => {
    if ((state === 'active') === last) return;
    last = !last;
    tell(last);
  });
  return () => changes.remove();
}

import { AppState } from 'react-native';

/** Whether the person has the application before them. */
export const isInForeground = (): boolean => AppState.currentState === 'active';

/** Tells each time the application comes or goes, until the returned function is called. */
export function onForegroundChange(tell: (inForeground: boolean) => void): () => void {
  let last = isInForeground();
  const changes = AppState.addEventListener('change', state => {
    if ((state === 'active') === last) return;
    last = !last;
    tell(last);
  });
  return () => changes.remove();
}

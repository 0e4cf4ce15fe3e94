/**
 * Goes by the page's visibility, so a visible window without focus still counts as in the
 * foreground.
 */
export const isInForeground = (): boolean => document.visibilityState === 'visible';

export function onForegroundChange(tell: (inForeground: boolean) => void): () => void {
  const changed = () => tell(isInForeground());
  document.addEventListener('visibilitychange', changed);
  return () => document.removeEventListener('visibilitychange', changed);
}

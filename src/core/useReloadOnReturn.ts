import { useEffect } from 'react';
import { onForegroundChange } from '@/platform/foreground';

/**
 * Loads again when the user comes back to the application, for pages that notices lead to: the page may have been open
 * before the notice was tapped.
 */
export function useReloadOnReturn({ reload }: { reload: () => Promise<void> }): void {
  useEffect(() => onForegroundChange(inForeground => void (inForeground && reload())), [reload]);
}

import { useCallback, useEffect, useState } from 'react';
import { getStored, setStored } from '@/platform/deviceStore';

const KEY = 'pole_help_bubble_dismissed';

/** The device remembers it for everybody who uses it. */
export const isPoleHelpBubbleDismissed = async (): Promise<boolean> => (await getStored(KEY)) === '1';

export const dismissPoleHelpBubble = (): Promise<void> => setStored({ [KEY]: '1' });

/** Whether the help is a card with its teaser rather than a small button. */
export function useHelpBubble() {
  const [isExpanded, setExpanded] = useState(false);
  useEffect(() => {
    let isGone = false;
    void isPoleHelpBubbleDismissed().then(isDismissed => isGone || setExpanded(!isDismissed));
    return () => {
      isGone = true;
    };
  }, []);
  const dismissBubble = useCallback(() => {
    setExpanded(false);
    dismissPoleHelpBubble().catch(failure => console.warn('[help] the card will show again:', failure));
  }, []);
  return { showBubble: isExpanded, dismissBubble };
}

import { useState } from 'react';
import { useOnce } from '@/core/useOnce';

/** One command at a time over all the cards of a list. The key names the button that waits for it. */
export function useCardCommand() {
  const [lastKey, setLastKey] = useState<string>();
  const [run, isRunning] = useOnce((key: string, command: () => Promise<void>) => {
    setLastKey(key);
    return command();
  });
  /** What a button needs to run this command, and to wait for any. */
  return (key: string, command: () => Promise<void>) => ({
    onPress: () => void run(key, command),
    busy: isRunning && lastKey === key,
    disabled: isRunning,
  });
}

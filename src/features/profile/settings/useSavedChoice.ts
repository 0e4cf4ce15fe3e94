import { useState } from 'react';
import { latest } from '@/core/latest';
import { turns } from '@/core/turns';
import { showFailure } from '@/core/useCommand';

/**
 * A choice that shows at once and is saved behind the scenes. Taps are saved in their order, without those that a newer
 * one has replaced, so the last one stays. If it can't be saved, the stored value comes back.
 */
export function useSavedChoice<Value>(stored: Value, save: (value: Value) => Promise<unknown>, fallback: string) {
  const [choice, setChoice] = useState<{ value: Value }>();
  const [running, setRunning] = useState(0);
  const [{ start, inTurn }] = useState(() => ({ start: latest(), inTurn: turns() }));

  // What arrives later from another phone replaces a choice that has been saved.
  const key = JSON.stringify(stored);
  const [seen, setSeen] = useState(key);
  if (seen !== key) {
    setSeen(key);
    if (running === 0) setChoice(undefined);
  }

  async function choose(value: Value): Promise<void> {
    const isNewest = start();
    setChoice({ value });
    setRunning(count => count + 1);
    try {
      await inTurn(async () => isNewest() && save(value));
    } catch (failure) {
      if (isNewest()) {
        setChoice(undefined);
        showFailure(failure, { fallback });
      }
    } finally {
      setRunning(count => count - 1);
    }
  }

  return { value: choice ? choice.value : stored, isSaving: running > 0, choose };
}

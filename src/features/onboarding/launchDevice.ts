/** What the device remembers of its first launch, whoever uses it. */
import { useEffect, useState } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { readStored, setStored } from '@/platform/deviceStore';

export const LAUNCH_VIDEO_SEEN_KEY = 'korvel_launch_video_seen_v2';
export const INTRO_SPACE_CHOSEN_KEY = 'korvel_intro_space_chosen';
export const ONBOARDING_PRIORITY_SEEN_KEY = 'korvel_onboarding_priority_seen_v1';

/**
 * Whether something that is shown once on a device is still to be shown, and what notes that it was. Undefined until the
 * device has answered. `unreadable` is what counts when it can't.
 */
export function useShownOnce(
  key: string,
  unreadable: boolean,
): [isDue: boolean | undefined, note: () => Promise<void>] {
  const [isDue, setDue] = useState<boolean>();
  useEffect(() => {
    let isShown = true;
    readStored(key).then(
      stored => isShown && setDue(stored !== '1'),
      () => isShown && setDue(unreadable),
    );
    return () => {
      isShown = false;
    };
  }, [key, unreadable]);
  const [note] = useState(() => async () => {
    setDue(false);
    await bestEffort(`[launch] ${key}`, () => setStored({ [key]: '1' }));
  });
  return [isDue, note];
}

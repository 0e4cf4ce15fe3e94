/*
 * Provides the platform config to the app: a placeholder first, then each config that the
 * subscription delivers. If the service can't be loaded, the defaults take over and `loading`
 * ends.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { isFirebaseConfigured } from '@/core/backend/app';
import { DEFAULT_PLATFORM_CONFIG, type PlatformConfig } from '@/core/config/platformConfig';
import { AWAITED_CONFIG, PlatformConfigContext, type PlatformConfigValue } from '@/core/config/usePlatformConfig';
import { afterTap } from '@/platform/afterTap';

const WITHOUT_BACKEND: PlatformConfigValue = { config: DEFAULT_PLATFORM_CONFIG, loading: false };

/** Keeps the same flags object when nothing changed, so that values memoised on it stay valid. */
function following({ config: held }: PlatformConfigValue, config: PlatformConfig): PlatformConfigValue {
  // Compares text, so key order counts: the same flags in another order pass for a change, which
  // costs only a new object.
  const hasSameFlags = JSON.stringify(held.feature_flags) === JSON.stringify(config.feature_flags);
  return { config: hasSameFlags ? { ...config, feature_flags: held.feature_flags } : config, loading: false };
}

export function PlatformConfigProvider({ children }: PropsWithChildren) {
  // Without Firebase nothing will arrive, so the defaults apply at once instead of a state that
  // waits.
  const [value, setValue] = useState(() => (isFirebaseConfigured() ? AWAITED_CONFIG : WITHOUT_BACKEND));

  useEffect(() => {
    if (!isFirebaseConfigured()) return;
    // The import may resolve after the unmount. Without this mark it would then subscribe, and no
    // cleanup would be left to stop it.
    let hasGone = false;
    let stop: (() => void) | undefined;
    const follow = () =>
      import('@/core/config/platformConfigService').then(
        ({ platformConfigService }) => {
          if (!hasGone)
            stop = platformConfigService.subscribeConfig(config => setValue(held => following(held, config)));
        },
        () => setValue(WITHOUT_BACKEND),
      );
    afterTap(follow); // so that the first screen doesn't wait for the Firestore client
    return () => {
      hasGone = true;
      stop?.();
    };
  }, []);

  return <PlatformConfigContext value={value}>{children}</PlatformConfigContext>;
}

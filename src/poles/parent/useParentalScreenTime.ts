import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { DEFAULT_PARENTAL_SETTINGS, isMinorUser } from '@/core/accounts/minors';
import { latest } from '@/core/latest';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { isInForeground, onForegroundChange } from '@/platform/foreground';
import {
  countOtherDevices,
  evaluateScreenTimeAccess,
  recordScreenTimeMinute,
  type ScreenTimeAccess,
  shouldEnforceScreenTime,
} from '@/services/screenTime';

export interface ScreenTimeGuard extends ScreenTimeAccess {
  /** Evaluates now. */
  refresh: () => Promise<void>;
}

const MINUTE = 60_000;
const UNLIMITED: ScreenTimeAccess = {
  blocked: false,
  minutesUsed: 0,
  limitMinutes: DEFAULT_PARENTAL_SETTINGS.daily_limit_minutes,
};

/** Counts a supervised minor's minutes in the foreground, and says whether the application may be used now. */
export function useParentalScreenTime(profile: User | undefined): ScreenTimeGuard {
  const { refreshProfile } = useAuth();
  const minor = isMinorUser(profile) && shouldEnforceScreenTime(profile?.parental_settings) ? profile : undefined;
  const uid = minor?.uid;
  const [answer, setAnswer] = useState<{ uid: string; access: ScreenTimeAccess }>();
  const [start] = useState(latest);

  // A ref, so that an older `refresh` still evaluates the newest settings.
  const watched = useRef(minor);
  const refresh = useCallback(async () => {
    const isNewest = start();
    const user = watched.current;
    if (user) await countOtherDevices(user.uid, user.parental_runtime).catch(() => undefined);
    const next = user && { uid: user.uid, access: await evaluateScreenTimeAccess(user.uid, user.parental_settings) };
    if (isNewest()) setAnswer(next);
  }, [start]);

  useLayoutEffect(() => {
    watched.current = minor;
    void refresh();
  }, [minor, refresh]);

  const comeBack = useEffectEvent(() => {
    refreshProfile().catch(() => undefined); // without a network, the settings at hand decide
    void refresh();
  });

  // Depends on the uid, not the record: a record that changes often would keep restarting the
  // timer.
  useEffect(() => {
    if (!uid) return;
    const timer = setInterval(async () => {
      if (!isInForeground()) return;
      // Minutes on the block screen are not the application's.
      const { blocked } = await evaluateScreenTimeAccess(uid, watched.current?.parental_settings);
      if (!blocked) await recordScreenTimeMinute(uid).catch(() => undefined); // the next minute tries again
      await refresh();
    }, MINUTE);
    const stopListening = onForegroundChange(inForeground => {
      if (inForeground) comeBack();
    });
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [uid, refresh]);

  return { ...(answer && answer.uid === uid ? answer.access : UNLIMITED), refresh };
}

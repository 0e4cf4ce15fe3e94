/** The app space that is browsed on this device. */
import { createContext, type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { getStored, setStored } from '@/platform/deviceStore';
import { APP_SPACE_LABELS, type AppSpace, DEFAULT_APP_SPACE, normalizeAppSpace } from '../lines/appSpaces';
import { useAuth } from '../session/useAuth';
import { useRequiredContext } from '../useRequiredContext';

const APP_SPACE_STORAGE_KEY = 'korvel_app_space';

export interface AppSpaceValue {
  appSpace: AppSpace;
  label: string;
  /**
   * Changes the space at once and resolves when the device has stored it. The caller updates the
   * account's record.
   */
  setAppSpace: (space: AppSpace) => Promise<void>;
  isWomenSpace: boolean;
  isGirlsSpace: boolean;
  isMenSpace: boolean;
  isBoysSpace: boolean;
  isUnderU13Space: boolean;
  /** True until the stored space has been read for the first time. */
  loading: boolean;
}

const AppSpaceContext = createContext<AppSpaceValue | undefined>(undefined);

export const useAppSpace = (): AppSpaceValue =>
  useRequiredContext(AppSpaceContext, 'useAppSpace doit être utilisé dans AppSpaceProvider');

interface Held {
  /** The account and its profile's space, to which the other fields apply. */
  source: string;
  space: AppSpace;
  /** Set by the profile, a choice or the device, whichever came first. */
  isDecided: boolean;
}

export function AppSpaceProvider({ children }: { children: ReactNode }) {
  const { profile } = useAuth();
  const source = `${profile?.uid}/${profile?.app_space}`;
  const afresh = (before: AppSpace): Held => ({
    source,
    space: profile?.app_space ?? before,
    isDecided: profile?.app_space !== undefined,
  });
  const [held, hold] = useState(() => afresh(DEFAULT_APP_SPACE));
  const [loading, setLoading] = useState(true);
  if (held.source !== source) hold(afresh(held.space));

  useEffect(() => {
    let isNewest = true;
    void getStored(APP_SPACE_STORAGE_KEY).then(stored => {
      if (!isNewest) return;
      // Never overwrite a decided space: a correction undone before it rendered wouldn't be
      // repeated, and would leave a minor among adults.
      hold(before => (before.isDecided ? before : { source, space: normalizeAppSpace(stored), isDecided: true }));
      setLoading(false);
    });
    return () => {
      isNewest = false;
    };
  }, [source]);

  const setAppSpace = useCallback((space: AppSpace) => {
    hold(before => ({ ...before, space, isDecided: true }));
    return setStored({ [APP_SPACE_STORAGE_KEY]: space });
  }, []);

  const appSpace = held.space;
  const value = useMemo(
    () => ({
      appSpace,
      label: APP_SPACE_LABELS[appSpace],
      setAppSpace,
      isWomenSpace: appSpace === 'women',
      isGirlsSpace: appSpace === 'girls',
      isMenSpace: appSpace === 'men',
      isBoysSpace: appSpace === 'boys',
      isUnderU13Space: appSpace === 'under_u13',
      loading,
    }),
    [appSpace, setAppSpace, loading],
  );
  return <AppSpaceContext.Provider value={value}>{children}</AppSpaceContext.Provider>;
}

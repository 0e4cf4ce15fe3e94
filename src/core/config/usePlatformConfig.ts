/*
 * Hands the platform configuration to components through a React context. usePlatformConfig gives
 * the raw value, and usePlatformFeatureFlags builds on it with ready-made questions about flags
 * and tabs.
 */
import { createContext, useContext, useMemo } from 'react';
import type { MainTabKey } from '@/navigation/mainTabs';
import {
  DEFAULT_PLATFORM_CONFIG,
  featureFlagForTab,
  filterTabsByFeatureFlags,
  getPlatformFeatureMeta,
  isPlatformFeatureEnabled,
  type PlatformConfig,
  type PlatformFeatureFlag,
} from './platformConfig';

export interface PlatformConfigValue {
  config: PlatformConfig;
  /** True until the first response; the default configuration applies meanwhile. */
  loading: boolean;
}

/**
 * Also what a component reads when no provider stands above it: the defaults, with loading still
 * true.
 */
export const AWAITED_CONFIG: PlatformConfigValue = { config: DEFAULT_PLATFORM_CONFIG, loading: true };
export const PlatformConfigContext = createContext(AWAITED_CONFIG);

export const usePlatformConfig = (): PlatformConfigValue => useContext(PlatformConfigContext);

function disabledCopy(flag: PlatformFeatureFlag): { title: string; message: string } {
  const { disabledTitle, disabledMessage } = getPlatformFeatureMeta(flag);
  return { title: disabledTitle, message: disabledMessage };
}

export function usePlatformFeatureFlags() {
  const { config, loading } = usePlatformConfig();
  const flags = config.feature_flags;
  // Both functions keep their identity while flags is the same object, so they can serve as effect
  // dependencies. The object returned below is new at each render and can't.
  const questions = useMemo(
    () => ({
      isEnabled: (flag: PlatformFeatureFlag) => isPlatformFeatureEnabled(flags, flag),
      filterTabs: (tabs: readonly MainTabKey[]) => filterTabsByFeatureFlags(tabs, flags),
    }),
    [flags],
  );
  return { flags, loading, ...questions, disabledCopy, flagForTab: featureFlagForTab };
}

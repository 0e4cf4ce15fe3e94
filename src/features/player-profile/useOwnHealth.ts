import { useMemo } from 'react';
import type { User } from '@/core/records/user';
import { computeHealthSnapshot, type HealthSnapshot } from '@/core/userState/health';
import { healthInputOf, NEUTRAL_HEALTH_INPUT } from '@/services/brain/healthInput';
import { useDashboardData } from '@/services/dashboard/useDashboardData';

/** The estimate of a player's load from this week's events, which all cards of the home share. */
export function useOwnHealth(profile: User): HealthSnapshot {
  const { dashboard, isKnown } = useDashboardData(profile);
  return useMemo(
    () => computeHealthSnapshot(isKnown ? healthInputOf(profile, dashboard) : NEUTRAL_HEALTH_INPUT),
    [profile, dashboard, isKnown],
  );
}

import { useMemo } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { computeHealthSnapshot, type HealthSnapshot } from '@/core/userState/health';
import { useDashboardData } from '@/services/dashboard/useDashboardData';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';
import { type CalendarEntity, mergeCalendarEntities } from './calendarEntities';
import { healthInputOf, NEUTRAL_HEALTH_INPUT } from './healthInput';
import { buildMatchRecommendations, type MatchRecommendation } from './matchRecommendations';

const RADIUS_KM = 5;

export interface BrainOutput {
  loading: boolean;
  ai: { health: HealthSnapshot; matchRecommendations: MatchRecommendation[] };
  calendar: CalendarEntity[];
  /** What the device's calendar gets: the same, goals included, without other people's events and offers. */
  ownCalendar: CalendarEntity[];
}

/**
 * Derives a user's training load, recommended matches and calendar from their records. It sets no
 * goals yet.
 */
export function useKorvelBrain(profile: User | undefined, _productLine: ProductLine): BrainOutput {
  const { data } = useDashboardData(profile);
  return useMemo(() => {
    const health = computeHealthSnapshot(profile ? healthInputOf(profile, data) : NEUTRAL_HEALTH_INPUT);
    const matchRecommendations = buildMatchRecommendations({
      openMatches: data.openMatches,
      userLocation: profile?.location,
      userLevel: profile?.profile.level,
      health,
      radiusKm: RADIUS_KM,
    });
    const calendarOf = (seasonItems: SeasonCalendarItem[]) => mergeCalendarEntities({ seasonItems });
    return {
      loading: data.loading,
      ai: { health, matchRecommendations },
      calendar: calendarOf(data.calendarItems),
      ownCalendar: calendarOf(data.ownCalendarItems),
    };
  }, [profile, data]);
}

import { useMemo } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { useDashboardData } from '@/services/dashboard/useDashboardData';
import { type CalendarEntity, mergeCalendarEntities } from './calendarEntities';

export interface BrainOutput {
  loading: boolean;
  calendar: CalendarEntity[];
}

/** What the application makes of a person's records. It holds their calendar, and suggests no goals yet. */
export function useKorvelBrain(profile: User | undefined, _productLine: ProductLine): BrainOutput {
  const { loading, calendarItems } = useDashboardData(profile).data;
  return useMemo(
    () => ({ loading, calendar: mergeCalendarEntities({ seasonItems: calendarItems }) }),
    [loading, calendarItems],
  );
}

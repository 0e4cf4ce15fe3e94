import type { WellnessCheckin } from '@/core/records/wellness';
import { useReading } from '@/core/useReading';
import { ownCheckinReading, wellnessCheckinsService } from '@/services/health/wellnessCheckinsService';

/** What the signed-in player said of their form today. */
export function useTodaysCheckin(uid: string): WellnessCheckin | undefined {
  const { value } = useReading(ownCheckinReading(uid));
  return value?.date_key === wellnessCheckinsService.todayKey() ? value : undefined;
}

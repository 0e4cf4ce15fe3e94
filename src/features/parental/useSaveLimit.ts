import { useCommand } from '@/core/useCommand';
import { parentalGuardianService } from '@/services/guardians/parentalGuardianService';

/** What the guardian's screens do with the choice of `ParentalTimeLimitScreen`: choosing a limit switches it on. */
export function useSaveLimit(childUid: string | undefined, guardianEmail: string) {
  const { run } = useCommand();
  return (daily_limit_minutes: number, active_days: string[]): void => {
    if (childUid)
      void run('Modification impossible.', () =>
        parentalGuardianService.updateChildScreenTime(childUid, guardianEmail, {
          daily_limit_minutes,
          active_days,
          screen_time_enabled: true,
        }),
      );
  };
}

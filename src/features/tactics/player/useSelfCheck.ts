/*
 * Reads the player's check-in of today as answers, and turns new answers into signals before they
 * are submitted. `sent` follows the check-in that is read, so what was just sent shows there once
 * the reading has been refreshed.
 */
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useTodaysCheckin } from '@/features/health/form/useTodaysCheckin';
import { ownCheckinReading, wellnessCheckinsService } from '@/services/health/wellnessCheckinsService';
import { type SelfCheck, selfCheckOfSignals, signalsOfSelfCheck } from './playerHomeRules';

/** The answers that the player sent today, and the command that sends new ones. */
export function useSelfCheck({ uid, profile: { club_id } }: User) {
  const checkin = useTodaysCheckin(uid);
  const { run, isBusy } = useCommand();

  const send = (check: SelfCheck, onStored: () => void) =>
    run('Ta forme n’a pas pu être enregistrée.', async () => {
      await wellnessCheckinsService.submit({ uid, club_id, signals: signalsOfSelfCheck(check) });
      onStored();
      // The answers are stored by now, so the caller hears of it before the refresh starts.
      await bestEffort('[selfCheck] refresh', () => ownCheckinReading(uid).refresh());
    });

  return { sent: checkin && selfCheckOfSignals(checkin), send, isSending: isBusy };
}

/*
 * Supplies the command that grants a child more time today, and the reason to show when more time
 * would have no effect.
 */
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { UNLOCK_MINUTES } from '@/services/guardians/guardianSettings';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { parentPortalService } from '@/services/guardians/parentPortalService';
import { isScreenTimeActiveDay, settingsOfToday, shouldEnforceScreenTime } from '@/services/screenTime';

/** Why more time would change nothing today. */
function uselessnessOf({ profile }: LinkedChild): string | undefined {
  const settings = settingsOfToday(profile.parental_settings);
  // Comes before the check of the day, because without an enforced limit the active days make no
  // difference.
  if (!shouldEnforceScreenTime(settings)) return 'Aucune limite active : il n’y a rien à prolonger.';
  return isScreenTimeActiveDay(settings.active_days) ? undefined : 'Journée hors plage : Korvel reste fermé.';
}

/** Fifteen minutes more for today, on top of those already granted. `success` says so. */
export function useBonusGrant(child: LinkedChild, guardianEmail: string, success: [title: string, message: string]) {
  const { run, isBusy } = useCommand();
  const useless = uselessnessOf(child);
  const grant = () =>
    run('Impossible d’accorder le bonus', async () => {
      // Awaited before the notice, so that a grant that fails is never announced as done.
      await parentPortalService.grantScreenTimeBonus(child.uid, guardianEmail, UNLOCK_MINUTES);
      showDone(...success);
    });
  // Granting takes both a guardian's address and a day on which the bonus has an effect.
  return { grant, isGranting: isBusy, useless, isAvailable: guardianEmail !== '' && !useless };
}

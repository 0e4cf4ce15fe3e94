/*
 * Gives a convocation's screen its commands: answering, reporting an absence with its reason,
 * reminding, sharing, and locking the match report. Answers and reminders go through one runner
 * and the report's lock through another, so each has its own busy flag. The text of the reason
 * lives here until a refusal has been stored.
 */
import { useState } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { showDone } from '@/core/passingNotice';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { plural } from '@/i18n/format';
import { korvelHaptics } from '@/motion/haptics';
import { showMessage } from '@/platform/dialog';
import { share } from '@/platform/share';
import { NOBODY_TO_REMIND } from '@/services/events/pendingConvocations';
import { teamEventsService } from '@/services/events/teamEventsService';
import { buildConvocationShareMessage } from './convocationTexts';

export type ConvocationCommands = ReturnType<typeof useConvocationCommands>;

/**
 * The count returned by the service decides the feedback: zero opens a message, while any other
 * number is named in a passing notice.
 */
async function remind(eventId: string): Promise<void> {
  const count = await teamEventsService.sendReminders(eventId);
  if (count === 0) void showMessage('Relance', NOBODY_TO_REMIND);
  else showDone('Relance envoyée', `${count} ${plural(count, 'joueur')} ${plural(count, 'relancé')} par notification.`);
}

/**
 * The commands of a convocation's screen. None reloads anything, because the screen listens to the
 * event.
 */
export function useConvocationCommands(event: TeamEvent) {
  const { profile, isAdmin } = useAuth();
  const [reason, setReason] = useState('');
  const [isAskingReason, setAskingReason] = useState(false);
  const { run, isBusy } = useCommand();
  // A second runner, so that isLocking doesn't reflect an answer being sent, nor isBusy a change
  // of the lock.
  const { run: runLock, isBusy: isLocking } = useCommand();

  function handleRsvp(answer: RsvpAnswer): void {
    if (!profile) return;
    // A refusal takes two calls: the first only reveals the field for the reason, the second sends
    // it. Other answers are sent at once.
    if (answer === 'no' && !isAskingReason) {
      setAskingReason(true);
      return;
    }
    void run('Réponse impossible.', async () => {
      // The reason is optional: one made of spaces is sent as undefined.
      if (answer !== 'no') await teamEventsService.updateRsvp(event.id, profile.uid, answer);
      else await teamEventsService.updateRsvpWithReason(event.id, profile.uid, answer, reason.trim() || undefined);
      // Reached only after the answer was stored, so a failure gives no haptic confirmation and
      // keeps the typed reason.
      korvelHaptics.rsvpConfirm();
      if (answer !== 'no') return;
      setAskingReason(false);
      setReason('');
    });
  }

  const toggleReportLock = () =>
    runLock('Action impossible. Réessayez.', async () => {
      // The new state is the opposite of what the event shows now: no date of finalization gives
      // true, an existing one gives false.
      const finalized = !event.match_report_finalized_at;
      if (profile) await teamEventsService.setMatchReportFinalized(event.id, finalized, { user: profile, isAdmin });
    });

  return {
    isBusy,
    handleRsvp,
    absence: { isAskingReason, reason, setReason },
    handleReminder: () => run('Relance impossible.', () => remind(event.id)),
    shareConvocation: () => bestEffort('[events] share', () => share({ message: buildConvocationShareMessage(event) })),
    toggleReportLock,
    isLocking,
  };
}

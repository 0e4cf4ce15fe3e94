/*
 * Asks for a reason, calls the event off with it, then cancels the friendly match tied to the
 * event, and closes. The order matters: the other club's match is touched only once the event's
 * own cancellation has gone through.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { ReasonDialog } from '@/design/windows/ReasonDialog';
import { showMessage } from '@/platform/dialog';
import { teamEventsService } from '@/services/events/teamEventsService';
import { friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import { formatCalendarDate } from '@/services/seasonCalendar';

interface Props {
  event: TeamEvent;
  visible: boolean;
  onClose: () => void;
}

/** A friendly falls with its convocation: otherwise the other club would travel for nothing. */
async function callOffFriendly({ friendly_match_id, club_id, organizer_uid }: TeamEvent): Promise<void> {
  // The event is already called off at this point. A failure that left this function would skip
  // onClose and be handled as a failed cancellation, so it becomes a message that tells the user
  // what remains to be done by hand.
  try {
    const match = friendly_match_id ? await friendlyMatchesService.getById(friendly_match_id) : null;
    // A match in any other status is left as it is. An event without a club acts under its
    // organizer's uid instead.
    if (match?.status === 'ACCEPTED') await friendlyMatchesService.cancelMatch(match, club_id ?? organizer_uid);
  } catch (failure) {
    console.warn('[events] callOffFriendly:', failure);
    void showMessage('Match amical', 'L’autre club n’a pas pu être prévenu. Annulez aussi le match dans « Amicaux ».');
  }
}

/** Calls an event off, once it is known why: everybody who might have come reads the reason. */
export function CallOffDialog({ event, visible, onClose }: Props) {
  const { profile, isAdmin } = useAuth();
  const { run, isBusy } = useCommand();
  const callOff = (reason: string) =>
    run('Annulation impossible.', async () => {
      // When this throws, the friendly stays untouched and the dialog stays open for another try.
      if (profile) await teamEventsService.callOff(event.id, reason, { user: profile, isAdmin });
      await callOffFriendly(event);
      onClose();
    });
  return (
    <ReasonDialog
      visible={visible}
      title="Annuler l’événement"
      text={`${event.title} · ${formatCalendarDate(event.starts_at)}. Les convoqués et les parents seront prévenus${event.friendly_match_id ? ', ainsi que l’autre club' : ''}.`}
      label="Motif"
      placeholder="Ex. terrain impraticable"
      missing="Indiquez le motif de l’annulation."
      maxLength={150}
      cancel="Revenir"
      confirm="Confirmer l’annulation"
      isBusy={isBusy}
      onClose={onClose}
      onConfirm={callOff}
    />
  );
}

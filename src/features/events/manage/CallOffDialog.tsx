import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { ReasonDialog } from '@/design/windows/ReasonDialog';
import { teamEventsService } from '@/services/events/teamEventsService';
import { formatCalendarDate } from '@/services/seasonCalendar';

interface Props {
  event: TeamEvent;
  visible: boolean;
  onClose: () => void;
}

/** Calls an event off, once it is known why: everybody who might have come reads the reason. */
export function CallOffDialog({ event, visible, onClose }: Props) {
  const { profile, isAdmin } = useAuth();
  const { run, isBusy } = useCommand();
  const callOff = (reason: string) =>
    run('Annulation impossible.', async () => {
      if (profile) await teamEventsService.callOff(event.id, reason, { user: profile, isAdmin });
      onClose();
    });
  return (
    <ReasonDialog
      visible={visible}
      title="Annuler l’événement"
      text={`${event.title} · ${formatCalendarDate(event.starts_at)}. Les convoqués et les parents seront prévenus.`}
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

import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { useCommand } from '@/core/useCommand';
import { korvelHaptics } from '@/motion/haptics';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentPortalService } from '@/services/guardians/parentPortalService';

export interface ChildEvents {
  events: readonly TeamEvent[];
  loading: boolean;
  error?: unknown;
  refresh: () => Promise<void>;
  answer: (eventId: string, answer: RsvpAnswer) => Promise<void>;
  isAnswering: (eventId: string) => boolean;
}

/** A child's events, live, and the parent's answers in the child's name. */
export function useChildEvents(child: Pick<LinkedMinor, 'uid' | 'display_name'> | undefined): ChildEvents {
  const { events, loading, error, isLive, refresh } = useLiveTeamEvents(child?.uid);
  const { run, isRowBusy } = useCommand();
  // Brothers and sisters may be invited to the same event.
  const rowOf = (eventId: string) => `${child?.uid}/${eventId}`;
  const answer = (eventId: string, given: RsvpAnswer) =>
    run({ row: rowOf(eventId), title: 'Présence', fallback: 'Impossible d’enregistrer la réponse.' }, async () => {
      if (!child) return;
      await parentPortalService.updateChildRsvp(child.uid, eventId, given, { childName: child.display_name });
      korvelHaptics.rsvpConfirm();
      if (!isLive) await refresh();
    });
  return { events, loading, error, refresh, answer, isAnswering: eventId => isRowBusy(rowOf(eventId)) };
}

/*
 * Gives screens a child's events together with the means to answer them in the child's name. An
 * answer is saved as a command tracked per child and event, then confirmed by a haptic and, if one
 * was given, a callback. useChildEvents builds on this for a single child and decides whether that
 * callback has to reload.
 */
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { useCommand } from '@/core/useCommand';
import { korvelHaptics } from '@/motion/haptics';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentPortalService } from '@/services/guardians/parentPortalService';

type Child = Pick<LinkedMinor, 'uid' | 'display_name'>;

/** The parent's answers in a child's name. Brothers and sisters may be invited to the same event. */
export function useChildAnswers(onAnswered?: () => unknown) {
  const { run, isRowBusy } = useCommand();
  // Child and event together make the key, so "u1/e9" can be busy while "u2/e9" isn't.
  const rowOf = (childUid: string, eventId: string) => `${childUid}/${eventId}`;
  const answer = ({ uid, display_name: childName }: Child, eventId: string, given: RsvpAnswer) =>
    run({ row: rowOf(uid, eventId), title: 'Présence', fallback: 'Impossible d’enregistrer la réponse.' }, async () => {
      // The order matters: if this write fails, neither the haptic nor the callback runs, so
      // nothing confirms an answer that wasn't saved.
      await parentPortalService.updateChildRsvp(uid, eventId, given, { childName });
      korvelHaptics.rsvpConfirm();
      await onAnswered?.();
    });
  return { answer, isAnswering: (childUid: string, eventId: string) => isRowBusy(rowOf(childUid, eventId)) };
}

export interface ChildEvents {
  events: readonly TeamEvent[];
  /** Until their day has passed. */
  calledOff: readonly TeamEvent[];
  loading: boolean;
  error?: unknown;
  refresh: () => Promise<void>;
  answer: (eventId: string, answer: RsvpAnswer) => Promise<void>;
  isAnswering: (eventId: string) => boolean;
}

/** A child's events, live, and the parent's answers in the child's name. */
export function useChildEvents(child: Child | undefined): ChildEvents {
  const { events, calledOff, loading, error, isLive, refresh } = useLiveTeamEvents(child?.uid);
  // Live events bring the new answer by themselves; otherwise the list has to be fetched again to
  // show it.
  const { answer, isAnswering } = useChildAnswers(isLive ? undefined : refresh);
  return {
    events,
    calledOff,
    loading,
    error,
    refresh,
    // Without a child this resolves and saves nothing.
    answer: async (eventId, given) => child && answer(child, eventId, given),
    isAnswering: eventId => isAnswering(child?.uid ?? '', eventId),
  };
}

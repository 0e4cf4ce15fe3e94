/*
 * Splits a user's events into the lists of the convocations page and sends the answers. Events
 * come from useLiveTeamEvents and are sorted by the clock and by convocationsOf; an answer leaves
 * through the caller's send function and comes back as a changed event.
 */
import { useMemo } from 'react';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { useCommand } from '@/core/useCommand';
import { korvelHaptics } from '@/motion/haptics';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { convocationsOf, isInMatchWindow } from '@/services/events/eventRules';

export type SendAnswer = (eventId: string, answer: RsvpAnswer) => Promise<void>;

/** A user's events, live, and the one-tap RSVP. */
export function useConvocations(uid: string | undefined, send: SendAnswer) {
  const { events, loading, error, isLive, refresh } = useLiveTeamEvents(uid);
  const lists = useMemo(() => {
    // An event stays while it runs: that is when people are late and the roll is called.
    const current = events.filter(event => event.starts_at > now() || isInMatchWindow(event));
    const own = convocationsOf(current, uid ?? '');
    // Takes whatever is neither to answer nor to come, past events included. The comparison is by
    // reference, so convocationsOf has to return the very objects it was given.
    const otherEvents = events.filter(
      event => !own.pendingConvocations.includes(event) && !own.myUpcomingEvents.includes(event),
    );
    return { ...own, otherEvents };
  }, [events, uid]);

  const { run, isRowBusy } = useCommand();
  const onRsvp = (eventId: string, answer: RsvpAnswer) =>
    run({ row: eventId, fallback: 'Réponse impossible.' }, async () => {
      // Awaited first: if sending fails, the confirming vibration and the reload are skipped, and
      // the error goes to run.
      await send(eventId, answer);
      korvelHaptics.rsvpConfirm();
      // Without live updates, the events must be read again for the new answer to show.
      if (!isLive) await refresh();
    });
  return { ...lists, loading, error, refresh, isAnswering: isRowBusy, onRsvp };
}

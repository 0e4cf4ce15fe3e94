import { useMemo } from 'react';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { showFailure } from '@/core/useCommand';
import { useOnce } from '@/core/useOnce';
import { korvelHaptics } from '@/motion/haptics';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { convocationsOf, isInMatchWindow } from '@/services/events/eventRules';

export type SendAnswer = (eventId: string, answer: RsvpAnswer) => Promise<void>;

/** A person's events as they change, and the one-tap answer. */
export function useConvocations(uid: string | undefined, send: SendAnswer) {
  const { events, loading, error, isLive, refresh } = useLiveTeamEvents(uid);
  const lists = useMemo(() => {
    // An event stays while it runs: that is when people are late and the roll is called.
    const current = events.filter(event => event.starts_at > now() || isInMatchWindow(event));
    const own = convocationsOf(current, uid ?? '');
    const otherEvents = events.filter(
      event => !own.pendingConvocations.includes(event) && !own.myUpcomingEvents.includes(event),
    );
    return { ...own, otherEvents };
  }, [events, uid]);

  const [onRefresh, refreshing] = useOnce(refresh);
  const [onRsvp, rsvpBusy] = useOnce(async (eventId: string, answer: RsvpAnswer) => {
    try {
      await send(eventId, answer);
      korvelHaptics.rsvpConfirm();
    } catch (failure) {
      showFailure(failure, { fallback: 'Réponse impossible.' });
    }
    if (!isLive) await refresh();
  });
  return { ...lists, loading, error, refreshing, onRefresh, rsvpBusy, onRsvp };
}

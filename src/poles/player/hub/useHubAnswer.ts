import { noNetwork } from '@/core/backend/failures';
import { useCommand } from '@/core/useCommand';
import type { GivenAnswer } from '@/features/events/components/AnswerRow';

/** The commands of events are half as heavy as the hub itself, so the first screen doesn't wait for them. */
const loadTeamEventsService = () =>
  import('@/services/events/teamEventsService').then(
    ({ teamEventsService }) => teamEventsService,
    () => Promise.reject(noNetwork()),
  );

/** One tap answers a convocation. `refresh` then reads the events again, and never rejects. */
export function useHubAnswer(uid: string, refresh: () => Promise<void>) {
  const { run, isBusy } = useCommand();
  const answer = (eventId: string, given: GivenAnswer) =>
    run({ title: 'Présence', fallback: 'Impossible d’enregistrer la réponse.' }, async () => {
      try {
        await (await loadTeamEventsService()).updateRsvp(eventId, uid, given);
      } finally {
        // The answer can be stored even when joining the team's conversation fails after it.
        await refresh();
      }
    });
  return { answer, isBusy };
}

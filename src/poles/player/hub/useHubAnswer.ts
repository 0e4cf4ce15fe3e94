import { useState } from 'react';
import { useCommand } from '@/core/useCommand';
import { teamEventsService } from '@/services/events/teamEventsService';
import type { PlayerChoice } from './components/PlayerRsvpChoiceRow';

/** One tap answers a convocation. `refresh` then reads the events again, and never rejects. */
export function useHubAnswer(uid: string, refresh: () => Promise<void>) {
  const { run } = useCommand();
  const [sending, setSending] = useState<PlayerChoice>();
  const answer = (eventId: string, chosen: PlayerChoice) =>
    run({ title: 'Présence', fallback: 'Impossible d’enregistrer la réponse.' }, async () => {
      setSending(chosen);
      try {
        await teamEventsService.updateRsvp(eventId, uid, chosen);
      } finally {
        // The answer can be stored even when joining the team's conversation fails after it.
        await refresh();
        setSending(undefined);
      }
    });
  return { answer, sending };
}

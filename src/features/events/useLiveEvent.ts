import { useEffect, useState } from 'react';
import { isRefusal } from '@/core/backend/failures';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { teamEventsService } from '@/services/events/teamEventsService';

type Answer =
  | { status: 'loading' }
  | { status: 'failed'; error: unknown }
  /** Without an event when there is none. With an error while what is shown may be behind. */
  | { status: 'ready'; event: TeamEvent | undefined; error?: unknown };

export type LiveEvent = Answer & { retry: () => void };

const LOADING: Answer = { status: 'loading' };

/** A lost network leaves what is on the screen; a lost right takes it away. */
const afterFailure = (before: Answer, error: unknown): Answer =>
  before.status === 'ready' && !isRefusal(error) ? { ...before, error } : { status: 'failed', error };

/** One event as it stands, whoever changes it. Another event or account starts afresh. */
export function useLiveEvent(eventId: string): LiveEvent {
  const question = JSON.stringify([eventId, useAuth().profile?.uid]);
  const [shown, show] = useState({ question, answer: LOADING });
  const [attempt, setAttempt] = useState(0);
  if (shown.question !== question) show({ question, answer: LOADING });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt listens anew
  useEffect(
    () =>
      teamEventsService.follow(
        eventId,
        event => show({ question, answer: { status: 'ready', event } }),
        error => show(({ answer }) => ({ question, answer: afterFailure(answer, error) })),
      ),
    [eventId, question, attempt],
  );

  const retry = () => {
    if (shown.answer.status === 'failed') show({ question, answer: LOADING });
    setAttempt(attempt + 1);
  };
  return { ...(shown.question === question ? shown.answer : LOADING), retry };
}

import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { type Listener, useLive } from '@/core/useLive';
import { teamEventsService } from '@/services/events/teamEventsService';

const followEvent = ({ onChange, onFailure }: Listener<TeamEvent | undefined>, eventId: string, _viewerUid?: string) =>
  teamEventsService.follow(eventId, onChange, onFailure);

/** One event as it changes; the value is undefined when there is no such event. Another account starts afresh. */
export const useLiveEvent = (eventId: string) => useLive(followEvent, eventId, useAuth().profile?.uid);

import { createReadings } from '@/core/readings';
import type { TeamEvent } from '@/core/records/teamEvent';
import { eventLists } from '../events/eventLists';

const events = createReadings<TeamEvent[]>();

/** Apart from the other calendar readings, because first screens need no more than this one. */
export const teamEventsReading = (uid?: string, clubId?: string) =>
  events([uid, clubId], () => (uid ? eventLists.listForUser(uid, clubId) : eventLists.listUpcoming()));

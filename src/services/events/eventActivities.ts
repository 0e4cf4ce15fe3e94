/** Carries an event into the journals of its players. Neither step ever fails the command that it follows. */
import { callFunction } from '@/core/backend/functions';
import { bestEffort } from '@/core/bestEffort';
import type { TeamEvent } from '@/core/records/teamEvent';
import { playerActivityService } from '../activities/playerActivityService';

export const syncPlayerActivityFromEvent = (event: TeamEvent, uid: string): Promise<void> =>
  bestEffort('[teamEvents] syncPlayerActivityFromEvent', () => playerActivityService.syncFromTeamEvents(uid, [event]));

export async function syncTeamEventActivitiesOnServer(eventId: string): Promise<void> {
  // The journals also catch up by themselves when they are opened.
  await callFunction('syncTeamEventActivities', { eventId }, 'europe-west1').catch(() => {});
}

/** First these players from the device, then everybody else from the server. */
export async function syncActivities(event: TeamEvent, uids: readonly string[]): Promise<void> {
  await Promise.all([...new Set(uids)].map(uid => syncPlayerActivityFromEvent(event, uid)));
  await syncTeamEventActivitiesOnServer(event.id);
}

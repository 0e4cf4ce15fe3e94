/** Tells drivers what others have changed about their car. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { notify } from '../notices/notify';

type Event = Pick<TeamEvent, 'id' | 'title'>;

/** True when a notice is on its way to each of them. */
async function tell(uids: readonly string[], eventId: string, body: string): Promise<boolean> {
  const data = { type: 'carpool_seat', eventId } as const;
  const { push } = await notify({ push: { recipient_uids: uids, title: 'Covoiturage', body, data } });
  return push === uids.length;
}

export const carpoolNotices = {
  tellDesignatedDrivers: (event: Event, driverUids: readonly string[]): Promise<boolean> =>
    tell(driverUids, event.id, `Vous êtes désigné chauffeur : ${event.title}. Indiquez vos places et le rendez-vous.`),

  tellDriverOfSeat: (event: Event, driverUid: string, passengerName: string): Promise<boolean> =>
    tell([driverUid], event.id, `${passengerName} monte avec vous : ${event.title}.`),
};

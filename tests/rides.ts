import type { PlainRecord } from '../backend/server/documents/records.ts';
import { storeEvent } from './events';
import { childOf } from './families';
import type { Kit } from './kit';

/** Cars, seats and messages bear their writer's own name: `kit.signIn('player', LEA)` may write those below. */
export const LEA = { display_name: 'Léa' };

export const car = (driver_uid: string, over: PlainRecord = {}): PlainRecord => ({
  driver_uid,
  driver_name: LEA.display_name,
  seats: 2,
  volunteered: true,
  passengers: [],
  ...over,
});

export const seat = (uid: string): PlainRecord => ({ uid, name: LEA.display_name });

export const KICK_OFF = new Date('2099-03-14T14:00:00Z');

/** The event "derby" of the club of Lyon, under a checked coach. */
export function storeDerby(kit: Kit, invitee_uids: string[], over: PlainRecord = {}): void {
  storeEvent(kit, 'derby', {
    title: 'Derby',
    event_type: 'friendly',
    starts_at: KICK_OFF,
    invitee_uids,
    ...over,
  });
}

/** What makes a player of the kit a child of the club of Lyon, under this guardian. */
export const clubChildOf = (email: string): PlainRecord => ({
  ...childOf({ email }),
  profile: { age: 12, club_id: 'lyon' },
});

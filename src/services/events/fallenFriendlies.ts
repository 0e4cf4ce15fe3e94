/** A friendly that is called off takes the convocations of both clubs with it. */
import { serverTimestamp, type Transaction } from 'firebase/firestore';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { isCalledOff } from './comingEvents';
import { convocationId, findConvocation, isTaken } from './eventCreation';
import { teamEvents } from './eventRecords';

/** The access rules let a club write this on the other's event, whose players read it. */
const REASON = 'Le match amical est annulé.';

/** That of the other club can't be read, but its id tells whether there is one. */
async function convocationOf(matchId: string, clubId: string): Promise<string[]> {
  const event = { matchId, clubId };
  const known = await findConvocation(event);
  if (known) return isCalledOff(known) ? [] : [known.id];
  return (await isTaken(convocationId(event))) ? [convocationId(event)] : [];
}

/** The events' ids. */
export async function convocationsOfFriendly(match: FriendlyMatch): Promise<string[]> {
  const clubs = [match.requester_club_id, match.opponent_club_id].filter(club => club !== undefined);
  return (await Promise.all(clubs.map(club => convocationOf(match.id, club)))).flat();
}

/** In the transaction that calls the friendly off, which is what gives the right. */
export function callOffConvocations(tx: Transaction, eventIds: readonly string[]): void {
  for (const id of eventIds)
    tx.update(teamEvents.at(id), {
      cancelled_at: serverTimestamp(),
      cancellation_reason: REASON,
      updated_at: serverTimestamp(),
    });
}

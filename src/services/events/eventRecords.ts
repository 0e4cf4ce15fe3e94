/** The collection `team_events`, and the transaction through which an event is changed. */
import { serverTimestamp, type Transaction } from 'firebase/firestore';
import { backendClient } from '@/core/backend/app';
import { isRefusal } from '@/core/backend/failures';
import { RecordSet } from '@/core/backend/recordSet';
import { stripUndefinedDeep } from '@/core/backend/stripUndefinedDeep';
import { transact } from '@/core/backend/writes';
import { type TeamEvent, teamEventFromFirestore } from '@/core/records/teamEvent';
import { turns } from '@/core/turns';
import { isCalledOff } from './comingEvents';
import { assertTeamEventManageAccess, NOT_INVITED, NOT_STAFF, type TeamEventActor } from './eventAccess';

export const EVENTS = 'team_events';
export const teamEvents = new RecordSet(EVENTS, teamEventFromFirestore);

/** Keyed by field name, or by `entryOf` for a map's entry. Undefined inside a value is left out. */
export type EventFields = Record<string, unknown>;
/**
 * Checks the freshly read record and returns what to write, if anything. It may run more than once.
 */
type Change = (event: TeamEvent, tx: Transaction) => EventFields | undefined | Promise<EventFields | undefined>;

/** The path of one person's entry in a map; an id with a dot in it would lead somewhere else. */
export function entryOf(map: keyof TeamEvent, key: string): string {
  if (!/^[^.~*/[\]]+$/.test(key)) throw new Error('Identifiant invalide.');
  return `${map}.${key}`;
}

/**
 * A caller who may not even read the event gets `refusal` too, like those who are refused after
 * reading it.
 */
export async function openEvent(tx: Transaction, eventId: string, refusal: string): Promise<TeamEvent> {
  const event = await teamEvents.getIn(tx, eventId).catch(failure => {
    throw isRefusal(failure) ? new Error(refusal, { cause: failure }) : failure;
  });
  if (!event) throw new Error('Événement introuvable');
  return event;
}

export function assertStillOn(event: TeamEvent): void {
  if (isCalledOff(event)) throw new Error('Cet événement est annulé.');
}

const getTurns = backendClient(() => new Map<string, ReturnType<typeof turns>>());

/** This device's changes arrive in their order: a report validated right after the final whistle must not lock it out. */
function inTurn<Result>(eventId: string, work: () => Promise<Result>): Promise<Result> {
  const known = getTurns();
  const next = known?.get(eventId) ?? turns();
  known?.set(eventId, next);
  return next(work);
}

/**
 * One transaction on the fresh record. Returns the event as it was before the change. Nothing changes an event that was
 * called off any more.
 */
export const changeEvent = (eventId: string, change: Change, refusal = NOT_INVITED): Promise<TeamEvent> =>
  inTurn(eventId, () =>
    transact(async tx => {
      const event = await openEvent(tx, eventId, refusal);
      assertStillOn(event);
      const fields = await change(event, tx);
      if (fields) tx.update(teamEvents.at(eventId), { ...stripUndefinedDeep(fields), updated_at: serverTimestamp() });
      return event;
    }),
  );

/** The same for a staff command, behind the right to manage the event. */
export const manageEvent = (
  eventId: string,
  { user, isAdmin }: TeamEventActor,
  change: Change,
  { allowWhenReportLocked = false } = {},
): Promise<TeamEvent> =>
  changeEvent(
    eventId,
    (event, tx) => {
      assertTeamEventManageAccess(event, user, { isAdmin, allowWhenReportLocked });
      return change(event, tx);
    },
    NOT_STAFF,
  );

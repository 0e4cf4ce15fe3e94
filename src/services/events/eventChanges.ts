/** Changes an event's plan, or calls it off, and tells those who count on it. */
import { serverTimestamp } from 'firebase/firestore';
import { readStanding } from '@/core/accounts/standing';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { storedOpponentOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { isCheckedStaff } from '@/core/roles';
import { now } from '@/core/time';
import { closeLiveTripsOf } from '../carpool/liveTripWrites';
import { tell } from '../notices/tell';
import { eventCalledOff, eventChanged } from '../notices/whoHears';
import { isOver, PAST_DATE } from './comingEvents';
import { assertTeamEventManageAccess, NOT_STAFF, type TeamEventActor } from './eventAccess';
import { assertStillOn, manageEvent, openEvent, teamEvents } from './eventRecords';
import { countRsvpYes } from './eventRules';
import { teamChatService } from './teamGroupThreads';

const REVISED = [
  'title',
  'description',
  'starts_at',
  'ends_at',
  'city',
  'location_label',
  'opponent_name',
  'match_side',
  'meeting_at',
  'max_participants',
  'categories',
] as const;

/** People may have to come at another time, or elsewhere. */
const MOVING: readonly string[] = ['starts_at', 'city', 'location_label', 'match_side', 'meeting_at'];

/** What is left out stays. An empty text clears an optional one, and 0 the limit of participants. */
export type EventRevision = Partial<Pick<TeamEvent, Exclude<(typeof REVISED)[number], 'meeting_at'>>> & {
  /** Null for none. */
  meeting_at?: Date | null;
};

/** Children read an event's texts, and those of checked staff also reach other clubs' children. */
async function assertMayRewrite(event: TeamEvent, { user, isAdmin }: TeamEventActor): Promise<void> {
  if (isAdmin || user.uid === event.organizer_uid || isCheckedStaff(user)) return;
  if ((await readStanding(event.organizer_uid)).isCheckedStaff)
    throw new Error(
      'Cet événement est organisé par un membre vérifié du staff (badge vert) : seul un membre vérifié peut le modifier ou l’annuler.',
    );
}

function revised(event: TeamEvent, revision: EventRevision): TeamEvent {
  const { title, description, starts_at, ends_at, city, location_label, max_participants, categories } = revision;
  const start = starts_at ?? event.starts_at;
  // An event that moves keeps its length.
  const moved = (date?: Date) => date && new Date(date.getTime() + start.getTime() - event.starts_at.getTime());
  const optional = (text: string | undefined, before?: string) =>
    text === undefined ? before : text.trim() || undefined;
  return {
    ...event,
    title: title?.trim() || event.title,
    description: optional(description, event.description),
    starts_at: start,
    ends_at: ends_at ?? moved(event.ends_at),
    opponent_name: optional(revision.opponent_name, storedOpponentOf(event)),
    match_side: revision.match_side ?? event.match_side,
    meeting_at: revision.meeting_at === undefined ? moved(event.meeting_at) : (revision.meeting_at ?? undefined),
    city: city?.trim() || event.city,
    location_label: optional(location_label, event.location_label),
    max_participants: (max_participants ?? event.max_participants) || undefined,
    categories: categories ?? event.categories,
  };
}

const differs = (before: TeamEvent, after: TeamEvent) => (field: (typeof REVISED)[number]) =>
  JSON.stringify(before[field]) !== JSON.stringify(after[field]);

function assertPossible(before: TeamEvent, { starts_at, ends_at, meeting_at }: TeamEvent): void {
  if ([starts_at, ends_at, meeting_at].some(date => Number.isNaN(date?.getTime()))) throw new Error('Date invalide.');
  if (starts_at <= now() && starts_at.getTime() !== before.starts_at.getTime()) throw new Error(PAST_DATE);
  if (ends_at && ends_at <= starts_at) throw new Error('La fin doit suivre le début.');
}

/** The event's conversation is named after it, and leaves the inboxes with it. There is one once somebody comes. */
export const refreshGroup = (eventId: string): Promise<void> =>
  bestEffort('[teamEvents] refreshGroup', async () => {
    const event = await teamEvents.get(eventId);
    if (event && countRsvpYes(event) > 0) await teamChatService.ensureTeamThread(event);
  });

/**
 * Answers, cars and preparation stay. A new time or place is told to everybody who hasn't declined. Returns the event if it
 * has moved, and is still to come.
 */
async function revise(eventId: string, revision: EventRevision, actor: TeamEventActor): Promise<TeamEvent | undefined> {
  let move: { before: TeamEvent; after: TeamEvent } | undefined;
  await manageEvent(eventId, actor, async stored => {
    const event = { ...stored, opponent_name: storedOpponentOf(stored) };
    const after = revised(event, revision);
    const changed = REVISED.filter(differs(event, after));
    // A retry after a lost response finds its own change, and still has to tell of it.
    if (changed.length === 0) return undefined;
    await assertMayRewrite(event, actor);
    assertPossible(event, after);
    const isMove = changed.some(field => MOVING.includes(field));
    move = isMove ? { before: event, after } : undefined;
    const fields = Object.fromEntries(changed.map(field => [field, after[field] ?? null]));
    // The scoreboard's own name for the opponent would hide the new one.
    const isScored = stored.live_state?.opponent_name && changed.includes('opponent_name');
    return { ...fields, ...(isScored && { 'live_state.opponent_name': fields.opponent_name }) };
  });
  void refreshGroup(eventId);
  if (!move || isOver(move.after)) return undefined;
  await tell(eventChanged(move.before, move.after));
  return move.after;
}

/** The event stays, marked as called off, until its day has passed. Whoever might still have come is told why. */
async function callOff(eventId: string, reason: string, actor: TeamEventActor): Promise<void> {
  const cancellation_reason = reason.trim();
  if (!cancellation_reason) throw new Error('Indiquez le motif de l’annulation.');
  const event = await transact(async tx => {
    const event = await openEvent(tx, eventId, NOT_STAFF);
    assertTeamEventManageAccess(event, actor.user, actor);
    // The same reason: this is a retry after a lost response, and nobody has been told yet.
    if (event.cancellation_reason === cancellation_reason) return event;
    assertStillOn(event);
    if (isOver(event)) throw new Error('Cet événement est terminé.');
    await assertMayRewrite(event, actor);
    closeLiveTripsOf(tx, event);
    const stamp = serverTimestamp();
    tx.update(teamEvents.at(eventId), { cancelled_at: stamp, cancellation_reason, updated_at: stamp });
    return event;
  });
  void refreshGroup(eventId);
  // Awaited: people who close the application now would leave others in front of a closed gate.
  await tell(eventCalledOff(event, cancellation_reason));
}

export const eventChanges = { revise, callOff };

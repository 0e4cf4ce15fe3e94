/** New events: a single one, a weekly series, and a club's convocation to a friendly. */
import { limit, serverTimestamp, where } from 'firebase/firestore';
import { isCallerChecked } from '@/core/accounts/standing';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { requireDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import { transact } from '@/core/backend/writes';
import type { TeamEvent } from '@/core/records/teamEvent';
import { addDays, now, startOfDay } from '@/core/time';
import { notifyGuardiansForMinorInvitees } from '../notices/guardianNotices';
import { tell } from '../notices/tell';
import { convocation, teamConvoked } from '../notices/whoHears';
import { PAST_DATE } from './comingEvents';
import { explainMinorsLeftOut, invitableAmong, type OnMinorsLeftOut } from './eventReach';
import { teamEvents } from './eventRecords';
import { weeklyDates } from './weeklyDates';

export type TeamEventDraft = Pick<
  TeamEvent,
  | 'title'
  | 'description'
  | 'event_type'
  | 'organizer_uid'
  | 'organizer_name'
  | 'club_id'
  | 'club_name'
  | 'team_id'
  | 'tournament_id'
  | 'friendly_match_id'
  | 'competition_fixture_id'
  | 'starts_at'
  | 'ends_at'
  | 'city'
  | 'location_label'
  | 'invitee_uids'
  | 'max_participants'
  | 'reminder_hours_before'
  | 'opponent_name'
  | 'match_side'
  | 'meeting_at'
> &
  Partial<Pick<TeamEvent, 'categories'>>;

export interface FriendlyConvocationInput {
  matchId: string;
  clubId: string;
  clubName: string;
  organizerUid: string;
  organizerName: string;
  opponentName: string;
  matchSide?: TeamEvent['match_side'];
  startsAt: Date;
  city: string;
  locationLabel?: string;
  inviteeUids: string[];
  categories?: string[];
}

/** The document of a new event. */
export function newEventFields(draft: TeamEventDraft) {
  if ([draft.starts_at, draft.ends_at, draft.meeting_at].some(date => Number.isNaN(date?.getTime())))
    throw new Error('Date invalide.');
  return {
    title: draft.title.trim(),
    description: draft.description?.trim() || null,
    event_type: draft.event_type,
    organizer_uid: draft.organizer_uid,
    organizer_name: draft.organizer_name,
    club_id: draft.club_id || null,
    club_name: draft.club_name ?? null,
    team_id: draft.team_id ?? null,
    tournament_id: draft.tournament_id ?? null,
    friendly_match_id: draft.friendly_match_id ?? null,
    competition_fixture_id: draft.competition_fixture_id ?? null,
    starts_at: draft.starts_at,
    ends_at: draft.ends_at ?? null,
    city: draft.city.trim(),
    location_label: draft.location_label?.trim() || null,
    opponent_name: draft.opponent_name?.trim() || null,
    match_side: draft.match_side ?? null,
    meeting_at: draft.meeting_at ?? null,
    invitee_uids: draft.invitee_uids,
    max_participants: draft.max_participants ?? null,
    categories: draft.categories ?? [],
    reminder_hours_before: draft.reminder_hours_before ?? 24,
    rsvps: Object.fromEntries(draft.invitee_uids.map(uid => [uid, 'pending'])),
    rsvp_notes: {},
    attendance_marks: {},
    // Not always the organizer: whoever accepts a friendly also convokes the other club.
    created_by_uid: signedInAccount()?.uid ?? null,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  };
}

/** Not awaited: it takes a read and a write for each child. */
function tellGuardians(id: string, { invitee_uids, title, city, starts_at }: TeamEventDraft): void {
  void notifyGuardiansForMinorInvitees({ child_uids: invitee_uids, event: { id, title, city, starts_at } });
}

/** Nobody can still answer to what has begun. */
function convoke(id: string, draft: TeamEventDraft, lastOfSeries?: Date): void {
  if (draft.starts_at <= now()) return;
  void tell(convocation({ ...draft, id }, draft.invitee_uids, lastOfSeries));
  // A friendly's coaches have heard that it was accepted. A detection day is no team's.
  const isOfTeam = !draft.friendly_match_id && draft.event_type !== 'detection';
  if (isOfTeam) void tell(teamConvoked({ categories: [], ...draft, id }, lastOfSeries));
}

/** The draft with the invitees whom the caller may convoke, and the number of minors that this leaves out. */
async function admit(wanted: TeamEventDraft): Promise<{ draft: TeamEventDraft; leftOut: number }> {
  requireDb();
  if (wanted.event_type === 'detection' && !(await isCallerChecked()))
    throw new Error('Seul un membre vérifié du staff (badge vert) peut ouvrir une journée de détection.');
  const invitee_uids = await invitableAmong(wanted, wanted.invitee_uids);
  const [title, city] = [wanted.title.trim(), wanted.city.trim()];
  return {
    draft: { ...wanted, title, city, location_label: wanted.location_label?.trim(), invitee_uids },
    leftOut: wanted.invitee_uids.length - invitee_uids.length,
  };
}

/** Today's may have begun: a coach notes who is there. An earlier day is a slip, and would convoke people to the past. */
function assertNotPast({ starts_at }: TeamEventDraft): void {
  if (starts_at < startOfDay()) throw new Error(PAST_DATE);
}

async function create(wanted: TeamEventDraft, onLeftOut: OnMinorsLeftOut = explainMinorsLeftOut): Promise<string> {
  assertNotPast(wanted);
  const { draft, leftOut } = await admit(wanted);
  const { id } = await teamEvents.add(newEventFields(draft));
  tellGuardians(id, draft);
  convoke(id, draft);
  if (leftOut > 0) onLeftOut(leftOut);
  return id;
}

/** One id gives all of theirs, so that a retry finds them again. */
const seriesOf = (draft: TeamEventDraft, weeks: number, seriesId: string) =>
  weeklyDates(draft.starts_at, weeks).map((starts_at, week) => ({
    ...draft,
    id: `${seriesId.slice(0, -2)}${String(week).padStart(2, '0')}`,
    title: week === 0 ? draft.title : `${draft.title} (S+${week})`,
    starts_at,
    ends_at: draft.ends_at && addDays(draft.ends_at, 7 * week),
    meeting_at: draft.meeting_at && addDays(draft.meeting_at, 7 * week),
  }));

/** Stored in one step, so that a failure leaves no half of it. Each week has its own answers; people hear of it once. */
async function createWeeklyRecurrence(
  wanted: TeamEventDraft,
  weeks: number,
  onLeftOut: OnMinorsLeftOut = explainMinorsLeftOut,
): Promise<string[]> {
  assertNotPast(wanted);
  const { draft, leftOut } = await admit(wanted);
  const series = await teamEvents.addWith({ ...draft, weeks }, async seriesId => {
    const events = seriesOf(draft, weeks, seriesId);
    await transact(async tx => {
      const known = await Promise.all(events.map(({ id }) => teamEvents.getIn(tx, id)));
      if (known.some(Boolean)) return;
      for (const event of events) tx.set(teamEvents.at(event.id), newEventFields(event));
    });
    return events;
  });
  for (const event of series) tellGuardians(event.id, event);
  const [first, ...others] = series;
  if (first) convoke(first.id, first, others.at(-1)?.starts_at);
  if (leftOut > 0) onLeftOut(leftOut);
  return series.map(({ id }) => id);
}

/**
 * The caller can't read the other club's events, so a refusal means the id is taken: reading a free
 * id is allowed.
 */
export const isTaken = (id: string): Promise<boolean> =>
  transact(async tx => (await teamEvents.getIn(tx, id)) !== undefined).catch(failure => {
    if (!isRefusal(failure) || !signedInAccount()) throw failure;
    return true;
  });

export async function findConvocation({
  matchId,
  clubId,
}: Pick<FriendlyConvocationInput, 'matchId' | 'clubId'>): Promise<TeamEvent | undefined> {
  try {
    const [event] = await teamEvents.find(
      where('friendly_match_id', '==', matchId),
      where('club_id', '==', clubId),
      limit(1),
    );
    return event;
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
}

async function storeOnce(id: string, draft: TeamEventDraft): Promise<void> {
  try {
    const isNew = await transact(async tx => {
      if (await teamEvents.getIn(tx, id)) return false;
      tx.set(teamEvents.at(id), newEventFields(draft));
      return true;
    });
    if (!isNew) return;
    tellGuardians(id, draft);
    convoke(id, draft);
  } catch (failure) {
    if (!isRefusal(failure) || !(await isTaken(id))) throw failure;
  }
}

/**
 * Both clubs may convoke for each other at the same moment: a fixed id gives each club one event
 * per match.
 */
export const convocationId = ({ matchId, clubId }: Pick<FriendlyConvocationInput, 'matchId' | 'clubId'>): string =>
  `friendly_${matchId}_${clubId}`;

async function createFriendlyConvocation(
  input: FriendlyConvocationInput,
  onLeftOut: OnMinorsLeftOut = explainMinorsLeftOut,
): Promise<string | undefined> {
  if (input.inviteeUids.length === 0) return undefined;
  const known = await findConvocation(input);
  if (known) return known.id;
  const id = convocationId(input);
  const { draft, leftOut } = await admit({
    title: `Match amical vs ${input.opponentName}`,
    event_type: 'friendly',
    organizer_uid: input.organizerUid,
    organizer_name: input.organizerName,
    club_id: input.clubId,
    club_name: input.clubName,
    friendly_match_id: input.matchId,
    starts_at: input.startsAt,
    city: input.city,
    location_label: input.locationLabel,
    opponent_name: input.opponentName,
    match_side: input.matchSide,
    invitee_uids: input.inviteeUids,
    categories: input.categories,
  });
  const hasInvitees = draft.invitee_uids.length > 0;
  if (hasInvitees) await storeOnce(id, draft);
  if (leftOut > 0) onLeftOut(leftOut);
  return hasInvitees ? id : undefined;
}

export const eventCreation = { create, createWeeklyRecurrence, createFriendlyConvocation };

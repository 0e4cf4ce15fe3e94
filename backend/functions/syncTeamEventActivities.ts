/*
 * Writes one journal entry for each player who took part in a team event. The event is fetched
 * through managedEvent, which also settles who may manage it; the user ids are gathered from
 * marks, answers and line-up, and tookPart and playsIn then sift them. What remains is merged into
 * an existing entry or stored as a new one, so the function can run again as the event's data
 * grows.
 */
import type { Plain, PlainRecord } from '../server/documents/records.ts';
import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { isAdministrator, isCheckedStaff, refusal, signedIn } from './shared/rights.ts';
import { date, list, record, text } from './shared/stored.ts';
import { managedEvent } from './shared/teamEvents.ts';

const HOUR = 3_600_000;
const MATCHES = ['friendly', 'competition', 'tournament'];

/** A mark decides; without one, whoever is in the line-up of a match that is over, or said yes to a session that began. */
function tookPart(event: PlainRecord, uid: string, now: Date): boolean {
  // Any mark ends the question here: somebody marked with a value other than present or late did
  // not take part, even when the line-up names them.
  const mark = record(event.attendance_marks)[uid];
  if (mark) return mark === 'present' || mark === 'late';
  // Milliseconds since the start, negative before it. An event without a start date gives 0, which
  // counts as begun but not as over.
  const since = now.getTime() - (date(event.starts_at) ?? now).getTime();
  const inLineup = list(record(event.lineup).slots).some(slot => record(slot).uid === uid);
  const over =
    Boolean(event.match_report_finalized_at) || record(event.live_state).status === 'finished' || since > 2 * HOUR;
  if (inLineup && over) return true;
  // One hour into a friendly, a yes is enough, while a place in the line-up has to wait for the
  // end of the match or the two-hour mark.
  return record(event.rsvps)[uid] === 'yes' && since >= 0 && ['friendly', 'training'].includes(text(event.event_type));
}

/** Staff can put any id into a line-up or a list of marks. */
function playsIn({ invitee_uids, club_id }: PlainRecord, uid: string, player: PlainRecord): boolean {
  return list(invitee_uids).includes(uid) || (text(club_id) !== '' && record(player.profile).club_id === club_id);
}

/**
 * From 18:00 to 19:15 gives 75. A missing date, or an end that isn't after the start, gives 90.
 */
function minutesOf(event: PlainRecord): number {
  const [from, to] = [date(event.starts_at), date(event.ends_at)];
  const minutes = from && to ? Math.round((to.getTime() - from.getTime()) / 60_000) : 0;
  return minutes > 0 ? minutes : 90;
}

/**
 * Null means that the sheet says nothing, while 0 is a real value: zero minutes played stays 0 and
 * isn't replaced by the length of the event.
 */
const orNull = (value: Plain | undefined): Plain => (typeof value === 'number' ? value : null);

/** Brings the journals of all players up to date with an event; what a player added to an entry stays. */
export const syncTeamEventActivities: ServerFunction = (data, context) => {
  const eventId = new Input(data).id('eventId');
  const event = managedEvent(context, eventId);
  const { records, now } = context.backend;
  if (!isAdministrator(context) && !isCheckedStaff(records.get(`users/${signedIn(context).uid}`)))
    throw refusal('Seul un membre vérifié du staff peut remplir le journal des joueurs.');
  // The three sources overlap, and the set lets each player be handled once. A slot without a
  // player yields an empty id, which the loop skips.
  const known = new Set([
    ...Object.keys(record(event.attendance_marks)),
    ...Object.keys(record(event.rsvps)),
    ...list(record(event.lineup).slots).map(slot => text(record(slot).uid)),
  ]);
  for (const uid of known) {
    if (!uid || !tookPart(event, uid, now())) continue;
    const player = records.get(`users/${uid}`);
    if (player?.role !== 'player' || !playsIn(event, uid, player)) continue;
    const sheet = record(record(event.player_match_stats)[uid]);
    const played = {
      type: MATCHES.includes(text(event.event_type)) ? 'match' : 'training',
      date: date(event.starts_at) ?? now(),
      duration_min: orNull(sheet.minutes_played) ?? minutesOf(event),
      goals: orNull(sheet.goals),
      assists: orNull(sheet.assists),
      rating_self: orNull(sheet.rating),
      notes: text(event.title).trim() || null,
    };
    // Looked up by player and event, not by path, so an entry stored under another id is updated
    // too and not doubled.
    const [entry] = records.list(
      'player_activities',
      [
        ['player_uid', '==', uid],
        ['team_event_id', '==', eventId],
      ],
      { limit: 1 },
    );
    // Nulls are dropped for the update only: goals already in the entry survive a sheet that has
    // none. A new entry keeps its nulls.
    const yielded = Object.fromEntries(Object.entries(played).filter(([, value]) => value !== null));
    // The title stands in for notes until the player has written some.
    if (entry) records.update(entry.path, { ...yielded, notes: entry.data.notes ?? played.notes });
    else
      records.set(`player_activities/event_${eventId}_${uid}`, {
        ...played,
        player_uid: uid,
        source: 'team_event',
        team_event_id: eventId,
        created_at: now(),
      });
  }
  return {};
};

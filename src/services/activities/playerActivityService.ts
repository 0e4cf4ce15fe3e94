/**
 * A player's journal: what they log themselves, and entries derived from the team events that they
 * took part in.
 */
import { deleteField, FieldPath, limit, orderBy, type Transaction, where } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import { callFunction } from '@/core/backend/functions';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { ACTIVITY_REACTIONS, type PlayerActivity, playerActivityFromFirestore } from '@/core/records/playerActivity';
import { oneOf } from '@/core/records/read';
import type { TeamEvent } from '@/core/records/teamEvent';
import { activityChanges, activityPayload, completingChanges } from './activityPayload';
import { awaitsLog, buildActivityFromTeamEvent, type PlayerActivityDraft } from './activityRules';
import { type ProfileGalleries, resolveActivityThumbnail } from './activityThumbnail';

const NOT_FOUND = 'Activité introuvable';

const JOURNAL_SIZE = 50;
const ENTRIES_OF_A_DAY = 10;

const activities = new RecordSet('player_activities', playerActivityFromFirestore);

/** Newest first. Fails when the journal can't be read, so that nobody takes it for an empty one. */
const readJournal = (uid: string, max = JOURNAL_SIZE): Promise<PlayerActivity[]> =>
  activities.find(where('player_uid', '==', uid), orderBy('date', 'desc'), limit(max));

const listForPlayer = (uid: string, max?: number): Promise<PlayerActivity[]> =>
  orEmpty(readJournal(uid, max), '[playerActivityService] listForPlayer');

const ofTeamEvent = (uid: string, eventId: string) =>
  activities.find(where('player_uid', '==', uid), where('team_event_id', '==', eventId), limit(1));

const findByTeamEvent = async (uid: string, eventId: string): Promise<PlayerActivity | undefined> =>
  (await orEmpty(ofTeamEvent(uid, eventId), '[playerActivityService] findByTeamEvent'))[0];

async function requestAnalysis(activityId: string, force = false): Promise<void> {
  if (getDb()) await callFunction('analyzeActivityHighlight', { activityId, force }, 'europe-west1');
}

const analyse = (id: string) => bestEffort('[playerActivityService] auto analysis', () => requestAnalysis(id));

/** The event's entry that this log completes; without one, the log is an activity of its own. */
async function findEntryOf(log: PlayerActivityDraft): Promise<PlayerActivity | undefined> {
  if (log.type !== 'match' || log.team_event_id) return undefined;
  // Where the journal can’t be read, the next sync joins the two.
  const today = await listForPlayer(log.player_uid, ENTRIES_OF_A_DAY);
  return today.find(entry => awaitsLog(entry, log));
}

async function addTo(entry: PlayerActivity, log: PlayerActivityDraft): Promise<PlayerActivity> {
  await transact(async tx => {
    const stored = await activities.getIn(tx, entry.id);
    if (!stored) throw new Error(NOT_FOUND);
    // A repeated log finds itself there already.
    if (awaitsLog(stored, log)) tx.update(activities.at(entry.id), completingChanges(stored, log));
  });
  return { ...entry, video_url: log.video_url, thumbnail_url: log.thumbnail_url };
}

async function create(input: PlayerActivityDraft, galleries: ProfileGalleries = {}): Promise<string> {
  const entry = await findEntryOf(input);
  const logged = await (entry ? addTo(entry, input) : activities.add(activityPayload(input)));
  const { id, video_url: videoUrl, thumbnail_url } = logged;
  if (!videoUrl) return id;
  if (!thumbnail_url) {
    await bestEffort('[playerActivityService] thumbnail', async () => {
      const found = await resolveActivityThumbnail({ ...galleries, uid: input.player_uid, activityId: id, videoUrl });
      if (found) await transact(async tx => tx.update(activities.at(id), { thumbnail_url: found }));
    });
  }
  void analyse(id);
  return id;
}

const isEmpty = (changes: object) => Object.keys(changes).length === 0;

/**
 * The player's phone, the coach's and the server may all write at once: a fixed id keeps it to one
 * entry.
 */
async function upsertFromTeamEvent(
  input: PlayerActivityDraft,
  journal?: readonly PlayerActivity[],
): Promise<string | undefined> {
  if (!input.team_event_id || !getDb()) return undefined;
  const [known] =
    journal?.filter(({ team_event_id }) => team_event_id === input.team_event_id) ??
    (await ofTeamEvent(input.player_uid, input.team_event_id));
  if (known && isEmpty(activityChanges(known, input))) return known.id;
  const id = known?.id ?? `event_${input.team_event_id}_${input.player_uid}`;
  await transact(async tx => {
    const activity = await activities.getIn(tx, id);
    if (activity) tx.update(activities.at(id), activityChanges(activity, input));
    else tx.set(activities.at(id), activityPayload(input));
  });
  return id;
}

/**
 * Only the owner may delete an entry, so a corrected mark, or an event that was called off after it had begun, reaches
 * the journal with the owner's next sync.
 */
async function removeIfAway(uid: string, event: TeamEvent, journal: readonly PlayerActivity[]): Promise<void> {
  const mark = event.attendance_marks[uid];
  const isAway = event.cancelled_at !== undefined || mark === 'absent' || mark === 'excused';
  const entry = journal.find(({ team_event_id }) => team_event_id === event.id);
  if (!isAway || signedInAccount()?.uid !== uid || entry?.source !== 'team_event') return;
  await transact(async tx => {
    if (await activities.getIn(tx, entry.id)) tx.delete(activities.at(entry.id));
  });
}

/** A match that the player logged before the club's sheet reached the journal: its entry takes the log's place. */
async function joinLog(entryId: string, log: PlayerActivity): Promise<void> {
  await transact(async tx => {
    const [entry, stored] = [await activities.getIn(tx, entryId), await activities.getIn(tx, log.id)];
    if (!entry || !stored || !awaitsLog(entry, stored)) return;
    tx.update(activities.at(entryId), completingChanges(entry, stored));
    tx.delete(activities.at(log.id));
  });
  if (log.video_url) void analyse(entryId);
}

/** Returns how many of the events have an entry. Those that are up to date cost no read of their own. */
async function syncFromTeamEvents(uid: string, events: readonly TeamEvent[]): Promise<number> {
  if (events.length === 0) return 0;
  const journal = await readJournal(uid); // the screen has just read the same
  const last = journal.length < JOURNAL_SIZE ? undefined : journal.at(-1);
  /** Of an older event, the entry is looked up by itself. */
  const isListed = ({ starts_at }: TeamEvent) => !last || last.date < starts_at;
  const isOwner = signedInAccount()?.uid === uid;
  const ownLogs = journal.filter(({ source, team_event_id }) => isOwner && source === 'manual' && !team_event_id);
  let count = 0;
  for (const event of events) {
    const draft = buildActivityFromTeamEvent(event, uid);
    if (!draft) {
      await removeIfAway(uid, event, journal);
      continue;
    }
    const known = journal.find(({ team_event_id }) => team_event_id === event.id);
    const id =
      known && isEmpty(activityChanges(known, draft))
        ? known.id
        : await upsertFromTeamEvent(draft, isListed(event) ? journal : undefined);
    if (!id) continue;
    count++;
    const log = ownLogs.find(own => awaitsLog({ ...draft, ...known }, own));
    if (log) await joinLog(id, log);
  }
  return count;
}

/** An activity that the caller may not read counts as missing. */
const readIn = (tx: Transaction, activityId: string): Promise<PlayerActivity | undefined> =>
  activities.getIn(tx, activityId).catch(failure => (isRefusal(failure) ? undefined : Promise.reject(failure)));

/** Another player's activity counts as missing. */
const asOwner = (activityId: string, uid: string, write: (tx: Transaction) => void): Promise<void> =>
  transact(async tx => {
    if ((await readIn(tx, activityId))?.player_uid !== uid) throw new Error(NOT_FOUND);
    write(tx);
  });

async function toggleReaction(activityId: string, uid: string, kind: string): Promise<void> {
  if (!oneOf(kind, ACTIVITY_REACTIONS)) throw new Error('Réaction inconnue.');
  // Decided once, so that a retry after a lost response doesn't toggle it back.
  let takesBack: boolean | undefined;
  await transact(async tx => {
    const activity = await readIn(tx, activityId);
    if (!activity) throw new Error(NOT_FOUND);
    takesBack ??= activity.reactions?.[uid] === kind;
    tx.update(activities.at(activityId), new FieldPath('reactions', uid), takesBack ? deleteField() : kind);
  });
}

export const playerActivityService = {
  readJournal,
  listForPlayer,
  listForPlayerPublicSummary: (uid: string, max = 5) => listForPlayer(uid, max),
  findByTeamEvent,
  create,
  upsertFromTeamEvent,
  syncFromTeamEvents,
  requestAnalysis,
  toggleReaction,
  delete: (activityId: string, uid: string) => asOwner(activityId, uid, tx => tx.delete(activities.at(activityId))),
  setVoiceReflectionUrl: (activityId: string, uid: string, url: string) =>
    asOwner(activityId, uid, tx => tx.update(activities.at(activityId), { voice_reflection_url: url })),
};

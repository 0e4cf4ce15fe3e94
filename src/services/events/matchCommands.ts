/** The sporting side of an event, up to its report: line-up, plan, tasks, the live match and its sheet. */
import { arrayUnion } from 'firebase/firestore';
import { stripUndefinedDeep } from '@/core/backend/stripUndefinedDeep';
import { changedEntries } from '@/core/changedEntries';
import { nextStamp } from '@/core/files/stamp';
import { Overtaken } from '@/core/overtaken';
import {
  type LiveAction,
  type MatchLiveState,
  type MatchLiveStatus,
  mapLineup,
  type PlayerMatchStatLine,
  type TeamEventLineup,
} from '@/core/records/eventMatch';
import type { EventTask, SessionPlan, TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import type { TeamEventActor } from './eventAccess';
import { syncActivities } from './eventActivities';
import { type EventFields, entryOf, manageEvent, teamEvents } from './eventRecords';
import { inferMatchStatus, isCoachMatchEvent, isCoachTrainingEvent, resolveLiveState } from './eventRules';
import { importLiveActionsToMatchSheet, sheetWithout } from './matchSheet';

export type LiveActionDraft = Omit<LiveAction, 'id' | 'created_at'>;

const NO_GOALS_YET: MatchLiveState = { status: 'scheduled', home_score: 0, away_score: 0 };

/** Until somebody stores a state, the clock tells the status: the first write must not turn the match back. */
const stateOf = (event: TeamEvent): MatchLiveState =>
  event.live_state ?? { ...NO_GOALS_YET, status: inferMatchStatus(event) };

/** A NaN would spoil every later sum. */
function checked<Values extends object>(values: Values): Values {
  const isUsable = (value: unknown) => typeof value !== 'number' || (Number.isFinite(value) && value >= 0);
  if (!Object.values(values).every(isUsable)) throw new Error('Valeur invalide.');
  return stripUndefinedDeep(values);
}

/** A goal means that the match has begun. */
const onceBegun = (status: MatchLiveStatus): MatchLiveStatus => (status === 'scheduled' ? 'live' : status);

const liveStateWith = (event: TeamEvent, patch: Partial<MatchLiveState>): EventFields => ({
  live_state: { ...stateOf(event), ...checked(patch) },
});

/** The mapper puts the fields into one order. */
const textOf = (lineup?: TeamEventLineup) => JSON.stringify(mapLineup(lineup));

/** `seen` is the line-up that this one was made from, if there was any. Throws `Overtaken` if another is stored by now. */
async function saveLineup(
  eventId: string,
  lineup: TeamEventLineup,
  actor: TeamEventActor,
  seen?: TeamEventLineup,
): Promise<void> {
  const event = await manageEvent(eventId, actor, ({ lineup: stored }) => {
    // A retry after a lost response finds its own.
    if (![seen, lineup].some(known => textOf(known) === textOf(stored))) throw new Overtaken(stored);
    return { lineup };
  });
  const uids = lineup.slots.map(({ uid }) => uid).filter(Boolean);
  await syncActivities({ ...event, lineup }, uids);
}

const planFields = ({ focus, notes, duration_min, objective_ids }: SessionPlan = {}) =>
  checked({
    focus: focus?.trim() || null,
    notes: notes?.trim() || null,
    duration_min: duration_min ?? null,
    objective_ids: objective_ids ?? [],
  });

/**
 * Stores what differs from `seen`, the plan that this one was made from. Throws `Overtaken` if a colleague has changed one
 * of these fields too, otherwise both keep their work.
 */
async function updateSessionPlan(
  eventId: string,
  plan: SessionPlan | undefined,
  actor: TeamEventActor,
  seen?: SessionPlan,
): Promise<void> {
  const [before, wanted] = [planFields(seen), planFields(plan)];
  await manageEvent(eventId, actor, ({ session_plan }) => {
    if (!plan) return { session_plan: null };
    const stored = planFields(session_plan);
    const merged = { ...stored, ...changedEntries(before, wanted) };
    const theirs = changedEntries(before, stored);
    if (Object.keys(changedEntries(merged, { ...merged, ...theirs })).length > 0) throw new Overtaken(session_plan);
    return { session_plan: merged };
  });
}

/** `change` gets the stored tasks, and may run again after a lost race: carpools write to the same list. */
async function updateEventTasks(
  eventId: string,
  change: (tasks: readonly EventTask[]) => readonly EventTask[],
  actor: TeamEventActor,
): Promise<void> {
  await manageEvent(eventId, actor, ({ event_tasks = [] }) => ({ event_tasks: change(event_tasks) }));
}

/** Two phones can stamp an action in the same millisecond. */
const isSameAction =
  (one: Pick<LiveAction, 'id' | 'type' | 'player_uid'>) =>
  (other: LiveAction): boolean =>
    other.id === one.id && other.type === one.type && other.player_uid === one.player_uid;

async function addLiveAction(eventId: string, action: LiveActionDraft, actor: TeamEventActor): Promise<void> {
  const { type, player_uid, player_name, minute } = action;
  const entry = { id: `live_${nextStamp()}`, type, player_uid, player_name, minute, created_at: now() };
  await manageEvent(eventId, actor, event => {
    // A retry after a lost response finds its own entry.
    if (event.live_actions?.some(isSameAction(entry))) return undefined;
    const appended = { live_actions: arrayUnion(checked(entry)) };
    if (type !== 'goal') return appended;
    const { status, home_score } = stateOf(event);
    return { ...appended, ...liveStateWith(event, { status: onceBegun(status), home_score: home_score + 1 }) };
  });
}

/** With its goal, in the score and on the match sheet. The season's totals keep what they have counted. */
async function removeLiveAction(eventId: string, action: LiveAction, actor: TeamEventActor): Promise<void> {
  await manageEvent(eventId, actor, event => {
    const { live_actions = [], imported_actions_count = 0, player_match_stats = {} } = event;
    const place = live_actions.findIndex(isSameAction(action));
    if (place < 0) return undefined;
    const score = Math.max(0, resolveLiveState(event).home_score - 1);
    return {
      live_actions: live_actions.filter((_, index) => index !== place),
      ...(action.type === 'goal' && liveStateWith(event, { home_score: score })),
      ...(place < imported_actions_count && {
        imported_actions_count: imported_actions_count - 1,
        player_match_stats: sheetWithout(player_match_stats, action),
      }),
    };
  });
}

async function updateMatchLiveState(
  eventId: string,
  patch: Partial<MatchLiveState>,
  actor: TeamEventActor,
): Promise<void> {
  await manageEvent(eventId, actor, event => liveStateWith(event, patch));
}

/** So many changes by others may come between a write and its retry. */
const REMEMBERED_CHANGES = 8;

const withChange = (changes: readonly string[] = [], id: string): string[] =>
  [...changes, id].slice(-REMEMBERED_CHANGES);

/** Adds to the stored score, so that two people can score one match from the same touchline. */
async function changeScore(eventId: string, side: 'home' | 'away', by: 1 | -1, actor: TeamEventActor): Promise<void> {
  const id = teamEvents.newId();
  await manageEvent(eventId, actor, event => {
    const { score_changes, ...shown } = resolveLiveState(event);
    if (score_changes?.includes(id)) return undefined;
    const score = side === 'home' ? 'home_score' : 'away_score';
    return liveStateWith(event, {
      status: onceBegun(shown.status),
      [score]: Math.max(0, shown[score] + by),
      score_changes: withChange(score_changes, id),
    });
  });
}

type StatPatch = Partial<PlayerMatchStatLine>;

/** A patch that depends on the stored line is a function of it, so that what two phones add is added up. */
async function updatePlayerMatchStat(
  eventId: string,
  uid: string,
  patch: StatPatch | ((stored?: PlayerMatchStatLine) => StatPatch),
  actor: TeamEventActor,
): Promise<void> {
  const id = teamEvents.newId();
  await manageEvent(eventId, actor, event => {
    const stored = event.player_match_stats?.[uid];
    if (stored?.changes?.includes(id)) return undefined;
    const patched = checked(typeof patch === 'function' ? patch(stored) : patch);
    const line = { player_name: 'Joueur', ...stored, ...patched, uid, changes: withChange(stored?.changes, id) };
    return { [entryOf('player_match_stats', uid)]: line };
  });
}

async function endSession(eventId: string, actor: TeamEventActor): Promise<void> {
  await manageEvent(eventId, actor, event => {
    if (isCoachMatchEvent(event)) return liveStateWith(event, { status: 'finished' });
    if (!isCoachTrainingEvent(event)) throw new Error('Type d’événement non pris en charge.');
    return { live_state: { ...NO_GOALS_YET, status: 'finished' }, ...(!event.ends_at && { ends_at: now() }) };
  });
}

/** A second import adds only what has happened since the first. */
async function importLiveStatsToMatchSheet(eventId: string, actor: TeamEventActor): Promise<void> {
  await manageEvent(eventId, actor, event => {
    const count = event.live_actions?.length;
    if (!count) throw new Error('Aucune action live à importer.');
    return { player_match_stats: importLiveActionsToMatchSheet(event), imported_actions_count: count };
  });
}

export const matchCommands = {
  saveLineup,
  updateSessionPlan,
  updateEventTasks,
  addLiveAction,
  removeLiveAction,
  updateMatchLiveState,
  changeScore,
  updatePlayerMatchStat,
  endSession,
  importLiveStatsToMatchSheet,
};

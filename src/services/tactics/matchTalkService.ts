/** The coach's talk before a match. Only the staff of the event's club read it; players get tactical shares. */
import { serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { stripUndefinedDeep } from '@/core/backend/stripUndefinedDeep';
import { transact } from '@/core/backend/writes';
import { Overtaken } from '@/core/overtaken';
import {
  type MatchTalkBrief,
  type MatchTalkClip,
  type MatchTalkConsigne,
  matchTalkFromFirestore,
} from '@/core/records/matchTalk';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';

const talks = new RecordSet('match_talk_briefs', matchTalkFromFirestore);

/**
 * The access rules open a talk to its club, so the query names the club as well as the event. Rejects if the read
 * fails: an empty talk would be saved over the one that couldn't be read.
 */
async function getForEvent({ id, club_id }: Pick<TeamEvent, 'id' | 'club_id'>): Promise<MatchTalkBrief | undefined> {
  if (!id || !club_id) return undefined;
  const found = await talks.find(where('event_id', '==', id), where('club_id', '==', club_id));
  // Two colleagues could once store one each.
  return found.sort((a, b) => b.updated_at.getTime() - a.updated_at.getTime())[0];
}

/** Nothing is stored before `upsert`. */
export const buildEmptyMatchTalk = (eventId: string, createdBy: string, clubId?: string): MatchTalkBrief => ({
  id: `talk_${eventId}`,
  event_id: eventId,
  club_id: clubId,
  title: 'Causerie match',
  key_points: [],
  tactical_phase_ids: [],
  messages_by_uid: {},
  clips: [],
  consignes: [],
  clip_order: [],
  shared: false,
  created_by: createdBy,
  updated_at: now(),
});

/** Those that may be shown. */
export const filterApprovedClips = ({ clips }: Pick<MatchTalkBrief, 'clips'>): MatchTalkClip[] =>
  clips.filter(clip => clip.coach_approved && clip.analysis_verified);

export type MatchTalkItem = { type: 'clip'; item: MatchTalkClip } | { type: 'consigne'; item: MatchTalkConsigne };

const LAST = 999;

/** Clips and instructions in the order in which they are shown. */
export function sortedTalkItems(talk: Pick<MatchTalkBrief, 'clips' | 'consignes' | 'clip_order'>): MatchTalkItem[] {
  const placeOf = new Map(talk.clip_order.map((id, place) => [id, place]));
  const orderOf = ({ type, item }: MatchTalkItem): number =>
    item.sort_order ?? (type === 'clip' ? placeOf.get(item.id) : undefined) ?? LAST;
  const clips = talk.clips.map((item): MatchTalkItem => ({ type: 'clip', item }));
  const consignes = talk.consignes.map((item): MatchTalkItem => ({ type: 'consigne', item }));
  return [...clips, ...consignes].sort((a, b) => orderOf(a) - orderOf(b));
}

const isStored = ({ id }: MatchTalkBrief) => !/^(talk|local)_/.test(id);

const textOf = (talk?: MatchTalkBrief) =>
  talk && JSON.stringify([talk.match_objective, talk.key_points, talk.formation, talk.opponent_notes]);

/**
 * One talk for each event: the event's id is also its own. `seen` is the talk that this one was made from, if there was
 * any. Throws `Overtaken` if another is stored by now. Returns the talk with its id as stored.
 */
async function upsert(talk: MatchTalkBrief, seen?: MatchTalkBrief): Promise<MatchTalkBrief> {
  const id = isStored(talk) ? talk.id : talk.event_id;
  const saved = { ...talk, id, updated_at: now() };
  if (!getDb()) return { ...saved, id: talk.id };
  const fields = {
    event_id: talk.event_id,
    club_id: talk.club_id ?? null,
    title: talk.title,
    match_objective: talk.match_objective ?? null,
    key_points: talk.key_points,
    formation: talk.formation ?? null,
    opponent_notes: talk.opponent_notes ?? null,
    tactical_phase_ids: talk.tactical_phase_ids,
    messages_by_uid: talk.messages_by_uid,
    clips: stripUndefinedDeep(talk.clips.filter(clip => clip.analysis_verified)),
    consignes: stripUndefinedDeep(talk.consignes),
    clip_order: talk.clip_order,
    shared: talk.shared,
    updated_at: serverTimestamp(),
  };
  await transact(async tx => {
    const stored = await talks.getIn(tx, id);
    // A retry after a lost response finds its own.
    if (stored && ![seen, talk].some(known => textOf(known) === textOf(stored))) throw new Overtaken(stored);
    const first = { created_by: talk.created_by, created_at: serverTimestamp() };
    tx.set(talks.at(id), stored ? fields : { ...fields, ...first }, { merge: true });
  });
  return saved;
}

export const matchTalkService = { getForEvent, upsert, createEmpty: buildEmptyMatchTalk, filterApprovedClips };

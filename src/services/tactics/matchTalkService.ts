/** The coach's talk before a match. Only the staff of the event's club read it; players get tactical shares. */
import { limit, serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { stripUndefinedDeep } from '@/core/backend/stripUndefinedDeep';
import { transact } from '@/core/backend/writes';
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
  return (await talks.find(where('event_id', '==', id), where('club_id', '==', club_id), limit(1)))[0];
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

/** Returns the talk with its id as stored. Callers keep the result, or the next save creates a second talk. */
async function upsert(talk: MatchTalkBrief): Promise<MatchTalkBrief> {
  const saved = { ...talk, updated_at: now() };
  if (!getDb()) return saved;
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
    created_by: talk.created_by,
    updated_at: serverTimestamp(),
  };
  if (!isStored(talk)) return { ...saved, id: (await talks.add({ ...fields, created_at: serverTimestamp() })).id };
  await transact(async tx => {
    tx.set(talks.at(talk.id), fields, { merge: true });
  });
  return saved;
}

export const matchTalkService = { getForEvent, upsert, createEmpty: buildEmptyMatchTalk, filterApprovedClips };

/** The votes for the player of the match of a team event. Reads never fail: no votes stand for unreadable ones too. */
import { limit, serverTimestamp, where } from 'firebase/firestore';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type MotmVote, motmVoteFromFirestore } from '@/core/records/motmVote';
import { type MotmStanding, rankNominees } from './playerOfTheMatch';

export type NewMotmVote = Omit<MotmVote, 'id' | 'created_at'>;

const votes = new RecordSet('motm_votes', motmVoteFromFirestore);

const listForEvent = (eventId: string, max = 200): Promise<MotmVote[]> =>
  orEmpty(votes.find(where('team_event_id', '==', eventId), limit(max)), '[motmVotesService] listForEvent');

const standings = async (eventId: string): Promise<MotmStanding[]> => rankNominees(await listForEvent(eventId));

async function getMyVote(eventId: string, uid: string): Promise<MotmVote | null> {
  const found = votes.find(where('team_event_id', '==', eventId), where('voter_uid', '==', uid), limit(1));
  return (await orEmpty(found, '[motmVotesService] getMyVote'))[0] ?? null;
}

/** Replaces the voter's earlier vote for this event, and gives its id. */
async function vote({ team_event_id, voter_uid, nominee_uid, nominee_name }: NewMotmVote): Promise<string> {
  if (voter_uid === nominee_uid) throw new Error('Impossible de voter pour soi-même');
  const id = `${team_event_id}_${voter_uid}`;
  const fields = { team_event_id, voter_uid, nominee_uid, nominee_name: nominee_name.trim() };
  await transact(async tx => tx.set(votes.at(id), { ...fields, created_at: serverTimestamp() }));
  return id;
}

export const motmVotesService = { listForEvent, standings, getMyVote, vote };

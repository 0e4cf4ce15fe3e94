/** The votes for the player of the match of a team event. Only `readTally` fails where they can't be read. */
import { limit, serverTimestamp, where } from 'firebase/firestore';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type MotmVote, motmVoteFromFirestore } from '@/core/records/motmVote';
import { type MotmStanding, rankNominees } from './playerOfTheMatch';

export type NewMotmVote = Omit<MotmVote, 'id' | 'created_at'>;

const votes = new RecordSet('motm_votes', motmVoteFromFirestore);

const readVotes = (eventId: string, max = 200) => votes.find(where('team_event_id', '==', eventId), limit(max));
const readVotesOf = (eventId: string, uid: string) =>
  votes.find(where('team_event_id', '==', eventId), where('voter_uid', '==', uid), limit(1));

const listForEvent = (eventId: string, max?: number): Promise<MotmVote[]> =>
  orEmpty(readVotes(eventId, max), '[motmVotesService] listForEvent');

const standings = async (eventId: string): Promise<MotmStanding[]> => rankNominees(await listForEvent(eventId));

async function getMyVote(eventId: string, uid: string): Promise<MotmVote | null> {
  return (await orEmpty(readVotesOf(eventId, uid), '[motmVotesService] getMyVote'))[0] ?? null;
}

/** For screens, which must tell a match without votes from one whose votes can't be read. */
async function readTally(eventId: string, uid: string): Promise<{ standings: MotmStanding[]; myVote?: string }> {
  const [all, [mine]] = await Promise.all([readVotes(eventId), readVotesOf(eventId, uid)]);
  return { standings: rankNominees(all), myVote: mine?.nominee_uid };
}

/** Replaces the voter's earlier vote for this event, and returns its id. */
async function vote({ team_event_id, voter_uid, nominee_uid, nominee_name }: NewMotmVote): Promise<string> {
  if (voter_uid === nominee_uid) throw new Error('Impossible de voter pour soi-même');
  const id = `${team_event_id}_${voter_uid}`;
  const fields = { team_event_id, voter_uid, nominee_uid, nominee_name: nominee_name.trim() };
  await transact(async tx => tx.set(votes.at(id), { ...fields, created_at: serverTimestamp() }));
  return id;
}

export const motmVotesService = { listForEvent, standings, getMyVote, readTally, vote };

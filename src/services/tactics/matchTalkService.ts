/** The coach's talk before a match. Only the staff of the event's club read it. */
import { limit, where } from 'firebase/firestore';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { optionalText, toText } from '@/core/records/read';
import type { TeamEvent } from '@/core/records/teamEvent';

export interface MatchTalkBrief {
  id: string;
  event_id: string;
  club_id?: string;
  opponent_notes?: string;
}

const talks = new RecordSet(
  'match_talk_briefs',
  (id, data): MatchTalkBrief => ({
    id,
    event_id: toText(data.event_id),
    club_id: optionalText(data.club_id),
    opponent_notes: optionalText(data.opponent_notes),
  }),
);

/** The access rules open a talk to its club, so the query names the club as well as the event. */
async function getForEvent({ id, club_id }: Pick<TeamEvent, 'id' | 'club_id'>): Promise<MatchTalkBrief | undefined> {
  if (!club_id) return undefined;
  const found = talks.find(where('event_id', '==', id), where('club_id', '==', club_id), limit(1));
  return (await orEmpty(found, '[matchTalk] getForEvent'))[0];
}

export const matchTalkService = { getForEvent };

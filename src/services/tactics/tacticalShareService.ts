/** Instructions that a coach sends to players. They are free text to children, so only a club's checked staff send them. */
import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { isCallerChecked } from '@/core/accounts/standing';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { type TacticalShare, tacticalShareFromFirestore } from '@/core/records/tacticalShare';
import { now } from '@/core/time';

const shares = new RecordSet('tactical_shares', tacticalShareFromFirestore);
const MAX_OF_PLAYER = 20;

/**
 * Newest first. A player reads what the staff of their present club have sent: that way nobody is reached by another
 * club's coaches. Rejects if the read fails.
 */
const listForPlayer = async (uid: string, clubId: string | undefined, max = MAX_OF_PLAYER): Promise<TacticalShare[]> =>
  uid && clubId
    ? shares.find(
        where('recipient_uids', 'array-contains', uid),
        where('club_id', '==', clubId),
        orderBy('created_at', 'desc'),
        limit(max),
      )
    : [];

/** Returns the share with its id as stored. */
async function publish(draft: Omit<TacticalShare, 'id' | 'created_at'>): Promise<TacticalShare> {
  const recipient_uids = [...new Set(draft.recipient_uids)];
  const created_at = now();
  const share = { ...draft, recipient_uids, id: `local_${created_at.getTime()}`, created_at };
  if (!getDb()) return share;
  if (!(await isCallerChecked()))
    throw new Error('Envoyer une consigne aux joueurs demande un profil staff vérifié (badge vert).');
  const { id } = await shares.add({
    board_event_id: draft.board_event_id ?? null,
    club_id: draft.club_id ?? null,
    author_uid: draft.author_uid,
    title: draft.title,
    phase_label: draft.phase_label ?? null,
    note: draft.note ?? null,
    audience: draft.audience,
    recipient_uids,
    created_at: serverTimestamp(),
  });
  return { ...share, id };
}

export const tacticalShareService = {
  publish,
  listForPlayer,
  getById: async (id: string): Promise<TacticalShare | null> => (await shares.get(id)) ?? null,
};

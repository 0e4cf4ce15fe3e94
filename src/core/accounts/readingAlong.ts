import { backendClient } from '@/core/backend/app';
import { documentAt } from '@/core/backend/documentAt';
import { joinedRuns } from '@/core/backend/joined';
import { transact } from '@/core/backend/writes';
import { textList } from '@/core/records/read';
import { turns } from '@/core/turns';

/** As many as the access rules look at. */
const CHILDREN_AT_ONCE = 4;

const nameChild = (guardianUid: string, childUid: string): Promise<void> =>
  transact(async (tx, db) => {
    const place = documentAt(db, 'guardian_views', guardianUid);
    const named = textList((await tx.get(place)).get('child_uids'));
    if (!named.includes(childUid)) tx.set(place, { child_uids: [childUid, ...named].slice(0, CHILDREN_AT_ONCE) });
  });

/**
 * A list and its listener call this at the same time, and the loser of two transactions would wait
 * a second.
 */
const join = joinedRuns<void>();

/** Brothers and sisters stand in one record. */
const getTurns = backendClient(turns);

/**
 * Call before a guardian's query on a child's conversations or events. The access rules can't tell
 * whom such a query is about, so they try the children named here. It grants nothing: they check
 * the child's own settings at each read.
 */
export const nameChildToRules = (guardianUid: string, childUid: string): Promise<void> =>
  join([guardianUid, childUid], () => {
    const work = () => nameChild(guardianUid, childUid);
    return getTurns()?.(work) ?? work();
  });

/** A guardian's children with their accounts, live: a child's request for more time shows at once. */
import { accounts } from '@/core/accounts/accountRecords';
import { normalizeGuardianEmail } from '@/core/accounts/guardianEmails';
import { isRefusal } from '@/core/backend/failures';
import type { User } from '@/core/records/user';
import type { Listener } from '@/core/useLive';
import { GUARDIAN_ENTRIES, type LinkedMinor, minorsOf, toLinkedMinor } from './linkedMinors';

export interface LinkedChild extends LinkedMinor {
  profile: User;
}

export interface LinkedChildren {
  children: LinkedChild[];
  /** Why one or more of them are missing. */
  failure?: unknown;
}

/** What one of the queries has last said. */
interface Source {
  isKnown: boolean;
  rows: User[];
  failure?: unknown;
}

type Follow = (onRows: (rows: User[]) => void, onFailure: (failure: unknown) => void) => (() => void) | undefined;

const toLinkedChild = (profile: User): LinkedChild => ({ ...toLinkedMinor(profile), profile });

/**
 * Those whom an operator has linked, then those whose settings name the address. One that can't be read doesn't hide
 * the others.
 */
export function followLinkedChildren(
  { onChange, onFailure }: Listener<LinkedChildren>,
  email: string,
  ...linkedUids: string[]
): () => void {
  const sources: Source[] = [];
  function tell() {
    if (sources.some(({ isKnown }) => !isKnown)) return;
    const minors = sources.flatMap(({ rows }) => rows).filter(user => user.parental_settings?.is_minor === true);
    const children = [...new Map(minors.map(minor => [minor.uid, toLinkedChild(minor)])).values()];
    const failure = sources.find(source => source.failure !== undefined)?.failure;
    if (failure !== undefined && children.length === 0) onFailure(failure);
    else onChange({ children, failure });
  }

  const address = normalizeGuardianEmail(email);
  const follows: Follow[] = [
    ...linkedUids.map(
      (uid): Follow =>
        (onRows, onFail) =>
          accounts.followOne(uid, user => onRows(user ? [user] : []), onFail),
    ),
    ...(address ? GUARDIAN_ENTRIES : []).map(
      (entry): Follow =>
        (onRows, onFail) =>
          accounts.follow(minorsOf(address, entry), onRows, onFail),
    ),
  ];
  // All are listed before the first one answers.
  sources.push(...follows.map(() => ({ isKnown: false, rows: [] })));
  const stops = follows.map((follow, place) => {
    const put = (source: Omit<Source, 'isKnown'>) => {
      sources[place] = { ...source, isKnown: true };
      tell();
    };
    const stop = follow(
      rows => put({ rows }),
      failure => put({ failure, rows: isRefusal(failure) ? [] : (sources[place]?.rows ?? []) }),
    );
    if (!stop) put({ rows: [] });
    return stop;
  });
  if (follows.length === 0) tell();
  return () => {
    for (const stop of stops) stop?.();
  };
}

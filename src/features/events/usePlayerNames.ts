import { useState } from 'react';
import { usersService } from '@/core/accounts/usersService';
import { useLatest } from '@/core/useLatest';

/**
 * By user id. Undefined for an account that is gone; no entry for one that hasn't been read yet.
 */
export type PlayerNames = ReadonlyMap<string, string | undefined>;

const readName = async (uid: string) => [uid, (await usersService.getPublicById(uid))?.display_name] as const;

/**
 * The names for a list that changes while it is shown: known names stay, and only new ones are
 * read.
 */
export function usePlayerNames(uids: readonly string[]) {
  const [names, setNames] = useState<PlayerNames>(new Map());
  const reading = useLatest(
    async (...asked: string[]): Promise<PlayerNames> => {
      const found = await Promise.all(asked.filter(uid => !names.has(uid)).map(readName));
      return new Map([...names, ...found]);
    },
    ...uids,
  );
  if (reading.status === 'ready' && reading.value !== names) setNames(reading.value);
  return { names, error: reading.status === 'failed' ? reading.error : undefined, retry: reading.reload };
}

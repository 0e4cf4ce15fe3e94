import { useMemo, useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import { useLatest } from '@/core/useLatest';

/**
 * By user id. Undefined for an account that is gone; no entry for one that hasn't been read yet.
 */
export type PlayerNames = ReadonlyMap<string, string | undefined>;

type Cards = ReadonlyMap<string, PublicUser | null>;

const readCard = async (uid: string) => [uid, await usersService.getPublicById(uid)] as const;

/**
 * The names for a list that changes while it is shown: known names stay, and only new ones are
 * read.
 */
export function usePlayerNames(uids: readonly string[]) {
  const [cards, setCards] = useState<Cards>(new Map());
  const names: PlayerNames = useMemo(
    () => new Map([...cards].map(([uid, card]) => [uid, card?.display_name])),
    [cards],
  );
  const reading = useLatest(
    async (...asked: string[]): Promise<Cards> => {
      const found = await Promise.all(asked.filter(uid => !cards.has(uid)).map(readCard));
      return new Map([...cards, ...found]);
    },
    ...uids,
  );
  if (reading.status === 'ready' && reading.value !== cards) setCards(reading.value);
  return { names, cards, error: reading.status === 'failed' ? reading.error : undefined, retry: reading.reload };
}

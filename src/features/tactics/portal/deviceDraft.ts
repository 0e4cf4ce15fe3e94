/** A composition that isn't saved yet, on the device: a phone closes applications that wait in the background. */
import { bestEffort } from '@/core/bestEffort';
import { mapLineup } from '@/core/records/eventMatch';
import { optionalDate, textOnly, toMap } from '@/core/records/read';
import { compactBoardStarters, padStartersForBoard } from '@/core/tactics/boardSlots';
import { DAY_MS, now } from '@/core/time';
import { getStoredJson, removeStored, setStored } from '@/platform/deviceStore';
import { eventLineupToBoardSlots } from '@/services/tactics/lineupBridge';
import type { BoardComposition } from './boardDraft';

const storedKey = (key: string) => `korvel_board_draft_v1:${key}`;

/** Undefined for a draft that is missing, broken or older than a day: the next match has its own line-up. */
export async function loadDeviceDraft(key: string): Promise<BoardComposition | undefined> {
  const { keptAt, lineup, eventId, seen } = toMap(await getStoredJson(storedKey(key)));
  const time = optionalDate(keptAt);
  const read = mapLineup(lineup);
  if (!time || !read || now().getTime() - time.getTime() > DAY_MS) return undefined;
  const { formation, starters, bench } = eventLineupToBoardSlots(read);
  // The rest of the squad joins when it has been read.
  return {
    formation,
    starters: padStartersForBoard(starters, formation),
    bench,
    pool: [],
    eventId: textOnly(eventId),
    seen: mapLineup(seen),
  };
}

export const keepDeviceDraft = (key: string, draft: BoardComposition | undefined): Promise<void> =>
  bestEffort('[tactics] keepDeviceDraft', () => {
    if (!draft) return removeStored(storedKey(key));
    const { formation, starters, bench, eventId, seen } = draft;
    const lineup = { formation, slots: [...compactBoardStarters(starters), ...bench] };
    return setStored({ [storedKey(key)]: JSON.stringify({ keptAt: now(), lineup, eventId, seen }) });
  });

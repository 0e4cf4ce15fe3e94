import { createReadings } from '@/core/readings';
import { useReading } from '@/core/useReading';
import { type RosterPlayer, readPlayers } from '@/services/clubs/clubRoster';

const FIRST = 10;

const readings = createReadings<readonly RosterPlayer[]>();

/** A few of the club's players, for a card that leads to all of them. `value` is undefined until they are read. */
export const useFirstPlayers = (clubId: string | undefined) =>
  useReading(clubId ? readings([clubId], async () => (await readPlayers(clubId, { size: FIRST })).rows) : undefined);

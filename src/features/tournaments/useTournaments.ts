import { createReadings } from '@/core/readings';
import type { Tournament } from '@/core/records/tournament';
import { type LoadState, useReading } from '@/core/useReading';
import { tournamentsService } from '@/services/tournaments/tournamentsService';

const lists = createReadings<Tournament[]>();
const single = createReadings<Tournament | null>();
const NONE: readonly Tournament[] = [];

interface Tournaments extends LoadState {
  tournaments: readonly Tournament[];
}

/** The open tournaments, those to come first. Another `reloadKey` reads them again. */
export function useTournaments(reloadKey = 0): Tournaments {
  const { value = NONE, ...state } = useReading(
    lists([], () => tournamentsService.listUpcoming()),
    String(reloadKey),
  );
  return { tournaments: value, ...state };
}

interface OneTournament extends LoadState {
  /** Null when there is none with this id; undefined until it is known. */
  tournament: Tournament | null | undefined;
}

export function useTournament(id: string | undefined, reloadKey = 0): OneTournament {
  const reading = id ? single([id], () => tournamentsService.getById(id)) : undefined;
  const { value: tournament, ...state } = useReading(reading, String(reloadKey));
  return { tournament, ...state };
}

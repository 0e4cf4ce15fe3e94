/*
 * Reads a club's tournaments through a shared set of readings, keyed by the club's id.
 */
import { createReadings } from '@/core/readings';
import type { ClubTournament } from '@/core/records/clubTournament';
import { useReading } from '@/core/useReading';
import { clubTournamentsService } from '@/services/tournaments/clubTournamentsService';

/**
 * Created once for the module, so components that use the hook go through the same readings.
 */
const tournaments = createReadings<ClubTournament[]>();

/** The club's own tournaments, newest first. */
export const useClubTournaments = (clubId: string) =>
  useReading(tournaments([clubId], () => clubTournamentsService.listForClub(clubId)));

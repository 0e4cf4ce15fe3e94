/** What a club knows of a player, shared by the cards of the player's page. */
import { createReadings } from '@/core/readings';
import type { ScoutReport } from '@/core/records/scoutReport';
import { type ShortlistEntry, scoutingShortlistService } from './scoutingShortlistService';
import { scoutReportsService } from './scoutReportsService';

const entries = createReadings<ShortlistEntry | null>();
const reports = createReadings<ScoutReport[]>();

/** Null for a player who isn't on the club's list. */
export const shortlistReading = (clubId: string, playerUid: string) =>
  entries([clubId, playerUid], async () => (await scoutingShortlistService.getEntry(clubId, playerUid)) ?? null);

export const scoutReportsReading = (clubId: string, playerUid: string) =>
  reports([clubId, playerUid], () => scoutReportsService.listForPlayer(clubId, playerUid));

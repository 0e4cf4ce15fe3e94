/** A club's structured evaluations of players. */
import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import {
  type ScoutAttributeRating,
  type ScoutRecommendation,
  type ScoutReport,
  scoutReportFromFirestore,
} from '@/core/records/scoutReport';
import type { OpportunityBand } from '@/core/scoring/opportunityScore';
import { buildScoutReportDraft } from '@/core/scoring/scoutReports';

/**
 * What a caller gives for a new report. create passes it whole to buildScoutReportDraft and uses
 * clubId to choose where the report is stored.
 */
export interface ScoutReportInput {
  clubId: string;
  playerUid: string;
  authorUid: string;
  /**
   * May be blank: a title of one space is stored as "Rapport de scouting".
   */
  title: string;
  attributes: ScoutAttributeRating[];
  summary: string;
  opportunityBand: OpportunityBand;
  /**
   * Stored as opportunity_score_snapshot, a copy from the day of writing that updateSummary
   * doesn't touch.
   */
  opportunityScore: number;
  recommendation: ScoutRecommendation;
}

/**
 * An empty clubId would leave an empty segment in this path, so get, listForPlayer and listByClub
 * check it before they come here.
 */
const reportsOf = (clubId: string) => new RecordSet(`club_scout_reports/${clubId}/reports`, scoutReportFromFirestore);

/**
 * Sorts by the last change, not by creation: updateSummary renews updated_at, so an edited report
 * moves back to the top and may push another one past the limit.
 */
const newest = (max: number) => [orderBy('updated_at', 'desc'), limit(max)];

/** Returns the new report's id. */
async function create(input: ScoutReportInput): Promise<string> {
  // Firestore refuses undefined by default, so a snapshot that is left out becomes null. The
  // default replaces undefined only, and a score of 0 stays 0.
  const { opportunity_score_snapshot = null, ...draft } = buildScoutReportDraft(input);
  const { id } = await reportsOf(input.clubId).add({
    ...draft,
    opportunity_score_snapshot,
    media_urls: [],
    tags: [],
    match_event_id: null,
    application_id: null,
    pipeline_stage: null,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return id;
}

export const scoutReportsService = {
  create,
  get: async (clubId: string, reportId: string): Promise<ScoutReport | undefined> =>
    clubId ? reportsOf(clubId).get(reportId) : undefined,
  /** Newest first. Rejects when they can't be read. */
  listForPlayer: async (clubId: string, playerUid: string, max = 20): Promise<ScoutReport[]> =>
    clubId ? reportsOf(clubId).find(where('player_uid', '==', playerUid), ...newest(max)) : [],
  listByClub: async (clubId: string, max = 30): Promise<ScoutReport[]> =>
    clubId ? reportsOf(clubId).find(...newest(max)) : [],
  // Changes only the given fields, so the ratings and the snapshot stay as they were. The author
  // and the time come after the spread and therefore win; author_uid thus names whoever edited
  // last, not whoever created the report.
  updateSummary: (
    clubId: string,
    reportId: string,
    authorUid: string,
    fields: Partial<Pick<ScoutReport, 'title' | 'summary' | 'recommendation'>>,
  ): Promise<void> =>
    transact(
      async tx =>
        void tx.update(reportsOf(clubId).at(reportId), {
          ...fields,
          author_uid: authorUid,
          updated_at: serverTimestamp(),
        }),
    ),
  remove: (clubId: string, reportId: string): Promise<void> =>
    transact(async tx => void tx.delete(reportsOf(clubId).at(reportId))),
};

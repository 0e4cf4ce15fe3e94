import { createReadings, type Reading } from '@/core/readings';
import type { CoachEvaluation } from '@/core/records/coachEvaluation';
import { coachEvaluationsService } from '@/services/evaluations/coachEvaluationsService';

const evaluations = createReadings<CoachEvaluation[]>();

/** The newest first. Apart from the squad's other readings, because a coach's home needs only those. */
export const evaluationsReading = (clubId: string): Reading<CoachEvaluation[]> =>
  evaluations([clubId], () => coachEvaluationsService.listForClub(clubId));

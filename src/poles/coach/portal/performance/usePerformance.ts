import { useMemo } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useReading } from '@/core/useReading';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { evaluationsReading } from '@/kits/coach/squad/evaluationsReading';
import { seasonSoFarReading, wellnessReading } from '@/kits/coach/squad/squadReadings';
import { coachObjectivesService } from '@/services/evaluations/coachObjectivesService';
import { privacyGrantsService } from '@/services/privacy/privacyGrantsService';
import { mergeEvents } from './performanceRules';

/** The service drops revoked grants only after its limit, so a short list could miss those that count. */
const MOST_GRANTS = 1000;

const listGrants = (uid: string) => privacyGrantsService.listForGrantee(uid, MOST_GRANTS);
const listObjectives = (clubId: string) => coachObjectivesService.listForClub(clubId);

/** What the chapter reads besides the portal's lists. Without grants or check-ins, players' details stay closed. */
export function usePerformance(uid: string, clubId: string, events: readonly TeamEvent[]) {
  const evaluations = useReading(evaluationsReading(clubId));
  const season = useReading(seasonSoFarReading(uid, clubId, useCoachTheme().teamId));
  const checkins = useReading(wellnessReading(clubId));
  const objectives = useLatest(listObjectives, clubId);
  const grants = useLatest(listGrants, uid);
  const { value: played } = season;
  return {
    evaluations: evaluations.value ?? [],
    checkins: checkins.value ?? {},
    objectives: loadedValue(objectives),
    grants: loadedValue(grants) ?? [],
    /** Without the season's matches, the whole squad would seem rested. */
    isRead: played !== undefined,
    allEvents: useMemo(() => mergeEvents(played ?? [], events), [played, events]),
    error: evaluations.error ?? season.error ?? loadError(objectives),
    refreshEvaluations: evaluations.refresh,
    refreshObjectives: objectives.reload,
    refresh: () => Promise.all([evaluations.refresh(), season.refresh(), checkins.refresh(), objectives.reload()]),
  };
}

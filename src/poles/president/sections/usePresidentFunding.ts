/*
 * Reads a club's funding goals and reduces the reading to the goals, a loading flag, an error and
 * a way to read again, which the sponsors and goals sections share.
 */
import type { FundingGoal } from '@/core/records/sponsoring';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { funding } from '@/services/sponsors/funding';

/**
 * Without a club id no request is made and the result is an empty list, so the reading ends as
 * loaded, with no goals.
 */
const listGoals = (clubId: string | undefined): Promise<FundingGoal[]> =>
  clubId ? funding.listFundingGoalsForClub(clubId) : Promise.resolve([]);

/** What the club raises money for. */
export function usePresidentFunding(clubId: string | undefined) {
  const goals = useLatest(listGoals, clubId);
  return {
    /** Undefined until they are read. */
    goals: loadedValue(goals),
    loading: goals.status === 'loading',
    error: loadError(goals),
    refresh: goals.reload,
  };
}

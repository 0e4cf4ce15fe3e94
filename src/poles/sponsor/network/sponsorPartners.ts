import { round } from '@/core/numbers';
import type { FundingGoal, SponsorContribution } from '@/core/records/sponsoring';

/** A club's goal that the sponsor has supported. */
export interface SponsorPartner {
  goal: FundingGoal;
  /** All of the sponsor's contributions to it, in euros. */
  funded: number;
}

/** The most supported first. */
export function sponsorPartners(
  goals: readonly FundingGoal[],
  contributions: readonly SponsorContribution[],
): SponsorPartner[] {
  const fundedOf = (goalId: string) =>
    contributions.reduce((total, { goal_id, amount_eur }) => (goal_id === goalId ? total + amount_eur : total), 0);
  return goals
    .map(goal => ({ goal, funded: round(fundedOf(goal.id), 2) }))
    .filter(({ funded }) => funded > 0)
    .sort((a, b) => b.funded - a.funded);
}

/** Which of the clubs' goals a sponsor sees, and in what order. */
import type { FundingGoal } from '@/core/records/sponsoring';
import { goalRatio } from '@/features/sponsors/goals/goalFigures';

/** The emptiest first, or the largest first. */
export type GoalSort = 'progress' | 'amount';

export interface GoalFilter {
  /** Only goals that are less than half full. */
  urgentOnly: boolean;
  sort: GoalSort;
}

export const arrangeGoals = (goals: readonly FundingGoal[], { urgentOnly, sort }: GoalFilter): FundingGoal[] =>
  goals
    .filter(goal => !urgentOnly || goalRatio(goal) < 0.5)
    .sort((a, b) => (sort === 'progress' ? goalRatio(a) - goalRatio(b) : b.target_amount_eur - a.target_amount_eur));

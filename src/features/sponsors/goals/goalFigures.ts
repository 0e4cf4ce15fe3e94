import { clamp, round } from '@/core/numbers';
import type { FundingGoal } from '@/core/records/sponsoring';

/** Shown with what has been raised: no payment stands behind it. */
export const PLEDGED_AMOUNTS = 'Les montants sont des promesses. Korvel n’encaisse rien.';

type Amounts = Pick<FundingGoal, 'raised_amount_eur' | 'target_amount_eur'>;

/** How full a goal is, from 0; above 1 once it has passed its target. A goal without a target counts as empty. */
export const goalRatio = ({ raised_amount_eur: raised, target_amount_eur: target }: Amounts): number =>
  target > 0 ? raised / target : 0;

/** Whole, from 0 to 100. */
export const goalPercent = (goal: Amounts): number => round(100 * clamp(goalRatio(goal), 0, 1));

/** In euros; 0 once the goal is reached. */
export const goalRemaining = ({ raised_amount_eur: raised, target_amount_eur: target }: Amounts): number =>
  Math.max(0, round(target - raised, 2));

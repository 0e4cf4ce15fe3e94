/*
 * Checks `arrangeGoals` on four goals, with both orders and the urgent filter. The limit is
 * strict: 500 of 1000 is not urgent, 490 of 1000 is.
 */
import { fundingGoalFromFirestore } from '@/core/records/sponsoring';
import { arrangeGoals, type GoalFilter } from './goalOrder';

const goal = (id: string, raised_amount_eur: number, target_amount_eur: number) =>
  fundingGoalFromFirestore(id, { raised_amount_eur, target_amount_eur });

/**
 * Two goals share the target of 1000, so sorting by amount leaves them in this order.
 */
const GOALS = [goal('80 %', 1600, 2000), goal('50 %', 500, 1000), goal('49 %', 490, 1000), goal('10 %', 50, 500)];

test.each<[GoalFilter, string[]]>([
  [{ urgentOnly: false, sort: 'progress' }, ['10 %', '49 %', '50 %', '80 %']],
  [{ urgentOnly: false, sort: 'amount' }, ['80 %', '50 %', '49 %', '10 %']],
  [{ urgentOnly: true, sort: 'amount' }, ['49 %', '10 %']],
])('%j', (filter, ids) => {
  expect(arrangeGoals(GOALS, filter).map(({ id }) => id)).toEqual(ids);
});

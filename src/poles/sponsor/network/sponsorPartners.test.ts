/*
 * Checks how contributions are summed by goal, filtered and sorted.
 */
import { contributionFromFirestore, fundingGoalFromFirestore } from '@/core/records/sponsoring';
import { sponsorPartners } from './sponsorPartners';

test('a partner counts all that the sponsor gave to the goal, and the most supported comes first', () => {
  const goals = ['untouched', 'little', 'much'].map(id => fundingGoalFromFirestore(id, { title: id }));
  const contributions = [
    { goal_id: 'little', amount_eur: 12.5 },
    { goal_id: 'much', amount_eur: 150 },
    { goal_id: 'much', amount_eur: 50 },
    { goal_id: 'no longer listed', amount_eur: 900 },
  ].map((fields, place) => contributionFromFirestore(String(place), fields));
  // The two gifts to 'much' make 150 + 50 = 200. 'untouched' sums to 0 and drops out, and the 900
  // belong to no goal in the list, so they are counted nowhere.
  expect(sponsorPartners(goals, contributions).map(({ goal, funded }) => [goal.id, funded])).toEqual([
    ['much', 200],
    ['little', 12.5],
  ]);
});

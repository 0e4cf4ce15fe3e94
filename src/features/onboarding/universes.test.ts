/*
 * Checks who is offered which poles, and in what order.
 */
import { filterAccessibleUniversePoles } from './universes';

/**
 * Written out here, not imported, so that a change to the showcase order fails the test.
 */
const ALL = ['joueur', 'pro_club', 'president', 'coach', 'parent', 'supporter', 'sponsor', 'admin'];

test.each([
  [{}, ALL],
  [{ role: 'player', isAdmin: true }, ALL],
  [{ role: 'player' }, ['joueur']],
  [{ role: 'organizer' }, ['coach']],
  [{ role: 'club' }, ['pro_club', 'president']],
  [{ role: 'parent' }, ['parent', 'supporter']],
  [{ role: 'agent' }, []],
] as const)('%j is offered %j', (access, poles) => {
  expect(filterAccessibleUniversePoles(access)).toEqual(poles);
});

/*
 * Checks which team is proposed for a profile, by category, age and gender, from one fixed list of
 * teams.
 */
import { teamFromFirestore } from '../records/team';
import type { UserProfileDetails } from '../records/userProfile';
import { proposeTeam } from './teamProposal';

/**
 * The name doubles as id and category unless `over` replaces it; a null category leaves the name
 * to tell the age class.
 */
const team = (name: string, over = {}) => teamFromFirestore(name, { name, category: name, ...over });
const teams = [
  team('Seniors', { is_default: true }),
  team('U13'),
  team('Les Lionnes', { category: 'U13', gender_scope: 'women' }),
  team('U15', { category: null }),
  team('Seniors F'),
  team('FC Lyon. Effectif général', { is_default: true, category: null }),
];

// "U15 District" wins over the age of 12, which would give U13. At 8, even U13 is five years off,
// beyond the two allowed.
it.each<[string | undefined, UserProfileDetails]>([
  ['U13', { category: 'U13', gender: 'men' }],
  ['Les Lionnes', { category: 'U13 F' }],
  ['Les Lionnes', { age: 12, gender: 'women' }],
  ['U13', { age: 11, gender: 'men' }],
  ['U15', { age: 13, gender: 'minor' }],
  ['U15', { category: 'U15 District', age: 12 }],
  ['Seniors', { category: 'R1', age: 25, gender: 'men' }],
  ['Seniors F', { category: 'Féminines', age: 25 }],
  [undefined, { age: 8 }],
  [undefined, { category: 'U17' }],
  [undefined, {}],
])('proposes %s for %j', (expected, profile) => expect(proposeTeam(teams, { profile })?.name).toBe(expected));

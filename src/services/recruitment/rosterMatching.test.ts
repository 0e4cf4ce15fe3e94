/*
 * Checks which players are suggested for a gap in a team, and with what score. The cases start
 * from a need for a U17 striker in team a of club lyon, and `match` runs a single player against
 * it, so an undefined result means that the player was filtered out. The expected numbers are sums
 * of the points in `judge`, so a changed weight there changes them here. playsInScope is tested by
 * itself, since the matching doesn't call it.
 */
import { needFromDoc } from '@/core/records/rosterBoard';
import { userCardFromFirestore as cardFrom } from '@/core/records/userCard';
import { matchPlayersToRosterNeed, playsInScope } from './rosterMatching';

const need = (over: object = {}) =>
  needFromDoc('n', { club_id: 'lyon', team_id: 'a', position: 'striker', category: 'U17', ...over });
const player = (profile: object, role = 'player') => cardFrom('lea', { role, profile });
const match = (profile: object, over?: object) => matchPlayersToRosterNeed(need(over), [player(profile)], new Map())[0];

// A base of 40, 28 for the position, 18 for the category and 5 for the club make 91. The keeper
// gets 6 instead of 28, hence 69; the U15 player gets 4 instead of 18, hence 77. An empty profile
// could reach only 45, below the 50 a candidate needs.
test.each<[string, object, number | undefined, string]>([
  ['the position and the category', { position: 'Buteur', category: 'U17' }, 91, 'strong'],
  ['an alias as a whole word', { position: 'Numéro 9', category: 'U17' }, 91, 'strong'],
  ['a keeper, whose "but" is no striker', { position: 'Gardien de but', category: 'U17' }, 69, 'possible'],
  ['a player of the category below', { position: 'Buteur', category: 'U15' }, 77, 'good'],
  ['too young a player', { position: 'Buteur', category: 'U13' }, undefined, ''],
  ['too old a player', { position: 'Buteur', category: 'U18' }, undefined, ''],
  ['nobody knows what', {}, undefined, ''],
  ['another club’s player', { position: 'Buteur', category: 'U17', club_id: 'paris' }, undefined, ''],
])('scores %s', (_what, profile, score, tier) => {
  const found = match(profile);
  expect(found?.score).toBe(score);
  expect(found?.tier ?? '').toBe(tier);
});

test('the foot and the level count when the need names them, up to 99', () => {
  const wanted = { preferred_foot: 'left', level: 'R1' };
  const profile = { position: 'Buteur', category: 'U17', level: 'R1' };
  // 40 + 28 + 18 + 8 + 6 + 5 would be 105, which is cut to 99.
  expect(match({ ...profile, strong_foot: 'Gauche' }, wanted)?.score).toBe(99);
  // The empty level earns nothing and the other foot costs 8: 40 + 28 + 18 - 8 + 5 = 83.
  expect(match({ ...profile, level: '', strong_foot: 'Droit' }, wanted)).toMatchObject({
    score: 83,
    reasons: ['Poste recherché', 'Catégorie compatible', 'Pied non prioritaire', 'Licencié du club'],
  });
});

test('players of the team itself and staff are left out, and a candidate is named after their team', () => {
  const people = ['own', 'other'].map(uid => cardFrom(uid, { role: 'player', profile: { position: 'Buteur' } }));
  const teams = new Map([['b', 'Réserve']]);
  const teamOf = new Map([
    ['own', 'a'],
    ['other', 'b'],
  ]);
  const staff = cardFrom('coach', { role: 'coach', profile: { position: 'Buteur' } });
  expect(matchPlayersToRosterNeed(need(), [...people, staff], teams, teamOf)).toMatchObject([
    { player_uid: 'other', team_label: 'Réserve' },
  ]);
});

// Only the two opposite pairs are refused; a mixed team or a minor passes.
test.each([
  ['men', 'women', false],
  ['women', 'men', false],
  ['mixed', 'women', true],
  ['men', 'minor', true],
] as const)('in a team for %s a player listed as %s may play: %s', (scope, gender, expected) =>
  expect(playsInScope(scope, { gender })).toBe(expected),
);

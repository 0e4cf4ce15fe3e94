/*
 * Tests how teams and categories become a list of convoked players, how a team's label is built,
 * and which date a new training proposes. The member and membership tables are shared by the
 * tests, so a changed row can alter several expectations.
 */
import { membershipFromFirestore } from '@/core/records/membership';
import { userFromFirestore } from '@/core/records/user';
import { defaultTrainingSchedule } from './eventDates';
import { countActivePlayersForTeam, resolveConvocationInviteeUids, teamConvocationChipLabel } from './inviteeRules';

/**
 * With 'U13' and 'U15' chosen, only dan falls out.
 */
const CATEGORIES = { ana: 'U13 District', ben: 'u13', cleo: undefined, dan: 'U17', eva: 'U13', coach: undefined };
const members = Object.entries(CATEGORIES).map(([uid, category]) => userFromFirestore(uid, { profile: { category } }));
/**
 * ben plays in both teams, and eva's pending membership keeps her out of the lists and the counts.
 */
const memberships = [
  ['a', 'dan', 'active'],
  ['a', 'ben', 'active'],
  ['a', 'coach', 'active'],
  ['a', 'eva', 'pending'],
  ['b', 'ana', 'active'],
  ['b', 'ben', 'active'],
  ['b', 'cleo', 'active'],
].map(([team_id, player_uid, status]) => membershipFromFirestore('id', { team_id, player_uid, status }));

// Team order decides first: 'a' gives ben and dan, then 'b' adds ana and cleo without repeating
// ben.
it.each([
  [[], [], []],
  [['a'], [], ['ben', 'dan']],
  [['a', 'b'], [], ['ben', 'dan', 'ana', 'cleo']],
  [
    ['b', 'a'],
    ['U13', 'U15'],
    ['ana', 'ben', 'cleo'],
  ],
])('the teams %j in the categories %j convoke %j', (teamIds, categories, uids) => {
  expect(resolveConvocationInviteeUids(members, memberships, teamIds, categories, 'coach')).toEqual(uids);
});

test('a team is labelled by its category, or else its name, and its active players', () => {
  // A blank category gives way to the name. The 3 are dan, ben and the coach, who is excluded only
  // when convoking.
  expect(teamConvocationChipLabel('Équipe B', '  ', countActivePlayersForTeam(memberships, 'a'))).toBe('Équipe B · 3');
  expect(teamConvocationChipLabel('Équipe B', ' U13', 18)).toBe('U13 · 18');
});

test('a training is proposed for the next evening, also over the new year', () => {
  expect(defaultTrainingSchedule(new Date(2025, 11, 31, 23, 30))).toEqual({ date: '01/01/2026', time: '18:00' });
});

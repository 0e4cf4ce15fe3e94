/*
 * Checks how a player's level is resolved from the stored account, how the recruiters' level
 * filter treats it, and which proof of verification is recognized. The tables give the expected
 * result first, then the role and the stored fields.
 */
import { type Role, userOf } from '@tests/people';
import type { Stored } from '../records/read';
import { playerLevelMatchesFilter, resolvePlayerLevel } from './playerLevel';
import { resolveProPlayerVerificationSource } from './verifiedPlayer';

const amateur = (profile: Stored) => ({ product_line: 'amateur', profile });
const professional = (level?: string) => ({ product_line: 'pro_player', profile: { level, category: 'Centre' } });

// The rows follow the order of the decision: role, a known stored level, the product line, then
// the words in category or level. An unknown level such as "legend" falls through to the next
// rule. In "U19 Pro" the professional word wins over the youth one.
test.each<[string, Role, Stored]>([
  ['amateur', 'coach', { player_level: 'professional' }],
  ['professional', 'player', { ...amateur({}), player_level: 'professional' }],
  ['academy', 'player', { ...professional('N1'), player_level: 'academy' }],
  ['amateur', 'player', { ...amateur({}), player_level: 'legend' }],
  ['academy', 'player', amateur({ category: 'Centre de Formation U17' })],
  ['amateur', 'player', amateur({ category: 'U17', level: 'Centre de formation' })],
  ['professional', 'player', professional()],
  ['professional', 'player', professional('Régional')],
  ['academy', 'player', professional('U19 nationaux')],
  ['professional', 'player', professional('U19 Pro')],
])('%s: a %s with %j', (level, role, stored) => expect(resolvePlayerLevel(userOf(role, stored))).toBe(level));

test('a filter by level, where an unknown one lets everybody pass', () => {
  const passes = (filter: string) => playerLevelMatchesFilter('academy', filter);
  expect(['all', 'centres_de_formation', 'professionnels', 'legends'].map(passes)).toEqual([true, true, false, true]);
});

const licence = { player_verification: { club_license: { status: 'verified' } } };
/**
 * The verified flag is set but the status is still pending. The first row below shows that this
 * isn't enough by itself, so the other rows can add a single proof to it.
 */
const unchecked = { is_verified: true, verification_status: 'PENDING' };

// The licence alone gives "both" because the account then keeps the test helper's default
// verification fields; with the pending ones laid over them, only the licence is left. A coach
// gets no source even with a licence.
test.each<[string | null, Role, Stored]>([
  [null, 'player', unchecked],
  ['license', 'player', { ...unchecked, ...licence }],
  ['club_certification', 'player', { ...unchecked, club_certification_verified: true }],
  ['both', 'player', licence],
  [null, 'coach', licence],
])('verified by %s: a %s with %j', (source, role, stored) =>
  expect(resolveProPlayerVerificationSource(userOf(role, stored))).toBe(source),
);

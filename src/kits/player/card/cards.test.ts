/*
 * Pins down the arithmetic and the fallbacks of the card functions, from a user, squad member or
 * team to the card, its face, its shield figures and the short form of a position. Two small
 * builders make the users, so a case states just the profile fields that matter to it. Nothing is
 * rendered; the functions are called directly and their results compared.
 */
import { userOf } from '@tests/people';
import { faceOf, faceStatsOf } from './cardFace';
import { smartPlayerToKorvelCard, teamToKorvelCard, userToKorvelCard } from './cardMappers';
import { positionShort } from './positionShort';
import { shieldFiguresOf } from './shieldFigures';

/**
 * The profile is typed loosely so that a case can pass any fragment of it.
 */
const player = (profile: object = {}, display_name = 'Lucas Mercadier') => userOf('player', { display_name, profile });
const season = (matches: number, goals: number, assists: number) => ({ season_stats: { matches, goals, assists } });

// `toMatchObject` compares the listed fields alone. The silver case sits one below the limit: 58 +
// 15 + 2 × 3 = 79. The best case adds up to 58 + 10 + 16 + 5 + 10 = 99, is cut to 92, and stays
// gold because an account's card can't become a legend.
test.each([
  ['a newcomer', {}, { overall: 58, tier: 'bronze', formPct: 55, potential: 64, lastMatchLabel: '—', skillBadges: [] }],
  ['just below gold', season(15, 3, 0), { overall: 79, tier: 'silver' }],
  ['gold', season(16, 3, 0), { overall: 80, tier: 'gold' }],
  [
    'the best',
    { ...season(10, 8, 5), years_experience: 10 },
    { overall: 92, tier: 'gold', lastMatchLabel: '10 matchs' },
  ],
  [
    'number 0',
    { jersey_number: 0, gender: 'women', strong_foot: 'left' },
    { skillBadges: ['#0'], gender: 'F', strongFoot: 'L' },
  ],
])('the card of %s', (_, profile, card) => expect(userToKorvelCard(player(profile))).toMatchObject(card));

// Covers a single word, surplus spaces and a blank name, which is replaced by "Joueur" before it
// is split.
test.each([
  ['Zinédine', 'Zinédine', 'Zinédine'],
  [' Jean  Pierre Papin ', 'Jean', 'Pierre Papin'],
  ['  ', 'Joueur', 'Joueur'],
])('splits the name "%s"', (name, firstName, lastName) =>
  expect(userToKorvelCard(player({}, name))).toMatchObject({ firstName, lastName }),
);

test('a squad member can be a legend, and is verified by a badge', () => {
  // The values sit on edges: 71.5 must round up to 72, 45 / 10 = 4.5 must round up to 5, the badge
  // is in capitals, and the fifth badge must be dropped.
  const member = {
    uid: 'a',
    display_name: 'Inès',
    overall: 90,
    form: 71.5,
    progress: 45,
    badges: ['VÉRIFIÉ', 'b', 'c', 'd', 'e'],
  };
  expect(smartPlayerToKorvelCard(member)).toMatchObject({
    tier: 'legend',
    verified: true,
    formPct: 72,
    potential: 95,
    progressLabel: 'Prog. 45%',
    skillBadges: ['VÉRIFIÉ', 'b', 'c', 'd'],
  });
});

test('the face of each role', () => {
  // The overall is set after mapping, since the mapper would give 58 + 10 + 3 = 71. From 60 the
  // expected values are 58, 59, 59, 59, 50 and 57, in the order of the face's two columns.
  const card = { ...userToKorvelCard(player({ ...season(0, 5, 3), position: 'Attaquant' })), overall: 60 };
  expect(
    faceStatsOf(card)
      .flat()
      .map(([, value]) => value),
  ).toEqual([58, 59, 59, 59, 50, 57]);
  expect(faceOf(card)).toEqual({ rating: 60, code: 'ST', name: 'Mercadier' });

  // 60 + 45 would be 105, so this also checks the limit of 99.
  const team = teamToKorvelCard({ id: 't', name: 'U15 A', category: 'U15' }, { playersCount: 45 });
  expect(faceOf(team)).toEqual({ rating: 99, code: 'EQ', name: 'U15' });
  // The team's card serves as a base for the other roles: each case replaces the role and adds the
  // field its rating is read from.
  const of = { ...team, displayName: 'Nicolas Ferrand' };
  expect(faceOf({ ...of, role: 'coach', reputation: 71 })).toMatchObject({ rating: 71, name: 'Ferrand' });
  expect(faceOf({ ...of, role: 'supporter', points: 1000 })).toMatchObject({ rating: 33, code: 'FAN' });
  expect(faceOf({ ...of, role: 'club', standingLabel: '3e place' }).rating).toBe(3);
  expect(faceOf({ ...of, role: 'club', standingLabel: undefined }).rating).toBe(80);
});

test('only a player’s card has figures for the shield, and a mark after a first match', () => {
  // The overall stays at 67 in both cases, so the match count alone decides whether there is a
  // mark; 67 becomes 6.7 out of ten.
  const card = { ...userToKorvelCard(player()), overall: 67 };
  expect(shieldFiguresOf({ ...card, matches: 1 }).stats).toMatchObject({ rating: 6.7, notes: 6.7 });
  expect(shieldFiguresOf({ ...card, matches: 0 }).stats).toMatchObject({ rating: undefined, notes: undefined });
  expect(shieldFiguresOf(teamToKorvelCard({ id: 't', name: 'U15 A', category: 'U15' }))).toEqual({});
});

// The mapper writes a dash for a missing club, and the shield must receive undefined in its place.
test('the shield gets no club’s name from a player without one', () => {
  expect(shieldFiguresOf(userToKorvelCard(player(), { clubName: 'AS Valserre' })).clubName).toBe('AS Valserre');
  expect(shieldFiguresOf(userToKorvelCard(player())).clubName).toBeUndefined();
});

// Several rows depend on the order of the patterns: "Milieu défensif" also fits the plain
// midfielder, and "Arrière gauche" also fits the central defender. "Éclaireur" fits none, so its
// first three letters are used with the accent kept.
test.each([
  ['Gardien', 'GK'],
  ['Défenseur', 'DC'],
  ['Milieu', 'MC'],
  ['Attaquant', 'ST'],
  ['Arrière gauche', 'DG'],
  ['Milieu défensif', 'MDC'],
  ['Numéro 10', 'MOC'],
  ['Libéro', 'LIB'],
  ['Éclaireur', 'ÉCL'],
  ['—', '—'],
  ['  ', undefined],
])('the position "%s" is %s', (position, short) => expect(positionShort(position)).toBe(short));

/*
 * Checks the scores, who may be proposed to whom, and how the cards of people, clubs and the
 * mercato are merged. Users, cards and matches are built by the same readers that the application
 * uses for stored records. Scores are compared as exact numbers, so a changed weight in the rules
 * shows here.
 */
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { userFromFirestore } from '@/core/records/user';
import { userCardFromFirestore } from '@/core/records/userCard';
import { buildSuggestions, scoreCandidate, suggestUsers } from './suggestionRules';

/**
 * Old enough that no account earns the 5 points for being new.
 */
const LONG_AGO = new Date('2020-01-01');
/**
 * An adult player unless told otherwise; fields of the profile are merged, so the age stays when a
 * test adds a club.
 */
const viewer = ({
  profile = {},
  ...over
}: {
  role?: string;
  city?: string;
  location?: object;
  profile?: object;
} = {}) => userFromFirestore('me', { role: 'player', created_at: LONG_AGO, profile: { age: 26, ...profile }, ...over });
const card = (uid: string, over = {}) =>
  userCardFromFirestore(uid, { role: 'coach', display_name: uid, created_at: LONG_AGO, is_active: true, ...over });
const HERE = { latitude: 45.75, longitude: 4.85 };

// The points add up from 55: a coach for a player gives 55 + 8 = 63, a shared city 55 + 22 = 77.
// The last case reaches 55 + 22 + 18 + 8 + 15 + 5 = 123 and is capped at 98. The double space in
// one reason comes from the candidate's city, which is shown as stored and trimmed only for the
// comparison.
it.each([
  ['nothing in common', {}, { role: 'player' }, 55, 'Profil actif sur Korvel'],
  ['a coach, for a player', {}, {}, 63, 'Coach à contacter'],
  ['the viewer’s city in theirs', { city: 'LYON' }, { role: 'player', city: ' Lyon 3e' }, 77, 'Secteur  Lyon 3e'],
  ['their city in the viewer’s', { city: 'Lyon 3e' }, { role: 'player', city: 'Lyon' }, 55, 'Profil actif sur Korvel'],
  [
    'everything',
    { city: 'Lyon', location: HERE, profile: { club_id: 'fc' } },
    { city: 'Lyon', location: HERE, profile: { club_id: 'fc' }, is_verified: true },
    98,
    'Secteur Lyon · Même club · Coach à contacter',
  ],
])('scores %s', (_case, own, theirs, score, reason) => {
  expect(scoreCandidate(viewer(own), card('ana', theirs))).toEqual({ score, reason });
});

test('a child is proposed to nobody, and nobody to themselves', () => {
  // The second 'ana' must not give a second card.
  const found = [card('ana'), card('lea', { role: 'player', is_minor: true }), card('me'), card('ana')];
  for (const role of ['player', 'coach', 'supporter'])
    expect(suggestUsers(viewer({ role, profile: { club_id: 'fc' } }), found).map(({ id }) => id)).toEqual(['user-ana']);
});

// The stranger is verified but of no shared club, and the newcomer shares the club but isn't
// verified, so neither condition is enough alone. The friend's bare 55 falls below the mercato's
// 60.
test('a child is proposed whom the guardian has approved, the checked staff of the own club, and no match', () => {
  const found = [
    card('stranger', { is_verified: true }),
    card('friend', { role: 'player', is_minor: true }),
    card('coach', { is_verified: true, profile: { club_id: 'fc' } }),
    card('newcomer', { profile: { club_id: 'fc' } }),
  ];
  const child = {
    ...viewer({ profile: { age: 11, club_id: 'fc' } }),
    parental_settings: { approved_contacts: [{ uid: 'friend', name: 'Léa', role: 'player', approved: true }] },
  };
  const openMatches = [friendlyMatchFromFirestore('a', { requester_uid: 'ana', city: '' })];
  expect(buildSuggestions({ user: child, openMatches }, found).map(({ id }) => id)).toEqual([
    'user-coach',
    'mercato-explore',
    'user-friend',
  ]);
});

test('several cards of one person are one, the best, and the mercato is always there', () => {
  const match = (id: string, over = {}) =>
    friendlyMatchFromFirestore(id, {
      requester_uid: 'ana',
      requester_club_name: 'FC',
      city: 'Lyon',
      level: 'R1',
      ...over,
    });
  const openMatches = [
    match('own', { requester_uid: 'me' }),
    match('a'),
    match('b', { requester_uid: 'eva', level: 'R2' }),
  ];
  // As a coach ana scores 63, but her club's offer has the viewer's level and 85, so it takes her
  // place. Eva's has another level and gets 70, and the viewer's own offer is dropped.
  const cards = buildSuggestions({ user: viewer({ profile: { level: 'R1' } }), openMatches }, [card('ana')]);
  expect(cards.map(({ id, matchScore }) => [id, matchScore])).toEqual([
    ['club-a', 85],
    ['club-b', 70],
    ['mercato-explore', 60],
  ]);
});

/*
 * Checks the console's pure rules without a server: queue order, clips under judgement, health
 * figures, role options, capabilities, CSV cells, navigation and the palette. Records mostly pass
 * through the same fromFirestore parsers as stored data, so the tests also depend on the defaults
 * that those fill in. Each test builds its own input, and the queue tests start from one shared
 * empty set of sources that they spread and never change.
 */
import { userOf } from '@tests/people';
import { membershipFromFirestore } from '@/core/records/membership';
import { communityReelFromFirestore } from '@/services/reels/communityReel';
import { parseReelIdFromBookmark } from '@/services/reels/reelSeeds';
import { paletteRows } from '../navigation/paletteRows';
import { adminClubFromFirestore, paymentRequestFromFirestore, reelReportFromFirestore } from '../service/adminRecords';
import { resolveAdminCommandItems, resolveAdminNav } from './adminNav';
import { adminRoleOptionFromUser, adminUserMatchesRoleFilter, canAdminUi, parseUiRoles } from './adminRoles';
import { toCsv } from './csv';
import { judgedClip } from './judgedClip';
import { computeKorvelHealth, moderationLoadScore } from './metrics';
import { buildAdminWorkQueue, type WorkSources } from './workQueue';

/**
 * Every source of the queue, empty, so a test names only the kinds that it is about.
 */
const NOTHING: WorkSources = {
  users: [],
  communityReels: [],
  reelReports: [],
  payments: [],
  memberships: [],
  clubsById: new Map(),
};

// The dates work against the kinds: the report is from 2019 and the reel from 2026, yet the report
// comes first. That shows that kind outranks age, while the two verifications show the newest
// first within a kind.
test('the queue puts reports first, then proofs that were sent, and the newest of each', () => {
  // An account that has sent its proofs and waits; `over` comes last, so a case can replace any of
  // these fields.
  const waiting = (updated_at: Date, over = {}) =>
    userOf('coach', { verification_status: 'PENDING', onboarding_documents_submitted: true, updated_at, ...over });
  // Imitates a Firestore timestamp, of which the parsers need toDate here.
  const at = (time: Date) => ({ toDate: () => time });
  const queue = buildAdminWorkQueue({
    ...NOTHING,
    users: [
      waiting(new Date(2020, 0, 1)),
      waiting(new Date(2021, 0, 1)),
      waiting(new Date(2022, 0, 1), { onboarding_documents_submitted: false }),
    ],
    reelReports: [reelReportFromFirestore('s1', { created_at: at(new Date(2019, 0, 1)) })],
    payments: [paymentRequestFromFirestore('p1', { label: 'Licence', amount_eur: 45 })],
    communityReels: [
      communityReelFromFirestore('r1', { author_name: 'Léa', created_at: at(new Date(2026, 0, 1)) }),
      communityReelFromFirestore('r2', { status: 'approved' }),
    ],
  });
  // Five entries remain of seven records: the account that sent no proofs and the approved reel
  // are missing. The payment was given no date, so only the type of its year is checked.
  expect(queue.map(({ kind, createdAt }) => [kind, createdAt?.getFullYear()])).toEqual([
    ['report', 2019],
    ['verification', 2021],
    ['verification', 2020],
    ['payment', expect.any(Number)],
    ['reel', 2026],
  ]);
  // Reel r1 was stored without a caption, so its subtitle falls back to this text.
  expect(queue[4]?.subtitle).toBe('Sans légende');
});

test('operators see a reported clip of a profile, and open no address that a reporter made up', () => {
  // The only address that any profile holds in this test; a report counts only if it names exactly
  // this one.
  const author = userOf('player', { profile: { highlight_video_urls: ['https://files.test/a.mp4'] } });
  // A highlight key names no community reel, so judgedClip has to fall back to the address in the
  // report.
  const report = (id: string, source_url: string) =>
    reelReportFromFirestore(id, { bookmark_key: `korvel-highlight-${author.uid}-0-x`, source_url });
  const sources = {
    ...NOTHING,
    users: [author],
    reelReports: [report('true', 'https://files.test/a.mp4'), report('false', 'https://elsewhere.test')],
  };
  // Both reports stay in the queue, but only the one whose address is in the author's profile
  // resolves to a clip. The ids "true" and "false" say which outcome is expected.
  const clips = buildAdminWorkQueue(sources).map(item => [item.id, judgedClip(item, sources)?.authorUid]);
  expect(Object.fromEntries(clips)).toEqual({ 'report-true': author.uid, 'report-false': undefined });
});

// Both memberships are pending; invited_by_uid alone decides whose answer is awaited.
test('a request to join a club waits for an operator, and an invitation for its player', () => {
  const pending = { club_id: 'lyon', player_name: 'Léa', status: 'pending' };
  const memberships = [
    membershipFromFirestore('asks', pending),
    membershipFromFirestore('invited', { ...pending, invited_by_uid: 'coach' }),
  ];
  expect(buildAdminWorkQueue({ ...NOTHING, memberships }).map(({ id }) => id)).toEqual(['mem-asks']);
});

// The second row reaches its score with 2 × 5 + 3 × 2 + 2 × 3 + 30 = 52 points off, since 40
// waiting actions count as 30 at most. The fifth would lose 120 points and stops at 0. The last
// has no counts, which gives its own label instead of "Critique".
test.each([
  [{ pendingVerifications: 0, reelReports: 0 }, 0, 0, 100, 'Excellent'],
  [{ pendingVerifications: 5, reelReports: 2 }, 40, 3, 48, 'Critique'],
  [{ pendingVerifications: 0, reelReports: 0 }, 11, 0, 89, 'Stable'],
  [{ pendingVerifications: 0, reelReports: 0 }, 26, 0, 74, 'Sous tension'],
  [{ pendingVerifications: 60, reelReports: 0 }, 0, 0, 0, 'Critique'],
  [undefined, 0, 0, 0, 'Indisponible'],
])('health with %j, %i actions and %i payments', (stats, workCount, pendingPayments, score, label) => {
  expect(computeKorvelHealth({ stats, workCount, pendingPayments })).toEqual({ score, label });
});

test('moderation weighs verifications most', () => {
  const stats = { pendingVerifications: 1, pendingCommunityReels: 1, reelReports: 1, pendingPayments: 1 };
  // One of each kind gives 3 + 2 + 2 + 1 = 8.
  expect(moderationLoadScore(stats)).toBe(8);
});

// The second account has the role "club" and names the club in its profile, but doesn't own it.
// Under the filter "club" only that account is found.
test('a president is a club account that owns the club, and no plain club account', () => {
  const president = userOf('club');
  const club = adminClubFromFirestore('lyon', { owner_uid: president.uid });
  const secretary = userOf('club', { profile: { club_id: 'lyon' } });
  const clubs = [club];
  // Its own uid keeps this account apart from the owner, whatever uid userOf gives to two accounts
  // of the same role.
  const other = { ...secretary, uid: 'secretary' };
  expect([president, other].map(user => adminRoleOptionFromUser(user, clubs))).toEqual(['president', 'club']);
  expect([president, other].map(user => adminUserMatchesRoleFilter(user, clubs, 'club'))).toEqual([false, true]);
});

test('an operator without a role of the console may export and no group command', () => {
  // The leading space and the capitals test the parser's tolerance. "chef" is no role of the
  // console, so leo gets no entry and falls back to "ops", which may export but not use "bulk".
  const roles = parseUiRoles(' Ana@Korvel.fr=super, leo@korvel.fr=chef');
  expect(canAdminUi(' ANA@korvel.fr ', 'bulk', roles)).toBe(true);
  expect([canAdminUi('leo@korvel.fr', 'bulk', roles), canAdminUi(undefined, 'export', roles)]).toEqual([false, true]);
});

// The text "-5" gets an apostrophe and the number -5 doesn't, because only strings can be
// formulas. In "=A1,B1" the apostrophe is added before the quoting and so stands inside the
// quotes.
test.each([
  ['=1+1', "'=1+1"],
  ['+33 6', "'+33 6"],
  ['@ana', "'@ana"],
  ['-5', "'-5"],
  [-5, '-5'],
  ['Lyon, "Sud"', '"Lyon, ""Sud"""'],
  ['=A1,B1', '"\'=A1,B1"'],
  [undefined, ''],
])('the cell %j is text in a spreadsheet', (cell, text) => {
  expect(toCsv(['a', 'b'], [[cell, true]])).toBe(`a,b\n${text},true`);
});

test('loose names lead to a section, and unknown ones home', () => {
  // "constructor" is a key that plain objects inherit; it must lead home like any unknown name.
  const sections = ['adherents', 'decisions', 'clubs', 'menu', '', 'constructor'].map(
    name => resolveAdminNav(name).section,
  );
  expect(sections).toEqual(['utilisateurs', 'support', 'clubs', 'accueil', 'accueil', 'accueil']);
  expect(resolveAdminCommandItems()).toHaveLength(12);
});

// "sante" finds sections and commands although their labels may carry accents. "zzz" matches none
// of those, yet the server's hit stays, because the palette doesn't filter hits by the query
// again.
test('the palette puts sections before what the server has found, without accents', () => {
  const hit = { id: 'u-lea', title: 'Léa', subtitle: 'Coach', targetSection: 'utilisateurs', entityId: 'lea' } as const;
  const keys = (query: string) => paletteRows(query, [hit]).map(({ key }) => key);
  expect(keys('')).toHaveLength(9);
  expect(keys('sante')).toEqual(['plateforme', 'cmd-health', 'u-lea']);
  expect(keys('zzz')).toEqual(['u-lea']);
});

// Only a key of a community reel yields an id. One of a profile's highlight, one with another
// prefix and an empty one yield undefined.
test.each([
  ['korvel-aB3-lea-marin', 'aB3'],
  ['korvel-highlight-lea-1', undefined],
  ['instagram-aB3-lea', undefined],
  ['', undefined],
])('the key "%s" names the reel %s', (key, id) => {
  expect(parseReelIdFromBookmark(key)).toBe(id);
});

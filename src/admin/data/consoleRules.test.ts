import { userOf } from '@tests/people';
import { membershipFromFirestore } from '@/core/records/membership';
import { recruitmentPostFromFirestore } from '@/core/records/recruitment';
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

const NOTHING: WorkSources = {
  users: [],
  communityReels: [],
  reelReports: [],
  payments: [],
  applications: [],
  memberships: [],
  clubsById: new Map(),
};

test('the queue puts the most urgent first, and the newest of these', () => {
  const waiting = (created_at: Date) => userOf('coach', { verification_status: 'PENDING', created_at });
  const at = (time: Date) => ({ toDate: () => time });
  const queue = buildAdminWorkQueue({
    ...NOTHING,
    users: [waiting(new Date(2020, 0, 1)), waiting(new Date(2021, 0, 1)), userOf('coach')],
    payments: [paymentRequestFromFirestore('p1', { label: 'Licence', amount_eur: 45 })],
    communityReels: [
      communityReelFromFirestore('r1', { author_name: 'Léa', created_at: at(new Date(2026, 0, 1)) }),
      communityReelFromFirestore('r2', { status: 'approved' }),
    ],
  });
  expect(queue.map(({ kind, createdAt }) => [kind, createdAt?.getFullYear()])).toEqual([
    ['verification', 2021],
    ['verification', 2020],
    ['reel', 2026],
    ['payment', expect.any(Number)],
  ]);
  expect(queue[2]?.subtitle).toBe('Sans légende');
});

test('operators see a reported clip of a profile, and open no address that a reporter made up', () => {
  const author = userOf('player', { profile: { highlight_video_urls: ['https://files.test/a.mp4'] } });
  const report = (id: string, source_url: string) =>
    reelReportFromFirestore(id, { bookmark_key: `korvel-highlight-${author.uid}-0-x`, source_url });
  const sources = {
    ...NOTHING,
    users: [author],
    reelReports: [report('true', 'https://files.test/a.mp4'), report('false', 'https://elsewhere.test')],
  };
  const clips = buildAdminWorkQueue(sources).map(item => [item.id, judgedClip(item, sources)?.authorUid]);
  expect(Object.fromEntries(clips)).toEqual({ 'report-true': author.uid, 'report-false': undefined });
});

test('a request to join a club waits for an operator, and an invitation for its player', () => {
  const pending = { club_id: 'lyon', player_name: 'Léa', status: 'pending' };
  const memberships = [
    membershipFromFirestore('asks', pending),
    membershipFromFirestore('invited', { ...pending, invited_by_uid: 'coach' }),
  ];
  expect(buildAdminWorkQueue({ ...NOTHING, memberships }).map(({ entityId }) => entityId)).toEqual(['asks']);
});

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
  expect(moderationLoadScore(stats)).toBe(8);
});

test('a president is a club account that owns the club, and no plain club account', () => {
  const president = userOf('club');
  const club = adminClubFromFirestore('lyon', { owner_uid: president.uid });
  const secretary = userOf('club', { profile: { club_id: 'lyon' } });
  const clubs = [club];
  const other = { ...secretary, uid: 'secretary' };
  expect([president, other].map(user => adminRoleOptionFromUser(user, clubs))).toEqual(['president', 'club']);
  expect([president, other].map(user => adminUserMatchesRoleFilter(user, clubs, 'club'))).toEqual([false, true]);
});

test('an operator without a role of the console may export and no group command', () => {
  const roles = parseUiRoles(' Ana@Korvel.fr=super, leo@korvel.fr=chef');
  expect(canAdminUi(' ANA@korvel.fr ', 'bulk', roles)).toBe(true);
  expect([canAdminUi('leo@korvel.fr', 'bulk', roles), canAdminUi(undefined, 'export', roles)]).toEqual([false, true]);
});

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
  const sections = ['adherents', 'decisions', 'clubs', 'menu', '', 'constructor'].map(
    name => resolveAdminNav(name).section,
  );
  expect(sections).toEqual(['utilisateurs', 'support', 'clubs', 'accueil', 'accueil', 'accueil']);
  expect(resolveAdminCommandItems()).toHaveLength(12);
});

test('the palette finds sections from the first letter, and records from the second', () => {
  const post = recruitmentPostFromFirestore('p1', { title: 'Gardien', club_name: 'AS Lyon', city: 'Lyon' });
  const records = { users: [userOf('coach')], clubs: [], posts: [post], events: [] };
  const keys = (query: string) => paletteRows(query, records).map(({ key }) => key);
  expect(keys('')).toHaveLength(8);
  expect(keys('santé')).toEqual(['plateforme', 'cmd-health']);
  expect(keys(' LYON ')).toEqual(['u-coach-1', 'p-p1']);
  expect(keys('zzz')).toEqual([]);
});

test.each([
  ['korvel-aB3-lea-marin', 'aB3'],
  ['korvel-highlight-lea-1', undefined],
  ['instagram-aB3-lea', undefined],
  ['', undefined],
])('the key "%s" names the reel %s', (key, id) => {
  expect(parseReelIdFromBookmark(key)).toBe(id);
});

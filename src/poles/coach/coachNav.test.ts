/*
 * Pins down how the coach's navigation turns ids, tabs, rights and links into panes and event
 * hubs. The cases are mostly tables of inputs and expected results, run against pure functions
 * without rendering. They cover aliases, unknown ids, locked items, and when an open hub survives
 * a change of tab.
 */
import {
  findCoachNavItem,
  primaryTabForCoachNav,
  resolveCoachNavOnTabSync,
  tabFromCoachNav,
} from '@/kits/coach/coachNav';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { MatchsLink } from '@/navigation/tabNavigation';
import { coachVideoLockReason } from '@/services/clubMedia/videoNotices';
import { resolveCoachNavCatalog, resolveCoachToolGroups } from './coachNavAccess';
import {
  resolveCoachEventHubOverlay,
  resolveCoachMatchHubOverlay,
  resolveCoachNavFromMatchsLink,
  shouldKeepCoachEventHubOverlay,
} from './hubs/eventHubNavigation';

// Old names such as 'planning' must resolve like the ids they stand for. The last row is an
// unknown id that is also a property every plain object inherits: a lookup by bare object key
// would find something there instead of leading home.
test.each([
  ['planning', 'Entraînements', 'home', 'plus'],
  ['matchs', 'Matchs', 'matchs', 'plus'],
  ['accueil', 'Accueil', 'home', 'today'],
  ['effectif', 'Équipe', 'home', 'equipe'],
  ['carpool', 'Covoiturage', 'covoiturage', 'plus'],
  ['joueurs', 'Joueurs', 'home', 'plus'],
  ['messages', 'Messages', 'messages', 'profil'],
  ['constructor', undefined, 'home', 'today'],
])('%s is the item %s, lives on the tab %s and lights %s', (id, ...expected) => {
  expect([findCoachNavItem(id)?.label, tabFromCoachNav(id), primaryTabForCoachNav(id)]).toEqual(expected);
});

// A pane that already lives on the tab stays, under its canonical name: 'planning' on home gives
// 'entrainements'. Otherwise the tab's own pane takes over, so 'gestion' on matchs gives
// 'match_center'.
test.each<[string, MainTabKey, string]>([
  ['planning', 'home', 'entrainements'],
  ['smart_tactics', 'feed', 'smart_tactics'],
  ['gestion', 'matchs', 'match_center'],
  ['match_center', 'home', 'today'],
  ['gestion', 'shop', 'today'],
])('from %s the tab %s leads to %s', (current, tab, next) => expect(resolveCoachNavOnTabSync(current, tab)).toBe(next));

test('what is closed stays in the catalog, locked, with its reason', () => {
  // The count shows that locking removes nothing, and the filter that no other item is locked or
  // carries a stray reason.
  const catalog = resolveCoachNavCatalog({ canSmartTactics: true, canVideo: false });
  expect(catalog).toHaveLength(23);
  expect(catalog.filter(item => item.locked || item.lockReason)).toMatchObject([
    { id: 'mes_videos', locked: true, lockReason: coachVideoLockReason() },
  ]);

  // The rights are now reversed, so the tactics tile is the locked one while videos open. It keeps
  // its place at the head of its group.
  const groups = resolveCoachToolGroups({ canSmartTactics: false, canVideo: true });
  expect(groups.map(({ items }) => items.map(item => `${item.shortLabel}${item.locked ? ' (locked)' : ''}`))).toEqual([
    ['Matchs', 'Séances'],
    ['Gestion', 'Communauté', 'Fil', 'Reels', 'Covoiturage', 'Mercato', 'Coaching perso'],
    ['Tactique (locked)', 'Vidéos', 'Analyse de forme'],
  ]);
});

// Null means the link names no pane, as when it carries an event. An empty event id counts as
// none, and 'propose' outranks the home tab beside it: with 'stats' it gives 'gestion', not
// 'forme'.
test.each<[MatchsLink | undefined, string | null]>([
  [undefined, null],
  [{ eventId: 'derby', homeTab: 'season' }, null],
  [{ eventId: '' }, 'match_center'],
  [{ homeTab: 'tournois' }, 'match_center'],
  [{ view: 'propose', homeTab: 'stats' }, 'gestion'],
  [{ homeTab: 'convocations' }, 'gestion'],
  [{ homeTab: 'stats' }, 'forme'],
  [{ homeTab: 'season' }, 'entrainements'],
])('the link %j leads to the pane %s', (link, id) => expect(resolveCoachNavFromMatchsLink(link)).toBe(id));

test('only a link with an event opens a hub, and only a match’s hub is given a first chapter', () => {
  expect(resolveCoachEventHubOverlay({ hubChapter: 'live' })).toBeNull();
  // Strict equality matters here: it would fail on a hubChapter key that is present but undefined.
  expect(resolveCoachEventHubOverlay({ eventId: 'derby' })).toStrictEqual({ eventId: 'derby' });
  expect(resolveCoachMatchHubOverlay({ eventId: 'derby', hubChapter: undefined })?.hubChapter).toBe('apercu');
  expect(resolveCoachMatchHubOverlay({ eventId: 'derby', hubChapter: 'live' })?.hubChapter).toBe('live');
});

// The pane beneath counts as much as the tab: on 'profil' a hub stays above 'accueil' but not
// above 'forme'. With no pane known, it closes.
test.each<[MainTabKey, string | undefined, boolean]>([
  ['matchs', 'forme', true],
  ['profil', 'accueil', true],
  ['home', 'planning', true],
  ['profil', 'forme', false],
  ['home', undefined, false],
])('on the tab %s above %s an open hub stays: %s', (tab, id, stays) =>
  expect(shouldKeepCoachEventHubOverlay(tab, id)).toBe(stays),
);

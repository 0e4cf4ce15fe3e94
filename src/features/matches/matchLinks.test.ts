/*
 * Checks the links in both directions: how a link into the matchs tab changes the route, and what
 * a calendar item opens. Each table row is one case, run through the real functions with no screen
 * rendered.
 */
import type { MatchsLink } from '@/navigation/tabNavigation';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';
import { openSeasonCalendarItem } from './matchLinks';
import { FIRST_ROUTE, followLink, type MatchRoute } from './matchRoute';

/**
 * Differs from what the links set, so a field wrongly kept or reset shows up. `chapterCalls`
 * starts at 0, hence the 1 in the rows below.
 */
const BEFORE: MatchRoute = { ...FIRST_ROUTE, view: 'organize', chapter: 'stats', eventId: 'old', hubChapter: 'live' };

test.each<[MatchsLink, Partial<MatchRoute>]>([
  [{}, { view: 'home', chapter: 'calendrier', chapterCalls: 1 }],
  [{ homeTab: 'season' }, { view: 'home', chapter: 'calendrier', chapterCalls: 1 }],
  [{ homeTab: 'matches' }, { view: 'home', chapter: 'amicaux', chapterCalls: 1 }],
  [{ homeTab: 'competitions' }, { view: 'home', chapter: 'competitions', chapterCalls: 1 }],
  [{ view: 'search', eventId: 'new', homeTab: 'centre' }, { view: 'search' }],
  [
    { eventId: 'new' },
    { view: 'event_detail', chapter: 'calendrier', chapterCalls: 1, eventId: 'new', hubChapter: 'apercu' },
  ],
  [
    { eventId: 'new', hubChapter: 'effectif', homeTab: 'convocations' },
    { view: 'event_detail', chapter: 'convocations', chapterCalls: 1, eventId: 'new', hubChapter: 'effectif' },
  ],
])('the link %j changes %j and nothing else', (link, change) => {
  // toEqual takes an undefined field for a missing one, so the `friendlyId: undefined` of a linked
  // view passes.
  expect(followLink(BEFORE, link)).toEqual({ ...BEFORE, ...change });
});

test.each<[Partial<SeasonCalendarItem>, string | MatchsLink]>([
  [{ team_event_id: 'event', friendly_match_id: 'match' }, 'event'],
  [{ friendly_match_id: 'match' }, { homeTab: 'matches' }],
  [{ competition_fixture_id: 'fixture' }, { homeTab: 'season' }],
])('an item with %j opens %j', (ids, target) => {
  const open = jest.fn();
  const item = { id: 'item', kind: 'team_event', title: '', subtitle: '', city: '', starts_at: new Date() } as const;
  // One mock serves both actions: a string can only come from `openTeamEvent`, an object from
  // `openMatchs`.
  openSeasonCalendarItem({ ...item, ...ids }, { openTeamEvent: open, openMatchs: open });
  expect(open.mock.calls).toEqual([[target]]);
});

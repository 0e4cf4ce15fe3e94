/*
 * Renders the calendar chapter with a small fixed season and checks what a person reads, presses
 * and gets back through the handlers. `show` builds a full set of props from the list to display,
 * lets each test override some, and returns them so that the mock handlers can be inspected.
 * Exports run through the real service down to the fake share sheet, which is reset after each
 * test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { eventOf } from '@tests/events';
import { fixtureOf } from '@tests/leagues';
import { button } from '@tests/session';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { userFromFirestore } from '@/core/records/user';
import { addDays } from '@/core/time';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { WithTexts } from '@/navigation/WithTexts';
import { resetDevice } from '@/platform/fakes';
import { fakeShares } from '@/platform/share.fake';
import { groupByMonth, mergeSeasonCalendar, type SeasonCalendarItem } from '@/services/seasonCalendar';
import { countWeekEvents } from '../matchFilters';
import { MatchCalendarChapter, type MatchCalendarChapterProps } from './MatchCalendarChapter';

/**
 * Monday 30 March at 09:00 local time; months count from 0. Its week ends on Sunday 5 April, so it
 * holds the session of 31 March and the friendly of 4 April but not the fixture of 12 April.
 */
const TODAY = new Date(2026, 2, 30, 9);
/**
 * Merged in order of time: session, friendly, fixture. The tests rely on these places:
 * `season.slice(1, 2)` is the friendly and `season[2]` the fixture. The friendly's `date` is at
 * midnight, and its kick-off comes from `time_label`.
 */
const season = mergeSeasonCalendar(
  [eventOf({ starts_at: new Date(2026, 2, 31, 18) })],
  [
    friendlyMatchFromFirestore('amical', {
      requester_club_name: 'FC Lyon',
      city: 'Bron',
      date: new Date(2026, 3, 4),
      time_label: '18h30',
    }),
  ],
  [fixtureOf({ kickoff_at: new Date(2026, 3, 12, 15) })],
);

/**
 * `listed` feeds only the filtered list and its month groups, while `items` and the week counts
 * stay those of the whole season. That lets a test show an empty list over a season that is not
 * empty. `indexOf` gives each item its place across the months, and `more` is spread last so that
 * it wins.
 */
async function show(listed: SeasonCalendarItem[], more: Partial<MatchCalendarChapterProps> = {}) {
  const props: MatchCalendarChapterProps = {
    profile: userFromFirestore('lea', {}),
    items: season,
    nextItem: undefined,
    weekDays: countWeekEvents(season, TODAY),
    selectedDay: undefined,
    calendarSearch: '',
    calendarKind: 'all',
    loadingCalendar: false,
    filteredCalendar: listed,
    staggeredCalendarGroups: groupByMonth(listed).map(month => ({
      ...month,
      items: month.items.map(item => ({ item, index: listed.indexOf(item) })),
    })),
    refreshing: false,
    geoMap: null,
    onSelectDay: jest.fn(),
    onCalendarSearchChange: jest.fn(),
    onCalendarKindChange: jest.fn(),
    onRefresh: jest.fn(),
    onOpenCalendarItem: jest.fn(),
    onPropose: jest.fn(),
    onLogin: jest.fn(),
    ...more,
  };
  render(
    <LocaleProvider>
      <WithTexts>
        <MatchCalendarChapter {...props} />
      </WithTexts>
    </LocaleProvider>,
  );
  // The intro's title marks the point from which the texts are on screen and can be queried.
  await screen.findByText('Toute la saison, un seul agenda.');
  return props;
}

// The export test expects exactly one share, so none may be left from a test before it.
afterEach(resetDevice);

// Without the friendly, one item is left in March and one in April, hence two headings. The
// session has a convocation to lead to; the fixture falls through to the default kind and the
// plain "Ouvrir".
it('lists by month, says where each item leads, and opens it', async () => {
  const { onOpenCalendarItem } = await show(season.filter(({ kind }) => kind !== 'friendly_match'));
  expect(screen.getAllByRole('header', { name: /2026$/ })).toHaveLength(2);
  expect(button(/Séance U13/)).toHaveTextContent(/^Entraînementmar\. 31 mars, 18:00.* · LyonVoir convocation →$/);
  expect(button(/Lyon vs Paris/)).toHaveTextContent(/^Événement.*Compétition · J3Ouvrir →$/);
  fireEvent.press(button(/Lyon vs Paris/));
  expect(onOpenCalendarItem).toHaveBeenCalledWith(season[2]);
});

// Both presses come before `act` lets pending promises settle, so the second meets an export still
// under way. The link is in UTC: 18:30 in French summer time is 16:30Z, and the end is two hours
// later, 18:30Z.
it('exports a friendly at its kick-off, once for a double tap, without opening it', async () => {
  const { onOpenCalendarItem } = await show(season.slice(1, 2));
  expect(button(/FC Lyon/)).toHaveTextContent(/^Match amicalsam\. 4 avr\., 18:30.*Voir match amical →$/);
  fireEvent.press(button('Ajouter au calendrier'));
  fireEvent.press(button('Ajouter au calendrier'));
  await act(async () => {});
  expect(fakeShares.shared).toHaveLength(1);
  expect(fakeShares.shared[0]?.message).toMatch(/18:30\nLieu : Bron\n.*dates=20260404T163000Z%2F20260404T183000Z/);
  expect(onOpenCalendarItem).not.toHaveBeenCalled();
});

// With nothing listed, the week still counts 2, from the season, while "À venir" follows the list
// and says 0. The pressed day comes back as a date at local midnight.
it('counts the whole week whatever is listed, and tells the day that is pressed', async () => {
  const { onSelectDay } = await show([], { selectedDay: TODAY });
  expect(screen.root).toHaveTextContent(/2Semaine0À venir0Prochain/);
  expect(screen.getByRole('checkbox', { checked: true })).toHaveAccessibleName('lundi 30 mars, 0 rendez-vous');
  fireEvent.press(screen.getByRole('checkbox', { name: 'samedi 4 avril, 1 rendez-vous' }));
  expect(onSelectDay).toHaveBeenCalledWith(new Date(2026, 3, 4));
});

// Each row gives the props to override, the text expected, the button and the handler it must
// call. The guest's row keeps the full season, which shows that the missing profile is looked at
// before the items. With a load error, the title of the empty state must not appear.
it.each([
  [{ profile: undefined }, 'Connectez-vous pour voir votre calendrier club.', 'Se connecter', 'onLogin'],
  [{ items: [] }, 'Créez une convocation ou proposez un match amical.', 'Proposer un match', 'onPropose'],
  [{ items: [], loadError: new Error('Pas de réseau.') }, 'Pas de réseau.', 'Réessayer', 'onRefresh'],
] as const)('with nothing listed and %j, says "%s"', async (state, text, action, handler) => {
  const props = await show([], state);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryAllByText('Aucun événement')).toHaveLength('loadError' in state ? 0 : 1);
  fireEvent.press(button(action));
  expect(props[handler]).toHaveBeenCalledTimes(1);
});

// `items` still holds the three of the season, so the empty list is put down to the filters, even
// though `onPropose` is there.
it('offers nothing when the filters hide all there is', async () => {
  await show([]);
  expect(screen.getByText('Aucun résultat pour ces filtres.')).toBeTruthy();
  expect(screen.queryByText('Proposer un match')).toBeNull();
});

// One event a day for 200 days, each with an id of its own. The figure 200 proves that the whole
// list arrived, and fewer than 20 titles prove that the cards are not all mounted at once.
it('draws only the first cards of a long season', async () => {
  const events = Array.from({ length: 200 }, (_, day) => ({
    ...eventOf({ starts_at: addDays(TODAY, day) }),
    id: `${day}`,
  }));
  await show(mergeSeasonCalendar(events, []));
  expect(screen.getByText('200')).toBeTruthy();
  expect(screen.getAllByText('Séance U13').length).toBeLessThan(20);
});

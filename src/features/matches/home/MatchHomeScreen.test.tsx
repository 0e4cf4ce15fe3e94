/*
 * Tests the whole match area through what a user sees and presses, with stored events and a
 * signed-in role instead of hand-made props. Each test signs in and stores its data first, then
 * opens the area, since the role and the age decide the layout. The helpers move the pager in the
 * ways a user can: by its tabs, by a swipe or by a link from elsewhere in the app.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import { card, storeOffer } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import { renderAllRows } from '@tests/lists';
import { progressWith } from '@tests/player';
import { press, showInSession } from '@tests/session';
import { useAuth } from '@/core/session/useAuth';
import { userStateStore } from '@/core/userState/userStateStore';
import { JoueurSessionProvider } from '@/kits/player/JoueurSessionProvider';
import { JoueurProgressContext } from '@/kits/player/progress/joueurProgress';
import { type MatchsLink, TabNavigationProvider, type TabNavigationValue } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { teamEventsService } from '@/services/events/teamEventsService';
import { MatchArea, type MatchAreaProps } from '../MatchArea';

const kit = startKit();
const TABS = ['home', 'matchs'] as const;
const WIDTH = 390;
const claimDaily = jest.fn(async () => true);
const progress = progressWith({ claimDaily });
// One claimDaily mock serves every test, so its calls are cleared after each; clearing keeps its
// answer of true. The spies on the services are undone as well.
afterEach(() => {
  claimDaily.mockClear();
  jest.restoreAllMocks();
});

/**
 * Renewed at each drawing of the shell, so that a link followed later goes through the current
 * navigation and not through that of the first drawing.
 */
let navigation: TabNavigationValue;
function Shell(props: MatchAreaProps) {
  navigation = useTabState({ visibleTabs: TABS, barTabs: TABS }).navigation;
  return (
    <TabNavigationProvider value={navigation}>
      <JoueurSessionProvider profile={useAuth().profile}>
        <JoueurProgressContext value={progress}>
          <MatchArea {...props} />
        </JoueurProgressContext>
      </JoueurSessionProvider>
    </TabNavigationProvider>
  );
}

/**
 * No real layout happens in a test, so the pager is told its size by hand. The width must be the
 * one that swipeTo multiplies by.
 */
async function open(props: MatchAreaProps = {}) {
  await showInSession(<Shell {...props} />);
  const layout = { x: 0, y: 0, width: WIDTH, height: 600 };
  fireEvent(await screen.findByTestId('match-pager'), 'layout', { nativeEvent: { layout } });
}

/**
 * Waits for the tab to appear. Without the second argument, it may be selected or not.
 */
const tab = (name: string | RegExp, selected?: boolean) => screen.findByRole('tab', { name, selected });
const turnTo = async (name: string | RegExp) => fireEvent.press(await tab(name));
const follow = (link: MatchsLink) => act(async () => navigation.openMatchs(link));
/**
 * Pages count from 0 here: swipeTo(2) ends at x = 780, the third page, which the dots call 3/7.
 */
const swipeTo = (page: number) =>
  fireEvent(screen.getByTestId('match-pager'), 'momentumScrollEnd', {
    nativeEvent: { contentOffset: { x: page * WIDTH, y: 0 } },
  });
/**
 * A birthday on 1 January has already come on whatever day the tests run, so the date agrees with
 * the age.
 */
const bornYearsAgo = (years: number) => ({
  profile: { gender: 'men', age: years, birth_date: `${new Date().getFullYear() - years}-01-01` },
});

test('the rail, the dots, a swipe and the links move one pager, whose pages are drawn when first reached', async () => {
  await kit.signIn('organizer');
  await open();
  // Hidden elements are included because a drawn page may be out of sight. Otherwise a null result
  // couldn't tell such a page from one that was never drawn.
  const tournaments = () => screen.queryByText(/Trouvez un tournoi/, { includeHiddenElements: true });
  await turnTo('Live');
  await screen.findByText('Glissez · 2/7');
  swipeTo(2);
  await tab('Stats', true);
  screen.getByText('Glissez · 3/7');
  expect(tournaments()).toBeNull();

  await follow({ homeTab: 'tournois' });
  await screen.findByText(/Trouvez un tournoi/);
  await press('Page 4');
  await tab('Convocs', true);
  // The tournaments stay drawn after the pager has moved on to page 4.
  expect(tournaments()).not.toBeNull();
  // The link is the same as before, yet it must move the pager again.
  await follow({ homeTab: 'tournois' });
  await tab('Tournois', true);
  expect(claimDaily).not.toHaveBeenCalled();
});

test('a friendly in the calendar leads to its chapter every time', async () => {
  await kit.signIn('organizer');
  storeOffer(kit, 'offer', 'bron');
  await open();
  // The second round presses the same friendly after a return to the calendar, which would fail if
  // a repeated link were ignored.
  for (const _time of ['first', 'second']) {
    fireEvent.press((await screen.findAllByRole('button', { name: /FC bron/ }))[0] ?? screen.root);
    await tab('Amicaux, 1', true);
    await turnTo('Agenda');
  }
});

test('a club sees its week without a hero card, what is live, and every team’s events', async () => {
  const { uid } = await kit.signIn('club', inClub('lyon'));
  // Twelve invitations take the badge past 9: the tab's accessible name keeps "12" while the text
  // drawn is "9+".
  for (let made = 0; made < 12; made++) storeEvent(kit, `asked-${made}`, { invitee_uids: [uid] });
  storeEvent(kit, 'on', { title: 'Derby', event_type: 'friendly', starts_at: inMinutes(-1) });
  await open();
  await screen.findByText(/^1[23] rendez-vous cette semaine$/); // the derby began yesterday in a run at midnight
  expect(screen.queryByRole('button', { name: 'Chercher' })).toBeNull();
  await tab('Live, Direct');
  expect(await tab('Convocs, 12')).toHaveTextContent('Convocs9+');
  await turnTo(/^Convocs/);
  // The list may not have drawn its later rows yet, and the derby, which isn't one of the twelve
  // invitations, can be among them.
  await renderAllRows();
  await screen.findByRole('button', { name: /^Derby/ });
});

test('a day and a search narrow the calendar together, and the same day again lets go', async () => {
  // Monday 11 March 2030, as months count from 0. Séance A is then on Tuesday, and Séance B and
  // Réunion are both on Wednesday.
  kit.setTime(new Date(2030, 2, 11, 9));
  await kit.signIn('coach', inClub('lyon'));
  const days = { 'Séance A': 12, 'Séance B': 13, Réunion: 13 };
  for (const [title, day] of Object.entries(days))
    storeEvent(kit, title, { title, starts_at: new Date(2030, 2, day, title === 'Réunion' ? 20 : 18) });
  await open();
  const listed = (...titles: string[]) =>
    waitFor(() => {
      // The titles are read in the order drawn, so this checks the sorting as well as the filters.
      const cards = screen.queryAllByText(/^(Séance .|Réunion)$/).map(({ props }) => props.children);
      expect(cards).toEqual(['Séance A', ...titles]); // the next one has a card of its own above the filters
    });
  const tapWednesday = () => fireEvent.press(screen.getByRole('checkbox', { name: /^mercredi/i }));
  await screen.findAllByText('Séance A');
  tapWednesday();
  await listed('Séance B', 'Réunion');
  fireEvent.changeText(screen.getByPlaceholderText(/./), 'séance');
  await listed('Séance B');
  // Only the day is let go. The search for "séance" still holds, so Séance A returns to the list
  // and Réunion stays out.
  tapWednesday();
  await listed('Séance A', 'Séance B');
});

// One age for each of the three groups, whose titles differ. "Centre match" and "Centre Match" are
// told apart by the capital alone.
test.each([
  [10, 'Arena'],
  [15, 'Centre match'],
  [25, 'Centre Match'],
])('a player of %i gets "%s", four chapters and the daily quest', async (years, title) => {
  await kit.signIn('player', bornYearsAgo(years));
  await open();
  await screen.findByRole('header', { name: title });
  await screen.findByText('Glissez · 1/4');
  await follow({ homeTab: 'tournois' });
  await tab('Tournois', true);
  // Players have no centre chapter, so its link lands on their calendar.
  await follow({ homeTab: 'centre' });
  await tab('Calendrier', true);
  // The whole list of calls is compared, so a second claim caused by moving between chapters would
  // fail the test.
  expect(claimDaily.mock.calls).toEqual([['daily-match', 25, 1]]);
});

test('during a live match, a player’s calendar starts with that match and not with the whole centre', async () => {
  const { uid } = await kit.signIn('player', bornYearsAgo(25));
  const match = { event_type: 'friendly', invitee_uids: [uid] };
  storeEvent(kit, 'live', { ...match, title: 'Derby', starts_at: inMinutes(-20) });
  // 5000 minutes is almost three and a half days, well clear of the match being played.
  storeEvent(kit, 'later', { ...match, title: 'Retour', starts_at: inMinutes(5000) });
  await open();
  await screen.findByRole('header', { name: /^(En direct|Live) · 1$/i });
  // The centre in full would also have a section for coming events. Its absence shows that the
  // panel was limited to live ones.
  expect(screen.queryByRole('header', { name: /^À venir · / })).toBeNull();
});

// Only a "yes" counts as joining, so "maybe" is written as an answer but records nothing.
test.each([
  ['Oui', 'yes', 1],
  ['Peut-être', 'maybe', 0],
])('two taps on "%s" write "%s" once, and record %i join', async (label, answer, joins) => {
  const { uid } = await kit.signIn('player', bornYearsAgo(25));
  storeEvent(kit, 'lundi', { title: 'lundi', invitee_uids: [uid] });
  const write = jest.spyOn(teamEventsService, 'updateRsvp');
  const record = jest.spyOn(userStateStore, 'applyAction');
  await open({ initialChapter: 'convocations' });
  const button = (await card('lundi')).getByRole('button', { name: label });
  // Both presses share one act, so the second arrives before the screen has been redrawn and can't
  // be stopped by a button that was disabled in between.
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await tab('Convocations');
  expect(write.mock.calls).toEqual([['lundi', uid, answer]]);
  // Waits for the write to settle before counting, so that a join recorded after it isn't missed.
  await act(() => write.mock.results[0]?.value);
  expect(record).toHaveBeenCalledTimes(joins);
});

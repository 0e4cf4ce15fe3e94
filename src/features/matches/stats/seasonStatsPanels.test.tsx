/*
 * Renders the season panels and reads the text they show. The player's and the coach's panels are
 * first given events directly; the last group puts `WithSeasonEvents` in front, over events stored
 * in the test kit. The clock is fixed and each event is titled by its age in days, so the titles
 * on screen tell which matches were taken and in what order.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { addDays } from '@/core/time';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { eventLists } from '@/services/events/eventLists';
import type { PlainRecord } from '../../../../backend/server/documents/records.ts';
import { eventOf, storeEvent } from '../../../../tests/events';
import { storedUser } from '../../../../tests/families';
import { startKit } from '../../../../tests/kit';
import { userOf } from '../../../../tests/people';
import { button, press, showInSession } from '../../../../tests/session';
import { until } from '../../../../tests/until';
import { CoachSeasonStatsPanel } from './CoachSeasonStatsPanel';
import { MatchSeasonStatsPanel } from './MatchSeasonStatsPanel';
import { WithSeasonEvents } from './WithSeasonEvents';

const kit = startKit();
/**
 * Months count from 0, so this is 14 March 2026 at 15:00 local time. The dates expected below
 * follow from it: J-1 is 13 March and J-14 is 28 February.
 */
const NOW = new Date(2026, 2, 14, 15);
beforeEach(() => kit.setTime(NOW));
// Takes the spy off `console.warn` again, also when its test fails.
afterEach(() => jest.restoreAllMocks());

/**
 * `over` is spread last, so it can replace any field, the start included.
 */
const fieldsOf = (daysAgo: number, sheet: PlainRecord, over: PlainRecord = {}): PlainRecord => ({
  title: `J-${daysAgo}`,
  event_type: 'friendly',
  starts_at: addDays(NOW, -daysAgo),
  player_match_stats: sheet,
  ...over,
});
/**
 * The id equals the title and follows the same pattern as in `store` below, so an event passed in
 * and a stored one can be the same match.
 */
const played = (...match: Parameters<typeof fieldsOf>) => ({ ...eventOf(fieldsOf(...match)), id: `J-${match[0]}` });

const framed = (panel: ReactElement) => <View testID="panel">{panel}</View>;
/**
 * The panel's texts are read as one string with nothing between them, which is why the patterns
 * run a value into its label, as in "3Matchs2Buts".
 */
const reads = (text: RegExp) => expect(screen.getByTestId('panel')).toHaveTextContent(text);
const titles = () => screen.queryAllByText(/^J-/).map(title => title.props.children);

/**
 * Uses the real tab state and prints the pending intent, so a press can be checked by its effect
 * instead of by a mock.
 */
function Guest() {
  const { navigation } = useTabState({ visibleTabs: ['matchs'], barTabs: ['matchs'] });
  return (
    <TabNavigationProvider value={navigation}>
      <MatchSeasonStatsPanel events={[]} profile={undefined} />
      <Text testID="asked">{navigation.pendingAuthIntent}</Text>
    </TabNavigationProvider>
  );
}

describe('a player’s season', () => {
  const player = userOf('player');
  // Each sheet also holds nine goals of somebody else, which would swell the totals if another
  // player's line were counted.
  const own = (daysAgo: number, line: PlainRecord = {}) => played(daysAgo, { [player.uid]: line, zoé: { goals: 9 } });
  const show = (events: TeamEvent[], profile = player) =>
    showInSession(framed(<MatchSeasonStatsPanel events={events} profile={profile} />));

  test('adds up their own lines only, the newest first', async () => {
    // Given out of order on purpose. Three of the four sheets have a line of the player: the
    // rating is (7 + 8) / 2 = 7.5, since J-1 has none, and the minutes are 90 + 45 = 135.
    await show([
      own(14, { rating: 7, goals: 2, minutes_played: 90 }),
      own(1),
      own(7, { rating: 8, assists: 1, minutes_played: 45 }),
      played(3, { zoé: { goals: 1 } }),
    ]);
    reads(/3Matchs2Buts1Passes7\.5Note135 minutes jouées/);
    reads(/J-113 mars 2026…0B · 0PJ-77 mars 20268\.00B · 1PJ-1428 févr\. 20267\.02B · 0P$/);
  });

  test('counts every sheet and lists twelve', async () => {
    await show(Array.from({ length: 20 }, (_, day) => own(day)));
    // "Historique" follows "Note" at once, because the line about minutes is left out when they
    // come to 0.
    reads(/20Matchs0Buts0Passes…NoteHistorique/);
    expect(titles()).toHaveLength(12);
  });

  test('takes the stored totals where there are some, but never for the rating', async () => {
    // The 0 matters: it must win over the 2 goals on the sheet, which a fallback with || would
    // show instead.
    const season_stats = { matches: 5, goals: 0, assists: 4 };
    await show([own(1, { rating: 6, goals: 2 })], userOf('player', { profile: { season_stats } }));
    reads(/5Matchs0Buts4Passes6\.0Note/);
  });

  test('asks a guest to sign in or up', async () => {
    await showInSession(<Guest />);
    fireEvent.press(button('Se connecter'));
    expect(screen.getByTestId('asked')).toHaveTextContent('login');
    fireEvent.press(button('Créer un compte'));
    expect(screen.getByTestId('asked')).toHaveTextContent('signup');
  });
});

describe('a coach’s season', () => {
  const coach = userOf('coach', { profile: { club_id: 'lyon' } });
  const show = (events: TeamEvent[], profile = coach) =>
    render(framed(<CoachSeasonStatsPanel events={events} profile={profile} />));

  test('adds up every sheet that has a line', () => {
    // The empty sheet of J-3 doesn't count, which leaves 2 matches with 2 + 1 goals. Zoé is on
    // both sheets but is one player, so with Sam there are 2. Sam's missing rating stays out of (7
    // + 8) / 2.
    show([
      played(7, { zoé: { goals: 2, rating: 7 }, sam: { assists: 1 } }),
      played(3, {}),
      played(1, { zoé: { goals: 1, rating: 8 } }, { live_state: { status: 'finished', home_score: 1, away_score: 0 } }),
    ]);
    reads(/^Synthèse saison.*2Matchs3Buts1Passes7\.5Note moy\.Effectif2 joueurs notés/);
    reads(/J-113 mars 2026 · 1 – 01B · 0PJ-77 mars 20262B · 1P$/);
  });

  test('lists eight matches, also for a coach without a club', () => {
    show(
      Array.from({ length: 10 }, (_, day) => played(day, { zoé: {} })),
      userOf('coach'),
    );
    // All ten matches are in the total though eight are listed. The same person is on every sheet,
    // hence one player.
    reads(/^Rattachez un club.*10Matchs0Buts0Passes—Note moy\.Effectif1 joueur notéLes/);
    expect(titles()).toHaveLength(8);
  });

  test('says how the first sheet comes about', () => {
    show([]);
    reads(/0 joueur notéLes.*Pas encore de feuille/);
  });
});

describe('the season behind the home’s last day', () => {
  // Draws the coach's panel for a player too, as only the events that reach the children matter
  // here.
  const season = (profile: User, events: TeamEvent[] = [], refreshing = false) =>
    framed(
      <WithSeasonEvents profile={profile} events={events} refreshing={refreshing}>
        {all => <CoachSeasonStatsPanel events={all} profile={profile} />}
      </WithSeasonEvents>,
    );
  const store = (daysAgo: number, over?: PlainRecord) =>
    storeEvent(kit, `J-${daysAgo}`, fieldsOf(daysAgo, { zoé: { goals: 1 } }, over));

  // J-250 is 7 July 2025 and J-260 is 27 June, so the latter is left out despite its invitation.
  // The coach also gets the club's own matches, J-7 and J-250, while the player gets only those
  // with an invitation. The training and the other club's match without one reach neither.
  test.each([
    ['coach', ['J-0', 'J-7', 'J-30', 'J-250']],
    ['player', ['J-0', 'J-30']],
  ] as const)('of a %s reaches back to July, and counts no match twice', async (role, expected) => {
    const warnings = jest.spyOn(console, 'warn');
    const me = await kit.signIn(role, { profile: { club_id: 'lyon' } });
    const invited = { invitee_uids: [me.uid] };
    store(0, { ...invited, starts_at: new Date(2026, 2, 14, 10) });
    store(7);
    store(8, { event_type: 'training' });
    store(9, { club_id: 'bron' });
    store(30, { ...invited, club_id: 'bron' });
    store(250);
    store(260, invited);
    // The home's J-0 has 5 goals where the stored one has 1. Both share an id and the home's is
    // merged last, so it must replace the other: one row, with "5B · 0P".
    await showInSession(season(storedUser(kit, me), [played(0, { zoé: { goals: 5 } })]));
    await screen.findByText('5B · 0P');
    expect(titles()).toEqual(expected);
    expect(warnings).not.toHaveBeenCalled(); // a missing index would log a warning
  });

  test('is never passed off as empty when it can’t be read, and is read again on a refresh', async () => {
    const coach = storedUser(kit, await kit.signIn('coach', { profile: { club_id: 'lyon' } }));
    store(7);
    // The session starts with an empty view while online, so the season's first read happens only
    // after the connection is gone.
    await showInSession(<View />);
    await kit.goOffline();
    screen.rerender(season(coach));
    await screen.findByText('Réessayer');
    // A failed read leaves no season to hand to the children, so the panel with its "no sheet yet"
    // card isn't drawn at all.
    expect(screen.queryByText('Pas encore de feuille')).toBeNull();

    await kit.goOnline();
    await press('Réessayer');
    await screen.findByText('J-7');
    store(14);
    // The list is still followed, and hears of somebody else's match a moment later.
    await until(async () => expect(await eventLists.listSeasonSoFar(coach.uid, 'lyon')).toHaveLength(2));
    // `refreshing` goes from false to true here, and that change is what triggers the reload.
    screen.rerender(season(coach, [], true));
    await screen.findByText('J-14');
  });
});

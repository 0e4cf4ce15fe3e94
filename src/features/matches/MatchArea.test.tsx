/** The router alone: its home and its views are replaced by probes that show their props. */
import { act, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import type { Role } from '@tests/people';
import { showInSession, told } from '@tests/session';
import { TabNavigationProvider, type TabNavigationValue } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { fakeBackButton } from '@/platform/backButton.fake';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';
import type { MatchHomeProps } from './home/matchHomeProps';
import { MatchArea, type MatchAreaProps } from './MatchArea';

/**
 * Stands in for a whole module: whatever export is asked for becomes a component that renders its
 * props. It is a function declaration with the mock prefix because Jest lifts the jest.mock calls
 * above the imports, where a const would not be ready yet. For the same reason it fetches React
 * itself.
 */
function mockProbes(testID: string) {
  const { createElement } = jest.requireActual<typeof import('react')>('react');
  // testID and name come after the props, so a screen's own props cannot replace them. The name is
  // the export's name, which the tests use to tell which view is open.
  const probeOf = (name: string | symbol) => (props: object) => createElement('Probe', { ...props, testID, name });
  const probes = new Map<string | symbol, unknown>([['__esModule', true]]);
  // The map gives the same component each time a name is read. A new function on each read would
  // be a new type for React, which would then remount the probe.
  return new Proxy({}, { get: (_, name) => probes.get(name) ?? probes.set(name, probeOf(name)).get(name) });
}
jest.mock('./home/MatchHomeScreen', () => mockProbes('home'));
jest.mock('./lateViews', () => mockProbes('view'));
jest.mock('@/features/events/eventScreens', () => mockProbes('view'));

/**
 * Counts the reloads: the area's refresh is seen through the tournaments' refresh, which this
 * replaces.
 */
const mockReloads = jest.fn(async () => {});
jest.mock('@/features/tournaments/useTournaments', () => ({
  useTournaments: () => ({ tournaments: [], loading: false, refresh: mockReloads }),
}));

const kit = startKit();
const TABS = ['home', 'matchs', 'covoiturage'] as const;

/**
 * Set again on each render of the shell, so the tests read the current links and call the current
 * functions.
 */
let navigation: TabNavigationValue;
function Shell(props: MatchAreaProps) {
  navigation = useTabState({ visibleTabs: TABS, barTabs: TABS }).navigation;
  return (
    <TabNavigationProvider value={navigation}>
      <MatchArea {...props} />
    </TabNavigationProvider>
  );
}

/**
 * Found even while a view covers it, since the home stays mounted behind.
 */
const homeProbe = () => screen.getByTestId('home', { includeHiddenElements: true });
const home = () => homeProbe().props as MatchHomeProps;
/**
 * Undefined when no view is open, because the query returns null.
 */
const view = () => screen.queryByTestId('view')?.props;

/**
 * Without a role nobody signs in, and the area is shown to a guest.
 */
async function open(role?: Role, props: MatchAreaProps = {}) {
  if (role) await kit.signIn(role);
  await showInSession(<Shell {...props} />);
  // The steps begin only once the calendar has loaded, so the first load does not mix with what
  // they cause.
  await waitFor(() => expect(home().loadingCalendar).toBe(false));
}

/** Each step is a callback's name and its input, called on whatever stands in front. */
async function walk(path: string) {
  // "onOpenEvent e live > back" calls onOpenEvent with "e" and "live", then presses the device's
  // back button. Inputs are split at spaces, so each is a single word and arrives as a string.
  for (const step of path.split(' > ')) {
    const [name = '', ...inputs] = step.split(' ');
    // Cleared before each step, so the count afterwards belongs to the last step alone. That is
    // why opening a season's standings and going back expects 0 although earlier steps may have
    // reloaded.
    mockReloads.mockClear();
    // The open view takes the step, and the home only when there is none. A name that the front
    // probe lacks throws, which also shows that the wrong screen is in front.
    await act(async () => (name === 'back' ? fakeBackButton.press() : (view() ?? homeProbe().props)[name](...inputs)));
  }
}

/**
 * The given ids override the defaults; a test sets only those that decide where the item leads.
 */
const item = (ids: Partial<SeasonCalendarItem>): SeasonCalendarItem => ({
  ...{ id: 'item', kind: 'team_event', title: '', subtitle: '', city: '', starts_at: new Date() },
  ...ids,
});

const SEASON = 'onOpenCompetitionSeason s';
const HUB = 'MatchEventHubScreen';
const DASHBOARD = { name: 'CompetitionDashboardScreen', seasonId: 's' };

// biome-ignore format: a table reads best with one row a line
test.each<[path: string, front: object | undefined, chapter: string, reloads: number]>([
  ['onPropose > onBack', undefined, 'calendrier', 0],
  ['onPropose > onCreated', undefined, 'amicaux', 1],
  ['onSearch > onAccepted', { name: 'SearchMatchScreen' }, 'amicaux', 1],
  ['onOrganize > onPropose', { name: 'ProposeMatchScreen' }, 'calendrier', 0],
  ['onOrganize > onBack', undefined, 'calendrier', 1],
  ['onCreateEvent > onCreated e', { name: HUB, eventId: 'e', initialChapter: 'apercu' }, 'calendrier', 1],
  ['onOpenEvent e live', { name: HUB, eventId: 'e', initialChapter: 'live' }, 'calendrier', 0],
  ['onOpenEvent e live > back > onOpenEvent f', { eventId: 'f', initialChapter: 'apercu' }, 'calendrier', 0],
  ['onOpenEvent e > back', undefined, 'calendrier', 1],
  ['onOpenDetections', { name: 'DetectionEventsScreen' }, 'calendrier', 0],
  ['onCreateTournament > onCreated t', { name: 'TournamentDetailScreen', tournamentId: 't' }, 'tournois', 1],
  ['onOpenTournament t > onBack', undefined, 'calendrier', 1],
  ['onOrganizeCompetition > onCreated s', DASHBOARD, 'competitions', 1],
  [`${SEASON} > onBack`, undefined, 'calendrier', 1],
  [`${SEASON} > onOpenStandings`, { name: 'CompetitionStandingsScreen', seasonId: 's' }, 'calendrier', 0],
  [`${SEASON} > onOpenStats`, { name: 'CompetitionStatsScreen', seasonId: 's' }, 'calendrier', 0],
  [`${SEASON} > onOpenStandings > back`, DASHBOARD, 'calendrier', 0],
  [`${SEASON} > onOpenStats > onBack`, DASHBOARD, 'calendrier', 0],
  [`${SEASON} > onOpenFixture f`, { name: 'CompetitionFixtureDetailScreen', fixtureId: 'f' }, 'calendrier', 0],
  [`${SEASON} > onOpenFixture f > onBack`, DASHBOARD, 'calendrier', 1],
  ['onOpenCompetitionFixture f > onBack', undefined, 'calendrier', 1],
  ['onOpenCompetitionFixture f > onOpenTeamEvent e', { name: HUB, eventId: 'e' }, 'calendrier', 0],
])('%s', async (path, front, chapter, reloads) => {
  await open('coach');
  await walk(path);
  // An undefined front demands that no view is open. Otherwise only the listed props are compared,
  // since the views also receive callbacks.
  expect(view()).toEqual(front && expect.objectContaining(front));
  // The chapter is read from the home even when a view is in front of it.
  expect([home().initialChapter, mockReloads.mock.calls.length]).toEqual([chapter, reloads]);
});

test.each<[Role, string]>([
  ['organizer', 'onCreateEvent'],
  ['supporter', 'onCreateTournament'],
])('%s gets no screen for %s', async (role, path) => {
  await open(role);
  await walk(path);
  // The callback is still there and can be called; what is checked is that no view results from
  // it.
  expect(view()).toBeUndefined();
});

test('a guest is asked to sign in for every view but an event’s hub, and answers nothing', async () => {
  await open();
  const asked = {
    onPropose: 'proposer un match amical.',
    onSearch: 'rechercher un match.',
    onOrganize: 'organiser vos matchs.',
    onCreateEvent: 'créer une convocation.',
    'onOpenTournament t': 'voir ce tournoi.',
    onCreateTournament: 'organiser un tournoi.',
    [SEASON]: 'voir la compétition',
    'onOpenCompetitionFixture f': 'voir le match',
    onOrganizeCompetition: 'organiser',
  };
  for (const [path, purpose] of Object.entries(asked)) {
    // No view ever opens for the guest, so each path starts from the home again.
    await walk(path);
    await told('Connexion requise', `Connectez-vous pour ${purpose}`);
    expect(view()).toBeUndefined();
  }
  await walk('onRsvp e yes');
  // The nine prompts are still the only ones: answering an invitation as a guest added none.
  expect(kit.dialogs.shown).toHaveLength(Object.keys(asked).length);
  await walk('onOpenEvent e');
  expect(view()).toMatchObject({ name: HUB });
});

test('a calendar item opens its event on the hub’s last chapter, its fixture, or the friendlies', async () => {
  await open('coach');
  // Calls the home directly, because walk would send the step to the view in front.
  const openItem = (ids: Partial<SeasonCalendarItem>) => act(async () => home().onOpenCalendarItem(item(ids)));
  // Leaves "live" as the last chapter seen, with the hub closed again.
  await walk('onOpenEvent e live > onBack');
  // With both ids present the team event wins over the fixture, and the hub resumes at "live". In
  // the table above, a plain onOpenEvent f after the same visit starts at "apercu".
  await openItem({ team_event_id: 'f', competition_fixture_id: 'fixture' });
  expect(view()).toMatchObject({ eventId: 'f', initialChapter: 'live' });
  // Called on the open hub, so the carpool link carries that hub's event.
  await walk('onOpenCarpool');
  expect(navigation.pendingCarpoolLink).toEqual({ chapter: 'reserver', eventId: 'f' });
  await openItem({ competition_fixture_id: 'fixture' });
  expect(view()).toMatchObject({ fixtureId: 'fixture' });
  await openItem({ friendly_match_id: 'match' });
  expect(home().initialChapter).toBe('amicaux');
});

test.each([
  ['all', HUB, false],
  ['chapters', 'SearchMatchScreen', true],
] as const)('with the links "%s", one to an event leaves %s in front', async (links, name, staysPending) => {
  // The search view is opened first, so that the link arrives while something else is in front.
  await open('coach', { links });
  await walk('onSearch');
  // One link carries both an event and a home chapter. With "all", the hub replaces the search and
  // the link is used up. With "chapters", only the home moves to "centre": the search stays and
  // the link remains pending.
  await act(async () => navigation.openMatchs({ eventId: 'e', homeTab: 'centre' }));
  expect(view()).toMatchObject({ name });
  expect([home().initialChapter, navigation.pendingMatchsLink !== undefined]).toEqual(['centre', staysPending]);
});

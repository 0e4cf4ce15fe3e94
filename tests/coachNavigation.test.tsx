/** How bars, tabs, links and the back button move a coach, inside the whole application. */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { StatusBar } from 'expo-status-bar';
import { Dimensions } from 'react-native';
import { App } from '@/app/App';
import { MainLayout } from '@/app/MainLayout';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { registerHelpOpener } from '@/features/assistants/assistantOpeners';
import type { TabNavigationValue } from '@/navigation/tabNavigation';
import { fakeBackButton } from '@/platform/backButton.fake';
import { CoachEventHubRouter } from '@/poles/coach/hubs/CoachEventHubRouter';
import { CoachTabBar } from '@/poles/coach/shell/CoachTabBar';
import { inClub, storeClub } from './clubs';
import { storeEvent } from './events';
import { startKit } from './kit';
import { button, press } from './session';

const kit = startKit();

/**
 * Only the width changes. The other dimensions are copied from the current window, and `act` lets
 * the layout render again before the next line reads the screen.
 */
const resize = (width: number) => act(() => Dimensions.set({ window: { ...Dimensions.get('window'), width } }));
/**
 * Read from the props of the latest render at each call. A navigation object kept in a variable
 * could still show the tab and pending links from before a move.
 */
const root = (): TabNavigationValue => screen.UNSAFE_getByType(MainLayout).props.tabs.navigation;
const elsewhere = (move: (navigation: TabNavigationValue) => void) => act(() => move(root()));
/**
 * Calls the handler of the bar directly, so a test can ask for a pane that has no button in view,
 * such as `gestion`.
 */
const request = (id: string) => act(() => screen.UNSAFE_getByType(CoachTabBar).props.onSelect(id));
/**
 * `void` drops the boolean that the press returns, so that `act` gets a callback without a result.
 * The test that needs this boolean calls the fake itself.
 */
const back = () => act(() => void fakeBackButton.press());

/**
 * Asking for the header role keeps a tile or tab with the same words from passing for the opened
 * pane.
 */
const pane = (name: string) => screen.findAllByRole('header', { name });
/**
 * The pattern covers the tabs of the bar and the rows of the sidebar, so the same helper serves
 * below and above 900 points.
 */
const lit = () => screen.getAllByTestId(/^shell-(tab|row)-/).filter(item => item.props.accessibilityState?.selected);
/** The main tab, the pane and the lit item of the bar. */
const place = () => [
  root().activeTab,
  screen.UNSAFE_getByType(CoachTabBar).props.activeId,
  ...lit().map(item => item.props.accessibilityLabel),
];
/**
 * The tab that starts with "Compo" belongs to the open event, and its presence is how these tests
 * tell whether the event is on screen.
 */
const eventIsOpen = () => screen.findByRole('tab', { name: /^Compo/ });
const eventIsClosed = () => waitFor(() => expect(screen.queryByRole('tab', { name: /^Compo/ })).not.toBeOnTheScreen());

async function openShell(): Promise<void> {
  // Below 900 points the shell shows its bar, whose `shell-tab-` items the tests press. The width
  // is set anew because the sidebar test leaves the window at 900.
  resize(390);
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'pro_staff');
  storeClub(kit, 'lyon');
  storeEvent(kit, 'seance', { organizer_uid: uid, event_type: 'friendly', invitee_uids: [uid] });
  render(<App />);
  // The club's name appears once the stored club has been read, so the tests start from a loaded
  // shell.
  await screen.findByText('FC lyon');
}

test('every tile of the menu opens its pane, with "Menu" still lit', async () => {
  await openShell();
  // Without this flag the "Vidéos" tile would leave the coach on the menu, as the next test shows,
  // and the loop would stop there.
  kit.backend.records.set('platform_config/main', { feature_flags: { coach_video: true } });
  // Each row holds the tile, the header of its pane, the main tab and the pane id. Tile and header
  // can differ: "Séances" opens "Entraînements" under the tab `home` with the id `entrainements`.
  for (const [tile, title, tab, id] of [
    ['Matchs', 'Matchs', 'matchs', 'match_center'],
    ['Séances', 'Entraînements', 'home', 'entrainements'],
    ['Gestion', 'Gestion d’équipe', 'home', 'gestion'],
    ['Communauté', 'Communauté', 'home', 'com_staff'],
    ['Covoiturage', 'Covoiturage', 'covoiturage', 'carpool'],
    ['Coaching perso', 'Coaching perso', 'home', 'coaching_perso'],
    ['Tactique', 'Tactique IA', 'home', 'smart_tactics'],
    ['Vidéos', 'Mes vidéos', 'home', 'mes_videos'],
    ['Analyse de forme', 'Analyse de forme', 'home', 'forme'],
  ] as const) {
    await press('Menu');
    await press(tile);
    await pane(title);
    expect(place()).toEqual([tab, id, 'Menu']);
    expect(screen.queryByText('Module vidéo verrouillé')).toBeNull();
  }
});

test('the videos are locked until the platform opens them', async () => {
  await openShell();
  await press('Menu');
  await pane('Performance');
  // Counted after the menu has opened, so that the comparison below concerns the locked tile
  // alone: an equal count means that its press gave no haptic feedback.
  const felt = kit.haptics.played.length;
  fireEvent.press(button('Vidéos'));
  expect([place()[1], kit.haptics.played.length]).toEqual(['plus', felt]);

  // The request goes past the locked tile and reaches the pane itself, which explains the lock and
  // offers two ways on: the profile and the first pane.
  request('mes_videos');
  await press('Ouvrir Profil');
  expect(place()).toEqual(['profil', 'profil', 'Profil']);
  request('mes_videos');
  await pane('Module vidéo verrouillé');
  await press('Retour Accueil jour J');
  expect(place()).toEqual(['home', 'today', 'Accueil']);
});

test('tabs and links from elsewhere move the shell, and are cleared', async () => {
  await openShell();
  // The moves run one after another in the same shell, so each starts where the previous one
  // ended. `shop` must therefore replace `smart_tactics`, left by `feed`, with `today`.
  const moves: [(navigation: TabNavigationValue) => void, string[]][] = [
    [root => root.setActiveTab('feed'), ['feed', 'smart_tactics', 'Menu']],
    [root => root.setActiveTab('shop'), ['shop', 'today', 'Accueil']],
    [root => root.openChat('thread'), ['messages', 'messages', 'Profil']],
    [root => root.openMatchs({ homeTab: 'season' }), ['home', 'entrainements', 'Menu']],
    [root => root.openMatchs({ view: 'propose' }), ['home', 'gestion', 'Menu']],
    [root => root.openMatchs({}), ['matchs', 'match_center', 'Menu']],
    [root => root.openMatchs({ homeTab: 'stats' }), ['home', 'forme', 'Menu']],
    [root => root.setActiveTab('matchs'), ['matchs', 'match_center', 'Menu']],
    [root => root.openDashboard('gestion'), ['home', 'gestion', 'Menu']],
  ];
  for (const [move, expected] of moves) {
    elsewhere(move);
    expect(place()).toEqual(expected);
    // The link and the dashboard view must be gone as soon as the move has rendered; a leftover
    // could move the shell again later. The chat thread may take longer to clear, hence the wait
    // below.
    const { pendingMatchsLink, pendingDashboardView, pendingChatThreadId } = root();
    expect([pendingMatchsLink, pendingDashboardView]).toEqual([undefined, undefined]);
    if (pendingChatThreadId) await waitFor(() => expect(root().pendingChatThreadId).toBeUndefined());
  }
});

test('a link to the friendlies opens that chapter, though the match area comes after the link has gone', async () => {
  await openShell();
  elsewhere(root => root.openMatchs({ homeTab: 'matches' }));
  // `selected: true` makes this wait for the chapter itself, not merely for a tab of that name.
  await screen.findByRole('tab', { name: /Amicaux/, selected: true });
});

test('a new event begins with the choice of its type, unless the coach was looking for a match', async () => {
  await openShell();
  // The stored event is a friendly, so it has to go before the match pane can say that no match is
  // coming.
  kit.backend.records.delete('team_events/seance');
  await press('Créer une convocation');
  await screen.findByRole('button', { name: /^Entraînement, / });
  back();
  // The same button is pressed again, now from the match pane, where it skips the choice of type
  // and opens the match form.
  request('match_center');
  await screen.findByText('Aucun match à venir');
  await press('Créer une convocation');
  await pane('Nouveau Match');
  back();
  await waitFor(() => expect(screen.queryByText('Nouveau Match')).not.toBeOnTheScreen());
});

test('the back button leads from the matches to the first pane, and never between the panes of the home tab', async () => {
  await openShell();
  request('gestion');
  // `false` means that nothing in the application took the press, which leaves it to the platform.
  // The pane must stay as it was.
  act(() => expect(fakeBackButton.press()).toBe(false));
  expect(place()[1]).toBe('gestion');
  request('match_center');
  back();
  expect(place()).toEqual(['home', 'today', 'Accueil']);
});

describe('the event above the pane', () => {
  test('opens from any pane, and the back button closes it before anything else', async () => {
    await openShell();
    // The starting pane makes no difference to the end: closing the event leads to the matches,
    // also from `today` or `carpool`, and not back to `from`.
    for (const from of ['today', 'gestion', 'profil', 'carpool', 'match_center']) {
      request(from);
      elsewhere(root => root.openTeamEvent('seance'));
      await eventIsOpen();
      expect(screen.queryByRole('tab', { name: /Amicaux/ })).toBeNull();
      back();
      await eventIsClosed();
      await pane('Matchs');
      expect(place()).toEqual(['matchs', 'match_center', 'Menu']);
    }
  });

  test('stays over the first pane, and goes with any other tab, any choice or a link without an event', async () => {
    await openShell();
    const open = async () => {
      // This link carries a chapter too, and `live` must arrive at the hub as its
      // `initialChapter`. Without `hubChapter` the hub starts at `apercu`, as the carpool test
      // checks.
      elsewhere(root => root.openMatchs({ eventId: 'seance', hubChapter: 'live' }));
      await eventIsOpen();
    };
    await open();
    expect(screen.UNSAFE_getByType(CoachEventHubRouter).props.initialChapter).toBe('live');
    // Moving the main tab to `home` changes the pane below but keeps the event. Pressing "Accueil"
    // then closes it although `today` is already the active pane: a choice in the bar counts even
    // when it changes no pane.
    elsewhere(root => root.setActiveTab('home'));
    expect(place()[1]).toBe('today');
    await eventIsOpen();
    await press('Accueil');
    await eventIsClosed();

    // Three ways out: another main tab, a link without an event and a press in the bar. Each
    // closes the event, so the loop opens it again first.
    for (const leave of [
      () => elsewhere(root => root.setActiveTab('messages')),
      () => elsewhere(root => root.openMatchs({})),
      () => fireEvent.press(button('Équipe')),
    ]) {
      await open();
      leave();
      await eventIsClosed();
    }
  });

  test('hands its event to the carpool', async () => {
    await openShell();
    elsewhere(root => root.openMatchs({ eventId: 'seance' }));
    await eventIsOpen();
    const { initialChapter, onOpenCarpool } = screen.UNSAFE_getByType(CoachEventHubRouter).props;
    expect(initialChapter).toBe('apercu');
    act(onOpenCarpool);
    await pane('Événement');
    expect(place()).toEqual(['covoiturage', 'carpool', 'Menu']);
  });
});

test('from 900 points the sidebar takes the place of the bar, with help and the way out, folded or not', async () => {
  await openShell();
  // Tests both sides of the limit: 899 still has no sidebar, 900 has it and drops the bar.
  resize(899);
  expect(screen.queryByTestId('shell-sidebar')).toBeNull();
  resize(900);
  expect(screen.queryByTestId('shell-tab-today')).toBeNull();
  expect(screen.getByTestId('shell-sidebar')).toHaveStyle({ width: 200 });
  await press('Messages');
  await pane('Messagerie');
  expect(lit().map(item => item.props.accessibilityLabel)).toEqual(['Profil']);

  await press('Replier');
  expect(screen.getByTestId('shell-sidebar')).toHaveStyle({ width: 56 });
  const help = jest.fn();
  const leave = registerHelpOpener(help);
  await press('Aide');
  // Unregisters the opener before the assertion, so that a failure there can't leave the mock in
  // place for later tests.
  leave();
  expect(help).toHaveBeenCalledTimes(1);
  await press('Se déconnecter');
  expect(kit.dialogs.shown.map(dialog => dialog.message)).toEqual(['Quitter la session coach ?']);
});

test('the light look reaches the status bar and the screens that other poles share', async () => {
  await openShell();
  // Several status bars can be mounted at once, and the one mounted last decides the look.
  const statusBar = () => screen.UNSAFE_getAllByType(StatusBar).at(-1)?.props.style;
  // The style names the colour of the bar's text: `light` text goes with the dark look, `dark`
  // text with the light one.
  expect(statusBar()).toBe('light');
  fireEvent.press(screen.getByTestId('shell-tab-profil'));
  fireEvent.press(await screen.findByRole('radio', { name: /^Clair/ }));
  expect(statusBar()).toBe('dark');
  elsewhere(root => root.openTeamEvent('seance'));
  await eventIsOpen();
  // The event hub lies outside the shell's own panes, so its dark title shows that the chosen look
  // reaches it too.
  expect((await screen.findAllByText('Séance U13'))[0]).toHaveStyle({ color: '#1C1C1E' });
});

/*
 * Exercises the pole's shell as a whole: the layout with its tab bar, sidebar, overlay and crash
 * screen, and the hook that keeps main tab and destination in step. A small Shell component wires
 * the real parts to a fake catalogue, and Pane stands for a page with something typed in it. Tests
 * drive it through presses, window widths, a fake keyboard and a fake back button. Three module
 * variables link tests and components: shell, askedTabs and crashing, the last two being reset
 * between the tests that use them.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import { Dimensions, Text, TextInput } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { MainTabKey } from '@/navigation/mainTabs';
import { onBackPress } from '@/platform/backButton';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeKeyboard } from '@/platform/keyboard.fake';
import type { TabRule } from './destinations';
import type { NavItem } from './navCatalog';
import { PoleShellLayout } from './PoleShellLayout';
import { ShellSidebar } from './ShellSidebar';
import { ShellTabBar, type TabBarShape } from './ShellTabBar';
import type { ShellSkin } from './shellSkin';
import { type Destination, useTabbedDestination } from './useDestination';

/**
 * Two entries share the tab matchs and two have none, so the tests can tell a change of
 * destination from a change of tab. The short label tells the bar from the sidebar.
 */
const ITEMS: NavItem[] = [
  { id: 'today', label: 'Accueil', hint: '', icon: 'home' },
  { id: 'players', label: 'Joueurs', hint: '', icon: 'people' },
  { id: 'matches', label: 'Matchs', hint: '', icon: 'trophy', tab: 'matchs' },
  { id: 'trainings', label: 'Entraînements', shortLabel: 'Séances', hint: '', icon: 'time', tab: 'matchs' },
];
const ORDER = ITEMS.map(({ id }) => id);
/**
 * An entry without a tab belongs to home. In the other direction, a tab other than matchs leads to
 * today, including reels, which no entry names.
 */
const RULE: TabRule = {
  canonicalize: id => (id === 'planning' ? 'trainings' : id),
  tabOf: id => ITEMS.find(item => item.id === id)?.tab ?? 'home',
  ofTab: tab => (tab === 'matchs' ? 'matches' : 'today'),
};
const ink = '#FFFFFF';
const skin: ShellSkin = {
  background: '#000000',
  border: ink,
  foreground: ink,
  muted: ink,
  accent: ink,
  accentInk: ink,
  accentSoft: ink,
};
const shape: TabBarShape = {
  role: 'tab',
  railHeight: 56,
  iconSize: 22,
  litWeight: '700',
  leastBottom: 10,
  hitSlop: {},
};

/**
 * Replaced on each render of Shell, so a test must read it afresh after a step. Its setTab
 * bypasses onTabChange and so acts like a tab changed from outside.
 */
let shell: Destination & { activeTab: MainTabKey; setTab: (tab: MainTabKey) => void };
/**
 * Records just the tabs that the shell itself asks for.
 */
const askedTabs = jest.fn();

/**
 * Names the Part that throws; undefined lets them all render.
 */
let crashing: string | undefined;
/**
 * Throws while rendering, which is what an error boundary can catch; an error in a press handler
 * would pass it by.
 */
function Part({ name }: { name: string }) {
  if (name === crashing) throw new Error(`${name} crashed`);
  return null;
}

/**
 * The typed text is the pane's own state, so finding it again proves that the pane stayed mounted.
 */
function Pane({ id, onOpen }: { id: string; onOpen: () => void }) {
  const [typed, setTyped] = useState('');
  return (
    <>
      <Text onPress={onOpen}>{`pane ${id}`}</Text>
      <Part name={id} />
      <TextInput aria-label="Nom" value={typed} onChangeText={setTyped} />
    </>
  );
}

function Shell({ firstTab = 'home' }: { firstTab?: MainTabKey }) {
  const [activeTab, setTab] = useState(firstTab);
  const [isCovered, setCovered] = useState(false);
  const onTabChange = (tab: MainTabKey) => {
    askedTabs(tab);
    setTab(tab);
  };
  // Given the tab and a way to change it, as a real parent would. The tab lives in Shell, outside
  // the hook.
  const destination = useTabbedDestination(ORDER, RULE, { activeTab, onTabChange });
  const { activeId, select } = destination;
  shell = { ...destination, activeTab, setTab };
  return (
    <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: 0 }}>
      <PoleShellLayout
        {...destination}
        wideBreakpoint={900}
        background={skin.background}
        header={<Text>header</Text>}
        overlay={{
          screen: isCovered ? (
            <Text>
              overlay
              <Part name="overlay" />
            </Text>
          ) : undefined,
          onClose: () => setCovered(false),
        }}
        tabBar={<ShellTabBar skin={skin} shape={shape} items={ITEMS} litId={activeId} onSelect={select} />}
        sidebar={({ collapsed, onToggleCollapse }) => (
          <ShellSidebar
            skin={skin}
            width={200}
            collapsed={collapsed}
            brand={{ mark: null, kicker: 'Club', name: 'US Kerlouan' }}
            toggle={{ label: 'Plier', onPress: onToggleCollapse }}
            folders={[{ id: 'sport', label: 'Sport', items: ITEMS }]}
            activeId={activeId}
            onSelect={select}
            footer={[]}
          />
        )}
      >
        <Pane id={activeId} onOpen={() => setCovered(true)} />
      </PoleShellLayout>
    </SafeAreaInsetsContext>
  );
}

/**
 * Keeps the window's other measures. Without act, the new layout might not be rendered before the
 * next check.
 */
const resize = (width: number) => act(() => Dimensions.set({ window: { ...Dimensions.get('window'), width } }));
/**
 * The pane writes its name as one template string, so the children are a string that can be cut.
 * getByText throws unless exactly one match is found, so a second visible pane would fail the
 * test.
 */
const shownPane = () => screen.getByText(/^pane /).props.children.replace('pane ', '');

// Starts each test narrow, since 390 lies below the breakpoint of 900, and forgets tabs asked for
// earlier.
beforeEach(() => {
  askedTabs.mockClear();
  resize(390);
});

// The label Joueurs stands for the bar: at this width there is no sidebar that could carry it.
test('the tab bar gives way to the keyboard, and what was typed stays', () => {
  render(<Shell />);
  fireEvent.changeText(screen.getByLabelText('Nom'), 'Léa');
  act(() => fakeKeyboard.moveTo(500));
  expect(screen.queryByLabelText('Joueurs')).toBeNull();
  act(() => fakeKeyboard.moveTo(undefined));
  expect(screen.queryByLabelText('Joueurs')).not.toBeNull();
  expect(screen.getByLabelText('Nom')).toHaveDisplayValue('Léa');
});

describe('a screen that crashes', () => {
  const CRASHED = 'Cet écran a rencontré un problème';
  let logged: jest.SpyInstance;
  beforeEach(() => {
    logged = jest.spyOn(console, 'error').mockImplementation(() => undefined); // React reports what a boundary catches
  });
  // Without the reset, the next test would start with a part that still throws.
  afterEach(() => {
    crashing = undefined;
    logged.mockRestore();
  });

  test('leaves the tab bar and the other panes working, and can be tried again', () => {
    crashing = 'players';
    render(<Shell />);
    fireEvent.changeText(screen.getByLabelText('Nom'), 'Léa');
    fireEvent.press(screen.getByLabelText('Joueurs'));
    expect(screen.getByText(CRASHED)).toBeTruthy();

    // The text was typed before the crash, so it shows that the first pane outlived its
    // neighbour's failure.
    fireEvent.press(screen.getByLabelText('Accueil'));
    expect(screen.getByLabelText('Nom').props.value).toBe('Léa');

    // Clearing the cause isn't enough: the crash screen has to be still there for its retry button
    // to be found and pressed.
    crashing = undefined;
    fireEvent.press(screen.getByLabelText('Joueurs'));
    fireEvent.press(screen.getByText('Réessayer'));
    expect(shownPane()).toBe('players');
  });

  // Here the part fails in the overlay, so the way out is to close it and uncover the pane.
  test('over a pane offers the way back to it', () => {
    crashing = 'overlay';
    render(<Shell />);
    fireEvent.press(screen.getByText('pane today'));
    fireEvent.press(screen.getByText('Retour'));
    expect(screen.queryByText(CRASHED)).toBeNull();
    expect(shownPane()).toBe('today');
  });
});

describe('the frame', () => {
  // The two widths lie on either side of the breakpoint, which itself counts as wide. Below it the
  // bar shows Séances; from it on the sidebar spells out Entraînements and the header appears.
  test.each([
    [899, ['Séances'], ['header', 'US Kerlouan']],
    [900, ['header', 'US Kerlouan', 'Entraînements'], ['Séances']],
  ])('a window of %i points shows %j', (width, shown, absent) => {
    resize(width);
    render(<Shell />);
    for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
    for (const text of absent) expect(screen.queryByText(text)).toBeNull();
  });

  // Goes wide, narrow and wide again. The fold is made before the sidebar disappears, so it has to
  // be remembered outside the sidebar.
  test('crossing the breakpoint keeps what was typed and how the sidebar was folded', () => {
    resize(1280);
    render(<Shell />);
    fireEvent.changeText(screen.getByLabelText('Nom'), 'Léa');
    fireEvent.press(screen.getByLabelText('Plier'));
    resize(390);
    expect(screen.getByLabelText('Nom').props.value).toBe('Léa');
    resize(1280);
    expect(screen.getByLabelText('Nom').props.value).toBe('Léa');

    // Collapsed, the sidebar shows no labels, but its rows keep their accessible names.
    const sidebar = within(screen.getByTestId('shell-sidebar'));
    for (const word of ['US Kerlouan', 'Sport', 'Joueurs']) expect(sidebar.queryByText(word)).toBeNull();
    fireEvent.press(sidebar.getByRole('button', { name: 'Joueurs' }));
    expect(shownPane()).toBe('players');
    // The query throws on several matches, so this also shows that a single row is selected.
    expect(sidebar.getByRole('button', { selected: true }).props.accessibilityLabel).toBe('Joueurs');
  });

  test('an overlay hides the pane, leaves the bar usable and takes the back button', () => {
    // Registered before the shell and claims to handle the press, so a call here would mean the
    // overlay let it through.
    const root = jest.fn(() => true);
    const stop = onBackPress(root);
    render(<Shell />);
    fireEvent.press(screen.getByText('pane today'));
    expect(screen.queryByText('pane today')).toBeNull();
    expect(screen.getAllByRole('tab')).toHaveLength(ITEMS.length);

    // The void drops the result, so act gets a plain synchronous callback.
    act(() => void fakeBackButton.press());
    expect(shownPane()).toBe('today');
    expect(root).not.toHaveBeenCalled();
    // Unregisters the handler, which would otherwise outlive this test.
    stop();
  });
});

describe('main tab and destination', () => {
  // Select is a choice made in the shell, tab a change from outside.
  type Step = ['select', string] | ['tab', MainTabKey];

  // Each row gives a name, the first tab, the steps, the pane expected and the tabs the shell
  // should ask for. From home, choosing trainings asks for matchs and stays on trainings, although
  // that tab alone would lead to matches.
  test.each<[string, MainTabKey, Step[], string, MainTabKey[]]>([
    ['the shell starts on the destination of its tab', 'matchs', [], 'matches', []],
    ['a choice changes the tab and outlasts that change', 'home', [['select', 'trainings']], 'trainings', ['matchs']],
    ['a choice on the same tab leaves the tab alone', 'matchs', [['select', 'trainings']], 'trainings', []],
    ['an alias opens what it stands for', 'home', [['select', 'planning']], 'trainings', ['matchs']],
    [
      'a tab changed elsewhere moves the shell',
      'home',
      [
        ['select', 'players'],
        ['tab', 'matchs'],
      ],
      'matches',
      [],
    ],
    [
      'the way back leads to the first pane of a tab',
      'home',
      [
        ['select', 'players'],
        ['select', 'matches'],
        ['tab', 'home'],
      ],
      'today',
      ['matchs'],
    ],
    ['a tab without a destination shows the first', 'matchs', [['tab', 'reels']], 'today', []],
    ['a choice leaves a tab without a destination', 'reels', [['select', 'players']], 'players', ['home']],
  ])('%s', (_, firstTab, steps, pane, asked) => {
    render(<Shell firstTab={firstTab} />);
    // One act per step, so each step meets the state rendered after the one before.
    for (const [move, to] of steps) act(() => (move === 'tab' ? shell.setTab(to) : shell.select(to)));
    expect(shownPane()).toBe(pane);
    // Each call has one argument, so flattening gives the tabs in the order asked. An empty list
    // means the shell asked for none.
    expect(askedTabs.mock.calls.flat()).toEqual(asked);
  });

  // Both calls run before a new render, so the second can't rely on the tab the first asked for.
  // It must still bring the tab back from matchs to home.
  test('of two choices in one moment the second holds', () => {
    render(<Shell />);
    act(() => {
      shell.select('matches');
      shell.select('players');
    });
    expect([shownPane(), shell.activeTab]).toEqual(['players', 'home']);
  });

  // The choice asks for home, then the outside change sets matchs in the same batch. The later tab
  // wins and the pane follows it, so the two don't end up apart.
  test('a link that arrives together with a choice takes the shell with it', () => {
    render(<Shell firstTab="reels" />);
    act(() => {
      shell.select('players');
      shell.setTab('matchs');
    });
    expect([shownPane(), shell.activeTab]).toEqual(['matches', 'matchs']);
  });
});

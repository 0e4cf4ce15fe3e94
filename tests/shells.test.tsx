/*
 * Renders the tab shell, the screen header and the sub-screen rule for different viewers, and
 * checks which skin, ground, buttons and insets come out. Most cases pass through show, which puts
 * a profile and tab state into module variables that the mocked hooks read during rendering, then
 * wraps the element in the locale, product line and player session. Those variables must therefore
 * be set before render. The tables pair a viewer and some props with the expected result, and
 * small marker components make the parts and their order readable.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Role, userOf } from '@tests/people';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ProductLineProvider } from '@/app/ProductLineProvider';
import type { User } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { Logo } from '@/design/brand/Logo';
import { Icon } from '@/design/Icon';
import { type JoueurDecor, JoueurDecorContext } from '@/design/joueurDecor';
import { type JoueurSession, JoueurSessionContext } from '@/design/joueurSession';
import { KorvelScreenCanvas } from '@/design/KorvelScreenCanvas';
import { ShellHeaderContext, type TabHeaderProps } from '@/design/page/shellHeader';
import { ImmersiveAtmosphere } from '@/design/pitch/ImmersiveAtmosphere';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { ScreenHeader, type ScreenHeaderProps } from '@/design/ScreenHeader';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { BelowStatusBar, useHeaderInset } from '@/design/statusBarInset';
import { isSubScreenShellEnabled } from '@/design/subScreenShell';
import { samplePlayerSession } from '@/features/gallery/SampleViewer';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { TabScreenShell, type TabScreenShellProps } from '@/navigation/TabScreenShell';
import type { TabNavigationValue } from '@/navigation/tabNavigation';
import { resetDevice } from '@/platform/fakes';
import { fakeHaptics } from '@/platform/haptics.fake';

type Tabs = Pick<TabNavigationValue, 'activeTab' | 'returnTab'>;

/**
 * Jest lifts the jest.mock calls above the imports and lets their factories refer only to outside
 * variables whose names begin with "mock". The values are read inside the hooks, at render time,
 * so each call of show can change them.
 */
let mockProfile: User | undefined;
let mockTabs: Tabs;
const mockGoBackTab = jest.fn();
jest.mock('@/core/session/useAuth', () => ({ useAuth: () => ({ profile: mockProfile }) }));
jest.mock('@/navigation/tabNavigation', () => ({
  useTabNavigation: () => ({ ...mockTabs, goBackTab: mockGoBackTab }),
}));

beforeEach(resetDevice);

/**
 * Without a role there is no profile, and without a session the session context holds undefined.
 * An empty session object is different: it means the adult sample session unchanged.
 */
interface Viewer {
  role?: Role;
  session?: Partial<JoueurSession>;
  tabs?: Tabs;
}

const PLAYER: Viewer = { role: 'player', session: {} };
const IN_THE_SHOP: Tabs = { activeTab: 'shop', returnTab: 'matchs' };

/**
 * Session fields given by the viewer override those of the adult sample. By default the active tab
 * is "home" with no tab to return to.
 */
async function show(element: ReactElement, { role, session, tabs = { activeTab: 'home' } }: Viewer = {}) {
  mockProfile = role && userOf(role);
  mockTabs = tabs;
  render(
    <LocaleProvider>
      <ProductLineProvider>
        <JoueurSessionContext value={session && { ...samplePlayerSession('adult'), ...session }}>
          {element}
        </JoueurSessionContext>
      </ProductLineProvider>
    </LocaleProvider>,
  );
  await act(async () => {}); // the line is read from the device
}

const shell = (props?: Partial<TabScreenShellProps>) => <TabScreenShell title="Mes favoris" {...props} />;
/**
 * The query form gives null for a missing button instead of throwing, which the checks for absence
 * rely on.
 */
const backButton = () => screen.queryByRole('button', { name: 'Retour' });

/**
 * All markers share one test id, so a single query returns them in the order in which they are
 * drawn.
 */
const mark = (text: string) => <Text testID="mark">{text}</Text>;
/**
 * The identity provider writes out the age group it receives, which shows that the session's
 * identity reaches it, and then draws its children after that mark.
 */
const DECOR: JoueurDecor = {
  JoueurIdentityProvider: ({ identity, children }) => (
    <>
      {mark(identity.ageGroup)}
      {children}
    </>
  ),
  JoueurHudCorners: () => mark('coins'),
  JoueurWorldScene: () => mark('scène'),
};
/**
 * The prefix tells this header apart from the shell's own, which would show the bare title.
 */
const ClubHeader = ({ title }: TabHeaderProps) => <Text accessibilityRole="header">{`Club · ${title}`}</Text>;
const Inset = () => <Text>{useHeaderInset()}</Text>;

describe('the tab screen shell', () => {
  // The last column is the line above the title that marks the player skin; undefined means
  // another skin was chosen. An empty caption is kept as it is, hence the two spaces after the
  // arrow, and only an absent one gives "Univers pro".
  it.each<[string, Viewer, Partial<TabScreenShellProps>, string | undefined]>([
    ['a player', PLAYER, {}, '▶ Univers pro · MON ÉQUIPE'],
    ['a player, with a caption', PLAYER, { caption: 'Mercato' }, '▶ Mercato · MON ÉQUIPE'],
    ['a player, with an empty caption', PLAYER, { caption: '' }, '▶  · MON ÉQUIPE'],
    ['a player, on a screen that refuses it', PLAYER, { joueurUniverse: false }, undefined],
    ['a player at the age gate', { ...PLAYER, session: { needsGate: true } }, {}, undefined],
    ['a player whose session is loading', { ...PLAYER, session: { ready: false } }, {}, undefined],
    ['a coach', { role: 'coach', session: { isJoueurPlayer: false } }, {}, undefined],
    [
      'a coach, on a screen that asks for it',
      { role: 'coach', session: { isJoueurPlayer: false } },
      { joueurUniverse: true, caption: 'Jeu' },
      '▶ Jeu · MON ÉQUIPE',
    ],
    ['nobody’s session, even when asked', {}, { joueurUniverse: true }, undefined],
  ])('chooses its skin for %s', async (_who, viewer, props, kicker) => {
    await show(shell({ ...props, right: <Text>Panier</Text>, stats: [{ label: 'Buts', value: '11' }] }), viewer);
    // The raw child is compared because text queries collapse repeated spaces by default and would
    // hide the gap left by an empty caption. With no match the result is undefined, as in the
    // table.
    expect(screen.queryByText(/^▶/)?.props.children).toBe(kicker);
    // Title, right-hand content and stats must show whichever skin was chosen.
    for (const text of ['Mes favoris', 'Panier', 'Buts']) expect(screen.getByText(text)).toBeTruthy();
  });

  // An atmosphere takes the place of the black ground: with immersive and "club" the canvas is
  // flat and the mood is drawn on it.
  it.each<[Partial<TabScreenShellProps>, string]>([
    [{}, 'full'],
    [{ hideHeader: true }, 'flat'],
    [{ immersive: true, flat: true }, 'black'],
    [{ immersive: true, atmosphere: 'club' }, 'flat club'],
  ])('stands with %j on a ground that is %s', async (props, ground) => {
    await show(shell(props));
    const { immersive, flat } = screen.UNSAFE_getByType(KorvelScreenCanvas).props;
    const mood = screen.UNSAFE_queryByType(ImmersiveAtmosphere)?.props.mood;
    // Black is tested before flat, so a canvas given both counts as black. Without an atmosphere
    // the mood is undefined, which join turns into an empty string: "full " is trimmed to "full".
    expect([(immersive && 'black') || (flat && 'flat') || 'full', mood].join(' ').trim()).toBe(ground);
    expect(screen.queryAllByRole('header')).toHaveLength(props.hideHeader ? 0 : 1);
  });

  // The world scene appears only when hideWorldScene is explicitly false. Hiding the header takes
  // away both corners and scene, even then, but keeps the identity provider around the body.
  it.each<[Partial<TabScreenShellProps>, string]>([
    [{}, 'adult coins corps'],
    [{ hideWorldScene: false }, 'adult coins scène corps'],
    [{ hideWorldScene: false, hideHeader: true }, 'adult corps'],
  ])('draws with %j what the players’ pole hands in: %s', async (props, drawn) => {
    const element = shell({ ...props, children: mark('corps') });
    await show(<JoueurDecorContext value={DECOR}>{element}</JoueurDecorContext>, PLAYER);
    // Comparing the ordered list also checks the layering: identity, corners, scene, then body.
    expect(screen.getAllByTestId('mark').map(text => text.props.children)).toEqual(drawn.split(' '));
  });

  // The same atmosphere draws an ImmersiveAtmosphere when no shell header is provided, as the
  // table of grounds shows, so its absence here comes from the context.
  test('leaves its header and its ground to the shell of a pole', async () => {
    await show(<ShellHeaderContext value={ClubHeader}>{shell({ atmosphere: 'club' })}</ShellHeaderContext>);
    expect(screen.getByRole('header')).toHaveTextContent('Club · Mes favoris');
    expect(screen.UNSAFE_queryByType(ImmersiveAtmosphere)).toBeNull();
  });

  test('leads a player back from a tab that has no place on the bar', async () => {
    await show(shell(), { ...PLAYER, tabs: IN_THE_SHOP });
    // The mock returns a copy of the haptics played up to the moment it is called. Finding "light"
    // in it proves that the tap was felt before the tab changed; a live array could also hold
    // later entries.
    mockGoBackTab.mockImplementationOnce(() => [...fakeHaptics.played]);
    fireEvent.press(screen.getByRole('button', { name: 'Retour' }));
    expect(mockGoBackTab).toHaveLastReturnedWith(['light']);
  });

  // Each row takes away one condition for the back button: a tab off the bar, a tab to return to,
  // no left content of the screen's own, and a session past the age gate.
  it.each<[string, Viewer, Partial<TabScreenShellProps>]>([
    ['on a tab of the bar', { ...PLAYER, tabs: { activeTab: 'matchs', returnTab: 'home' } }, {}],
    ['where a link opened the tab', { ...PLAYER, tabs: { activeTab: 'shop' } }, {}],
    ['beside the screen’s own', { ...PLAYER, tabs: IN_THE_SHOP }, { left: <Text>Fermer</Text> }],
    ['at the age gate', { role: 'player', session: { needsGate: true }, tabs: IN_THE_SHOP }, { joueurUniverse: true }],
  ])('offers no way back %s', async (_where, viewer, props) => {
    await show(shell(props), viewer);
    // The player skin must be there, otherwise the missing button could merely mean that another
    // skin was drawn.
    expect(screen.getByText(/^▶/)).toBeTruthy();
    expect(backButton()).toBeNull();
  });

  // The full height of 47 counts only while nothing above has cleared it. A cleared bar and a bar
  // of height 0 both leave a margin of 8.
  it.each([
    [47, false, '47'],
    [47, true, '8'],
    [0, false, '8'],
  ])('under a status bar of %d, cleared by the frame: %s, starts at %s', (top, isCleared, inset) => {
    render(
      <SafeAreaInsetsContext value={{ top, right: 0, bottom: 0, left: 0 }}>
        <BelowStatusBar value={isCleared}>
          <Inset />
        </BelowStatusBar>
      </SafeAreaInsetsContext>,
    );
    expect(screen.getByText(inset)).toBeTruthy();
  });
});

describe('the screen header', () => {
  const action = () => undefined;

  // A menu callback alone doesn't guarantee a menu button: the brand layout in the first row has
  // none, and in the last row the right action takes its place. A back callback also removes the
  // logo, even when one is asked for.
  it.each<[Partial<ScreenHeaderProps>, lines: number | undefined, buttons: string[], logos: number]>([
    [{ showBrandLogo: true, onMenu: action }, undefined, [], 1],
    [{ centered: true }, 1, [], 0],
    [{ onBack: action, onMenu: action, showBrandLogo: true }, 1, ['Retour', 'Menu'], 0],
    [{ onBack: action, onMenu: action, rightAction: <Text>Filtrer</Text> }, 1, ['Retour'], 0],
  ])('chooses its layout and its buttons (%#)', async (props, lines, buttons, logos) => {
    await show(<ScreenHeader title="Composition" {...props} />);
    expect(screen.getByRole('header').props.numberOfLines).toBe(lines);
    expect(screen.queryAllByRole('button').map(button => button.props.accessibilityLabel)).toEqual(buttons);
    expect(screen.UNSAFE_queryAllByType(Logo)).toHaveLength(logos);
  });

  // The sponsors' skin outranks the player's accent colour.
  it.each<[Role | undefined, boolean, string]>([
    [undefined, false, '#FFFFFF'],
    ['player', false, PLAYER_DARK.accent],
    ['player', true, SPONSOR_THEME.heroSubtext],
  ])('gives %s, in the sponsors’ skin: %s, a chevron in %s', async (role, sponsorDark, colour) => {
    await show(<ScreenHeader title="Offres" onBack={action} sponsorDark={sponsorDark} />, { role });
    // This query throws unless exactly one Icon is drawn, so the chevron must be the header's only
    // icon.
    expect(screen.UNSAFE_getByType(Icon).props.color).toBe(colour);
  });
});

it.each<[UserRole | undefined, signed: boolean, staff: boolean, player: boolean]>([
  [undefined, false, false, false],
  ['player', true, false, true],
  ['agent', true, true, false],
  ['club', true, true, false],
  ['parent', true, false, false],
  ['physio', true, false, false],
])('a sub-screen of %s stands in the shell: signed %s, staff %s, player %s', (role, ...answers) => {
  // The scopes follow the order of the answer columns. For an agent they give true, true, false:
  // any signed-in role passes without a scope, while "staff" and "player" narrow it.
  const scopes = [undefined, 'staff', 'player'] as const;
  expect(scopes.map(scope => isSubScreenShellEnabled(role && { role }, scope))).toEqual(answers);
});

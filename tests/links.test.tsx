/**
 * Buttons, rows and answers that name a place open the page of that name. They come from the application's own tables
 * and pages, so a new one is followed too. Where a page has another name for the place, `ALSO_CALLED` says so.
 */
import { act, fireEvent, isHiddenFromAccessibility, screen, waitFor } from '@testing-library/react-native';
import { resolveAdminCommandItems } from '@/admin/data/adminNav';
import { CLUB_SHELL_MODE_STORAGE_KEY } from '@/core/session/storedLine';
import { foldText } from '@/core/text';
import { openHelpChatbot } from '@/features/assistants/assistantOpeners';
import { POLE_HELP_CATEGORY_LABELS, type PoleHelpEntry } from '@/features/assistants/help/helpQuestions';
import { POLE_HELP_CONTENT } from '@/features/assistants/help/poleHelpContent';
import { PLAYER_COACH_PLACES } from '@/features/assistants/PlayerCoachAiChat';
import { CLUB_COMMUNITY_CHANNELS } from '@/features/clubs/communityChannels';
import { quickActionsOf } from '@/features/profile/quickActions';
import { ClubShellNavProvider } from '@/kits/club/ClubShellNavProvider';
import { CoachShellNavProvider } from '@/kits/coach/CoachShellNavProvider';
import { ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { ParentShellNavProvider } from '@/kits/parent/ParentShell';
import { PARENT_MENU_TOOLS } from '@/kits/parent/parentNav';
import { JOUEUR_DAILY_QUESTS } from '@/kits/player/progress/quests';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import type { MainTabKey } from '@/navigation/mainTabs';
import { type ProfileView, TabNavigationProvider, type TabNavigationValue } from '@/navigation/tabNavigation';
import { fakeBackButton } from '@/platform/backButton.fake';
import { CLUB_HUB_SETTINGS } from '@/poles/club/hub/clubHubRules';
import { buildParentGuideTips } from '@/poles/parent/guide/parentAiGuideService';
import { PresidentShellNavProvider } from '@/poles/president/PresidentShellNavProvider';
import { PRESIDENT_NAV_CATALOG } from '@/poles/president/presidentNav';
import { openAs } from './arrivals';
import { startKit } from './kit';
import { storeApplication } from './market';
import type { Role } from './people';
import { press } from './session';

const kit = startKit();

/** What a word is called on the page itself, where that has another name for it. */
const ALSO_CALLED: Record<string, readonly string[]> = {
  accueil: ['tableau'],
  actions: ['accueil'],
  boutique: ['store'],
  calendrier: ['agenda', 'entrainements'],
  carte: ['profil'],
  certifications: ['profil'],
  clips: ['reels'],
  compte: ['profil'],
  convocations: ['evenements'],
  effectif: ['equipe'],
  entrainement: ['preparation'],
  editer: ['modifier'],
  equipe: ['club', 'effectif'],
  general: ['annonces'],
  hub: ['logo'],
  korvel: ['strategie'],
  listes: ['favoris', 'joueurs'],
  menu: ['plus'],
  onglets: ['accueil'],
  pole: ['accueil'],
  reseau: ['messagerie'],
  sante: ['plateforme'],
  seances: ['entrainements'],
  session: ['preparation'],
  shop: ['store'],
  staff: ['coachs'],
  stats: ['statistiques'],
  visibilite: ['profil'],
  vitrine: ['logo'],
};
/**
 * Words of three letters or more that say nothing about a place. Left in, "mes" or "pour" would
 * make unrelated names match.
 */
const SMALL_WORDS = /^(avec|des|les|mes|mon|pour|pro|une|votre)$/;

/**
 * Cuts a text into its folded words and drops those of one or two letters: "Explorer le réseau
 * local" gives "explorer", "reseau" and "local".
 */
const wordsOf = (text: string) => (foldText(text).match(/[a-z]{3,}/g) ?? []).filter(word => !SMALL_WORDS.test(word));
/** "équipe" is the same as "équipes", and "messages" as "messagerie". */
const stem = (word: string) => word.replace(/s$/, '').slice(0, 5);

type Item = ReturnType<typeof screen.getByText>;
const textsOf = (item: Item): string[] =>
  item.props.accessibilityLabel
    ? [item.props.accessibilityLabel]
    : item.children.flatMap((child: Item | string) => (typeof child === 'string' ? child : textsOf(child)));

/** The headings of the open page, and what is lit in the bars and among its chapters. */
function pageNames(): string[] {
  // Headings alone are not enough to name a page, so the selected tabs and buttons count as well.
  const marks = [
    ...screen.queryAllByRole('header'),
    ...screen.queryAllByRole('tab', { selected: true }),
    ...screen.queryAllByRole('button', { selected: true }),
  ];
  // Not all of a parent's pages have a heading.
  const frames = screen.UNSAFE_queryAllByType(ParentPageFrame).filter(frame => !isHiddenFromAccessibility(frame));
  return [
    ...marks.map(mark => textsOf(mark).join(' ')),
    ...frames.map(({ props: { identity } }) => `${identity.eyebrow} ${identity.title}`),
  ];
}

/**
 * One word in common is enough. "Convocations" also stands for "evenements", whose stem "evene" is
 * found on a page headed "Événements". A label without a usable word matches nothing.
 */
function isNamed(label: string, names = pageNames()): boolean {
  const stems = new Set(names.flatMap(wordsOf).map(stem));
  // `ALSO_CALLED` is looked up with the whole folded word, before it is cut to a stem, so its keys
  // must be spelled as the label has them, plural included. It works one way: "carte" finds
  // "profil", but "profil" does not find "carte".
  return wordsOf(label).some(word => [word, ...(ALSO_CALLED[word] ?? [])].some(name => stems.has(stem(name))));
}

/**
 * Waits until the open page bears the name. With `before`, the page must also differ from that
 * earlier one; without it, a page that is already open will do.
 */
async function arriveAtPageNamed(label: string, before?: string): Promise<void> {
  const arrive = () => {
    const names = pageNames();
    // Throwing makes `waitFor` try again, and the last error tells which names were found instead.
    if (String(names) === before || !isNamed(label, names)) throw new Error(`"${label}" leads to: ${names}`);
  };
  await waitFor(arrive);
}

/** Proves that `open` leads to another page, and that this one has the name. */
async function follow(label: string, open: () => Promise<void> | void): Promise<void> {
  // Taken before `open` runs: a label that already matches the current page would otherwise pass
  // without any move. Pages are compared by their joined names, so two pages with the same names
  // count as one.
  const before = String(pageNames());
  await open();
  await arriveAtPageNamed(label, before);
}

/** The supporters' shell has its own inside that of the application. */
const shellNavigation = (): TabNavigationValue =>
  screen.UNSAFE_getAllByType(TabNavigationProvider).reduce((_outer, own) => own).props.value;
/**
 * Reads the navigation again at each call, because the provider gets a new value when its state
 * changes.
 */
const goTo = (tab: MainTabKey) => act(() => shellNavigation().setActiveTab(tab));

/**
 * Returns once a heading is shown, so that `follow` has a page to compare with; the uid serves
 * tests that store something for this person.
 */
async function open(role: Role): Promise<string> {
  const { uid } = await openAs(kit, role);
  await screen.findAllByRole('header');
  return uid;
}

describe('an answer of the help', () => {
  /** The page behind the panel may have the same words. */
  const isOnScreen = (label: string) => isNamed(label) || screen.queryAllByText(label).length > 0;

  // Makes sure that the label is not on screen before its answer is pressed, so that finding it
  // later proves something. It moves to the messages, or to the profile for a label such as
  // "messagerie", which the messages would match themselves.
  async function leave(label: string): Promise<void> {
    if (!isOnScreen(label)) return;
    goTo(/message|accueil/i.test(label) ? 'profil' : 'messages');
    // The label stands in both arrays so that a failure says which one remained.
    await waitFor(() => expect([label, isOnScreen(label)]).toEqual([label, false]));
  }

  async function pressAnswer({ category, question, navigateLabel = '' }: PoleHelpEntry): Promise<void> {
    act(openHelpChatbot);
    fireEvent.press(await screen.findByText('Questions'));
    // The category is pressed only if the question is not listed already.
    if (!screen.queryByText(question)) fireEvent.press(screen.getByText(POLE_HELP_CATEGORY_LABELS[category]));
    fireEvent.press(await screen.findByText(question));
    fireEvent.press(await screen.findByText(navigateLabel));
  }

  test.each([
    ['coach', 'pro_staff'],
    ['organizer', 'pro_staff'],
    ['supporter', 'supporter'],
    ['player', 'amateur'],
  ] as const)('leads a %s to what its button names', async (role, pole) => {
    await open(role);
    const { entries } = POLE_HELP_CONTENT[pole];
    // Targets are objects, which a `Set` would keep apart even when equal; their JSON text lets
    // entries with the same target form one group.
    const targetOf = ({ navigate }: PoleHelpEntry) => JSON.stringify(navigate);
    for (const target of new Set(entries.map(targetOf))) {
      const [first, ...others] = entries.filter(entry => targetOf(entry) === target);
      // Entries without a target share the key `undefined`; a group whose first entry has no
      // button is passed over.
      if (!first?.navigateLabel) continue;
      await leave(first.navigateLabel);
      await follow(first.navigateLabel, () => pressAnswer(first));
      // These buttons lead to the page that is now open, so their labels are checked against it
      // without pressing again.
      for (const { navigateLabel = '' } of others) await arriveAtPageNamed(navigateLabel);
    }
  });
});

test.each([
  ['player', 'main-tab-plus'],
  ['coach', 'shell-tab-plus'],
  ['club', 'shell-tab-plus'],
  ['sponsor', 'shell-tab-menu'],
  ['admin', 'admin-nav-menu'],
] as const)('a row of the menu leads a %s to what it names', async (role, menu) => {
  kit.backend.records.set('platform_config/main', { feature_flags: { coach_video: true } }); // or its tile is locked
  await open(role);
  // Opens the menu and unfolds its closed groups, so that the rows inside them are rendered too.
  const openMenu = async () => {
    fireEvent.press(await screen.findByTestId(menu));
    await screen.findAllByTestId(/^menu-row-/);
    for (const group of screen.queryAllByRole('button', { expanded: false })) fireEvent.press(group);
  };
  await openMenu();
  const rows = screen.getAllByTestId(/^menu-row-/);
  // Keeps the test id and the first text that is not blank, rather than the element, which is gone
  // once the menu closes.
  const labels = rows.map(row => [row.props.testID, textsOf(row).find(text => text.trim()) ?? ''] as const);
  // A sponsor's menu lies over the first page, to which its first row leads.
  for (const [id, label] of labels.reverse()) {
    // Following a row may have closed the menu; it is opened again only if the next row is
    // missing.
    if (!screen.queryByTestId(id)) await openMenu();
    const row = await screen.findByTestId(id);
    await follow(label, () => fireEvent.press(row));
    // An assistant opens over the menu.
    if (screen.queryByRole('button', { name: 'Fermer l’assistant' })) await press('Fermer l’assistant');
  }
});

test('a command of the console leads an operator to what it names', async () => {
  await open('admin');
  // `toReversed` makes a copy, so the shared list keeps its order.
  for (const { label } of resolveAdminCommandItems().toReversed()) {
    fireEvent.press(screen.getByTestId('admin-nav-menu'));
    await press('Ouvrir la recherche');
    fireEvent.changeText(await screen.findByLabelText(/^Rechercher un club/), label);
    // The section behind the palette may bear the same name.
    const [command] = (await screen.findAllByText(label)).reverse();
    await follow(label, () => command && fireEvent.press(command));
  }
});

describe('a player', () => {
  const seeQuests = async () => {
    goTo('progression');
    await screen.findByRole('header', { name: 'Quêtes du jour' });
  };

  test('is led by a quest to where it is done', async () => {
    await open('player');
    // Title and body are joined, so a word of either may name the page where the quest is done.
    for (const { title, body } of JOUEUR_DAILY_QUESTS) {
      await seeQuests();
      await follow(`${title} ${body}`, () => fireEvent.press(screen.getByText(title)));
    }
  });

  test('is led by the dashboard to their application and to the network', async () => {
    // The argument is evaluated first: the player is signed in, and the application is then stored
    // under the uid that this returns.
    storeApplication(kit, 'sent', 'post', await open('player'));
    await seeQuests();
    await press(/^Tableau de bord/);
    for (const card of ['Candidature Mercato', 'Explorer le réseau local']) {
      goTo('progression');
      const button = await screen.findByText(card);
      await follow(card, () => fireEvent.press(button));
    }
  });

  test('sees the part of the profile that a link asks for, and finds what they were typing below it', async () => {
    await open('player');
    goTo('profil');
    await press('Modifier profil');
    fireEvent.press(await screen.findByRole('tab', { name: 'Identité' }));
    fireEvent.changeText(await screen.findByLabelText('Ville'), 'Villeurbanne');
    const link = (view: ProfileView) => act(async () => shellNavigation().openProfile(view));
    await follow('CV en ligne', () => link('cv'));
    await follow('Candidatures', () => link('applications'));
    // One press returns to the form although two links were followed, and the city typed before
    // them must still be there.
    act(() => void fakeBackButton.press());
    expect(await screen.findByLabelText('Ville')).toHaveProp('value', 'Villeurbanne');
  });

  test('is led by the coach to the place that they ask for', async () => {
    await open('player');
    for (const place of Object.values(PLAYER_COACH_PLACES)) {
      await seeQuests();
      goTo('plus');
      await press(/^Mon Coach IA/);
      const box = await screen.findByLabelText('Demande à ton Coach IA…');
      // The place is asked for in words, as a player would, and the same word must then name the
      // page.
      fireEvent.changeText(box, `Ouvre ${place}`);
      await follow(place, () => fireEvent(box, 'submitEditing'));
    }
  });
});

test('a channel of the community leads a coach to what it names', async () => {
  await open('coach');
  // The first opens over the page itself.
  for (const { label } of CLUB_COMMUNITY_CHANNELS.toReversed()) {
    // Goes back to the staff section before each channel, since the previous one may have opened
    // another page.
    act(() => screen.UNSAFE_getByType(CoachShellNavProvider).props.requestNav('com_staff'));
    const channel = await screen.findByText(label);
    await follow(label, () => fireEvent.press(channel));
  }
});

test('a shortcut of the profile leads an organizer to what it names', async () => {
  await open('organizer');
  // Only the labels are used from this list, so the callback can do nothing; the presses go to the
  // buttons on screen.
  const shortcuts = quickActionsOf('organizer', 'pro_staff', () => undefined, shellNavigation());
  for (const { label } of shortcuts) {
    goTo('profil');
    await screen.findByRole('header', { name: 'Raccourcis' });
    const [shortcut] = screen.getAllByRole('button', { name: label }).reverse();
    await follow(label, () => shortcut && fireEvent.press(shortcut));
    // It has opened a page over the profile.
    if (shellNavigation().activeTab === 'profil') act(() => void fakeBackButton.press());
  }
});

test('a suggestion of the guide, or a tool of the menu, leads a parent to what it names', async () => {
  await open('parent');
  // Every condition is given at once, to get the tips that depend on them; those without a label
  // or a tab are dropped below.
  const all = { alerts: ['contact'], hasNextEvent: true, pendingContacts: 1, screenTimeNearLimit: true };
  const tips = buildParentGuideTips(all).flatMap(({ ctaLabel, ctaTab }) =>
    ctaLabel && ctaTab ? { label: ctaLabel, id: ctaTab } : [],
  );
  const go = (id: string) => {
    act(() => screen.UNSAFE_getByType(ParentShellNavProvider).props.requestNav(id));
  };
  for (const { label, id } of [...tips, ...PARENT_MENU_TOOLS]) {
    go('home');
    // `follow` takes its starting page right after this. Without the wait it could note the page
    // of the previous round, and the return home would count as a move.
    await waitFor(() => expect(isNamed('Accueil')).toBe(true));
    await follow(label, () => go(id));
  }
});

describe('a club', () => {
  // Read at each call, so that a request goes to the club shell as it is mounted now.
  const shell = () => screen.UNSAFE_getByType(ClubShellNavProvider).props;

  test('is led by the tiles of its settings to what they name', async () => {
    await open('club');
    for (const { label } of CLUB_HUB_SETTINGS) {
      act(() => shell().requestNav('club'));
      await screen.findByRole('header', { name: 'Réglages' });
      const [tile] = screen.getAllByText(label).reverse();
      await follow(label, () => tile && fireEvent.press(tile));
    }
  });

  test('is led from the president’s sections to the pane that a row names', async () => {
    // Set before `open`, so that the stored mode is there when the application starts.
    kit.store.texts.set(CLUB_SHELL_MODE_STORAGE_KEY, 'president');
    await open('club');
    const isPresident = () => screen.UNSAFE_queryAllByType(PresidentShellNavProvider).length > 0;
    const openSection = async (id: string) => {
      // A row followed earlier has left the president's space, so it is entered again first.
      if (!isPresident()) act(() => shell().openPresident?.());
      await waitFor(() => expect(isPresident()).toBe(true));
      const before = pageNames();
      act(() => screen.UNSAFE_getByType(PresidentShellNavProvider).props.requestNav(id));
      // A section that is still being fetched has no heading.
      await waitFor(() => {
        // Throws while there is no heading, which keeps `waitFor` going; the names must then
        // differ from those before the request.
        screen.getAllByRole('header');
        expect(pageNames()).not.toEqual(before);
      });
    };
    // Returns labels rather than rows, since following one replaces the screen. Rows hidden from
    // accessibility are left out, as they belong to pages that are not in front.
    const rowsToClub = () =>
      screen
        .UNSAFE_queryAllByType(PresidentActionRow)
        .filter(row => !isHiddenFromAccessibility(row))
        .map(({ props }) => props.label)
        .filter(label => label.endsWith(' Club'));
    // The same row may stand in several sections; its label is followed once.
    const followed = new Set<string>();
    for (const { id } of PRESIDENT_NAV_CATALOG.filter(item => item.id !== 'cockpit')) {
      await openSection(id);
      const labels = rowsToClub().filter(label => !followed.has(label));
      for (const label of labels) {
        followed.add(label);
        if (!isPresident()) await openSection(id);
        const row = await screen.findByText(label);
        // The ending is cut off because "club" is a word of its own: "Boutique Club" would match a
        // page that merely mentions a club.
        await follow(label.replace(/ Club$/, ''), async () => {
          fireEvent.press(row);
          // The press must first lead out of the president's space; only then are the names of the
          // page compared.
          await waitFor(() => expect(isPresident()).toBe(false));
        });
      }
    }
  });
});

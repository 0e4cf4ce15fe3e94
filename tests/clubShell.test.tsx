/** How bars, menus, links and the back button move a club, inside the whole application. */
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { App } from '@/app/App';
import { MainLayout } from '@/app/MainLayout';
import { clubsService } from '@/core/clubs/clubsService';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { firstOfMonth } from '@/design/month/monthCells';
import { type ClubShellNav, ClubShellNavProvider } from '@/kits/club/ClubShellNavProvider';
import { CLUB_NAV_ITEMS, tabFromClubNav } from '@/kits/club/clubNav';
import type { TabNavigationValue } from '@/navigation/tabNavigation';
import { fakeBackButton } from '@/platform/backButton.fake';
import { ClubCreateSheet } from '@/poles/club/create/ClubCreateSheet';
import * as bridge from '@/poles/president/PresidentShellBridgeProvider';
import { inClub, storeClub } from './clubs';
import { inMinutes, storeEvent } from './events';
import { startKit } from './kit';
import { button, press, told } from './session';

const kit = startKit();
// Puts back the real functions that the president's tests spy on.
afterEach(() => jest.restoreAllMocks());

const CREATE = 'Créer — actions';
/** A phone's home is titled with the club's name. */
const HOME = 'FC lyon';
const PRESIDENT = 'Ouvrir le Pôle Président';

/**
 * Changes the width alone and keeps the other measures of the window. `act` lets the layouts that
 * listen to it render before the next line.
 */
const resize = (width: number) => act(() => Dimensions.set({ window: { ...Dimensions.get('window'), width } }));
/**
 * Read anew at each call, because the props are replaced when the application renders; a value
 * kept from before would show an old tab.
 */
const root = (): TabNavigationValue => screen.UNSAFE_getByType(MainLayout).props.tabs.navigation;
const shell = (): ClubShellNav => screen.UNSAFE_getByType(ClubShellNavProvider).props;
/**
 * Moves the application's tabs directly, going round the club shell, which then has to follow.
 * `fromPane` is the counterpart that asks the shell itself.
 */
const elsewhere = (move: (navigation: TabNavigationValue) => void) => act(async () => move(root()));
const fromPane = (ask: (nav: ClubShellNav) => void) => act(async () => ask(shell()));
const request = (id: string) => fromPane(nav => nav.requestNav(id));
const back = () => act(async () => void fakeBackButton.press());

/**
 * A pane counts as open once a header with its name is found.
 */
const pane = (name: string) => screen.findAllByRole('header', { name });
/**
 * Answers at once without waiting, so a change that takes time has to be wrapped in `waitFor`. It
 * throws when several buttons share the name.
 */
const offers = (name: string) => screen.queryByRole('button', { name }) !== null;
const selected = (role: 'tab' | 'button') =>
  screen.getAllByRole(role, { selected: true }).map(item => item.props.accessibilityLabel);

/**
 * Opens the application on a phone's width by default. The account comes first because its uid
 * owns the club and the event, and everything is stored before the render that reads it. With
 * `isOwner: false` the club is stored without naming this account as its owner.
 */
async function openShell({ width = 390, isOwner = true } = {}) {
  resize(width);
  const { uid } = await kit.signIn('club', inClub('lyon'));
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'pro_club');
  storeClub(kit, 'lyon', isOwner ? { owner_uid: uid } : {});
  storeEvent(kit, 'seance', { organizer_uid: uid, club_id: 'lyon' });
  render(<App />);
  await screen.findAllByText('Accueil');
}
/**
 * This text shows that the club has arrived. The president's tests wait for it, since the row does
 * nothing before.
 */
const clubIsRead = () => screen.findByText('Créer la première équipe');

test('every destination opens its pane on its tab', async () => {
  await openShell();
  // Only the destinations whose header differs from their label in the menu; the others fall back
  // to the label.
  const titles: Record<string, string> = {
    today: HOME,
    club: HOME,
    coaches: 'Coachs',
    community: 'Fil',
    reels: 'KORVEL RÉELS',
    automations: 'Automatisations & Alertes',
    licenses: 'Licences & Documents',
    sponsoring: 'Sponsoring & Partenariats',
    shop: 'Korvel Store',
  };
  for (const { id, label } of CLUB_NAV_ITEMS) {
    await request(id);
    await pane(titles[id] ?? label);
    // The id is on both sides so that a failure names its destination.
    expect([id, root().activeTab]).toEqual([id, tabFromClubNav(id)]);
  }
  // An unknown id leads to the home pane instead of failing.
  await request('unknown');
  await pane(HOME);
});

test('a tab changed elsewhere moves the shell, and the back button moves it only by way of the tab', async () => {
  await openShell();
  fireEvent.press(screen.getByRole('tab', { name: 'Outils' }));
  await press('Joueurs');
  // Asking for `home` here must not send the shell back to its own home: the pane and the selected
  // tab stay as they were.
  await elsewhere(tabs => tabs.setActiveTab('home'));
  await pane('Joueurs');
  expect(selected('tab')).toContain('Outils');
  await elsewhere(tabs => tabs.openChat('fil'));
  await pane('Conversation');
  // The pending thread has to be cleared once its conversation is open, so that the link serves
  // only once.
  await waitFor(() => expect(root().pendingChatThreadId).toBeUndefined());
  await elsewhere(tabs => tabs.setActiveTab('feed'));
  await pane(HOME);

  await request('finances');
  // `false` means that nothing handled the button, and the pane stays. From the trainings, which
  // are on the tab `matchs`, the same button changes the tab and the shell follows it home.
  act(() => expect(fakeBackButton.press()).toBe(false));
  await pane('Finances');
  await request('trainings');
  await back();
  await pane(HOME);
});

test.each([
  ['gestion', 'Joueurs'],
  ['sponsors', 'Sponsoring & Partenariats'],
  ['smart_tactics', 'Statistiques'],
  ['train', 'Équipes'],
] as const)('on the teams, the dashboard view "%s" ends on "%s"', async (view, title) => {
  await openShell();
  await request('teams');
  await elsewhere(tabs => tabs.openDashboard(view));
  await pane(title);
  // The request must be used up. For `train` the pane is open from the start, so its title alone
  // would not show that the request was handled.
  expect(root().pendingDashboardView).toBeUndefined();
});

test.each(['calendar', 'trainings', 'today'])(
  'a link to an event opens it from "%s", although another pane that takes links waits behind',
  async from => {
    await openShell();
    // Leaves a second pane that takes links behind the one under test. Waiting for its tab makes
    // sure that it is really mounted before the shell moves on.
    await request(from === 'calendar' ? 'matches' : 'calendar');
    await screen.findByRole('tab', { name: from === 'calendar' ? 'Invitations' : 'Semaine' });
    await request(from);
    await elsewhere(tabs => tabs.openTeamEvent('seance'));
    await pane('Séance U13');
    expect(root().pendingMatchsLink).toBeUndefined();
    await back();
    // The event closes onto the calendar when the link was opened there, and onto the matches from
    // the other two panes.
    await pane(from === 'calendar' ? 'Calendrier' : 'Matchs');
  },
);

test('a month of more events than a page counts them all, and puts forward the next one, which no page holds yet', async () => {
  const month = firstOfMonth(new Date()).getTime();
  const live_state = { status: 'finished' };
  // The 45 events start one millisecond apart from the first instant of the month, so they fall
  // within it whatever today's date is. Being finished, they can't be the next event.
  for (const index of Array.from({ length: 45 }, (_, place) => place))
    storeEvent(kit, `past-${index}`, { starts_at: new Date(month + index), live_state });
  storeEvent(kit, 'off', { starts_at: new Date(month), cancelled_at: new Date(month) });
  // Began a minute ago and isn't finished, so it is the one to put forward, although it comes
  // after the 45 others.
  storeEvent(kit, 'running', { title: 'Séance du soir', starts_at: inMinutes(-1) });
  await openShell();
  await request('calendar');
  fireEvent.press(await screen.findByRole('tab', { name: 'Mois' }));
  await pane('Séance du soir');
  // 45 finished events and the running one make 46; the event stored by `openShell` makes 47 if it
  // falls in this month too. The cancelled one must not count.
  await screen.findByText(/^Ce mois · 4[67] événements$/);
});

test('a selected team or player lasts as long as its own pane is asked for', async () => {
  await openShell();
  for (const [id, kept] of [
    ['teams', ['u13', undefined]],
    ['players', [undefined, 'lea']],
    ['today', [undefined, undefined]],
  ] as const) {
    // Both selections and the request are made in one go, so the request itself has to drop the
    // selection that doesn't belong to its pane. For `today` it drops both.
    await fromPane(nav => {
      nav.setSelectedTeamId('u13');
      nav.setSelectedPlayerUid('lea');
      nav.requestNav(id);
    });
    expect([shell().selectedTeamId, shell().selectedPlayerUid]).toEqual(kept);
  }
});

test('the menu folds its groups, drops a closed feature, and asks before it signs out', async () => {
  await openShell();
  await request('plus');
  await pane('Outils');
  // `offers` sees only what is unfolded: Coach is visible at first and goes when Effectifs is
  // folded, while Recrutement appears once Compétition is open.
  expect(['Calendrier', 'Coach', 'Vidéo'].map(offers)).toEqual([true, true, false]);
  await press('Compétition, déplier');
  await press('Effectifs, replier');
  expect(['Compétition, replier', 'Recrutement', 'Coach'].map(offers)).toEqual([true, true, false]);
  // Changed while the menu is on screen, so the row has to go without a restart. Vidéo is checked
  // with it to show that the rest of the menu is still there.
  kit.backend.records.set('platform_config/main', { feature_flags: { mercato: false } });
  await waitFor(() => expect(['Vidéo', 'Recrutement'].map(offers)).toEqual([true, false]));

  await press('Se déconnecter');
  await told('Se déconnecter', 'Voulez-vous quitter votre session club ?');
  await act(async () => kit.dialogs.press('Se déconnecter'));
  await screen.findByRole('button', { name: 'Déjà un compte ? Se connecter' });
});

test('a wide window has the sidebar and the title bar instead, and remembers that the sidebar is folded', async () => {
  kit.backend.records.set('platform_config/main', { feature_flags: { mercato: false } });
  await openShell({ width: 900 });
  await waitFor(() => expect(['Recrutement', 'Outils', CREATE].map(offers)).toEqual([false, false, false]));
  // The closed feature has no row in the sidebar, yet a direct request still opens its pane.
  await request('recruitment');
  await pane('Recrutement');
  within(screen.getByTestId('club-page-chrome')).getByText('Recrutement');
  await press('Profil club');
  expect(selected('button')).toEqual(['Club']);
  await press('Rechercher');
  await pane('Outils');
  await press('Demander au copilote');
  await press('Fermer le copilote');
  expect(offers('Fermer le copilote')).toBe(false);

  await press('Replier le menu');
  // One point below the 900 used above, which is enough to bring back the phone's tabs.
  resize(899);
  expect(selected('tab')).toEqual(['Outils']);
  // The sidebar was gone in between, so a width of 76 shows that its folded state outlived the
  // change of layout.
  resize(1280);
  expect(screen.getByTestId('shell-sidebar')).toHaveStyle({ width: 76 });
  expect(screen.queryByText('Opérations')).toBeNull();
});

describe('quick creation', () => {
  test('a double tap chooses nothing in the sheet, and a choice opens its form over its pane', async () => {
    await openShell();
    // Opened before, so that no script is awaited between the two taps.
    await press(CREATE);
    await pane('Créer');
    act(() => screen.UNSAFE_getByType(ClubCreateSheet).props.onClose());
    // Two presses with no pause, as in a double tap: the second lands on a choice of the sheet
    // that has just opened. It must be ignored, so the tab is still `home` and the choice is still
    // offered.
    fireEvent.press(button(CREATE));
    fireEvent.press(button('Événement'));
    expect([root().activeTab, offers('Événement')]).toEqual(['home', true]);
    // Real time has to pass here, after which a tap in the sheet counts again.
    await act(() => new Promise(resolve => setTimeout(resolve, 400)));
    await press('Coach');
    await pane('Ajouter un coach');
    expect(screen.queryByRole('header', { name: 'Créer' })).toBeNull();
    await press('Retour');
    await pane('Coachs');
    expect(screen.queryByRole('header', { name: 'Ajouter un coach' })).toBeNull();
  });

  test('a training is stored for the club, and shown', async () => {
    await openShell();
    await fromPane(nav => nav.openCreate('training'));
    await pane('Nouvel entraînement');
    fireEvent.changeText(screen.getByLabelText(/^Titre/), 'Reprise');
    await press('Créer et convoquer');
    // Nobody was chosen, so the form asks first and stores the training only after the answer.
    // Matching against a list of one also proves that a single dialog was shown.
    await waitFor(() => expect(kit.dialogs.shown).toMatchObject([{ title: 'Personne n’est convoqué' }]));
    await act(async () => kit.dialogs.press('Créer sans convoquer'));
    await pane('Reprise');
    expect(kit.storedIn('team_events')).toContainEqual(
      expect.objectContaining({ title: 'Reprise', event_type: 'training', club_id: 'lyon' }),
    );
  });

  test('an offer to other clubs is listed among the friendlies that were read before it', async () => {
    await openShell();
    await request('matches');
    // The matches must be read before the offer exists; otherwise a first reading would find it
    // and prove nothing about a list that is already on screen.
    await screen.findByRole('tab', { name: 'Invitations' });
    await fromPane(nav => nav.openCreate('invite_club'));
    // Waits until the form has filled in the club's name, before the date is typed.
    await screen.findByDisplayValue('FC lyon');
    fireEvent.changeText(screen.getByLabelText('Date souhaitée'), '1/2/2099');
    await press('Envoyer l’invitation');
    await act(async () => kit.dialogs.press('Publier ouvert'));
    await waitFor(() => expect(offers('Envoyer l’invitation')).toBe(false));
    await screen.findByRole('tab', { name: /Amicaux/, selected: true });
    await screen.findByText(/^FC lyon/);
    expect(kit.storedIn('friendly_matches')).toMatchObject([{ requester_club_id: 'lyon' }]);
  });
});

describe('the president’s row', () => {
  test('does nothing while the club is read, then refuses whoever doesn’t own it', async () => {
    // Kept before the spy takes its place, because the replacement calls it; looking it up later
    // would call the spy again without end.
    const read = clubsService.getById;
    let arrive = () => {};
    // Holds back every reading of the club until `arrive` is called, which makes the loading state
    // last as long as the test needs.
    const held = new Promise<void>(resolve => {
      arrive = resolve;
    });
    jest.spyOn(clubsService, 'getById').mockImplementation(id => held.then(() => read(id)));
    await openShell({ isOwner: false });
    await request('plus');
    await press(PRESIDENT);
    // Neither let in nor refused: without the club, the row can't know who owns it.
    expect(kit.dialogs.shown).toEqual([]);

    arrive();
    // The text that `clubIsRead` waits for is on the home pane, hence the detour before going back
    // to the menu.
    await request('today');
    await clubIsRead();
    await request('plus');
    fireEvent.press(button(PRESIDENT));
    await told('Accès refusé', 'Le Pôle Président est réservé au compte président de ce club.');
    await pane('Outils');
    // The refusal must not leave the president's mode on the device.
    expect(kit.store.texts.get('korvel_club_shell_mode')).not.toBe('president');
  });

  test('lets the owner in, who comes back once to the destination that was left for the club', async () => {
    // The spy has no replacement, so the real hook runs and its results are only recorded. The
    // last result holds the newest `closePresident`, which the test calls as the president's
    // screens would.
    const bridges = jest.spyOn(bridge, 'usePresidentShellBridge');
    const visit = async () => {
      await request('plus');
      await press(PRESIDENT);
      await screen.findByText('État du club, priorités et finances — en un regard.');
    };
    await openShell();
    await clubIsRead();
    await visit();
    await act(async () => bridges.mock.results.at(-1)?.value.closePresident({ clubNav: 'trainings' }));
    await pane('Entraînements');
    expect(root().activeTab).toBe('matchs');

    // The second visit ends without naming a destination. It has to lead home, which shows that
    // `trainings` was used once and not kept.
    await visit();
    await press('Club');
    await pane(HOME);
  });
});

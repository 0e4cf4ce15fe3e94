/** Every type of notice, tapped in the shells that get it, arrives at the page that it is about. */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { App } from '@/app/App';
import { CLUB_SHELL_MODE_STORAGE_KEY, PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { fakeNotifications } from '@/platform/notifications.fake';
import type { NotificationPayload, NotificationPayloadType } from '@/services/notices/notificationPayload';
import { arriveAt, openAs, type Place } from './arrivals';
import { storeClub, storeMembership } from './clubs';
import { childOf } from './families';
import { storeOffer } from './friendlyScreens';
import { startKit } from './kit';

const kit = startKit();

/**
 * `as const` keeps the three literals, from which `Shell` is derived. A shell added here is also
 * demanded by `PROFILE`, at compile time.
 */
const SHELLS = ['player', 'coach', 'club'] as const;
type Shell = (typeof SHELLS)[number];

/**
 * The player and the club have no entry of their own here, so the lookup in the first test falls
 * back to `others`.
 */
const HUB = { coach: ['tab', 'Résumé'], others: ['tab', 'Aperçu'] } satisfies Record<string, Place>;
const SQUAD: Place = ['tab', /^Effectif/];
const FRIENDLIES: Place = ['tab', /^Amicaux/];
/**
 * `satisfies` checks the places without widening the type, so `INVITATIONS.club` stays known to
 * exist where the president's test uses it.
 */
const INVITATIONS = { club: ['tab', 'Invitations'], others: FRIENDLIES } satisfies Record<string, Place>;
/** Where the staff answer those who ask to join. */
const REQUESTS = {
  coach: ['header', 'Inviter un joueur'],
  club: ['header', 'Joueurs'],
} satisfies Partial<Record<Shell, Place>>;
/**
 * With a full `Record<Shell, Place>` and no `others`, a shell left out is a type error rather than
 * a notice silently skipped.
 */
const PROFILE = {
  player: ['header', 'Prochaines actions'],
  coach: ['header', 'Profil coach'],
  club: ['header', 'Couleurs & logo'],
} satisfies Record<Shell, Place>;

/**
 * Two in a row never lead to the same place, so that no page counts that was already there. A shell without a place
 * doesn't get such a notice.
 */
const PLACES: Record<NotificationPayloadType, Place | (Partial<Record<Shell, Place>> & { others?: Place })> = {
  convocation: HUB,
  friendly_answer: INVITATIONS,
  event_changed: HUB,
  friendly_nearby: FRIENDLIES,
  event_called_off: HUB,
  player_late: SQUAD,
  convocation_j1: HUB,
  mercato_profile: PROFILE,
  convocation_h2: HUB,
  friendly_invite: INVITATIONS,
  parent_pickup_late: SQUAD,
  weekly_question: ['header', 'Fil'],
  player_activity_analysis: PROFILE,
  carpool_seat: ['header', 'Événement'],
  carpool_ride: ['header', 'Trajet libre'],
  mercato_alert: ['header', 'Journées détection'],
  friendly_counter: INVITATIONS,
  guardian_minor_invite: HUB,
  availability_alert: ['header', 'Mes favoris'],
  competition_result: HUB,
  co_guardian: ['header', 'Espace tuteur'],
  stage: ['header', 'Stages & camps'],
  internal_move: {
    player: ['header', 'Effectif'],
    coach: ['header', 'Mercato Pro'],
    club: ['header', 'Bourse de recrutement'],
  },
  club_request: REQUESTS,
  club_announcement: ['header', 'Annonces club'],
  club_answer: { ...REQUESTS, player: ['header', 'Effectif'] },
  club_invitation: { player: ['header', 'Rejoindre un club'] },
  message: ['header', /^(Conversation|Léa)$/],
  sponsor_offer: {
    player: ['header', 'Match day'],
    coach: ['header', 'Tableau de bord'],
    club: ['header', /sponsor/i],
  },
  coach_session_request: {
    player: ['header', 'Préparation'],
    coach: ['header', 'Coaching perso'],
  },
  screen_time_request: {}, // to guardians only
};

/**
 * Counts through the whole file, not per test, so no two calls of `tap` share an id. The increment
 * happens in `id`, before `shownAt` is read: the first tap is `notice-1`, shown at 1.
 */
let taps = 0;
const tap = (data: NotificationPayload) =>
  act(async () => fakeNotifications.tap({ id: `notice-${++taps}`, shownAt: taps, data: { ...data } }));

// The application is opened once per shell and stays open for the whole table. Keys come in the
// order they are written, so the order of `PLACES` is the order of the taps. Entries that a shell
// skips bring their neighbours together: for a coach, `club_answer` is followed directly by
// `message`.
test.each(SHELLS)('in the shell of a %s', async shell => {
  await openAs(kit, shell);
  for (const [type, place] of Object.entries(PLACES)) {
    // An array is one place for all shells. Otherwise the shell's own entry wins over `others`:
    // for a player `HUB` gives the tab "Aperçu", while `club_invitation` gives a coach nothing and
    // is skipped.
    const own = Array.isArray(place) ? place : (place[shell] ?? place.others);
    if (!own) continue;
    // The same three ids go with every type, whether or not it needs them. The cast is there
    // because `Object.entries` widens the keys to strings.
    await tap({ type: type as NotificationPayloadType, eventId: 'match', rideId: 'ride', threadId: 'thread' });
    await arriveAt(own);
  }
});

test.each(['coach', 'club'] as const)('a %s finds the friendly that a notice is about, alone', async shell => {
  // Both invitations are addressed to "lyon", so the club alone can't tell them apart; the
  // `matchId` of the notice has to.
  for (const from of ['bron', 'albi'])
    storeOffer(kit, from, from, { status: 'INVITED', opponent_club_id: 'lyon', opponent_club_name: 'FC Lyon' });
  await openAs(kit, shell);
  await tap({ type: 'friendly_invite', matchId: 'albi' });
  await arriveAt(['header', 'Matchs à organiser']);
  await screen.findByLabelText('De FC albi');
  // `queryByLabelText` looks once and doesn't wait. It follows the search for the expected card,
  // as on a page still loading it would pass without proving anything.
  expect(screen.queryByLabelText('De FC bron')).toBeNull();
});

test('a president is taken to the club’s shell', async () => {
  // Stored before the application opens, so that it starts in the president's shell.
  kit.store.texts.set(CLUB_SHELL_MODE_STORAGE_KEY, 'president');
  await openAs(kit, 'club');
  // Proves that the president's shell is open before the tap. Without it, the last step would also
  // pass had the application started in the club's shell.
  await arriveAt(['header', /^Bonjour/]);
  await tap({ type: 'friendly_invite' });
  await arriveAt(INVITATIONS.club);
});

test('a parent is taken to the child’s conversations, and to the cars of the child that a notice is about', async () => {
  const parent = await kit.signIn('parent');
  const children = [];
  // One after the other, so that `children[0]` and `children[1]` follow the order of the names, on
  // which the taps below rely.
  for (const display_name of ['Tom', 'Léa'])
    children.push(await kit.person('player', { display_name, ...childOf(parent) }));
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'parent');
  render(<App />);
  await tap({ type: 'message', threadId: 'thread' });
  await arriveAt(['header', 'Contacts approuvés']);
  // The index pairs a name with its uid: 0 is the first child, 1 the second. Asking for both shows
  // that `playerUid` chooses the child, not the place in the list.
  for (const [place, name] of ['Tom', 'Léa'].entries()) {
    await tap({ type: 'carpool_seat', eventId: 'match', playerUid: children[place]?.uid });
    await arriveAt(['header', `Trajet live — ${name}`]);
  }
  // The second child's cars are on the screen now, so this goes back to the first one.
  await tap({ type: 'co_guardian', playerUid: children[0]?.uid });
  await arriveAt(['header', 'Tuteurs']);
});

test('a guardian is taken to the request for more time of the child who asks', async () => {
  const parent = await kit.signIn('parent');
  // The 15 minutes return in the text that the test waits for at its end, "+15 min".
  const unlock_request = { requested_at: new Date().toISOString(), minutes: 15, status: 'pending' };
  await kit.person('player', { ...childOf(parent), display_name: 'Hugo' });
  const lea = await kit.person('player', { ...childOf(parent, { unlock_request }), display_name: 'Léa' });
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'parent');
  render(<App />);
  // Selects the child without a request first, so that the notice has to change the selection to
  // reach the other one.
  fireEvent.press(await screen.findByRole('radio', { name: /^Hugo/ }));
  await tap({ type: 'screen_time_request', playerUid: lea.uid });
  await screen.findByText('Léa demande +15 min');
});

test('a parent is taken to the announcements of the right child’s club', async () => {
  const parent = await kit.signIn('parent');
  // Each club gets one child, one club record and one announcement with its own title, so the
  // title on the screen tells which child's club was opened: "Tournoi" for lyon, "Stage" for
  // paris.
  for (const [club_id, title] of Object.entries({ lyon: 'Tournoi', paris: 'Stage' })) {
    const child = childOf(parent);
    await kit.person('player', { ...child, display_name: `Enfant de ${club_id}`, profile: { age: 14, club_id } });
    storeClub(kit, club_id);
    kit.backend.records.set(`club_announcements/${club_id}`, { club_id, title, created_at: new Date() });
  }
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'parent');
  // The tap starts the application, so the children have still to be read.
  fakeNotifications.lastTap = { id: 'start', shownAt: 1, data: { type: 'club_announcement', clubId: 'paris' } };
  render(<App />);
  await screen.findByText('Stage');
  // The other club, while the application is already running. With both directions tried, a fixed
  // choice of the first or last child would fail.
  await tap({ type: 'club_announcement', clubId: 'lyon' });
  await screen.findByText('Tournoi');
  // A third child, linked while the application is open. The club invites this one by a
  // membership, while another child already belongs to the same club, so the notice below needs
  // the uid as well as the club.
  const { uid } = await kit.person('player', { ...childOf(parent), display_name: 'Léa' });
  storeMembership(kit, 'm', 'paris', uid, { invited_by_uid: 'boss' });
  // The new child must be listed before the tap, or the notice could name someone whom the screen
  // doesn't know yet.
  await screen.findByRole('radio', { name: /^Léa/ });
  await tap({ type: 'club_invitation', clubId: 'paris', playerUid: uid });
  await screen.findByText(/^Léa est invité\(e\) à rejoindre FC paris/);
});

test('a supporter is taken to the question of the week', async () => {
  await kit.signIn('supporter');
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'supporter');
  render(<App />);
  // The starting page differs from "Fil", so arriving there below is the work of the tap.
  await arriveAt(['header', '12e Homme']);
  await tap({ type: 'weekly_question' });
  await arriveAt(['header', 'Fil']);
});

/** Every type of notice, tapped in the shells that get it, arrives at the page that it is about. */
import { act, render, screen } from '@testing-library/react-native';
import { App } from '@/app/App';
import { CLUB_SHELL_MODE_STORAGE_KEY, PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { fakeNotifications } from '@/platform/notifications.fake';
import type { NotificationPayload, NotificationPayloadType } from '@/services/notices/notificationPayload';
import { arriveAt, openAs, PATIENCE_MS, type Place } from './arrivals';
import { childOf } from './families';
import { storeOffer } from './friendlyScreens';
import { startKit } from './kit';

const kit = startKit();

jest.setTimeout(600_000);

const SHELLS = ['player', 'coach', 'club'] as const;
type Shell = (typeof SHELLS)[number];

const HUB = { coach: ['tab', 'Résumé'], others: ['tab', 'Aperçu'] } satisfies Record<string, Place>;
const SQUAD: Place = ['tab', /^Effectif/];
const FRIENDLIES: Place = ['tab', /^Amicaux/];
const INVITATIONS = { club: ['tab', 'Invitations'], others: FRIENDLIES } satisfies Record<string, Place>;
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
  convocation_j1: HUB,
  friendly_nearby: FRIENDLIES,
  player_late: SQUAD,
  mercato_profile: PROFILE,
  convocation_h2: HUB,
  friendly_invite: INVITATIONS,
  parent_pickup_late: SQUAD,
  weekly_question: ['header', 'Fil'],
  player_activity_analysis: PROFILE,
  carpool_seat: HUB,
  mercato_alert: ['header', 'Journées détection'],
  friendly_counter: INVITATIONS,
  guardian_minor_invite: HUB,
  availability_alert: ['header', 'Mes favoris'],
  competition_result: HUB,
  internal_move: {
    player: ['header', 'Effectif'],
    coach: ['header', 'Mercato Pro'],
    club: ['header', 'Bourse de recrutement'],
  },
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
};

let taps = 0;
const tap = (data: NotificationPayload) =>
  act(async () => fakeNotifications.tap({ id: `notice-${++taps}`, shownAt: taps, data: { ...data } }));

test.each(SHELLS)('in the shell of a %s', async shell => {
  await openAs(kit, shell);
  for (const [type, place] of Object.entries(PLACES)) {
    const own = Array.isArray(place) ? place : (place[shell] ?? place.others);
    if (!own) continue;
    await tap({ type: type as NotificationPayloadType, eventId: 'match', threadId: 'thread' });
    await arriveAt(own);
  }
});

test.each(['coach', 'club'] as const)('a %s finds the friendly that a notice is about, alone', async shell => {
  for (const from of ['bron', 'albi'])
    storeOffer(kit, from, from, { status: 'INVITED', opponent_club_id: 'lyon', opponent_club_name: 'FC Lyon' });
  await openAs(kit, shell);
  await tap({ type: 'friendly_invite', matchId: 'albi' });
  await arriveAt(['header', 'Matchs à organiser']);
  await screen.findByLabelText('De FC albi', {}, { timeout: PATIENCE_MS });
  expect(screen.queryByLabelText('De FC bron')).toBeNull();
});

test('a president is taken to the club’s shell', async () => {
  kit.store.texts.set(CLUB_SHELL_MODE_STORAGE_KEY, 'president');
  await openAs(kit, 'club');
  await arriveAt(['header', /^Bonjour/]);
  await tap({ type: 'friendly_invite' });
  await arriveAt(INVITATIONS.club);
});

test('a parent is taken to the child’s conversations', async () => {
  const parent = await kit.signIn('parent');
  await kit.person('player', childOf(parent));
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'parent');
  render(<App />);
  await tap({ type: 'message', threadId: 'thread' });
  await arriveAt(['header', 'Contacts approuvés']);
});

test('a supporter is taken to the question of the week', async () => {
  await kit.signIn('supporter');
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'supporter');
  render(<App />);
  await arriveAt(['header', '12e Homme']);
  await tap({ type: 'weekly_question' });
  await arriveAt(['header', 'Fil']);
});

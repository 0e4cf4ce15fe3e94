/** Commands whose answer got lost, and which the person therefore gives again. */
import { forgetTyped, holdTyped } from '@/core/typedTexts';
import { carpoolOffersService } from '@/services/carpool/carpoolOffersService';
import { clubAnnouncementsService } from '@/services/clubs/clubAnnouncementsService';
import { coachingSessionsService } from '@/services/coaching/coachingSessionsService';
import { coachObjectivesService } from '@/services/evaluations/coachObjectivesService';
import { teamEventsService } from '@/services/events/teamEventsService';
import { messagesService } from '@/services/messages/messagesService';
import { threadIdFor } from '@/services/messages/threadIds';
import { recruitmentService } from '@/services/recruitment/recruitmentService';
import { inClub } from './clubs';
import { type Person, startKit } from './kit';
import { storePost } from './market';
import { failAfterStoring } from './requests';
import { LEA } from './rides';

const kit = startKit();
// The console.warn spy in the last test has no restore of its own and lasts until this hook runs.
afterEach(() => {
  jest.restoreAllMocks();
  forgetTyped();
});
const ADULT = { ...LEA, profile: { age: 25 } };
/**
 * Months count from zero, so this is 14 March 2099 at 18:00 local time.
 */
const TOMORROW = new Date(2099, 2, 14, 18);

/**
 * Like the other preparations below, this does the set-up at once and hands back the command
 * without running it. The lost answer can then fall only on the command itself, and both attempts
 * carry the same values.
 */
async function bookSession(me: Person) {
  const coach = await kit.phone('coach', inClub('lyon'));
  const offer = {
    ...{ coach_uid: coach.uid, display_name: 'Marc', city: 'Lyon', hourly_rate_eur: 30, club_id: 'lyon' },
    ...{ available: true, specialties: [], age_categories: [], positions_coached: [] },
  };
  // The profile is written through the coach's own phone, while the booking is made by the
  // signed-in player.
  await coach.run(() => coachingSessionsService.upsertHourlyProfile(offer));
  const seen = await coachingSessionsService.getHourlyProfile(coach.uid);
  const draft = { player_uid: me.uid, player_name: 'Léa', starts_at: TOMORROW, duration_min: 60 };
  // Object() returns the same offer typed as any, which lets it stand in for a full profile when
  // the read gives null.
  return () => coachingSessionsService.requestSession({ coach: seen ?? Object(offer), ...draft });
}

async function write(me: Person) {
  const other = await kit.person('player', ADULT);
  // Both people are made from ADULT, so both sides of the thread bear the same display name.
  await messagesService.getOrCreateThread(me.uid, LEA.display_name, other.uid, LEA.display_name, {});
  return () => messagesService.sendMessage(threadIdFor(me.uid, other.uid), me.uid, other.uid, 'ok');
}

async function apply({ uid }: Person) {
  storePost(kit, 'p');
  const letter = { cover_letter: 'Gardien depuis dix ans, libre le soir.', player_name: 'Léa' };
  return () => recruitmentService.applyToPost({ post_id: 'p', post_author_uid: 'author', player_uid: uid, ...letter });
}

/**
 * Nothing needs preparing, so the outer function resolves straight to the command. Each call
 * builds a new object: the two attempts share their values but not their identity.
 */
const offerRide =
  async ({ uid }: Person) =>
  () =>
    carpoolOffersService.create(uid, 'Léa', {
      ...{ title: 'Vers Lyon', departs_at: TOMORROW, seats: 3, meeting_place: 'Gare' },
    });

test.each([
  ['message', 'messages', write],
  ['paid session', 'coach_session_bookings', bookSession],
  ['application', 'recruitment_applications', apply],
  ['ride', 'carpool_offers', offerRide],
])('a %s is stored once', async (_, collection, prepare) => {
  // The preparation must finish before failAfterStoring replaces fetch, or one of its own writes
  // could be the one whose answer is lost.
  const command = await prepare(await kit.signIn('player', ADULT));
  await failAfterStoring(command);
  // The network is back by now, so this second attempt must succeed, yet leave the single record
  // of the first.
  await command();
  expect(kit.storedIn(collection)).toHaveLength(1);
});

test('an announcement is stored once, and the club hears of it once', async () => {
  const { uid } = await kit.signIn('club', inClub('lyon'));
  const texts = { author_name: 'Nico', title: 'Buvette', body: 'Qui vient samedi ?' };
  const announce = () => clubAnnouncementsService.create({ club_id: 'lyon', author_uid: uid, ...texts });
  await failAfterStoring(announce);
  // The first attempt stored the announcement but failed before any push was queued. The repeat
  // therefore can't just stop at finding the announcement there: it still has to queue the push.
  expect(kit.storedIn('push_outbox')).toHaveLength(0);
  await announce();
  expect([kit.storedIn('club_announcements').length, kit.storedIn('push_outbox').length]).toEqual([1, 1]);
});

/** Each field of the form holds one of the texts. */
const inForm = (texts: string[]) => texts.map((text, place) => holdTyped(FIELDS[place] ?? {}, text));
/**
 * These two objects stand for the form's fields by identity. Both calls of inForm use the same
 * pair, which ties a corrected text to the one it replaces; a third text would get a fresh object
 * each time and lose that tie.
 */
const FIELDS = [{}, {}];

test.each([
  [
    'training',
    'team_events',
    ({ uid }: Person, title: string) =>
      teamEventsService.create({
        ...{ title, event_type: 'training', organizer_uid: uid, organizer_name: 'Nico', club_id: 'lyon' },
        ...{ starts_at: TOMORROW, city: 'Lyon', invitee_uids: [] },
      }),
  ],
  [
    'announcement',
    'club_announcements',
    ({ uid }: Person, title: string) =>
      clubAnnouncementsService.create({ club_id: 'lyon', author_uid: uid, author_name: 'Nico', title, body: 'Lyon' }),
  ],
  [
    'objective',
    'coach_season_objectives',
    ({ uid }: Person, title: string) => coachObjectivesService.create(uid, { club_id: 'lyon', scope: 'team', title }),
  ],
] as const)('a %s whose text was corrected in between is stored once, with the correction', async (_, name, create) => {
  const coach = await kit.signIn('coach', inClub('lyon'));
  inForm(['Seance U13', 'Lyon']);
  await failAfterStoring(() => create(coach, 'Seance U13'));
  // Only the first field changes, from "Seance U13" to "Séance U13". The repeated command thus
  // differs from the stored one, and comparing titles alone would take it for a new record.
  inForm(['Séance U13', 'Lyon']);
  // failAfterStoring has already restored its own console.warn spy, so the second attempt needs
  // another.
  jest.spyOn(console, 'warn').mockImplementation();
  await create(coach, 'Séance U13');
  // Comparing the whole list catches both mistakes: a duplicate would give two titles, and a
  // dropped correction would give "Seance U13".
  expect(kit.storedIn(name).map(({ title }) => title)).toEqual(['Séance U13']);
});

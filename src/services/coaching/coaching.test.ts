/*
 * Runs the coaching services through the test kit: first the pure parts (price, split, stored
 * commission, return link), then payment, booking and listing. The booking tests need two people.
 * What the coach does goes through `coach.run`, and what the player does runs directly after
 * `kit.signIn`. A coach's offer must be stored before a draft can be made from it, and that draft
 * then goes through request, answer and notice. Several tests also look into the kit's records, to
 * show what a refused step left behind.
 */
import { inClub } from '@tests/clubs';
import { childOf } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { fakeBrowser } from '@/platform/browserSession.fake';
import { coachingCommissionService } from './coachingCommissionService';
import { DEFAULT_COACHING_COMMISSION, sessionPrice, splitCoachingPayment } from './coachingPrice';
import { coachingSessionsService as service } from './coachingSessionsService';
import { parseCoachSessionCheckoutReturn, startCoachSessionPayment } from './coachSessionPayment';

const kit = startKit({
  functions: {
    'europe-west1': { createCoachSessionCheckoutSession: () => ({ url: 'https://pay/1', sessionId: 's1' }) },
  },
});

// Expected values are the price, then the shares of korvel, club and coach. For 45 €/h over 90
// min, the club's 7 % of 67.5 is 4.725, but 4.725 * 100 falls just under 472.5 in floating point
// and so rounds to 4.72. The coach gets what remains: 67.5 - 6.75 - 4.72 = 56.03.
test.each([
  [30, 60, true, [30, 3, 2.1, 24.9]],
  [30, 60, false, [30, 3, 0, 27]],
  [35, 30, true, [17.5, 1.75, 1.23, 14.52]],
  [45, 90, true, [67.5, 6.75, 4.72, 56.03]],
])('%i €/h for %i min (club: %p) makes %j', (rate, minutes, hasClub, expected) => {
  const price = sessionPrice(rate, minutes);
  const split = splitCoachingPayment(price, DEFAULT_COACHING_COMMISSION, hasClub);
  expect([price, split.korvel_eur, split.club_eur, split.coach_eur]).toEqual(expected);
});

test('the stored commission counts where it is a number', async () => {
  await kit.signIn('player');
  expect(await coachingCommissionService.getConfig()).toEqual(DEFAULT_COACHING_COMMISSION);
  // The text 'ten' is no number, so korvel_percent keeps its default of 10 while the valid 5
  // replaces the club's 7. The two hourly limits are missing here and fall back as well.
  kit.backend.records.set('platform_config/main', { coaching_commission: { club_percent: 5, korvel_percent: 'ten' } });
  expect(await coachingCommissionService.getConfig()).toEqual({ ...DEFAULT_COACHING_COMMISSION, club_percent: 5 });
});

// An unknown status counts as no answer at all. Without a query string the parameters are empty,
// which ends the same way, and another path of the same scheme fails on the prefix.
test.each([
  ['korvel://coach-session?status=success&bookingId=b1', { status: 'success', bookingId: 'b1' }],
  ['korvel://coach-session?status=paid', undefined],
  ['korvel://coach-session', undefined],
  ['korvel://shop?status=success', undefined],
])('%s comes back as %j', (url, expected) => {
  expect(parseCoachSessionCheckoutReturn(url)).toEqual(expected);
});

test('closing the payment page tells nothing about the payment', async () => {
  await kit.signIn('player');
  // No return address has been set on the fake browser yet, so the status falls back to
  // "dismissed". The session id comes from the server function's reply and is there either way.
  expect(await startCoachSessionPayment('b1')).toEqual({ status: 'dismissed', sessionId: 's1' });
  fakeBrowser.returns = 'korvel://coach-session?status=success&bookingId=b1';
  expect(await startCoachSessionPayment('b1')).toEqual({ status: 'success', sessionId: 's1' });
});

/**
 * Saves the offer and reads it back, so that drafts carry a profile as the store returns it. A
 * second call for the same coach overwrites the first, because offers are stored under the coach's
 * uid.
 */
async function offerOf(coach: Person, hourly_rate_eur: number) {
  const texts = { display_name: 'Marc', city: 'Lyon', specialties: [], age_categories: [], positions_coached: [] };
  await service.upsertHourlyProfile({
    coach_uid: coach.uid,
    ...texts,
    hourly_rate_eur,
    club_id: 'lyon',
    available: true,
  });
  const offer = await service.getHourlyProfile(coach.uid);
  if (!offer) throw new Error('The offer was not stored');
  return offer;
}

test('a request is held to the rate on the screen, and settled from the status that was seen', async () => {
  const coach = await kit.phone('coach', inClub('lyon'));
  const coachOffer = await coach.run(() => offerOf(coach, 30));
  const { uid } = await kit.signIn('player');
  const draft = {
    coach: coachOffer,
    player_uid: uid,
    player_name: 'Léa',
    starts_at: new Date(2099, 2, 14),
    duration_min: 90,
  };
  // The coach raises the rate after the player's draft was made at 30, so the stored 40 no longer
  // matches and the request is refused. With 40 in the draft it passes, and 90 min cost 60 euros.
  await coach.run(() => offerOf(coach, 40));
  await expect(service.requestSession(draft)).rejects.toThrow('a changé son tarif : 40\u00A0€/h');
  await service.requestSession({ ...draft, coach: { ...coachOffer, hourly_rate_eur: 40 } });

  const [asked] = await coach.run(() => service.listForCoach(coach.uid));
  if (!asked) throw new Error('The coach has no request');
  expect(asked).toMatchObject({ player_name: 'Léa', price_eur: 60, status: 'requested' });
  await coach.run(() => service.setStatus(asked, 'accepted'));
  // `asked` still says 'requested' while the stored booking is already 'accepted', so this second
  // answer is refused and the first one stands.
  await expect(coach.run(() => service.setStatus(asked, 'declined'))).rejects.toThrow('a changé entre-temps');
  expect(await service.listForPlayer(uid)).toMatchObject([{ id: asked.id, status: 'accepted' }]);
});

test('the other side hears of each step once, on their own phone', async () => {
  const coach = await kit.phone('coach', inClub('lyon'));
  const offer = await coach.run(() => offerOf(coach, 30));
  const { uid } = await kit.signIn('player', inClub('lyon'));
  const draft = { coach: offer, player_uid: uid, player_name: 'Léa', duration_min: 60 };
  const latest = async () => {
    // The list puts the latest start first, so once the session of 15 March is proposed, it comes
    // back here instead of the one of 14 March.
    const [booking] = await service.listForPlayer(uid);
    if (!booking) throw new Error('The player has no session');
    return booking;
  };
  await service.requestSession({ ...draft, starts_at: new Date(2099, 2, 14) });
  const asked = await latest();
  await coach.run(() => service.setStatus(asked, 'accepted'));
  // The copy in `asked` predates the coach's answer. Its status has to be brought up to date, or
  // the cancellation would be refused as out of date.
  await service.setStatus({ ...asked, status: 'accepted' }, 'cancelled');
  await coach.run(() => service.proposeSession({ ...draft, starts_at: new Date(2099, 2, 15, 18) }));
  await service.setStatus(await latest(), 'declined');

  // Both boxes must hold exactly these five texts, one per step, each addressed to the side that
  // did not act. They are compared sorted, so the order of storage doesn't matter. A start at
  // midnight is written without an hour, one at 18:00 with it.
  const told = [
    [coach.uid, 'Léa demande 60 min (~30\u00A0€) le 14/03/2099.'],
    [uid, 'Marc accepte la séance de 60 min du 14/03/2099.'],
    [coach.uid, 'Léa annule la séance de 60 min du 14/03/2099.'],
    [uid, 'Marc vous propose 60 min (~30\u00A0€) le 15/03/2099 à 18:00.'],
    [coach.uid, 'Léa refuse la séance de 60 min du 15/03/2099 à 18:00.'],
  ].sort();
  for (const box of ['push_outbox', 'staff_notifications'])
    expect(
      kit
        .storedIn(box)
        .map(({ recipient_uid, body }) => [recipient_uid, body])
        .sort(),
    ).toEqual(told);
  // Only the two notices to the player are marked for guardians too; those to the coach are not.
  const toFamily = kit.storedIn('push_outbox').filter(({ guardians }) => guardians === 'too');
  expect(toFamily.map(({ recipient_uid }) => recipient_uid)).toEqual([uid, uid]);
  expect(kit.notifications.shown).toEqual([]);
});

test('a day that has passed is neither asked for nor accepted', async () => {
  const coach = await kit.phone('coach', inClub('lyon'));
  const offer = await coach.run(() => offerOf(coach, 30));
  const { uid } = await kit.signIn('player');
  const draft = { coach: offer, player_uid: uid, player_name: 'Léa', duration_min: 60 };
  await expect(service.requestSession({ ...draft, starts_at: new Date(2020, 2, 14) })).rejects.toThrow('est passée');
  const late = { coach_uid: coach.uid, player_uid: uid, starts_at: new Date(2020, 2, 14), status: 'requested' };
  // Written straight into the store, since a request for a past day would be refused before it got
  // there.
  kit.backend.records.set('coach_session_bookings/late', late);
  const accept = () => service.setStatus({ id: 'late', status: 'requested' }, 'accepted');
  await expect(coach.run(accept)).rejects.toThrow('est passée');
  // One record, still 'requested': the refused request stored nothing, and the refused acceptance
  // changed nothing.
  expect(kit.storedIn('coach_session_bookings')).toMatchObject([late]);
});

test('a save leaves the coach’s counters alone', async () => {
  const coach = await kit.signIn('coach', inClub('lyon'));
  await offerOf(coach, 30);
  // The counters are set directly in the store because an offer's save doesn't take them. The next
  // save must change the rate and keep both.
  kit.backend.records.update(`coach_hourly_profiles/${coach.uid}`, { sessions_completed: 12, rating_avg: 4.8 });
  expect(await offerOf(coach, 35)).toMatchObject({ hourly_rate_eur: 35, sessions_completed: 12, rating_avg: 4.8 });
});

test('a minor learns why they can’t book a coach whom nobody has approved', async () => {
  const coach = await kit.phone('coach', inClub('lyon'));
  const offer = await coach.run(() => offerOf(coach, 30));
  const { uid } = await kit.signIn('player', childOf(await kit.person('parent')));
  // Starting right now is not yet past, so the draft gets through the date check and fails on the
  // contact, which is checked next.
  const draft = { coach: offer, player_uid: uid, player_name: 'Tom', starts_at: new Date(), duration_min: 60 };
  await expect(service.requestSession(draft)).rejects.toThrow('Ce contact n’est pas approuvé.');
  expect(kit.storedIn('coach_session_bookings')).toEqual([]);
});

test('a list that can’t be read is not an empty one', async () => {
  const { uid } = await kit.signIn('player');
  kit.refuseQuery('coach_session_bookings', 'INTERNAL');
  await expect(service.listForPlayer(uid)).rejects.toThrow();
});

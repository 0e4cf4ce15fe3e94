/*
 * Runs the stage service against the test kit's backend, from publishing an offer to withdrawing
 * from it. The thread through the cases is `spots_taken`: a request raises it, a refusal or a
 * withdrawal lowers it, and neither a repeated call nor two simultaneous ones may count a place
 * wrongly. Where several people act, each has a phone of their own, and `run` performs a call as
 * that person.
 */
import { inClub } from '@tests/clubs';
import { storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { storeStage } from '@tests/market';
import { userOf } from '@tests/people';
import { loseNextAnswer } from '@tests/requests';
import { until } from '@tests/until';
import { stagesService } from './stagesService';

const kit = startKit();
// Nine in the morning, so that a stage whose end_date is midnight of this same day shows whether
// its last day still counts.
beforeEach(() => kit.setTime(new Date(2026, 6, 10, 9)));
afterEach(() => jest.restoreAllMocks());

/**
 * The spaces around the message are deliberate: the service stores it trimmed and has to recognise
 * it as the same one when it is sent again.
 */
const requestBy = (player_uid: string, message = ' Gardienne depuis trois ans. ') => ({
  stage_id: 's',
  stage_author_uid: 'author',
  player_uid,
  player_name: 'Léa',
  message,
});
const taken = () => kit.backend.records.get('stage_offers/s')?.spots_taken;

test('the list holds what hasn’t ended, the earliest first', async () => {
  const days = (start: number, end: number) => ({
    start_date: new Date(2026, 6, start),
    end_date: new Date(2026, 6, end),
  });
  // Starts first but ends last. The query sorts by end_date and would put "last day" in front, so
  // the expected order proves the second sort, by start_date.
  storeStage(kit, 'long', days(6, 30));
  storeStage(kit, 'last day', days(8, 10));
  storeStage(kit, 'over', days(8, 9));
  storeStage(kit, 'closed', { status: 'CLOSED' });
  expect((await stagesService.listOpenOffers()).map(({ id }) => id)).toEqual(['long', 'last day']);
  // A failed read has to reach the caller, and not look like an empty list.
  kit.refuseQuery('stage_offers');
  await expect(stagesService.listOpenOffers()).rejects.toThrow();
});

test('a checked coach publishes, with every place free', async () => {
  const coach = await kit.signIn('coach', inClub('lyon'));
  const draft = {
    author_uid: coach.uid,
    club_id: 'lyon',
    club_name: 'FC Lyon',
    title: ' Stage de Pâques ',
    description: '',
    city: 'Lyon',
    category: 'U15',
    start_date: new Date(2026, 6, 14),
    end_date: new Date(2026, 6, 14),
    spots_total: 12,
  };
  const id = await stagesService.createOffer(draft, storedUser(kit, coach));
  expect(await stagesService.getOfferById(id)).toMatchObject({
    title: 'Stage de Pâques',
    spots_taken: 0,
    status: 'OPEN',
  });
  // The role is checked before the verification, so a player gets this message whatever the state
  // of their account.
  await expect(stagesService.createOffer(draft, userOf('player'))).rejects.toThrow(
    'Votre profil ne peut pas publier de stages.',
  );
  await expect(stagesService.createOffer(draft, userOf('coach', { is_verified: false }))).rejects.toThrow(
    'Vérification requise pour publier un stage.',
  );
});

test('a player takes one place, even when the answer got lost', async () => {
  const player = await kit.signIn('player');
  storeStage(kit, 's');
  jest.spyOn(console, 'warn').mockImplementation();
  // The write arrives but its answer doesn't, so the transaction is run again. It then finds the
  // request with the same message and leaves without taking a second place.
  const answer = loseNextAnswer();
  await stagesService.apply(requestBy(player.uid), userOf('player'));
  expect(answer.isLost).toBe(true);
  expect(taken()).toBe(1);
  expect(await stagesService.hasPlayerApplied('s', player.uid)).toBe(true);
  // Another message makes it a new request and not a repeat, so it is refused.
  await expect(stagesService.apply(requestBy(player.uid, 'Encore une place svp'))).rejects.toThrow(
    'Vous avez déjà demandé une inscription.',
  );
  expect(taken()).toBe(1);
});

test('two players can’t both take the last place', async () => {
  storeStage(kit, 's', { spots_total: 1 });
  const [lea, tom] = [await kit.phone('player'), await kit.phone('player')];
  // Both calls start before either ends. allSettled waits for the two outcomes, whichever player
  // wins, and the check below expects exactly one refusal.
  const outcomes = await Promise.allSettled(
    [lea, tom].map(phone => phone.run(() => stagesService.apply(requestBy(phone.uid)))),
  );
  expect(outcomes.flatMap(each => (each.status === 'rejected' ? each.reason.message : []))).toEqual([
    'Plus de place disponible sur ce stage.',
  ]);
  expect(taken()).toBe(1);
});

test('the organizer answers a request once, and a refusal or a withdrawal frees the place', async () => {
  storeStage(kit, 's', { spots_total: 2 });
  // Both have the same name, so only the uid tells their requests apart.
  const [lea, ana] = [
    await kit.phone('player', { display_name: 'Léa' }),
    await kit.phone('player', { display_name: 'Léa' }),
  ];
  const ask = ({ uid }: { uid: string }) => stagesService.apply(requestBy(uid), userOf('player'));
  await lea.run(() => ask(lea));
  await ana.run(() => ask(ana));
  expect(taken()).toBe(2);

  await kit.signIn('coach', inClub('lyon'));
  const requests = await stagesService.listApplicationsForStage('s');
  // Found by uid, because the list is sorted by creation time with the newest first.
  const [ofAna, ofLea] = [ana, lea].map(({ uid }) => requests.find(({ player_uid }) => player_uid === uid));
  if (!ofAna || !ofLea) throw new Error('A request is missing.');
  await stagesService.answer(ofLea, true);
  await stagesService.answer(ofAna, false);
  // The refusal has already ended the wait, so a second answer fails and the count stays as it
  // was.
  await expect(stagesService.answer(ofAna, true)).rejects.toThrow('n’attend plus de réponse');
  expect(taken()).toBe(1);
  // Notices are sent without being awaited, so the test waits for them, and sorts the titles
  // because their order isn't fixed.
  await until(() =>
    expect(
      kit
        .storedIn('push_outbox')
        .map(({ title }) => title)
        .sort(),
    ).toEqual(['Demande de stage', 'Demande de stage', 'Stage : demande refusée', 'Stage : place confirmée']),
  );

  // An accepted request still holds its place, so withdrawing it brings the count from 1 to 0. The
  // refused request of the other player stays stored.
  await lea.run(() => stagesService.withdraw('s', lea.uid));
  expect(taken()).toBe(0);
  expect(kit.storedIn('stage_applications')).toHaveLength(1);
});

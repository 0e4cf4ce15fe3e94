/*
 * Runs the joined sponsorsService against the test kit: a test stores records or signs someone in,
 * calls the service, then looks at its answer, at the stored records or at the watched server
 * calls. Work that the service doesn't await, such as announcing an offer, is waited for with
 * until. The last test swaps the connection for good, so new tests belong above it.
 */
import { storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { APPROVED, storeGoal, storeOffer } from '@tests/market';
import { watchCalls } from '@tests/requests';
import { until } from '@tests/until';
import { Connection, chooseConnection } from '@/core/backend/app';
import { getSponsorAnonymousId } from './sponsorAnonymousId';
import { sponsorsService } from './sponsorsService';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

const ids = (rows: { id: string }[]) => rows.map(({ id }) => id);
const storedOffer = (id: string) => kit.backend.records.get(`sponsor_offers/${id}`);
/**
 * createOffer returns before its announcement is done, so a plain expect straight after it could
 * run too early.
 */
const untilNoticesSent = (count: number) =>
  until(() => expect(kit.backend.records.list('push_outbox')).toHaveLength(count));

describe('offers', () => {
  test('are announced to the clubs of their city, but not again when they come back', async () => {
    await kit.person('club');
    const { uid } = await kit.signIn('sponsor', APPROVED);
    // Watching starts before the offer is created, so that the first announcement is recorded too.
    const notices = watchCalls('notifySponsorOfferInCityCallable');
    const draft = { sponsor_uid: uid, company_name: 'Sport Plus', description: 'Maillots', value: '-20 %' };
    // The spaces and the capital show both forms of the city: trimmed for display, and also in
    // lower case for the key that readOffers searches by.
    const offerId = await sponsorsService.createOffer({ ...draft, city: ' Lyon ' });
    expect(storedOffer(offerId)).toMatchObject({
      ...draft,
      city: 'Lyon',
      geo_target_city: 'lyon',
      offer_type: 'equipment',
    });
    await untilNoticesSent(1);

    await sponsorsService.toggleOfferActive(offerId, false);
    expect(await sponsorsService.listOffers()).toEqual([]);
    await sponsorsService.toggleOfferActive(offerId, true);
    // Creating and switching back on each ask the server, while switching off doesn't, hence two
    // calls. The single notice below shows that the server itself drops the repeat.
    await until(() => expect(notices).toEqual([{ offerId }, { offerId }]));
    await untilNoticesSent(1);
  });

  test('are corrected with their city’s key, and keep their figures and their pause', async () => {
    const { uid } = await kit.signIn('sponsor', APPROVED);
    // None of these fields is among the terms that updateOffer writes, so they must come through
    // the correction untouched.
    const kept = { active: false, views_count: 9, duration_days: 30 };
    storeOffer(kit, 'o', uid, { ...kept, geo_target_city: 'lyon', offer_type: 'money' });
    const terms = { company_name: 'Sport Plus', description: 'Ballons', value: '-20 %', target_categories: ['U13'] };
    await sponsorsService.updateOffer('o', { ...terms, city: ' Brest ' });
    expect(storedOffer('o')).toMatchObject({ ...kept, ...terms, city: 'Brest', geo_target_city: 'brest' });
  });

  test.each([false, true])('are listed for guests, newest first (index missing: %s)', async isMissing => {
    storeOffer(kit, 'old', 'sophie', {}, 1);
    storeOffer(kit, 'paused', 'sophie', { active: false }, 4);
    storeOffer(kit, 'new', 'sophie', {}, 3);
    storeOffer(kit, 'other', 'marc', {}, 2);
    jest.spyOn(console, 'warn').mockImplementation();
    let asked = 0;
    // Fails every other query, starting with the first. Each list thus loses its indexed query and
    // succeeds with the simpler one, whose rows must then be sorted and cut on the device to give
    // the same answer.
    if (isMissing) kit.backend.faults.query = () => (asked++ % 2 === 0 ? 'FAILED_PRECONDITION' : undefined);
    expect(ids(await sponsorsService.listOffers(2))).toEqual(['new', 'other']);
    expect(ids(await sponsorsService.listOffersBySponsor('sophie'))).toEqual(['paused', 'new', 'old']);
    // The limit applies before paused offers are dropped: the newest two are "paused" and "new",
    // so one remains although "old" is active as well.
    expect(ids(await sponsorsService.listActiveOffersBySponsor('sophie', 2))).toEqual(['new']);
  });
});

test('a city’s own offers come before the country’s newer ones, and all come once', async () => {
  // 25 offers exceed the page size of 20, so the country's list needs a second page.
  for (let n = 0; n < 25; n++) storeOffer(kit, `far${n}`, 'sophie', { geo_target_city: 'brest' }, 2 + n);
  for (const id of ['near', 'nearby']) storeOffer(kit, id, 'sophie', { geo_target_city: 'lyon' });
  // Without a city key it can't match the city's query and has to turn up through the country's
  // list.
  storeOffer(kit, 'old', 'sophie'); // from before offers were stored with their city's key
  const read: string[] = [];
  let page: Awaited<ReturnType<typeof sponsorsService.readOffers>> | undefined =
    await sponsorsService.readOffers('Lyon ');
  // The city's two offers are fewer than five, so the first page goes straight on with 20 of the
  // country's. The second page finds the remaining 8 and drops the two already shown: 2 + 20 + 6 =
  // 28.
  for (; page; page = await page.next?.()) read.push(...page.rows.map(({ id }) => id));
  // The two nearby offers are stored with the same default date, so either order between them is
  // accepted.
  expect(read.slice(0, 3)).toEqual([...['near', 'nearby'].sort((a, b) => read.indexOf(a) - read.indexOf(b)), 'far24']);
  expect([read.length, new Set(read).size]).toEqual([28, 28]);
});

describe('tracking', () => {
  test('counts a view once in each run, and every click, under one id for the installation', async () => {
    storeOffer(kit, 'o', 'sophie');
    const events = watchCalls('trackSponsorEvent');
    const { trackOfferView, trackOfferClick, trackOfferLead } = sponsorsService;
    const tracks = [trackOfferView, trackOfferView, trackOfferClick, trackOfferClick, trackOfferLead];
    // Started together on purpose: the calls have to share one pending id instead of each making
    // its own.
    await Promise.all(tracks.map(track => track('o')));
    // A restart forgets which views were reported but not the id on the device, so the next view
    // counts again under the same id.
    await kit.restart();
    await trackOfferView('o');
    await trackOfferClick('gone');

    expect(storedOffer('o')).toMatchObject({ views_count: 2, clicks_count: 2, leads_count: 1 });
    const anonymous_id = await getSponsorAnonymousId();
    expect(anonymous_id).toMatch(/^anon_[0-9a-z]+_[0-9a-z]{10}$/);
    // Four events before the restart, since the second view is held back, and two after it. The
    // click on "gone" is sent although no such offer is stored.
    expect(events).toMatchObject(Array(6).fill({ anonymous_id }));
  });

  test('goes on with a fresh id where the device keeps nothing', async () => {
    kit.store.broken = true;
    // The second call begins once the first has finished; two overlapping calls would share one id
    // even here.
    expect(await getSponsorAnonymousId()).not.toBe(await getSponsorAnonymousId());
  });

  test('reports no sponsor looking at their own page, but the next person on that phone', async () => {
    const { uid } = await kit.signIn('sponsor');
    const events = watchCalls('trackSponsorEvent');
    // A sponsor's own visit returns before it is marked as reported. Otherwise the coach's visit
    // in the same run would be taken for a repeat.
    await sponsorsService.trackSponsorProfileView(uid);
    expect(events).toEqual([]);
    await kit.signIn('coach');
    await sponsorsService.trackSponsorProfileView(uid);
    await sponsorsService.trackSponsorProfileView(uid);
    expect(events).toMatchObject([{ event: 'profile_view', sponsor_uid: uid }]);
  });
});

test('the dashboard holds the sponsor’s own offers, contributions and distinct viewers', async () => {
  const { uid } = await kit.signIn('sponsor', APPROVED);
  storeOffer(kit, 'o', uid, { views_count: 7, active: false });
  storeOffer(kit, 'other', 'marc', { views_count: 1000 });
  storeGoal(kit, 'g', 0, 1000);
  await sponsorsService.contributeToGoal('g', 100, uid);
  // Four different viewers: "a" signed in, who counts once despite the extra anonymous id, the
  // anonymous "a", and each of the two records that name nobody.
  const views = [
    { viewer_uid: 'a' },
    { viewer_uid: 'a', viewer_anonymous_id: 'b' },
    { viewer_anonymous_id: 'a' },
    {},
    {},
  ];
  for (const view of views) kit.backend.records.add('sponsor_profile_views', { sponsor_uid: uid, ...view });

  // Marc's 1000 views stay out, while the sponsor's own offer counts although it is paused.
  expect(await sponsorsService.getAnalytics(uid)).toMatchObject({ impressions: 7, clubs_reached: 1, profile_views: 4 });
  expect(await sponsorsService.listActivity(uid)).toMatchObject([
    { type: 'contribution' },
    { id: 'pub-o', title: 'Offre en pause' },
    { id: 'view-o' },
  ]);
});

test('the eight best prospects come from the clubs near the offers', async () => {
  const { uid } = await kit.signIn('sponsor');
  storeOffer(kit, 'o', uid);
  // Ten clubs lie in "Lyon 7e" and 200 in Brest. The city search goes by the beginning of the
  // name, so it finds the ten along with x and y.
  for (let n = 100; n < 310; n++) storeClub(kit, `c${n}`, { city: n < 110 ? 'Lyon 7e' : 'Brest' });
  // Fully funded goals must not make x look like a club in need, nor crowd out the one open goal,
  // which belongs to y.
  for (let n = 0; n < 55; n++) storeGoal(kit, `reached${n}`, 1000, 1000, 'x');
  for (const id of ['x', 'y']) storeClub(kit, id, { created_at: new Date(2020, 0) });
  storeGoal(kit, 'open', 0, 1000, 'y', 2);

  const prospects = await sponsorsService.listProspects(uid);
  expect(ids(prospects)).toEqual(['y', 'x', 'c100', 'c101', 'c102', 'c103', 'c104', 'c105']);
  expect(prospects[0]).toMatchObject({ owner_uid: 'founder', name: 'FC y', city: 'Lyon', match_score: 53 });
});

// Last, since the kit's connection doesn't come back.
test('a build without a backend reads nothing and refuses commands', async () => {
  const without = new Connection({ ...Connection.toLocal({ host: '', port: 0 }).config, apiKey: '' });
  chooseConnection(() => without);
  const analytics = await sponsorsService.getAnalytics('s');
  // Exactly six zeros also proves that the three optional figures are absent.
  expect(Object.values(analytics)).toEqual([0, 0, 0, 0, 0, 0]);
  expect([await sponsorsService.listProspects('s'), await sponsorsService.listActivity('s')]).toEqual([[], []]);
  // Tracking resolves quietly without a backend, whereas a contribution has to be refused aloud,
  // as the next line expects.
  await sponsorsService.trackOfferClick('o');
  await expect(sponsorsService.contributeToGoal('g', 0)).rejects.toThrow('Korvel n’est pas relié à son serveur');
});

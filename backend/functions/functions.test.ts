/*
 * Calls the callables directly with a made-up caller, then looks at what they returned, stored and
 * mailed. Before each test the backend is cleared and filled again from WORLD, and its clock
 * stands at NOW, so the tests are independent and dates can be compared exactly. GOOD holds calls
 * that are accepted, and a second table those that are refused. The tests after the tables cover
 * rules that take several calls or a changed world.
 */
import type { Plain, PlainRecord } from '../server/documents/records.ts';
import { type Backend, start } from '../server/index.ts';
import { functions } from './index.ts';
import { trainingPlan } from './shared/trainingPlan.ts';

/**
 * A Saturday, 11:00 in Paris. Stored times such as last_reminder_at are expected to equal it to
 * the millisecond.
 */
const NOW = new Date('2026-03-14T10:00:00Z');
/**
 * hoursAgo(24) is 13 March, 10:00 UTC, which is the day before in Paris too; the booking named
 * past depends on that.
 */
const hoursAgo = (hours: number) => new Date(NOW.getTime() - hours * 3_600_000);

/** One of each: two clubs' people, their event, and everything that a function can be asked about. */
const WORLD: Record<string, PlainRecord> = {
  'users/admin': { role: 'player', display_name: 'Ada', email: 'ada@korvel.test' },
  'users/coach': {
    role: 'coach',
    display_name: 'Colin',
    city: 'Lyon',
    is_verified: true,
    profile: { club_id: 'reds' },
  },
  'users/stranger': { role: 'coach', display_name: 'Sam', profile: { club_id: 'blues' } },
  'users/player': {
    role: 'player',
    display_name: 'Paul',
    city: 'lyon ',
    email: 'paul@korvel.test',
    profile: { age: 26 },
    referral_code: 'PAUL2345',
  },
  'users/child': {
    role: 'player',
    display_name: 'Lou',
    city: 'Lyon',
    profile: { age: 12 },
    parental_settings: { is_minor: true, guardian_email: 'parent@korvel.test', guardian_name: 'Pat Martin' },
  },
  'users/sponsor': { role: 'sponsor', display_name: 'Sport Plus', sponsor_approved: true },
  'users/office': { role: 'club', display_name: 'Les Rouges', profile: { club_id: 'reds' } },
  'clubs/reds': { name: 'Les Rouges', city: 'lyon ' },
  'users/supporter': { role: 'supporter', display_name: 'Sacha' },
  'team_events/training': {
    title: 'Séance du samedi',
    event_type: 'training',
    organizer_uid: 'coach',
    club_id: 'reds',
    starts_at: hoursAgo(3),
    ends_at: hoursAgo(2),
    invitee_uids: ['player', 'child', 'coach'],
    rsvps: { player: 'pending', coach: 'yes' },
    attendance_marks: { child: 'late' },
    player_match_stats: { child: { goals: 2 } },
  },
  'player_activities/film': { player_uid: 'player', duration_min: 90, goals: 1, video_url: 'https://video.test/1.mp4' },
  'player_activities/plain': { player_uid: 'player', duration_min: 60 },
  'player_pulse/player': { display_name: 'Paul', pulse_avg: 7 },
  'coach_hourly_profiles/player': { available: true },
  'coach_evaluations/autumn': { player_uid: 'player', notes: 'Bonne saison' },
  'community_reels/goal': { author_uid: 'player', status: 'approved' },
  'wellness_checkins/tired': { uid: 'player', club_id: 'reds', fatigue: 8 },
  'message_threads/coach__sponsor': { participant_ids: ['sponsor', 'coach'], unread_by: [] },
  'message_threads/child__sponsor': { participant_ids: ['sponsor', 'child'], unread_by: [] },
  'message_threads/team__day': { participant_ids: ['coach', 'child', 'sponsor'], unread_by: [] },
  'memberships/paul': { player_uid: 'player', club_id: 'reds', status: 'active' },
  'recruitment_posts/post': { author_uid: 'boss', club_id: 'reds' },
  'recruitment_applications/trial': {
    post_id: 'post',
    player_uid: 'player',
    status: 'IN_PROGRESS',
    pipeline_stage: 'trial',
  },
  'sponsor_offers/offer': {
    sponsor_uid: 'sponsor',
    company_name: 'Sport Plus',
    value: '-20 %',
    city: 'Lyon',
    views_count: 4,
  },
  'tournaments/cup': {
    title: 'Coupe de printemps',
    entry_fee_cents: 5000,
    registrations: [
      { id: 'r1', club_id: 'reds', club_name: 'Les Rouges', paid: false },
      { id: 'r2', club_id: 'blues', club_name: 'Les Bleus', paid: true },
    ],
  },
  'coach_session_bookings/open': { player_uid: 'player', coach_uid: 'coach', price_eur: 17.5, status: 'accepted' },
  'coach_session_bookings/past': {
    player_uid: 'player',
    coach_uid: 'coach',
    price_eur: 17.5,
    status: 'accepted',
    starts_at: hoursAgo(24),
  },
  'coach_session_bookings/asked': { player_uid: 'player', coach_uid: 'coach', price_eur: 17.5, status: 'requested' },
  'beta_waitlist/entry': { email: 'bea@korvel.test', name: 'Bea', status: 'pending' },
  'beta_waitlist/inside': { email: 'ben@korvel.test', name: 'Ben', status: 'approved', access_token: 'token' },
};

/**
 * Started once for all the tests here; what a test changes is undone by beforeEach, not by a new
 * start.
 */
let backend: Backend;
beforeAll(async () => {
  // This option gives the clock in milliseconds, whereas backend.now() returns a Date.
  backend = await start({ project: 'functions', functions, passwordCost: 16, now: () => NOW.getTime() });
});
beforeEach(() => {
  // The tests compare the whole outbox, so they rely on this emptying the letters as well as the
  // documents.
  backend.clear();
  for (const [path, data] of Object.entries(WORLD)) backend.records.set(path, data);
  for (const uid of ['player', 'child']) backend.accounts.create({ uid, email: `${uid}@korvel.test` });
});
// Gives the shared backend its fixed clock back after the test that replaces now.
afterEach(() => jest.restoreAllMocks());
afterAll(() => backend.close());

/**
 * Being async, it turns an error thrown by a function into a rejected promise, which the refusal
 * tests wait for. Only the uid admin gets the admin claim, and its profile has the role player, so
 * the rights can't come from the profile. A misspelt function name gives undefined instead of an
 * error.
 */
const call = async (name: string, who: string | null, data: unknown) =>
  functions['europe-west1']?.[name]?.(data, {
    auth: who === null ? null : { uid: who, token: { admin: who === 'admin' } },
    backend,
    origin: 'http://localhost',
  });

const NINA = { email: 'new@korvel.test', display_name: 'Nina', role: 'coach' };
const TRIAL = { applicationId: 'trial' };
/**
 * The given fields are spread last, so a row can replace the url or add a kind while the rest of
 * the document stays acceptable.
 */
const sharing = (document: object) => ({
  ...TRIAL,
  status: 'VIEWED',
  sharedDocuments: [{ id: 'd', url: 'https://files.test/d', ...document }],
});
/**
 * The receiver is named apart from the thread, so that a row can address somebody who isn't in it.
 */
const message = (other: string, receiverUid: string) => ({
  threadId: `${other}__sponsor`,
  receiverUid,
  body: 'Bonjour',
});
/**
 * r1 is the unpaid entry of reds and r2 the paid one of blues. The stranger belongs to blues, so
 * r2 can be refused to them only because it is paid.
 */
const entry = (registrationId: string) => ({ tournamentId: 'cup', registrationId });
const cart = (qty: number) => ({ lines: [{ productId: 'tee-classic', qty }], productLine: 'amateur' });
const question = (content: string) => ({ messages: [{ role: 'user', content }] });
/**
 * Accepts any text with "local" or "locale" in it, so that the rest of a reply can be reworded
 * without touching the rows.
 */
const LOCAL = expect.stringMatching(/locale?/i);
/**
 * Further phases may stand beside the one named exercises. Whether the minutes add up is left to
 * the last test.
 */
const PLAN = {
  duration_min: 60,
  phases: expect.arrayContaining([expect.objectContaining({ name: 'exercises', exercises: expect.any(Array) })]),
};

/**
 * One accepted call with the effects to look for. Effects that are left out aren't checked, except
 * for letters: a row without mailTo demands an empty outbox.
 */
interface Good {
  name: string;
  who: string | null;
  data?: unknown;
  /**
   * Compared as a subset, so further fields in the reply do no harm. Without it the reply must
   * still be an object.
   */
  result?: object;
  /** A document of this collection then holds these fields. */
  stored?: [collection: string, fields: Record<string, unknown>];
  /**
   * The address of the one letter that the call sends; a second letter fails the row.
   */
  mailTo?: string;
  /** A document that is no longer there. */
  gone?: string;
}
/**
 * The world is reset before each row, so the same deletion can be repeated with a look at another
 * collection each time. The expected numbers follow from WORLD: two reminders are pending because
 * the player hasn't decided and the child has no answer at all, while the coach has said yes. The
 * child's journal entry lasts 60 minutes, from three hours ago to two hours ago, and has the 2
 * goals from the match statistics. The offer's views go from 4 to 5.
 */
const GOOD: Good[] = [
  {
    name: 'sendAuthVerificationEmail',
    who: 'player',
    result: { enabled: true, sent: true },
    mailTo: 'player@korvel.test',
  },
  {
    name: 'sendAuthPasswordResetEmail',
    who: null,
    data: { email: ' Player@korvel.test' },
    result: { enabled: true, sent: true },
    mailTo: 'player@korvel.test',
  },
  {
    name: 'provisionParentAccount',
    who: 'child',
    data: { childUid: 'child' },
    stored: ['users', { role: 'parent', product_line: 'parent', email: 'parent@korvel.test' }],
    mailTo: 'parent@korvel.test',
  },
  {
    name: 'sendEventRemindersCallable',
    who: 'coach',
    data: { eventId: 'training' },
    result: { pending: 2 },
    stored: ['team_events', { last_reminder_at: NOW }],
  },
  {
    name: 'syncTeamEventActivities',
    who: 'coach',
    data: { eventId: 'training' },
    stored: ['player_activities', { player_uid: 'child', team_event_id: 'training', duration_min: 60, goals: 2 }],
  },
  {
    name: 'analyzeActivityHighlight',
    who: 'player',
    data: { activityId: 'film', force: false },
    stored: ['player_activities', { analysis_status: 'analyzed', analysis_summary_fr: LOCAL }],
  },
  {
    name: 'sendSponsorClubMessage',
    who: 'sponsor',
    data: message('coach', 'coach'),
    stored: ['message_threads', { last_message: 'Bonjour', unread_by: ['coach'] }],
  },
  {
    name: 'updateApplicationStatus',
    who: 'coach',
    data: { applicationId: 'trial', status: 'REJECTED', rejectionReason: 'Poste pourvu' },
    stored: [
      'recruitment_applications',
      { status: 'REJECTED', pipeline_stage: 'rejected', rejection_reason: 'Poste pourvu' },
    ],
  },
  {
    name: 'trackSponsorEvent',
    who: null,
    data: { event: 'offer_view', offer_id: 'offer', anonymous_id: 'anon_1' },
    stored: ['sponsor_offers', { views_count: 5 }],
  },
  {
    name: 'notifySponsorOfferInCityCallable',
    who: 'sponsor',
    data: { offerId: 'offer' },
    stored: ['push_outbox', { recipient_uid: 'office', title: 'Nouvelle offre à Lyon' }],
  },
  { name: 'ensureReferralCode', who: 'player', data: {}, result: { referral_code: 'PAUL2345' } },
  {
    name: 'claimReferralCode',
    who: 'coach',
    data: { code: 'PAUL2345' },
    stored: [
      'referrals',
      { referrer_uid: 'player', invitee_uid: 'coach', invitee_display_name: 'Colin', created_at: NOW },
    ],
  },
  {
    name: 'createTournamentCheckoutSession',
    who: 'coach',
    data: entry('r1'),
    result: { url: expect.stringContaining('http://localhost/') },
  },
  {
    name: 'createCoachSessionCheckoutSession',
    who: 'player',
    data: { bookingId: 'open' },
    result: { url: expect.stringContaining('http://localhost/'), sessionId: expect.any(String) },
  },
  {
    name: 'createShopCheckoutSession',
    who: 'player',
    data: cart(3),
    result: { url: expect.stringContaining('http://localhost/'), orderId: expect.any(String) },
    stored: ['shop_orders', { buyer_uid: 'player', total_eur: 89.7, status: 'pending', product_line: 'amateur' }],
  },
  {
    name: 'smartTacticsMatchPrep',
    who: 'coach',
    data: {
      club_id: 'reds',
      event_id: null,
      opponent_name: 'Les Bleus',
      roster: [{ uid: 'player', name: 'Paul', readiness: 40 }],
    },
    result: { briefing_fr: LOCAL, physical_alerts: [expect.stringContaining('Paul')], fallback: true },
  },
  {
    name: 'generateTrainingSession',
    who: 'coach',
    data: { club_id: 'reds', objective: 'tactique', duration_min: 60, level: 'advanced', player_count: 18 },
    result: PLAN,
  },
  {
    name: 'generateHomeTraining',
    who: 'player',
    data: { objective: 'frappe', duration_min: 60, level: 'beginner', equipment: [], partner: false },
    result: PLAN,
  },
  { name: 'clubAssistantChat', who: 'coach', data: question('Où en est le club ?'), result: { reply: LOCAL } },
  {
    name: 'clubAssistantChat',
    who: 'coach',
    data: question('Propose une palette couleurs club'),
    result: { reply: expect.stringMatching(/^PRINCIPALE #[\dA-F]{6} · SECONDAIRE #[\dA-F]{6}/) },
  },
  {
    name: 'presidentAssistantChat',
    who: 'coach',
    data: {
      ...question('Prépare un rapport'),
      contextHint: { teamsCount: 4, playersCount: 60, coachesCount: 5, pendingMemberships: 2, teamsWithoutCoach: 1 },
    },
    result: { reply: expect.stringContaining('Joueurs : 60') },
  },
  {
    name: 'korvelAiChat',
    who: 'player',
    data: { ...question('Une séance physique'), team_id: null },
    result: { reply: LOCAL },
  },
  {
    name: 'playerCoachAiChat',
    who: 'player',
    data: question('Créer séance'),
    result: { reply: LOCAL, actions: [{ type: 'generate_training' }] },
  },
  { name: 'adminDeleteUser', who: 'admin', data: { uid: 'player' }, gone: 'users/player' },
  { name: 'adminDeleteUser', who: 'admin', data: { uid: 'player' }, gone: 'wellness_checkins/tired' },
  { name: 'adminDeleteUser', who: 'admin', data: { uid: 'player' }, gone: 'player_pulse/player' },
  { name: 'adminDeleteUser', who: 'admin', data: { uid: 'player' }, gone: 'coach_hourly_profiles/player' },
  { name: 'adminDeleteUser', who: 'admin', data: { uid: 'player' }, gone: 'coach_evaluations/autumn' },
  { name: 'adminDeleteUser', who: 'admin', data: { uid: 'player' }, gone: 'community_reels/goal' },
  { name: 'adminDeleteUser', who: 'admin', data: { uid: 'player' }, gone: 'memberships/paul' },
  { name: 'adminDeleteUser', who: 'admin', data: { uid: 'player' }, gone: 'recruitment_applications/trial' },
  { name: 'validateProfile', who: 'admin', data: { uid: 'player', action: 'approve' }, mailTo: 'paul@korvel.test' },
  {
    name: 'adminCreateUser',
    who: 'admin',
    data: NINA,
    result: { uid: expect.any(String) },
    stored: ['users', { email: 'new@korvel.test', role: 'coach', verification_status: 'PENDING', is_verified: false }],
    mailTo: 'new@korvel.test',
  },
  {
    name: 'adminApproveBetaAccess',
    who: 'admin',
    data: { entryId: 'entry' },
    stored: [
      'beta_waitlist',
      { email: 'bea@korvel.test', status: 'approved', welcome_email_sent: true, approved_at: NOW },
    ],
    mailTo: 'bea@korvel.test',
  },
  {
    name: 'adminRejectBetaAccess',
    who: 'admin',
    data: { entryId: 'inside' },
    stored: ['beta_waitlist', { email: 'ben@korvel.test', status: 'rejected', access_token: null }],
  },
  { name: 'adminResendBetaWelcomeEmail', who: 'admin', data: { entryId: 'inside' }, mailTo: 'ben@korvel.test' },
  { name: 'adminDeleteBetaWaitlistEntry', who: 'admin', data: { entryId: 'entry' }, gone: 'beta_waitlist/entry' },
];

test.each(GOOD)('$name does what its caller relies on', async ({ name, who, data, result, stored, mailTo, gone }) => {
  expect(await call(name, who, data)).toMatchObject(result ?? {});
  if (stored) {
    const [collection, fields] = stored;
    // Searches the whole collection, so a row needn't know the id of a new document. Each listed
    // field has to match in full: unread_by must be exactly the coach, not merely include them.
    expect(backend.records.list(collection).map(found => found.data)).toContainEqual(expect.objectContaining(fields));
  }
  // Compares number and order as well as addresses.
  expect(backend.outbox.list().map(({ to }) => to)).toEqual(mailTo ? [mailTo] : []);
  // A path that never existed would pass too, so gone has to name a document from WORLD.
  if (gone) expect(backend.records.get(gone)).toBeUndefined();
});

test('every function is in the table', () => {
  // Sets, because some functions have several rows. The comparison fails in both directions: for a
  // function without a row and for a row whose function no longer exists.
  expect(new Set(GOOD.map(({ name }) => name))).toEqual(new Set(Object.keys(functions['europe-west1'] ?? {})));
});

// The second column only serves the title. Many refusals share FAILED_PRECONDITION, so a row
// should break a single rule; otherwise another check could answer in its place and the row would
// still pass. The booking named past, for instance, is accepted and belongs to its caller, which
// leaves the date as the only obstacle.
test.each<[name: string, why: string, who: string | null, data: unknown, status: string]>([
  ['ensureReferralCode', 'a guest', null, {}, 'UNAUTHENTICATED'],
  ['ensureReferralCode', 'a role without codes', 'supporter', {}, 'FAILED_PRECONDITION'],
  ['claimReferralCode', 'the own code', 'player', { code: 'PAUL2345' }, 'FAILED_PRECONDITION'],
  ['claimReferralCode', 'an unknown code', 'coach', { code: 'NOBODY22' }, 'NOT_FOUND'],
  ['adminDeleteUser', 'anyone but administrators', 'coach', { uid: 'player' }, 'PERMISSION_DENIED'],
  ['adminCreateUser', 'a taken address', 'admin', { ...NINA, email: 'player@korvel.test' }, 'ALREADY_EXISTS'],
  ['adminApproveBetaAccess', 'anyone but administrators', 'coach', { entryId: 'entry' }, 'PERMISSION_DENIED'],
  ['adminResendBetaWelcomeEmail', 'who was not let in', 'admin', { entryId: 'entry' }, 'FAILED_PRECONDITION'],
  ['sendEventRemindersCallable', 'an invited player', 'player', { eventId: 'training' }, 'FAILED_PRECONDITION'],
  ['sendEventRemindersCallable', 'another club', 'stranger', { eventId: 'training' }, 'FAILED_PRECONDITION'],
  ['sendEventRemindersCallable', 'a path for an id', 'coach', { eventId: 'a/b/c' }, 'INVALID_ARGUMENT'],
  ['updateApplicationStatus', 'the applicant', 'player', { ...TRIAL, status: 'ACCEPTED' }, 'FAILED_PRECONDITION'],
  ['updateApplicationStatus', 'an unknown status', 'coach', { ...TRIAL, status: 'HIRED' }, 'INVALID_ARGUMENT'],
  ['updateApplicationStatus', 'medical documents', 'coach', sharing({ kind: 'medical' }), 'FAILED_PRECONDITION'],
  ['updateApplicationStatus', 'a link that runs code', 'coach', sharing({ url: 'javascript:a()' }), 'INVALID_ARGUMENT'],
  ['provisionParentAccount', 'another’s child', 'player', { childUid: 'child' }, 'FAILED_PRECONDITION'],
  ['analyzeActivityHighlight', 'another’s activity', 'coach', { activityId: 'film' }, 'NOT_FOUND'],
  ['analyzeActivityHighlight', 'an activity without video', 'player', { activityId: 'plain' }, 'FAILED_PRECONDITION'],
  [
    'sendSponsorClubMessage',
    'a child’s unapproved contact',
    'sponsor',
    message('child', 'child'),
    'FAILED_PRECONDITION',
  ],
  [
    'sendSponsorClubMessage',
    'a group, under the name of an adult in it',
    'sponsor',
    { ...message('coach', 'coach'), threadId: 'team__day' },
    'FAILED_PRECONDITION',
  ],
  ['sendSponsorClubMessage', 'somebody outside', 'sponsor', message('coach', 'player'), 'NOT_FOUND'],
  ['notifySponsorOfferInCityCallable', 'another’s offer', 'coach', { offerId: 'offer' }, 'NOT_FOUND'],
  ['createTournamentCheckoutSession', 'another club', 'stranger', entry('r1'), 'FAILED_PRECONDITION'],
  ['createTournamentCheckoutSession', 'a paid entry', 'stranger', entry('r2'), 'FAILED_PRECONDITION'],
  ['createCoachSessionCheckoutSession', 'another’s booking', 'coach', { bookingId: 'open' }, 'NOT_FOUND'],
  [
    'createCoachSessionCheckoutSession',
    'a day that has passed',
    'player',
    { bookingId: 'past' },
    'FAILED_PRECONDITION',
  ],
  ['createCoachSessionCheckoutSession', 'what isn’t accepted', 'player', { bookingId: 'asked' }, 'FAILED_PRECONDITION'],
  ['createShopCheckoutSession', 'a negative quantity', 'player', cart(-3), 'INVALID_ARGUMENT'],
  ['createShopCheckoutSession', 'an empty cart', 'player', { lines: [] }, 'INVALID_ARGUMENT'],
])('%s refuses %s', async (name, _why, who, data, status) => {
  await expect(call(name, who, data)).rejects.toMatchObject({ status });
  // A refusal must come before any letter goes out. Documents aren't compared here.
  expect(backend.outbox.list()).toEqual([]);
});

// A known and an unknown address go through the same steps and must get the same answers; only the
// outbox may differ.
test.each(['player@korvel.test', 'nobody@korvel.test'])(
  '%s gets one letter with a code a minute, and five a day',
  async email => {
    let time = NOW.getTime();
    // The mock reads time at each call, so raising the variable is enough to move the backend's
    // clock.
    jest.spyOn(backend, 'now').mockImplementation(() => new Date(time));
    const ask = () => call('sendAuthPasswordResetEmail', null, { email });
    const letters = () => backend.outbox.list().length;
    const perLetter = email.startsWith('player') ? 1 : 0;
    // Each round asks twice within the same minute, and the second request succeeds without a
    // letter. After round 3 the known address has 3 letters and the unknown one 0. The clock moves
    // on after the check, so the next round starts a minute later.
    for (let sent = 1; sent <= 5; sent++, time += 60_000) {
      await ask();
      await ask();
      expect(letters()).toBe(sent * perLetter);
    }
    // The last letter is a minute old by now, so this refusal comes from the limit for the day. It
    // has to meet the unknown address as well, or the error would show which addresses have an
    // account.
    await expect(ask()).rejects.toMatchObject({ status: 'RESOURCE_EXHAUSTED' });
    // Now even the latest of the five letters is 24 hours and one minute old, so the day's limit
    // has room again.
    time += 24 * 3_600_000;
    await ask();
    expect(letters()).toBe(6 * perLetter);
  },
);

test('a guardian gets one letter for a child, and a corrected address gets its own', async () => {
  const recipients = () => backend.outbox.list().map(({ to }) => to);
  // Asking again is no error: all three calls resolve, the administrator's included, though only
  // the first sends a letter.
  for (const who of ['child', 'child', 'admin']) await call('provisionParentAccount', who, { childUid: 'child' });
  expect(recipients()).toEqual(['parent@korvel.test']);
  // The dotted key changes one field inside parental_settings and keeps its neighbours. The limit
  // of one letter goes with the address, so the new one is written to.
  backend.records.update('users/child', { 'parental_settings.guardian_email': 'papa@korvel.test' });
  // Without a childUid the caller is taken to be the child.
  await call('provisionParentAccount', 'child', {});
  // The outbox lists the newest letter first.
  expect(recipients()).toEqual(['papa@korvel.test', 'parent@korvel.test']);
});

// The same calls succeed for an active account, so the flag alone makes the difference. The
// profiles in WORLD have no is_active, and a missing flag counts as active.
test.each([
  ['sendEventRemindersCallable', 'coach', { eventId: 'training' }],
  ['updateApplicationStatus', 'coach', { ...TRIAL, status: 'VIEWED' }],
  ['sendSponsorClubMessage', 'sponsor', message('coach', 'coach')],
  ['notifySponsorOfferInCityCallable', 'sponsor', { offerId: 'offer' }],
  ['provisionParentAccount', 'child', {}],
])('%s refuses a deactivated account', async (name, who, data) => {
  backend.records.update(`users/${who}`, { is_active: false });
  await expect(call(name, who, data)).rejects.toThrow('Ce compte est désactivé.');
});

test('only checked staff write a reason to a child', async () => {
  // Hands the application to the twelve-year-old, whose profile also says is_minor.
  backend.records.update('recruitment_applications/trial', { player_uid: 'child' });
  const refuse = (rejectionReason?: string) =>
    call('updateApplicationStatus', 'coach', { ...TRIAL, status: 'REJECTED', rejectionReason });
  backend.records.update('users/coach', { is_verified: false });
  // The free text is what an unverified coach may not send; the bare rejection on the next line
  // goes through.
  await expect(refuse('Poste pourvu')).rejects.toMatchObject({ status: 'FAILED_PRECONDITION' });
  await refuse();
  backend.records.update('users/coach', { is_verified: true });
  // The application is already rejected at this point. Rejecting it again is allowed and adds the
  // reason.
  await refuse('Poste pourvu');
  expect(backend.records.get('recruitment_applications/trial')?.rejection_reason).toBe('Poste pourvu');
});

test('of two recruiters, the second hears that the first has answered, and both keep their documents', async () => {
  // Both recruiters claim to have seen IN_PROGRESS. After the first decision the stored status is
  // ACCEPTED, so what the second one saw no longer holds and the call is refused.
  const decide = (status: string) =>
    call('updateApplicationStatus', 'coach', { ...TRIAL, status, seenStatus: 'IN_PROGRESS' });
  const document = (id: string) => ({ id, label: id, url: `https://korvel.test/${id}` });
  // Each call sends its new document alone, not the list so far, so the function has to merge it
  // with what is stored.
  const add = (...ids: string[]) =>
    call('updateApplicationStatus', 'coach', { ...TRIAL, status: 'IN_PROGRESS', sharedDocuments: ids.map(document) });
  await add('licence');
  await add('plan');
  // The same id once more: it must not lead to a second entry.
  await add('plan');
  const application = () => backend.records.get('recruitment_applications/trial');
  // For arrays toMatchObject also compares the length, so a lost or a doubled document fails here.
  expect(application()?.shared_documents).toMatchObject([{ id: 'licence' }, { id: 'plan' }]);

  await decide('ACCEPTED');
  await expect(decide('REJECTED')).rejects.toThrow('Un collègue vient de traiter cette candidature');
  // The refused decision must leave the first one standing.
  expect(application()?.status).toBe('ACCEPTED');
});

test('a player reads when and where they are tried', async () => {
  // 17:00 UTC is 18:00 in Paris, because summer time starts on 29 March in 2026. A text that
  // showed the UTC hour would fail below.
  const trialDateIso = '2026-03-12T17:00:00.000Z';
  await call('updateApplicationStatus', 'coach', {
    ...TRIAL,
    status: 'IN_PROGRESS',
    trialDateIso,
    trialPlace: 'Stade',
  });
  // The whole outbox for push notices is compared, so exactly one may have been written. The
  // pattern leaves the words between date and hour open.
  expect(backend.records.list('push_outbox').map(({ data }) => data.body)).toEqual([
    expect.stringMatching(/vous invite le 12 mars 2026.*18:00, Stade\.$/),
  ]);
});

test('a status alone keeps the stage that it fits and moves any other', async () => {
  // A function, so that each check reads the stored document anew.
  const stage = (): Plain | undefined => backend.records.get('recruitment_applications/trial')?.pipeline_stage;
  await call('updateApplicationStatus', 'coach', { applicationId: 'trial', status: 'IN_PROGRESS' });
  // The stage trial belongs to IN_PROGRESS and therefore stays.
  expect(stage()).toBe('trial');
  await call('updateApplicationStatus', 'coach', { applicationId: 'trial', status: 'VIEWED' });
  // No trial goes with VIEWED, so the stage moves to reviewing.
  expect(stage()).toBe('reviewing');
});

test('players keep one journal entry for an event, with what they added to it', async () => {
  const entries = () => backend.records.list('player_activities', [['team_event_id', '==', 'training']]);
  await call('syncTeamEventActivities', 'coach', { eventId: 'training' });
  // The entry is found by its event, so the test doesn't depend on how its id is formed.
  const [{ path = '' } = {}] = entries();
  // Stands for what a player adds later. The second run has to bring the new number of goals and
  // still keep this field.
  backend.records.update(path, { voice_reflection_url: 'https://voice.test/1' });
  backend.records.update('team_events/training', { 'player_match_stats.child.goals': 3 });
  await call('syncTeamEventActivities', 'coach', { eventId: 'training' });
  // One entry, for the child, who has an attendance mark. The player and the coach are invited but
  // have no mark, and nothing is recorded for them.
  expect(entries().map(({ data }) => data)).toEqual([
    expect.objectContaining({ player_uid: 'child', goals: 3, voice_reflection_url: 'https://voice.test/1' }),
  ]);
});

test('an event that was called off reminds nobody and fills no journal', async () => {
  backend.records.update('team_events/training', { cancelled_at: NOW });
  // The coach organises the event and may normally do both, so the cancellation is the only reason
  // left to refuse.
  for (const name of ['sendEventRemindersCallable', 'syncTeamEventActivities'] as const)
    await expect(call(name, 'coach', { eventId: 'training' })).rejects.toThrow('Cet événement est annulé.');
  // The journal is searched by event because WORLD already holds two activities that have nothing
  // to do with it.
  expect([
    ...backend.records.list('push_outbox'),
    ...backend.records.list('player_activities', [['team_event_id', '==', 'training']]),
  ]).toEqual([]);
});

test('an offer is announced to the clubs of its city, once, while its sponsor is approved', async () => {
  // A club in another city, which must not hear of the offer. The user office has no city of its
  // own: it is found through its club, whose city is written "lyon ", so the match has to overlook
  // case and blanks.
  backend.records.set('users/elsewhere', { role: 'club', city: 'Brest' });
  const announce = (active: boolean, sponsor_approved = true) => {
    backend.records.update('users/sponsor', { sponsor_approved });
    backend.records.update('sponsor_offers/offer', { active });
    return call('notifySponsorOfferInCityCallable', 'sponsor', { offerId: 'offer' });
  };
  await announce(true, false);
  // An attempt without approval announces nothing and must not use up the one announcement, since
  // the calls below still have to reach the club.
  expect(backend.records.list('push_outbox')).toEqual([]);
  // Switching the offer off and on again doesn't announce it a second time.
  for (const active of [true, false, true]) await announce(active);
  expect(backend.records.list('push_outbox').map(({ data }) => data.recipient_uid)).toEqual(['office']);
});

test('a viewer counts once, however often the sponsor’s page is opened, and stays unknown to the sponsor', async () => {
  const view = (anonymous_id: string) => ({ event: 'profile_view', sponsor_uid: 'sponsor', anonymous_id });
  // The player opens the page twice and a guest once; the template turns the guest's null into
  // anon_null.
  for (const who of ['player', 'player', null]) await call('trackSponsorEvent', who, view(`anon_${who}`));
  // Sponsors who open their own page aren't counted.
  await call('trackSponsorEvent', 'sponsor', view('anon_sponsor'));
  const views = backend.records.list('sponsor_profile_views');
  // The id joins sponsor and viewer, so a repeated visit finds the same document instead of adding
  // one.
  expect(views.map(({ id }) => id).sort()).toEqual(['sponsor_anon_null', 'sponsor_anon_player']);
  // Exact lists of field names: a uid or a name beside the anonymous id would fail, also for a
  // viewer who was signed in.
  expect(views.map(({ data }) => Object.keys(data).sort())).toEqual(
    Array(2).fill(['created_at', 'sponsor_uid', 'viewer_anonymous_id']),
  );
});

test('a sponsor isn’t told which child has opened the page', async () => {
  await call('trackSponsorEvent', 'child', { event: 'profile_view', sponsor_uid: 'sponsor', anonymous_id: 'anon_2' });
  // Searches ids, paths and all fields at once, so the uid can't slip in under a new field name.
  // An empty list would pass too; that views are stored at all is shown by the test above.
  expect(JSON.stringify(backend.records.list('sponsor_profile_views'))).not.toContain('child');
});

test('a deleted user leaves neither an account nor documents', async () => {
  // In Firestore a document below another one outlives the deletion of its parent, so the function
  // has to remove this one in its own right.
  backend.records.set('users/player/documents/id-card', { name: 'id.jpg' });
  // The notes are in a collection of their own under the player's uid, apart from the profile.
  backend.records.set('user_admin_notes/player', { admin_note: 'À rappeler' });
  await call('adminDeleteUser', 'admin', { uid: 'player' });
  expect(backend.records.list('user_admin_notes')).toEqual([]);
  expect(backend.accounts.get('player')).toBeUndefined();
  expect(backend.records.get('users/player')).toBeUndefined();
  expect(backend.records.get('users/player/documents/id-card')).toBeUndefined();
});

// Short and long sessions, since rounding the shares of a session can gain or lose a minute.
test.each([15, 45, 90])('the parts of a session of %d minutes add up', minutes => {
  const drill = { name: 'Toro', description: 'À cinq contre deux.' };
  const { phases } = trainingPlan('Technique', minutes, [drill, drill, drill], drill);
  // Phases and exercises both have duration_min, so one sum serves both levels.
  const sum = (parts: { duration_min: number }[]) => parts.reduce((total, part) => total + part.duration_min, 0);
  expect(sum(phases)).toBe(minutes);
  // The exercises of all phases together must fill the session too, which shows a rounding error
  // inside a phase that the sum of the phases would hide.
  expect(sum(phases.flatMap(({ exercises }) => exercises))).toBe(minutes);
});

/*
 * Fills a freshly started backend with the community at fixed dates and checks what comes out,
 * through the stored records, the sign-in endpoint and the served pictures. Before each test,
 * records.set is wrapped so that the written map notes each path and its data. The reference test
 * looks ids up in that map, and the test of a second start empties it to see whether anything is
 * written again. The other tests query the records, several of them with day limits worked out by
 * hand from the start date.
 */
import type { Plain, PlainRecord } from '../server/documents/records.ts';
import { type Backend, start } from '../server/index.ts';
import { settings } from '../start.ts';
import { demoAccounts, demoPassword } from './accounts.ts';
import { fillCommunity } from './community.ts';

/** Which collection a field refers to, whether it holds one id, a list or a map keyed by ids. */
const REFERENCES: [field: RegExp, collection: string][] = [
  [/^competition_standings\.team_id$|\.(home|away)_team_id$/, 'competition_teams'],
  [/[._]uids?$|_by$/, 'users'],
  [/\.(participant_ids|participant_names|sender_id|parent_of|sponsor_ids)$/, 'users'],
  [/\.(rsvps|rsvp_notes|attendance_marks|player_match_stats|reactions)$/, 'users'],
  [/[._]club_ids?$/, 'clubs'],
  [/\.team_id$/, 'teams'],
  [/[._]event_id$/, 'team_events'],
  [/\.competition_fixture_id$/, 'competition_fixtures'],
  [/\.competition_id$/, 'competitions'],
  [/\.season_id$/, 'competition_seasons'],
  [/\.thread_id$/, 'message_threads'],
  [/\.post_id$/, 'recruitment_posts'],
  [/\.goal_id$/, 'club_funding_goals'],
];

/**
 * Days of exactly 24 hours, so a shift by whole days keeps the UTC time even where French clocks
 * change.
 */
const DAY = 24 * 60 * 60 * 1000;
const FIRST = new Date('2026-03-04T11:00:00Z'); // a Wednesday
const later = (days: number) => new Date(FIRST.getTime() + days * DAY);

let backend: Backend;
/**
 * Holds the data last passed to records.set for each path.
 */
let written: Map<string, PlainRecord>;

beforeEach(async () => {
  backend = await start({ ...settings(), passwordCost: 16 });
  written = new Map();
  // The original method is taken, bound to its object, before it is replaced; the wrapper below
  // would otherwise call itself without end.
  const set = backend.records.set.bind(backend.records);
  backend.records.set = (path, data) => {
    written.set(path, data);
    set(path, data);
  };
});
afterEach(() => backend.close());

/**
 * A Date is an object too, but it is a plain value here: its keys are no ids and there is nothing
 * inside it to walk through.
 */
const isRecord = (value: Plain | undefined): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Date);
/**
 * A single value, even undefined, becomes a list of one, so callers can filter single values and
 * lists in the same way.
 */
const listOf = (value: Plain | undefined): (Plain | undefined)[] => (Array.isArray(value) ? value : [value]);

/**
 * Returns one line for each id that leads nowhere, naming the document, the field and the id, so a
 * failed comparison with the empty list shows what to repair.
 */
function brokenReferences(path: string, record: PlainRecord): string[] {
  return Object.entries(record).flatMap(([field, value]) => {
    // The pattern is tested against the top collection and the field name, as in
    // team_events.rsvps; a nested field keeps that prefix and does not carry its parent's name.
    // The first match wins, which is why team_id of the standings has to be listed before the
    // general team_id rule that leads to teams.
    const collection = REFERENCES.find(([pattern]) => pattern.test(`${path.split('/')[0]}.${field}`))?.[1];
    // A field that is no reference itself may still contain some, so records in it, alone or in a
    // list, are searched in turn.
    if (!collection)
      return listOf(value)
        .filter(isRecord)
        .flatMap(inner => brokenReferences(path, inner));
    // A map keyed by ids gives its keys. From anything else only strings are kept, so a null, such
    // as the team_id of an entry without a team, counts as no reference.
    const ids = isRecord(value) ? Object.keys(value) : listOf(value).filter(id => typeof id === 'string');
    return ids.filter(id => !written.has(`${collection}/${id}`)).map(id => `${path} ${field}: ${id}`);
  });
}

/**
 * The start is included and the end is not, so adjoining periods never count an event twice.
 */
const eventsBetween = (from: Date, to: Date) =>
  backend.records.list('team_events', [
    ['starts_at', '>=', from],
    ['starts_at', '<', to],
  ]);

test('every id refers to something, and people belong to teams of their own club', () => {
  fillCommunity(backend, FIRST);
  expect([...written].flatMap(([path, record]) => brokenReferences(path, record))).toEqual([]);

  const { records } = backend;
  for (const { data } of records.list('memberships')) {
    expect(records.get(`teams/${data.team_id}`)?.club_id).toBe(data.club_id);
    // Only an active membership has to agree with the club in the player's profile.
    if (data.status === 'active')
      expect(records.get(`users/${data.player_uid}`)?.profile).toMatchObject({ club_id: data.club_id });
  }
});

test('everybody on the list can sign in and has a profile', async () => {
  fillCommunity(backend, FIRST);
  for (const { email, operator, unverified } of demoAccounts) {
    const answer = await fetch(
      `http://127.0.0.1:${backend.port}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword?key=local`,
      { method: 'POST', body: JSON.stringify({ email, password: demoPassword, returnSecureToken: true }) },
    );
    const { idToken, localId } = await answer.json();
    // Without a session the token fields are undefined and the comparison below fails. The email
    // stands on both sides of it so that a failure names the account.
    const { token } = backend.accounts.session(`Bearer ${idToken}`) ?? {};
    expect({ email, admin: token?.admin, verified: token?.email_verified }).toEqual({
      email,
      admin: operator,
      verified: !unverified,
    });
    expect(backend.records.get(`users/${localId}`)).toMatchObject({ email, email_verified: !unverified });
  }
});

test('players have the age of their category all through the season', () => {
  const ages: [category: string, youngest: number, oldest: number][] = [
    ['U13', 11, 13],
    ['U15', 13, 15],
    ['Seniors', 18, 40],
    ['Seniors F', 18, 40],
  ];
  // Four starts, from early March to the end of November, so that the ages are also checked after
  // the summer.
  for (const days of [0, 90, 180, 270]) {
    // A fill that finds the progress document does not write the users again, so each round has to
    // begin with an emptied backend to get ages for its own date.
    backend.clear();
    fillCommunity(backend, later(days));
    for (const [category, youngest, oldest] of ages) {
      const squad = backend.records.list('users', [['profile.category', '==', category]]);
      // The same category, now limited to the permitted ages, both ends included. Anybody outside
      // them is missing from this list but not from the first, and the comparison of ids shows who
      // it is.
      const fitting = backend.records.list('users', [
        ['profile.category', '==', category],
        ['profile.age', '>=', youngest],
        ['profile.age', '<=', oldest],
      ]);
      // Guards against an empty category, for which the two lists would agree without proving
      // anything.
      expect(squad.length).toBeGreaterThan(1);
      expect(fitting.map(({ id }) => id).sort()).toEqual(squad.map(({ id }) => id).sort());
    }
  }
});

test('three weeks are over and three are to come, at French times', () => {
  const now = new Date('2026-03-20T11:00:00Z');
  fillCommunity(backend, now);
  // An event counts as settled once at least one attendance mark is stored.
  const isSettled = ({ data }: { data: PlainRecord }) => Object.keys(data.attendance_marks ?? {}).length > 0;
  // 23:00 UTC is midnight in France in winter, so this begins with 27 February, 21 days before the
  // start.
  const over = eventsBetween(new Date('2026-02-26T23:00:00Z'), now);
  // In summer time midnight is 22:00 UTC, so this ends with 9 April, the last of the 21 days that
  // begin with today.
  const ahead = eventsBetween(now, new Date('2026-04-09T22:00:00Z'));
  expect(over.length).toBeGreaterThanOrEqual(36);
  expect(over.every(isSettled)).toBe(true);
  expect(ahead.length).toBeGreaterThanOrEqual(36);
  expect(ahead.some(isSettled)).toBe(false);
  // With both periods adding up to the whole collection, no event lies outside the six weeks.
  expect(backend.records.list('team_events')).toHaveLength(over.length + ahead.length);
  // Clocks change on 29 March; the training stays at half past seven.
  const starts = (day: string) => backend.records.get(`team_events/as-valserre-seniors-${day}`)?.starts_at;
  // Half past seven in the evening is 18:30 UTC before the change and 17:30 UTC after it.
  expect(starts('2026-03-24')).toEqual(new Date('2026-03-24T18:30:00Z'));
  expect(starts('2026-03-31')).toEqual(new Date('2026-03-31T17:30:00Z'));
});

test('a second start writes nothing; a later one adds the new days and leaves the rest as people made it', () => {
  const { records } = backend;
  fillCommunity(backend, FIRST);
  records.update('team_events/as-valserre-seniors-2026-03-05', { title: 'Séance déplacée' });
  records.delete('team_events/as-valserre-seniors-2026-03-10');
  records.delete('platform_feed/actualite-1');

  written.clear();
  // Less than five hours later it is still the same day, so the last day to fill has not moved and
  // not even the progress document is written.
  fillCommunity(backend, later(0.2));
  expect([...written.keys()]).toEqual([]);

  const before = records.list('team_events').length;
  fillCommunity(backend, later(7));
  expect(records.get('team_events/as-valserre-seniors-2026-03-05')?.title).toBe('Séance déplacée');
  expect(records.get('team_events/as-valserre-seniors-2026-03-10')).toBeUndefined();
  expect(records.get('platform_feed/actualite-1')).toBeUndefined();
  const added = records.list('team_events').length - before;
  // The first start filled up to 24 March and the one a week later up to 31 March. The limits are
  // French midnights on either side of the clock change, and all added events must lie between
  // them.
  expect(eventsBetween(new Date('2026-03-24T23:00:00Z'), new Date('2026-03-31T22:00:00Z'))).toHaveLength(added);
  expect(added).toBeGreaterThanOrEqual(12);
});

test('results of the championship agree with its table and with the matches of the teams', () => {
  fillCommunity(backend, FIRST);
  const { records } = backend;
  const played = records.list('competition_fixtures', [['status', '==', 'validated']]).map(({ id, data }) => ({
    id,
    match: records.get(`team_events/${data.team_event_id}`),
    score: [Number(data.home_score), Number(data.away_score)],
  }));
  // Two matches on each of the three Sundays played; one of the two is the community team's and
  // has an event.
  expect(played).toHaveLength(6);

  const withTeam = played.flatMap(({ id, match, score }) => (match ? [{ id, match, score }] : []));
  expect(withTeam).toHaveLength(3);
  for (const { id, match, score } of withTeam) {
    const { home_score, away_score } = isRecord(match.live_state) ? match.live_state : {};
    expect(match.competition_fixture_id).toBe(id);
    // Both pairs are sorted because the event and the fixture need not give the sides in the same
    // order. Sorting changes the score arrays in place, which the sums below tolerate, since they
    // do not depend on the order.
    expect([home_score, away_score].sort()).toEqual(score.sort());
  }

  const [table] = records.list('competition_standings');
  const rows = listOf(table?.data.rows).filter(isRecord);
  const total = (field: string) => rows.reduce((sum, row) => sum + Number(row[field]), 0);
  const sum = (numbers: number[]) => numbers.reduce((result, number) => result + number, 0);
  // Each of the six matches counts once for either side.
  expect(total('played')).toBe(12);
  expect(total('goal_difference')).toBe(0);
  expect(total('goals_for')).toBe(sum(played.flatMap(({ score }) => score)));
  // A win hands out 3 points in all, a draw 1 to each side and so 2.
  expect(total('points')).toBe(sum(played.map(({ score: [home, away] }) => (home === away ? 2 : 3))));
});

test('portraits and crests are served as pictures, on cards too, and some people have none', async () => {
  fillCommunity(backend, FIRST);
  const { records } = backend;
  const addresses = [
    ...records.list('user_cards').map(({ data }) => data.avatar_url),
    ...records.list('clubs').map(({ data }) => data.logo_url),
  ];
  const known = addresses.filter(address => typeof address === 'string');
  expect(known.length).toBeGreaterThan(20);
  // Fewer than all, since some people are meant to have no portrait.
  expect(known.length).toBeLessThan(addresses.length);
  const types = await Promise.all(known.map(async address => (await fetch(address)).headers.get('Content-Type')));
  expect(new Set(types)).toEqual(new Set(['image/webp']));
});

/*
 * Checks how stored calendar documents are turned into records: team events, friendly matches,
 * tournaments, competitions, fixtures and standings. Each case passes raw data to a reader and
 * compares the result, mostly for fields that are missing, of the wrong type or outside the known
 * words. The clock is fixed for the whole run, so a date that falls back to the current time can
 * be compared with NOW.
 */
import { setClock } from '../time';
import { competitionFromFirestore, competitionSeasonFromFirestore } from './competition';
import { competitionFixtureFromFirestore, competitionStandingsFromFirestore } from './competitionResults';
import { friendlyMatchFromFirestore } from './friendlyMatch';
import type { Stored } from './read';
import { teamEventFromFirestore } from './teamEvent';
import { tournamentFromFirestore } from './tournament';

const NOW = new Date('2026-03-05T10:00:00Z');
beforeAll(() => setClock(() => NOW));
afterAll(() => setClock());

describe('a team event', () => {
  const read = (data: Stored) => teamEventFromFirestore('e1', data);

  // 'Présent' is dropped because it isn't one of the stored words for an answer. Notes may also
  // have a key such as a__pickup beside the plain one.
  it('keeps only the answers, notes and marks that it knows', () => {
    const { rsvps, rsvp_notes, attendance_marks } = read({
      rsvps: { a: 'late_unknown', b: 'Présent', c: null },
      rsvp_notes: { a: 'Bus', a__pickup: 'Mamie', b: null },
      attendance_marks: { a: 'absent', b: 'yes' },
    });
    // toStrictEqual also fails on keys set to undefined, so a dropped entry must be absent from
    // the map.
    expect([rsvps, rsvp_notes, attendance_marks]).toStrictEqual([
      { a: 'late_unknown' },
      { a: 'Bus', a__pickup: 'Mamie' },
      { a: 'absent' },
    ]);
  });

  // A null address lets the next field have its turn, and visio_url comes before watch_url. An
  // address with http instead of https isn't used.
  it.each([
    [{ public_watch_url: null, visio_url: 'https://a.test/?b', watch_url: 'https://c.test' }, 'https://a.test/?b'],
    [{ public_watch_url: '', stream_url: 'https://a.test' }, undefined],
    [{ stream_url: 'http://a.test' }, undefined],
  ])('with %j is watched at %s', (data, url) => {
    expect(read(data).public_watch_url).toBe(url);
  });

  // An unknown status discards the whole state, scores included, while an empty state becomes a
  // scheduled 0–0. The score '2' is turned into a number, but the minute '12' isn't taken: toEqual
  // passes over undefined fields, yet would fail on a minute that was kept.
  it.each([
    [{ status: 'paused', home_score: 2 }, undefined],
    [{}, { status: 'scheduled', home_score: 0, away_score: 0 }],
    [
      { status: 'live', home_score: '2', minute: '12' },
      { status: 'live', home_score: 2, away_score: 0 },
    ],
  ])('reads the live state %j', (live_state, state) => {
    expect(read({ live_state }).live_state).toEqual(state);
  });

  it('completes actions, statistics, cars and a line-up', () => {
    const event = read({
      live_actions: [{}, { id: 'x', type: 'sub_in' }, {}],
      player_match_stats: { a: { uid: 'b', rating: '7', goals: 2 }, c: 3 },
      carpool_slots: [{ vehicle_type: 'tracteur', trip_status: 'lost', passengers: [{ uid: 'a' }, 'b'] }],
      lineup: { formation: '4-4-2' },
    });
    // An action without an id is named after its position in the list, counted from 0. The one in
    // the middle has its own id and still uses up position 1, so the last becomes a2.
    expect(event.live_actions?.map(({ id, type }) => `${id} ${type}`)).toEqual(['a0 goal', 'x sub_in', 'a2 goal']);
    // The key of the map wins over the stored uid, so 'b' becomes 'a'. The rating given as text is
    // left out, and so is c, which is no object.
    expect(event.player_match_stats).toEqual({ a: { uid: 'a', player_name: '', goals: 2 } });
    expect(event.carpool_slots).toEqual([
      { driver_uid: '', driver_name: '', volunteered: false, passengers: [{ uid: 'a', name: '' }] },
    ]);
    expect(event.lineup).toEqual({ formation: '4-4-2', slots: [] });
  });
});

// Each row holds a name, a reader, the stored data and the fields expected of the record. The
// tournament shows that numbers are read differently by place: a fixture's score '1' becomes null,
// while a standing's points '3' become 3. In the competition, a stored 0 for a draw is kept and
// only the absent rules are filled in.
it.each<[string, (id: string, data: Stored) => object, Stored, object]>([
  [
    'an event with fields of the wrong shape',
    teamEventFromFirestore,
    { invitee_uids: 'a', rsvps: ['yes'], event_tasks: {}, session_plan: [], starts_at: 'demain' },
    { event_type: 'other', invitee_uids: [], event_tasks: undefined, session_plan: undefined, starts_at: NOW },
  ],
  [
    'a bare friendly match',
    friendlyMatchFromFirestore,
    { venue_side: null, counter_proposal: null },
    { level_type: 'loisir', match_kind: 'amical', status: 'OPEN', venue_side: undefined, counter_proposal: undefined },
  ],
  [
    'a counter-proposal',
    friendlyMatchFromFirestore,
    { counter_proposal: { date: '2026-04-01T16:00:00Z', venue_side: 'away', message: '' } },
    { counter_proposal: { date: new Date('2026-04-01T16:00:00Z'), venue_side: 'away', message: undefined } },
  ],
  [
    'a tournament',
    tournamentFromFirestore,
    {
      registrations: [{ paid: 'oui' }],
      fixtures: [{ home_score: '1', away_score: 0 }],
      standings: { a: 'none', b: [{ points: '3' }] },
    },
    {
      max_teams: 8,
      status: 'open',
      pools: [],
      registrations: [{ paid: false }],
      fixtures: [{ home_score: null, away_score: 0 }],
      standings: { a: [], b: [{ points: 3, played: 0 }] },
    },
  ],
  [
    'a competition with some rules',
    competitionFromFirestore,
    { format: 'swiss', rules: { points_win: 2, points_draw: 0 } },
    { format: 'league', rules: { points_win: 2, points_draw: 0, points_loss: 0, contest_hours: 48 } },
  ],
  ['a season of unknown status', competitionSeasonFromFirestore, { status: 'x' }, { status: 'draft', ends_at: null }],
  [
    'a fixture of unknown status',
    competitionFixtureFromFirestore,
    { status: 'postponed' },
    { status: 'postponed', source: 'korvel', matchday: 1, home_score: null, validated_at: null },
  ],
  ['standings without a season', competitionStandingsFromFirestore, {}, { season_id: 'own-id', rows: [] }],
])('reads %s', (_what, read, data, record) => {
  // toMatchObject compares just the fields named in the row. The id matters too: standings without
  // a season take 'own-id' as their season_id.
  expect(read('own-id', data)).toMatchObject(record);
});

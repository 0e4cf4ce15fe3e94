/**
 * The rules of leagues and votes, tested with a raw client. The services' tests cover the normal
 * flows.
 */

import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { IN_SEASON, KICKOFF, scored, storeFixture, storeSeason } from '@tests/leagues';
import { isAllowed } from '@tests/refusals';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import {
  type DocumentData,
  deleteDoc,
  getDoc,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { addDays } from '@/core/time';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();

/** One caller for each relation to the match of Lyon against Paris. */
const CALLERS = {
  // Signs nobody in. The returned word merely fills the place of a uid in the attempts.
  guest: async () => 'nobody',
  player: async () => (await kit.signIn('player', inClub('lyon'))).uid,
  /** On the staff of a club that doesn't play, and the organizer of another season. */
  stranger: async () => {
    // Nice is entered in the season but plays in none of the fixtures tried here, so this caller
    // shows that being in the same season gives no say over a match.
    const { uid } = await kit.signIn('club', inClub('nice'));
    kit.backend.records.set('competition_seasons/other', { competition_id: 'cup', organizer_uids: [uid] });
    return uid;
  },
  coach: async () => (await kit.signIn('coach', inClub('paris'))).uid,
  // Stores the season again with the caller's uid where beforeEach had put "founder". This has to
  // happen before the attempt, or the caller would organize nothing.
  organizer: async () => {
    const { uid } = await kit.signIn('organizer');
    storeSeason(kit, uid);
    return uid;
  },
};
/**
 * Taken from the keys of CALLERS, so a misspelt caller in the table below doesn't compile.
 */
type Caller = keyof typeof CALLERS;
/**
 * Gets the uid of the caller who was signed in. A rejected promise is the normal way for an
 * attempt to be refused, and isAllowed turns it into false.
 */
type Attempt = (uid: string) => Promise<unknown>;

// The clock stands at KICKOFF, and the dates below are counted from it. Every test starts from
// these records, with "founder", who is none of the callers, as the organizer.
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  kit.setTime(KICKOFF);
  storeSeason(kit, 'founder', ['lyon', 'paris', 'nice']);
  storeFixture(kit, 'coming');
  // Kicks off 30 days after the clock, so there can't be a score to submit yet.
  storeFixture(kit, 'next month', { kickoff_at: addDays(KICKOFF, 30) });
  storeFixture(kit, 'submitted', scored(1, 0, 'awaiting_validation'));
  // The deadline is a day ahead of the clock, so this result can still be contested. It has no
  // stats_applied_at, which means that its match sheet has not been counted.
  storeFixture(kit, 'validated', { ...scored(1, 0), contest_deadline_at: addDays(KICKOFF, 1) });
  // The counterpart of "validated": settled and counted three days ago, with a summary and a
  // highlight already in place. Contests come too late here, and replacing the summary or the
  // highlights is left to the organizer.
  storeFixture(kit, 'old', {
    ...scored(1, 0),
    validated_at: addDays(KICKOFF, -3),
    stats_applied_at: addDays(KICKOFF, -3),
    ai_summary: 'Lyon s’impose.',
    highlight_urls: ['https://clips.test/a'],
  });
  storeFixture(kit, 'contested', scored(1, 0, 'contested'));
  kit.backend.records.set('competition_standings/season', { ...IN_SEASON, rows: [{ team_id: 'lyon', points: 3 }] });
  kit.backend.records.set('player_competition_stats/season_ana', { ...IN_SEASON, uid: 'ana', goals: 1 });
  kit.backend.records.set('competition_result_claims/claim', { fixture_id: 'submitted', actor_uid: 'founder' });
  // Has no club and no invitees, and its organizer is none of the callers. Whoever may read it in
  // these tests therefore gets that right from a linked fixture or from a field that the test
  // changes.
  kit.backend.records.set('team_events/match', { organizer_uid: 'founder', club_id: null, invitee_uids: [] });
});
afterEach(() => jest.restoreAllMocks());

const change = (id: string, fields: DocumentData) => updateDoc(at(`competition_fixtures/${id}`), stamped(fields));
/**
 * The uid is a parameter, so that a case can also sign with "founder" and check that nobody acts
 * in another's name. The same goes for validationBy and claim.
 */
const contestBy = (uid: string) => ({ status: 'contested', contested_by: uid, contest_reason: null });
const validationBy = (uid: string) => ({ status: 'validated', validated_by: uid });
const claim = (actor_uid: string, fixture_id: string, kind: string) => ({
  actor_uid,
  fixture_id,
  kind,
  season_id: 'season',
  created_at: serverTimestamp(),
});

/**
 * other_score is the score of the other club that the sender says they have seen. The fixture
 * "submitted" holds 1–0, so a differing score passes with [1, 0] and is refused with the default
 * null, which would replace that score unseen.
 */
const submission = (submitted_by: string, away: number, other_score: number[] | null = null) => ({
  ...scored(0, away, 'awaiting_validation'),
  submitted_by,
  other_score,
});

/** A contest, and in the same write something else. */
const contestWith = (uid: string, path: string, fields: DocumentData) =>
  writeBatch(requireDb())
    .update(at('competition_fixtures/validated'), { ...contestBy(uid), updated_at: serverTimestamp() })
    .set(at(path), fields, { merge: true })
    .commit();

/**
 * Stores an event that already names the fixture, then has the client point the fixture at it.
 * With both directions in place, the outcome depends on the event's organizer and on what the
 * fixture held before.
 */
function link(fixtureId: string, organizer_uid: string) {
  kit.backend.records.set('team_events/linked', { organizer_uid, competition_fixture_id: fixtureId });
  return change(fixtureId, { team_event_id: 'linked' });
}

/**
 * Links the event and the fixture in both directions before the read. Passing another
 * team_event_id breaks the way back: the event still names the fixture, but the fixture names some
 * other event, and the read must fail.
 */
function readEventOf(fixtureId: string, team_event_id = 'match') {
  kit.backend.records.update('team_events/match', { competition_fixture_id: fixtureId });
  kit.backend.records.update(`competition_fixtures/${fixtureId}`, { team_event_id });
  return getDoc(at('team_events/match'));
}

/**
 * The id is built from the event and the voter, as in "match_ana", which is what limits each
 * person to one vote. An event given in "over" goes into the id as well: for "none" the id is
 * "none_" and the uid, so it stays consistent and the missing event is the reason left for a
 * refusal.
 */
const vote = (voter_uid: string, over: DocumentData = {}, id = `${over.team_event_id ?? 'match'}_${voter_uid}`) =>
  setDoc(at(`motm_votes/${id}`), {
    team_event_id: 'match',
    voter_uid,
    nominee_uid: 'ana',
    nominee_name: 'Ana',
    created_at: serverTimestamp(),
    ...over,
  });

/**
 * Changes the event first, because the right to read its votes follows from the event's club or
 * fixture. The list has no filter on the voter, so it asks for everybody's votes.
 */
function readVotes(event: PlainRecord) {
  kit.backend.records.update('team_events/match', event);
  return list('motm_votes', where('team_event_id', '==', 'match'));
}

/**
 * The callers who are signed in. The guest is left out and named separately where needed.
 */
const MEMBERS: Caller[] = ['player', 'stranger', 'coach', 'organizer'];
/**
 * The coach stands for a club that plays the match. The player of Lyon belongs to a playing club
 * too but isn't among its staff, and so has no say.
 */
const WITH_A_SAY: Caller[] = ['coach', 'organizer'];
const ORGANIZER: Caller[] = ['organizer'];
const NOBODY: Caller[] = [];

/**
 * Each row names the full set of callers who may do the thing, and whoever is missing from it must
 * be refused. Adding a right to the rules therefore means adding the caller here, and a row with
 * NOBODY guards against a right that slips in.
 */
const RIGHTS: [what: string, who: Caller[], attempt: Attempt][] = [
  ['reads a fixture', ['guest', ...MEMBERS], () => getDoc(at('competition_fixtures/coming'))],
  ['reads a player’s totals', MEMBERS, () => getDoc(at('player_competition_stats/season_ana'))],
  [
    'founds a competition',
    ['stranger', 'coach', 'organizer'],
    uid => setDoc(at(`competitions/${AUTOMATIC}`), { created_by: uid }),
  ],
  [
    'adds a season',
    ORGANIZER,
    uid =>
      setDoc(at(`competition_seasons/${AUTOMATIC}`), {
        competition_id: 'league',
        competition_name: 'Ligue',
        status: 'draft',
        organizer_uids: [uid],
        external_provider: null,
        external_season_id: null,
      }),
  ],
  ['closes the season', ORGANIZER, () => updateDoc(at('competition_seasons/season'), { status: 'closed' })],
  ['joins its organizers', NOBODY, uid => updateDoc(at('competition_seasons/season'), { organizer_uids: [uid, 'x'] })],
  ['enters a team', ORGANIZER, () => setDoc(at(`competition_teams/${AUTOMATIC}`), { ...IN_SEASON, club_id: 'nice' })],
  ['takes a team over', NOBODY, () => updateDoc(at('competition_teams/lyon'), { club_id: 'nice' })],

  ['submits a score', WITH_A_SAY, uid => change('coming', submission(uid, 5))],
  ['submits half a goal', NOBODY, uid => change('coming', submission(uid, 0.5))],
  ['submits over a validated score', NOBODY, uid => change('validated', submission(uid, 5))],
  ['submits the score of a match to come', NOBODY, uid => change('next month', submission(uid, 5))],
  ['differs from the score of the other club', WITH_A_SAY, uid => change('submitted', submission(uid, 5, [1, 0]))],
  ['replaces the other club’s score unseen', NOBODY, uid => change('submitted', submission(uid, 5))],
  ['rewrites a validated score', NOBODY, uid => change('validated', { ...validationBy(uid), away_score: 5 })],
  ['validates', ORGANIZER, uid => change('submitted', validationBy(uid))],
  ['validates in another’s name', NOBODY, () => change('submitted', validationBy('founder'))],
  ['contests', WITH_A_SAY, uid => change('validated', contestBy(uid))],
  ['contests in another’s name', NOBODY, () => change('validated', contestBy('founder'))],
  ['contests too late', NOBODY, uid => change('old', contestBy(uid))],
  ['settles a contest', ORGANIZER, uid => change('contested', { ...validationBy(uid), away_score: 5 })],
  ['annuls a match', ORGANIZER, () => change('contested', scored(null, null, 'void'))],
  ['removes a result', NOBODY, () => deleteDoc(at('competition_fixtures/validated'))],
  ['removes a coming fixture', ORGANIZER, () => deleteDoc(at('competition_fixtures/coming'))],
  [
    'imports a result',
    ORGANIZER,
    () => setDoc(at('competition_fixtures/ext_1'), { ...IN_SEASON, ...scored(9, 0), source: 'external' }),
  ],
  [
    'pulls a fixture into another season',
    NOBODY,
    () => change('validated', { season_id: 'other', competition_id: 'cup', source: 'external' }),
  ],

  ['links a highlight', WITH_A_SAY, () => change('validated', { highlight_urls: ['https://clips.test/a'] })],
  ['fills the record with links', ORGANIZER, () => change('validated', { highlight_urls: ['x'.repeat(50_001)] })],
  ['writes a summary', WITH_A_SAY, () => change('validated', { ai_summary: 'Match nul' })],
  ['rewrites a summary', ORGANIZER, () => change('old', { ai_summary: 'Match nul' })],
  ['replaces the highlights', ORGANIZER, () => change('old', { highlight_urls: ['https://clips.test/b'] })],
  ['names the player of the match', ORGANIZER, () => change('validated', { auto_potm_uid: 'ana' })],
  ['lifts the mark of a counted match', NOBODY, () => change('old', { stats_applied_at: null })],
  ['links an event of their own', WITH_A_SAY, uid => link('coming', uid)],
  ['links another club’s event', NOBODY, () => link('coming', 'founder')],
  [
    'replaces another club’s event',
    ORGANIZER,
    uid => {
      // This fixture already points to the event "match". A coach may link an event of their own
      // to a fixture without one, as above, but replacing a link that exists is left to the
      // organizer.
      storeFixture(kit, 'taken', { team_event_id: 'match' });
      return link('taken', uid);
    },
  ],
  ['reads a private event while its sheet waits', ORGANIZER, () => readEventOf('validated')],
  ['reads it before the result', NOBODY, () => readEventOf('coming')],
  ['reads it once it is counted', NOBODY, () => readEventOf('old')],
  ['reads an event that the fixture doesn’t name', NOBODY, () => readEventOf('validated', 'another')],

  ['writes the table', ORGANIZER, () => updateDoc(at('competition_standings/season'), { rows: [] })],
  [
    'writes it as that of another season',
    NOBODY,
    () => setDoc(at('competition_standings/season'), { season_id: 'other', competition_id: 'cup', rows: [] }),
  ],
  [
    'outdates it with a contest',
    WITH_A_SAY,
    uid => contestWith(uid, 'competition_standings/season', { outdated_by: 'validated' }),
  ],
  [
    'writes its rows with a contest',
    ORGANIZER,
    uid => contestWith(uid, 'competition_standings/season', { outdated_by: 'validated', rows: [] }),
  ],
  [
    'outdates it without one',
    ORGANIZER,
    () => updateDoc(at('competition_standings/season'), { outdated_by: 'contested' }),
  ],
  ['writes a player’s totals', ORGANIZER, () => updateDoc(at('player_competition_stats/season_ana'), { goals: 30 })],
  [
    'writes them as those of another season',
    NOBODY,
    () => updateDoc(at('player_competition_stats/season_ana'), { season_id: 'other', competition_id: 'cup' }),
  ],

  [
    'leaves a claim with its step',
    WITH_A_SAY,
    uid => contestWith(uid, 'competition_result_claims/new', claim(uid, 'validated', 'contest')),
  ],
  [
    'leaves one in another’s name',
    NOBODY,
    uid => contestWith(uid, 'competition_result_claims/new', claim('founder', 'validated', 'contest')),
  ],
  [
    'leaves one without a step',
    NOBODY,
    uid => setDoc(at('competition_result_claims/new'), claim(uid, 'old', 'validate')),
  ],
  ['removes a claim', NOBODY, () => deleteDoc(at('competition_result_claims/claim'))],

  ['votes', MEMBERS, uid => vote(uid)],
  ['votes in another’s name', NOBODY, uid => vote('founder', {}, `match_${uid}`)],
  ['votes in another’s place, or twice', NOBODY, uid => vote(uid, {}, 'match_founder')],
  ['votes for themselves', NOBODY, uid => vote(uid, { nominee_uid: uid })],
  [
    'reads their own vote',
    MEMBERS,
    async uid => {
      // Votes first, so that there is a vote to read, and a refusal of either step fails the
      // attempt. The filter on voter_uid matters: without it the query would ask for other
      // people's votes as well.
      await vote(uid);
      await list('motm_votes', where('team_event_id', '==', 'match'), where('voter_uid', '==', uid));
    },
  ],
  ['reads the votes on a match of Lyon', ['player'], () => readVotes({ club_id: 'lyon' })],
  [
    'reads the votes on a match whose sheet the league awaits',
    ORGANIZER,
    () => {
      // The fixture must name the event and the event the fixture, as in readEventOf. "validated"
      // is used because its result is settled while its sheet is still uncounted.
      kit.backend.records.update('competition_fixtures/validated', { team_event_id: 'match' });
      return readVotes({ competition_fixture_id: 'validated' });
    },
  ],
  ['votes on no event', NOBODY, uid => vote(uid, { team_event_id: 'none' })],
];

// Makes one test for each pair of row and caller, so a failure names both the right and the
// person.
describe.each(RIGHTS)('who %s', (_, allowed, attempt) => {
  test.each<Caller>(['guest', ...MEMBERS])('%s', async caller => {
    // The caller is signed in and their records are stored before the attempt starts. The
    // comparison works both ways: a listed caller who is refused fails the test just like an
    // unlisted one who gets through.
    expect(await isAllowed(attempt(await CALLERS[caller]()))).toBe(allowed.includes(caller));
  });
});

// Makes the same write that the table grants to an organizer, this time with is_verified set to
// false.
test('unchecked staff found no competition', async () => {
  const { uid } = await kit.signIn('organizer', { is_verified: false });
  expect(await isAllowed(setDoc(at(`competitions/${AUTOMATIC}`), { created_by: uid }))).toBe(false);
});

test('the votes of a match are read by those who see it', async () => {
  // A function, so that the second call sends the query again after the event has changed.
  const votes = () => isAllowed(list('motm_votes', where('team_event_id', '==', 'match')));
  kit.backend.records.set('motm_votes/match_ana', { team_event_id: 'match', voter_uid: 'ana', nominee_uid: 'lea' });
  const { uid } = await kit.signIn('player');
  expect(await votes()).toBe(false);
  // The invitation is all that changes between the two reads, so it is what opens the votes to
  // this player.
  kit.backend.records.update('team_events/match', { invitee_uids: [uid] });
  expect(await votes()).toBe(true);
});

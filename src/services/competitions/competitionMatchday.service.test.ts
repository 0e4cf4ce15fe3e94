/*
 * Checks how a fixture gets its team event and what follows when its result is validated, against
 * the backend of the test kit. Each test starts with a signed-in organizer and a stored season.
 * Most validations go through `competitionsService.validateResult`, which sets off the matchday
 * pipeline, and the outcome is read back from the stored fixture, season totals and push outbox.
 * The notice is sent without being awaited, so tests that cause one wait for it before they end.
 */
import { inClub } from '@tests/clubs';
import { type Person, startKit } from '@tests/kit';
import { fixtureOf, IN_SEASON, KICKOFF, scored, storeFixture, storeSeason } from '@tests/leagues';
import { userOf } from '@tests/people';
import { until } from '@tests/until';
import * as notices from '../notices/tell';
import {
  materializeFixtureTeamEvent,
  notifyUpcomingCompetitionFixture,
  onFixtureValidatedMatchdayPipeline,
} from './competitionMatchday.service';
import { competitionsService } from './competitionsService';
import * as seasonTable from './seasonTable';

const kit = startKit();
const stored = (path: string) => kit.backend.records.get(path);
/**
 * The path follows `playerTotalsId`: season `season` and player `zoe` give `season_zoe`.
 */
const totals = (uid: string) => stored(`player_competition_stats/season_${uid}`);
const derby = () => stored('competition_fixtures/derby');

let organizer: Person;
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  organizer = await kit.signIn('organizer');
  storeSeason(kit, organizer.uid);
});
afterEach(() => jest.restoreAllMocks());

describe('the convocation of a fixture', () => {
  // The fixture passed in carries no event link, even after one has been stored. The early return
  // is thus not taken, and the transaction has to find out whether an event exists.
  const convoke = ({ uid }: Person, club: string) =>
    materializeFixtureTeamEvent(fixtureOf(), { ...userOf('coach', inClub(club)), uid });
  beforeEach(() => storeFixture(kit, 'derby'));

  // Each call draws its own event id beforehand. The transaction that comes second finds the link
  // already set, returns that id and drops its own event. Either club may win, so the club name is
  // matched loosely.
  test('is made once, though both clubs ask at the same moment', async () => {
    const [home, away] = [await kit.phone('coach', inClub('lyon')), await kit.phone('coach', inClub('paris'))];
    const [id, again] = await Promise.all([
      home.run(() => convoke(home, 'lyon')),
      away.run(() => convoke(away, 'paris')),
    ]);
    expect([again, derby()?.team_event_id]).toEqual([id, id]);
    expect(kit.storedIn('team_events')).toMatchObject([
      {
        title: 'Lyon vs Paris',
        description: 'Journée 3 — compétition',
        event_type: 'competition',
        competition_fixture_id: 'derby',
        club_name: expect.stringMatching(/lyon|paris/),
        starts_at: KICKOFF,
        invitee_uids: [],
      },
    ]);
  });

  // The side is found by comparing the user's club with the two teams: Lyon is the home team, so
  // its opponent is the away name, and the reverse for Paris.
  test.each([
    ['lyon', 'home', 'Paris'],
    ['paris', 'away', 'Lyon'],
  ])('names the opponent of %s, which plays %s', async (club, match_side, opponent_name) => {
    await convoke(await kit.signIn('coach', inClub(club)), club);
    expect(kit.storedIn('team_events')).toMatchObject([{ club_id: club, match_side, opponent_name }]);
  });

  // The event and the link are written in one transaction, so a refusal of either undoes both.
  test('is refused to a club that doesn’t play, and leaves no event', async () => {
    await expect(convoke(await kit.signIn('coach', inClub('nice')), 'nice')).rejects.toThrow('Accès refusé');
    expect(kit.storedIn('team_events')).toEqual([]);
  });
});

describe('after a validation', () => {
  const validate = () => competitionsService.validateResult({ fixture_id: 'derby', actor_uid: organizer.uid });
  // The pipeline doesn't wait for `tell`, so the outbox may still be empty when `validate`
  // resolves. Tests that don't look at the notice wait too, which keeps the sending from running
  // on after they end.
  const announced = () => until(() => expect(kit.storedIn('push_outbox')).toHaveLength(1));
  let coach: Person;
  let tell: jest.SpyInstance;

  beforeEach(async () => {
    // The spy counts calls but still lets them through, so notices do reach the outbox.
    tell = jest.spyOn(notices, 'tell');
    coach = await kit.person('coach', inClub('lyon'));
    storeFixture(kit, 'derby', { ...scored(3, 0, 'awaiting_validation'), team_event_id: 'match' });
    kit.backend.records.set('team_events/match', {
      event_type: 'competition',
      organizer_uid: coach.uid,
      club_id: 'lyon',
      invitee_uids: ['ana', 'zoe'],
      competition_fixture_id: 'derby',
      player_match_stats: {
        ana: { player_name: 'Ana', minutes_played: 10 },
        zoe: { player_name: 'Zoé', minutes_played: 90, goals: 3 },
      },
    });
  });

  test('the sheet enters the totals, its best player the summary, and the coach hears of it', async () => {
    // Fills the season with 110 other rows, so Zoé's row must be found by its id and not in a
    // shortened list.
    for (let uid = 0; uid < 110; uid++) kit.backend.records.set(`player_competition_stats/season_${uid}`, IN_SEASON);
    kit.backend.records.set('player_competition_stats/season_zoe', { ...IN_SEASON, uid: 'zoe', matches: 4, goals: 2 });
    await validate();

    // Zoé's stored row is added to: 4 matches and this one make 5, 2 goals and her 3 make 5.
    expect(totals('zoe')).toMatchObject({ display_name: 'Zoé', matches: 5, goals: 5, motm: 1, clean_sheets: 1 });
    // Ana has no row yet and starts from this match. Her 10 minutes earn no clean sheet, though
    // her side conceded nothing.
    expect(totals('ana')).toMatchObject({ ...IN_SEASON, matches: 1, minutes: 10, motm: 0, clean_sheets: 0 });
    expect(derby()).toMatchObject({
      auto_potm_uid: 'zoe',
      ai_summary: "Lyon s'impose (large victoire) 3-0 face à Paris. Homme du match : Zoé.",
    });
    await announced();
    expect(kit.storedIn('push_outbox')[0]).toMatchObject({
      recipient_uid: coach.uid,
      title: 'Résultat validé',
      body: 'Lyon 3-0 Paris',
      data: { type: 'competition_result', fixtureId: 'derby', eventId: 'match' },
    });
  });

  test('everybody reads a child’s first name and initial, and a player of another club isn’t counted', async () => {
    kit.storeAccount('zoe', { role: 'player', display_name: 'Zoé Petit', profile: { age: 14, club_id: 'lyon' } });
    // Ana's account names Paris while the event belongs to Lyon, so her line is dropped from the
    // sheet and no totals row is made for her.
    kit.storeAccount('ana', { role: 'player', display_name: 'Ana Roy', profile: { age: 25, club_id: 'paris' } });
    await validate();
    expect(derby()).toMatchObject({ auto_potm_name: 'Zoé P.' });
    // The shortened name is for the fixture, which guests can read. The totals keep the full name
    // from the account.
    expect([totals('zoe')?.display_name, totals('ana')]).toEqual(['Zoé Petit', undefined]);
    await announced();
  });

  test('one vote outweighs three goals, and the beaten side has no clean sheet', async () => {
    // Hands the event to the beaten side: Paris conceded three, so even 90 minutes bring Zoé no
    // clean sheet.
    kit.backend.records.update('team_events/match', { club_id: 'paris' });
    // The leader of the votes is taken first, and the sheet's own figures decide only when there
    // is none.
    kit.backend.records.set('motm_votes/match_1', { team_event_id: 'match', nominee_uid: 'ana', nominee_name: 'Ana' });
    await validate();
    expect([derby()?.auto_potm_name, totals('ana')?.motm]).toEqual(['Ana', 1]);
    expect(totals('zoe')).toMatchObject({ motm: 0, clean_sheets: 0 });
    await announced();
  });

  test('a vote puts no text of its own on the fixture', async () => {
    // `nobody` has two votes against Ana's one but isn't among the event's nominees, so Ana leads.
    // Her name comes from the event, not from the text in the vote.
    for (const [voter, nominee_uid] of ['nobody', 'nobody', 'ana'].entries())
      kit.backend.records.set(`motm_votes/match_${voter}`, {
        team_event_id: 'match',
        nominee_uid,
        nominee_name: 'Écris-moi',
      });
    await validate();
    expect(derby()).toMatchObject({ auto_potm_uid: 'ana', auto_potm_name: 'Ana' });
    await announced();
  });

  test('the match is counted though the table fails', async () => {
    const failure = new Error('Accès refusé');
    // Only one call is rejected, so the table can still be worked out further down.
    jest.spyOn(seasonTable, 'recomputeAndPersistStandings').mockRejectedValueOnce(failure);
    await expect(validate()).rejects.toBe(failure);
    expect([derby()?.status, totals('zoe')?.goals]).toEqual(['validated', 3]);
    expect((await seasonTable.getStandings('season'))[0]?.points).toBe(3);
    await announced();
  });

  test('a run that fails leaves nothing, and any number of runs after it count the match once', async () => {
    // Ana's row comes before Zoé's in the same transaction. Refusing Zoé's therefore has to take
    // Ana's back as well, and `validate` itself still resolves with a warning.
    kit.failWrite('player_competition_stats/season_zoe');
    await validate();
    expect(console.warn).toHaveBeenCalledWith('[competitions] matchday pipeline:', expect.any(Error));
    expect(kit.storedIn('player_competition_stats')).toEqual([]);

    kit.repair();
    const other = await kit.phone(organizer);
    const run = () => onFixtureValidatedMatchdayPipeline('derby');
    // Two runs at once and a third afterwards: the first to commit sets `stats_applied_at`, and
    // the others see it and return no event. That keeps the match at 1 and the notice at a single
    // call.
    await Promise.all([run(), other.run(run)]);
    await run();
    expect(totals('zoe')).toMatchObject({ matches: 1, goals: 3, motm: 1 });
    expect(tell).toHaveBeenCalledTimes(1);
    await announced();
  });

  // With no id the counting stops at once; with an id whose event is gone there is no sheet to
  // add. Neither hands back an event, so no notice goes out.
  test.each([
    ['no event', null],
    ['an event that is gone', 'gone'],
  ])('a fixture with %s only gets its summary', async (_, team_event_id) => {
    kit.backend.records.update('competition_fixtures/derby', { team_event_id });
    await validate();
    expect(derby()?.ai_summary).toBe("Lyon s'impose (large victoire) 3-0 face à Paris.");
    expect([kit.storedIn('player_competition_stats'), tell.mock.calls]).toEqual([[], []]);
  });

  // The fixture still awaits validation, so the pipeline returns before it counts anything or
  // writes a summary.
  test('and not before', async () => {
    const before = derby();
    await onFixtureValidatedMatchdayPipeline('derby');
    expect([derby(), kit.storedIn('player_competition_stats')]).toEqual([before, []]);
  });
});

test('a coming fixture is announced with its matchday', async () => {
  await notifyUpcomingCompetitionFixture(fixtureOf(), (await kit.person('coach')).uid);
  expect(kit.storedIn('push_outbox')).toMatchObject([
    { title: 'Prochain match', body: 'Lyon vs Paris — J3', data: {} },
  ]);
});

/*
 * Runs the result commands against the test kit's stored records, with the clock, the accounts and
 * the answers to requests under the tests' control. Each test starts from a derby that stands at
 * 2-0 and awaits validation, in a season whose organizer is signed in. The commands then move the
 * fixture, its claims and the season's table together, and the helpers read all three back. The
 * later tests disturb that path with simultaneous validations, lost answers and refused writes.
 */
import { inClub } from '@tests/clubs';
import { type Person, startKit } from '@tests/kit';
import { KICKOFF, scored, storeFixture, storeSeason } from '@tests/leagues';
import { failAfterStoring, loseNextAnswer } from '@tests/requests';
import { addDays } from '@/core/time';
import { competitionsService as service } from './competitionsService';

const kit = startKit();
const HOUR = 3_600_000;

const derby = () => kit.backend.records.get('competition_fixtures/derby');
/**
 * The first test moves the clock between its commands, so sorting by creation time gives the order
 * in which they ran.
 */
const claims = () =>
  kit.backend.records
    .list('competition_result_claims', [], { orderBy: 'created_at' })
    .map(({ data }) => [data.kind, data.home_score, data.away_score, data.note]);
/**
 * Goes through `getStandings`, so it gives the right points whether the stored table is current or
 * has to be counted from the fixtures.
 */
const table = async () => (await service.getStandings('season')).map(row => `${row.team_id} ${row.points}`);
const by = ({ uid }: Person, fixture_id = 'derby') => ({ fixture_id, actor_uid: uid });

let organizer: Person;
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  kit.setTime(KICKOFF);
  // Comes before the season is stored, because the season needs the organizer's uid to let this
  // account write its table.
  organizer = await kit.signIn('organizer');
  storeSeason(kit, organizer.uid);
  storeFixture(kit, 'derby', scored(2, 0, 'awaiting_validation'));
});
afterEach(() => jest.restoreAllMocks());

test('one club submits, the organizer validates, the other contests, the organizer settles', async () => {
  const home = await kit.phone('coach', inClub('lyon'));
  const away = await kit.phone('club', inClub('paris'));

  // The fixture gets whole goals that are not negative, so 2.5 becomes 3 and -1 becomes 0. The
  // claim keeps the numbers as they were given.
  await home.run(() => service.submitResult({ ...by(home), home_score: 2.5, away_score: -1 }));
  expect(derby()).toMatchObject(scored(3, 0, 'awaiting_validation'));
  expect(await table()).toEqual(['lyon 0', 'paris 0']);

  kit.passTime(HOUR);
  await service.validateResult(by(organizer));
  expect(await table()).toEqual(['lyon 3', 'paris 0']);

  // The default window is 48 hours and includes its last moment, so this contest is just in time.
  kit.passTime(48 * HOUR);
  await away.run(() => service.contestResult({ ...by(away), reason: ' Hors-jeu ' }));
  expect(derby()).toMatchObject({ status: 'contested', contested_by: away.uid, contest_reason: 'Hors-jeu' });
  // The contesting club can't write the rows. Its mark makes readers count the fixtures, where a
  // contested match gives no points.
  expect(await home.run(table)).toEqual(['lyon 0', 'paris 0']);

  kit.setTime(addDays(KICKOFF, 3));
  await service.resolveContest({ ...by(organizer), home_score: 0.2, away_score: 1 });
  // Settling opens a new window: day 3 plus 48 hours is day 5.
  expect(derby()).toMatchObject({ ...scored(0, 1), contested_by: null, contest_deadline_at: addDays(KICKOFF, 5) });
  expect(await home.run(table)).toEqual(['paris 3', 'lyon 0']);
  expect(kit.backend.records.get('competition_standings/season')).not.toHaveProperty('outdated_by');

  expect(claims()).toEqual([
    ['submit', 2.5, -1, null],
    ['validate', 3, 0, null],
    ['contest', null, null, ' Hors-jeu '],
    ['resolve_contest', 0.2, 1, 'resolved'],
  ]);
});

test('a result that the organizer contests and annuls leaves the stored table', async () => {
  await service.validateResult(by(organizer));
  await service.contestResult(by(organizer));
  // Looks at the stored rows themselves, because `getStandings` would count an outdated table anew
  // and hide that the rows had not been written.
  expect(kit.backend.records.get('competition_standings/season')?.rows).toMatchObject([{ played: 0 }, { played: 0 }]);

  await service.resolveContest({ ...by(organizer), void_match: true });
  expect(derby()).toMatchObject({ ...scored(null, null, 'void'), contested_at: null });
  expect(claims()).toContainEqual(['resolve_contest', null, null, 'void']);
});

test('of two validations at once, one counts', async () => {
  const other = await kit.phone(organizer);
  // Turns a refusal into its message, so that `Promise.all` waits for both outcomes instead of
  // rejecting at the first failure.
  const validate = () => service.validateResult(by(organizer)).catch(failure => failure.message);
  const outcomes = await Promise.all([validate(), other.run(validate)]);
  // Sorting puts `undefined`, the outcome of the success, last, so it does not matter which phone
  // wins.
  expect(outcomes.sort()).toEqual(['Ce match ne peut pas être validé', undefined]);
  expect(claims()).toEqual([['validate', 2, 0, null]]);
});

test('a table that was counted before another validation is not the one that stays', async () => {
  storeFixture(kit, 'return', scored(1, 0, 'awaiting_validation'));
  const other = await kit.phone(organizer);
  // The first table travels so slowly that a whole validation overtakes it.
  const send = globalThis.fetch;
  // Doubles as the flag that the overtaking has begun. It is set before the await, so the table
  // request of the inner validation passes straight through.
  let overtaking: Promise<void> | undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, request) => {
    // Only a request that stores counted rows matches; the mark that outdates a table has no
    // `rows`.
    if (!overtaking && String(request?.body).includes('"rows"')) {
      overtaking = other.run(() => service.validateResult(by(organizer, 'return')));
      await overtaking;
    }
    return send(url, request);
  });

  await service.validateResult(by(organizer));
  // Both wins count, 3 + 3. The overtaken count knew only the derby and would have left 3.
  expect(await table()).toEqual(['lyon 6', 'paris 0']);
});

test('a validation whose answer gets lost succeeds, once', async () => {
  const answer = loseNextAnswer();
  await service.validateResult(by(organizer));
  // `isLost` proves that an answer really went missing, without which the test would show nothing.
  expect([answer.isLost, claims().length, await table()]).toEqual([true, 1, ['lyon 3', 'paris 0']]);
});

test('a validation that seemed to fail still brings the table up to date when it is repeated', async () => {
  await failAfterStoring(() => service.validateResult(by(organizer)));
  // The repeat finds its claim and skips the step, but still gets the season's id and recounts.
  await service.validateResult(by(organizer));
  expect([claims().length, await table()]).toEqual([1, ['lyon 3', 'paris 0']]);
});

test('no result changes without its claim', async () => {
  kit.failWrite('competition_result_claims');
  await expect(service.validateResult(by(organizer))).rejects.toThrow('Accès refusé');
  expect(derby()?.status).toBe('awaiting_validation');
});

/*
 * Runs `generateSchedule` against the test backend and looks at the stored fixtures and season
 * afterwards. The cases cover refusals, two phones at work at once, and writes that fail between
 * the parts of a long calendar. `failAfterFirstPart` sets up those failures, and `kit.repair`
 * precedes the attempt that must then succeed.
 */
import { type Person, startKit } from '@tests/kit';
import { scored, storeFixture, storeSeason } from '@tests/leagues';
import { generateSchedule } from './generateSchedule';

const kit = startKit();
const EXISTS = 'Un calendrier existe déjà pour cette saison';
/** 22 teams play 462 matches, more than one write takes. */
const MANY = Array.from({ length: 22 }, (_, club) => `club-${club}`);

const calendar = () => kit.backend.records.list('competition_fixtures');
const season = () => kit.backend.records.get('competition_seasons/season');

/** The backend stops taking fixtures once the first part is stored: new ones only, or any. */
function failAfterFirstPart(alsoRemovals: boolean) {
  // Once true it stays true, so removing the stored fixtures doesn't let new ones through again.
  let isCut = false;
  kit.backend.faults.write = path => {
    if (!path.startsWith('competition_fixtures/')) return undefined;
    const isNew = !kit.backend.records.get(path);
    isCut ||= kit.backend.records.list('competition_fixtures', [], { limit: 1 }).length > 0;
    // With `alsoRemovals` false, writes to stored fixtures still pass, which lets the undo delete
    // the first part.
    return isCut && (isNew || alsoRemovals) ? 'PERMISSION_DENIED' : undefined;
  };
}

let organizer: Person;
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  organizer = await kit.signIn('organizer');
});
afterEach(() => jest.restoreAllMocks());

test('a calendar needs a season with two teams', async () => {
  storeSeason(kit, organizer.uid, ['lyon']);
  await expect(generateSchedule('none')).rejects.toThrow('Saison introuvable');
  await expect(generateSchedule('season')).rejects.toThrow('Au moins 2 équipes requises');
  expect(calendar()).toEqual([]);
});

test('a calendar is made once', async () => {
  storeSeason(kit, organizer.uid);
  // Two teams that meet once make one fixture. The default mode, home and away, would make two.
  expect(await generateSchedule('season', 'round_robin')).toBe(1);
  const first = calendar();
  await expect(generateSchedule('season')).rejects.toThrow(EXISTS);
  expect(calendar()).toEqual(first);
});

// The short calendar fits in one write, while the long one takes two, of 400 and 62 fixtures,
// between which the other phone can step in.
test.each([
  ['short', ['lyon', 'paris'], 2],
  ['long', MANY, 462],
])('two phones that make a %s calendar at once leave one', async (_, clubs, size) => {
  storeSeason(kit, organizer.uid, clubs);
  const other = await kit.phone(organizer);
  const attempts = [generateSchedule('season'), other.run(() => generateSchedule('season'))];
  // Each failure is turned into its message, so `Promise.all` waits for both attempts instead of
  // rejecting at the first.
  const outcomes = await Promise.all(attempts.map(attempt => attempt.catch(failure => failure.message)));
  // `sort` compares as text and digits come before letters, so the size is first whichever phone
  // wins.
  expect(outcomes.sort()).toEqual([size, EXISTS]);
  expect(calendar()).toHaveLength(size);
});

test('a calendar that fails halfway is taken back', async () => {
  storeSeason(kit, organizer.uid, MANY);
  const before = season();
  failAfterFirstPart(false);
  await expect(generateSchedule('season')).rejects.toThrow('Accès refusé');
  // The season must equal its earlier self, so the undo has to remove `schedule_attempt` as well
  // as the fixtures.
  expect([calendar(), season()]).toEqual([[], before]);
});

test('half a calendar that could not be taken back gives way to the next attempt', async () => {
  storeSeason(kit, organizer.uid, MANY);
  failAfterFirstPart(true);
  await expect(generateSchedule('season')).rejects.toThrow('Accès refusé');
  expect([calendar().length, season()?.status]).toEqual([400, 'draft']);

  kit.repair();
  // The season still names the failed attempt and its 400 fixtures are untouched, so the new
  // attempt may clear them and write all 462.
  expect(await generateSchedule('season')).toBe(462);
  expect([calendar().length, season()?.status]).toEqual([462, 'active']);
});

test('half a calendar with a result in it is left alone', async () => {
  // Without `schedule_attempt`, any fixture at all would cause the refusal. With it, the played
  // one does, as its status is no longer 'scheduled'.
  storeSeason(kit, organizer.uid, undefined, { schedule_attempt: 'cut-off' });
  storeFixture(kit, 'played', scored(1, 0, 'awaiting_validation'));
  storeFixture(kit, 'coming');
  await expect(generateSchedule('season')).rejects.toThrow(EXISTS);
  expect(calendar()).toHaveLength(2);
});

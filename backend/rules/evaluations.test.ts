/** A coach's marks and goals stay among the club's staff, except for what the player is meant to read. */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import { deleteDoc, serverTimestamp, setDoc, updateDoc, where } from 'firebase/firestore';
import { coachEvaluationsService } from '@/services/evaluations/coachEvaluationsService';
import { coachObjectivesService } from '@/services/evaluations/coachObjectivesService';

/**
 * One kit serves the whole file. Tests write to `kit.backend.records` directly to set the scene,
 * while calls made through the Firestore client or a service are the ones whose refusal or success
 * is checked.
 */
const kit = startKit();

/**
 * Builds a complete evaluation as a coach would create it. `over` is spread last, so a test can
 * replace a default, as with `{ coach_uid: 'boss' }` to write in another coach's name.
 */
const evaluation = (coach_uid: string, player_uid: string, over = {}) =>
  stamped({
    club_id: 'lyon',
    player_uid,
    player_name: 'Léa',
    coach_uid,
    coach_name: 'Zoé',
    context: 'season',
    ratings: { overall: 4 },
    notes: 'Bon match',
    visible_to_player: true,
    visible_to_parent: false,
    created_at: serverTimestamp(),
    ...over,
  });

// The adult and the child differ in age alone, 25 against 12, so a caller who may note one and not
// the other is told apart by that. The stranger is an adult as well, but of another club.
beforeEach(() => {
  storeClub(kit, 'lyon');
  kit.storeAccount('adult', { role: 'player', profile: { club_id: 'lyon', age: 25 } });
  kit.storeAccount('child', { role: 'player', profile: { club_id: 'lyon', age: 12 } });
  kit.storeAccount('stranger', { role: 'player', profile: { club_id: 'paris', age: 25 } });
  kit.backend.records.set('coach_evaluations/e', {
    ...{ club_id: 'lyon', player_uid: 'child', coach_uid: 'boss', notes: 'Bien', visible_to_player: true },
  });
  kit.backend.records.set('coach_season_objectives/o', { club_id: 'lyon', title: 'Top 3', progress: 0 });
});

/**
 * What checked and unchecked coaches of the club share. `toEqual` compares arrays in order, so
 * these names must keep the order of the keys in `attempts`.
 */
const STAFF = ['read', 'read goals', 'set a goal', 'change a goal', 'note an adult'];

// Attempts that no row names, such as deleting a goal or noting a stranger, are thereby expected
// to be refused to all four callers. A new attempt that should succeed must be added to the rows
// at its place in the order.
it.each([
  ['coach', inClub('lyon'), [...STAFF, 'note a child', 'rewrite their own']],
  ['coach', { ...inClub('lyon'), is_verified: false }, STAFF],
  ['coach', inClub('paris'), []],
  ['player', inClub('lyon'), []],
] as const)('a %s (%j) may %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  const ofLyon = where('club_id', '==', 'lyon');
  const own = { club_id: 'lyon', player_uid: 'child', coach_uid: uid, visible_to_player: true };
  // Stored for whoever is signed in, a player too, so that being named as `coach_uid` is shown not
  // to be enough by itself: the unchecked coach may not rewrite it either.
  kit.backend.records.set('coach_evaluations/own', own);
  // The player's first letter replaces the first character of the automatic id. Adult, child,
  // stranger and boss thus get four different documents of the same id length, and no attempt
  // turns into an update of another's document.
  const write = (player: string, changes = {}) =>
    setDoc(at(`coach_evaluations/${AUTOMATIC.slice(1)}${player.charAt(0)}`), evaluation(uid, player, changes));
  // Each attempt is a function, so nothing is sent before `allowed` calls it. The last one moves a
  // stored evaluation from the child to the adult without touching its visibility.
  const attempts = {
    read: () => list('coach_evaluations', ofLyon),
    'read goals': () => list('coach_season_objectives', ofLyon),
    'set a goal': () => setDoc(at('coach_season_objectives/new'), { club_id: 'lyon', created_by: uid }),
    'set a goal as somebody else': () =>
      setDoc(at('coach_season_objectives/forged'), { club_id: 'lyon', created_by: 'boss' }),
    'delete a goal': () => deleteDoc(at('coach_season_objectives/o')),
    'take over a goal': () => updateDoc(at('coach_season_objectives/o'), { created_by: uid }),
    'change a goal': () => updateDoc(at('coach_season_objectives/o'), { progress: 10 }),
    'note an adult': () => write('adult'),
    'note a child': () => write('child'),
    'rewrite their own': () => updateDoc(at('coach_evaluations/own'), stamped({ notes: 'Très bien' })),
    'rewrite a colleague’s': () => updateDoc(at('coach_evaluations/e'), stamped({ notes: 'Très bien' })),
    'note a stranger': () => write('stranger'),
    'note as somebody else': () => write('boss', { coach_uid: 'boss' }),
    'show what was private': () => updateDoc(at('coach_evaluations/e'), stamped({ player_uid: 'adult' })),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

it('lets players read what is marked visible, and nothing else about them', async () => {
  const { uid } = await kit.signIn('player', inClub('lyon'));
  const store = (id: string, over: object) =>
    kit.backend.records.set(`coach_evaluations/${id}`, {
      club_id: 'lyon',
      player_uid: uid,
      created_at: new Date(),
      ...over,
    });
  // Two notes about the same player differ in the flag alone. The service must return exactly one
  // of them, since matching against an array also checks its length.
  store('shown', { notes: 'Continue', visible_to_player: true });
  store('private', { notes: 'Fragile', visible_to_player: false });

  expect(await coachEvaluationsService.listForPlayer(uid)).toMatchObject([{ notes: 'Continue' }]);
  // Firestore refuses a query as a whole when it could return a document that the caller may not
  // read; it doesn't filter. Asking by player alone would include the private note, so a query for
  // players has to ask for the visible ones itself.
  const ofPlayer = where('player_uid', '==', uid);
  expect(await allowed({ all: () => list('coach_evaluations', ofPlayer) })).toEqual([]);
});

it('reads marks back as they were given, also a small one that stands alone', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const given = { club_id: 'lyon', player_uid: 'adult', player_name: 'Léa', context: 'season' } as const;
  await coachEvaluationsService.create(uid, 'Zoé', { ...given, ratings: { overall: 2 }, notes: '   ' });
  const [read] = await coachEvaluationsService.listForClub('lyon', 1);
  expect(read).toMatchObject({ ratings: { overall: 4 }, notes: undefined, visible_to_player: false });
  // The second evaluation is made from the ratings just read, so a value that shifted on each trip
  // through the service would show up as two different numbers below. The stored evaluation `e` is
  // about the child and doesn't appear in the adult's list.
  await coachEvaluationsService.create(uid, 'Zoé', { ...given, ratings: read?.ratings ?? {} });
  expect((await coachEvaluationsService.listForPlayer('adult')).map(({ ratings }) => ratings.overall)).toEqual([4, 4]);
});

it('keeps the progress of a goal within 0 and 100, from the stored value', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  // A title made of a blank counts as missing.
  await expect(coachObjectivesService.create(uid, { club_id: 'lyon', scope: 'team', title: ' ' })).rejects.toThrow(
    'Indiquez un titre d’objectif.',
  );
  const id = await coachObjectivesService.create(uid, { club_id: 'lyon', scope: 'team', title: 'Top 3', progress: 85 });
  const [coach, colleague] = [kit, await kit.phone('coach', inClub('lyon'))];
  // The new value is computed from the stored one. Two phones add 10 to 85 at the same time: 85 +
  // 10 + 10 = 105, which is held at 100. If both started from the 85 they had seen, the goal would
  // end at 95.
  const add = () => coachObjectivesService.setProgress(id, stored => stored + 10);
  await Promise.all([add(), colleague.run(add)]);
  expect(coach.storedIn('coach_season_objectives')).toContainEqual(expect.objectContaining({ progress: 100 }));
  expect((await coachObjectivesService.listForClub('lyon'))[0]).toMatchObject({ id, progress: 100 });
});

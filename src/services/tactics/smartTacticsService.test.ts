/*
 * Drives the tactics services through a test kit whose server function is scripted by the shared
 * variable `answer`. Each test that prepares a match has to set `answer` first, since the function
 * calls whatever it holds at that moment. The tests that store records also set up the club "lyon"
 * and sign a coach in before writing. Results are then read back through the services or straight
 * from the kit's storage, and the kit's clock is moved on where the order of two records matters.
 */
import { inClub, storeClub } from '@tests/clubs';
import { eventOf, storeEvent } from '@tests/events';
import { storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { FunctionError } from '../../../backend/server/index.ts';
import { matchTalkService } from './matchTalkService';
import { smartTacticsService as service } from './smartTacticsService';
import { tacticalShareService } from './tacticalShareService';

/** What the server answers to a request for a match preparation; a `FunctionError` makes it fail. */
let answer: (request?: unknown) => unknown;
/**
 * The arrow looks `answer` up at each call. Handing over the variable itself would fix the
 * undefined value it has here.
 */
const kit = startKit({ functions: { 'europe-west1': { smartTacticsMatchPrep: request => answer(request) } } });

/**
 * Nine members, fewer than an eleven, so the local preparation starts them all. That tells its
 * eleven apart from a server's eleven of eight.
 */
const POSITIONS = [
  'Gardien',
  'Défenseur',
  'Défenseur',
  'Défenseur',
  'Milieu',
  'Milieu',
  'Milieu',
  'Attaquant',
  'Attaquant',
];
/**
 * The uid comes after the spread so that it replaces the one from `userOf`.
 */
const members = POSITIONS.map((position, index) => ({
  ...userOf('player', { display_name: `P${index}`, profile: { position } }),
  uid: `p${index}`,
}));
const uids = members.map(({ uid }) => uid);
/**
 * No events means no earlier results of the opponent.
 */
const prepare = () => service.prepareMatchWithAi({ club_id: 'lyon', members, events: [] });

// Eight uids are just enough. The repeated ones shrink to two and the strangers to none, so all
// nine local starters return while the valid 4-3-3 stays. 4-4-3 adds up to eleven beside the
// goalkeeper, so both the formation and its eight members are refused.
test.each([
  ['eight members in a playable formation', uids.slice(1), '4-3-3', uids.slice(1), '4-3-3'],
  ['the same member again and again', [...Array.from({ length: 9 }, () => 'p1'), 'p2'], '4-3-3', uids, '4-3-3'],
  ['strangers', Array.from({ length: 11 }, (_, index) => `x${index}`), '4-3-3', uids, '4-3-3'],
  ['a formation of twelve', uids.slice(1), '4-4-3', uids, '4-4-2'],
])('an eleven of %s', async (_, starting_xi_uids, formation_recommendation, expected, formation) => {
  await kit.signIn('coach', inClub('lyon'));
  answer = () => ({ starting_xi_uids, formation_recommendation, briefing_fr: 'Jouez haut.' });
  const prep = await prepare();
  expect(prep).toMatchObject({ source: 'mistral', briefing_fr: 'Jouez haut.', formation_recommendation: formation });
  // Sorted on both sides, because the starters come back in the order of the formation's lines and
  // this test is about who they are.
  expect([...prep.starting_xi_uids].sort()).toEqual([...expected].sort());
  // The form summary is added to the suggestions, and no text may appear twice.
  expect(new Set(prep.tactical_suggestions).size).toBe(prep.tactical_suggestions.length);
});

test('the outside model learns no player’s name, and the coach reads them in its answer', async () => {
  await kit.signIn('coach', inClub('lyon'));
  let asked = '';
  answer = request => {
    // The whole request is searched as text, so a name would be noticed in any field, the coach's
    // notes included.
    asked = JSON.stringify(request);
    // Nine members are sent, so "Joueur 12" belongs to nobody and must come back unchanged. The
    // quotation marks check that the answer survives being serialised and parsed again.
    return { briefing_fr: 'Joueur 2 lance Joueur 12.', physical_alerts: ['Ménagez Joueur 9 : "fatigue".'] };
  };
  // Quotes would break a replacement made in raw JSON, and `$&` would be expanded by a replacement
  // given as a string.
  const squad = POSITIONS.map((position, index) => ({
    ...userOf('player', { display_name: `Élève${index} "Zou" $&`, profile: { position } }),
    uid: `p${index}`,
  }));
  const prep = await service.prepareMatchWithAi({ club_id: 'lyon', members: squad, events: [] });
  // Proves that the roster was sent under aliases. Without it the next check would also pass on an
  // empty request.
  expect(asked).toContain('Joueur 9');
  expect(asked).not.toContain('Élève');
  expect(prep).toMatchObject({
    briefing_fr: 'Élève1 "Zou" $& lance Joueur 12.',
    physical_alerts: ['Ménagez Élève8 "Zou" $& : "fatigue".'],
  });
});

test('a server that fails leaves the device’s own preparation, which says so', async () => {
  await kit.signIn('coach', inClub('lyon'));
  answer = () => {
    throw new FunctionError('UNAVAILABLE', 'out of order');
  };
  const prep = await prepare();
  expect(prep).toMatchObject({ source: 'local', fallback: true, starting_xi_uids: expect.arrayContaining(uids) });
  // The label comes first, then a blank line, then the untouched local briefing.
  expect(prep.briefing_fr).toMatch(/^Proposition sans IA · .+\n\nVous pouvez partir/);
});

test('a plan keeps its formation and players, and an invalid formation is refused', async () => {
  storeClub(kit, 'lyon');
  const coach = await kit.signIn('coach', inClub('lyon'));
  // An empty answer leaves each gap to the device, hence the 4-4-2 in the plan's title below.
  answer = () => ({});
  const plan = service.buildPlanFromPrep({ prep: await prepare(), members, club_id: 'lyon', created_by: coach.uid });
  const { id } = await service.savePlan(plan);
  const [stored] = await service.listPlans('lyon');
  expect(stored).toMatchObject({ id, title: 'XI IA · 4-4-2', board: { formation: '4-4-2', slots: plan.board.slots } });

  // 4-3-4 makes eleven beside the goalkeeper. The refusal must come before the write, so the
  // collection still holds the one earlier plan.
  const odd = { ...plan, board: { ...plan.board, formation: '4-3-4' } };
  await expect(service.savePlan(odd)).rejects.toThrow('Formation invalide');
  expect(kit.storedIn('smart_tactics_plans')).toHaveLength(1);
});

test('a tagged goal of a player also counts in the match, and a tag that can’t be stored is no tag', async () => {
  storeClub(kit, 'lyon');
  const coach = await kit.signIn('coach', inClub('lyon'));
  storeEvent(kit, 'derby', { organizer_uid: coach.uid, event_type: 'friendly' });
  const tag = {
    event_id: 'derby',
    club_id: 'lyon',
    minute: 12,
    created_by: coach.uid,
    player_uid: 'p8',
    player_name: 'P8',
  };
  // Both are needed for a tag to reach the match: the wish to copy it there and the user who does
  // it.
  const options = { sync_to_event: true, actor: storedUser(kit, coach) };
  await service.addLiveTag({ ...tag, ...options, kind: 'goal' });
  // Stored as a tag like the goal, but the match's own actions must keep the goal alone.
  await service.addLiveTag({ ...tag, ...options, kind: 'shot' });
  expect(kit.backend.records.get('team_events/derby')?.live_actions).toMatchObject([{ type: 'goal', minute: 12 }]);

  const kinds = async () => (await service.listLiveTags('derby', 'lyon', coach.uid)).map(({ kind }) => kind).sort();
  expect(await kinds()).toEqual(['goal', 'shot']);
  // Which of the two tags goes isn't checked, just that one is left.
  const [newest] = await service.listLiveTags('derby', 'lyon', coach.uid);
  await service.removeLiveTag(newest?.id ?? '');
  expect(await kinds()).toHaveLength(1);

  // From here writes to the tags fail, and the error has to reach the caller instead of a tag that
  // exists nowhere.
  kit.failWrite('smart_tactics_live_tags');
  await expect(service.addLiveTag({ ...tag, kind: 'goal' })).rejects.toThrow();
});

test('a report is found by its match, newest first', async () => {
  storeClub(kit, 'lyon');
  const coach = await kit.signIn('coach', inClub('lyon'));
  const event = eventOf({ live_state: { opponent_name: 'Brest' } });
  for (const phase of ['pre', 'half'] as const) {
    await service.persistReport(service.generateReport(event, phase, coach.uid, members));
    // Without a step of the clock both reports could carry the same time, and their order would
    // prove nothing.
    kit.passTime(1000);
  }
  const titles = (await service.listReports(event)).map(({ title }) => title);
  expect(titles).toEqual(['Mi-temps · Brest', 'Pré-match · Brest']);
});

test('a talk is stored once, however often it is saved, and without clips that nobody has checked', async () => {
  storeClub(kit, 'lyon');
  const coach = await kit.signIn('coach', inClub('lyon'));
  // The coach's approval alone isn't enough: with `analysis_verified` false the clip must be gone
  // from the stored talk.
  const clip = { id: 'c', coach_approved: true, analysis_verified: false };
  const first = await matchTalkService.upsert({
    ...matchTalkService.createEmpty('derby', coach.uid, 'lyon'),
    clips: [clip],
  });
  // The earlier version goes in as the second argument, and the save must land on the same record,
  // as the count and the id show.
  await matchTalkService.upsert({ ...first, match_objective: 'Gagner' }, first);
  expect(kit.storedIn('match_talk_briefs')).toHaveLength(1);
  const found = await matchTalkService.getForEvent({ id: 'derby', club_id: 'lyon' });
  expect(found).toMatchObject({ id: first.id, match_objective: 'Gagner', clips: [] });
});

test('a player reads the newest instructions of the present club', async () => {
  storeClub(kit, 'lyon');
  const player = await kit.person('player', inClub('lyon'));
  const coach = await kit.signIn('coach', inClub('lyon'));
  const share = { author_uid: coach.uid, club_id: 'lyon', audience: 'player' as const };
  for (const title of ['Pressing', 'Corners']) {
    // The player is named twice and must be stored once.
    await tacticalShareService.publish({ ...share, title, recipient_uids: [player.uid, player.uid] });
    kit.passTime(1000);
  }
  // The reading is done as the player, not as the coach who published.
  await kit.signIn(player);
  // A limit of 1 leaves room for the newest alone, so "Pressing" must be missing.
  const shares = await tacticalShareService.listForPlayer(player.uid, 'lyon', 1);
  expect(shares).toMatchObject([{ title: 'Corners', recipient_uids: [player.uid] }]);
});

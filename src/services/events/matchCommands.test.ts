/*
 * Runs the match commands of the events service against the test kit's backend, then reads the
 * stored event `e` back to see what they left. The setup signs in a coach and stores a friendly as
 * `e` before each test, so a test that needs another kind of event or another start stores `e`
 * again itself. Two situations keep returning: two phones that write at once, where both
 * contributions must end up in the record, and a write whose answer is lost, where the retry must
 * not count a second time.
 */
import { inClub } from '@tests/clubs';
import { actorOf, inMinutes, storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { loseNextAnswer } from '@tests/requests';
import type { LiveActionKind } from '@/core/records/eventMatch';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import type { TeamEventActor } from './eventAccess';
import { teamEventsService as service } from './teamEventsService';

const kit = startKit();
/**
 * Read anew at each call, because a record fetched once would not show what a later command
 * stores.
 */
const event = () => kit.backend.records.get('team_events/e');
/**
 * The uid doubles as the name, which is why the line that an import creates for `zoe` is also
 * called `zoe`.
 */
const action = (type: LiveActionKind, player_uid = 'lea') => ({
  type,
  player_uid,
  player_name: player_uid,
  minute: 12,
});

let actor: TeamEventActor;
afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(); // the client reports every write that is overtaken
  actor = actorOf(kit, await kit.signIn('coach', inClub('lyon')));
  storeEvent(kit, 'e', { event_type: 'friendly' });
});

// A goal moves only the status `scheduled` on to `live`, so a goal noted at half-time leaves
// `halftime` alone and turns 1–2 into 2–2. An assist is appended without writing any state, so the
// last row still has none.
it.each([
  ['goal', undefined, { status: 'live', home_score: 1, away_score: 0 }],
  ['goal', { status: 'halftime', home_score: 1, away_score: 2 }, { status: 'halftime', home_score: 2, away_score: 2 }],
  ['assist', undefined, undefined],
] as const)('a live %s takes the state %j to %j', async (type, before, after) => {
  kit.backend.records.update('team_events/e', { live_state: before });
  await service.addLiveAction('e', action(type), actor);
  expect(event()?.live_state).toEqual(after);
  expect(event()?.live_actions).toEqual([
    { ...action(type), id: expect.stringMatching(/^live_\d+$/), created_at: expect.any(Date) },
  ]);
});

// The order of the three writes is open, but the result isn't: each goal adds one to the stored
// home score, 0 + 1 + 1 = 2, and the away patch replaces only its own field. Whichever goal comes
// first makes the match live.
it('loses nothing of what two phones score at once', async () => {
  const assistant = await kit.phone('club', inClub('lyon'));
  await Promise.all([
    service.addLiveAction('e', action('goal'), actor),
    assistant.run(() => service.addLiveAction('e', action('goal', 'zoe'), actorOf(kit, assistant))),
    assistant.run(() => service.updateMatchLiveState('e', { away_score: 1 }, actorOf(kit, assistant))),
  ]);
  expect(event()?.live_actions).toHaveLength(2);
  expect(event()?.live_state).toEqual({ status: 'live', home_score: 2, away_score: 1 });
}, 30_000);

it('counts a goal once when the answer to its write is lost', async () => {
  const answer = loseNextAnswer();
  await service.addLiveAction('e', action('goal'), actor);
  // `isLost` proves that the fault really struck; without it the test would also pass when no
  // retry took place. The retry finds the entry with its own id, type and player, and writes
  // nothing.
  expect([answer.isLost, event()?.live_state]).toMatchObject([true, { home_score: 1 }]);
}, 30_000);

it('adds up what two people score with "+" and "−", once each, though an answer is lost', async () => {
  const assistant = await kit.phone('club', inClub('lyon'));
  const plus = (who: TeamEventActor) => service.changeScore('e', 'home', 1, who);
  // Each call draws its own change id before it writes, so two taps with the same content count as
  // two, while a retry of one tap finds its id in `score_changes` and stops.
  await Promise.all([plus(actor), assistant.run(() => plus(actorOf(kit, assistant)))]);
  expect(event()?.live_state).toMatchObject({ status: 'live', home_score: 2, away_score: 0 });
  const answer = loseNextAnswer();
  await plus(actor);
  expect([answer.isLost, event()?.live_state]).toMatchObject([true, { home_score: 3 }]);
  // Nothing has been scored away, so 0 − 1 is held at 0 instead of being stored as a negative
  // score.
  await service.changeScore('e', 'away', -1, actor);
  expect(event()?.live_state).toMatchObject({ home_score: 3, away_score: 0 });
}, 30_000);

// The kick-off was 20 minutes ago and no state is stored, so the status comes from the clock.
// Filling the gaps with a plain `scheduled` would set a running match back as soon as its minute
// is saved.
it('keeps a match live when the first thing stored is its minute', async () => {
  storeEvent(kit, 'e', { event_type: 'friendly', starts_at: inMinutes(-20) });
  await service.updateMatchLiveState('e', { minute: 20, opponent_name: 'Nice' }, actor);
  expect(event()?.live_state).toMatchObject({ status: 'live', minute: 20, opponent_name: 'Nice' });
});

it('adds up what two phones add to a line, once each, though an answer is lost', async () => {
  // Has to be a function of the stored line: two phones that both sent a fixed `goals: 1` would
  // end at 1, whereas here the write that loses the race is computed again from the other's result
  // and reaches 2.
  const scored = (stored?: { goals?: number }) => ({ goals: (stored?.goals ?? 0) + 1 });
  const assistant = await kit.phone('club', inClub('lyon'));
  const goals = () => Object(event()?.player_match_stats).lea.goals;
  await Promise.all([
    service.updatePlayerMatchStat('e', 'lea', scored, actor),
    assistant.run(() => service.updatePlayerMatchStat('e', 'lea', scored, actorOf(kit, assistant))),
  ]);
  expect(goals()).toBe(2);
  const answer = loseNextAnswer();
  await service.updatePlayerMatchStat('e', 'lea', scored, actor);
  expect([answer.isLost, goals()]).toEqual([true, 3]);
}, 30_000);

it('patches the state and a line of the sheet, leaving out what is absent and refusing what is no count', async () => {
  // The undefined status is stripped before the merge; otherwise it would overwrite the
  // `scheduled` that the state already has.
  await service.updateMatchLiveState('e', { minute: 7, status: undefined }, actor);
  // The uid of the line is set after the patch is spread, so a patch can't turn Léa's line into
  // Zoé's.
  await service.updatePlayerMatchStat('e', 'lea', { goals: 1, uid: 'zoe' }, actor);
  // A fraction such as 7.5 passes, since a number only has to be finite and not negative. The
  // absent `goals` leaves the stored 1 in place.
  await service.updatePlayerMatchStat('e', 'lea', { rating: 7.5, goals: undefined }, actor);
  await expect(service.updateMatchLiveState('e', { home_score: Number.NaN }, actor)).rejects.toThrow(
    'Valeur invalide.',
  );
  await expect(service.updatePlayerMatchStat('e', 'lea', { goals: -1 }, actor)).rejects.toThrow('Valeur invalide.');
  expect(event()?.live_state).toEqual({ status: 'scheduled', home_score: 0, away_score: 0, minute: 7 });
  // The change ids are random, so they are checked apart from the line. There are two, one for
  // each accepted patch; the refused `goals: -1` threw before it could leave one.
  const { changes, ...line } = Object(event()?.player_match_stats).lea;
  expect([line, changes]).toEqual([
    { uid: 'lea', player_name: 'Joueur', goals: 1, rating: 7.5 },
    [expect.any(String), expect.any(String)],
  ]);
});

it('imports each live action once, on top of what was typed', async () => {
  const load = () => service.importLiveStatsToMatchSheet('e', actor);
  await expect(load()).rejects.toThrow('Aucune action live à importer.');
  await service.updatePlayerMatchStat('e', 'lea', { player_name: 'Léa', goals: 1 }, actor);
  await service.addLiveAction('e', action('goal'), actor);
  await service.addLiveAction('e', action('sub_in', 'zoe'), actor);
  // The import that comes second starts after the two actions already counted as imported and adds
  // nothing. The later card is the third action, so the last import takes only that one.
  await Promise.all([load(), load()]);
  await service.addLiveAction('e', action('yellow_card'), actor);
  await load();
  // Léa has 1 typed goal and 1 from the action, and keeps her typed name. Coming on has no
  // counter, so Zoé gets a bare line. `changes` holds one id because only the typed patch records
  // one.
  expect(event()?.player_match_stats).toEqual({
    lea: { uid: 'lea', player_name: 'Léa', goals: 2, yellow_cards: 1, changes: [expect.any(String)] },
    zoe: { uid: 'zoe', player_name: 'zoe' },
  });
}, 30_000);

it('takes an action back with its goal, from the sheet too if it is there, and once', async () => {
  const scored = () => teamEventFromFirestore('e', event() ?? {});
  const remove = (place: number) => {
    const action = scored().live_actions?.[place];
    if (!action) throw new Error('No such action.');
    return service.removeLiveAction('e', action, actor);
  };
  // One after the other, because the places matter below: the goal must be at 0 and the card at 1
  // when the import marks two actions as taken over. The goal added afterwards is at 2, not yet on
  // the sheet.
  for (const type of ['goal', 'yellow_card'] as const) await service.addLiveAction('e', action(type), actor);
  await service.importLiveStatsToMatchSheet('e', actor);
  await service.addLiveAction('e', action('goal'), actor);
  const answer = loseNextAnswer();
  await remove(0);
  expect(answer.isLost).toBe(true);
  // Place 0 is below the import mark of 2, so the goal leaves the sheet as well, 1 − 1 = 0, and
  // the score drops from 2 to 1. The retry no longer finds the action, so it can't take the second
  // goal too.
  expect(scored()).toMatchObject({
    live_state: { home_score: 1 },
    live_actions: [{ type: 'yellow_card' }, { type: 'goal' }],
    player_match_stats: { lea: { goals: 0, yellow_cards: 1 } },
  });
  // The removal lowered the mark from 2 to 1, so this import skips the card and adds the remaining
  // goal. With the mark still at 2, that goal would never reach the sheet.
  await service.importLiveStatsToMatchSheet('e', actor);
  expect(scored().player_match_stats).toMatchObject({ lea: { goals: 1, yellow_cards: 1 } });
}, 30_000);

it('ends a match with its score, a training with its hour, and no meeting', async () => {
  kit.setTime(new Date());
  const ends_at = inMinutes(30);
  const live_state = { status: 'live', home_score: 2, away_score: 1 };
  const finished = { status: 'finished', home_score: 0, away_score: 0 };
  const ended = async (over: object) => {
    storeEvent(kit, 'e', { live_state, ...over });
    await service.endSession('e', actor);
    return [event()?.live_state, event()?.ends_at];
  };
  expect(await ended({ event_type: 'friendly' })).toEqual([{ ...live_state, status: 'finished' }, undefined]);
  // Outside a match the score is reset to 0–0, whatever was stored, and an end that is already set
  // stays. Only an event without one gets the present time, as the next case shows.
  expect(await ended({ ends_at })).toEqual([finished, ends_at]);
  expect(await ended({ event_type: 'other' })).toEqual([finished, expect.any(Date)]);
  await expect(ended({ event_type: 'meeting' })).rejects.toThrow('Type d’événement non pris en charge.');
});

it('keeps a plan and tasks, and clears the plan', async () => {
  const task = { id: 'balls', kind: 'equipment' as const, label: 'Ballons', assignee_uids: ['lea'], done: false };
  const add = (id: string) => service.updateEventTasks('e', tasks => [...tasks, { ...task, id }], actor);
  // Both additions start from the stored list, so neither drops the other's task. Their order is
  // open, hence `arrayContaining` below.
  await Promise.all([add('balls'), add('bibs')]);
  await service.updateSessionPlan('e', { focus: ' Pressing ', notes: ' ' }, actor);
  expect(event()).toMatchObject({
    event_tasks: expect.arrayContaining([task, { ...task, id: 'bibs' }]),
    session_plan: { focus: 'Pressing', notes: null, duration_min: null, objective_ids: [] },
  });
  // Without a plan the command stores null before it compares anything, so clearing needs no
  // `seen` and isn't refused as overtaken.
  await service.updateSessionPlan('e', undefined, actor);
  expect(event()?.session_plan).toBeNull();
});

// The line-up itself is stored in both cases; only the journal differs. A match an hour ahead
// leaves no entry, one that started three hours ago leaves one for the player in the line-up.
it.each([
  [60, 0],
  [-180, 1],
])('a line-up for a match that starts in %d minutes leaves %d entries in the journals', async (minutes, entries) => {
  const { uid } = await kit.person('player');
  storeEvent(kit, 'e', { event_type: 'competition', starts_at: inMinutes(minutes), invitee_uids: [uid] });
  const slots = [{ uid, display_name: 'Léa', role: 'starter' as const, position_label: undefined }];
  await service.saveLineup('e', { formation: '4-3-3', slots }, actor);
  expect(event()?.lineup).toEqual({ formation: '4-3-3', slots });
  expect(kit.backend.records.list('player_activities')).toHaveLength(entries);
});

it('replaces the line-up that was seen, and no newer one', async () => {
  const lineup = (formation: string) => ({ formation, slots: [] });
  await service.saveLineup('e', lineup('4-3-3'), actor);
  // This save names no line-up it was made from, yet 4-3-3 is stored by now. The error carries the
  // stored one as `newer`.
  await expect(service.saveLineup('e', lineup('3-5-2'), actor)).rejects.toMatchObject({ newer: lineup('4-3-3') });
  const answer = loseNextAnswer();
  // On the retry 4-4-2 is already stored, which is no longer the `seen` 4-3-3. It passes because a
  // stored line-up equal to the one being saved is accepted too.
  await service.saveLineup('e', lineup('4-4-2'), actor, lineup('4-3-3'));
  expect([answer.isLost, event()?.lineup]).toEqual([true, lineup('4-4-2')]);
}, 30_000);

/*
 * Follows match figures from the sheet or the live actions of an event into `season_stats` on the
 * players' profiles. Closing a report applies them by itself and turns a failed write into a
 * console warning, while the apply commands, called directly, reject with a message. The tests
 * therefore watch the warning spy in the first case and the rejection in the second. The setup
 * signs in a coach and renews the spy before each test; each test then stores its own match as
 * `e`.
 */
import { inClub } from '@tests/clubs';
import { actorOf, storeEvent } from '@tests/events';
import { type Person, startKit } from '@tests/kit';
import { toMap } from '@/core/records/read';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import type { TeamEventActor } from './eventAccess';
import { manageEvent } from './eventRecords';
import { teamEventsService as service } from './teamEventsService';

const kit = startKit();
const event = () => kit.backend.records.get('team_events/e');
const profileOf = ({ uid }: Person) => toMap(kit.backend.records.get(`users/${uid}`)?.profile);
const totalsOf = (person: Person) => profileOf(person).season_stats;
const sheetOf = (people: Person[], line: PlainRecord) => Object.fromEntries(people.map(({ uid }) => [uid, line]));
/**
 * Finalised unless told otherwise: `over` is spread last, so a null there gives a report that is
 * still open and can be closed by the test.
 */
const storeMatch = (over: PlainRecord) =>
  storeEvent(kit, 'e', { event_type: 'friendly', match_report_finalized_at: new Date(), ...over });

const APPLIED = 'Les stats ont déjà été appliquées pour cet événement.';

let coach: Person;
let actor: TeamEventActor;
let warn: jest.SpyInstance;
afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
  coach = await kit.signIn('coach', inClub('lyon'));
  actor = actorOf(kit, coach);
});

it('a report doesn’t lock out what its device has changed just before', async () => {
  storeMatch({ match_report_finalized_at: null });
  // The change waits 100 ms inside its callback, so the report is closed while this write is still
  // under way. The final score and the finalised date must both be in the record afterwards.
  const whistle = manageEvent('e', actor, async () => {
    await new Promise(resolve => setTimeout(resolve, 100));
    return { live_state: { status: 'finished', home_score: 1, away_score: 0 } };
  });
  await Promise.all([whistle, service.setMatchReportFinalized('e', true, actor)]);
  expect(event()).toMatchObject({
    live_state: { status: 'finished' },
    match_report_finalized_at: expect.anything(),
  });
});

it('adds a finalised sheet to a whole squad, to players only, and never again', async () => {
  const veteran = await kit.person('player', { profile: { bio: 'Capitaine', season_stats: { matches: 9, goals: 4 } } });
  const squad = await Promise.all(Array.from({ length: 24 }, () => kit.person('player')));
  // Three kinds of line in one sheet: players, a coach, who has no season totals to raise, and
  // `gone`, a uid without an account, which must not stop the others from being credited.
  const lines = { ...sheetOf([veteran, coach], { goals: 2, assists: 1 }), ...sheetOf(squad, {}), gone: { goals: 1 } };
  storeMatch({
    match_report_finalized_at: null,
    player_match_stats: lines,
    invitee_uids: [veteran.uid],
    attendance_marks: { [veteran.uid]: 'present' },
  });
  await service.setMatchReportFinalized('e', true, actor);
  await service.setMatchReportFinalized('e', false, actor);
  // Closing an unchanged report again credits only the difference from what was credited before,
  // which is zero here, so the veteran stays at 10 matches and doesn't reach 11.
  await service.setMatchReportFinalized('e', true, actor);
  await expect(service.applyPlayerMatchStatsToSeason('e', actor)).rejects.toThrow(APPLIED);
  // 9 + 1 matches, 4 + 2 goals, and the assists that were missing count as 0 before 1 is added.
  // The whole profile is compared, so a write that dropped the bio would show.
  expect(profileOf(veteran)).toEqual({
    age: 26,
    bio: 'Capitaine',
    season_stats: { matches: 10, goals: 6, assists: 1 },
  });
  expect(squad.map(totalsOf)).toEqual(squad.map(() => ({ matches: 1, goals: 0, assists: 0 })));
  expect(kit.backend.records.get(`user_cards/${veteran.uid}`)?.profile).toEqual(profileOf(veteran));
  expect(totalsOf(coach)).toBeUndefined();
  // The match needs the array to have exactly one entry: the veteran, who was invited and marked
  // present. The 24 others have lines on the sheet but leave nothing in the journal.
  expect(kit.backend.records.list('player_activities')).toMatchObject([
    { data: { player_uid: veteran.uid, goals: 2 } },
  ]);
  // Closing a report doesn't reject when the totals can't be written, so a warning would be the
  // only trace of a failure.
  expect(warn).not.toHaveBeenCalled();
});

it('counts a match once when two phones apply it at once, beside another match of the same player', async () => {
  const [player, office] = [await kit.person('player'), await kit.phone('club', inClub('lyon'))];
  const player_match_stats = sheetOf([player], { goals: 1 });
  storeMatch({ player_match_stats });
  storeEvent(kit, 'other', { event_type: 'friendly', match_report_finalized_at: new Date(), player_match_stats });
  // `allSettled`, since one of the two calls for `e` has to fail, and which one is open. The call
  // for `other` writes to the same player at the same time and must neither be refused nor
  // overwrite the first goal: 1 + 1 = 2.
  const outcomes = await Promise.allSettled([
    service.applyPlayerMatchStatsToSeason('e', actor),
    office.run(() => service.applyPlayerMatchStatsToSeason('e', actorOf(kit, office))),
    office.run(() => service.applyPlayerMatchStatsToSeason('other', actorOf(kit, office))),
  ]);
  expect(outcomes.flatMap(outcome => (outcome.status === 'rejected' ? [outcome.reason.message] : []))).toEqual([
    APPLIED,
  ]);
  expect(totalsOf(player)).toEqual({ matches: 2, goals: 2, assists: 0 });
}, 30_000);

it('corrects the totals when a corrected report is closed again', async () => {
  const [scorer, other, late] = [await kit.person('player'), await kit.person('player'), await kit.person('player')];
  storeMatch({ match_report_finalized_at: null, player_match_stats: sheetOf([scorer, other], { goals: 2 }) });
  await service.setMatchReportFinalized('e', true, actor);
  await service.setMatchReportFinalized('e', false, actor);
  await service.updatePlayerMatchStat('e', scorer.uid, { goals: 1, assists: 1 }, actor);
  await service.updatePlayerMatchStat('e', late.uid, { assists: 1 }, actor);
  expect(await service.setMatchReportFinalized('e', true, actor)).toBe(true);
  // The scorer had 2 goals credited and the sheet now says 1 goal and 1 assist, so the correction
  // is −1 and +1, with no further match. The latecomer has no earlier credit and gets the full
  // line, match included.
  expect([scorer, other, late].map(totalsOf)).toEqual([
    { matches: 1, goals: 1, assists: 1 },
    { matches: 1, goals: 2, assists: 0 },
    { matches: 1, goals: 0, assists: 1 },
  ]);
  expect(kit.backend.records.get(`user_cards/${scorer.uid}`)?.profile).toEqual(profileOf(scorer));
});

it('closes a training’s report without counting a match', async () => {
  const player = await kit.person('player');
  storeMatch({ event_type: 'training', match_report_finalized_at: null, player_match_stats: sheetOf([player], {}) });
  // The result tells whether totals were applied, not whether the report was closed: it is false
  // here although the date is stored.
  expect(await service.setMatchReportFinalized('e', true, actor)).toBe(false);
  expect([totalsOf(player), event()?.match_report_finalized_at]).toEqual([undefined, expect.any(Date)]);
  await expect(service.applyPlayerMatchStatsToSeason('e', actor)).rejects.toThrow('Seuls les matchs comptent');
});

it('changes nobody when one write fails, so that a second try is right', async () => {
  const players = [await kit.person('player'), await kit.person('player')];
  storeMatch({ match_report_finalized_at: null, player_match_stats: sheetOf(players, { assists: 1 }) });
  // Only the second player's record fails, yet the first must stay untouched as well. Had the
  // first been credited alone, the second try would count that match twice or leave the other out.
  kit.failWrite(`users/${players[1]?.uid}`);
  await service.setMatchReportFinalized('e', true, actor);
  expect(warn).toHaveBeenCalledWith('[teamEvents] applyPlayerMatchStatsToSeason auto:', expect.any(Error));
  // `stats_applied_at` must be unset too, or the direct call below would be refused as already
  // applied.
  expect([...players.map(totalsOf), event()?.stats_applied_at]).toEqual([undefined, undefined, undefined]);
  kit.repair();
  await service.applyPlayerMatchStatsToSeason('e', actor);
  expect(players.map(totalsOf)).toEqual(players.map(() => ({ matches: 1, goals: 0, assists: 1 })));
});

it.each(['applyPlayerMatchStatsToSeason', 'applyLiveStatsToPlayers'] as const)(
  '%s takes the live actions of a match without a sheet',
  async command => {
    const [scorer, booked] = [await kit.person('player'), await kit.person('player')];
    const by = ({ uid }: Person, ...types: string[]) => types.map(type => ({ type, player_uid: uid }));
    // The booked player has neither goal nor assist but appears in an action, which is enough to
    // count as having played: 1 match, 0 and 0.
    storeMatch({ live_actions: [...by(scorer, 'goal', 'assist', 'goal'), ...by(booked, 'yellow_card')] });
    await service[command]('e', actor);
    expect([scorer, booked].map(totalsOf)).toEqual([
      { matches: 1, goals: 2, assists: 1 },
      { matches: 1, goals: 0, assists: 0 },
    ]);
  },
);

// The last two rows settle the order of the checks: both matches are already applied, but the one
// without actions is told about the missing actions first.
it.each<['applyPlayerMatchStatsToSeason' | 'applyLiveStatsToPlayers', PlainRecord, string]>([
  ['applyPlayerMatchStatsToSeason', { match_report_finalized_at: null }, 'Validez d’abord le rapport de match'],
  ['applyPlayerMatchStatsToSeason', {}, 'Aucune feuille de match à appliquer.'],
  ['applyLiveStatsToPlayers', { stats_applied_at: new Date() }, 'Aucune action live à enregistrer.'],
  ['applyLiveStatsToPlayers', { stats_applied_at: new Date(), live_actions: [{ type: 'goal' }] }, APPLIED],
])('%s refuses %j', async (command, over, text) => {
  storeMatch(over);
  await expect(service[command]('e', actor)).rejects.toThrow(text);
});

it.each([
  ['a player', 'player', {}],
  ['a coach whom nobody has checked', 'coach', { is_verified: false }],
] as const)('leaves the totals to others when the organizer is %s', async (_, role, over) => {
  const organizer = await kit.phone(role, over);
  // In the first row the organizer is also the scorer, so a successful call would raise the
  // caller's own totals.
  const player = role === 'player' ? organizer : await kit.person('player');
  storeMatch({ organizer_uid: organizer.uid, player_match_stats: sheetOf([player], { goals: 3 }) });
  const attempt = organizer.run(() => service.applyPlayerMatchStatsToSeason('e', actorOf(kit, organizer)));
  await expect(attempt).rejects.toThrow('Seul un membre vérifié du staff');
  // Succeeds only if the refused attempt left no mark on the event; otherwise this call would
  // reject as already applied. The 3 goals then come from this call alone.
  await service.applyPlayerMatchStatsToSeason('e', actor);
  expect(totalsOf(player)).toMatchObject({ goals: 3 });
});

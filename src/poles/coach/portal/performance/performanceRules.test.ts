/*
 * Tests the pure rules of the performance chapter: load, access to records and timeline. Events
 * are placed in days around a fixed NOON, which is also handed to the load rule as the present, so
 * the results don't depend on the clock.
 */
import { eventOf, inMinutes } from '@tests/events';
import { userOf } from '@tests/people';
import { coachEvaluationFromFirestore } from '@/core/records/coachEvaluation';
import { privacyGrantFromFirestore } from '@/core/records/privacyGrant';
import { canReadInjuries, checkinLabel, loadSignalsOf, mergeEvents, timelineOf } from './performanceRules';

const NOON = new Date('2026-03-14T12:00:00Z');
const LEA = { uid: 'lea', display_name: 'Léa' };
/**
 * Days may be negative or broken: -2.5 is 3600 minutes before NOON. What is passed as stored wins
 * over the defaults, and the id joins type and day, so two events of one type on one day would
 * share it.
 */
const at = (days: number, event_type: string, stored = {}) => ({
  ...eventOf({ event_type, title: event_type, starts_at: inMinutes(days * 24 * 60, NOON), ...stored }),
  id: `${event_type} ${days}`,
});
const played = (line: object) => ({ player_match_stats: { lea: line } });

test('the load counts the last seven days of the player, past matches included', () => {
  const events = [
    at(-9, 'friendly', played({ minutes_played: 90 })),
    at(-2.5, 'competition', played({ minutes_played: 60 })),
    at(-6, 'friendly', { invitee_uids: ['lea'] }),
    at(-1, 'training', { invitee_uids: ['lea'] }),
    at(-1, 'friendly', { invitee_uids: ['zoe'] }),
    at(1, 'friendly', { invitee_uids: ['lea'] }),
  ];
  // The friendly of six days ago counts through its invitation but adds no minutes, so two matches
  // give 60. The one nine days old, Zoé's and tomorrow's are left out. The latest match is 2.5
  // days old, rounded down to 2.
  expect(loadSignalsOf(LEA, events, { fatigue: 6 }, NOON)).toMatchObject({
    matchesLast7d: 2,
    minutesLast7d: 60,
    trainingsLast7d: 1,
    declaredFatigue: 6,
    daysSinceLastMatch: 2,
  });
  expect(loadSignalsOf(LEA, events.slice(0, 1), undefined, NOON)).toMatchObject({
    matchesLast7d: 0,
    daysSinceLastMatch: null,
    declaredFatigue: null,
  });
});

test('a check-in and the injuries stay closed without the player’s grant', () => {
  const coach = userOf('coach');
  const grant = (scope: string, over = {}) =>
    privacyGrantFromFirestore('g', { owner_uid: 'lea', grantee_uid: coach.uid, scope, ...over });
  const label = (scope: string, checkin?: object) => checkinLabel(coach, LEA, [grant(scope)], checkin);
  // The score goes before the fatigue and is rounded, 6.6 to 7.
  expect([label('all_personal', { wellness_score: 6.6 }), label('all_personal', { fatigue: 4 })]).toEqual([
    'Score 7',
    'Fatigue 4',
  ]);
  // A medical grant doesn't open a check-in, and a missing check-in reads the same as a closed
  // one.
  expect([label('all_medical', { fatigue: 4 }), label('all_personal')]).toEqual(['Confidentiel', 'Confidentiel']);
  expect(
    [grant('all_medical'), grant('all_personal'), grant('all_medical', { owner_uid: 'zoe' })].map(one =>
      canReadInjuries(coach, LEA, [one]),
    ),
  ).toEqual([true, false, false]);
});

test('the timeline joins marks and matches, the newest first', () => {
  const evaluation = (id: string, player_uid: string, overall?: number) =>
    coachEvaluationFromFirestore(id, { player_uid, created_at: NOON, ratings: { overall }, ratings_max: 10 });
  const match = at(-2, 'Derby', { event_type: 'friendly', ...played({ goals: 2, rating: 7 }) });
  // The Derby is in both lists but must come out once. The training has no line for Léa and stays
  // out of the timeline.
  const events = mergeEvents([match, at(-3, 'friendly', played({}))], [match, at(-1, 'training')]);
  const labels = timelineOf(
    'lea',
    [evaluation('a', 'lea', 4), evaluation('b', 'zoe', 9), evaluation('c', 'lea')],
    events,
  );
  expect(labels.map(({ label }) => label)).toEqual([
    'Éval 4/10',
    'Éval coach',
    'Derby: 2B · note 7',
    'friendly: 0B · note —',
  ]);
});

/*
 * Pins down how answers, the clock and stored match data turn into counts, statuses, scores and
 * hubs. Events come from a shared fixture, and each case states the fields its result turns on.
 * Time-based cases mostly pass a moment measured from one fixed kick-off, so they don't depend on
 * when the tests run.
 */
import { eventOf, inMinutes } from '@tests/events';
import {
  coachEventHubKind,
  countRsvpYes,
  estimateLiveMinute,
  getPendingInviteeUids,
  getPresentInviteeUids,
  inferMatchStatus,
  isCoachEventHubReady,
  resolveEventSessionStatus,
  resolveLiveState,
} from './eventRules';

/**
 * The explicit offset makes this the same instant in every time zone.
 */
const KICK_OFF = new Date('2026-05-09T15:00:00+02:00');
const after = (minutes: number) => inMinutes(minutes, KICK_OFF);
/**
 * `stored` is spread last, so a row can replace even the type, as the session table does.
 */
const match = (stored: object = {}) => eventOf({ event_type: 'friendly', starts_at: KICK_OFF, ...stored });

it('counts whoever comes, but lists as present only the invited who come on time', () => {
  const rsvps = { a: 'yes', b: 'late_unknown', c: 'maybe', d: 'pending', guest: 'yes' };
  // "e" has no entry in `rsvps` and so counts as pending; the lists below keep the order of
  // `invitee_uids`.
  const event = eventOf({ invitee_uids: ['e', 'a', 'b', 'c', 'd'], rsvps });
  // "a", "b" (late) and the uninvited "guest" make 3; "maybe" doesn't count.
  expect(countRsvpYes(event)).toBe(3);
  expect(getPresentInviteeUids(event)).toEqual(['a']);
  expect(getPendingInviteeUids(event)).toEqual(['e', 'd']);
});

// Without `ends_at` a match is live through minute 120. A stored half-time or live status holds it
// open longer, half-time up to minute 480, but a finalized report ends it at any time, even before
// kick-off.
it.each([
  [-20, {}, 'scheduled'],
  [0, {}, 'live'],
  [120, {}, 'live'],
  [121, {}, 'finished'],
  [61, { ends_at: after(60) }, 'finished'],
  [-600, { match_report_finalized_at: KICK_OFF }, 'finished'],
  [470, { match_report_finalized_at: KICK_OFF, live_state: { status: 'halftime' } }, 'finished'],
  [480, { live_state: { status: 'halftime' } }, 'halftime'],
  [481, { live_state: { status: 'halftime' } }, 'finished'],
  [600, { live_state: { status: 'live' }, ends_at: after(900) }, 'live'],
])('%d minutes after the start, a match with %j is %s', (minutes, stored, status) => {
  expect(inferMatchStatus(match(stored), after(minutes))).toBe(status);
});

// Sessions have no half-time, so a paused match is still "in_progress".
it.each([
  ['friendly', 100, {}, 'in_progress'],
  ['competition', 400, { live_state: { status: 'halftime' } }, 'in_progress'],
  ['training', 100, {}, 'finished'],
  ['other', 90, {}, 'in_progress'],
  ['training', 10, { live_state: { status: 'finished' } }, 'finished'],
  ['training', -1, {}, 'scheduled'],
  ['meeting', 10, {}, 'in_progress'],
])('the session of a %s after %d minutes with %j is %s', (event_type, minutes, stored, status) => {
  expect(resolveEventSessionStatus(match({ event_type, ...stored }), after(minutes))).toBe(status);
});

it('holds the minute of play between 0 and 120, unless the staff gave one', () => {
  // 10.9 is rounded down to 10; -5 and 999 are clamped.
  expect([-5, 10.9, 999].map(minutes => estimateLiveMinute(match(), after(minutes)))).toEqual([0, 10, 120]);
  // A stored 0 must win over the 30 of the clock, which `||` in place of `??` would break.
  expect(estimateLiveMinute(match({ live_state: { minute: 0 } }), after(30))).toBe(0);
});

describe('the scoreboard', () => {
  const live_actions = ['goal', 'assist', 'goal', 'goal'].map(type => ({ type }));

  it('follows the clock and the actions where nothing is stored', () => {
    expect(resolveLiveState(match({ live_actions, club_name: 'FC Lyon' }), after(10))).toEqual({
      status: 'live',
      minute: 10,
      home_score: 3,
      away_score: 0,
      home_label: 'FC Lyon',
      opponent_name: 'Adversaire',
    });
  });

  // The higher of the stored score and the counted goals is shown: max(1, 3) = 3, max(4, 3) = 4.
  it.each([
    [1, 3],
    [4, 4],
  ])('shows a stored home score of %d beside three goals as %d', (home_score, shown) => {
    // No moment is passed, so the status follows the real clock and is left unchecked.
    const state = resolveLiveState(match({ live_actions, live_state: { status: 'live', home_score, away_score: 2 } }));
    expect(state).toMatchObject({ home_score: shown, away_score: 2, home_label: 'Karim' });
  });
});

// A team alone makes a training ready, but not an "other" event; an unknown type is never ready,
// even with invitees.
it.each([
  ['other', {}, 'meeting', false],
  ['other', { team_id: 'u13' }, 'meeting', false],
  ['other', { invitee_uids: ['a'] }, 'meeting', true],
  ['training', { team_id: 'u13' }, 'training', true],
  ['training', { team_id: 'u13', title: ' ' }, 'training', false],
  ['detection', { max_participants: 0, categories: ['U13'] }, 'detection', false],
  ['detection', { max_participants: 9 }, 'detection', false],
  ['detection', { max_participants: 9, categories: ['U13'] }, 'detection', true],
  ['tournament', {}, 'match', false],
  ['competition', { competition_fixture_id: 'day-1' }, 'match', true],
  ['gala', { invitee_uids: ['a'] }, 'fallback', false],
])('a %s with %j opens the hub %s, ready: %s', (event_type, stored, kind, isReady) => {
  const event = eventOf({ event_type, ...stored });
  expect([coachEventHubKind(event), isCoachEventHubReady(event)]).toEqual([kind, isReady]);
});

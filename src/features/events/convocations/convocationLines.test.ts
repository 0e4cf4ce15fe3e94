/*
 * Checks the score line and the standing line on sample events. The score line is given a fixed
 * time, so its results do not depend on when the tests run.
 */
import { eventOf, inMinutes } from '@tests/events';
import { inFrench } from '@tests/languages';
import { scoreLine, standingLine } from './convocationLines';

const at = new Date(2026, 2, 14, 15);
/**
 * The start is 25 minutes before the fixed time, which gives the 25' of the first case.
 */
const running = { starts_at: inMinutes(-25, at), club_name: 'FC Lyon' };
/**
 * Without a live_state, this one action is enough to give 1 — 0 after the match has ended; the
 * clock is gone because the event no longer runs.
 */
const goal = { id: 'live_1', type: 'goal', player_uid: 'ana', player_name: 'Ana', minute: 3, created_at: at };
/**
 * Carries no minute, so a running match at half-time shows its score without a clock.
 */
const halftime = { status: 'halftime', home_score: 2, away_score: 1, opponent_name: 'Bron' };

it.each([
  ['a running match', { ...running, event_type: 'friendly' }, "FC Lyon 0 — 0 Adversaire · 25'"],
  ['a match at half-time', { ...running, event_type: 'friendly', live_state: halftime }, 'FC Lyon 2 — 1 Bron'],
  ['a match to come', { event_type: 'friendly', starts_at: inMinutes(5, at) }, undefined],
  [
    'an ended match with a goal',
    { event_type: 'friendly', starts_at: inMinutes(-200, at), live_actions: [goal] },
    'Karim 1 — 0 Adversaire',
  ],
  ['a running training', running, undefined],
  ['a training that the coach has started', { ...running, live_state: { ...halftime, status: 'live' } }, undefined],
  ['a running meeting', { ...running, event_type: 'meeting' }, undefined],
])('the score of %s', (_what, stored, line) => {
  expect(scoreLine(eventOf(stored), at)).toBe(line);
});

// A pending answer is shown to invitees only, so the organizer, who is not on the list, gets no
// line.
it.each([
  ['an invitee who owes an answer', { invitee_uids: ['me'] }, 'En attente'],
  ['somebody who answered without an invitation', { rsvps: { me: 'yes' } }, 'Présent'],
  ['the organizer, who owes none', { organizer_uid: 'me', invitee_uids: ['ana'] }, undefined],
])('%s sees where they stand', (_who, stored, line) => {
  expect(standingLine(inFrench, eventOf(stored), 'me')).toBe(line);
});

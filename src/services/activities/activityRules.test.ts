/*
 * Checks the pure rules that turn a team event into a journal entry, the count of performance
 * tags, and the helpers that read media addresses. Nothing is stored: each table row overrides a
 * few fields of a default event. Times are given in minutes from one fixed start, so the cases on
 * attendance and tags don't depend on the clock.
 */
import { eventOf, inMinutes } from '@tests/events';
import { isImageUrl, isVideoUrl, posterUrlForHighlightVideo } from './activityMedia';
import { aggregatePerformanceTags, buildActivityFromTeamEvent, playerPlayedInTeamEvent } from './activityRules';

const START = new Date('2026-05-09T18:00:00+02:00');
const after = (minutes: number) => inMinutes(minutes, START);
const said = (answer: string) => ({ rsvps: { lea: answer } });
const marked = (mark: string) => ({ attendance_marks: { lea: mark } });
const picked = { event_type: 'competition', lineup: { slots: [{ uid: 'lea' }] } };

// A mark is looked at first, hence "late" counts even an hour before the start. A "yes" counts
// from minute 0, not at -1, and not for a meeting. A place in the lineup counts only once the
// match is over: not at 60 minutes but at 180, or at 60 if it is finished or its report is final.
it.each([
  [marked('late'), -60, true],
  [said('yes'), 0, true],
  [said('yes'), -1, false],
  [said('late_under_10'), 60, false],
  [{ ...said('yes'), event_type: 'meeting' }, 60, false],
  [{ ...said('yes'), ...marked('absent') }, 60, false],
  [{ ...said('yes'), ...marked('excused') }, 60, false],
  [picked, 60, false],
  [picked, 180, true],
  [{ ...picked, live_state: { status: 'finished' } }, 60, true],
  [{ ...picked, match_report_finalized_at: START }, 60, true],
  [{ ...picked, ...marked('absent') }, 180, false],
])('with %j, %d minutes after the start, she took part: %s', (stored, minutes, tookPart) => {
  expect(playerPlayedInTeamEvent(eventOf({ starts_at: START, ...stored }), 'lea', after(minutes))).toBe(tookPart);
});

// The mark lets each event through whatever the time is now. An end five minutes before the start
// gives no usable length, so 90 is taken; a played time of 0 is a real value and stays.
it.each([
  [{}, { duration_min: 90, type: 'training', notes: 'Séance U13', source: 'team_event', goals: undefined }],
  [{ event_type: 'competition' }, { type: 'match' }],
  [{ ends_at: after(45) }, { duration_min: 45 }],
  [{ ends_at: after(-5) }, { duration_min: 90 }],
  [
    { player_match_stats: { lea: { minutes_played: 0, goals: 1, rating: 7 } } },
    { duration_min: 0, goals: 1, rating_self: 7 },
  ],
])('an event with %j yields %j', (stored, draft) => {
  expect(
    buildActivityFromTeamEvent(eventOf({ starts_at: START, ...marked('present'), ...stored }), 'lea'),
  ).toMatchObject(draft);
});

// Of days 31, 29 and 0, the first falls outside the window, which leaves two. Tags that nobody
// used are still listed, with 0.
it('counts the tags of the last thirty days', () => {
  const daysAgo = (days: number) => after(-days * 24 * 60);
  const activities = [31, 29, 0].map(days => ({ date: daysAgo(days), performance_tags: ['shots' as const] }));
  expect(aggregatePerformanceTags(activities, 30, START)).toEqual({
    passes: 0,
    shots: 2,
    dribbles: 0,
    defensive_actions: 0,
  });
});

// An extension counts in either case, but only at the end or right before a question mark, so
// "but.mp4/page" is neither.
it.each([
  ['https://files.test/but.MP4?alt=media', true, false],
  ['data:video/webm;base64,AA', true, false],
  ['https://files.test/but.mp4/page', false, false],
  ['https://files.test/but.jpeg', false, true],
])('%s is a video: %s, a picture: %s', (url, isVideo, isImage) => {
  expect([isVideoUrl(url), isImageUrl(url)]).toEqual([isVideo, isImage]);
});

// Empty places are removed from both lists before pairing: "b.mp4" then meets "b.pdf", which is no
// picture, and "c.mp4" is in no list.
it('pairs posters and highlights by position, past the empty places', () => {
  const posterOf = (video: string) => posterUrlForHighlightVideo(video, ['', 'a.mp4', 'b.mp4'], ['a.jpg', '', 'b.pdf']);
  expect(['a.mp4', 'b.mp4', 'c.mp4'].map(posterOf)).toEqual(['a.jpg', undefined, undefined]);
});

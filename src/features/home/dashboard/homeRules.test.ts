/*
 * Checks the rules behind the home page without drawing it: which items the activity feed has and
 * in what order, which priorities staff see, and which event a coach's day turns on. Events are
 * placed in minutes from now, negative for the past, and the results are boiled down to ids and
 * labels. That way a failing case shows at once what is missing or out of order.
 */
import { eventOf, inMinutes } from '@tests/events';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { applicationFromFirestore } from '@/core/records/recruitment';
import type { TeamEvent } from '@/core/records/teamEvent';
import { coachDayOf } from '../staff/coachDay';
import { buildActivityFeed } from './activityFeed';
import { buildStaffPriorities } from './staffPriorities';

const uid = 'me';
/**
 * The id is set last, so it wins over whatever eventOf gives. It serves as the title too, and over
 * can replace any other field, including the start.
 */
const event = (id: string, minutes: number, over = {}): TeamEvent => ({
  ...eventOf({ title: id, starts_at: inMinutes(minutes), ...over }),
  id,
});
/**
 * A base without any sources; a test replaces only those it is about.
 */
const none = { uid, teamEvents: [], openMatches: [], applications: [] };
const invited = { invitee_uids: [uid] };
const answered = (answer: string) => ({ invitee_uids: [uid], rsvps: { [uid]: answer } });

// The starts at -100 and -60 lie on either side of the end of an event: the first is over and
// counts as played, the second still runs and remains an invitation.
test.each([
  ['an unanswered event that is over', event('a', -100, invited), 'played-a Présent'],
  ['an event that runs', event('a', -60, invited), 'conv-a'],
  [
    'a match with goals',
    event('a', -100, { ...invited, player_match_stats: { me: { goals: 2 } } }),
    'played-a 2 buts · 0 passe',
  ],
  ['somebody else’s past event', event('a', -100), ''],
  ['an invitation', event('a', 60, invited), 'conv-a'],
  ['a maybe', event('a', 60, answered('maybe')), ''],
  [
    'a yes at the wheel',
    event('a', 60, { ...answered('yes'), carpool_slots: [{ id: '1', driver_uid: uid }] }),
    'rsvp-a carpool-a',
  ],
])('%s in the activity', (_what, one, expected) => {
  const feed = buildActivityFeed({ ...none, teamEvents: [one] });
  // Joins ids and metrics with blanks and drops a missing metric, so a row can state the whole
  // feed as one text, order included.
  expect(feed.map(({ id, metric }) => [id, metric].filter(Boolean).join(' ')).join(' ')).toBe(expected);
});

test('the activity has what comes soonest, then the newest of a few of each kind', () => {
  // Seven past events, from 100 to 700 minutes ago, of which the feed keeps the newest five, 0 to
  // 4.
  const teamEvents = Array.from({ length: 7 }, (_, index) => event(`${index}`, -100 * (index + 1), invited));
  // Older than all the events, so they have to come after the played ones, and one more than the
  // feed takes.
  const applications = Array.from({ length: 5 }, (_, index) =>
    applicationFromFirestore(`${index}`, { created_at: inMinutes(-10_000 - index) }),
  );
  const openMatches = Array.from({ length: 4 }, (_, index) =>
    friendlyMatchFromFirestore(`${index}`, { requester_uid: index % 2 ? uid : 'other', date: inMinutes(60) }),
  );
  const idsOf = (sources: Partial<Parameters<typeof buildActivityFeed>[0]>) =>
    buildActivityFeed({ ...none, ...sources }).map(({ id }) => id);
  expect(idsOf({ teamEvents, applications, openMatches })).toEqual([
    'friendly-1',
    ...[0, 1, 2, 3, 4].map(index => `played-${index}`),
    ...[0, 1, 2, 3].map(index => `app-${index}`),
  ]);
  // Twenty invitations, an hour apart, against a limit of 12: those from 60 to 720 minutes ahead
  // stay, the soonest first.
  const coming = Array.from({ length: 20 }, (_, index) => event(`${index}`, 60 * (index + 1), invited));
  expect(idsOf({ teamEvents: coming })).toEqual(Array.from({ length: 12 }, (_, index) => `conv-${index}`));
});

// Each row has four counts and the labels expected, in order. In the second row all five kinds
// apply, with priorities 95, 92, 90, 78 and 70, and the limit of 4 drops Agenda. In the last row
// the number of posts is unknown, so neither Mercato nor Annonces appears, unlike the first row,
// where it is 0.
test.each([
  [0, 0, 0, 0, 'Gestion Mercato'],
  [3, 2, 1, 5, 'Convocations Candidatures Gestion Annonces'],
  [0, 0, 2, 4, 'Gestion Annonces Agenda'],
  [0, 0, undefined, 0, 'Gestion'],
])(
  '%i convocations, %i applications, %s posts and %i events',
  (convocations, applications, posts, events, expected) => {
    const items = buildStaffPriorities({
      pendingConvocations: convocations,
      pendingApplications: applications,
      myPostsCount: posts,
      upcomingEvents: events,
    });
    expect(items.map(({ label }) => label).join(' ')).toBe(expected);
  },
);

test('a coach’s report is about the latest event that has started, and a line-up about the next', () => {
  // Deliberately out of order, so that the result can't come from the order given. Of the two that
  // have started, the one from 10 minutes ago is later than the one from 3000 minutes ago; of the
  // two ahead, 60 comes before 900.
  const events = [
    event('later', 900),
    event('old', -3000),
    event('live', -10, { event_type: 'friendly' }),
    event('next', 60),
  ];
  const { upcoming, next, live, started } = coachDayOf(events);
  expect([upcoming.map(({ id }) => id), next?.id, live?.id, started?.id]).toEqual([
    ['next', 'later'],
    'next',
    'live',
    'live',
  ]);
});

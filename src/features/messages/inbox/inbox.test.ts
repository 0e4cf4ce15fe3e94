/*
 * Checks the rules of the inbox without drawing anything: filtering, pending requests, order, time
 * labels and the count. Threads are built by the same function that reads stored records, so the
 * derived fields, such as unread, come from it too.
 */
import { messageThreadFromFirestore } from '@/core/records/messaging';
import { setClock } from '@/core/time';
import { formatThreadTime, messagesInboxCountLabel, sortThreadsForInbox } from './inboxRules';
import { filterThreads, isPendingRequest, type ThreadFilter } from './threadFilters';

// Drops the fixed clock set by the time tests, so that it doesn't leak into the next one.
afterEach(() => setClock());

/**
 * The id serves as the other person's id and name as well, so the expected ids below also show
 * which name matched. Fields in over replace the defaults.
 */
const thread = (id: string, over = {}) =>
  messageThreadFromFirestore(
    id,
    { participant_ids: ['me', id], participant_names: { [id]: id }, updated_at: new Date(2026, 0, 1), ...over },
    'me',
  );
const idsOf = (threads: { id: string }[]) => threads.map(({ id }) => id);

/**
 * All have the same date, so only the unread flag moves a thread. Eva comes first and the rest
 * keep this order, as sort is stable.
 */
const INBOX = [
  thread('VESTIAIRE U15'),
  thread('Coach Paul', { last_message: 'Rendez-vous au Stade' }),
  thread('team__derby', { thread_kind: 'team_group', thread_title: 'Derby' }),
  thread('Eva', { thread_kind: 'message_request', unread_by: ['me'] }),
];

it.each<[ThreadFilter, string, string[]]>([
  ['all', '', ['Eva', 'VESTIAIRE U15', 'Coach Paul', 'team__derby']],
  ['all', ' STADE ', ['Coach Paul']],
  ['coach', '', ['Coach Paul']],
  ['team', '', ['VESTIAIRE U15', 'team__derby']],
  ['mercato', '', ['Eva']],
  ['unread', '', ['Eva']],
  ['care', '', []],
])('the filter "%s" with the search "%s" shows %j', (filter, search, ids) => {
  expect(idsOf(filterThreads(INBOX, filter, search))).toEqual(ids);
});

test('a refused request stays with the pending ones, and an accepted one leaves', () => {
  // A request without a status counts as pending, because its kind alone is enough.
  const statuses = ['pending', 'refused', 'cancelled', 'accepted', undefined];
  const requests = statuses.map(status => thread('Eva', { thread_kind: 'message_request', request_status: status }));
  expect(requests.map(isPendingRequest)).toEqual([true, true, true, false, true]);
});

test('an older unread conversation stays above a newer read one', () => {
  const at = (day: number) => ({ updated_at: new Date(2026, 0, day) });
  const threads = [thread('old', at(1)), thread('new', at(3)), thread('unread', { ...at(2), unread_by: ['me'] })];
  expect(idsOf(sortThreadsForInbox(threads))).toEqual(['unread', 'new', 'old']);
});

// Seen from 8 January at 12:00, these are about 3, 13, 47 and 72 hours old. The second is under a
// day old but falls on another date, and the third is just inside the 48 hours.
it.each([
  [new Date(2026, 0, 8, 9, 5), '09:05'],
  [new Date(2026, 0, 7, 23, 0), 'Hier'],
  [new Date(2026, 0, 6, 13, 0), 'Hier'],
  [new Date(2026, 0, 5, 12, 0), '5 janv.'],
])('%s reads as "%s"', (date, label) => {
  setClock(() => new Date(2026, 0, 8, 12, 0));
  expect(formatThreadTime(date)).toBe(label);
});

test('the count names what is shown and what is unread', () => {
  // With no result the unread count is left out, so (0, 2) reads the same as (0, 0).
  const label = (resultCount: number, unreadCount = 0) =>
    messagesInboxCountLabel({ loading: false, resultCount, unreadCount });
  expect([label(0, 2), label(1), label(3), label(2, 1), label(4, 2)]).toEqual([
    'Aucune conversation',
    '1 conversation',
    '3 conversations',
    '2 · 1 non lu',
    '4 · 2 non lus',
  ]);
});

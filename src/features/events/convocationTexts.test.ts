/*
 * Fixes the exact text of the shared message and of the answer summary, down to spaces and
 * plurals, for events built by eventOf.
 */
import { eventOf } from '@tests/events';
import { buildConvocationShareMessage, summarizeAnswers } from './convocationTexts';

// In the second case b is stored as pending and c has no stored answer at all; both count, hence
// 2, while a has declined.
it.each([
  [{}, 'Lyon'],
  [
    { location_label: 'Stade Nord', invitee_uids: ['a', 'b', 'c'], rsvps: { a: 'no', b: 'pending' } },
    'Lyon · Stade Nord\n2 réponses en attente.',
  ],
])('the shared text of %j', (stored, middle) => {
  expect(buildConvocationShareMessage(eventOf({ starts_at: new Date(2026, 2, 14, 8, 30), ...stored }))).toBe(
    `Convocation Korvel\nSéance U13\nsam. 14 mars, 08:30\n${middle}\n\nRépondez depuis l’app Korvel → Convocations.`,
  );
});

test('the summary names only the kinds of lateness that were announced', () => {
  const lines = summarizeAnswers({ rsvps: { a: 'no', b: 'late_over_10', c: 'no' } }).map(({ text }) => text);
  expect(lines).toEqual(['Présent : 0', 'Retard ≥ 10 min : 1', 'Peut-être : 0', 'Absent : 2', 'En attente : 0']);
});

/*
 * Checks how a child's events and answers are put to a parent: which event counts as next, which
 * tone, label and sentence an answer gets, and how the agenda is summed up. The clock is passed
 * in, so results don't depend on when the tests run.
 */
import { eventOf } from '@tests/events';
import { inFrench } from '@tests/languages';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { ownRsvpStatusIn } from '@/services/events/eventLabels';
import { parentAgendaSubtitle, parentRsvpSuccessCopy, pickNextChildEvent, resolveParentRsvpTone } from './parentEvents';

/**
 * Without an offset this is read as local time, as are the times built by `at`, so the gaps
 * between them hold in any time zone.
 */
const NOW = new Date('2026-03-05T17:00');
const at = (time: string, title = time) => eventOf({ title, starts_at: new Date(`2026-03-05T${time}`) });

test('an event stays the next one until the child is collected', () => {
  // The first two lie either side of the limit. At 17:00 the event from 14:30 is still picked and
  // the one from 14:29 isn't, which fits a length of 90 minutes and an end at 16:00, exactly one
  // hour before.
  const [over, ended, later, twin] = [at('14:29'), at('14:30'), at('18:00'), at('18:00', 'twin')];
  expect(pickNextChildEvent([later, over, ended], NOW)).toBe(ended);
  // Equal starts keep the order they were given in.
  expect(pickNextChildEvent([later, twin, over], NOW)).toBe(later);
  expect(pickNextChildEvent([over], NOW)).toBeUndefined();
  // A finished match stays the next event while the child still has to be collected.
  const whistled = { ...at('16:00'), live_state: { status: 'finished' as const, home_score: 0, away_score: 0 } };
  expect(pickNextChildEvent([later, whistled], NOW)).toBe(whistled);
});

// The last row forces in a value outside the type, to pin down the fallbacks.
test.each<[RsvpAnswer | undefined, string, string, string]>([
  [undefined, 'pending', 'À confirmer', ''],
  ['pending', 'pending', 'À confirmer', ''],
  ['yes', 'yes', 'Présent', 'votre enfant est annoncé(e) présent(e) — le coach le voit.'],
  ['late_over_10', 'late', 'Retard ≥ 10 min', 'votre enfant est annoncé(e) présent(e) — le coach le voit.'],
  ['no', 'no', 'Absent', 'votre enfant est annoncé(e) absent(e) — le coach le voit.'],
  ['maybe', 'maybe', 'Peut-être', 'Réponse « peut-être » enregistrée pour votre enfant.'],
  ['later' as RsvpAnswer, 'pending', 'later', 'Réponse enregistrée pour votre enfant.'],
])('the answer %s is %s: %s', (answer, tone, label, copy) => {
  expect(resolveParentRsvpTone(answer)).toBe(tone);
  expect(ownRsvpStatusIn(inFrench, answer)).toBe(label);
  // The blank name is trimmed away, so the expected sentences speak of "votre enfant". Rows with
  // an empty copy skip this check.
  if (copy && answer) expect(parentRsvpSuccessCopy(inFrench, answer, ' ')).toBe(copy);
});

test.each([
  [3, 2, '2 présences à confirmer'],
  [1, 0, '1 séance à venir'],
  [0, 0, 'Séances et matchs de l’enfant'],
])('%i events with %i to answer: %s', (upcomingCount, pendingRsvpCount, expected) => {
  expect(parentAgendaSubtitle({ upcomingCount, pendingRsvpCount })).toBe(expected);
});

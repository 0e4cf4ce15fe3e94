/*
 * Checks which match is prepared next and which ones can be linked, with events placed relative to
 * the present.
 */
import { eventOf, inMinutes } from '@tests/events';
import { pickLineupTargetEvent } from '@/services/tactics/lineupBridge';
import { linkableMatches, nextMatchOf } from './matches';

/**
 * The id is the start in minutes from now, so the expected ids read as times.
 */
const matchIn = (minutes: number) => ({
  ...eventOf({ event_type: 'competition', starts_at: inMinutes(minutes) }),
  id: `${minutes}`,
});

test('an eleven is prepared for the next match, not for the training before it', () => {
  const training = { ...eventOf({ starts_at: inMinutes(10) }), id: 'training' };
  expect(nextMatchOf([training, matchIn(-60), matchIn(90), matchIn(60)])?.id).toBe('60');
});

test.each([
  ['two matches', 2, ['-1000', '-999', '60', '1500']],
  ['seven matches', 7, ['60', '1500']],
])('after a day with %s, the next one can still be linked', (_, played, ids) => {
  // Seven played matches put the next one at index 7, beyond the first six, so the list starts
  // there.
  const yesterday = Array.from({ length: played }, (_, index) => matchIn(index - 1000));
  const events = [...yesterday, matchIn(60), matchIn(1500)];
  expect(linkableMatches(events, pickLineupTargetEvent(events)).map(({ id }) => id)).toEqual(ids);
});

/*
 * Pins which events the planning shows around a fixed noon, then how they are sorted into lists.
 * Both tests pass the clock in, so the results don't depend on the day they run.
 */
import { eventOf, inMinutes } from '@tests/events';
import { isPlanningVisible, planningLists } from './planningRules';

const NOON = new Date('2026-03-14T12:00:00Z');
/**
 * Hours may be negative or fractional: -1.6 becomes 96 minutes before noon. Stored fields come
 * last and override the defaults.
 */
const at = (hours: number, event_type: string, stored = {}) =>
  eventOf({ event_type, title: `${event_type} ${hours}`, starts_at: inMinutes(hours * 60, NOON), ...stored });

test.each([
  ['training', -1, true],
  ['training', -1.6, false],
  ['detection', -5, true],
  ['detection', -7, false],
  ['meeting', -1, true],
  ['meeting', -3, false],
  ['friendly', -1.9, true],
  ['friendly', -2.1, false],
  ['other', 30, true],
])('a %s %d hours from now is shown: %s', (type, hours, shown) => {
  expect(isPlanningVisible(at(hours, type), NOON)).toBe(shown);
});

test('each kind has its list, the soonest first, and only trainings depend on the team', () => {
  const events = [
    at(40, 'friendly', { team_id: 'u17' }),
    at(30, 'training', { team_id: 'u15' }),
    at(20, 'training', { team_id: 'u17' }),
    at(10, 'other', { invitee_uids: ['a', 'x'] }),
    at(5, 'friendly'),
    at(6, 'meeting'),
  ];
  const titles = (id?: string) =>
    Object.values(planningLists(events, { id, playerUids: ['a'] }, NOON)).map(list => list.map(({ title }) => title));
  // The lists come in the order training, detection, match, meeting. Team u15 loses the u17
  // training but keeps the u17 friendly.
  expect(titles('u15')).toEqual([['other 10', 'training 30'], [], ['friendly 5', 'friendly 40'], ['meeting 6']]);
  expect(titles()[0]).toEqual(['other 10', 'training 20', 'training 30']);
});

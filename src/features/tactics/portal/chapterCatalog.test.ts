/*
 * Checks the coach's first chapter for events around the present. A match that began 90 minutes
 * ago still counts as the next one, while one from 150 minutes ago doesn't.
 */
import { eventOf, inMinutes } from '@tests/events';
import { resolveSmartTacticsDefaultChapter } from './chapterCatalog';

/**
 * Any `players` above 0 gives the same line-up of one starter.
 */
const match = (minutes: number, players = 0, event_type = 'friendly') =>
  eventOf({
    event_type,
    starts_at: inMinutes(minutes),
    lineup: players ? { formation: '4-4-2', slots: [{ uid: 'a', role: 'starter' }] } : undefined,
  });

it.each([
  ['no match', [], 'dashboard'],
  ['a match that began without a line-up', [match(600, 1), match(-90)], 'board'],
  ['a match that is over', [match(-150), match(600, 1)], 'dashboard'],
  ['a training', [match(60, 0, 'training')], 'dashboard'],
])('a coach with %s begins on the %s chapter', (_, events, chapter) => {
  expect(resolveSmartTacticsDefaultChapter(events)).toBe(chapter);
});

/*
 * Expects `$&` in a value to stay as written, a placeholder without a value to remain, and an
 * empty or inherited key to give its own name.
 */
import { translatorOf } from './translate';

const t = translatorOf({ hello: '{{name}}, {{count}} buts pour {{name}}', empty: '' });

it.each([
  ['hello', { name: 'A$&B', count: 3 }, 'A$&B, 3 buts pour A$&B'],
  ['hello', { count: 0 }, '{{name}}, 0 buts pour {{name}}'],
  ['empty', undefined, 'empty'],
  ['constructor', undefined, 'constructor'],
])('%s with %j reads "%s"', (key, params, text) => {
  expect(t(key, params)).toBe(text);
});

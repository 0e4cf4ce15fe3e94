/*
 * Feeds joinRules small named texts held in memory and checks either the joined result or the
 * message it throws.
 */
import { joinRules, MAX_BYTES } from './join.ts';

const joined = (files: Record<string, string>) =>
  joinRules(Object.entries(files).map(([name, text]) => ({ name, text })));
const OPEN = 'match /clubs/{clubId} {\n  allow get: if true;\n}';

test('drops comments, and keeps strings that look like one', () => {
  const text = joined({
    'a.rules': `// The club's site\nfunction isSite(url) { /* secret */\n  return url.matches('https://.+'); // it's opened\n}`,
  });
  expect(text).toContain("\nreturn url.matches('https://.+');\n");
  expect(text).not.toMatch(/site\n|secret|opened/);
});

// "é" takes two bytes in UTF-8, so 128,000 of them fill the 256,000 by themselves and the code
// around them goes over, while a count of characters would still let the file through.
test.each([
  ['a syntax error', '// Teams\n\nmatch /teams/{id} {\n  allow get: true;\n}', 'b.rules:4: expected "if"'],
  ['a block left open', 'match /teams/{id} {\n  allow get: if true;', 'b.rules:2'],
  ['a second function of one name', '\nfunction f() { return false; }', 'b.rules:2: there are two functions f'],
  ['a second match', OPEN.replace('clubId', 'id'), 'b.rules: /clubs/* already has a match in a.rules'],
  ['a file above the limit', `function g() { return '${'é'.repeat(MAX_BYTES / 2)}'; }`, 'the hosted service takes'],
])('refuses %s', (_, text, message) => {
  // The second f shows up only once the files are joined, and must still be traced back to
  // b.rules:2. c.rules holds nothing but a comment and must not fail.
  const files = { 'a.rules': `function f() { return true; }\n${OPEN}`, 'b.rules': text, 'c.rules': '// Nothing yet' };
  expect(() => joined(files)).toThrow(message);
});

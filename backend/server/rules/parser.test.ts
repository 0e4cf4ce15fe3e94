/*
 * Feeds the parser rules with one mistake each and checks the whole message, including the line
 * and column it names. The table puts a faulty line into an otherwise sound file; the last test
 * leaves out the version.
 */
import { parseRules } from './parser.ts';

/**
 * The line lands on the fifth line of the file, after six spaces. Its first character is thus in
 * column 7, and "raed", six characters further on, in column 13. Changing the indentation shifts
 * the expected columns.
 */
const around = (line: string) => `rules_version = '2';
service cloud.firestore {
  match /databases/{database}/documents {
    match /clubs/{club} {
      ${line}
    }
  }
}`;

it.each([
  ['an unknown operation', 'allow raed: if true;', 13, 'unknown operation "raed"'],
  ['a missing bracket', 'allow read: if (true;', 27, 'expected ")", found ";"'],
  ['an unknown type', 'allow read: if club is text;', 30, 'unknown type "text"'],
  ['a missing value', 'allow read: if true && ;', 30, 'expected a value, found ";"'],
  ['a text without its end', "allow read: if club == 'a;", 30, `unexpected "'"`],
  ['a lost backslash', "allow read: if club.matches('\\d');", 35, 'unknown escape \\d'],
  [
    'a pattern that looks back',
    "allow read: if club.matches('(a)\\\\1');",
    35,
    'the hosted service refuses this pattern',
  ],
  [
    'a pattern that looks ahead',
    "allow read: if club.matches('(?=a)a');",
    35,
    'the hosted service refuses this pattern',
  ],
  ['a doubled function', 'function f() { return 1; } function f() { return 2; }', 43, 'there are two functions f'],
  ['an empty block', 'match /teams/{team} { }', 29, 'the hosted service refuses an empty block'],
])('says where %s stands', (_what, line, column, problem) => {
  expect(() => parseRules(around(line))).toThrow(`Access rules, line 5, column ${column}: ${problem}`);
});

it('asks for the version that the hosted service would otherwise take for an older one', () => {
  expect(() => parseRules('service cloud.firestore { }')).toThrow('line 1, column 1: expected "rules_version"');
});

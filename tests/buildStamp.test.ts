/*
 * Checks when a finished web build still counts as fresh. Each test gets a temporary project with
 * one source and one completed build, changes something, and expects `assertFreshBuild` to accept
 * or to throw. `beginBuild` returns the function that completes the build, so a test can act
 * between the two or never finish.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { assertFreshBuild, beginBuild } from '../scripts/buildStamp.cjs';

let root: string;
const write = (name: string, text = 'changed') => writeFileSync(join(root, name), text);
const check = () => assertFreshBuild('web', root);

beforeEach(() => {
  root = mkdtempSync(join(tmpdir(), 'korvel-stamp-'));
  mkdirSync(join(root, 'src'));
  write('src/screen.tsx', 'first');
  beginBuild('web', root)();
});
afterEach(() => rmSync(root, { recursive: true }));

test('a build stays fresh when only tests change', () => {
  write('src/screen.test.tsx');
  expect(check).not.toThrow();
});

test.each<[string, () => unknown]>([
  ['a source was edited', () => write('src/screen.tsx')],
  ['a source was deleted', () => rmSync(join(root, 'src/screen.tsx'))],
  ['a setting was added', () => write('.env')],
  ['the next build did not finish', () => beginBuild('web', root)],
  [
    'a source was edited while it ran',
    () => {
      // The edit falls between start and finish, so finishing must not vouch for it.
      const finish = beginBuild('web', root);
      write('src/screen.tsx');
      finish();
    },
  ],
])('a build is refused after %s', (_, change) => {
  change();
  expect(check).toThrow('npm run build:web');
});

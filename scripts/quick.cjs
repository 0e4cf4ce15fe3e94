/**
 * Runs the tests that lie beside what changed since a commit (HEAD unless one is named): those of each changed file's
 * folder, or of the nearest folder above that has some. Following imports instead would run every shell's tests for
 * any shared component. Journeys need a build and are left to `npm test`.
 */
const { execFileSync, spawnSync } = require('node:child_process');
const { existsSync, readdirSync } = require('node:fs');
const { join, posix } = require('node:path');

const ROOT = join(__dirname, '..');
const IS_TEST = /\.test\.tsx?$/;

const git = (...words) => execFileSync('git', words, { cwd: ROOT, encoding: 'utf8' }).split('\0').filter(Boolean);

function testsNear(folder) {
  if (folder === '.') return [];
  const names = existsSync(join(ROOT, folder)) ? readdirSync(join(ROOT, folder)) : [];
  const tests = names.filter(name => IS_TEST.test(name)).map(name => posix.join(folder, name));
  return tests.length > 0 ? tests : testsNear(posix.dirname(folder));
}

const changed = [
  ...git('diff', '-z', '--name-only', process.argv[2] ?? 'HEAD'),
  ...git('ls-files', '-z', '--others', '--exclude-standard'),
].filter(file => /^(src|backend|tests)\//.test(file) && !file.endsWith('.md'));

const tests = [
  ...new Set(changed.flatMap(file => (IS_TEST.test(file) ? [file] : testsNear(posix.dirname(file))))),
].filter(file => existsSync(join(ROOT, file)));

if (tests.length === 0) console.log('No test lies beside what changed.');
else {
  const jest = [require.resolve('jest/bin/jest'), '--runTestsByPath', ...tests];
  process.exitCode = spawnSync(process.execPath, jest, { cwd: ROOT, stdio: 'inherit' }).status ?? 1;
}

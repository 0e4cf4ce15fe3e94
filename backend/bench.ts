/**
 * The first half of npm run bench. Some subjects alone: node -r ./backend/register.cjs backend/bench.ts home kills
 * Ends with 1 when a killed server lost something, a home screen reads more on a larger platform, or its
 * recommendations take longer than a frame.
 */
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { measureKills } from './bench/kills.ts';
import { measureServer } from './bench/server.ts';

/** Only the test runner can load the application's services outside a phone or a browser. */
function measureInRunner(name: string): boolean {
  const options = ['--selectProjects', 'logic', '--runInBand', '--testMatch', `**/backend/bench/${name}.bench.ts`];
  const runner = require.resolve('jest/bin/jest');
  return (
    spawnSync(process.execPath, [runner, ...options], { cwd: join(__dirname, '..'), stdio: 'inherit' }).status === 0
  );
}

const SUBJECTS = {
  server: measureServer,
  kills: measureKills,
  home: () => measureInRunner('home'),
  brain: () => measureInRunner('brain'),
};

async function measure(wanted: string[]): Promise<void> {
  const unknown = wanted.find(name => !Object.hasOwn(SUBJECTS, name));
  if (unknown) throw new Error(`"${unknown}" is none of ${Object.keys(SUBJECTS).join(', ')}`);
  for (const [name, run] of Object.entries(SUBJECTS)) {
    if (wanted.length > 0 && !wanted.includes(name)) continue;
    if ((await run()) === false) process.exitCode = 1;
  }
}

void measure(process.argv.slice(2));

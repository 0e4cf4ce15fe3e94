/** One process at a time writes to a folder; two would destroy each other's records. */
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { uptime } from 'node:os';
import { join } from 'node:path';
import { hasCode } from './errorCode.ts';

const held = new Set<string>();

const secondsSinceEpoch = () => Math.round(Date.now() / 1000);

/** After a restart of the machine, a process number says nothing about the process that once had it. */
const SAME_START_SECONDS = 600;

function isRunning(lock: string): boolean {
  const [pid = 0, startOfMachine = 0] = lock.split(' ').map(Number);
  if (!pid || pid === process.pid) return false;
  if (Math.abs(secondsSinceEpoch() - uptime() - startOfMachine) > SAME_START_SECONDS) return false;
  try {
    process.kill(pid, 0); // signal 0 only checks that it exists
    return true;
  } catch (error) {
    return hasCode(error, 'EPERM'); // somebody else's process
  }
}

/** Returns the unlock function. A killed process leaves its lock behind, which is then ignored. */
export function lockFolder(folder: string): () => void {
  const file = join(folder, 'lock');
  const refuse = (holder: string) =>
    new Error(`${folder} is in use by another backend (process ${holder}). If none is running, delete ${file}`);
  if (held.has(file)) throw refuse(String(process.pid));

  const take = () =>
    writeFileSync(file, `${process.pid} ${secondsSinceEpoch() - Math.round(uptime())}`, { flag: 'wx' });
  try {
    take();
  } catch (error) {
    if (!hasCode(error, 'EEXIST')) throw error;
    const lock = readFileSync(file, 'utf8');
    if (isRunning(lock)) throw refuse(lock.split(' ')[0] ?? '');
    rmSync(file);
    take();
  }
  held.add(file);
  return () => {
    held.delete(file);
    rmSync(file, { force: true });
  };
}

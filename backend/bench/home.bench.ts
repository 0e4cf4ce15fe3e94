/** Started by backend/bench.ts; too long for the daily tests, which have home.test.ts. */
import { startKit } from '@tests/kit';
import { median, say, title } from './figures.ts';
import { homeCalls, homeCosts } from './homeCalls.ts';
import { Platform } from './platform.ts';

/**
 * An odd number has a true middle: the eleventh of the sorted times.
 */
const RUNS = 21;
const PATIENCE_MS = 15 * 60_000;

const kit = startKit();

const columns = (...cells: unknown[]) => cells.map(cell => String(cell).padStart(10)).join('');

async function measure({ uid, size }: Platform) {
  // Costs are counted before timing starts. The spies are restored by then, so they don't slow the
  // timed calls.
  const costs = await homeCosts(kit, uid);
  title(size);
  say('', columns('shown', 'read', 'time'));
  for (const [name, call] of Object.entries(homeCalls(kit, uid)))
    say(name, columns(costs[name]?.shown, costs[name]?.read, await median(call, RUNS)));
  return costs;
}

test(
  'a home screen reads the same on the full platform, and after many years',
  async () => {
    const platform = await Platform.open(kit);
    platform.growToClubs(10);
    const small = await measure(platform);
    platform.growToClubs(1000);
    const full = await measure(platform);
    platform.growOwnPast(2000);
    const old = await measure(platform);
    // The figures for items shown and documents read must match exactly. Times are printed but not
    // compared, as they vary from run to run.
    expect({ full, old }).toEqual({ full: small, old: small });
  },
  PATIENCE_MS,
);

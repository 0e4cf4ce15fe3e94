/** Whether anything that was acknowledged gets lost when the server dies. */
import { say, title } from './figures.ts';
import { Child, inFolder } from './serverProcess.ts';
import { writeFor } from './writers.ts';

/**
 * Repeatedly kills a server right after a response, then checks that every acknowledged write
 * survived.
 */
export const killUnderLoad = (kills: number): Promise<{ told: number; lost: string[] }> =>
  inFolder(async dir => {
    const told = new Set<string>();
    for (let kill = 0; kill < kills; kill++) {
      const child = await Child.start(dir, 'slow');
      const collection = `kill${kill}`;
      await child.watch(collection, path => told.add(path));
      let left = 50 + Math.floor(Math.random() * 50);
      let killed: Promise<void> | undefined;
      await writeFor(20_000, child, collection, path => {
        told.add(path);
        if (--left === 0) killed = child.end('SIGKILL');
      });
      await killed;
    }
    const child = await Child.start(dir);
    const lost = await child.missing([...told]);
    await child.end();
    return { told: told.size, lost };
  });

/** False when something was lost. */
export async function measureKills(): Promise<boolean> {
  const kills = 5;
  title(`Killed ${kills} times while clients write`);
  const { told, lost } = await killUnderLoad(kills);
  say('Writes that clients knew of', told);
  say('Lost', lost.length);
  return told > 0 && lost.length === 0;
}

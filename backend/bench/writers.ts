/** Many clients that write at once. */
import type { PlainRecord } from '../server/documents/records.ts';
import type { Child } from './serverProcess.ts';

export const WRITERS = 50;
export const EVENTS = 100_000;
/** Dates are shuffled, as in real data. */
export const eventAt = (index: number): PlainRecord => ({
  title: `Entraînement ${index}`,
  club_id: `club${index % 2000}`,
  kind: ['match', 'training', 'meeting'][index % 3],
  invited: [`player${index % 5000}`, `player${(index * 3) % 5000}`],
  starts_at: new Date(Date.UTC(2026, 0, 1) + ((index * 7717) % EVENTS) * 60_000),
});

/** Writers that each wait for their answer before they write again, until the time is over or the server gone. */
export async function writeFor(
  milliseconds: number,
  child: Child,
  collection: string,
  acknowledged: (path: string) => void,
): Promise<void> {
  const end = performance.now() + milliseconds;
  let number = 0;
  const writer = async () => {
    while (performance.now() < end) {
      const path = `${collection}/${number++}`;
      await child.write({ [path]: eventAt(number) });
      acknowledged(path);
    }
  };
  await Promise.allSettled(Array.from({ length: WRITERS }, writer));
}

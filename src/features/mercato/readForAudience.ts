const MOST_READ = 200;

/**
 * The first `enough` records of one audience, which only the device can tell from the others. Reads further when records
 * for others fill the first reading.
 */
export async function readForAudience<Row>(
  read: (max: number) => Promise<Row[]>,
  choose: (rows: readonly Row[]) => readonly Row[],
  enough: number,
): Promise<Row[]> {
  const first = await read(enough);
  const own = choose(first);
  if (own.length === first.length || first.length < enough) return [...own];
  return choose(await read(MOST_READ)).slice(0, enough);
}

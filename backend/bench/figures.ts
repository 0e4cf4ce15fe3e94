/** How times are taken and figures written. */

export const say = (what: string, result: string | number) => process.stdout.write(`  ${what.padEnd(40)}${result}\n`);
export const title = (text: string) => process.stdout.write(`\n${text}\n`);
/**
 * 9.5 becomes "9.5 ms" and 12.3 becomes "12 ms"; undefined counts as 0.
 */
export const inMilliseconds = (time: number | undefined = 0) => `${time.toFixed(time < 10 ? 1 : 0)} ms`;

/** The median duration of many runs. */
export async function median(action: (index: number) => Promise<unknown>, runs = 200): Promise<string> {
  const times: number[] = [];
  for (let index = 0; index < runs; index++) {
    const before = performance.now();
    // Runs follow one another, so none competes with the next. The index lets an action use a
    // fresh document in each run.
    await action(index);
    times.push(performance.now() - before);
  }
  return inMilliseconds(times.sort((a, b) => a - b)[runs >> 1]);
}

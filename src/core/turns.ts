/**
 * Runs asynchronous work one after the other, so that each run starts from what the last one has stored:
 *
 *   const inTurn = turns();
 *   const add = (minutes: number) => inTurn(async () => store((await read()) + minutes));
 */
export function turns(): <Result>(work: () => Promise<Result>) => Promise<Result> {
  let last: Promise<unknown> = Promise.resolve();
  return work => {
    const result = last.then(work);
    last = result.catch(() => undefined);
    return result;
  };
}

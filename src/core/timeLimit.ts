/** Waits until `work` settles or the time is up, whichever comes first. Never rejects. */
export function waitAtMost(milliseconds: number, work: Promise<unknown>): Promise<void> {
  return new Promise(resolve => {
    const timer = setTimeout(resolve, milliseconds);
    const end = () => {
      clearTimeout(timer);
      resolve();
    };
    work.then(end, end);
  });
}

/**
 * Settles as `work` does, or rejects with `failure()` once `work` has given no sign of life for so long. Each call of
 * `alive` is one.
 */
export function unlessSilent<Result>(
  milliseconds: number,
  work: (alive: () => void) => Promise<Result>,
  failure: () => unknown,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const end = () => {
      isOver = true;
      clearTimeout(timer);
    };
    const alive = () => {
      clearTimeout(timer);
      if (!isOver)
        timer = setTimeout(() => {
          end();
          reject(failure());
        }, milliseconds);
    };
    alive();
    work(alive).finally(end).then(resolve, reject);
  });
}

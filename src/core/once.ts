/**
 * Wraps a command so that calls during a run are ignored. After the run, successful or not, it can
 * be called again. A failure goes to the call that started the run.
 */
export function once<Inputs extends unknown[]>(
  command: (...inputs: Inputs) => Promise<void>,
): (...inputs: Inputs) => Promise<void> {
  let isRunning = false;
  return async (...inputs) => {
    if (isRunning) return;
    isRunning = true;
    try {
      await command(...inputs);
    } finally {
      isRunning = false;
    }
  };
}

/**
 * A command that runs once however often its button is pressed: presses during a run do nothing. When the run ends,
 * well or badly, the button is free again. A failure goes to the press that started the run.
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

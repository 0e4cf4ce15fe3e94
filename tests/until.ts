import { setTimeout as pause } from 'node:timers/promises';

/**
 * Retries an expectation until it passes, for changes that the server pushes; on a timeout, throws
 * its last failure.
 */
export async function until(expectation: () => void | Promise<void>, patience = 60_000): Promise<void> {
  const end = Date.now() + patience;
  for (;;) {
    try {
      return await expectation();
    } catch (complaint) {
      if (Date.now() > end) throw complaint;
      await pause(10);
    }
  }
}

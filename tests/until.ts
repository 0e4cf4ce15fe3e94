import { setTimeout as pause } from 'node:timers/promises';

/** Waits for an expectation about something that the server tells by itself; fails with its last complaint. */
export async function until(expectation: () => void | Promise<void>, patience = 10_000): Promise<void> {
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

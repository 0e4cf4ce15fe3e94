import { bestEffort } from '@/core/bestEffort';

/** Best effort for those who count what went through. */
export async function succeeds(what: string, work: () => Promise<unknown>): Promise<boolean> {
  let isDone = false;
  await bestEffort(what, async () => {
    await work();
    isDone = true;
  });
  return isDone;
}

import { bestEffort } from '@/core/bestEffort';

/** Like `bestEffort`, but returns whether the work succeeded. */
export async function succeeds(what: string, work: () => Promise<unknown>): Promise<boolean> {
  let isDone = false;
  await bestEffort(what, async () => {
    await work();
    isDone = true;
  });
  return isDone;
}

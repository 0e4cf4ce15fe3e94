import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { confirmAdminAction, type Unseen } from './confirmAdminAction';
import { useAdminData } from './useAdminData';

export interface AdminQuestion {
  /** The record's id. Commands on different records don't wait for each other. */
  row?: string;
  title: string;
  /** Names the record, unless the title does. */
  body: string;
  destructive?: boolean;
  unseen?: Unseen;
  /** The entry of the work queue that this decides; null for a command after which the queue is the same. */
  settles?: string | null;
  /** The passing notice after the write. */
  done?: string;
}

/**
 * A write of the console: asks first, runs once however often it is pressed, and shows its failure. The work queue then
 * drops what was decided. It is read again when that isn't known, and after a failure: a colleague may have decided. A
 * reload that fails doesn't make the write look failed: the frame shows it.
 */
export function useAdminCommand() {
  const { refreshQueue, settle } = useAdminData();
  const { run, isBusy, isRowBusy } = useCommand();

  const ask = ({ row, done, settles, ...question }: AdminQuestion, work: () => Promise<unknown>): void =>
    confirmAdminAction(question, () =>
      run({ row, fallback: 'Échec' }, async () => {
        let isStored = false;
        try {
          await work();
          isStored = true;
          if (done) showDone(done);
        } finally {
          if (!isStored || settles === undefined) await refreshQueue();
          else if (settles) await settle(settles);
        }
      }),
    );
  return { ask, isBusy, isRowBusy };
}

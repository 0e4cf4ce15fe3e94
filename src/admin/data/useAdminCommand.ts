import { useCommand } from '@/core/useCommand';
import { useAdminMotion } from '../kit/AdminMotionProvider';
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
  /** The toast after the write. */
  done?: string;
}

/**
 * A write of the console: asks first, runs once however often it is pressed, shows its failure, and then reads again what
 * waits, also after a failure: a colleague may have decided. A reload that fails doesn't make the write look failed: the
 * frame shows it.
 */
export function useAdminCommand() {
  const { refreshQueue } = useAdminData();
  const { showToast } = useAdminMotion();
  const { run, isBusy, isRowBusy } = useCommand();

  const ask = ({ row, done, ...question }: AdminQuestion, work: () => Promise<unknown>): void =>
    confirmAdminAction(question, () =>
      run({ row, fallback: 'Échec' }, async () => {
        try {
          await work();
          if (done) showToast({ title: done });
        } finally {
          await refreshQueue();
        }
      }),
    );
  return { ask, isBusy, isRowBusy };
}

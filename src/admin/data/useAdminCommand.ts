import { useCommand } from '@/core/useCommand';
import { useAdminMotion } from '../kit/AdminMotionProvider';
import { confirmAdminAction } from './confirmAdminAction';
import { useAdminData } from './useAdminData';

interface Question {
  /** The record's id. Commands on different records don't wait for each other. */
  row?: string;
  title: string;
  /** Names the record, unless the title does. */
  body: string;
  destructive?: boolean;
  /** The toast after the write. */
  done?: string;
}

/**
 * A write of the console: asks first, runs once however often it is pressed, shows its failure, and then reloads the
 * data. A reload that fails doesn't make the write look failed: the frame shows it.
 */
export function useAdminCommand() {
  const { refresh } = useAdminData();
  const { showToast } = useAdminMotion();
  const { run, isBusy, isRowBusy } = useCommand();

  const ask = ({ row, title, body, destructive, done }: Question, work: () => Promise<unknown>): void =>
    confirmAdminAction(
      title,
      body,
      () =>
        run({ row, fallback: 'Échec' }, async () => {
          await work();
          if (done) showToast({ title: done });
          await refresh();
        }),
      destructive,
    );
  return { ask, isBusy, isRowBusy };
}

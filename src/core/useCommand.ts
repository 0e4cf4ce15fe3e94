import { useCallback, useContext, useRef, useState } from 'react';
import { showMessage } from '@/platform/dialog';
import { getErrorMessage } from './errors';
import { TypedAreaContext } from './typedArea';
import { storingTyped } from './typedTexts';

interface FailureTexts {
  /** The dialog's title; "Erreur" by default. */
  title?: string;
  /** Shown when the error has no message of its own. */
  fallback?: string;
}

export interface CommandOptions extends FailureTexts {
  /** The id of the row that the command acts on. Different rows don't wait for each other. */
  row?: string;
  /** Which of the row's buttons was pressed. */
  action?: string;
}

export interface Command {
  /** Never rejects, and keeps its identity between renders. A text stands for `{ fallback }`. */
  run: (options: string | CommandOptions, work: () => Promise<unknown>) => Promise<void>;
  /** While any command of this hook runs. */
  isBusy: boolean;
  /** While a command runs on this row; with `action`, only while that one does. */
  isRowBusy: (row: string, action?: string) => boolean;
}

/** The failure dialog, for code outside a component. It isn't awaited, so the button behind it is free at once. */
export const showFailure = (failure: unknown, { title = 'Erreur', fallback }: FailureTexts = {}): void =>
  void showMessage(title, getErrorMessage(failure, fallback));

/**
 * Runs what a button does: a second press is ignored while it runs, and whatever `work` throws is shown in a dialog.
 * Put what follows a success inside `work`; what may fail without undoing it goes through `bestEffort`.
 *
 *   const { run, isBusy } = useCommand();
 *   const save = () => run('Enregistrement impossible.', () => service.save(draft));
 *
 *   const { run, isRowBusy } = useCommand();
 *   const accept = (id: string) => run({ row: id, action: 'accept' }, () => service.accept(id));
 *   <Button busy={isRowBusy(id, 'accept')} disabled={isRowBusy(id)} onPress={() => accept(id)} />
 */
export function useCommand(): Command {
  // The ref stops a second press that comes before the next render.
  const running = useRef(new Map<string | undefined, string | undefined>());
  const [actionByRow, setActionByRow] = useState(() => new Map(running.current));
  const tabs = useContext(TypedAreaContext)?.tabs;

  const run = useCallback<Command['run']>(
    async (options, work) => {
      const { row, action, ...texts }: CommandOptions = typeof options === 'string' ? { fallback: options } : options;
      if (running.current.has(row)) return;
      running.current.set(row, action);
      setActionByRow(new Map(running.current));
      try {
        await storingTyped(work, tabs);
      } catch (failure) {
        showFailure(failure, texts);
      } finally {
        running.current.delete(row);
        setActionByRow(new Map(running.current));
      }
    },
    [tabs],
  );

  return {
    run,
    isBusy: actionByRow.size > 0,
    isRowBusy: (row, action) => actionByRow.has(row) && (action === undefined || actionByRow.get(row) === action),
  };
}

import { showFailure } from '@/core/useCommand';
import { choose, confirm } from '@/platform/dialog';

/** Something that the decision is about and that the operator hasn't looked at yet. */
export interface Unseen {
  /** Such as "Ouvrir : Diplôme". */
  label: string;
  open: () => Promise<unknown>;
}

interface Question {
  title: string;
  /** Say here or in the title which record it is about. */
  body: string;
  destructive?: boolean;
  unseen?: Unseen;
}

async function agree({ title, body: message, destructive = false, unseen }: Question): Promise<boolean> {
  if (!unseen) return confirm({ title, message, confirm: 'Confirmer', destructive });
  const answer = await choose({
    title,
    message,
    choices: [
      { label: unseen.label, answer: 'look' },
      { label: 'Confirmer', answer: 'confirm', destructive },
    ],
  });
  if (answer === 'look') await unseen.open();
  return answer === 'confirm';
}

async function ask(question: Question, action: () => unknown): Promise<void> {
  try {
    if (await agree(question)) await action();
  } catch (failure) {
    showFailure(failure, { fallback: 'Échec' });
  }
}

/** Every write of the console asks here first. */
export const confirmAdminAction = (question: Question, action: () => unknown): void => void ask(question, action);

import { showFailure } from '@/core/useCommand';
import { confirm } from '@/platform/dialog';

const ask = async (title: string, message: string, action: () => unknown, destructive: boolean): Promise<void> => {
  try {
    if (await confirm({ title, message, confirm: 'Confirmer', destructive })) await action();
  } catch (failure) {
    showFailure(failure, { fallback: 'Échec' });
  }
};

/** Every write of the console asks here first. Say in the title or the body which record it is about. */
export const confirmAdminAction = (title: string, body: string, action: () => unknown, destructive = false): void =>
  void ask(title, body, action, destructive);

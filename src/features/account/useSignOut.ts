import { useCallback } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { useOnce } from '@/core/useOnce';
import { useTranslation } from '@/i18n/LocaleProvider';
import { confirm } from '@/platform/dialog';

/**
 * The command of a sign-out button. A failure is shown: somebody who hands the phone on must know
 * about it.
 */
export function useSignOut(): () => Promise<void> {
  const { signOut } = useAuth();
  const { run } = useCommand();
  return useCallback(() => run({ title: 'Déconnexion impossible' }, signOut), [run, signOut]);
}

/** The same, after a confirmation with this message. `title` also names the button. */
export function useConfirmedSignOut(message: string, title?: string): () => Promise<void> {
  const { t } = useTranslation();
  const leave = useSignOut();
  const [ask] = useOnce(async () => {
    const command = title ?? t('profile.logout');
    if (await confirm({ title: command, message, confirm: command, destructive: true })) await leave();
  });
  return ask;
}

import { guardianEmailsMatch } from '@/core/accounts/guardianEmails';
import { useCommand } from '@/core/useCommand';
import { confirm } from '@/platform/dialog';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentalGuardianService } from '@/services/guardians/parentalGuardianService';

/** A minor's second guardian, who can step down and whom the main one can remove. `email` is who is asking. */
export function useCoGuardian({ uid, display_name: name, settings }: LinkedMinor, email: string) {
  const { run, isBusy } = useCommand();
  const address = settings.guardian_email_secondary;
  const isOwn = guardianEmailsMatch(address, email);
  const message = isOwn
    ? `Vous ne serez plus co-tuteur de ${name}.`
    : `${address} ne suivra plus le compte de ${name}. Ce que cette personne a changé reste : vérifiez les contacts approuvés et le temps d’écran.`;
  const remove = () =>
    run('Action impossible.', async () => {
      if (await confirm({ title: 'Retirer le co-tuteur', message, confirm: 'Confirmer', destructive: true }))
        await parentalGuardianService.removeSecondaryGuardian(uid, email);
    });
  return {
    address,
    isBusy,
    /** Undefined for a parent whom only an operator has linked. */
    removal:
      address && (isOwn || guardianEmailsMatch(settings.guardian_email, email))
        ? { label: isOwn ? 'Se retirer comme co-tuteur' : 'Retirer le co-tuteur', remove }
        : undefined,
  };
}

/*
 * Holds the code typed into a linking form and sends it with the guardian's address. The service
 * also receives `askToReplace`, so that it can put the question about a present co-guardian while
 * the linking is under way.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { confirm } from '@/platform/dialog';
import type { AskToReplace } from '@/services/guardians/familyCodes';
import { parentalGuardianService } from '@/services/guardians/parentalGuardianService';

const askToReplace: AskToReplace = name =>
  confirm({
    title: 'Remplacer le co-tuteur ?',
    message: `${name || 'Ce compte'} a déjà un co-tuteur, qui perdra son accès si vous prenez sa place.`,
    confirm: 'Remplacer',
    destructive: true,
  });

/** Links a child by the code on the child's phone. `tell` says how the success reads. */
export function useFamilyCode(email: string, tell: (childName: string) => [title: string, message: string]) {
  const [code, setCode] = useState('');
  const { run, isBusy } = useCommand();
  const link = () =>
    run({ title: 'Liaison impossible', fallback: 'Code invalide.' }, async () => {
      const name = await parentalGuardianService.linkWithInviteCode(email, code, askToReplace);
      if (name === undefined) return; // the present co-guardian stays
      // Emptied only after a link was made. When the service throws or gives no name, the typed
      // code stays for another try.
      setCode('');
      showDone(...tell(name));
    });
  return { code, setCode, link, isLinking: isBusy };
}

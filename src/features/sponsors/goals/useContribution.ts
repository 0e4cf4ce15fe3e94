import { useState } from 'react';
import { parseAmount } from '@/core/parse';
import { useCommand } from '@/core/useCommand';
import { showMessage } from '@/platform/dialog';
import { sponsorsService } from '@/services/sponsors/sponsorsService';

/** Shown wherever somebody supports a goal: no payment follows. */
export const PLEDGE_NOTE = 'C’est une promesse : Korvel ne prélève rien. Convenez du versement avec le club.';

/**
 * The one goal that is open for support, and the amount typed for it. A refusal or a failure keeps both. With a
 * `sponsorUid` the support is recorded as that sponsor's contribution.
 */
export function useContribution(onStored: () => void, sponsorUid?: string) {
  const [goalId, open] = useState<string>();
  const [amount, setAmount] = useState('');
  const { run, isBusy: isSending } = useCommand();

  const handleContribute = () =>
    run('Contribution impossible.', async () => {
      if (!goalId) return;
      const euros = parseAmount(amount);
      if (!euros) return void showMessage('Montant invalide', 'Indiquez un montant en euros.');
      await sponsorsService.contributeToGoal(goalId, euros, sponsorUid);
      void showMessage('Merci !', `${euros} € ajoutés à la campagne.`);
      // Another goal or amount may have been chosen meanwhile.
      open(current => (current === goalId ? undefined : current));
      setAmount(current => (current === amount ? '' : current));
      onStored();
    });

  return { goalId, open, amount, setAmount, handleContribute, isSending };
}

export type Contribution = ReturnType<typeof useContribution>;

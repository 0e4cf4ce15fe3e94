import { useState } from 'react';
import { parseAmount } from '@/core/parse';
import type { FundingGoal } from '@/core/records/sponsoring';
import { isSponsorRole } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { formatEuros } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { confirm, showMessage } from '@/platform/dialog';
import { isSponsorCampaignAllowed } from '@/services/sponsors/sponsorGate';
import { sponsorsService } from '@/services/sponsors/sponsorsService';
import { openClubConversation } from './openClubConversation';

/** Shown wherever somebody supports a goal: no payment follows. */
export const PLEDGE_NOTE = 'C’est une promesse : Korvel ne prélève rien. Convenez du versement avec le club.';

/**
 * The one goal that is open for support, and the amount typed for it. A refusal or a failure keeps both. With a
 * `sponsorUid` the support is recorded as that sponsor's contribution. `openChat` may propose the draft.
 */
export function useContribution(
  onStored: () => void,
  openChat: (threadId: string, draft?: string) => void,
  sponsorUid?: string,
) {
  const profile = useSessionProfile();
  const { t } = useTranslation();
  const [goal, setGoal] = useState<FundingGoal>();
  const [amount, setAmount] = useState('');
  const { run, isRowBusy } = useCommand();

  /** Anybody can sign up as a sponsor, and the promises of an unknown company would fill a goal. */
  function open(wanted: FundingGoal | undefined): void {
    const mayGive = !isSponsorRole(profile?.role) || isSponsorCampaignAllowed(profile).allowed;
    if (wanted && !mayGive) return void showMessage('Soutien impossible', t('sponsor.gate.approval'));
    setGoal(wanted);
  }

  /** Only the giver can read a promise, so it is up to them to tell the club. */
  const writeToClub = (clubId: string, onOpen: (threadId: string) => unknown) =>
    run({ row: 'message' }, async () => {
      if (profile) await openClubConversation(profile, clubId, onOpen);
    });
  const openChatHere = useWhileOnScreen(openChat);

  async function thank({ club_id, title }: FundingGoal, euros: number): Promise<void> {
    const message = `${formatEuros(euros)} ajoutés à la campagne.`;
    if (await confirm({ title: 'Merci !', message, cancel: 'OK', confirm: 'Écrire au club' }))
      // From wherever the person is by now.
      await writeToClub(club_id, threadId =>
        openChat(
          threadId,
          `Bonjour, j’ai promis ${formatEuros(euros)} pour «\u00a0${title}\u00a0». Comment souhaitez-vous les recevoir\u00a0?`,
        ),
      );
  }

  const handleContribute = () =>
    run({ row: 'gift', fallback: 'Contribution impossible.' }, async () => {
      if (!goal) return;
      const euros = parseAmount(amount);
      if (!euros) return void showMessage('Montant invalide', 'Indiquez un montant en euros.');
      await sponsorsService.contributeToGoal(goal.id, euros, sponsorUid);
      void thank(goal, euros);
      // Another goal or amount may have been chosen meanwhile.
      setGoal(current => (current?.id === goal.id ? undefined : current));
      setAmount(current => (current === amount ? '' : current));
      onStored();
    });

  return {
    goalId: goal?.id,
    open,
    amount,
    setAmount,
    handleContribute,
    isSending: isRowBusy('gift'),
    writeToClub: () => goal && writeToClub(goal.club_id, openChatHere),
  };
}

export type Contribution = ReturnType<typeof useContribution>;

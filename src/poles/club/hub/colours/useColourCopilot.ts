/*
 * Takes typed text to a stored pair of colours in three stages: understanding it, asking the user
 * to agree, and handing the pair to onApply. Text the local rules can't read goes to the
 * assistant, whose reply is parsed into the same kind of proposal, so both sources share the
 * confirmation. `status` holds the line shown to the user along the way, and the panel may also
 * set or clear it.
 */
import { useState } from 'react';
import { getErrorMessage } from '@/core/errors';
import { useOnce } from '@/core/useOnce';
import { sendClubAssistantMessage } from '@/features/assistants/clubAssistant';
import { openClubHelpChatbot } from '@/features/assistants/clubHelpOpener';
import { stripDashTypography } from '@/features/assistants/dashTypography';
import { confirm, showMessage } from '@/platform/dialog';
import {
  CLUB_THEME_AI_REMOTE_PROMPT,
  type ClubColourProposal,
  parseClubColorsFromAssistantReply,
  parseClubThemeAiIntent,
} from './clubThemeIntent';

const MOST_OF_REPLY = 220;
const NO_PALETTE = 'Le copilote n’a pas trouvé de couleurs. Reformulez, ou ouvrez le Copilote.';

interface Props {
  canEdit: boolean;
  refuse: () => Promise<void>;
  /** Selects and stores the pair; returns whether it was stored. */
  onApply: (proposal: ClubColourProposal) => Promise<boolean>;
}

/** Turns a request in words into two colours: by fixed rules where they understand it, else by the club's assistant. */
export function useColourCopilot({ canEdit, refuse, onApply }: Props) {
  const [request, setRequest] = useState('');
  const [status, setStatus] = useState<string>();

  async function propose(proposal: ClubColourProposal): Promise<void> {
    const { primary, secondary } = proposal.colors;
    const agreed = await confirm({
      title: 'Appliquer ces couleurs ?',
      message: `${proposal.label}\n\nPrincipale ${primary} · Secondaire ${secondary}\n\nElles seront reprises par les joueurs et coachs licenciés du club.`,
      confirm: 'Appliquer',
    });
    // onApply runs only after agreement, and the label becomes the status only if the pair was
    // stored. Otherwise the status stays as it was, which after an assistant reply is already the
    // label.
    if (agreed && (await onApply(proposal))) setStatus(proposal.label);
  }

  async function ask(text: string): Promise<ClubColourProposal | undefined> {
    setStatus('Analyse copilote en cours…');
    try {
      const { reply } = await sendClubAssistantMessage([{ role: 'user', content: CLUB_THEME_AI_REMOTE_PROMPT(text) }]);
      // A missing reply becomes '', which holds no codes and so leads to the message that no
      // colours were found.
      const plain = stripDashTypography(String(reply ?? ''));
      const proposal = parseClubColorsFromAssistantReply(plain);
      // Without a palette the user sees the start of the reply itself. The `||` matters there: an
      // empty reply gives '', which `??` would keep as a blank status.
      setStatus(proposal?.label ?? (plain.slice(0, MOST_OF_REPLY) || NO_PALETTE));
      return proposal;
    } catch (failure) {
      // A failure ends as a status line and an undefined proposal, so `submit` finishes without
      // asking for confirmation.
      const reason = getErrorMessage(failure, 'Analyse indisponible.');
      setStatus(`Copilote indisponible (${reason}). Ouvrez le Copilote ou choisissez un raccourci.`);
      return undefined;
    }
  }

  // Blank text is ignored before the rights are checked, so it brings up no refusal. The old
  // status is cleared before the new text is read, since text the rules understand sets no status
  // until its pair is stored.
  const [submit, isAnalysing] = useOnce(async (typed: string) => {
    const text = typed.trim();
    if (!text) return;
    if (!canEdit) return refuse();
    setStatus(undefined);
    const understood = parseClubThemeAiIntent(text);
    const proposal = understood.ok ? understood : await ask(text);
    if (proposal) await propose(proposal);
  });

  // When the chat doesn't open, signalled by a falsy result, the user is told where to find it in
  // the menu.
  function openCopilot(): void {
    if (!openClubHelpChatbot())
      void showMessage('Copilote', 'Ouvrez Copilote depuis le menu Club pour discuter librement.');
  }

  return { request, setRequest, status, setStatus, submit, isAnalysing, openCopilot };
}

/*
 * Sends each question two ways: planClubAiReply looks for an intent on the device, and the server
 * gets the whole conversation. The plan opens a page, offers one or asks for confirmation before
 * the server is awaited. Its own reply serves only as a guide when the server call fails.
 */
import { useState } from 'react';
import { getErrorMessage } from '@/core/errors';
import { showDone } from '@/core/passingNotice';
import { formatCount } from '@/i18n/format';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { type ClubNavId, findClubNavItem } from '@/kits/club/clubNav';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { confirm, showMessage } from '@/platform/dialog';
import { NOBODY_TO_REMIND } from '@/services/events/pendingConvocations';
import { teamEventsService } from '@/services/events/teamEventsService';
import { isShortOrder } from '../chat/isShortOrder';
import { useAssistantChat } from '../chat/useAssistantChat';
import { sendClubAssistantMessage } from '../clubAssistant';
import { stripDashTypography } from '../dashTypography';
import { formatClubAiCloudFailure } from '../honestyCopy';
import { type ClubAiSensitiveAction, planClubAiReply } from './clubReplyPlan';

/** The server answers. What the local rules recognise runs beside it, also while the server is down. */
export function useClubCopilot() {
  const workspace = useClubWorkspace();
  const nav = useClubShellNav();
  const [offered, setOffered] = useState<ClubNavId>();

  async function sendReminders(eventId: string): Promise<void> {
    try {
      const count = await teamEventsService.sendReminders(eventId);
      if (count > 0) showDone('Rappels envoyés', `${formatCount(count, 'joueur(s) relancé(s)')}.`);
      else void showMessage('Rappels', NOBODY_TO_REMIND);
    } catch (failure) {
      // After a failure the message is awaited first, then the trainings open, where the fallback
      // text sends the person.
      const fallback = 'Les rappels n’ont pas pu partir. Ouvrez la séance pour relancer les joueurs.';
      await showMessage('Rappels', getErrorMessage(failure, fallback));
      nav?.requestNav('trainings');
    }
  }

  async function confirmSensitive(action: ClubAiSensitiveAction): Promise<void> {
    const { title, body, confirmLabel } = action;
    // Declining ends here, before anything is sent or opened.
    if (!(await confirm({ title, message: body, confirm: confirmLabel }))) return;
    if (action.remindsOf) await sendReminders(action.remindsOf);
    else if (action.nav) nav?.requestNav(action.nav);
  }

  const chat = useAssistantChat(async (question, turns) => {
    const plan = planClubAiReply(question, workspace);
    const goesAtOnce = isShortOrder(question);
    // Set afresh for each question, so a page offered earlier goes away. "ouvre mes matchs" opens
    // the matches at once and offers nothing; "Qui est l’entraîneur ?" only offers the trainings.
    setOffered(goesAtOnce ? undefined : plan.safeNav);
    if (plan.safeNav && goesAtOnce) nav?.requestNav(plan.safeNav);
    // Not awaited, or the server would be asked only after the person had dealt with the dialog.
    if (plan.sensitive) void confirmSensitive(plan.sensitive);
    try {
      return stripDashTypography((await sendClubAssistantMessage(turns)).reply);
    } catch (failure) {
      // Returned rather than thrown: a rejection would make useAssistantChat take the question
      // back into the box. A general plan gives no guide, as it recognised nothing.
      return formatClubAiCloudFailure({
        errorMessage: getErrorMessage(failure, 'Vérifiez votre connexion.'),
        localGuide: plan.isGeneral ? undefined : stripDashTypography(plan.reply),
      });
    }
  });
  /** The page that the last question mentions. */
  const place = offered && nav ? { ...findClubNavItem(offered), open: () => nav.requestNav(offered) } : undefined;
  // True only for a first load; a club that is already read doesn't count while it loads again.
  return { ...chat, place, isReadingClub: workspace.loading && !workspace.isRead };
}

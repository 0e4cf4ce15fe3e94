/*
 * Runs one question of the player through local intent checks and, if those don't settle it,
 * through the server. Requests for colours and for the colour settings return a fixed answer and
 * send nothing; other questions wait for sendPlayerCoachMessage. Buttons live in one offers state,
 * which is cleared at each new question and filled again by the answer. Pressing a button goes
 * through runAction, which navigates at once but asks for confirmation before it changes colours
 * or reports a delay.
 */
import { useState } from 'react';
import { getErrorMessage } from '@/core/errors';
import { showDone } from '@/core/passingNotice';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { usePlayerTheme } from '@/design/playerTheme';
import { joueurGamePress } from '@/motion/joueurGameHaptics';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { confirm } from '@/platform/dialog';
import { careerPreferencesService } from '@/services/career/careerPreferencesService';
import { teamEventsService } from '@/services/events/teamEventsService';
import { isShortOrder } from '../chat/isShortOrder';
import { useAssistantChat } from '../chat/useAssistantChat';
import { stripDashTypography } from '../dashTypography';
import {
  isHomeTrainingIntent,
  isWeeklySummaryIntent,
  type PlayerCoachNavTarget,
  parseWeeklyGoalIntent,
  resolveNavigationIntent,
} from './coachIntents';
import { type PlayerCoachAction, sendPlayerCoachMessage } from './coachReply';
import { askedColours, isPlayerThemeSettingsIntent } from './colourRequest';

const WHERE_COLOURS_ARE = 'Ouvre ton profil → Paramètres → Couleurs de mon espace pour personnaliser ton pôle joueur.';

/** What the last answer offers beside its text. */
interface Offers {
  suggestions: readonly string[];
  actions: readonly PlayerCoachAction[];
  hasTraining: boolean;
}
const NOTHING: Offers = { suggestions: [], actions: [], hasTraining: false };

/**
 * The conversation with a player's coach. What a message plainly asks for happens on the device, before the server
 * answers; a page that a question only mentions becomes a button beside the answer. `onLeave` closes the sheet over a screen that the player has asked for.
 */
export function usePlayerCoach(onLeave?: () => void) {
  const { profile } = useAuth();
  const uid = profile?.uid;
  const { setPrefs } = usePlayerTheme();
  const { setActiveTab, openDashboard } = useTabNavigationActions();
  const { run: runCommand } = useCommand();
  const [offers, setOffers] = useState(NOTHING);
  // Cleared at each question. A goal that couldn't be saved stays visible here even when the
  // server then answers normally.
  const [error, setError] = useState<string>();

  function navigateTab(target: PlayerCoachNavTarget): void {
    if (target === 'train_ai' || target === 'train_coach') openDashboard(target);
    else setActiveTab(target);
    onLeave?.();
  }

  // Catches a failed save and shows it, so callers may leave the promise alone and the answer of
  // the coach isn't lost with it. Without a profile nothing is saved.
  async function keepGoal(goal: string): Promise<void> {
    if (!uid) return;
    try {
      await careerPreferencesService.setWeeklyFocus(uid, goal);
    } catch (failure) {
      setError(getErrorMessage(failure, 'Ton objectif n’a pas pu être enregistré.'));
    }
  }

  // The returned text is the coach's turn in the chat. The order of the steps matters: the goal is
  // decided first, since a message that sets one opens no page.
  const chat = useAssistantChat(async (question, turns) => {
    joueurGamePress();
    setError(undefined);
    const asksForSettings = isPlayerThemeSettingsIntent(question);
    const colours = askedColours(question);
    // A summary is ruled out first: "Bilan de mon objectif cette semaine" would otherwise save
    // "cette semaine" as the goal.
    const goal = colours || isWeeklySummaryIntent(question) ? undefined : parseWeeklyGoalIntent(question);
    const place = goal ? undefined : resolveNavigationIntent(question);
    // An empty list beside a known place means a short order, which navigates right away below.
    const offered: PlayerCoachAction[] = place && !isShortOrder(question) ? [{ type: 'navigate', tab: place }] : [];
    // Buttons of the previous answer go away before the wait for the server.
    setOffers({ ...NOTHING, actions: offered });
    // Not awaited, so the question goes to the server without waiting for the save.
    if (goal) void keepGoal(goal);
    else if (place && offered.length === 0) navigateTab(place);

    if (colours) {
      const { prefs, label } = colours;
      setOffers({ ...NOTHING, actions: [{ type: 'apply_theme', prefs, label }] });
      // "J’ai appliqué un espace violet : accent violet." becomes "Je te propose un espace violet
      // : accent violet."
      return label.replace(/^J’ai \S+ /, 'Je te propose '); // nothing is applied yet
    }
    if (asksForSettings) {
      setOffers({ ...NOTHING, actions: [{ type: 'navigate', tab: 'profil' }] });
      return WHERE_COLOURS_ARE;
    }
    try {
      const { reply, suggestions, actions } = await sendPlayerCoachMessage(turns);
      // Goals from the server are saved one after the other, without a button, and are therefore
      // filtered out of the offers.
      for (const action of actions) if (action.type === 'save_weekly_goal') await keepGoal(action.goal);
      // A page proposed by the server replaces the one found on the device, so two navigation
      // buttons from different sources don't stand side by side. Training is offered if the
      // question, the reply or an action speaks of it.
      setOffers({
        suggestions,
        actions: [
          ...offered.filter(() => !actions.some(({ type }) => type === 'navigate')),
          ...actions.filter(({ type }) => type !== 'save_weekly_goal'),
        ],
        hasTraining:
          [question, reply].some(isHomeTrainingIntent) || actions.some(({ type }) => type === 'generate_training'),
      });
      return stripDashTypography(reply);
    } catch (failure) {
      setError(getErrorMessage(failure, 'Coach IA indisponible.'));
      // Thrown again so that the chat also learns that this turn has no answer.
      throw failure;
    }
  });

  async function applyTheme({ prefs, label }: Extract<PlayerCoachAction, { type: 'apply_theme' }>): Promise<void> {
    // The dialog asks about something not yet done, so "J’ai appliqué " is cut; the notice
    // afterwards shows the whole label.
    const message = label.replace(/^J’ai \S+ /, '');
    if (!(await confirm({ title: 'Appliquer ces couleurs ?', message, confirm: 'Appliquer' }))) return;
    await setPrefs(prefs);
    showDone('Couleurs appliquées', label);
  }

  async function reportLate(action: Extract<PlayerCoachAction, { type: 'report_late' }>): Promise<void> {
    const message = 'Signaler ton retard au staff pour le prochain événement ?';
    if (!uid || !(await confirm({ title: 'Confirmer le retard', message, confirm: 'Confirmer' }))) return;
    await teamEventsService.reportLate(action.eventId, uid, action.delay);
    // Reached only once the report has gone through, so after a failure the button is still there.
    // The action is found by identity, in the offers shown at that moment.
    setOffers(shown => ({ ...shown, actions: shown.actions.filter(other => other !== action) }));
    showDone('Retard signalé', 'Ta réponse à la convocation indique ton retard.');
  }

  // A save_weekly_goal has no branch because it never reaches the buttons.
  function runAction(action: PlayerCoachAction): void {
    joueurGamePress();
    if (action.type === 'navigate') navigateTab(action.tab);
    else if (action.type === 'generate_training') navigateTab('train_ai');
    else if (action.type === 'apply_theme')
      void runCommand('Tes couleurs n’ont pas pu être appliquées.', () => applyTheme(action));
    else if (action.type === 'report_late')
      void runCommand('Ton retard n’a pas pu être signalé.', () => reportLate(action));
  }

  return { ...chat, ...offers, error, runAction };
}

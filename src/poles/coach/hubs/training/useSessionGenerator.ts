/*
 * Turns the coach's wish into a session, either through the AI service or from a local draft, and
 * puts it in the plan's fields. Both ways end in `show`, which rewrites the fields, keeps the
 * session for display and closes the wish form. Nothing is stored at that point: `apply` does it
 * through the plan's own `store`, so the check for a colleague's changes covers generated sessions
 * too. Generating and applying are separate commands, each with its own busy state.
 */
import { useRef, useState } from 'react';
import { getErrorMessage } from '@/core/errors';
import { latest } from '@/core/latest';
import { parseCount } from '@/core/parse';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import {
  FIRST_WISH,
  type GeneratedSession,
  localSession,
  minutesOf,
  notesOf,
  notesWith,
  requestOf,
  type SessionWish,
  sessionFrom,
} from '@/features/assistants/coachSession/sessionRequest';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { confirm } from '@/platform/dialog';
import { aiTrainingService } from '@/services/training/aiTrainingService';
import type { SessionPlanFields } from './useSessionPlan';

const NOT_GENERATED = 'Génération impossible.';

/** Asks for a session, shows it in the plan's fields, and stores it when the coach agrees. */
export function useSessionGenerator({ texts, rewrite, store }: SessionPlanFields, profile: User) {
  const { t } = useTranslation();
  const { teamId } = useCoachTheme();
  const [isOpen, setOpen] = useState(false);
  const [wish, setWish] = useState(FIRST_WISH);
  const [session, setSession] = useState<GeneratedSession>();
  const generation = useCommand();
  const application = useCommand();
  // Made once as initial state, so `start` is the same function in each render and a cancel
  // reaches a request begun several renders earlier.
  const [start] = useState(latest);
  const lastFocus = useRef('');

  function show(generated: GeneratedSession): void {
    // Read before the ref moves on, because the rewrite below may run later. If "Pressing" was
    // generated and left as it was, a new "Finition" replaces it; a focus the coach changed to
    // "Défense" is kept.
    const replaced = lastFocus.current;
    lastFocus.current = generated.focus;
    // What the coach has typed stays.
    rewrite(({ focus, notes }) => ({
      focus: focus?.trim() && focus !== replaced ? focus : generated.focus,
      notes: notesWith(generated, notes),
      duration: String(minutesOf(generated) || wish.duration),
    }));
    setSession(generated);
    setOpen(false);
  }

  const draftLocally = () => show(localSession(wish));

  const generate = () =>
    generation.run(NOT_GENERATED, async () => {
      // Taken before the request leaves; a later `start()` makes this answer unwanted.
      const isWanted = start();
      const request = requestOf(wish);
      setWish(before => ({ ...before, objective: request.objective }));
      try {
        const club_id = profile.profile.club_id;
        if (!club_id) throw new Error(t('coach.portal.effectif.noClubBody'));
        const { phases } = await aiTrainingService.generateCollective({ club_id, team_id: teamId, ...request });
        // An answer without phases counts as a failure, so it leads to the same offer of a local
        // draft.
        if (phases.length === 0) throw new Error(NOT_GENERATED);
        if (isWanted()) show(sessionFrom(phases, request));
      } catch (failure) {
        // After a cancel, a failure must not bring up a dialog either.
        if (!isWanted()) return;
        const message = getErrorMessage(failure, NOT_GENERATED);
        if (await confirm({ title: t('common.error'), message, confirm: 'Brouillon sans IA' })) draftLocally();
      }
    });

  const apply = () =>
    application.run(t('common.error'), async () => {
      if (!session) return;
      // Blank fields fall back to the session. A session total of 0 minutes gives way to the
      // duration field, and an unusable or zero duration there to the wish.
      const isStored = await store({
        focus: texts.focus.trim() || session.focus,
        notes: texts.notes.trim() || notesOf(session),
        duration_min: minutesOf(session) || parseCount(texts.duration) || wish.duration,
      });
      // The session stays on screen when the store is refused, so the coach can apply it again.
      if (!isStored) return;
      setSession(undefined);
      showDone('Plan appliqué', t('coach.portal.planning.planSaved'));
    });

  return {
    isOpen,
    open: () => setOpen(true),
    /** What is still being written is no longer wanted. */
    cancel() {
      start();
      setOpen(false);
    },
    wish,
    change: (changed: Partial<SessionWish>) => setWish(before => ({ ...before, ...changed })),
    generate,
    isGenerating: generation.isBusy,
    draftLocally,
    session,
    apply,
    isApplying: application.isBusy,
    close: () => setSession(undefined),
  };
}

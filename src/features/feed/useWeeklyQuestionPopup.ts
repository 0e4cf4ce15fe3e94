/*
 * Joins the question of the week to the invitations counted on this device: an effect asks
 * inviteIfDue, and `visible` follows the shared openInvitation store.
 */
import { useEffect, useRef, useSyncExternalStore } from 'react';
import type { User } from '@/core/records/user';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { useWeeklyQuestion } from '@/services/feed/useWeeklyQuestion';
import { inviteIfDue, openInvitation } from './weeklyPopupRecord';

/** Decides once for each user, week and question whether this home invites the user to answer. */
export function useWeeklyQuestionPopup(profile: User) {
  const { question, weekKey, myResponse, submitting, submitAnswer } = useWeeklyQuestion(profile);
  const { uid } = profile;
  const isOnScreen = useIsOnScreen();
  // For example "ana:2026-W11:q1". It becomes undefined once there is an answer, which also hides
  // the popup.
  const invitation = question && !myResponse ? [uid, weekKey, question.id].join(':') : undefined;
  const open = useSyncExternalStore(openInvitation.subscribe, openInvitation.get);

  const decided = useRef<string>(undefined);
  useEffect(() => {
    if (!invitation || !isOnScreen || decided.current === invitation) return;
    // Set before the request ends, so that another run of the effect for the same invitation does
    // not ask again.
    decided.current = invitation;
    inviteIfDue(invitation, uid, weekKey).catch(() => {
      decided.current = undefined; // the next change decides again
    });
  }, [invitation, isOnScreen, uid, weekKey]);

  return {
    visible: invitation !== undefined && open === invitation,
    question,
    weekKey,
    submitting,
    dismiss: () => openInvitation.set(undefined),
    submit: submitAnswer,
  };
}

/*
 * Connects the signed-in account to its notifications and renders nothing. Bridge reads team
 * events, friendly matches and the weekly question, and passes them to the hook that syncs
 * reminders; two more hooks handle routing and message notices.
 */
import { useEffect } from 'react';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useTabCommands } from '@/navigation/tabNavigation';
import { showNotificationsWhileOpen } from '@/platform/notifications';
import { useFriendlyMatches } from '@/services/dashboard/useFriendlyMatches';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { useWeeklyQuestion } from '@/services/feed/useWeeklyQuestion';
import { getMercatoVisibilityChecklist } from '@/services/recruitment/mercatoVisibility';
import { useKorvelNotificationRouter } from './useKorvelNotificationRouter';
import { useKorvelNotificationSync } from './useKorvelNotificationSync';
import { useMessageNotices } from './useMessageNotices';

export function NotificationBridge() {
  const { profile } = useAuth();
  // The key remounts Bridge when another account signs in, so no hook state carries over from the
  // previous one.
  return profile ? <Bridge key={profile.uid} user={profile} /> : null;
}

function Bridge({ user }: { user: User }) {
  const own = useLiveTeamEvents(user.uid, user.profile.club_id);
  const { matches } = useFriendlyMatches();
  const { question, myResponse } = useWeeklyQuestion(user);
  const weeklyQuestionOpen = question !== undefined && !myResponse;
  const mercatoIncomplete = user.role === 'player' && !getMercatoVisibilityChecklist(user).isVisibleReady;
  // Undefined events mean not known yet, which differs from an empty list, meaning that there are
  // none.
  const calendar = { events: own.isKnown ? own.events : undefined, matches };
  useKorvelNotificationSync(user, calendar, { mercatoIncomplete, weeklyQuestionOpen });
  useKorvelNotificationRouter({ ...useTabCommands(), role: user.role });
  useMessageNotices(user.uid);
  useEffect(() => {
    showNotificationsWhileOpen().catch(console.warn);
  }, []);
  return null;
}

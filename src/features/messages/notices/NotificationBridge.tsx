import { useEffect } from 'react';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useTabCommands } from '@/navigation/tabNavigation';
import { showNotificationsWhileOpen } from '@/platform/notifications';
import { useFriendlyMatches } from '@/services/dashboard/useFriendlyMatches';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { getMercatoVisibilityChecklist } from '@/services/recruitment/mercatoVisibility';
import { useKorvelNotificationRouter } from './useKorvelNotificationRouter';
import { useKorvelNotificationSync } from './useKorvelNotificationSync';
import { useMessageNotices } from './useMessageNotices';

export function NotificationBridge() {
  const { profile } = useAuth();
  return profile ? <Bridge key={profile.uid} user={profile} /> : null;
}

function Bridge({ user }: { user: User }) {
  const own = useLiveTeamEvents(user.uid, user.profile.club_id);
  const { matches } = useFriendlyMatches();
  // No weekly question is published yet, so nobody is reminded of one.
  const mercatoIncomplete = user.role === 'player' && !getMercatoVisibilityChecklist(user).isVisibleReady;
  useKorvelNotificationSync(user, { events: own.isKnown ? own.events : undefined, matches }, { mercatoIncomplete });
  useKorvelNotificationRouter(useTabCommands());
  useMessageNotices(user.uid);
  useEffect(() => {
    showNotificationsWhileOpen().catch(console.warn);
  }, []);
  return null;
}

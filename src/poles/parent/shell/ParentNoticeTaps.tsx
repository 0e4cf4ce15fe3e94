import { useKorvelNotificationRouter } from '@/features/messages/notices/useKorvelNotificationRouter';
import { useParentShell } from '@/kits/parent/ParentShell';
import { parentNoticeActions } from './parentNoticeActions';

/** Follows taps on notices to the parent's own pages. */
export function ParentNoticeTaps() {
  useKorvelNotificationRouter(parentNoticeActions(useParentShell()));
  return null;
}

/*
 * Reads the inbox of the signed-in account, narrows it to the current club and derives the unread
 * notices from what remains.
 */
import { useMemo } from 'react';
import { createReadings } from '@/core/readings';
import type { StaffNotification } from '@/core/records/staffNotification';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useReading } from '@/core/useReading';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { staffNotificationsService } from '@/services/notices/staffNotificationsService';

const inboxes = createReadings<StaffNotification[]>();

const isUnread = ({ read_at }: StaffNotification): boolean => read_at === null;

/** The account's latest notices, without those of other clubs. */
export function useStaffNotices() {
  const uid = useSessionProfile()?.uid;
  const { clubId } = useClubWorkspace();
  // Without a signed-in account there is nothing to read.
  const { value, ...state } = useReading(
    uid ? inboxes([uid], () => staffNotificationsService.readInbox(uid)) : undefined,
  );
  // Notices that name no club are kept, and so is everything while no club is known.
  const notices = useMemo(
    () => value?.filter(({ club_id }) => !clubId || !club_id || club_id === clubId),
    [value, clubId],
  );
  return { notices, unread: notices?.filter(isUnread) ?? [], ...state };
}

/*
 * Shows the signed-in staff member's notices in a list, with shortcuts above it and an empty state
 * when there are none. useStaffNotices supplies the notices, the unread ones and a refresh.
 * Pressing a card marks the notice read in the background and moves to the place that
 * staffNotificationRoute chooses, either the matches tab or a pane of the club shell. Read marks
 * are written through staffNotificationsService and then the inbox is read again, since the screen
 * keeps no copy of its own to update.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import type { StaffNotification } from '@/core/records/staffNotification';
import { useOnce } from '@/core/useOnce';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubShortcuts } from '@/kits/club/components/ClubShortcuts';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useTabCommands } from '@/navigation/tabNavigation';
import { staffNotificationsService } from '@/services/notices/staffNotificationsService';
import { ClubListHeading } from '../components/ClubListHeading';
import { useCardColumns } from '../components/useCardColumns';
import { ClubNotifDeliveryNote, ClubNotifListCard } from './ClubNotifCards';
import { STAFF_NOTIF_DELIVERY_HINT, staffNotificationRoute, staffNotifsSubtitle } from './staffNoticeRules';
import { useStaffNotices } from './useStaffNotices';

const idOf = ({ id }: StaffNotification) => id;

/** The inbox of the club's staff. */
export function ClubNotificationsScreen() {
  const nav = useClubShellNav();
  const { openMatchs } = useTabCommands();
  const { notices, unread, loading, error, refresh } = useStaffNotices();
  // The shell may be absent, in which case requests for a pane do nothing. Taking the function out
  // lets the callbacks below depend on it rather than on the whole nav object.
  const requestNav = nav?.requestNav;

  // The marking is not awaited, so a slow or failed write does not delay the navigation. A notice
  // that is already read skips the write.
  const open = useCallback(
    (notice: StaffNotification) => {
      if (notice.read_at === null)
        void bestEffort('[club] marking a notice read', async () => {
          // The write must finish before the refresh, or the inbox could be read again with the
          // notice still unread.
          await staffNotificationsService.markRead(notice.id);
          await refresh();
        });
      const route = staffNotificationRoute(notice);
      if (route.kind === 'event') openMatchs({ eventId: route.eventId, hubChapter: route.hubChapter });
      else if (route.kind === 'invitations') openMatchs({ homeTab: 'invitations', friendlyId: route.friendlyId });
      else requestNav?.(route.nav);
    },
    [refresh, openMatchs, requestNav],
  );
  const renderNotice = useCallback(
    (notice: StaffNotification, index: number) => (
      <ClubNotifListCard notice={notice} index={index} onPress={() => open(notice)} />
    ),
    [open],
  );
  // Sends the ids unread at the latest render in one call. The shortcut is disabled when there are
  // none, so an empty list is not sent, and isMarking shows it as busy meanwhile.
  const [markAllRead, isMarking] = useOnce(async () => {
    await staffNotificationsService.markManyRead(unread.map(idOf));
    await refresh();
  });
  const seeCommunication = () => requestNav?.('communication');

  // Loading is reported only while there are no notices yet, so a refresh keeps the current rows
  // on screen. The subtitle and the list heading also wait for the notices.
  return (
    <ClubList
      refreshInCorner
      columns={useCardColumns()}
      source={{ loading: loading && !notices, error, refresh }}
      rows={notices}
      keyOf={idOf}
      renderRow={renderNotice}
      empty={
        <ClubEmptyState
          icon="notifications"
          title="Aucune alerte pour l’instant"
          body="Les retards et les invitations entre clubs apparaîtront ici."
          actionLabel="Ouvrir Communication"
          onAction={seeCommunication}
        />
      }
      header={
        <View style={styles.header}>
          <ClubBrandHeader
            isPaneTitle
            title="Notifications"
            subtitle={notices && staffNotifsSubtitle(unread.length, notices.length)}
          />
          <ClubShortcuts
            shortcuts={[
              { label: 'Messages', icon: 'chat', onPress: seeCommunication },
              { label: 'Joueurs', icon: 'people', onPress: () => requestNav?.('players') },
              {
                label: 'Tout lire',
                icon: 'checkmark-circle',
                busy: isMarking,
                disabled: unread.length === 0,
                onPress: markAllRead,
              },
            ]}
          />
          <ClubNotifDeliveryNote text={STAFF_NOTIF_DELIVERY_HINT} />
          {notices && notices.length > 0 && <ClubListHeading title="Inbox" count={notices.length} />}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ header: { gap: clubSpace.md } });

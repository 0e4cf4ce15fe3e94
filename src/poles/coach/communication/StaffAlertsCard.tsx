/*
 * Lists the newest staff notices for one user and leads from each to the place it concerns. The
 * list is read by uid, and a failed read shows a banner that can retry it. Pressing a row does two
 * independent things: an unread notice is marked and the list read again in the background, while
 * the navigation goes ahead at once. The destinations are passed in by the parent, so the card
 * knows only which one to choose.
 */
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import type { StaffNotification } from '@/core/records/staffNotification';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { staffNotificationsService } from '@/services/notices/staffNotificationsService';

/**
 * The limit given to the inbox read; the card shows whatever comes back without cutting it.
 */
const MOST_SHOWN = 8;

const readAlerts = (uid: string) => staffNotificationsService.readInbox(uid, MOST_SHOWN);

interface Props {
  uid: string;
  /**
   * The second argument names the chapter of the event's page to open; this card passes
   * 'effectif'.
   */
  openEvent: (eventId: string, hubChapter: string) => void;
  openInvitations: (friendlyId?: string) => void;
  openSessions: () => void;
  /** For an alert about nothing of these. */
  openStaff: () => void;
}

/** The latest notices to this member of the staff: late players, answers, invitations. */
export function StaffAlertsCard({ uid, openEvent, openInvitations, openSessions, openStaff }: Props) {
  const alerts = useLatest(readAlerts, uid);
  const { border, muted } = useCoachTokens();

  // A notice already read skips the marking and only navigates. For an unread one the write is
  // wrapped as best effort and not awaited, so a slow write does not hold up the navigation.
  function open({ id, type, event_id, friendly_match_id, booking_id, read_at }: StaffNotification): void {
    if (!read_at)
      void bestEffort('[community] markRead', async () => {
        // Marking is awaited before the reload, otherwise the list could come back with the notice
        // still unread and keep its heavy title.
        await staffNotificationsService.markRead(id);
        await alerts.reload();
      });
    // The order decides when a notice fits several cases: one with both an event and a booking
    // opens the event. A friendly invitation is known by its type, so it opens the invitations
    // even without a match id.
    if (event_id) openEvent(event_id, 'effectif');
    else if (type === 'friendly_invite') openInvitations(friendly_match_id);
    else if (booking_id) openSessions();
    else openStaff();
  }
  // The empty text needs a loaded list of length 0. Before a value is there, neither that text nor
  // a row is shown, so the card does not claim there are no alerts too early.
  return (
    <CoachSectionCard kicker="Staff" title="Alertes staff">
      <ReadFailedBanner error={loadError(alerts)} onRetry={alerts.reload} />
      {loadedValue(alerts)?.length === 0 && <CoachText muted>Aucun retard ni alerte récente.</CoachText>}
      {loadedValue(alerts)?.map((alert, index) => (
        <PressableSpring
          key={alert.id}
          accessibilityRole="button"
          accessibilityHint={alert.read_at ? undefined : 'Non lue'}
          onPress={() => open(alert)}
          style={[styles.row, index > 0 && [styles.divided, { borderTopColor: border }]]}
        >
          <View style={styles.texts}>
            <CoachText style={alert.read_at ? styles.read : styles.unread}>{alert.title}</CoachText>
            <CoachText variant="caption" muted numberOfLines={2}>
              {alert.body}
            </CoachText>
          </View>
          <Icon name="chevron-forward" size={16} color={muted} />
        </PressableSpring>
      ))}
    </CoachSectionCard>
  );
}

const styles = StyleSheet.create({
  row: {
    ...FOCUS_RING_INSIDE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingVertical: spacing.sm,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth },
  texts: { flex: 1 },
  read: { fontWeight: '500' },
  unread: { fontWeight: '800' },
});

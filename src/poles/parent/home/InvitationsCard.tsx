/*
 * Shows the guardian's unread invitations on a card and leads from each to the place where it is
 * dealt with. The list and the command that marks it as read come from the `notices` passed in,
 * while the selected child and the navigation come from the parent shell. Pressing a row selects
 * its child, then goes to the ride tab or to the event.
 */
import { StyleSheet } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, TOUCH_TARGET } from '@/design/tokens';
import type { useGuardianNotices } from '@/features/parental/useGuardianNotices';
import { plural } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ChildInvitation } from '@/services/guardians/childInvitations';
import { formatParentEventWhen } from '../events/parentEvents';

/**
 * The most rows listed at once. The subtitle still counts all the unread ones: with 6 unread, the
 * card says 6 and lists 4.
 */
const SHOWN = 4;

/** What still waits for the guardian's answer, for all the children. */
export function InvitationsCard({ notices }: { notices: ReturnType<typeof useGuardianNotices> }) {
  const { t } = useTranslation();
  const { unread, canMark, markRead, isMarking } = notices;
  const { children, setSelectedUid, openEvent, setActiveTab } = useParentShell();

  // A child missing from the shell's list, or without a name, gets a general wording instead.
  const nameOf = (childUid: string) => children.find(({ uid }) => uid === childUid)?.display_name ?? 'Votre enfant';
  function open({ childUid, eventId, isRide }: ChildInvitation) {
    // The invitation may concern another child than the one now selected, so the selection has to
    // move along with the page.
    setSelectedUid(childUid);
    if (isRide) setActiveTab('trajet');
    else openEvent(eventId);
  }
  /** Of the child whose invitation stands first. */
  function openAgenda() {
    // With no unread invitation, the selection stays as it is.
    if (unread[0]) setSelectedUid(unread[0].childUid);
    setActiveTab('agenda');
  }
  // The key of a row joins child and event: two children can be invited to the same event, whose
  // id alone would then repeat.
  return (
    <ParentSectionCard
      title="Invitations"
      subtitle={`${unread.length} ${plural(unread.length, 'non lue', 'non lues')} · agenda`}
    >
      {unread.slice(0, SHOWN).map(invitation => (
        <PressableSpring
          key={`${invitation.childUid}/${invitation.eventId}`}
          accessibilityRole="button"
          haptic
          scaleTo={0.98}
          onPress={() => open(invitation)}
          style={styles.row}
        >
          <KorvelText numberOfLines={2} style={styles.title}>
            {`${nameOf(invitation.childUid)} · ${invitation.title}`}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {`${invitation.isRide ? 'Place demandée en voiture' : 'Convocation'} · ${invitation.startsAt ? formatParentEventWhen(invitation.startsAt) : 'date à confirmer'}`}
          </KorvelText>
        </PressableSpring>
      ))}
      <ParentButtonRow>
        {canMark && (
          <ParentActionButton label={t('control.markRead')} tone="ghost" loading={isMarking} onPress={markRead} />
        )}
        <ParentActionButton label={t('control.confirmAttendance')} icon="calendar" onPress={openAgenda} />
      </ParentButtonRow>
    </ParentSectionCard>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: TOUCH_TARGET, borderRadius: radius.md },
  title: { fontWeight: '700' },
});

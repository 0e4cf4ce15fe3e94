/*
 * Lists the people invited to a match, grouped by their RSVP answer, with a count in each heading.
 * The tab loads the names once for the full invitee list and hands the same map to each group,
 * which then filters the event for its own answer. Both the notes and the attendance marks come
 * straight from the event, so a changed event redraws them without another read. A note is shown
 * through a check passed down from the tab, while the roll-call panel appears only for staff and
 * only when somebody is invited.
 */
import { StyleSheet, View } from 'react-native';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useThemeColors } from '@/design/useThemedScreen';
import { MARK_CHOICES } from '@/features/events/attendanceRules';
import { EventRow, EventRows } from '@/features/events/components/EventRows';
import { EventAttendancePanel } from '@/features/events/EventAttendancePanel';
import { type PlayerNames, usePlayerNames } from '@/features/events/usePlayerNames';
import { EventSection } from '@/kits/event/EventPage';
import { RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { isLateRsvp, userRsvp } from '@/services/events/eventRules';

/**
 * The order here is the order of the sections on screen. The type doesn't force the list to be
 * complete, so a new answer has to be added by hand or its invitees would appear in no group.
 */
const GROUPS: RsvpAnswer[] = ['yes', 'late_under_10', 'late_over_10', 'late_unknown', 'maybe', 'no', 'pending'];

interface Props {
  event: TeamEvent;
  profile: User;
  isStaff: boolean;
}

/** Who was convoked, by their answers. Staff also call the roll here. */
export function MatchHubSquadTab({ event, profile, isStaff }: Props) {
  const { invitee_uids: invitees } = event;
  const { names, error, retry } = usePlayerNames(invitees);
  return (
    <>
      <KorvelText variant="section" accessibilityRole="header">{`Convoqués (${invitees.length})`}</KorvelText>
      <ReadFailedBanner error={error} onRetry={retry} />
      {GROUPS.map(answer => (
        <Group
          key={answer}
          event={event}
          answer={answer}
          names={names}
          // A reason can be an injury: it is for the staff, and for whoever gave it.
          mayRead={uid => isStaff || uid === profile.uid}
        />
      ))}
      {isStaff && invitees.length > 0 && (
        <EventSection title="Pointage final">
          <EventAttendancePanel event={event} profile={profile} isStaff={isStaff} />
        </EventSection>
      )}
    </>
  );
}

interface GroupProps {
  event: TeamEvent;
  answer: RsvpAnswer;
  names: PlayerNames;
  mayRead: (uid: string) => boolean;
}

function Group({ event, answer, names, mayRead }: GroupProps) {
  const { text } = useThemeColors();
  // Filtering keeps the invitation order inside a group. An answer that nobody gave returns null
  // below, so no empty heading is drawn.
  const uids = event.invitee_uids.filter(uid => userRsvp(event, uid) === answer);
  if (uids.length === 0) return null;
  // Three cases: a uid not in the map shows '…', a uid with an empty name shows its first eight
  // characters ('a1b2c3d4e5' gives 'a1b2c3d4'), and otherwise the name itself is shown.
  const nameOf = (uid: string) => (names.has(uid) ? names.get(uid) || uid.slice(0, 8) : '…');
  // Without a mark, or with one that isn't among the choices, this is undefined and the caption
  // stays empty.
  const markOf = (uid: string) => MARK_CHOICES.find(({ mark }) => mark === event.attendance_marks[uid])?.label;
  return (
    <EventSection title={`${isLateRsvp(answer) ? '⏰ ' : ''}${RSVP_STATUS_LABELS[answer]} (${uids.length})`}>
      <EventRows>
        {uids.map((uid, index) => (
          <EventRow key={uid} isFirst={index === 0}>
            <View style={styles.texts}>
              <KorvelText style={[styles.name, { color: text }]}>{nameOf(uid)}</KorvelText>
              {mayRead(uid) && event.rsvp_notes[uid] ? (
                <KorvelText variant="caption" numberOfLines={2}>
                  {event.rsvp_notes[uid]}
                </KorvelText>
              ) : null}
            </View>
            <KorvelText variant="caption">{markOf(uid)}</KorvelText>
          </EventRow>
        ))}
      </EventRows>
    </EventSection>
  );
}

const styles = StyleSheet.create({ texts: { flex: 1 }, name: { fontWeight: '700' } });

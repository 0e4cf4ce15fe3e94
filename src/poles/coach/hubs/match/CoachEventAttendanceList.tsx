/*
 * Lists the invitees of a match with their answers and lets the coach mark each one's attendance.
 * Answers, notes and stored marks come from the `event` prop, while names and contact cards are
 * loaded separately by uid. A tap goes to `record`, and the chip turns to chosen only when the
 * event comes back with the new mark. The list therefore keeps no copy of the marks and depends on
 * its parent to pass a current event.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing } from '@/design/tokens';
import { FamilyCall } from '@/features/emergency/FamilyCall';
import { MARK_CHOICES } from '@/features/events/attendanceRules';
import { EventChip } from '@/features/events/components/EventChip';
import { useAttendanceMarks } from '@/features/events/useAttendanceMarks';
import { usePlayerNames } from '@/features/events/usePlayerNames';
import { formatCount } from '@/i18n/format';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { userRsvp } from '@/services/events/eventRules';

interface Props {
  event: TeamEvent;
  profile: User;
}

/** The roll call of a match: each invitee's answer, and a mark that a tap stores. */
export function CoachEventAttendanceList({ event, profile }: Props) {
  const { surface, border } = useCoachTokens();
  const { invitee_uids: invitees, rsvp_notes, attendance_marks } = event;
  const { names, cards, error, retry } = usePlayerNames(invitees);
  // `underWay` holds, by uid, the mark being stored. A chip is busy while that mark differs from
  // the one in the event, so it stops as soon as the event has caught up.
  const { underWay, record } = useAttendanceMarks(event.id, profile);
  // Comes after the hooks, which must run even for an empty list, as invitees can be added while
  // the screen is open.
  if (invitees.length === 0) return <CoachText muted>Aucun joueur convoqué sur cet événement.</CoachText>;
  return (
    <>
      <CoachText variant="section" accessibilityRole="header">
        {formatCount(invitees.length, 'convoqué')}
      </CoachText>
      <ReadFailedBanner error={error} onRetry={retry} />
      <View role="list" style={[styles.card, { backgroundColor: surface }]}>
        {invitees.map((uid, index) => {
          // Three cases: a uid not in the map yet shows `…`, a known name shows as it is, and an
          // entry with an empty name falls back to the first eight characters of the uid, so
          // `abcdefghijkl` reads `abcdefgh`.
          const name = names.has(uid) ? names.get(uid) || uid.slice(0, 8) : undefined;
          // A player without a note gets the answer alone, with no trailing separator.
          const answer = [RSVP_STATUS_LABELS[userRsvp(event, uid)], rsvp_notes[uid]].filter(Boolean).join(' · ');
          return (
            <View
              key={uid}
              role="listitem"
              style={[styles.row, index > 0 && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: border }]}
            >
              <View style={styles.texts}>
                <CoachText numberOfLines={2} style={styles.name}>
                  {name ?? '…'}
                </CoachText>
                <CoachText variant="caption" muted>
                  {`Réponse : ${answer}`}
                </CoachText>
              </View>
              <FamilyCall player={cards.get(uid)} />
              <View style={styles.marks}>
                {MARK_CHOICES.map(({ mark, label }) => (
                  <EventChip
                    key={mark}
                    label={label}
                    accessibilityLabel={`${label} pour ${name ?? 'joueur'}`}
                    chosen={mark === attendance_marks[uid]}
                    busy={mark === underWay[uid] && mark !== attendance_marks[uid]}
                    onPress={() => void record(uid, mark)}
                    style={styles.mark}
                  />
                ))}
              </View>
            </View>
          );
        })}
      </View>
    </>
  );
}

/**
 * The texts ask for 200 and the marks for 280, so a row needs at least 480 plus gaps and padding
 * to hold both on one line. Both may grow, and the marks share their width equally.
 */
const styles = StyleSheet.create({
  card: { borderRadius: radius.lg },
  // The buttons stand beside the name where there is room, and below it on a phone.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm, padding: spacing.md },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 200 },
  name: { fontWeight: '700' },
  marks: { flexDirection: 'row', flexGrow: 1, flexShrink: 1, flexBasis: 280, gap: spacing.xs },
  mark: { flex: 1, paddingHorizontal: 0 },
});

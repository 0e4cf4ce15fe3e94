/*
 * Shows one player's attendance at an event, with the buttons that mark it. The texts come from
 * the event record, looked up by uid, while a press only calls onMark: the row stores nothing and
 * shows the new mark once the event carries it. In between, markUnderWay puts a spinner on the
 * pressed chip.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { AttendanceMark, TeamEvent } from '@/core/records/teamEvent';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { FamilyCall } from '@/features/emergency/FamilyCall';
import { pickupNoteKey } from '@/services/events/eventRules';
import { attendanceStatus, MARK_CHOICES } from '../attendanceRules';
import { EventChip } from './EventChip';
import { EventRow } from './EventRows';

interface Props {
  event: TeamEvent;
  uid: string;
  name: string;
  /** Once it has been read. */
  player?: PublicUser | null;
  /**
   * Passed on to EventRow, which leaves out the dividing line above the first row.
   */
  isFirst: boolean;
  /** The mark that was pressed and may not be stored yet. */
  markUnderWay?: AttendanceMark;
  /** Without it, the row has no buttons. */
  onMark?: (mark: AttendanceMark) => void;
}

export function AttendanceRow({ event, uid, name, player, isFirst, markUnderWay, onMark }: Props) {
  const colors = useThemeColors();
  // Undefined until a mark is stored, so no chip is filled. The spinner also compares against this
  // value: it stops as soon as the stored mark equals markUnderWay, even if markUnderWay is still
  // set.
  const stored = event.attendance_marks[uid];
  // No mark, or one that MARK_CHOICES doesn't list, gives undefined, and the "Pointage" line is
  // left out.
  const storedLabel = MARK_CHOICES.find(({ mark }) => mark === stored)?.label;
  // Pickup notes share the rsvp_notes map with the notes on answers, so they are read under the
  // key that pickupNoteKey builds and not under the bare uid.
  const pickupNote = event.rsvp_notes[pickupNoteKey(uid)];
  return (
    <EventRow isFirst={isFirst} style={styles.row}>
      <View style={styles.texts}>
        <KorvelText style={[styles.name, { color: colors.text }]}>{name}</KorvelText>
        <KorvelText variant="caption" style={{ color: colors.textSecondary }}>
          {attendanceStatus(event, uid)}
        </KorvelText>
        {pickupNote ? <KorvelText variant="caption">{`🚗 ${pickupNote}`}</KorvelText> : null}
        {storedLabel && <KorvelText variant="caption">{`Pointage : ${storedLabel}`}</KorvelText>}
      </View>
      <FamilyCall player={player} />
      {onMark && (
        <View style={styles.marks}>
          {MARK_CHOICES.map(({ mark, label }) => (
            <EventChip
              key={mark}
              label={label}
              accessibilityLabel={`${name} : ${label}`}
              chosen={mark === stored}
              busy={mark === markUnderWay && mark !== stored}
              onPress={() => onMark(mark)}
              style={styles.mark}
            />
          ))}
        </View>
      )}
    </EventRow>
  );
}

/**
 * The bases of 200 and 280 need 480 points before gaps, padding and the call control; in a
 * narrower row the marks wrap.
 */
const styles = StyleSheet.create({
  // The buttons stand beside the name where there is room, and below it on a phone.
  row: { flexWrap: 'wrap', paddingVertical: spacing.md },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 200 },
  name: { fontWeight: '700' },
  marks: { flexDirection: 'row', flexGrow: 1, flexShrink: 1, flexBasis: 280, gap: spacing.xs },
  mark: { flex: 1, paddingHorizontal: 0 },
});

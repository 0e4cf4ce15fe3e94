/*
 * Draws the two buttons that switch the network page between conversations and prospects, as one
 * radio group. It holds no state: the caller passes the chosen segment and the counts, and a press
 * only reports the wanted segment through `onChange`. The buttons change their look once the
 * caller passes the new segment back.
 */
import { StyleSheet, View } from 'react-native';
import { choiceTraits } from '@/design/choiceTraits';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';

export type NetworkSegment = 'messages' | 'prospects';

interface Props {
  segment: NetworkSegment;
  onChange: (segment: NetworkSegment) => void;
  /** The counts are undefined until they are known. */
  threads: number | undefined;
  unread: number;
  prospects: number | undefined;
}

/**
 * An undefined count leaves the bare label, whereas zero is written out as "(0)". For "Messages",
 * 12 threads with 3 unread give "Messages (12 · 3)", and with none unread "Messages (12)".
 */
const counted = (label: string, count: number | undefined, unread = 0) =>
  count === undefined ? label : `${label} (${count}${unread > 0 ? ` · ${unread}` : ''})`;

export function NetworkSegments({ segment, onChange, threads, unread, prospects }: Props) {
  // The id decides the chosen look, the value reported and the `testID`, so renaming a segment
  // also changes the ids that tests look for.
  const button = (id: NetworkSegment, label: string) => (
    <PressableSpring
      {...choiceTraits('radio', id === segment, () => onChange(id))}
      testID={`sponsor-network-segment-${id}`}
      style={[styles.button, id === segment && styles.chosen]}
    >
      <KorvelText variant="caption" style={id === segment ? styles.chosenLabel : styles.label}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
  return (
    <View role="radiogroup" aria-label="Réseau" style={styles.row}>
      {button('messages', counted('Messages', threads, unread))}
      {button('prospects', counted('Prospects', prospects))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    borderRadius: radius.md,
    backgroundColor: SPONSOR_THEME.surfaceElevated,
  },
  chosen: { backgroundColor: SPONSOR_THEME.primary },
  label: { color: SPONSOR_THEME.textSecondary },
  chosenLabel: { color: SPONSOR_THEME.onPrimary },
});

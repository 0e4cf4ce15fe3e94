/*
 * Shows the starters of a line-up as rows of small name chips on a simple pitch, with the
 * formation as caption. The starters become cells, the cells are assigned to places, and the
 * places are grouped by line. A hint takes the place of the rows when nobody is placed. Nothing
 * here can be pressed.
 */
import { StyleSheet, View } from 'react-native';
import type { LineupSlot } from '@/core/records/eventMatch';
import { slotsToCells } from '@/core/tactics/boardSlots';
import { assignStartersToPitch, pitchSlotCount } from '@/core/tactics/pitchGeometry';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';

const white = (alpha: number) => `rgba(255, 255, 255, ${alpha})`;
/**
 * Half of it serves as a negative margin: with top and left at 50%, moving back by 28 centres the
 * circle.
 */
const CIRCLE = 56;

interface Props {
  /**
   * Decides how many cells are made and which line each starter belongs to, and is printed in the
   * caption.
   */
  formation: string;
  starters: readonly LineupSlot[];
}

/** The plain picture of a line-up: one row of names for each line that has somebody, the goalkeeper at the bottom. */
export function PitchLineupView({ formation, starters }: Props) {
  // The same formation has to go into both calls, so that the number of cells matches the places
  // they are assigned to.
  const placed = assignStartersToPitch(slotsToCells(starters, pitchSlotCount(formation)), formation);
  const lines = [...new Set(placed.map(({ lineIndex }) => lineIndex))];
  // Each row goes through all the placed starters and keeps those of its own line; the others
  // yield false, which draws nothing. The uid is the key, so it must be unique within a line.
  return (
    <View style={styles.view}>
      <View style={styles.pitch}>
        <View style={styles.halfway} />
        <View style={styles.circle} />
        {lines.length === 0 && (
          <KorvelText variant="caption" style={styles.empty}>
            Ajoutez des titulaires pour voir le terrain
          </KorvelText>
        )}
        {lines.map(line => (
          <View key={line} style={styles.line}>
            {placed.map(({ slot, lineIndex }) => lineIndex === line && <Starter key={slot.uid} {...slot} />)}
          </View>
        ))}
      </View>
      <KorvelText variant="caption" style={styles.caption}>{`Vue tactique · ${formation}`}</KorvelText>
    </View>
  );
}

/**
 * Only the part before the first space is shown, so "Left Back" would read "Left". A missing or
 * empty position leaves out the second row.
 */
const Starter = ({ display_name, position_label }: Pick<LineupSlot, 'display_name' | 'position_label'>) => (
  <View style={styles.chip}>
    <KorvelText numberOfLines={1} style={styles.name}>
      {display_name.split(' ')[0]}
    </KorvelText>
    {position_label ? (
      <KorvelText numberOfLines={1} style={styles.position}>
        {position_label}
      </KorvelText>
    ) : null}
  </View>
);

/**
 * The halfway line, the circle and the hint are positioned absolutely, so they take no share of
 * the space that `space-between` spreads over the rows.
 */
const styles = StyleSheet.create({
  view: { gap: spacing.sm },
  pitch: {
    // A goalkeeper alone stays in goal.
    flexDirection: 'column-reverse',
    justifyContent: 'space-between',
    width: '100%',
    aspectRatio: 0.68,
    overflow: 'hidden',
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: white(0.25),
    borderRadius: radius.lg,
    backgroundColor: '#1B5E20',
  },
  halfway: {
    position: 'absolute',
    top: '50%',
    right: spacing.sm,
    left: spacing.sm,
    height: 1,
    backgroundColor: white(0.25),
  },
  circle: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: CIRCLE,
    height: CIRCLE,
    margin: -CIRCLE / 2,
    borderWidth: 1,
    borderColor: white(0.25),
    borderRadius: radius.pill,
  },
  empty: { position: 'absolute', top: '40%', right: 0, left: 0, color: white(0.8), textAlign: 'center' },
  line: { flexDirection: 'row', justifyContent: 'space-around' },
  chip: {
    flexShrink: 1,
    minWidth: 52,
    maxWidth: 72,
    padding: spacing.xs,
    borderWidth: 1,
    borderColor: white(0.3),
    borderRadius: radius.sm,
    backgroundColor: 'rgba(0, 0, 0, 0.85)',
  },
  name: { color: white(1), fontSize: 9, lineHeight: 13, fontWeight: '800', textAlign: 'center' },
  position: { color: white(0.7), fontSize: 7, lineHeight: 10, textAlign: 'center' },
  caption: { fontSize: 11, textAlign: 'center' },
});

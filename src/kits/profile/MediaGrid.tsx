/*
 * Lays out a profile's media as a grid of square cells, with a count, a remove button on each and
 * a cell that adds. It keeps no list of its own: presses go out through onAdd and onRemove, and
 * the grid changes when the parent passes new urls or a new uploading flag. What a cell shows is
 * left to renderCell, which lets photos and videos share the layout and the controls.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * The part that the photo and video editors take from their own callers and pass straight on.
 */
export interface MediaEditorProps {
  /** The addresses, oldest first. */
  urls: readonly string[];
  /** An addition is under way. */
  uploading: boolean;
  /**
   * Can't be pressed while uploading is set, so a second addition can't start from here before the
   * first ends.
   */
  onAdd: () => void;
  /**
   * Gets the address, not the place. Addresses are also the React keys, so they must be unique
   * within the list.
   */
  onRemove: (url: string) => void;
}

interface Props extends MediaEditorProps {
  title: string;
  /**
   * Compared with the number of addresses: with 2 of 3 the adding cell follows the second square,
   * with 3 of 3 it is gone. A longer list is still drawn whole.
   */
  max: number;
  /** While there is nothing yet. */
  hint: string;
  /** What one of them is called, such as "la photo". */
  noun: string;
  /**
   * Place counts from 0, while the remove button's spoken label counts from 1.
   */
  renderCell: (url: string, place: number) => ReactNode;
}

/** Squares, three to a row, with one more that adds while there is room. */
export function MediaGrid({ title, max, hint, noun, urls, uploading, onAdd, onRemove, renderCell }: Props) {
  const colors = useThemeColors();
  const accent = useAccent();
  const ink = accentInk(accent, colors);
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <KorvelText variant="section" accessibilityRole="header">
          {title}
        </KorvelText>
        <KorvelText variant="caption" style={{ color: ink }}>{`${urls.length}/${max}`}</KorvelText>
      </View>
      <View style={styles.grid}>
        {urls.map((url, place) => (
          <View key={url} style={styles.cell}>
            <View style={[styles.square, { backgroundColor: colors.surfaceMuted, borderColor: colors.border }]}>
              {renderCell(url, place)}
            </View>
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={`Retirer ${noun} ${place + 1}`}
              scaleTo={0.92}
              onPress={() => onRemove(url)}
              style={styles.remove}
            >
              <View style={styles.removeDisc}>
                <Icon name="close" size={14} color="#FFFFFF" />
              </View>
            </PressableSpring>
          </View>
        ))}
        {urls.length < max && (
          <View style={styles.cell}>
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={`Ajouter · ${title}`}
              aria-busy={uploading}
              disabled={uploading}
              haptic
              scaleTo={0.97}
              onPress={() => onAdd()}
              style={[styles.square, styles.add, { borderColor: ink, backgroundColor: withAlpha(accent, 0.08) }]}
            >
              {uploading ? (
                <ActivityIndicator aria-hidden color={ink} />
              ) : (
                <>
                  <Icon name="add" size={22} color={ink} />
                  <KorvelText variant="caption" style={{ color: ink }}>
                    Ajouter
                  </KorvelText>
                </>
              )}
            </PressableSpring>
          </View>
        )}
      </View>
      {urls.length === 0 && <KorvelText variant="caption">{hint}</KorvelText>}
    </View>
  );
}

/**
 * Three cells of 33.33% come to 99.99%, so rounding doesn't push the third onto a new row. The
 * grid's negative margin cancels the outer cells' padding and lines the squares up with the
 * heading. The remove button lies in the cell rather than in the square, which clips its content;
 * its padding moves the small disc inward while the whole touch target stays pressable.
 */
const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  // The gap is inside the cells, so that three always fill a row.
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.xs },
  cell: { width: '33.33%', maxWidth: 180, padding: spacing.xs },
  square: { aspectRatio: 1, overflow: 'hidden', borderWidth: 1, borderRadius: radius.md },
  add: { alignItems: 'center', justifyContent: 'center', gap: spacing.xs, borderStyle: 'dashed' },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'flex-end',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    padding: spacing.sm,
  },
  removeDisc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    backgroundColor: 'rgba(0,0,0,0.72)',
    borderRadius: radius.pill,
  },
});

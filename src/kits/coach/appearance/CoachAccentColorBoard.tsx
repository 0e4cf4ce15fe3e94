/*
 * Lays the whole colour grid out in rows of eight inside a list of fixed height, with a preview of
 * the selection above it. The rows are cut once, when the module loads, and stay the same objects,
 * which lets the memoised Row skip renders. The selection comes from the parent and goes back to
 * it through onSelect.
 */
import { memo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ColourSwatch } from '@/design/ColourSwatch';
import { COACH_COLOR_GRID } from '@/design/coachColours';
import { radius, spacing } from '@/design/tokens';
import { useCoachTokens } from '../look/useCoachTheme';
import { ColourPreview } from './ColourPreview';

const COLUMNS = 8;
/**
 * Used for both the cell size and the computed row offsets; if the two differed, the list would
 * place its rows wrongly while scrolling.
 */
const ROW_HEIGHT = 36;

/**
 * Twenty colours, for example, would give three rows with the keys row-0, row-8 and row-16, the
 * last with four colours.
 */
const ROWS = Array.from({ length: Math.ceil(COACH_COLOR_GRID.length / COLUMNS) }, (_, row) => ({
  key: `row-${row * COLUMNS}`,
  colours: COACH_COLOR_GRID.slice(row * COLUMNS, (row + 1) * COLUMNS),
}));

/**
 * Spares the list from measuring: row 10 starts at 360. This holds only while there is no gap,
 * header or separator between rows.
 */
const placeOfRow = (_rows: unknown, index: number) => ({ index, length: ROW_HEIGHT, offset: ROW_HEIGHT * index });

interface RowProps {
  colours: readonly string[];
  /** Set only on the row that contains it, so that a tap re-renders two rows, not all of them. */
  marked: string | undefined;
  onSelect: (colour: string) => void;
}

/**
 * The memo helps only if onSelect keeps its identity between renders, as a state setter does.
 */
const Row = memo(function Row({ colours, marked, onSelect }: RowProps) {
  const { foreground } = useCoachTokens();
  return (
    <View style={styles.row}>
      {colours.map(colour => (
        <ColourSwatch
          key={colour}
          colour={colour}
          size={22}
          ringSize={30}
          ringColour={foreground}
          marked={colour === marked}
          onSelect={onSelect}
          style={styles.cell}
        />
      ))}
    </View>
  );
});

interface Props {
  selectedColor: string;
  onSelect: (colour: string) => void;
  boardHeight?: number;
}

/** Every colour of the grid; the rows are virtualised. */
export function CoachAccentColorBoard({ selectedColor, onSelect, boardHeight = 280 }: Props) {
  const { elevated } = useCoachTokens();
  // Must match the grid's spelling exactly, for both the search in each row and the mark. It is
  // also the list's extraData, because ROWS never changes and the list would otherwise not redraw
  // on a new selection.
  const selected = selectedColor.toUpperCase();
  return (
    <View style={styles.board}>
      <ColourPreview colour={selected} size={18} style={[styles.preview, { backgroundColor: elevated }]} />
      <FlatList
        data={ROWS}
        extraData={selected}
        renderItem={({ item: { colours } }) => (
          <Row colours={colours} marked={colours.includes(selected) ? selected : undefined} onSelect={onSelect} />
        )}
        getItemLayout={placeOfRow}
        initialNumToRender={12}
        maxToRenderPerBatch={16}
        windowSize={7}
        removeClippedSubviews
        nestedScrollEnabled
        style={[styles.list, { height: boardHeight }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // In a low window the board shrinks, so that the button below it stays within reach.
  board: { flexShrink: 1, gap: spacing.sm },
  list: { flexGrow: 0 },
  preview: { alignSelf: 'center', paddingHorizontal: spacing.md, paddingVertical: 6, borderRadius: radius.pill },
  row: { flexDirection: 'row', justifyContent: 'center' },
  cell: { width: ROW_HEIGHT, height: ROW_HEIGHT },
});

import type { FunctionComponent, ReactElement, Ref } from 'react';
import type { CellRendererProps, ScrollView, ScrollViewProps, StyleProp, ViewStyle } from 'react-native';

export interface RowListHandle {
  scrollToStart: () => void;
  scrollToEnd: () => void;
}

/** `onHeight` is the browser's, `onLayout` and `style` are the phones'. The cell passes on what it gets. */
export type RowCellProps<Row> = Pick<CellRendererProps<Row>, 'item' | 'index'> & {
  onLayout?: CellRendererProps<Row>['onLayout'];
  style?: CellRendererProps<Row>['style'];
  onHeight?: (key: string, height: number) => void;
};

/**
 * For a memoised cell. The list calls its cells for every row that it holds each time its window moves, and so a scroll
 * costs only the rows that enter.
 */
export const showsSameRow = (before: RowCellProps<unknown>, after: RowCellProps<unknown>): boolean =>
  before.item === after.item && before.index === after.index;

export interface RowListProps<Row extends { key: string }> {
  ref?: Ref<RowListHandle>;
  rows: readonly Row[];
  /** Renders one row, memoised by `showsSameRow`. */
  Cell: FunctionComponent<RowCellProps<Row>>;
  /** From the bottom up, which is where the list opens and stays as rows arrive. */
  inverted?: boolean;
  header?: ReactElement;
  footer: ReactElement;
  renderScroll: (scroll: ScrollViewProps) => ReactElement<ScrollViewProps & { ref?: Ref<ScrollView | null> }>;
  contentStyle?: StyleProp<ViewStyle>;
  /** Called as the end comes near, once for each last row. */
  onEndReached: () => void;
  /** How many rows the first render holds. */
  firstRows: number;
}

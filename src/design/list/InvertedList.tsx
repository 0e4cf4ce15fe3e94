/**
 * A virtualised conversation: it opens on the newest row, at the bottom, and stays there as rows arrive. Who has
 * scrolled up keeps their place.
 *
 *   <InvertedList source={messages} rows={newestFirst} keyOf={idOf} renderRow={renderMessage} empty={<Beginning />} />
 *
 * Put it in a `PageFrame`, whose `notice` shows a failed read and whose `footer` holds the composer.
 */
import { memo, type ReactElement, type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Latest } from '@/core/useLatest';
import type { MorePages } from '@/core/usePages';
import { RowList } from '@/platform/rowList';
import { type RowCellProps, type RowListHandle, showsSameRow } from '@/platform/rowList.shared';
import { FieldScroll } from '../page/PageScroll';
import { PAGE_COLUMN } from '../page/pageLayout';
import { spacing } from '../tokens';
import { ListSpinner, NextPage } from './listParts';
import { ShieldedCell, TapShield } from './tapShield';

export interface InvertedListHandle {
  showNewest: () => void;
}

interface Props<Row> {
  source: Latest<unknown> & { more?: MorePages };
  /** Newest first. */
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** Keep its identity, and unchanged rows aren't rendered again. */
  renderRow: (row: Row) => ReactNode;
  /** Below the newest row, such as a message on its way. */
  below?: ReactElement;
  /** Shown only when the load has succeeded with no rows. */
  empty: ReactElement;
  ref?: Ref<InvertedListHandle>;
}

interface Line<Row> {
  key: string;
  row: Row;
  renderRow(row: Row): ReactNode;
}

/** The same element for the same row, so a message that arrives renders no other again. */
const RowContent = <Row,>({ row, renderRow }: Pick<Line<Row>, 'row' | 'renderRow'>) =>
  useMemo(() => renderRow(row), [row, renderRow]);

const Cell = memo(
  ({ item, index, onHeight, ...cell }: RowCellProps<Line<unknown>>) => (
    <ShieldedCell {...cell} index={index} onHeight={height => onHeight?.(item.key, height)}>
      <RowContent row={item.row} renderRow={item.renderRow} />
    </ShieldedCell>
  ),
  showsSameRow,
);

export function InvertedList<Row>({ source, rows, keyOf, renderRow, below, empty, ref }: Props<Row>) {
  const list = useRef<RowListHandle>(null);
  useImperativeHandle(ref, () => ({ showNewest: () => list.current?.scrollToStart() }));
  const lines = useMemo(() => rows.map(row => ({ key: keyOf(row), row, renderRow })), [rows, keyOf, renderRow]);
  const keys = useMemo(() => lines.map(({ key }) => key), [lines]);

  if (rows.length === 0 && !below)
    return (
      <View style={styles.middle}>
        {source.status === 'loading' && <ListSpinner />}
        {source.status === 'ready' && empty}
      </View>
    );
  return (
    <TapShield keys={keys}>
      <RowList
        ref={list}
        inverted
        rows={lines}
        Cell={Cell}
        header={below}
        footer={<NextPage more={source.more} />}
        renderScroll={scroll => <FieldScroll {...scroll} />}
        contentStyle={styles.column}
        onEndReached={() => source.more?.error || source.more?.load()}
        firstRows={12}
      />
    </TapShield>
  );
}

const styles = StyleSheet.create({
  middle: { ...PAGE_COLUMN, flex: 1, justifyContent: 'center' },
  column: { ...PAGE_COLUMN, paddingVertical: spacing.md },
});

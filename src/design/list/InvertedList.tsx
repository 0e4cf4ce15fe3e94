/**
 * A virtualised conversation: it opens on the newest row, at the bottom, and stays there as rows arrive. Who has
 * scrolled up keeps their place.
 *
 *   <InvertedList source={messages} rows={newestFirst} keyOf={idOf} renderRow={renderMessage} empty={<Beginning />} />
 *
 * Put it in a `PageFrame`, whose `notice` shows a failed read and whose `footer` holds the composer.
 */
import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { type CellRendererProps, FlatList, StyleSheet, View } from 'react-native';
import type { Latest } from '@/core/useLatest';
import type { MorePages } from '@/core/usePages';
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

/** The list is upside down, and `style` turns each cell back up. */
const Cell = ({ index, onLayout, style, children }: CellRendererProps<unknown>) => (
  <ShieldedCell index={index} onLayout={onLayout} style={style}>
    {children}
  </ShieldedCell>
);

const RowContent = <Row,>({ row, renderRow }: { row: Row; renderRow: (row: Row) => ReactNode }) =>
  useMemo(() => renderRow(row), [row, renderRow]);

/** This close to the newest row, the list follows it. */
const FOLLOWS_WITHIN = 120;

export function InvertedList<Row>({ source, rows, keyOf, renderRow, below, empty, ref }: Props<Row>) {
  const list = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => ({
    showNewest: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
  }));
  const keys = useMemo(() => rows.map(keyOf), [rows, keyOf]);

  if (rows.length === 0 && !below)
    return (
      <View style={styles.middle}>
        {source.status === 'loading' && <ListSpinner />}
        {source.status === 'ready' && empty}
      </View>
    );
  return (
    <TapShield keys={keys}>
      <FlatList
        ref={list}
        inverted
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => <RowContent row={item} renderRow={renderRow} />}
        CellRendererComponent={Cell}
        ListHeaderComponent={below}
        ListFooterComponent={<NextPage more={source.more} />}
        onEndReached={() => source.more?.error || source.more?.load()}
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: FOLLOWS_WITHIN }}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.column}
        initialNumToRender={12}
        maxToRenderPerBatch={6}
        windowSize={7}
      />
    </TapShield>
  );
}

const styles = StyleSheet.create({
  middle: { ...PAGE_COLUMN, flex: 1, justifyContent: 'center' },
  column: { ...PAGE_COLUMN, paddingVertical: spacing.md },
});

import { useImperativeHandle, useRef } from 'react';
import { FlatList } from 'react-native';
import type { RowListProps } from './rowList.shared';

/** `FlatList.scrollToEnd` goes by the last height it measured, which lacks a footer that has just appeared. */
const BEYOND_THE_END = 1_000_000;

/** This close to its start, an inverted list follows the rows that arrive. */
const FOLLOWING = { minIndexForVisible: 0, autoscrollToTopThreshold: 120 };

const keyOf = ({ key }: { key: string }) => key;
const renderNothing = () => null;

/** A long column of rows, of which only those around the visible part are rendered. */
export function RowList<Row extends { key: string }>(props: RowListProps<Row>) {
  const { ref, rows, Cell, inverted, header, footer, renderScroll, contentStyle, onEndReached, firstRows } = props;
  const list = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => ({
    scrollToStart: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
    scrollToEnd: () => list.current?.scrollToOffset({ offset: BEYOND_THE_END, animated: false }),
  }));
  return (
    <FlatList
      ref={list}
      inverted={inverted}
      maintainVisibleContentPosition={inverted ? FOLLOWING : undefined}
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderNothing}
      CellRendererComponent={Cell}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      renderScrollComponent={renderScroll}
      contentContainerStyle={contentStyle}
      onEndReached={onEndReached}
      showsVerticalScrollIndicator={false}
      initialNumToRender={firstRows}
      maxToRenderPerBatch={3}
      windowSize={5}
    />
  );
}

/**
 * A virtualised list that is the scrolling body of its screen (put it in a `PageFrame`).
 *
 *   const rides = useLatest(loadRides, eventId);
 *   <List source={rides} rows={loadedValue(rides)} keyOf={idOf} renderRow={renderRide} empty={<ListEmptyPanel … />} />
 *
 * From `source` it shows loading, the failure banner (rows that were shown stay), empty or filled, reloads on a pull (by a
 * button in a browser), and asks for further pages. Rows that have just moved take no tap for half a second.
 * `sections` replaces `rows` and `empty`. Poles have it dressed: `ClubList`, `CoachList`, `MatchChapterList`.
 * For a few rows inside a page that scrolls already, use `InlineList`.
 */
import { createContext, memo, type Ref, useContext, useMemo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useOnce } from '@/core/useOnce';
import { RowList } from '@/platform/rowList';
import { type RowCellProps, type RowListHandle, showsSameRow } from '@/platform/rowList.shared';
import { ReadFailedBanner } from '../ReadFailedBanner';
import { spacing } from '../tokens';
import type { Line } from './listLines';
import { LineContent, type ListContent, layOut, NextPage } from './listParts';
import { RefreshableScroll, RefreshButton } from './RefreshableScroll';
import { ShownMark } from './ShownRecord';
import { FOOTER_INDEX, HEADER_INDEX, ShieldedCell, TapShield } from './tapShield';

export type { RowListHandle as ListHandle } from '@/platform/rowList.shared';

export type ListProps<Row> = ListContent<Row> & {
  ref?: Ref<RowListHandle>;
  /** How many rows the first render holds. The fewer, the sooner the screen appears; the others follow at once. */
  firstRows?: number;
  /** A pole's column and insets. */
  contentStyle?: StyleProp<ViewStyle>;
  /** The colour of the pull-to-refresh spinner. */
  tint?: string;
  /** For a header whose top right corner is free: the browser's refresh button goes there, not above the rows. */
  refreshInCorner?: boolean;
};

const LineLayout = createContext({ columns: 1, gap: 0 });

function LineCell({ item, index, onLayout, onHeight }: RowCellProps<Line<unknown>>) {
  const { columns, gap } = useContext(LineLayout);
  return (
    <ShieldedCell
      index={index}
      onLayout={onLayout}
      onHeight={height => onHeight?.(item.key, height)}
      style={{ paddingBottom: gap }}
    >
      <LineContent line={item} columns={columns} gap={gap} />
      <ShownMark lineKey={item.key} gap={gap} />
    </ShieldedCell>
  );
}

const Cell = memo(LineCell, showsSameRow);

export function List<Row>(props: ListProps<Row>) {
  const { ref, source, header, footer, firstRows = 8, contentStyle, tint, refreshInCorner } = props;
  const { flags, lines, keys, columns, gap } = layOut(props);

  const lineLayout = useMemo(() => ({ columns, gap }), [columns, gap]);

  const [onRefresh, isRefreshing] = useOnce(async () => void (await flags.refresh()));
  const pull = { onRefresh, refreshing: flags.refreshing ?? isRefreshing };

  return (
    <TapShield keys={keys}>
      <LineLayout value={lineLayout}>
        <RowList
          ref={ref}
          rows={lines}
          Cell={Cell}
          header={
            <ShieldedCell index={HEADER_INDEX} style={styles.header}>
              {header}
              <ReadFailedBanner error={flags.error} onRetry={flags.refresh} style={styles.banner} />
            </ShieldedCell>
          }
          footer={
            <ShieldedCell index={FOOTER_INDEX} style={styles.footer}>
              <NextPage more={source.more} />
              {footer}
              {!refreshInCorner && <RefreshButton {...pull} />}
            </ShieldedCell>
          }
          renderScroll={scroll => (
            <RefreshableScroll {...scroll} {...pull} tint={tint} button={refreshInCorner ? 'corner' : 'none'} />
          )}
          // A gap on the content would also fall around the spacers that stand for rows out of sight.
          contentStyle={[contentStyle, styles.content]}
          onEndReached={() => source.more?.error || source.more?.load()}
          firstRows={firstRows}
        />
      </LineLayout>
    </TapShield>
  );
}

const styles = StyleSheet.create({
  content: { gap: 0 },
  header: { gap: spacing.md, paddingBottom: spacing.md },
  footer: { gap: spacing.md },
  banner: { marginBottom: 0 },
});

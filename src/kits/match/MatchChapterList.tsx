import { FlatList, type FlatListProps } from 'react-native';
import { type PullToRefresh, useChapterScroller } from './MatchChapterScroll';

type Props<Row> = Omit<FlatListProps<Row>, keyof PullToRefresh> & PullToRefresh;

/** A chapter that ends in a long list, with all that stands above it as the list's header. A pull reloads it. */
export function MatchChapterList<Row>({ refreshing, onRefresh, contentContainerStyle, ...list }: Props<Row>) {
  const scroller = useChapterScroller({ refreshing, onRefresh });
  return (
    <FlatList
      maxToRenderPerBatch={3}
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...list}
      {...scroller}
      contentContainerStyle={[scroller.contentContainerStyle, contentContainerStyle]}
    />
  );
}

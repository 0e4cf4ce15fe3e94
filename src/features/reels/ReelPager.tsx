import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { clamp } from '@/core/numbers';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import type { Size } from './stage';

/** How much of a page has to be in view before it plays. */
const IN_VIEW = 0.75;

const idOf = ({ id }: ReelPlayback) => id;

interface Props {
  pages: readonly ReelPlayback[];
  size: Size;
  /** The first page too, once it is shown. */
  onView: (index: number) => void;
  renderPage: (page: ReelPlayback, isInView: boolean) => ReactNode;
}

/** Pages one above the other, of which a swipe turns one. Mount another for another list. */
export function ReelPager({ pages, size, onView, renderPage }: Props) {
  const { width, height } = size;
  const list = useRef<FlatList<ReelPlayback>>(null);
  const [index, setIndex] = useState(0);

  const view = useEffectEvent(onView);
  useEffect(() => view(index), [index]);

  // Keeps the page in view when the window changes its size.
  const keepPlace = useEffectEvent((pageHeight: number) => {
    if (index > 0) list.current?.scrollToOffset({ offset: index * pageHeight, animated: false });
  });
  useLayoutEffect(() => keepPlace(height), [height]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const place = nativeEvent.contentOffset.y / height;
    const nearest = clamp(Math.round(place), 0, pages.length - 1);
    if (Math.abs(place - nearest) <= 1 - IN_VIEW) setIndex(nearest);
  };

  return (
    <FlatList
      ref={list}
      data={pages}
      extraData={renderPage}
      keyExtractor={idOf}
      renderItem={({ item, index: place }) => <View style={size}>{renderPage(item, place === index)}</View>}
      getItemLayout={(_, place) => ({ length: height, offset: height * place, index: place })}
      style={{ width, height }}
      pagingEnabled
      disableIntervalMomentum
      decelerationRate="fast"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      initialNumToRender={2}
      maxToRenderPerBatch={2}
      windowSize={5}
    />
  );
}

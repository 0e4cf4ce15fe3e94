/*
 * Lays the chapters side by side in a scroller and keeps the rail, the dots and the scroll
 * position on the same chapter. The parent owns that chapter: a tap on the rail reports it
 * directly, `useAnimatedPager` reports the index it arrives at, and the new `activeChapter` comes
 * back as the pager's index. `PageContent` keeps rendering down: it draws a page that is active or
 * being swiped into sight, and otherwise leaves its last output alone.
 */
import { memo, type ReactNode, useDeferredValue, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CarouselDot } from '@/design/CarouselDot';
import type { MatchChapterId } from '@/design/chapters/chapters';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { useAnimatedPager } from '@/design/pager';
import { spacing } from '@/design/tokens';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { OnScreenWhen } from '@/motion/OnScreenWhen';
import { PagerPage } from '@/motion/PagerPage';
import { OUT_OF_REACH } from '@/platform/reach';
import { MatchChapterRail, type MatchRailLook } from './MatchChapterRail';

/** The fraction of a page that must be swiped away before its neighbour is rendered. */
const PEEK = 0.02;

export interface MatchPage {
  id: MatchChapterId;
  render: () => ReactNode;
}

interface Props extends MatchRailLook {
  pages: readonly MatchPage[];
  activeChapter: MatchChapterId;
  onChapterChange: (chapter: MatchChapterId) => void;
}

/** Rendered only once it comes into view. Off screen it stays mounted and doesn't re-render. */
const PageContent = memo(
  function PageContent({ render, isInSight }: Pick<MatchPage, 'render'> & { isInSight: boolean }) {
    // Null is returned only by a page that mounts out of sight. Later renders with `isInSight`
    // false are skipped by the comparison below, so a page that has been left keeps its last
    // output and state. Coming back into sight renders it again, even with the same `render`.
    return isInSight ? render() : null;
  },
  (before, { render, isInSight }) => !isInSight || (before.isInSight && before.render === render),
);

/** The neighbour of the active page that a swipe is bringing into sight. */
function useApproachedPage(scrollX: Animated.Value, index: number, width: number): number | undefined {
  const [approached, setApproached] = useState<number>();
  useEffect(() => {
    // The index or the width has changed, so a neighbour worked out from the old ones no longer
    // holds.
    setApproached(undefined);
    const listener = scrollX.addListener(({ value }) => {
      // In pages, signed by direction. With a width of 400 and index 1, an offset of 420 gives
      // 0.05 and so page 2, 380 gives -0.05 and so page 0, and 404 gives 0.01, which is below
      // `PEEK`. Beyond one page the answer is undefined, so a long scroll doesn't render the pages
      // it crosses. A width of 0 gives no finite number and also ends as undefined.
      const away = value / width - index;
      setApproached(Math.abs(away) > PEEK && Math.abs(away) < 1 + PEEK ? index + Math.sign(away) : undefined);
    });
    return () => scrollX.removeListener(listener);
  }, [scrollX, index, width]);
  return approached;
}

/** The chapters side by side, turned by the rail above them, the dots below them or a swipe. */
export function MatchPager({ pages, activeChapter, onChapterChange, ...look }: Props) {
  const skin = useMatchSkinTokens();
  const isLow = useIsLowWindow();
  const pageOf = (chapter: MatchChapterId) => pages.findIndex(({ id }) => id === chapter);
  const active = pageOf(activeChapter);

  // A tap on the rail jumps to its chapter; every other change is animated.
  const [leapsTo, setLeapsTo] = useState<MatchChapterId>();
  // Once the chapter has moved on from the one tapped, the leap is over and changes are animated
  // again.
  if (leapsTo && leapsTo !== activeChapter) setLeapsTo(undefined);
  const { scroller, page, scrollX, goTo } = useAnimatedPager({
    index: active,
    // An index without a page is ignored.
    onIndexChange: index => pages[index] && onChapterChange(pages[index].id),
    animated: leapsTo === undefined,
  });
  function leap(chapter: MatchChapterId): void {
    // Both updates belong in the same handler, so that they reach one render together. If the leap
    // arrived before the new chapter, the check above would clear it and the jump would be
    // animated.
    setLeapsTo(chapter);
    onChapterChange(chapter);
  }

  // The rail updates first, and the page a frame later.
  const drawn = useDeferredValue(active);
  const approached = useDeferredValue(useApproachedPage(scrollX, active, page.width));

  return (
    <View style={styles.fill}>
      <MatchChapterRail {...look} active={activeChapter} onSelect={leap} />
      <Animated.ScrollView {...scroller} testID="match-pager" style={styles.fill}>
        {pages.map(({ id, render }, index) => (
          <PagerPage key={id} index={index} scrollX={scrollX} pageWidth={page.width} pageHeight={page.height}>
            <View {...(index !== active && OUT_OF_REACH)} style={styles.fill}>
              <OnScreenWhen shown={index === drawn}>
                <AfterFirstFrame>
                  <PageContent
                    render={render}
                    isInSight={index === approached || (index === active && index === drawn)}
                  />
                </AfterFirstFrame>
              </OnScreenWhen>
            </View>
          </PagerPage>
        ))}
      </Animated.ScrollView>
      {!isLow && (
        <View style={styles.footer}>
          {pages.map(({ id }, index) => (
            <CarouselDot
              key={id}
              index={index}
              scrollX={scrollX}
              snap={page.width}
              onPress={() => goTo(index)}
              {...(skin.joueurSkin && { activeColor: skin.accent, inactiveColor: skin.border })}
            />
          ))}
          <MatchText variant="eyebrow" muted style={styles.hint}>
            {`Glissez · ${active + 1}/${pages.length}`}
          </MatchText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.sm },
  hint: { flexShrink: 0, marginHorizontal: spacing.sm, fontSize: 9, letterSpacing: 1 },
});

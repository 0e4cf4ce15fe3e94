import { type ReactNode, useMemo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { korvelHaptics } from '@/motion/haptics';
import { PagerPage } from '@/motion/PagerPage';
import { OUT_OF_REACH } from '@/platform/reach';
import { CarouselDot } from './CarouselDot';
import { ChapterPills } from './chapters/ChapterPills';
import { ChapterRail } from './chapters/ChapterRail';
import type { ChapterItem } from './chapters/chapters';
import { KorvelText } from './KorvelText';
import { useIsLowWindow } from './page/pageLayout';
import { useAnimatedPager } from './pager';
import { type AppColors, radius, spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

export interface TabPagerPage<Id extends string = string> {
  id: Id;
  render: () => ReactNode;
}

export interface KorvelTabPagerProps<Id extends string> {
  chapters: readonly ChapterItem<Id>[];
  /** One for each chapter, in the same order. All are mounted at once, and keep their state. */
  pages: readonly TabPagerPage<Id>[];
  /** Controlled: the pager requests a change through `onChapterChange`. */
  activeChapter: Id;
  onChapterChange: (id: Id) => void;
  badges?: Partial<Record<Id, number>>;
  /** The dots and the hint that the pages can be swiped. A low window leaves them out. */
  showFooter?: boolean;
  /** A lower rail with larger names. */
  compact?: boolean;
  variant?: 'rail' | 'pills';
  /** A pole's colours, in place of the theme's. */
  colors?: AppColors;
}

/** Splits a screen into chapters, between which people move by a tap on a name or a dot, or by a swipe. */
export function KorvelTabPager<Id extends string>(props: KorvelTabPagerProps<Id>) {
  const theme = useThemeColors();
  const { chapters, pages, activeChapter, onChapterChange, badges } = props;
  const { showFooter = false, compact = false, variant = 'rail', colors = theme } = props;

  const isLow = useIsLowWindow();
  // The pager renders again once it is measured, and its pages need not.
  const contents = useMemo(() => pages.map(({ render }) => render()), [pages]);

  const pageOf = (id: string) => pages.findIndex(page => page.id === id);
  const shownPage = pageOf(activeChapter);
  const { scroller, page, scrollX, goTo } = useAnimatedPager({
    index: shownPage,
    onIndexChange: index => pages[index] && onChapterChange(pages[index].id),
  });

  const activeIndex = Math.max(
    chapters.findIndex(({ id }) => id === activeChapter),
    0,
  );
  const row = {
    chapters: chapters.map(({ id, label }) => ({ id, label, count: badges?.[id] ?? 0 })),
    activeIndex,
    colors,
    onPick: (id: string) => {
      korvelHaptics.tabSwitch();
      if (pageOf(id) >= 0) goTo(pageOf(id));
    },
  };

  return (
    <View style={styles.fill}>
      {variant === 'pills' ? <ChapterPills {...row} /> : <ChapterRail {...row} compact={compact} />}
      <Animated.ScrollView {...scroller} style={styles.fill}>
        {pages.map(({ id }, index) => (
          <PagerPage key={id} index={index} scrollX={scrollX} pageWidth={page.width} pageHeight={page.height}>
            {/* Focus moving into an off-screen page would scroll the pager to it. */}
            <View {...(shownPage >= 0 && index !== shownPage && OUT_OF_REACH)} style={styles.fill}>
              {contents[index]}
            </View>
          </PagerPage>
        ))}
      </Animated.ScrollView>
      {showFooter && !isLow && (
        <View style={[styles.footer, { backgroundColor: colors.surfaceMuted, borderColor: colors.border }]}>
          <View style={styles.dots}>
            {pages.map(({ id }, index) => (
              <CarouselDot key={id} index={index} scrollX={scrollX} snap={page.width} onPress={() => goTo(index)} />
            ))}
          </View>
          <KorvelText variant="caption" muted style={styles.hint}>
            {`Glissez · ${activeIndex + 1}/${pages.length}`}
          </KorvelText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  footer: { marginHorizontal: spacing.lg, marginVertical: spacing.sm, borderWidth: 1, borderRadius: radius.lg },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  // Overlaps the empty part of the dots' touch targets.
  hint: {
    marginTop: -spacing.md,
    marginBottom: spacing.sm,
    fontSize: 9,
    fontWeight: '800',
    letterSpacing: 1,
    textAlign: 'center',
    textTransform: 'uppercase',
    pointerEvents: 'none',
  },
});

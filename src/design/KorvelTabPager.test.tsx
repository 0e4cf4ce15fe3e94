/*
 * Tests `KorvelTabPager` as a controlled component, along with the geometry of `CarouselDot`.
 * `open` renders three chapters with "compo" active, measures the pager at 390 wide and returns
 * the mocks. Since the caller never changes the active chapter, the tests can tell a request for a
 * change from the change itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, ScrollView, StyleSheet, Text, View } from 'react-native';
import { fakeHaptics } from '@/platform/haptics.fake';
import { CarouselDot } from './CarouselDot';
import { KorvelTabPager, type KorvelTabPagerProps } from './KorvelTabPager';

beforeEach(() => {
  jest.useFakeTimers();
  // The tests count `played`, so vibrations left over from an earlier test would spoil the totals.
  fakeHaptics.reset();
});
afterEach(() => jest.useRealTimers());

/**
 * The ids are the lower-case labels, accents included, which is why the badges below are keyed by
 * `aperçu`.
 */
const CHAPTERS = ['Aperçu', 'Compo', 'Stats'].map(label => ({ id: label.toLowerCase(), label }));
const PAGES = CHAPTERS.map(({ id }) => ({ id, render: () => <Text>{`page ${id}`}</Text> }));

/** Its caller listens, and changes nothing. */
function open(props?: Partial<KorvelTabPagerProps<string>>) {
  const onChapterChange = jest.fn();
  render(
    <KorvelTabPager
      {...{ chapters: CHAPTERS, pages: PAGES, onChapterChange }}
      activeChapter="compo"
      showFooter
      {...props}
    />,
  );
  // Paging tells the pages' scroller apart from any other scroll view in the tree.
  const scroller = screen.UNSAFE_getAllByType(ScrollView).find(view => view.props.pagingEnabled);
  if (!scroller) throw new Error('No pages');
  const scrollTo = jest.mocked<ScrollView['scrollTo']>(scroller.instance.scrollTo);
  // Pages have no offset until they are measured. At 390 wide they rest at 0, 390 and 780.
  fireEvent(scroller, 'layout', { nativeEvent: { layout: { width: 390, height: 600 } } });
  // Drops any scrolling caused by the first layout, so that the tests see just their own.
  scrollTo.mockClear();
  return { onChapterChange, scroller, scrollTo };
}
const tap = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

it.each([
  ['rail', 1],
  ['pills', 2],
] as const)('a tap in the %s asks the caller for the chapter, with %d vibrations', (variant, vibrations) => {
  const { onChapterChange } = open({ variant });
  tap('Stats');
  expect(onChapterChange.mock.calls).toEqual([['stats']]);
  expect(fakeHaptics.played).toHaveLength(vibrations);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Compo');
});

// Two pages for three chapters leave "Stats" without one, so its tap stops at the page lookup.
// "Compo" is page 1, hence the scroll to 390.
test('a tap on the active chapter puts its page back in place, and one without a page does nothing', () => {
  const { onChapterChange, scrollTo } = open({ pages: PAGES.slice(0, 2) });
  tap('Stats');
  tap('Compo');
  expect(scrollTo.mock.calls).toEqual([[{ x: 390, animated: true }]]);
  expect(onChapterChange).not.toHaveBeenCalled();
});

// The offset 780 is page 2, "stats". The caller keeps "compo", so once the scroll has settled the
// pager returns to 390.
test('a swipe that the caller turns down goes back', () => {
  const { onChapterChange, scroller, scrollTo } = open();
  fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x: 780, y: 0 } } });
  act(() => jest.advanceTimersByTime(1000));
  expect(onChapterChange.mock.calls).toEqual([['stats']]);
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 390, animated: true });
});

// Offset 600 is 1.54 pages, nearer to page 2, but a speed of -0.8 sends it back to the active
// page, which needs no report. Offset 500 is 1.28 pages and stays on page 1. An offset before the
// first page reports nothing. No timer is advanced, so the report has to come straight from the
// release.
it.each([
  [600, 0.01, [['stats']]],
  [600, -0.8, []],
  [500, 0, []],
  [-250, 0, []],
])('a finger that leaves at %d with a speed of %d reports %j at once', (x, speed, calls) => {
  const { onChapterChange, scroller } = open();
  const nativeEvent = { contentOffset: { x }, contentSize: { width: 1170 }, velocity: { x: speed } };
  fireEvent(scroller, 'scrollEndDrag', { nativeEvent });
  expect(onChapterChange.mock.calls).toEqual(calls);
});

// The row falls back to index 0 while the page lookup gives -1, so the first name is marked
// although a new width causes no scroll.
test('an unknown chapter marks the first, and leaves the pages where they are', () => {
  const { scroller, scrollTo } = open({ activeChapter: 'ancien' });
  fireEvent(scroller, 'layout', { nativeEvent: { layout: { width: 844, height: 300 } } });
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Aperçu');
  expect(screen.getByText('Glissez · 1/3')).toBeTruthy();
  expect(scrollTo).not.toHaveBeenCalled();
});

test('every page is built, and a screen reader gets the one in view', () => {
  open();
  expect(screen.getAllByText(/^page/, { includeHiddenElements: true })).toHaveLength(3);
  expect(screen.getByText(/^page/)).toHaveTextContent('page compo');
});

// A count of 0 shows no badge. The cap applies to the visible text alone: for 10 the tab shows
// "9+", but its accessible name says 10.
it.each(['rail', 'pills'] as const)('the badges of the %s stop at 9+', variant => {
  open({ variant, badges: { aperçu: 0, compo: 9, stats: 10 } });
  for (const [name, text] of [
    ['Aperçu', 'Aperçu'],
    ['Compo, 9', 'Compo9'],
    ['Stats, 10', 'Stats9+'],
  ] as const)
    expect(screen.getByRole('tab', { name })).toHaveTextContent(text);
});

// The third dot belongs to the offset 2 × 200 = 400, where it is 20 wide, and it shrinks to 6 one
// page away. At 301 it is 101/200 of the way from 6 to 20, so 6 + 14 × 0.505 = 13.07. The active
// look switches just past the halfway point at 300, and from 600 on the width stays at 6.
it.each([
  [400, 20, 1],
  [301, 13.07, 1],
  [300, 13, 0],
  [600, 6, 0],
  [1000, 6, 0],
])('at the offset %d, the third dot of pages 200 wide is %d wide and %d active', (offset, width, active) => {
  render(<CarouselDot index={2} snap={200} scrollX={new Animated.Value(offset)} onPress={jest.fn()} />);
  const styles = screen.UNSAFE_getAllByType(View).map(view => StyleSheet.flatten(view.props.style));
  // The width comes from two views shifted towards each other. A width of 6 means that the two
  // shifts differ by 14.
  const [left = 0, right = 0] = styles.flatMap(style => style?.transform?.[0].translateX ?? []);
  expect(20 - left + right).toBeCloseTo(width);
  expect(styles.at(-1).opacity).toBe(active);
});

/*
 * Puts `Pager` under a caller that owns the index, feeds it scroll events by hand, and checks
 * which pages it reports and where it scrolls. `openPager` renders and lays out the pager and
 * returns the controls of one test. No real scrolling happens, so a `scrollTo` moves nothing until
 * the test sends the offsets that would follow. Time stands still until `wait`.
 */
import { act, fireEvent, render } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Pager } from './pager';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const CHAPTERS = ['Calendrier', 'Amicaux', 'Tournois'];

/** A typical caller of the pager: a row of tabs, and a page under each. */
function Chapters({
  first,
  animated,
  onChange,
}: {
  first: number;
  animated: boolean;
  onChange: (index: number) => void;
}) {
  const [index, setIndex] = useState(first);
  // Only the pager's own reports pass through here. A tapped tab sets the index directly, so
  // `changes` stays empty unless the pager speaks up.
  const follow = (next: number) => {
    onChange(next);
    setIndex(next);
  };
  return (
    <>
      {CHAPTERS.map((name, position) => (
        <Text key={name} onPress={() => setIndex(position)}>
          {name}
        </Text>
      ))}
      <Pager animated={animated} index={index} onIndexChange={follow}>
        {CHAPTERS.map(name => (
          <View key={name} />
        ))}
      </Pager>
    </>
  );
}

function openPager(first = 0, animated = true) {
  const changes: number[] = [];
  const { UNSAFE_getByType, getByText, unmount } = render(
    <Chapters first={first} animated={animated} onChange={index => changes.push(index)} />,
  );
  const view = UNSAFE_getByType(ScrollView);
  const scrollTo = jest.mocked<ScrollView['scrollTo']>(view.instance.scrollTo);
  const resize = (width: number) =>
    fireEvent(view, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width, height: 600 } } });
  const event = (x: number) => ({ nativeEvent: { contentOffset: { x, y: 0 } } });
  // At this width the pages start at 0, 390 and 780. The scrolls that the first layout causes are
  // then forgotten.
  resize(390);
  scrollTo.mockClear();
  return {
    changes,
    scrollTo,
    resize,
    unmount,
    tap: (name: string) => fireEvent.press(getByText(name)),
    scroll: (...offsets: number[]) => {
      // Every event restarts the pager's wait, so only the last offset can settle.
      for (const x of offsets) fireEvent.scroll(view, event(x));
    },
    endMomentum: (x: number) => fireEvent(view, 'momentumScrollEnd', event(x)),
    wait: (ms = 1000) => act(() => jest.advanceTimersByTime(ms)),
  };
}

test('a swipe is reported once, when the pages have come to rest', () => {
  const { changes, scrollTo, scroll, wait } = openPager();
  scroll(20, 200, 389.5);
  // 389.5 is near enough to 390 to count as page 1, but 40 ms is less than the 80 ms of silence
  // that mean rest.
  wait(40);
  expect(changes).toEqual([]);
  scroll(390);
  wait();
  scroll(390); // browsers send a last event after the rest
  wait();
  expect(changes).toEqual([1]);
  // The pager notes its new place before it reports it, so the index that comes back asks for no
  // scroll.
  expect(scrollTo).not.toHaveBeenCalled();
});

test('a phone that reports the end of the momentum is believed at once', () => {
  const { changes, scroll, endMomentum, wait } = openPager();
  scroll(200, 390);
  endMomentum(390);
  expect(changes).toEqual([1]);
  wait();
  expect(changes).toEqual([1]);
});

test('pages held between two places by a finger are at rest nowhere', () => {
  const { changes, scroll, wait } = openPager();
  // 230 is nearest to page 1 but 160 points short of it, far beyond the tolerance of 2.
  scroll(100, 230);
  wait();
  expect(changes).toEqual([]);
  scroll(120, 0);
  wait();
  expect(changes).toEqual([]);
});

test('the pages follow the caller past others, and an older movement that ends meanwhile changes nothing', () => {
  const { changes, scrollTo, tap, scroll, endMomentum, wait } = openPager();
  tap('Tournois');
  expect(scrollTo).toHaveBeenCalledWith({ x: 780, animated: true });
  scroll(1, 300);
  // 300 lies 90 points from page 1, so this end is ignored and page 2 remains the goal.
  endMomentum(300);
  scroll(390, 600, 780);
  wait();
  expect(changes).toEqual([]);
});

test('a finger that stops the pages elsewhere wins over the tap', () => {
  const { changes, tap, scroll, wait } = openPager();
  tap('Tournois');
  scroll(300, 390);
  wait();
  expect(changes).toEqual([1]);
});

test('a leap that a browser carries too far is put right', () => {
  const { scrollTo, tap, scroll, wait } = openPager(0, false);
  tap('Amicaux');
  scrollTo.mockClear();
  // The nearest page to 458 is still 1, 68 points off. After a leap without animation, that gap is
  // closed by a second scroll.
  scroll(390, 458);
  wait();
  expect(scrollTo.mock.calls).toEqual([[{ x: 390, animated: false }]]);
});

test('another width keeps the page in view', () => {
  const { changes, scrollTo, resize, scroll, wait } = openPager(1);
  resize(844);
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 844, animated: false });
  scroll(390, 844);
  wait();
  expect(changes).toEqual([]);
});

test('a pager that has gone reports nothing', () => {
  const { changes, scroll, unmount, wait } = openPager();
  // Leaves a settle pending that would report page 1 if unmounting didn't cancel it.
  scroll(390);
  unmount();
  wait();
  expect(changes).toEqual([]);
});

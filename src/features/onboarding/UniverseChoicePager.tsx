/*
 * Shows the universes one at a time and reports the one that is chosen. `useTurnablePages` owns
 * the position: `live` picks the universe that the rail, the slides, the dots and the enter button
 * all show, whether it was moved by a swipe, a tap or the tour. A wide window shows a rail beside
 * a single page, a narrower one a row of slides that scrolls. Taps on another universe go through
 * `jump`, taps on the shown one through `choose`, and both end the tour before they do anything
 * else.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { clamp } from '@/core/numbers';
import { KorvelText } from '@/design/KorvelText';
import { desktopShellChrome } from '@/design/page/layoutInsets';
import { useAnimatedPager } from '@/design/pager';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { UniverseChoicePage } from './UniverseChoicePage';
import { UniverseChoiceSlide } from './UniverseChoiceSlide';
import { UniversePageControls, UniverseTopBar } from './UniversePageChrome';
import { type ShowcasePole, UNIVERSE_ACCENT, universePoleDisplayName } from './universes';
import { useUniverseIntroTour } from './useUniverseIntroTour';

const SIDE_RAIL_WIDTH = 200;

interface Props {
  /** Those that the person may enter. */
  poles: readonly ShowcasePole[];
  /** The universe to begin with. */
  initialPole?: ShowcasePole;
  introTour: boolean;
  /** While the host arrives or leaves. */
  interactionLocked: boolean;
  /** The universe that the host is entering. */
  confirmingPole?: ShowcasePole;
  onChoose: (pole: ShowcasePole) => void;
  /** Without it, a universe must be chosen. */
  onDismiss?: () => void;
}

/**
 * Takes 78% of the page, but leaves at least 48 free: at 400 wide it gives 312, while at 200 the
 * second term wins, 152 against 156.
 */
const pageWidthIn = (width: number): number => Math.min(0.78 * width, width - 48);

/** Turned by a swipe, a tap or the caller. `live` follows the finger, before the pages come to rest. */
function useTurnablePages(count: number, initial: number, onSwipe: () => void) {
  // The page that the pager is told to rest on; `live` may run ahead of it during a drag.
  const [index, setIndex] = useState(initial);
  const [live, setLive] = useState(initial);
  /** A jump passes pages that nobody asked for. */
  const goal = useRef<number>(undefined);
  // Sets `live` at once, so the controls name the target before the scroll arrives; in the wide
  // layout, which has no scroller, this is what changes the page. Turning to the current `index`
  // sets no goal, because no scroll would follow to clear it and `live` would then ignore the
  // finger. It doesn't call `onSwipe`, since the tour itself steps through here.
  const turnTo = (page: number) => {
    goal.current = page === index ? undefined : page;
    setIndex(page);
    setLive(page);
  };
  const pager = useAnimatedPager({
    index,
    onIndexChange(page) {
      korvelHaptics.tabSwitch();
      // A swipe overrides a jump that hasn't arrived yet.
      goal.current = undefined;
      setIndex(page);
      setLive(page);
      onSwipe();
    },
  });
  const { scrollX } = pager;
  const { width, height } = pager.page;
  useEffect(() => {
    // Rounds the offset to the nearest page: with pages 400 wide, 610 gives 1.525 and so page 2,
    // while an overscroll of -30 is clamped to 0. During a jump from page 0 to 2, page 1 is passed
    // without being shown; reaching 2 clears the goal, and `live` follows the offset again.
    // `Math.max` avoids a division by zero while the width is 0.
    const id = scrollX.addListener(({ value }) => {
      const nearest = clamp(Math.round(value / Math.max(width, 1)), 0, count - 1);
      if (goal.current === undefined) setLive(nearest);
      else if (nearest === goal.current) goal.current = undefined;
    });
    return () => scrollX.removeListener(id);
  }, [scrollX, width, count]);
  // If the list gets shorter, `live` falls back to its last page; with an empty list it becomes
  // -1, for which the pager finds no universe and renders nothing.
  return { live: Math.min(live, count - 1), turnTo, scroller: pager.scroller, scrollX, width, height };
}

/** One universe to a page, from which a person chooses the one to enter. */
export function UniverseChoicePager(props: Props) {
  const { poles, initialPole, introTour, interactionLocked, confirmingPole, onChoose, onDismiss } = props;
  const window = useWindowDimensions();
  const isCinematic = window.width >= desktopShellChrome.wideBreakpoint;
  // An `initialPole` that isn't in the list gives -1, which becomes the first page.
  const start = initialPole ? Math.max(poles.indexOf(initialPole), 0) : 0;

  // The arrow is needed: `endTour` is declared by the next statement, so it can be read when a
  // swipe happens but not yet here.
  const { live, turnTo, scroller, scrollX, width, height } = useTurnablePages(poles.length, start, () => endTour());
  const { isTouring, holdTour, endTour } = useUniverseIntroTour({
    enabled: introTour,
    count: poles.length,
    onStep: turnTo,
  });
  const shown = poles[live];
  if (!shown) return null;

  const jump = (index: number) => {
    endTour(); // or it would leave the page that was just asked for
    korvelHaptics.tabSwitch();
    turnTo(index);
  };
  // `endTour` stops the tour in any case, and its answer decides whether the press counts: one
  // that lands just after the tour has changed the page chooses nothing.
  const choose = (pole: ShowcasePole) => {
    if (endTour()) onChoose(pole);
  };
  // Shared by the rail and the slides: a first tap brings a universe to the front, a second one
  // enters it.
  const press = (index: number) => {
    const pole = poles[index];
    if (pole && index === live) choose(pole);
    else jump(index);
  };

  const rail = (
    <View role="list" aria-label="Univers" style={styles.rail}>
      {poles.map((pole, index) => {
        const isShown = index === live;
        const ink = isShown ? UNIVERSE_ACCENT[pole] : 'rgba(255,255,255,0.6)';
        return (
          <PressableSpring
            key={pole}
            accessibilityRole="button"
            accessibilityLabel={`Univers ${universePoleDisplayName(pole)}`}
            aria-selected={isShown}
            disabled={interactionLocked}
            onPress={() => press(index)}
            style={[styles.railRow, isShown && styles.shownRow]}
          >
            <View style={[styles.mark, { backgroundColor: isShown ? ink : 'rgba(255,255,255,0.2)' }]} />
            <KorvelText variant="caption" numberOfLines={1} style={{ color: ink, fontWeight: isShown ? '700' : '600' }}>
              {universePoleDisplayName(pole)}
            </KorvelText>
          </PressableSpring>
        );
      })}
    </View>
  );

  return (
    <View style={styles.stage}>
      {isCinematic && rail}
      <View style={styles.main}>
        <UniverseTopBar
          title={isCinematic ? 'Choisissez votre univers' : 'Sélectionnez votre univers'}
          subtitle={isCinematic ? universePoleDisplayName(shown) : undefined}
          touring={isTouring}
          interactionLocked={interactionLocked}
          onSkip={endTour}
          onDismiss={onDismiss}
        />
        {isCinematic ? (
          <View style={styles.centre}>
            <UniverseChoicePage line={shown} cinematic />
          </View>
        ) : (
          <Animated.ScrollView
            {...scroller}
            scrollEnabled={!interactionLocked && poles.length > 1}
            style={styles.scroller}
          >
            {poles.map((pole, index) => (
              <UniverseChoiceSlide
                key={pole}
                item={pole}
                index={index}
                scrollX={scrollX}
                pageWidth={width}
                itemWidth={pageWidthIn(width)}
                height={height}
                selected={index === live}
                interactionLocked={interactionLocked}
                onPress={press}
              />
            ))}
          </Animated.ScrollView>
        )}
        <UniversePageControls
          lines={poles}
          activeIndex={live}
          interactionLocked={interactionLocked}
          confirming={confirmingPole !== undefined}
          hidePagerDots={isCinematic}
          onTouch={holdTour}
          onChoose={choose}
          onJumpToIndex={jump}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, flexDirection: 'row', backgroundColor: '#000000' },
  main: { flex: 1, minWidth: 0 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  scroller: { flex: 1 },
  rail: {
    justifyContent: 'center',
    gap: spacing.xs,
    width: SIDE_RAIL_WIDTH,
    padding: spacing.md,
    backgroundColor: '#0A0A0A',
  },
  railRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderRadius: radius.md,
  },
  shownRow: { backgroundColor: 'rgba(255,255,255,0.08)' },
  mark: { width: 3, height: 16, borderRadius: 2 },
});

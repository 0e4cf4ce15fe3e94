/*
 * Shows the chapters as tabs of equal width, with a bar that slides beneath the active one. The
 * track measures itself on layout, its width divided by the number of chapters gives the width of
 * a tab, and Underline multiplies that by the active index to find its place. A press only calls
 * onPick; the look changes when activeIndex does. Until a width is known, the tabs are drawn
 * without the bar.
 */
import { useEffect, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { AnimatedTabLabel } from '@/motion/AnimatedTabLabel';
import { PressableSpring } from '@/motion/PressableSpring';
import { korvelMotion, SPRING_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { FOCUS_RING_INSIDE } from '../focusRing';
import { KorvelText } from '../KorvelText';
import { PAGE_COLUMN } from '../page/pageLayout';
import { spacing, TOUCH_TARGET } from '../tokens';
import { ChapterBadge } from './ChapterBadge';
import { type ChapterRowProps, tabTraits } from './chapterRow';

/**
 * Needs a measured tabWidth, so ChapterRail mounts it only above zero. With tabs 90 wide, index 2
 * puts it at 180.
 */
function Underline({ index, tabWidth, color }: { index: number; tabWidth: number; color: string }) {
  // Starts at the first tab even when the rail opens on a later one; the effect below then brings
  // it there.
  const offset = useAnimatedValue(0);
  const run = useGuardedMotion();
  // Depends on the width as well as the index, because the same tab lies elsewhere after a resize:
  // index 2 goes from 180 to 200 when the tabs grow from 90 to 100.
  useEffect(() => {
    const move = { value: offset, to: index * tabWidth, pace: korvelMotion.spring.snappy };
    run({ moves: [move], safetyMs: SPRING_SAFETY_MS });
  }, [index, tabWidth, offset, run]);
  // The box is as wide as the tab, and its side padding makes the bar inside it shorter.
  return (
    <Animated.View style={[styles.underline, { width: tabWidth, transform: [{ translateX: offset }] }]}>
      <View style={[styles.bar, { backgroundColor: color }]} />
    </Animated.View>
  );
}

/** Names that share the width, over a sliding underline. */
export function ChapterRail({
  chapters,
  activeIndex,
  colors,
  onPick,
  compact,
}: ChapterRowProps & { compact: boolean }) {
  // Zero stands for not measured yet. Once a width is known, measure keeps it when a later layout
  // reports 0, so the bar stays mounted and needn't set out from the first tab again.
  const [trackWidth, setTrackWidth] = useState(0);
  // Without the check, an empty list would divide by zero, and a measured width over 0 is
  // Infinity, which passes the test that mounts the bar. Normally a track of 360 with four
  // chapters gives 90.
  const tabWidth = chapters.length > 0 ? trackWidth / chapters.length : 0;
  // A hidden tab has no width.
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    setTrackWidth(known => Math.round(nativeEvent.layout.width) || known);

  return (
    <View style={[styles.band, { backgroundColor: colors.surface, borderBottomColor: colors.border }]}>
      <View accessibilityRole="tablist" onLayout={measure} style={[styles.track, compact && styles.compactTrack]}>
        {chapters.map(({ id, label, count }, index) => {
          const isActive = index === activeIndex;
          return (
            <PressableSpring
              key={id}
              {...tabTraits(label, count, isActive)}
              scaleTo={0.96}
              onPress={() => onPick(id)}
              style={styles.tab}
            >
              {/* At half opacity only the full text colour stays readable; a badge wouldn't, so it stays outside. */}
              <View style={styles.name}>
                <AnimatedTabLabel active={isActive}>
                  <KorvelText
                    variant="caption"
                    accent={isActive}
                    numberOfLines={1}
                    adjustsFontSizeToFit
                    minimumFontScale={0.8}
                    style={[
                      styles.label,
                      compact && styles.compactLabel,
                      isActive ? styles.activeLabel : { color: colors.text },
                    ]}
                  >
                    {label}
                  </KorvelText>
                </AnimatedTabLabel>
              </View>
              <ChapterBadge count={count} size="rail" fill={colors.accent} />
            </PressableSpring>
          );
        })}
        {tabWidth > 0 && <Underline index={activeIndex} tabWidth={tabWidth} color={colors.accent} />}
      </View>
    </View>
  );
}

/**
 * The bar's arithmetic relies on tabs that split the track evenly from its left edge. That is why
 * track resets its side padding to 0 after PAGE_COLUMN and each tab has flex 1; padding or a gap
 * on the track would set the bar off from the names. A name may shrink to leave room for its
 * badge, and the underline lets touches through to the tabs that it overlaps.
 */
const styles = StyleSheet.create({
  // The tabs of a compact track reach a little beyond it, over the pages.
  band: { zIndex: 1, borderBottomWidth: StyleSheet.hairlineWidth },
  track: { ...PAGE_COLUMN, paddingHorizontal: 0, flexDirection: 'row', alignItems: 'flex-start', height: 44 },
  compactTrack: { alignItems: 'center', height: 40 },
  tab: {
    ...FOCUS_RING_INSIDE,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    height: TOUCH_TARGET,
    paddingHorizontal: spacing.xs,
  },
  name: { flexShrink: 1 },
  label: { fontSize: 11, textAlign: 'center' },
  compactLabel: { fontSize: 12 },
  activeLabel: { fontWeight: '800' },
  underline: { position: 'absolute', bottom: 0, left: 0, paddingHorizontal: spacing.sm, pointerEvents: 'none' },
  bar: { height: 3, borderTopLeftRadius: 2, borderTopRightRadius: 2 },
});

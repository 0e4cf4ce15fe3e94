import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { flatten, readableInk, readableOn } from '../colour';
import { FOCUS_RING_INSIDE } from '../focusRing';
import { KorvelText } from '../KorvelText';
import { radius, spacing, TOUCH_TARGET } from '../tokens';
import { ChapterBadge } from './ChapterBadge';
import { type ChapterRowProps, tabTraits } from './chapterRow';

const ACTIVE_BADGE = 'rgba(255,255,255,0.92)';

/** Names in capsules, in a row that scrolls sideways. */
export function ChapterPills({ chapters, activeIndex, colors, onPick }: ChapterRowProps) {
  const { accent, surface, border } = colors;
  const row = useRef<ScrollView>(null);
  const [rowWidth, setRowWidth] = useState(0);
  const [middles, setMiddles] = useState<Record<number, number>>({});

  // A swipe may arrive at a chapter whose pill is out of sight.
  const middle = middles[activeIndex];
  useEffect(() => {
    if (middle !== undefined && rowWidth > 0) row.current?.scrollTo({ x: Math.max(0, middle - rowWidth / 2) });
  }, [middle, rowWidth]);

  return (
    <View style={[styles.band, { backgroundColor: surface }]}>
      <ScrollView
        ref={row}
        accessibilityRole="tablist"
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setRowWidth(Math.round(nativeEvent.layout.width))}
        contentContainerStyle={styles.row}
      >
        {chapters.map(({ id, label, count }, index) => {
          const isActive = index === activeIndex;
          const fill = isActive
            ? { backgroundColor: accent, borderColor: accent }
            : { backgroundColor: surface, borderColor: border };
          const badge = isActive
            ? { fill: ACTIVE_BADGE, ink: readableOn(accent, flatten(ACTIVE_BADGE, accent)) }
            : { fill: accent };
          return (
            <PressableSpring
              key={id}
              {...tabTraits(label, count, isActive)}
              haptic
              scaleTo={0.96}
              onPress={() => onPick(id)}
              onLayout={({ nativeEvent: { layout } }) =>
                setMiddles(known => ({ ...known, [index]: Math.round(layout.x + layout.width / 2) }))
              }
              style={styles.target}
            >
              <View style={[styles.pill, fill]}>
                <KorvelText
                  variant="caption"
                  accent
                  style={[styles.label, isActive && { fontWeight: '800', color: readableInk(accent) }]}
                >
                  {label}
                </KorvelText>
                <ChapterBadge count={count} size="pill" {...badge} />
              </View>
            </PressableSpring>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: spacing.xs },
  row: { gap: spacing.xs, paddingHorizontal: spacing.lg },
  target: { ...FOCUS_RING_INSIDE, justifyContent: 'center', minHeight: TOUCH_TARGET, borderRadius: radius.pill },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  label: { fontSize: 13, fontWeight: '700' },
});

/*
 * Shows the chapters as capsules in a horizontal scroll view, the active one filled with the
 * accent colour. A press only reports the chapter's id through onPick; the highlight moves when
 * the parent passes a new activeIndex. The capsules report their layout to useCentredTab, which
 * scrolls the active one towards the middle.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AfterAnswer } from '@/motion/AfterFirstFrame';
import { PressableSpring } from '@/motion/PressableSpring';
import { flatten, readableInk, readableOn } from '../colour';
import { FOCUS_RING_INSIDE } from '../focusRing';
import { KorvelText } from '../KorvelText';
import { radius, spacing, TOUCH_TARGET } from '../tokens';
import { ChapterBadge } from './ChapterBadge';
import { type ChapterRowProps, tabTraits } from './chapterRow';
import { useCentredTab } from './useCentredTab';

/**
 * Slightly translucent, so the colour seen on the active capsule is a blend with the accent
 * beneath.
 */
const ACTIVE_BADGE = 'rgba(255,255,255,0.92)';

/** Names in capsules, in a row that scrolls sideways. */
export function ChapterPills({ chapters, activeIndex, colors, onPick }: ChapterRowProps) {
  const { accent, surface, border } = colors;
  // The hook needs positions within the scrolled row, so onLayout sits on the outer pressable and
  // not on the pill inside it. In a row 390 wide, a capsule whose middle lies at 300 makes it
  // scroll to 300 - 195 = 105.
  const { row, onLayoutOf } = useCentredTab(activeIndex);

  return (
    <View style={[styles.band, { backgroundColor: surface }]}>
      <AfterAnswer>
        <ScrollView {...row} contentContainerStyle={styles.row}>
          {chapters.map(({ id, label, count }, index) => {
            const isActive = index === activeIndex;
            // Both states keep a border, the active one in its own fill colour, so the border
            // takes up the same room in each.
            const fill = isActive
              ? { backgroundColor: accent, borderColor: accent }
              : { backgroundColor: surface, borderColor: border };
            // An accent badge would vanish on the accent capsule, so the active one turns white.
            // Its ink is chosen against the flattened blend, because the contrast of a translucent
            // colour depends on what lies beneath.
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
                onLayout={onLayoutOf(index)}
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
      </AfterAnswer>
    </View>
  );
}

/**
 * The minimum height of the band holds the row's place whatever AfterAnswer has rendered so far.
 * The touch height belongs to target, around the lower pill. flexGrow lets a short row fill the
 * width and so be centred, while a long one still scrolls.
 */
const styles = StyleSheet.create({
  band: { minHeight: TOUCH_TARGET + 2 * spacing.xs, paddingVertical: spacing.xs },
  row: { flexGrow: 1, justifyContent: 'center', gap: spacing.xs, paddingHorizontal: spacing.lg },
  target: { ...FOCUS_RING_INSIDE, justifyContent: 'center', minHeight: TOUCH_TARGET, borderRadius: radius.pill },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    // Lets a profile's four chapters fit in 390 points.
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  label: { fontSize: 13, fontWeight: '700' },
});

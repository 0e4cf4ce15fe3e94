/*
 * Demonstrates small motion pieces: tab indicators, pulse dots, entrance animations, list rows and
 * skeletons. Two independent states drive it. The selected tab switches the indicators together,
 * and a counter used as a React key rebuilds the entrance group so it can be seen again. The pulse
 * dots and skeletons depend on neither.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { SkeletonList } from '@/design/SkeletonList';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { AnimatedTabLabel } from '@/motion/AnimatedTabLabel';
import { DockPillIndicator } from '@/motion/DockPillIndicator';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { ListRow } from '@/motion/ListRow';
import { LivePulseDot } from '@/motion/LivePulseDot';
import { PressableSpring } from '@/motion/PressableSpring';
import { TabActiveIndicator } from '@/motion/TabActiveIndicator';
import { TabUnderline } from '@/motion/TabUnderline';

/**
 * Each text is label, React key and selection value at once, so the texts must differ from one
 * another, and the initial selection has to be one of them.
 */
const TABS = ['Saison', 'Équipe', 'Coupes'];

export function MotionIndicatorsSection() {
  const { accent, accentSoft, surface } = useThemeColors();
  // Holds the label of the current tab. The pill, icon backing, label, underline and
  // `aria-selected` each make the same comparison with it, so what is seen and what a screen
  // reader announces agree.
  const [selected, select] = useState('Saison');
  // Counts replays and serves as the `key` of the entrance group. When it goes from 0 to 1, React
  // sees a different element, discards the old group and mounts a new one, so its children start
  // again from their first render. Without the changed key they would just be updated in place.
  const [showing, setShowing] = useState(0);
  // Called by the button and by both pressable rows. Two calls within one render both compute the
  // same number, which is still one change of key and so one replay.
  const replay = () => setShowing(showing + 1);
  // Shared look of the entrance items. InteractiveListItem gets it on an inner View instead of
  // through a `style` prop. The `index` values run on across the group, 0 to 3 for the four kinds,
  // then 4 and 5 for the two rows, so they form one sequence.
  const item = [styles.item, { backgroundColor: surface }];

  return (
    <View style={styles.column}>
      <View accessibilityRole="tablist" style={styles.row}>
        {TABS.map(tab => (
          <PressableSpring
            key={tab}
            accessibilityRole="tab"
            aria-selected={tab === selected}
            onPress={() => select(tab)}
            style={styles.tab}
          >
            <DockPillIndicator active={tab === selected} color={surface} />
            <View style={styles.icon}>
              <TabActiveIndicator active={tab === selected} color={accentSoft} />
              <Icon name="football" />
            </View>
            <AnimatedTabLabel active={tab === selected}>{tab}</AnimatedTabLabel>
            <TabUnderline active={tab === selected} color={accent} />
          </PressableSpring>
        ))}
      </View>
      <View style={styles.row}>
        <LivePulseDot active />
        <KorvelText>En direct</KorvelText>
        <LivePulseDot />
        <KorvelText muted>Terminé</KorvelText>
      </View>
      <View key={showing} style={styles.column}>
        {(['fade', 'fadeUp', 'fadeDown', 'zoom'] as const).map((kind, index) => (
          <AnimatedEntrance key={kind} kind={kind} index={index} style={item}>
            {kind}
          </AnimatedEntrance>
        ))}
        <ListRow index={4} onPress={replay} style={item}>
          <KorvelText>ListRow</KorvelText>
        </ListRow>
        <InteractiveListItem index={5} onPress={replay}>
          <View style={item}>
            <KorvelText>InteractiveListItem</KorvelText>
          </View>
        </InteractiveListItem>
      </View>
      <KorvelButton label="Rejouer les entrées" variant="secondary" onPress={replay} />
      <SkeletonList count={2} />
      <SkeletonList count={1} variant="card" />
      <SkeletonList count={1} variant="cell" />
    </View>
  );
}

/**
 * `tab` takes an equal share of the row through `flex: 1`, whatever the length of its label.
 * `item` uses a minimum height, so a row is at least TOUCH_TARGET tall but can grow with its text.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  tab: { flex: 1, alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.sm },
  icon: { alignItems: 'center', justifyContent: 'center', height: 30 },
  item: { justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: spacing.md, borderRadius: radius.md },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { PresidentText } from '@/kits/president/components/PresidentText';
import {
  PRESIDENT_TOKENS,
  presidentRadius,
  presidentSpace,
  presidentSurfaceCard,
} from '@/kits/president/look/presidentTokens';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  /** The accessible name, when the texts don't say what a press does. */
  name?: string;
  /** Its place in the staggered entrance. */
  index: number;
  /** The colour of the line at its left edge. */
  rail?: string;
  badge: ReactNode;
  /** What it opens; a chevron without it. */
  chip?: string;
  onPress: () => void;
  children: ReactNode;
}

/** A card of the cockpit that is one button. */
export const CockpitCard = ({ name, index, rail, badge, chip, onPress, children }: Props) => (
  <AnimatedEntrance kind="fadeUp" index={index} delayStep={28}>
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={name}
      haptic
      onPress={() => onPress()}
      style={styles.card}
    >
      {rail && <View style={[styles.rail, { backgroundColor: rail }]} />}
      {badge}
      <View style={styles.texts}>{children}</View>
      {chip ? (
        <View style={styles.chip}>
          <PresidentText variant="caption" champagne numberOfLines={1} style={styles.word}>
            {chip}
          </PresidentText>
        </View>
      ) : (
        <Icon name="chevron-forward" size={16} color={PRESIDENT_TOKENS.faint} />
      )}
    </PressableSpring>
  </AnimatedEntrance>
);

const styles = StyleSheet.create({
  card: {
    ...presidentSurfaceCard,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: presidentSpace.md,
    padding: presidentSpace.lg,
    overflow: 'hidden',
  },
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
  // On a small phone a long chip takes a line of its own: the texts aren't cut for it.
  texts: { flex: 1, minWidth: 120, gap: presidentSpace.xxs },
  chip: {
    marginLeft: 'auto',
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.borderStrong,
    borderRadius: presidentRadius.pill,
    backgroundColor: PRESIDENT_TOKENS.accentSoft,
  },
  word: { fontWeight: '700' },
});

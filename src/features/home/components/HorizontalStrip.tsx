import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';

interface LinkProps {
  label: string;
  onPress: () => void;
}

/** A text that leads on, in the accent's colour. */
export const TextLink = ({ label, onPress }: LinkProps) => (
  <PressableSpring accessibilityRole="link" haptic onPress={() => onPress()} style={styles.link}>
    <KorvelText variant="caption" accent style={styles.strong}>
      {label}
    </KorvelText>
  </PressableSpring>
);

interface Props {
  title: string;
  /** At the right of the title. */
  beside?: ReactNode;
  children: ReactNode;
}

/** A title over a row of cards that scrolls sideways. */
export const HorizontalStrip = ({ title, beside, children }: Props) => (
  <View style={styles.strip}>
    <View style={styles.head}>
      <KorvelText variant="section" role="heading" aria-level={2} style={styles.title}>
        {title}
      </KorvelText>
      {beside}
    </View>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.scroller}
      contentContainerStyle={styles.cards}
    >
      {children}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  strip: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  title: { flex: 1 },
  link: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  strong: { fontWeight: '800' },
  // Up to the edges of the page or the card, both of which have this padding.
  scroller: { marginHorizontal: -spacing.lg },
  cards: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.xs },
});

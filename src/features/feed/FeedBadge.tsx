/*
 * Draws the feed's round marks. One shared circle sets the size and the soft fill, and the
 * exported components put an icon or an initial inside it. Both take their colours from the
 * FeedLook they are given, with accentInk fitting the accent to the current theme, and both scale
 * their content with the circle.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { useThemeColors } from '@/design/useThemedScreen';
import type { FeedLook } from './feedLook';

/**
 * Half the side as radius makes a full circle at any size. The mark is hidden from screen readers,
 * so its meaning must also stand in text nearby.
 */
const Circle = ({ size, fill, children }: { size: number; fill: string; children: ReactNode }) => (
  <View
    aria-hidden
    style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor: fill }]}
  >
    {children}
  </View>
);

/** The round mark of a card of the feed. */
export function FeedBadge({ icon, look, size = 40 }: { icon: IconName; look: FeedLook; size?: number }) {
  const colors = useThemeColors();
  return (
    <Circle size={size} fill={look.soft}>
      <Icon name={icon} size={0.5 * size} color={accentInk(look.accent, colors)} />
    </Circle>
  );
}

/** The initial of whoever has answered. */
export function WeeklyQuestionAvatar({ name, look, size = 40 }: { name: string; look: FeedLook; size?: number }) {
  const colors = useThemeColors();
  // At the default size of 40 this is 15.2, with a line height of 19. Spreading the name below
  // takes a whole code point, so an emoji isn't cut in half; a blank name leaves the circle empty.
  const fontSize = 0.38 * size;
  return (
    <Circle size={size} fill={look.soft}>
      <KorvelText
        style={{ fontSize, lineHeight: 1.25 * fontSize, fontWeight: '900', color: accentInk(look.accent, colors) }}
      >
        {[...name.trim()][0]?.toUpperCase()}
      </KorvelText>
    </Circle>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center' } });

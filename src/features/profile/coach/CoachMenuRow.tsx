/*
 * Draws one pressable line of a coach menu: an icon on a tinted tile, a title over a muted
 * subtitle, and a chevron, coloured from the coach theme.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

export interface CoachMenuRowProps {
  icon: IconName;
  title: string;
  sub: string;
  onPress: () => void;
}

/**
 * The handler is wrapped in `() => onPress()`, so it is called without the press event. A caller
 * can therefore pass a function with optional parameters without the event landing in the first
 * one.
 */
export function CoachMenuRow({ icon, title, sub, onPress }: CoachMenuRowProps) {
  const { soft, accentInk, muted } = useCoachTokens();
  return (
    <PressableSpring accessibilityRole="button" haptic scaleTo={0.98} onPress={() => onPress()} style={styles.row}>
      <View style={[styles.tile, { backgroundColor: soft }]}>
        <Icon name={icon} size={18} color={accentInk} />
      </View>
      <View style={styles.texts}>
        <CoachText style={styles.title}>{title}</CoachText>
        <CoachText variant="caption" muted>
          {sub}
        </CoachText>
      </View>
      <Icon name="chevron-forward" size={16} color={muted} />
    </PressableSpring>
  );
}

/**
 * `flex: 1` on the texts takes up the free width, which keeps the chevron at the right edge
 * however short the title is.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 52 },
  tile: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.sm },
  texts: { flex: 1 },
  title: { fontWeight: '700' },
});

/*
 * Builds a settings list from a rounded group and the pressable rows placed in it. The group gives
 * the surface, and the rows draw their own dividing lines over it. A row shows an icon, a label,
 * an optional badge and an arrow. Its colours follow from `destructive`, while the caller decides
 * what a press does.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn } from '@/design/colour';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius, spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachText } from './CoachText';

/**
 * Never drawn as it stands: `readableOn` first adapts it to the surface.
 */
const DESTRUCTIVE = '#FF3B30';

export const CoachSettingsGroup = ({ children }: PropsWithChildren) => (
  <View style={[styles.group, { backgroundColor: useCoachTokens().surface }]}>{children}</View>
);

interface RowProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  /**
   * A string, so a count of "0" is still drawn; leave it out or pass an empty string for no badge.
   */
  badge?: string;
  /** 1 by default. */
  lines?: number;
  destructive?: boolean;
  /** Without the line below it. */
  last?: boolean;
}

/**
 * The badge is read out as part of the button's name: the label "Messages" with the badge "3"
 * gives "Messages, 3". Without a badge the name is the label alone, with no trailing comma.
 */
export function CoachSettingsRow({ icon, label, onPress, badge, lines = 1, destructive, last }: RowProps) {
  const { surface, elevated, border, soft, foreground, muted } = useCoachTokens();
  // The icon and the label share this colour, so a destructive row is marked on both.
  const color = destructive ? readableOn(DESTRUCTIVE, surface) : foreground;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={badge ? `${label}, ${badge}` : label}
      haptic
      onPress={() => onPress()}
      style={[styles.row, !last && [styles.divided, { borderBottomColor: border }]]}
    >
      <View style={[styles.disc, { backgroundColor: elevated }]}>
        <Icon name={icon} size={18} color={color} />
      </View>
      <CoachText variant="section" numberOfLines={lines} style={[styles.label, { color }]}>
        {label}
      </CoachText>
      {badge ? (
        <View style={[styles.badge, { backgroundColor: soft }]}>
          <CoachText variant="caption" accent style={styles.badgeText}>
            {badge}
          </CoachText>
        </View>
      ) : null}
      <Icon name="chevron-forward" size={16} color={muted} />
    </PressableSpring>
  );
}

/**
 * The group clips its content, otherwise the square corners of the first and last rows would show
 * past its rounded ones.
 */
const styles = StyleSheet.create({
  group: { overflow: 'hidden', borderRadius: radius.lg },
  row: {
    ...FOCUS_RING_INSIDE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.lg,
  },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth },
  disc: { alignItems: 'center', justifyContent: 'center', width: 32, height: 32, borderRadius: radius.pill },
  label: { flex: 1, fontSize: 17, fontWeight: '600' },
  badge: { paddingHorizontal: spacing.sm, borderRadius: radius.pill },
  badgeText: { fontSize: 10, fontWeight: '800' },
});

/*
 * Draws one pressable tile with an icon in a round disc, a label on one line and a description on
 * up to two. It holds no state: colours come from the coach's tokens, and a press is passed
 * straight to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { FilledIcon } from '@/design/FilledIcon';
import type { IconName } from '@/design/iconNames';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  label: string;
  icon: IconName;
  /**
   * Used twice, as the visible caption and as the hint for screen readers, so it must make sense
   * when read aloud after the label.
   */
  description: string;
  onPress: () => void;
}

/** One of the team's channels, two to a row. */
export function SalonTile({ label, icon, description, onPress }: Props) {
  const { elevated, soft, accentInk } = useCoachTokens();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={description}
      scaleTo={0.94}
      haptic
      onPress={() => onPress()}
      style={[styles.tile, { backgroundColor: elevated }]}
    >
      <View style={[styles.disc, { backgroundColor: soft }]}>
        <FilledIcon name={icon} size={22} color={accentInk} />
      </View>
      <CoachText numberOfLines={1} style={styles.label}>
        {label}
      </CoachText>
      <CoachText variant="caption" muted numberOfLines={2}>
        {description}
      </CoachText>
    </PressableSpring>
  );
}

/**
 * The 45% basis sets the two columns: two tiles take 90% and leave room for the gap, while a third
 * would need 135% and wraps. Growing fills the rest, so a tile alone on the last row takes its
 * full width.
 */
const styles = StyleSheet.create({
  tile: { flexBasis: '45%', flexGrow: 1, gap: spacing.xs, padding: spacing.sm, borderRadius: radius.lg },
  disc: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.pill },
  label: { fontWeight: '700' },
});

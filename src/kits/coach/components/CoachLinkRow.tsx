/*
 * Draws a pressable row with an optional icon, a label over its detail, and an action or an arrow
 * at the right. The whole row is one button, so the words of `action` are no target of their own.
 * Rows are stacked by the caller, who also says which one is the last.
 */
import { StyleSheet, View } from 'react-native';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  icon?: IconName;
  label: string;
  /**
   * An empty string counts as absent, as it does for `action`. The ternaries turn it into null,
   * because React Native throws on a bare string outside a text.
   */
  detail?: string;
  /** At the right, in place of the arrow. */
  action?: string;
  haptic?: boolean;
  onPress: () => void;
  /**
   * The row can't tell its place in the group, so the caller sets this to leave out the line below
   * it.
   */
  last?: boolean;
}

/** A row of a group that leads somewhere, with a line about it. */
export function CoachLinkRow({ icon, label, detail, action, haptic = true, onPress, last }: Props) {
  const { border, soft, accentInk, muted } = useCoachTokens();
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic={haptic}
      onPress={() => onPress()}
      style={[styles.row, !last && [styles.divided, { borderBottomColor: border }]]}
    >
      {icon && (
        <View style={[styles.disc, { backgroundColor: soft }]}>
          <Icon name={icon} size={18} color={accentInk} />
        </View>
      )}
      <View style={styles.texts}>
        <CoachText variant="section" numberOfLines={2}>
          {label}
        </CoachText>
        {detail ? (
          <CoachText variant="caption" muted>
            {detail}
          </CoachText>
        ) : null}
      </View>
      {action ? (
        <CoachText variant="caption" accent style={styles.action}>
          {action}
        </CoachText>
      ) : (
        <Icon name="chevron-forward" size={16} color={muted} />
      )}
    </PressableSpring>
  );
}

/**
 * The texts take the free width and may shrink below their content. The action doesn't shrink but
 * stops at 40% of the row, so long words there can't push the label out.
 */
const styles = StyleSheet.create({
  row: {
    ...FOCUS_RING_INSIDE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth },
  disc: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.pill },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  action: { flexShrink: 0, maxWidth: '40%', fontWeight: '700', textAlign: 'right' },
});

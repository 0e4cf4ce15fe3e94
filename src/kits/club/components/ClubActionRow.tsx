/*
 * Draws a pressable row with an optional icon, a label over a hint, and something at the right
 * end. That end shows the caller's `trailing` element if there is one, and otherwise a chevron,
 * but only when a press does something.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { TOUCH_TARGET } from '@/design/tokens';
import { clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';
import { ClubIconWell } from './ClubIconWell';
import { ClubPressable } from './ClubPressable';
import { ClubText } from './ClubText';

interface Props {
  label?: string;
  hint?: string;
  icon?: IconName;
  iconSize?: 'medium' | 'roomy';
  /** For what waits for somebody. */
  iconTone?: 'warning';
  onPress?: () => void;
  /** In place of the chevron. */
  trailing?: ReactNode;
}

export function ClubActionRow({ label, hint, icon, iconSize = 'medium', iconTone, onPress, trailing }: Props) {
  const { accentInk, warning, warningSoft } = useClubTokens();
  // Undefined without a tone. Spreading undefined adds no props, so ClubIconWell then uses its own
  // colours.
  const badge = iconTone && { color: warning, fill: warningSoft };
  return (
    <ClubPressable onPress={onPress} style={styles.row}>
      {icon && <ClubIconWell icon={icon} size={iconSize} {...badge} />}
      <View style={styles.texts}>
        <ClubText style={styles.label}>{label}</ClubText>
        {hint ? (
          <ClubText variant="caption" muted numberOfLines={2}>
            {hint}
          </ClubText>
        ) : null}
      </View>
      {trailing ? <View>{trailing}</View> : onPress && <Icon name="chevron-forward" size={16} color={accentInk} />}
    </ClubPressable>
  );
}

/**
 * The texts take the free width, which keeps the end element at the right edge. The height is a
 * minimum, so a hint of two lines can make the row taller.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.md,
    minHeight: TOUCH_TARGET,
    paddingVertical: clubSpace.sm,
  },
  texts: { flex: 1, gap: clubSpace.xxs },
  label: { fontWeight: '600' },
});

/*
 * Draws a small pill-shaped button with an icon and a label, leaving the press behaviour and
 * haptics to `PressableSpring`.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  icon: IconName;
  label: string;
  /**
   * Only passed on to the pressable; the colours here stay the same whether it is set or not.
   */
  disabled?: boolean;
  /**
   * Called without arguments: the press event is dropped, so a function with optional parameters
   * can be passed here without receiving the event as its first one.
   */
  onPress: () => void;
}

/** A quiet button inside a card or beside a title. */
export const SponsorAction = ({ icon, label, disabled, onPress }: Props) => (
  <PressableSpring
    accessibilityRole="button"
    haptic
    disabled={disabled}
    onPress={() => onPress()}
    style={styles.action}
  >
    <Icon name={icon} size={14} color={SPONSOR_THEME.heroSubtext} />
    <KorvelText variant="caption" style={styles.label}>
      {label}
    </KorvelText>
  </PressableSpring>
);

const styles = StyleSheet.create({
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.surfaceElevated,
  },
  label: { color: SPONSOR_THEME.textSecondary },
});

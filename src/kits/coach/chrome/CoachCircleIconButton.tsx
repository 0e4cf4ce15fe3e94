/*
 * Two layers of round button: an outer pressable that takes any content and guarantees the touch
 * area, and an icon button that puts a coloured disc inside it. The team row uses the outer one
 * directly.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius, TOUCH_TARGET } from '@/design/tokens';
import { useCoachTokens } from '../look/useCoachTheme';

interface ButtonProps {
  /**
   * Called with no arguments, so a handler with optional parameters can't mistake the press event
   * for one of them.
   */
  onPress: () => void;
  accessibilityLabel: string;
}

export interface CoachHeaderAction extends ButtonProps {
  icon: IconName;
}

/** A full touch target, however small the disc inside. */
export const CoachRoundButton = ({ onPress, accessibilityLabel, children }: PropsWithChildren<ButtonProps>) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.round, styles.target, pressed && styles.pressed]}
  >
    {children}
  </Pressable>
);

/**
 * `size` changes the disc, not the touch area. The icon follows in two steps: the default 40 gives
 * an icon of 22, while 36 or less gives 18.
 */
export function CoachCircleIconButton({ icon, size = 40, ...button }: CoachHeaderAction & { size?: number }) {
  const { surface, foreground } = useCoachTokens();
  return (
    <CoachRoundButton {...button}>
      <View style={[styles.round, { width: size, height: size, backgroundColor: surface }]}>
        <Icon name={icon} size={size > 36 ? 22 : 18} color={foreground} />
      </View>
    </CoachRoundButton>
  );
}

const styles = StyleSheet.create({
  round: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
  target: { minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET },
  pressed: { opacity: 0.65 },
});

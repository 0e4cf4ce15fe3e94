import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';

export interface KitFrame {
  onPress?: () => void;
  /** For the outer frame. */
  style?: StyleProp<ViewStyle>;
}

/** The frame of a card, which is a button only when it leads somewhere. */
export const KitPressable = ({ onPress, style, children }: KitFrame & { children: ReactNode }) =>
  onPress ? (
    <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={style}>
      {children}
    </PressableSpring>
  ) : (
    <View style={style}>{children}</View>
  );

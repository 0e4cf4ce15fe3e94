import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  onPress: (() => void) | undefined;
  scaleTo?: number;
  style?: StyleProp<ViewStyle>;
}

/** A row or a card that may lead somewhere. One that doesn't is no button, for the keyboard and screen readers either. */
export function ClubPressable({ onPress, scaleTo, style, children }: PropsWithChildren<Props>) {
  if (!onPress) return <View style={style}>{children}</View>;
  return (
    <PressableSpring accessibilityRole="button" haptic scaleTo={scaleTo} onPress={() => onPress()} style={style}>
      {children}
    </PressableSpring>
  );
}

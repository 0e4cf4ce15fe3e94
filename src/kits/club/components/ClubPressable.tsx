import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  onPress: (() => void) | undefined;
  scaleTo?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * A row or a card with an optional `onPress`. Without one, it isn't focusable or announced as a
 * button.
 */
export function ClubPressable({ onPress, scaleTo, style, children }: PropsWithChildren<Props>) {
  if (!onPress) return <View style={style}>{children}</View>;
  return (
    <PressableSpring accessibilityRole="button" haptic scaleTo={scaleTo} onPress={() => onPress()} style={style}>
      {children}
    </PressableSpring>
  );
}

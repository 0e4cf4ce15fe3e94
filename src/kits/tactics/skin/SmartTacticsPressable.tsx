/*
 * Makes its children pressable in the manner of the current look, or leaves them in a plain view
 * when there is no handler. Both pressable forms share one set of properties, so they differ only
 * in their feedback.
 */
import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { useSmartTacticsCoachSkin } from './smartTacticsTheme';

/**
 * Widens the area that takes a touch without changing the layout: a child 24 high answers over 44.
 */
const REACH = { top: 10, bottom: 10, left: 8, right: 8 };

interface Props extends Pick<PressableProps, 'accessibilityLabel' | 'accessibilityRole' | 'aria-busy'> {
  children: ReactNode;
  /** Without it, the children can't be pressed. */
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  scaleTo?: number;
}

/** In the coach's look a press only dims; in the other it springs, with a light tap. */
export function SmartTacticsPressable({ children, onPress, disabled, style, scaleTo = 0.96, ...named }: Props) {
  const isCoach = useSmartTacticsCoachSkin();
  if (!onPress) return <View style={style}>{children}</View>;
  // The caller's role comes after the default and replaces it. The wrapper around `onPress` keeps
  // the press event from reaching the handler.
  const press = { accessibilityRole: 'button', ...named, hitSlop: REACH, disabled, onPress: () => onPress() } as const;
  if (!isCoach)
    return (
      <PressableSpring {...press} haptic scaleTo={scaleTo} style={style}>
        {children}
      </PressableSpring>
    );
  return (
    <Pressable {...press} style={({ pressed }) => [style, pressed && !disabled && styles.held]}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ held: { opacity: 0.72 } });

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PressableSpring } from './PressableSpring';
import { StaggerReveal } from './StaggerReveal';

interface Props {
  index?: number;
  /** The items from this index on enter together. */
  maxStaggerIndex?: number;
  delayStep?: number;
  onPress?: () => void;
  disabled?: boolean;
  haptic?: boolean;
  /** Defaults to the item's own texts. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** An item that fades in at its turn, and can be pressed when it has a handler. */
export function InteractiveListItem({
  index = 0,
  maxStaggerIndex = 12,
  delayStep = 42,
  haptic = true,
  style,
  children,
  ...press
}: Props) {
  return (
    <StaggerReveal index={Math.min(index, maxStaggerIndex)} delayStep={delayStep} style={style}>
      {press.onPress ? (
        <PressableSpring {...press} accessibilityRole="button" scaleTo={0.96} haptic={haptic}>
          {children}
        </PressableSpring>
      ) : (
        children
      )}
    </StaggerReveal>
  );
}

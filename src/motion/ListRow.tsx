import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Entrance } from './Entrance';
import { PressableScale } from './PressableScale';
import { korvelMotion } from './tokens';
import { useReducedMotion } from './useReducedMotion';

const DELAY_STEP_MS = 16;
const STARTS_AT = -25;

interface Props {
  index?: number;
  /** The rows from this index on enter together. */
  maxStagger?: number;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /** Defaults to the row's own texts. */
  accessibilityLabel?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row that drops into its place, and can be pressed when it has a handler. */
export function ListRow({ index = 0, maxStagger = 10, style, children, ...press }: Props) {
  const reduced = useReducedMotion();
  const delay = Math.min(index, maxStagger) * DELAY_STEP_MS;
  const isPressable = Boolean(press.onPress ?? press.onLongPress);
  return (
    <Entrance
      entering={{ ms: korvelMotion.duration.fast, delay, fromY: STARTS_AT }}
      atOnce={reduced}
      style={isPressable ? undefined : style}
    >
      {isPressable ? (
        <PressableScale {...press} accessibilityRole="button" style={style}>
          {children}
        </PressableScale>
      ) : (
        children
      )}
    </Entrance>
  );
}

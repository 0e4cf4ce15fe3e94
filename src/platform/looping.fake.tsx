import { View } from 'react-native';
import type { LoopingProps } from './looping.shared';

/** Stands still, so that no test is left with a timer that never ends. */
export const Looping = ({ style, children }: LoopingProps) => <View style={style}>{children}</View>;

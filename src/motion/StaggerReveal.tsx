import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Entrance } from './Entrance';
import { sanitizeHostChildren } from './sanitizeHostChildren';
import { korvelMotion } from './tokens';

interface Props {
  /** Cap it in a long list, or the last items appear late. */
  index?: number;
  delayStep?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The items of a list or a grid fade in one after the other. */
export const StaggerReveal = ({ index = 0, delayStep = 40, style, children }: Props) => (
  <Entrance entering={{ ms: korvelMotion.duration.fast, delay: index * delayStep }} style={style}>
    {sanitizeHostChildren(children)}
  </Entrance>
);

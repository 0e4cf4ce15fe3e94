/*
 * Turns a kind and a position in a list into the delay and starting offset that `Entrance` plays.
 * `Entrance` keeps the values of its first render, so changing them later doesn't replay anything.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type Entering, Entrance } from './Entrance';
import { sanitizeHostChildren } from './sanitizeHostChildren';
import { korvelMotion } from './tokens';

/**
 * Points below the final place, negative above it. With 0 `Entrance` adds no movement and only
 * fades.
 */
const STARTS_AT = { fade: 0, fadeUp: 12, fadeDown: -10, zoom: 0 };

export type EntranceKind = keyof typeof STARTS_AT;

const buildEntering = (kind: EntranceKind, delay: number): Entering => ({
  ms: korvelMotion.duration.normal,
  delay,
  fromY: STARTS_AT[kind],
});

interface Props {
  kind?: EntranceKind;
  /** Its position in the staggered entrance. */
  index?: number;
  /**
   * Milliseconds per position: index 3 with the default step waits 108.
   */
  delayStep?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** How a header, a card or a section first appears. */
export const AnimatedEntrance = ({ kind = 'fade', index = 0, delayStep = 36, style, children }: Props) => (
  <Entrance entering={buildEntering(kind, index * delayStep)} style={style}>
    {sanitizeHostChildren(children)}
  </Entrance>
);

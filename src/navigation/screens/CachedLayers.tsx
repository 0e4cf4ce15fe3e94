import { type ReactNode, useDeferredValue, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { useAuthOptional } from '@/core/session/useAuth';
import { clippedAreaStyle } from '@/motion/areaStyle';
import type { MotionPreset } from '@/motion/presets';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { CachedLayer } from './CachedLayer';

const MOST_LAYERS = 2;

interface Props {
  activeKey: string;
  /** A hidden layer whose key isn't among these is unmounted. By default any may stay. */
  keptKeys?: readonly string[];
  preset: MotionPreset;
  fill: boolean;
  /** The content of the active key; a hidden layer keeps what it was last given. */
  children: ReactNode;
}

/** An area that cross-fades between keyed contents and keeps one of them mounted behind the active one. */
export function CachedLayers(props: Props) {
  // Another account remounts every layer.
  return <Layers key={useAuthOptional()?.profile?.uid} {...props} />;
}

function Layers({ activeKey, keptKeys, preset, fill, children }: Props) {
  const reduced = useReducedMotion();
  const committed = useRef({ activeKey, cache: new Map<string, ReactNode>() });
  const hasChanged = committed.current.activeKey !== activeKey;
  // Unmounting a screen takes a while, so the one that has to go leaves right after the frame that answers the tap.
  const mostLayers = useDeferredValue(activeKey) === activeKey ? MOST_LAYERS : MOST_LAYERS + 1;

  // The layers keep the order in which they came, since a browser forgets the scroll position of an element that moves.
  const cache = new Map(committed.current.cache).set(activeKey, children);
  for (const key of cache.keys()) {
    const mayStay = !reduced && cache.size <= mostLayers && (keptKeys?.includes(key) ?? true);
    if (key !== activeKey && !mayStay) cache.delete(key);
  }
  useLayoutEffect(() => {
    committed.current = { activeKey, cache };
  });

  return (
    <View style={clippedAreaStyle(fill)}>
      {[...cache].map(([key, content]) => (
        <CachedLayer
          key={key}
          active={key === activeKey}
          animateOnMount={hasChanged && !reduced}
          preset={preset}
          fill={fill}
        >
          {content}
        </CachedLayer>
      ))}
    </View>
  );
}

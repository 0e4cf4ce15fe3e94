import { type ReactNode, useContext, useDeferredValue, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { useAuthOptional } from '@/core/session/useAuth';
import { createTypedArea, type TypedArea, TypedAreaContext } from '@/core/typedArea';
import { clippedAreaStyle } from '@/motion/areaStyle';
import type { MotionPreset } from '@/motion/presets';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { CachedLayer } from './CachedLayer';

const MOST_LAYERS = 2;

interface Props {
  activeKey: string;
  /** A hidden layer whose key isn't among these is unmounted. By default any may stay. */
  keptKeys?: readonly string[];
  /** Hidden layers stay only for a text that isn't stored yet; what they show would be out of date. */
  keepsOnlyTexts?: boolean;
  preset: MotionPreset;
  fill: boolean;
  /** The content of the active key; a hidden layer keeps what it was last given. */
  children: ReactNode;
}

/**
 * An area that cross-fades between keyed contents. It keeps one of them mounted behind the active one, and those in which
 * somebody has typed a text that isn't stored yet.
 */
export function CachedLayers(props: Props) {
  // Another account remounts every layer.
  return <Layers key={useAuthOptional()?.profile?.uid} {...props} />;
}

interface Layer {
  /** Two visits of one tab differ, so that a screen which had to go never comes back with its old state. */
  visit: number;
  content: ReactNode;
  typed: TypedArea;
}

function Layers({ activeKey, keptKeys, keepsOnlyTexts = false, preset, fill, children }: Props) {
  const reduced = useReducedMotion();
  const tabs = useContext(TypedAreaContext)?.tabs;
  const committed = useRef({
    activeKey,
    layers: new Map<string, Layer>(),
    leaving: new Map<string, Layer>(),
    visits: 0,
  });
  const { layers: before, visits } = committed.current;
  const hasChanged = committed.current.activeKey !== activeKey;
  const { visit, typed } = before.get(activeKey) ?? { visit: visits + 1, typed: createTypedArea(tabs, true) };

  // The layers keep the order in which they came, since a browser forgets the scroll position of an element that moves.
  const layers = new Map(before).set(activeKey, { visit, typed, content: children });
  const leaving = hasChanged ? new Map<string, Layer>() : new Map(committed.current.leaving);
  const mayStay = (key: string) => keptKeys?.includes(key) ?? true;
  const withText = [...layers].filter(([key, layer]) => key !== activeKey && mayStay(key) && layer.typed.holdsText());
  const held = new Set(withText.map(([key]) => key));
  for (const [key, layer] of layers) {
    if (key === activeKey || held.has(key)) continue;
    const isWanted = !reduced && !keepsOnlyTexts && mayStay(key);
    if (isWanted && layers.size <= MOST_LAYERS + held.size) continue;
    layers.delete(key);
    if (isWanted) leaving.set(key, layer);
  }
  // Unmounting a screen takes a while, so the one that has to go leaves right after the frame that answers the tap.
  if (useDeferredValue(activeKey) === activeKey) leaving.clear();
  useLayoutEffect(() => {
    committed.current = { activeKey, layers, leaving, visits: Math.max(visits, visit) };
  });

  return (
    <View style={clippedAreaStyle(fill)}>
      {[...leaving, ...layers].map(([key, { visit, typed, content }]) => (
        <CachedLayer
          key={`${key} ${visit}`}
          active={key === activeKey}
          animateOnMount={hasChanged && !reduced}
          preset={preset}
          fill={fill}
          typed={typed}
        >
          {content}
        </CachedLayer>
      ))}
    </View>
  );
}

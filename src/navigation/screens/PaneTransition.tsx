import { type ReactNode, useCallback, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { clippedAreaStyle } from '@/motion/areaStyle';
import { FadeOnChange } from '@/motion/FadeOnChange';
import { type NavDirection, useMotionCommands } from '@/motion/KorvelMotionProvider';
import { getMotionPreset, type MotionContext, type MotionPreset } from '@/motion/presets';
import { sanitizeHostChildren } from '@/motion/sanitizeHostChildren';
import { korvelMotion, PANE_ENTER_SAFETY_MS } from '@/motion/tokens';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { CachedLayers } from './CachedLayers';

export const PANE_HOLD_OPACITY = korvelMotion.holdOpacity;

interface Props {
  sectionKey: string;
  /** A pane that slides comes from the right with 1, from the left with -1. */
  direction: NavDirection;
  context?: MotionContext;
  /** When false, the area takes its parent's width and the pane's height. */
  fill?: boolean;
  children?: ReactNode;
}

interface ModeProps extends Omit<Props, 'context'> {
  preset: MotionPreset;
  fill: boolean;
}

/** Switches an area between panes: they slide where the context moves sideways, and cross-fade where it doesn't. */
export function PaneTransition({ context = 'nav', fill = true, ...pane }: Props) {
  const preset = getMotionPreset(context);
  const Mode = preset.shift > 0 ? PaneSlide : PaneCrossfade;
  return <Mode {...pane} preset={preset} fill={fill} />;
}

/** Sets the motion provider's busy flag, and clears it if the area unmounts mid-transition. */
function useBusyMark(): (busy: boolean) => void {
  const { setPaneBusy } = useMotionCommands();
  const isMarked = useRef(false);
  const mark = useCallback(
    (busy: boolean) => {
      if (busy || isMarked.current) setPaneBusy(busy); // an idle area must not clear another's flag
      isMarked.current = busy;
    },
    [setPaneBusy],
  );
  useLayoutEffect(() => () => mark(false), [mark]);
  return mark;
}

function PaneSlide({ sectionKey, direction, preset, fill, children }: ModeProps) {
  const markBusy = useBusyMark();
  return (
    <View style={clippedAreaStyle(fill)}>
      <FadeOnChange
        contentKey={sectionKey}
        ms={preset.enterMs}
        safetyMs={PANE_ENTER_SAFETY_MS}
        fromX={direction * preset.shift}
        fill={fill}
        onBusyChange={markBusy}
      >
        {children}
      </FadeOnChange>
    </View>
  );
}

function PaneCrossfade({ sectionKey, preset, fill, children }: ModeProps) {
  const markBusy = useBusyMark();
  const reduced = useReducedMotion();
  const shownKey = useRef(sectionKey);

  useLayoutEffect(() => {
    const isFading = shownKey.current !== sectionKey && !reduced;
    shownKey.current = sectionKey;
    markBusy(isFading);
    if (!isFading) return;
    const timer = setTimeout(() => markBusy(false), preset.enterMs + PANE_ENTER_SAFETY_MS);
    return () => clearTimeout(timer);
  }, [sectionKey, reduced, preset, markBusy]);

  return (
    <CachedLayers activeKey={sectionKey} preset={preset} fill={fill}>
      {sanitizeHostChildren(children)}
    </CachedLayers>
  );
}

/*
 * Shows a number that runs to each new value frame by frame. The state drives the rendering, while
 * the ref holds the same number for the effect, which can then read its starting point without
 * depending on it. If the value changes during a run, the cleanup cancels the pending frame and
 * the next run starts from the number reached.
 */
import { useEffect, useRef, useState } from 'react';
import { korvelMotion } from '@/motion/tokens';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { AdminText } from './AdminText';
import type { AdminTextVariant } from './adminTokens';

const toWhole = (value: number) => String(Math.round(value));

interface Props {
  value: number;
  durationMs?: number;
  variant?: AdminTextVariant;
  color?: string;
  format?: (value: number) => string;
}

/** Counts up or down to a new value. The first one is there at once. */
export function AdminAnimatedNumber(props: Props) {
  const { value, durationMs = korvelMotion.duration.number, variant = 'statSm', color, format = toWhole } = props;
  const reduced = useReducedMotion();
  const [shown, setShown] = useState(value);
  const current = useRef(value);

  useEffect(() => {
    const show = (next: number) => {
      current.current = next;
      setShown(next);
    };
    const start = current.current;
    if (start === value) return;
    // There is no path to or from NaN or infinity, so such values appear at once, as with reduced
    // motion.
    if (reduced || !Number.isFinite(value) || !Number.isFinite(start)) return show(value);
    let frame = 0;
    let since: number | undefined;
    const step = (time: number) => {
      // The first frame's own timestamp is the zero point, so the wait for that frame isn't
      // counted.
      since ??= time;
      const progress = Math.min(1, (time - since) / durationMs);
      show(start + (value - start) * korvelMotion.easing.out(progress));
      if (progress < 1) frame = requestAnimationFrame(step);
    };
    frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, [value, durationMs, reduced]);

  return (
    <AdminText variant={variant} color={color} style={BOLD}>
      {format(shown)}
    </AdminText>
  );
}

const BOLD = { fontWeight: '700' } as const;

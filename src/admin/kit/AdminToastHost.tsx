/*
 * Shows one toast near the top for a limited time, then tells its owner that it is over. A timer
 * marks the toast's id as expired, usePresence then plays the exit, and onDismiss is called only
 * after that. The owner has to keep passing the toast until then, because without it there is
 * nothing left to draw and the exit isn't seen.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { between } from '@/motion/between';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { AdminText } from './AdminText';
import { ADMIN_TOKENS, adminRadius, adminShadow, adminSpace } from './adminTokens';

export interface AdminToast {
  title: string;
  tone?: 'success' | 'warn' | 'info';
  durationMs?: number;
}

export interface ShownToast extends AdminToast {
  /** Grows with each toast, so that the same text starts over. */
  id: number;
}

const DURATION_MS = 2200;
const { duration, easing, spring } = korvelMotion;

export function AdminToastHost({ toast, onDismiss }: { toast: ShownToast | undefined; onDismiss: () => void }) {
  const { top } = useSafeAreaInsets();
  const progress = useAnimatedValue(0);
  // An id and not a flag, so the next toast is present at once and nothing has to be reset.
  const [expiredId, setExpiredId] = useState<number>();
  const isPresent = usePresence(toast !== undefined && toast.id !== expiredId, {
    enter: [{ value: progress, to: 1, pace: spring.snappy }],
    exit: [{ value: progress, to: 0, pace: { ms: duration.toast, easing: easing.in } }],
    atOnce: useReducedMotion(),
  });

  const id = toast?.id;
  const durationMs = toast?.durationMs ?? DURATION_MS;
  // The time runs from the toast's arrival, so its entrance counts towards it. A toast that is
  // replaced early has its timer cleared.
  useEffect(() => {
    if (id === undefined) return;
    const timer = setTimeout(() => setExpiredId(id), durationMs);
    return () => clearTimeout(timer);
  }, [id, durationMs]);

  // Calls the latest onDismiss without being a dependency, so a callback that is new on each
  // render doesn't run the effect again.
  const dismiss = useEffectEvent(onDismiss);
  // Absence alone isn't enough, as it also holds when there is no toast. The id must be the one
  // whose time ran out.
  const isOver = !isPresent && id !== undefined && id === expiredId;
  useEffect(() => {
    if (isOver) dismiss();
  }, [isOver]);

  if (!isPresent || !toast) return null;
  // A toast without a tone counts as a success.
  const ink = toast.tone === 'warn' || toast.tone === 'info' ? ADMIN_TOKENS[toast.tone] : ADMIN_TOKENS.success;
  // At a progress of 0 the pill is transparent, 12 lower and at 0.96 of its size; at 1 it is in
  // place.
  const look = {
    opacity: progress,
    transform: [{ translateY: between(progress, 12, 0) }, { scale: between(progress, 0.96, 1) }],
  };
  return (
    <View style={[styles.layer, { top: top + 10 }]}>
      <Animated.View role="status" style={[styles.pill, { borderColor: ink }, look]}>
        <View style={[styles.dot, { backgroundColor: ink }]} />
        <AdminText variant="caption" style={styles.title}>
          {toast.title}
        </AdminText>
      </Animated.View>
    </View>
  );
}

/**
 * The layer spans the width between its margins, so it lets touches through to what is beneath;
 * the pill can't be tapped either.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', right: 16, left: 16, zIndex: 10, alignItems: 'center', pointerEvents: 'none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: adminSpace.sm,
    maxWidth: 420,
    paddingHorizontal: adminSpace.lg,
    paddingVertical: adminSpace.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: adminRadius.pill,
    backgroundColor: ADMIN_TOKENS.surfaceRaised,
    ...adminShadow.soft,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  title: { flexShrink: 1, fontWeight: '700' },
});

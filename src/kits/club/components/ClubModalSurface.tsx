/*
 * Fades a `ClubSheetWindow` in and out as the parent switches `visible`. A single animated opacity
 * drives both the sheet and its backdrop, so they can't drift apart.
 */
import type { PropsWithChildren } from 'react';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { clubSpace } from '../look/clubDesignSystem';
import { ClubSheetWindow } from './ClubSheetWindow';

const FADE = { ms: korvelMotion.duration.modal };

interface Props {
  visible?: boolean;
  /** The sheet stays until the parent turns `visible` off. */
  onClose?: () => void;
  title?: string;
}

export function ClubModalSurface({ visible = false, onClose, title, children }: PropsWithChildren<Props>) {
  const opacity = useAnimatedValue(0);
  // Presence outlasts `visible`: during the exit fade the window is still rendered, with
  // `isLeaving` set. Returning null on `!visible` instead would cut that fade off.
  const isPresent = usePresence(visible, {
    enter: [{ value: opacity, to: 1, pace: FADE }],
    exit: [{ value: opacity, to: 0, pace: FADE }],
    atOnce: useReducedMotion(),
  });
  if (!isPresent) return null;

  return (
    <ClubSheetWindow
      title={title}
      isLeaving={!visible}
      onClose={() => onClose?.()}
      blur={28}
      backdropOpacity={opacity}
      motion={{ opacity }}
      leastBottom={clubSpace.xxl}
    >
      {children}
    </ClubSheetWindow>
  );
}

import type { Spring } from '@/platform/animation.shared';

export type MotionSpring = Spring;

/** The motion tokens: times in milliseconds, distances in points. */
export const korvelMotion = {
  duration: {
    fast: 110,
    normal: 180,
    slow: 240,
    enter: 200,
    exit: 100,
    modal: 220,
    toast: 140,
    number: 400,
    video: 110,
    live: 130,
    tab: 280,
    reduced: 90,
  },
  spring: {
    snappy: { damping: 24, stiffness: 300, mass: 0.55 },
    smooth: { damping: 28, stiffness: 220, mass: 0.7 },
    sheet: { damping: 26, stiffness: 240, mass: 0.75 },
    dock: { damping: 22, stiffness: 320, mass: 0.5 },
    bouncy: { damping: 18, stiffness: 170, mass: 0.75 },
  },
  easing: {
    /** For entrances. */
    out: (progress: number) => 1 - (1 - progress) ** 3,
    /** For exits. */
    in: (progress: number) => progress ** 3,
    inOut: (progress: number) => (progress < 0.5 ? 4 * progress ** 3 : 1 - 4 * (1 - progress) ** 3),
  },
  /** Where a fade-in starts: new content can be read from its first frame. */
  holdOpacity: 0.32,
  paneShift: 36,
  detailShift: 28,
  detailScaleFrom: 0.985,
  screenShift: 36,
  backdrop: 'rgba(0,0,0,0.55)',
  modalBackdrop: 'rgba(0,0,0,0.52)',
  /** A sheet that is dragged further down than this closes. */
  sheetDismissY: 96,
} as const;

export const motion = korvelMotion;

// How long after its duration a transition is forced to end.
export const PANE_EXIT_SAFETY_MS = 80;
export const PANE_ENTER_SAFETY_MS = 200;
export const PUSH_EXIT_SAFETY_MS = 120;
export const PUSH_ENTER_SAFETY_MS = 160;
export const CROSSFADE_SAFETY_MS = 200;
/** A spring has no fixed duration; after this long, our softest one looks at rest. */
export const SPRING_SAFETY_MS = 600;

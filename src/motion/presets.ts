/*
 * Collects the times, spring, sideways shift and starting scale for each kind of transition. The
 * values come from the motion tokens and a few numbers of their own; `preset` builds the entries
 * and `getMotionPreset` looks one up.
 */
import { korvelMotion, type MotionSpring } from './tokens';

export type MotionContext = 'nav' | 'detail' | 'form' | 'sheet' | 'modal' | 'tab' | 'live' | 'video' | 'shared';

export interface MotionPreset {
  readonly context: MotionContext;
  readonly enterMs: number;
  readonly exitMs: number;
  readonly spring: MotionSpring;
  /** Sideways, in points. Panes cross-fade where it is 0. */
  readonly shift: number;
  readonly scaleFrom: number;
  readonly interruptible: true;
}

/**
 * A `scaleFrom` of 1 means no scaling, so contexts that only shift or fade leave it out.
 */
const preset = (
  context: MotionContext,
  enterMs: number,
  exitMs: number,
  spring: MotionSpring,
  shift: number,
  scaleFrom = 1,
): MotionPreset => ({ context, enterMs, exitMs, spring, shift, scaleFrom, interruptible: true });

const { duration, spring, paneShift, detailShift, detailScaleFrom } = korvelMotion;

/**
 * The `Record` type demands an entry for each `MotionContext`, so a context added there doesn't
 * compile until it has a preset here.
 */
export const MOTION_PRESETS: Readonly<Record<MotionContext, MotionPreset>> = {
  nav: preset('nav', duration.enter, duration.exit, spring.snappy, paneShift),
  detail: preset('detail', duration.normal, duration.exit, spring.smooth, detailShift, detailScaleFrom),
  form: preset('form', duration.normal, duration.fast, spring.smooth, 24, 0.99),
  sheet: preset('sheet', duration.modal, duration.exit, spring.sheet, 64),
  modal: preset('modal', duration.modal, duration.fast, spring.smooth, 48, 0.98),
  tab: preset('tab', duration.tab, 220, spring.dock, 0),
  live: preset('live', duration.live, duration.fast, spring.snappy, 16),
  video: preset('video', duration.video, duration.video, spring.snappy, 12),
  shared: preset('shared', duration.normal, duration.fast, spring.smooth, 0),
};

export const getMotionPreset = (context: MotionContext): MotionPreset => MOTION_PRESETS[context];
